/*
 * Lists web pages as rows and keeps the mark for unread messages up to date. BuildList makes a row
 * for each Type that has a title; a tapped cell calls back to OnClick, which opens the page of
 * that type. When the page closes, OnCloseWebView compares the unread count with
 * unreadMessageCount, the number the list was built from, and rebuilds the list if they differ.
 */
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The server's pages about the game, and its messages to the player.</summary>
public sealed class UISettingInformation : UISettingScreen<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Setting/SettingInformation";

    /// <summary>Their names name the texts of the rows.</summary>
    public enum Type { TermsOfService, PrivacyPolicy, Commercial, Fund, License, Message, RubyDetail, All }

    /// <summary>
    /// Indexed by the value of Type, so both must keep the same order: Fund is 3 and opens
    /// pages[3]. All has no page here, and TitleOf gives it no title, so it gets no row.
    /// </summary>
    static readonly string[] pages =
        [
            WebPageUrls.Terms, WebPageUrls.PrivacyPolicy, WebPageUrls.Commercial, WebPageUrls.Fund, WebPageUrls.Lisence,
            WebPageUrls.Message, WebPageUrls.RubyDetail,
        ];

    public ScrollView scrollView = null!;
    public Template listItem = null!;

    int unreadMessageCount;

    static int UnreadCount => ServerDataManager.I.UserMessageSummary?.UnreadCount ?? 0;

    protected override void Setup(AppUIStackerDefaultParam? param)
    {
        SetupWindow(UISettingTop.TitleOf(UISettingTop.MenuType.Information));
        BuildList();
    }

    void BuildList()
    {
        unreadMessageCount = UnreadCount;
        // The title doubles as a filter: a type whose text is missing is left out of the list
        // instead of showing an empty row.
        var rows = from type in Enum.GetValues<Type>()
                   let title = TitleOf(type)
                   where title is not null
                   select new UISettingInformationCell.Param(title, type, OnClick, type == Type.Message && unreadMessageCount > 0);
        // The list is built again after messages were read, when the view already exists; only the
        // first build hands over the row template.
        if (scrollView.IsInitialized)
            scrollView.Rebuild(rows);
        else
            scrollView.Build(rows, listItem.Root);
    }

    static string? TitleOf(Type type) => type == Type.All ? null : TextNamed($"System_Information_{type}");

    public void OnClick(Type type)
    {
        var page = new UIDialogWebView.Param(pages[(int)type], TitleOf(type), UIDialogWebView.ButtonType.Close)
        {
            enableFader = true, canHideAnimation = false, OnClose = OnCloseWebView,
        };
        Open<UIDialogWebView>(UIDialogWebView.AssetPath, page);
    }

    /// <summary>The player may have read messages there.</summary>
    void OnCloseWebView()
    {
        // From 3 unread to 1 only the list is rebuilt; from 3 to 0 the badges outside this screen
        // are updated too. An equal count changes nothing.
        if (UnreadCount == unreadMessageCount)
            return;
        BuildList();
        if (unreadMessageCount > 0)
            return;
        GameUI.I.Top.SetEnableBadge(UIGameTop.BadgeType.Setting, false);
        GameUI.I.Stacker.Get<UISettingTop>()?.UpdateBadge();
    }
}

/// <summary>One page.</summary>
public sealed class UISettingInformationCell : ScrollViewItemBase<UISettingInformationCell.Param>
{
    public sealed record Param(
        string ButtonTitle, UISettingInformation.Type Type, Action<UISettingInformation.Type> OnClick, bool isShowBadge);

    public Label buttonText = null!;
    public SceneObject? badge;

    Param? param;

    public override bool UpdateData(Param? data)
    {
        param = data;
        buttonText.Text = data?.ButtonTitle ?? "";
        badge.SetActiveCheck(data is { isShowBadge: true });
        return false;
    }

    /// <summary>
    /// Does nothing as long as the cell has no data.
    /// </summary>
    public void OnClick() => param?.OnClick(param.Type);
}
