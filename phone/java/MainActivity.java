package cn.drux.app;

import android.content.res.Configuration;
import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    public void onCreate(Bundle savedInstanceState) {
        registerPlugin(ServerPages.class);
        super.onCreate(savedInstanceState);
    }

    /** The page goes on when the member wants larger letters, and would else learn of them at the next start. */
    @Override
    public void onConfigurationChanged(Configuration changed) {
        super.onConfigurationChanged(changed);
        if (bridge != null) bridge.getWebView().getSettings().setTextZoom(Math.round(100 * changed.fontScale));
    }
}
