using Engine.UI;
using Mewkin2.Net;
using Vorneth.Net;
using VornethNative;

namespace Mewkin2;

/// <summary>Owns the views in which screens show the server's pages, and does what those pages ask of the game.</summary>
public sealed class WebviewSystem : Singleton<WebviewSystem>
{
    static readonly string[] commands = ["reachBottom:", "openMailer:", "openBrowser:", "closeWebView:", "goTo:", "messageUnreadCount:"];

    /// <summary>The latest is the one in use; those of covered screens wait for their turn to come again.</summary>
    readonly List<PageView> webViewObjects = [];

    string? m_baseURL;

    public string BaseURL => m_baseURL ??= $"{ServiceLocator<INetworkManager>.Instance.Settings.ApiBaseUri}/web";

    PageView? Current => webViewObjects.FindLast(static view => view.IsAlive());

    public bool CanGoBack => Current is { CanGoBack: true };

    public string BuildURL(string shortAddress) => $"{BaseURL}/{shortAddress.TrimStart('/')}";

    /// <param name="onBackStatusChange">Told after every page whether there is one to go back to, also when the page didn't come.</param>
    /// <param name="reachBottom">The player has seen the end of the page.</param>
    public async Task OpenWebview(string address, RectTransform rect, Action<bool>? onBackStatusChange = null, Action? reachBottom = null)
    {
        try
        {
            await Open(address, rect, onBackStatusChange, reachBottom);
        }
        catch
        {
            // Screens keep the player until they hear of their page.
            onBackStatusChange?.Invoke(false);
            throw;
        }
    }

    async Task Open(string address, RectTransform rect, Action<bool>? onBackStatusChange, Action? reachBottom)
    {
        CloseWebview(rect);
        var template = await Assets.LoadAsync<Template>(PageView.AssetPath);
        if (!rect.IsAlive() || !this.IsAlive())
            return;
        CloseWebview(rect);
        var view = template.Instantiate(rect).Get<PageView>()!;
        webViewObjects.Add(view);
        view.Owner.Name = "WebViewObject";
        view.BaseAddress = new Uri(BaseURL + "/");
        view.Message = message => ProcessCallbackMessage(message, reachBottom);
        view.Loaded = () => onBackStatusChange?.Invoke(view.CanGoBack);
        AddCustomHeaders(view);
        Load(view, address);
    }

    public void OpenWebview_Short(
        string shortAddress, RectTransform rect, Action<bool>? onBackStatusChange = null, Action? reachBottom = null)
        => OpenWebview(BuildURL(shortAddress), rect, onBackStatusChange, reachBottom).Forget();

    public void ChangeURL(string shortAddress)
    {
        if (Current is { } view)
            Load(view, BuildURL(shortAddress));
    }

    static void Load(PageView view, string address) => view.LoadURL(new Uri(address.Replace(" ", "%20")));

    public void BackPage() => Current?.GoBack();

    /// <summary>Closes the page that a screen shows in this place.</summary>
    public void CloseWebview(RectTransform rect)
    {
        for (var i = webViewObjects.Count - 1; i >= 0; i--)
        {
            var view = webViewObjects[i];
            if (view.IsAlive() && view.Transform.Parent != rect)
                continue;
            webViewObjects.RemoveAt(i);
            if (view.IsAlive())
                view.Owner.Destroy();
        }
    }

    static void AddCustomHeaders(PageView view)
    {
        view.AddCustomHeader("AppVersion", AppInfo.Version);
        if (ServiceLocator<INetworkManager>.Instance is { IsAuthenticated: true } network)
            view.AddCustomHeader("Authorization", $"Bearer {network.AuthToken}");
    }

    public static bool IsCommand(string text) => Array.Exists(commands, command => text.StartsWith(command, StringComparison.Ordinal));

    /// <summary>Follows a page's command: a word, a colon, and what it needs, parted by colons. What can't be read is ignored.</summary>
    public void ProcessCallbackMessage(string msg, Action? reachBottom)
    {
        switch (msg[..(msg.IndexOf(':') + 1)])
        {
            case "reachBottom:":
                reachBottom?.Invoke();
                break;
            case "openMailer:" when msg.Split(':', 4) is [_, var recipient, var subject, var body]:
                SystemBrowser.Open($"mailto:{recipient}?subject={subject}&body={body}");
                break;
            case "openBrowser:":
                SystemBrowser.Open(msg["openBrowser:".Length..]);
                break;
            case "closeWebView:" when GameUI.IsValid:
                GameUI.I.Stacker.Pop().Forget();
                break;
            case "goTo:" when msg.Split(':', 3) is [_, var type, .. var parameter] && short.TryParse(type, out var destination):
                ServiceLocator<INavigator>.Instance?.GoTo((TransitionDestinationType)destination, parameter.FirstOrDefault());
                break;
            case "messageUnreadCount:" when int.TryParse(msg["messageUnreadCount:".Length..], out var count) && ServerDataManager.IsValid:
                ServerDataManager.I.UserMessageSummary.UnreadCount = count;
                break;
        }
    }
}
