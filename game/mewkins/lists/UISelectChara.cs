/*
 * Lets the player choose one Mewkin, or nobody if the caller allows it, and reports the choice
 * through the callbacks in Data. OnOpen creates the side panels, waits for the sort order to be
 * ready and then builds the rows in ReloadMewkinList. Cells pass their taps to OnTapped, which
 * stores currentMewkin, has the cells redraw their frames and the panels reload, and tells the
 * caller. The cells keep no mark of their own but ask IsSelected. OnOKButton reports the choice
 * and OnCancelButton the refusal, each before the screen is left.
 */
using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// One Mewkin is chosen for something. Panels beside the list tell about whoever is
/// marked; those who are busy show why they can't come.
/// </summary>
public sealed partial class UISelectChara : AppStackableUIBase<UISelectChara.Data>
{
    /// <summary>What a panel beside the list tells.</summary>
    public enum ViewType
    {
        Parameter = 0,
        Curriculum = 1,
    }

    /// <summary>Why somebody can't be chosen.</summary>
    public readonly record struct IgnoreData(IgnoreData.IgnoreType Type)
    {
        public enum IgnoreType
        {
            Working = 0,
            Expedition = 1,
            Puzzle = 2,
        }
    }

    public sealed class Data : AppUIStackerDefaultParam
    {
        /// <summary>Told who was chosen; none where the cell for nobody was.</summary>
        public Action<IMewkinData?, int>? OnSelected;

        public Action? OnCanceled;
        public Action<IMewkinData?>? OnValueChanged;

        /// <summary>The panels, from the left.</summary>
        public ViewType[] LeftViewType = [];

        /// <summary>The first cell stands for nobody.</summary>
        public bool IsUseRemoveCell;

        public bool IsUseSortButton = true;

        /// <summary>They stay in front in any order.</summary>
        public IMewkinData[] IgnoreSortMewkinDatas = [];

        /// <summary>
        /// Used only for those who have an entry in SubTextDic; the others get None.
        /// </summary>
        public SubMessageType SubMessageType;
        /// <summary>
        /// Looked up by the Mewkin itself, unlike IgnoreDic, so a key must equal the object that
        /// the list shows.
        /// </summary>
        public Dictionary<IMewkinData, string> SubTextDic = [];

        /// <summary>Who can't be chosen, by their ids.</summary>
        public Dictionary<string, IgnoreData> IgnoreDic = [];

        public bool IsUseLongTap = true;
    }

    public const string PathWithPanels = "UI/Common/SelectChara/SelectChara",
        PathWithoutPanels = "UI/Common/SelectChara/SelectCharaWithoutLeft";
    const int DefaultListPool = 24;

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public Template cellTemplate = null!;
    public RectTransform? leftMenuRoot;
    public UISortButtonOld sortButton = null!;
    public Button okButton = null!;

    readonly MewkinOrder order = new();
    readonly List<UISelectCharaPartsBase> leftMenus = [];
    UISelectCharaItem.Data[] dataList = [];
    Data currentParam = new();
    /// <summary>
    /// Null both before the first tap and when the cell for nobody is marked; okButton.Interactable
    /// tells the two apart.
    /// </summary>
    IMewkinData? currentMewkin;

    public override UITransitionBase? GetTransition() => transition;

    /// <summary>Without panels there is more room for the list.</summary>
    public static string GetAssetPath(Data data) => data.LeftViewType.Length > 0 ? PathWithPanels : PathWithoutPanels;

