/*
 * Fetches the player's presents from the server a page at a time and claims one of them, or the
 * whole page. Opening loads the texts, then InitList requests the first page and passes it to
 * ShowPages and Show; turning a page goes through OnPaging, which changes only the rows. Receive
 * sends ids, and the reply to it carries the list that replaces the one on show, once the reward
 * dialog has opened or closed. The list is redrawn only if the screen is still alive after the
 * wait.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The presents that wait for the player, page by page; in another layout those that came before.</summary>
public sealed class UIPresentBox : AppStackableUIBase<UIPresentBox.Param>
{
    public const string AssetPath = "UI/PresentBox/Presentbox";
    public const string HistoryAssetPath = "UI/PresentBox/Presentbox_History";

    public sealed class Param : AppUIStackerDefaultParam;

    static readonly Category[] texts = [Category.MissionUI];

    /// <summary>Set in the layout of the history.</summary>
    public bool isHistory;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public Template listItem = null!;
    public SceneObject emptyObj = null!;
    public UIPaging paging = null!;
    public Button? allReceiveButton;

    /// <summary>Tells that only the latest are listed.</summary>
    public SceneObject? latestText;

    const int FirstPage = 1;

    /// <summary>
    /// The page on show. ReceiveAll takes its ids from here, so it claims this page and not the
    /// pages behind it.
    /// </summary>
    UserPresent[] presents = [];

    static INetworkManager Network => ServiceLocator<INetworkManager>.Instance;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        // The same array of categories goes to Unload in OnDestroy, so loading and unloading stay
        // in step.
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message)));
        window.Setup(null, () => OnEscape(null));
        yield return TaskSteps.Run(InitList);
    }

    protected override void OnDestroy() => TextHolder.I.Unload(texts);

    async Task InitList()
    {
        var (first, pageCount) = await Request(FirstPage);
        if (!this.IsAlive())
            return;
        Show(first);
        ShowPages(FirstPage, pageCount);
    }

    /// <summary>Where there is nothing to turn, the list has that room.</summary>
    void ShowPages(int page, int count)
    {
        // A count of 0 becomes 1, so an empty box still gives the paging a first page.
        paging.Setup(page, Math.Max(FirstPage, count), page => OnPaging(page).Forget());
        var isLong = count > FirstPage;
        // The list's lower edge moves by a relative step, so it may move only when the bar appears
        // or goes. With a bar 80 high, showing it lifts the edge by 80 and hiding it lowers the
        // edge by 80; without this return, each refresh would add another 80.
        if (paging.Owner.ActiveSelf == isLong)
            return;
        paging.Owner.SetActive(isLong);
        var list = scrollView.Owner.RectTransform;
        list.OffsetMin += new Vector2(0, isLong ? paging.Owner.RectTransform.Size.Y : -paging.Owner.RectTransform.Size.Y);
    }

    async Task<(UserPresent[] Presents, int PageCount)> Request(int page)
    {
        if (isHistory)
        {
            // Both requests end in the same pair, with a missing list turned into an empty one,
            // since Show reads its length.
            var earlier = await Network.RequestAwaitable(new PresentHistoryApi { Param = { Page = page } }, isSheild: true);
            return (earlier.UserPresents ?? [], earlier.PageCount);
        }
        var waiting = await Network.RequestAwaitable(new PresentListApi { Param = { Page = page } }, isSheild: true);
        return (waiting.UserPresents ?? [], waiting.PageCount);
    }

    void Show(UserPresent[] page)
    {
        presents = page;
        var rows = page.Select(present => new UIPresentBoxListItem.Param(present, Receive));
        // The first call builds the list from the row template; later ones only exchange the rows.
        if (scrollView.IsInitialized)
            scrollView.Rebuild(rows);
        else
            scrollView.Build(rows, listItem.Root);
        emptyObj.SetActive(page.Length == 0);
        if (allReceiveButton is not null)
            allReceiveButton.Interactable = page.Length > 0;
        latestText?.SetActive(page.Length > 0);
    }

    async Task OnPaging(int page)
    {
        // The page count of this reply is dropped, so the bar keeps the count from the last
        // ShowPages.
        var (shown, _) = await Request(page);
        if (this.IsAlive())
            Show(shown);
    }

    public void OnClickHistory() => Stacker!.Open<UIPresentBox>(HistoryAssetPath, new Param { IsDialog = true }).Forget();

    public void Receive(string presentId) => Receive([presentId]).Forget();
    public void ReceiveAll() => Receive(Array.ConvertAll(presents, static present => present.UserPresentId)).Forget();

    async Task Receive(string[] ids)
    {
        if (ids.Length == 0)
            return;
        // Without a response the list on show can't be relied on, so it is loaded again from the
        // first page.
        if (await NetworkManager.Ask(new PresentReceiveApi { Param = { Page = FirstPage, UserPresentIds = ids } }) is { } response)
            OnReceived(response);
        else
            // It has waited for too long.
            await InitList();
    }

    void OnReceived(PresentReceiveResponse response)
    {
        // Several rewards refresh the list as their dialog opens, a single one only when its
        // dialog closes. A null or empty array lands in the default case, which opens a dialog
        // only if the reply names presents that were not received.
        switch (response.ReceivedRewards)
        {
            case { Length: > 1 } rewards:
                Stacker!.Open<UIMissionRewardMultiDialog>(
                    UIMissionRewardMultiDialog.AssetPath,
                    UIMissionRewardMultiDialog.Param.Create(rewards, onOpen: () => UpdateListAfterReceive(response))).Forget();
                break;
            case [var reward]:
                Stacker!.Open<UIMissionRewardDialog>(
                    UIMissionRewardDialog.AssetPath,
                    UIMissionRewardDialog.Param.Create(reward, onClosed: () => UpdateListAfterReceive(response))).Forget();
                break;
            default:
                if (response.UnreceivedUserPresents is { Length: > 0 })
                    Stacker!.Open<UIPresentBoxCannotReceiveDialog>(
                        UIPresentBoxCannotReceiveDialog.AssetPath, new AppUIStackerDefaultParam { IsDialog = true }).Forget();
                break;
        }
    }

    void UpdateListAfterReceive(PresentReceiveResponse response)
    {
        if (!this.IsAlive())
            return;
        ShowPages(response.Page, response.PageCount);
        Show(response.UserPresents ?? []);
    }
}
