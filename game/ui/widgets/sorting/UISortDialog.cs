/*
 * Shows the orders of its Param as a list and reports the chosen one when the player confirms.
 * OnOpen copies the selection into selectInfo, taps change only this copy, and the cells read it
 * through a getter whenever they redraw.
 */
using System.Collections;
using Vorneth.CanvasUIExtension;
using Sort = Mewkin2.SortUserData.Type;

namespace Mewkin2;

/// <summary>Lets the player choose an order, which the screen below applies itself.</summary>
public sealed class UISortDialog : AppStackableUIBase<UISortDialog.Param>
{
    public const string AssetPath = "UI/Common/Dialog/Dialog_Sort/Dialog_Sort";
    internal const string Header = "ならびかえ";

    public enum ViewType
    {
        Chara = 0,
        Item = 1,
        PresentBox = 2,
        ProfileIcon = 3,
        Deco = 4,
        Building = 5,
    }

    public readonly record struct SortInfo(string Name, Sort Type, int SubType)
    {
        /// <summary>
        /// The view type only matters for the name of Rarity, where Clothes has its own, so
        /// Facility does for the lists here.
        /// </summary>
        public SortInfo(
            Sort type,
            int subType = -1) : this(SortUserData.GetSortName(type, subType, UISortFilterDialog.ViewType.Facility), type, subType) { }
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public SortInfo[] SortInfos { get; set; } = [];
        /// <summary>
        /// Left unset, this is a default struct with a null Name, Type Get and SubType 0. It then
        /// doesn't match an entry made by new(Sort.Get), whose SubType is -1.
        /// </summary>
        public SortInfo SelectedInfo { get; set; }
        public Action<SortInfo>? OnClose { get; set; }

        public Param() => (canHideAnimation, canHideCallback) = (false, false);
    }

    public UIWindow window = null!;
    public UITransitionBase m_Transition = null!;
    public ScrollView scrollView = null!;
    public Template listItem = null!;

    Param param = new();
    SortInfo selectInfo;

    public override UITransitionBase? GetTransition() => m_Transition;

    public static List<SortInfo> GetSortTemplete(ViewType viewType) => viewType switch
    {
        ViewType.Chara or ViewType.ProfileIcon => [new(Sort.Get), new(Sort.Name), new(Sort.Rarity)],
        ViewType.Item or ViewType.PresentBox => [new(Sort.Get), new(Sort.Name), new(Sort.Rarity), new(Sort.Count)],
        ViewType.Deco => [new(Sort.Get), new(Sort.Count)],
        ViewType.Building => [new(Sort.Size), new(Sort.Name), new(Sort.Count)],
        _ => [],
    };

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        window.Setup(Header, null, OnClickOk, OnClickClose);
        selectInfo = this.param.SelectedInfo;
        // The getter reads the field at each call and holds no copy, so a cell that asks later
        // sees the choice of that moment.
        scrollView.Build(
            this.param.SortInfos.Select(info => new UISortDialogListItem.Param(info, () => selectInfo, OnClickListItem)),
            listItem.Root);
        return null;
    }

    public override IEnumerator? OnShow()
    {
        ServiceLocator<IGameHud>.Instance?.ChangeVisible(TransitionAnchor.None);
        return null;
    }

    void OnClickListItem(SortInfo info)
    {
        selectInfo = info;
        // The cells don't notice that selectInfo has changed, so they are told to compare again,
        // after the assignment.
        foreach (var cell in scrollView.Owner.FindAll<UISortDialogListItem>())
            cell.UpdateLook();
    }

    /// <summary>
    /// OnClose is given to OnEscape as its completion callback and not called here. OnClickClose
    /// passes null, so the copy is dropped.
    /// </summary>
    public void OnClickOk() => OnEscape(() => param.OnClose?.Invoke(selectInfo));
    public void OnClickClose() => OnEscape(null);
}