    public override IEnumerator? OnOpen(Data? data)
    {
        currentParam = data ?? currentParam;
        window.Setup(null, null, OnOKButton, OnCancelButton);
        // Any panel needs leftMenuRoot, so a caller who asks for some must open the asset that
        // GetAssetPath picks for the same data.
        foreach (var view in currentParam.LeftViewType)
        {
            var panel = Assets.Load<Template>(view == ViewType.Parameter ? UISelectCharaParam.AssetPath : UISelectCharaCurriculum.AssetPath)
                .Instantiate<UISelectCharaPartsBase>(leftMenuRoot!);
            panel.Init(currentParam);
            leftMenus.Add(panel);
        }
        // Stays off until the first tap, so nothing counts as marked yet, not even the cell for
        // nobody.
        okButton.Interactable = false;
        sortButton.Owner.SetActive(currentParam.IsUseSortButton);
        return TaskSteps.Run(async () =>
        {
            // Awaited first because ReloadMewkinList sorts and filters through this order. The
            // closing Reload runs with nobody marked and gives the panels their empty look.
            await order.Setup(sortButton, Stacker!, ReloadMewkinList);
            ReloadMewkinList();
            Reload();
        });
    }

    void ReloadMewkinList()
    {
        var mewkins = order.SortFilterMewkinList(ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkinData());
        // Added outside sorting and filtering, so the cell for nobody is first whatever the order.
        UISelectCharaItem.Data[] removeCellData = currentParam.IsUseRemoveCell ? [new(null, this)] : [];
        dataList =
        [
            .. removeCellData,
            .. IgnoreSortMewkinList(mewkins).Select(mewkin => new UISelectCharaItem.Data(mewkin, this)
            {
                SubType = currentParam.SubTextDic.ContainsKey(mewkin) ? currentParam.SubMessageType : SubMessageType.None,
                SubMessage = currentParam.SubTextDic.GetValueOrDefault(mewkin),
                IgnoreData = currentParam.IgnoreDic.TryGetValue(mewkin.UniqueCharaId, out var reason) ? reason : null,
            }),
        ];
        scrollView.Build(dataList, cellTemplate.Root, DefaultListPool);
    }

    /// <summary>Some stay in front in any order, and those who can't be chosen come last.</summary>
    IEnumerable<IMewkinData> IgnoreSortMewkinList(List<IMewkinData> mewkins)
    {
        // Keeps the caller's order and drops whoever the filter has left out. OrderBy is stable
        // and puts false before true, so the rest keep their sorted order within each group. With
        // A, B, C, D sorted, D in front and A in IgnoreDic, the result is D, B, C, A. Those in
        // front stay there even if they can't be chosen.
        var front = currentParam.IgnoreSortMewkinDatas.Where(mewkins.Contains);
        return front.Concat(mewkins.Except(front).OrderBy(mewkin => currentParam.IgnoreDic.ContainsKey(mewkin.UniqueCharaId)));
    }

    /// <summary>
    /// Without the button's state, the cell for nobody would be framed from the start, since null
    /// equals null.
    /// </summary>
    public bool IsSelected(IMewkinData? mewkin) => okButton.Interactable && mewkin == currentMewkin;

    /// <param name="mewkin">None for the cell of nobody.</param>
    public void OnTapped(IMewkinData? mewkin)
    {
        // Mewkin and button must both be set before the cells update their frames, because
        // IsSelected reads the two.
        currentMewkin = mewkin;
        // Nobody is a valid choice only where the remove cell is in use.
        okButton.Interactable = currentParam.IsUseRemoveCell || mewkin is not null;
        foreach (var cell in scrollView.Owner.FindAll<UISelectCharaItem>())
            cell.UpdateFrame();
        Reload();
        currentParam.OnValueChanged?.Invoke(mewkin);
    }

    void Reload()
    {
        foreach (var panel in leftMenus)
            panel.Reload(currentMewkin);
    }

    public void OnLongTapped(IMewkinData mewkin)
    {
        if (currentParam.IsUseLongTap)
            UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = mewkin });
    }

    public void OnOKButton()
    {
        // The listener hears of the choice while the screen is still open; the number is -1 in
        // every case.
        currentParam.OnSelected?.Invoke(currentMewkin, -1);
        // Leaving goes through OnEscape just as cancelling does, so this must be set beforehand.
        IsPlayCancelSE = false;
        OnEscape(null);
    }

    public void OnCancelButton()
    {
        currentParam.OnCanceled?.Invoke();
        OnEscape(null);
    }

    public override IEnumerator? OnClose()
    {
        order.Dispose();
        return null;
    }
}
