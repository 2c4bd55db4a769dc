/*
 * Shows the Mewkins that GetAllCurrentArea gives in a grid, sorted and filtered by one
 * MewkinOrder. OnOpen ties that order to the sort button, and a change there redraws the list
 * without holding the scroll position. OnShow redraws it from the server data too, but holds the
 * position.
 */
using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Everybody in small pictures, in whatever order the player likes. A tap leads to the dressing room.</summary>
public sealed class UIMewkinList : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/WorkerList/MewkinList";
    const int FarewellMax = 20;

    public UIHeaderFooter headerFooter = null!;
    public UITransitionBase transition = null!;
    public UIMewkinManekinGrid grid = null!;
    public UISortButtonOld sortButton = null!;

    readonly MewkinOrder order = new();

    public string Title => "みゅーきん一覧";
    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        headerFooter.ChangeTitleImmidiate(Title);
        headerFooter.Show();
        // Setup waits for its texts to load, so the work is returned as steps.
        return TaskSteps.Run(() => order.Setup(sortButton, GameUI.I.Stacker, () => UpdateList(isScrollPositionHold: false)));
    }

    /// <summary>Whoever was in the dressing room may look different, and some may have left.</summary>
    public override IEnumerator? OnShow()
    {
        UpdateList(isScrollPositionHold: true);
        return null;
    }

    void UpdateList(bool isScrollPositionHold) => grid.Show(SortMewkinList(), OnClickListItem, isScrollPositionHold: isScrollPositionHold);

    List<IMewkinData> SortMewkinList() => order.SortFilterMewkinList(ServerDataManager.I.UserChara.GetAllCurrentArea());

    static void OnClickListItem(UIMewkinListItemBase.Data row)
        => UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = row.mewkinData });

    /// <summary>
    /// Offers the list as sorted and filtered now, so a Mewkin that the filter hides can't be
    /// picked here. Locked ones are in it, but the checker turns them down.
    /// </summary>
    public void OnClickDelete() => Stacker!.Push<UISelectMultipleChara>(UISelectMultipleChara.AssetPath, new UISelectMultipleChara.Param
    {
        MewkinArray = [.. SortMewkinList()], TapableMewkinChecker = static mewkin => !mewkin.Data.IsLock, enableFader = true,
        SelectMax = FarewellMax, IsDeleteMode = true, IsShowWorkingSign = true,
        Title = "おわかれ", Description = "おわかれするみゅーきんをえらんでください", DecideType = UISelectMultipleChara.DecideType.Alert,
        DecideBtnText = "おわかれする", SortInfo = order.currentSortInfo, IsSortAscending = order.isSortAscending,
    });

    public override IEnumerator? OnClose()
    {
        // Unloads the texts that Setup loaded.
        order.Dispose();
        return null;
    }
}
