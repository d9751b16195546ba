package cn.drux.app;

import android.net.Uri;
import android.webkit.CookieManager;
import androidx.webkit.ScriptHandler;
import androidx.webkit.WebViewCompat;
import androidx.webkit.WebViewFeature;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import com.getcapacitor.plugin.CapacitorCookieManager;
import java.net.CookieHandler;
import java.net.URI;
import java.util.Collections;
import java.util.List;
import java.util.Map;

/** What the app shares with the pages of its server. */
@CapacitorPlugin(name = "ServerPages")
public class ServerPages extends Plugin {

    private ScriptHandler equipment;
    private String origin = "";

    @Override
    public void load() {
        // Through it every page could write cookies for any address, also one from elsewhere that stands in the app.
        getBridge().getWebView().removeJavascriptInterface("CapacitorCookiesAndroidInterface");
        // Requests can't be given up. Only the app knows whether the cookies of a reply still belong to the session.
        CookieHandler.setDefault(
            new CapacitorCookieManager(getBridge()) {
                @Override
                public void put(URI uri, Map<String, List<String>> headers) {}
            }
        );
    }

    /** Runs a script in every page of one origin, before the page's own. Where that can't be, no such page is shown. */
    @PluginMethod
    public void equip(PluginCall call) {
        if (!WebViewFeature.isFeatureSupported(WebViewFeature.DOCUMENT_START_SCRIPT)) {
            call.reject("This web view runs no scripts for others");
            return;
        }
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

    @PluginMethod
    public void writeCookie(PluginCall call) {
        CookieManager.getInstance().setCookie(call.getString("url"), call.getString("cookie"));
        call.resolve();
    }

    /** Also those that no script may read. */
    @PluginMethod
    public void readCookies(PluginCall call) {
        String cookies = CookieManager.getInstance().getCookie(call.getString("url"));
        call.resolve(new JSObject().put("cookies", cookies == null ? "" : cookies));
    }
}
