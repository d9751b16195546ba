package cn.drux.app;

import androidx.webkit.WebViewCompat;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.util.Collections;

/** Runs a script of the app's in every page of one origin, before the page's own. */
@CapacitorPlugin(name = "ServerPages")
public class ServerPages extends Plugin {

    @PluginMethod
    public void equip(PluginCall call) {
        String script = call.getString("script", "");
        String origin = call.getString("origin", "");
        getActivity().runOnUiThread(() -> {
            WebViewCompat.addDocumentStartJavaScript(getBridge().getWebView(), script, Collections.singleton(origin));
            call.resolve();
        });
    }
}
