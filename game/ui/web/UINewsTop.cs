/*
 * Shows the news pages under two tabs. OnOpen loads the texts, sets the title and tabs, selects
 * the first tab and opens its page, or the one the opener named; after that OnClickTab only
 * changes the address of the open page. isLoading holds back OnEscape until the opened page
 * reports. OnHide closes the page unless the stacker still holds this screen, and OnClose gives
 * the texts back.
 */
using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What is new on the island, and what everybody should know.</summary>
public sealed class UINewsTop : AppStackableUIBase<UINewsTop.Param>
{
    public const string AssetPath = "UI/News/NewsTop";
    public const string NewsURL = "news/release";
    public const string ImportantNewsURL = "news/important";

    /// <summary>
    /// Indexed by the value of TabType, so both must keep the same order, as must the tab texts in
    /// OnOpen.
    /// </summary>
    static readonly string[] tabUrls = [NewsURL, ImportantNewsURL];
    static readonly Category[] texts = [Category.News];

    public enum TabType { News, Important }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public bool IsFromMenu { get; set; }

        public TabType FirstTabType { get; set; }

        /// <summary>Shown first, in place of the tab's own page.</summary>
        public string NewsURL { get; set; } = "";

        public Action? OnClose { get; set; }
    }

    public UITransitionBase transition = null!;
    public UIHeaderFooter headerFooter = null!;
    public RectTransform webViewRect = null!;
    public UITabRoot tabRoot = null!;

    /// <summary>
    /// Stands in when OnOpen gets null, so the later steps need no null check.
    /// </summary>
    Param param = new();
    int selectedTabIndex;
    bool isLoading;

    public static void Open(bool isFromMenu, string newsUrl, Action? onClose, TabType firstTabType)
        => GameUI.I.Stacker.Open<UINewsTop>(AssetPath, new Param
        {
            IsFromMenu = isFromMenu, NewsURL = newsUrl, OnClose = onClose, FirstTabType = firstTabType,
        });

    /// <summary>
    /// A given address wins over the tab, and an unknown tab falls back to the release news: (1,
    /// "") gives "news/important", (5, "") gives "news/release".
    /// </summary>
    public static string GetURL(int tabIndex, string newsUrl)
        => newsUrl.Length > 0 ? newsUrl : tabUrls.ElementAtOrDefault(tabIndex) ?? NewsURL;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        // Without its texts the page still reads well: the layout brings its own.
        yield return TaskSteps.Run(() => TextHolder.I.LoadAwaitable(texts));
        if (TextHolder.I.Get(TextIdNews.Title) is { } title)
            headerFooter.ChangeTitle(title);
        headerFooter.Show();
        // Both texts or neither, so the tabs never mix a loaded text with one of the layout's.
        if (TextHolder.I.Get(TextIdNews.Title_NewsTab) is { } news && TextHolder.I.Get(TextIdNews.Title_ImportantTab) is { } important)
            tabRoot.SetupText([news, important]);
        selectedTabIndex = (int)this.param.FirstTabType;
        // Done before OnClickTab is attached and with selectedTabIndex already equal, so this
        // first selection can't replace the page that the opener named.
        tabRoot.ChangeTab(selectedTabIndex);
        tabRoot.OnClick.Add(OnClickTab);
        yield return null;
        ShowNews(GetURL(selectedTabIndex, this.param.NewsURL));
    }

    public void ShowNews(string newsUrl)
    {
        // Set before the call, so a callback that comes at once isn't overwritten.
        isLoading = true;
        WebviewSystem.I.OpenWebview_Short(newsUrl, webViewRect, _ => isLoading = false);
    }

    public void OnClickTab(int tabId)
    {
        if (tabId == selectedTabIndex)
            return;
        selectedTabIndex = tabId;
        // The empty string leaves out the opener's address: after a change of tab, the tab's own
        // page is shown.
        WebviewSystem.I.ChangeURL(GetURL(tabId, ""));
    }

    public override void OnEscape(Action? onComplete)
    {
        // The screen stays while its page loads, but onComplete is still called so that the caller
        // isn't left waiting.
        if (isLoading)
            onComplete?.Invoke();
        else
            base.OnEscape(onComplete);
    }

    public override IEnumerator? OnHide()
    {
        if (!(Stacker.IsAlive() && Stacker.Holds(this)) && WebviewSystem.IsValid)
            WebviewSystem.I.CloseWebview(webViewRect);
        return null;
    }

    public override IEnumerator? OnClose()
    {
        // Counterpart of the load in OnOpen.
        TextHolder.I.Unload(texts);
        param.OnClose?.Invoke();
        return null;
    }
}
