package cn.drux.app;

import android.net.Uri;
import android.webkit.CookieManager;
import androidx.webkit.ScriptHandler;
import androidx.webkit.WebViewCompat;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.util.Collections;

/** What the app shares with the pages of its server. */
@CapacitorPlugin(name = "ServerPages")
public class ServerPages extends Plugin {

    private ScriptHandler equipment;
    private String origin = "";

    /** Capacitor lets every page write cookies for any address, also one from elsewhere that stands in the app. */
    @Override
    public void load() {
        getBridge().getWebView().removeJavascriptInterface("CapacitorCookiesAndroidInterface");
    }

    /** Runs a script in every page of one origin, before the page's own. */
    @PluginMethod
    public void equip(PluginCall call) {
        String script = call.getString("script", "");
        origin = call.getString("origin", "");
        getActivity().runOnUiThread(() -> {
            if (equipment != null) equipment.remove(); // the app's own page was loaded anew
            equipment = WebViewCompat.addDocumentStartJavaScript(getBridge().getWebView(), script, Collections.singleton(origin));
            call.resolve();
        });
    }

    /** A page that takes "top" for its own window would end up in the phone's browser, without the session. */
    @Override
    public Boolean shouldOverrideLoad(Uri url) {
        if (!origin.equals(url.getScheme() + "://" + url.getAuthority())) return null;
        notifyListeners("wanted", new JSObject().put("url", url.toString()));
        return true;
    }

    /** Also those that no script may read. */
    @PluginMethod
    public void readCookies(PluginCall call) {
        String cookies = CookieManager.getInstance().getCookie(call.getString("url"));
        call.resolve(new JSObject().put("cookies", cookies == null ? "" : cookies));
    }
}
