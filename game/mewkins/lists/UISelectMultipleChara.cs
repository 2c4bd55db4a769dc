using System.Collections;
using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Several Mewkins are chosen at once, for instance to say goodbye to.</summary>
public sealed class UISelectMultipleChara : AppStackableUIBase<UISelectMultipleChara.Param>
{
    public const string AssetPath = "UI/WorkerList/SelectMultipleChara";

    /// <summary>The look of the button: what it does may be for good.</summary>
    public enum DecideType
    {
        OK = 0,
        Alert = 1,
    }

    public sealed class Param : AppUIStackerDefaultParam
    {
        public IMewkinData[] MewkinArray = [];
        public Action<List<IMewkinData>>? OnDecide;

        /// <summary>Who can be chosen; none for everybody.</summary>
        public Func<PlayerMewkin, bool>? TapableMewkinChecker;

        public List<IMewkinData>? SelectedMewkinList;
        public int SelectMax = 1;

        /// <summary>The chosen ones leave for good.</summary>
        public bool IsDeleteMode;

        public DecideType DecideType;
        public string Title = "みゅーきんせんたく", Description = "みゅーきんをえらんでください", DecideBtnText = "けってい";
        public UISortFilterDialog_Old.SortFilterInfo? SortInfo;
        public bool IsSortAscending, IsShowWorkingSign;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label descriptionLabel = null!, selectCountLabel = null!;
    public UIMewkinManekinGrid grid = null!;
    public UISortButtonOld sortButton = null!;
    public Button decideButtonOK = null!, decideButtonAlert = null!;
    public Label decideBtnOKLabel = null!, decideBtnAlertLabel = null!;

    readonly MewkinOrder order = new();

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<IMewkinData> selectedMewkinList = [];

    Param param = new();

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ??= this.param;
        window.Setup(param.Title, param.DecideBtnText, OnClickDecide, () => OnEscape(null));
        descriptionLabel.Text = param.Description;
        selectedMewkinList.AddRange(param.SelectedMewkinList ?? []);
        decideButtonOK.Owner.SetActive(param.DecideType == DecideType.OK);
        decideButtonAlert.Owner.SetActive(param.DecideType == DecideType.Alert);
        decideBtnOKLabel.Text = decideBtnAlertLabel.Text = param.DecideBtnText;
        return TaskSteps.Run(async () =>
        {
            await order.Setup(sortButton, Stacker!, () => ReloadList(isScrollPositionHold: false), param.SortInfo, param.IsSortAscending);
            ReloadList(isScrollPositionHold: true);
        });
    }

    /// <summary>The choice stays.</summary>
    void ReloadList(bool isScrollPositionHold)
    {
        grid.Show(
            order.SortFilterMewkinList(param.MewkinArray), OnClickListItem, mewkin => !IsTapable(mewkin),
            isScrollPositionHold: isScrollPositionHold);
        ShowChoice();
    }

    bool IsTapable(IMewkinData mewkin)
        => param.TapableMewkinChecker is not { } checker
            || ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(mewkin.UniqueCharaId) is not { } own || checker(own);

    bool SelectedMewkinChecker(IMewkinData mewkin) => selectedMewkinList.Contains(mewkin);

    void ShowChoice()
    {
        foreach (var row in grid.DataList)
            (row.isSelected, row.IsShowWorkingSign) = (SelectedMewkinChecker(row.mewkinData), param.IsShowWorkingSign);
        grid.Refresh();
        UpdateSelectCountLabel();
        decideButtonOK.Interactable = decideButtonAlert.Interactable = selectedMewkinList.Count > 0;
    }

    void UpdateSelectCountLabel() => selectCountLabel.Text = $"せんたく  {selectedMewkinList.Count}/{param.SelectMax}";

    void OnClickListItem(UIMewkinListItemBase.Data row)
    {
        if (row.isGrayOut)
            return;
        if (selectedMewkinList.Remove(row.mewkinData))
            ShowChoice();
        else if (selectedMewkinList.Count >= param.SelectMax)
            Refuse("選択不可", $"一度に選択できるのは{param.SelectMax}匹までです");
        else if (param.IsDeleteMode && ServerDataManager.I.User?.IsRoleChara(row.mewkinData.UniqueCharaId) == true)
            Refuse("お別れ不可", "このみゅーきんはお別れできません");
        else
        {
            selectedMewkinList.Add(row.mewkinData);
            ShowChoice();
        }
    }

    void Refuse(string title, string why) => OpenDialog(UIDialog.Param.Create(UIDialog.Type.OK, title, why));

    public void OnClickDecide()
    {
        if (param.IsDeleteMode)
            ServiceLocator<ICharaManager>.Instance.CreateDeleteCharasConfirmationDialog([.. selectedMewkinList], OpenDialog, Decide);
        else
            Decide();
    }

    void Decide()
    {
        if (!this.IsAlive())
            return;
        param.OnDecide?.Invoke(selectedMewkinList);
        IsPlayCancelSE = false;
        OnEscape(null);
    }

    public override IEnumerator? OnClose()
    {
        order.Dispose();
        return null;
    }
}

/// <summary>Whoever is chosen bears a mark.</summary>
public sealed class UISelectCharaListItem : UIMewkinListItem
{
    public SceneObject selectedIcon = null!;

    protected override string WorkingText => "おしごと中";
    protected override string WaitingText => "たいき中";

    public override void Refresh()
    {
        base.Refresh();
        selectedIcon.SetActive(CurrentData is { isSelected: true });
    }
}

/// <summary>What is told when somebody has left for good.</summary>
public sealed class UIDeleteCharasDialogContent : Component
{
    public const string AssetPath = "UI/WorkerList/DeleteCharasDialogContent", DeleteTargetPlayerMessage = "おせわになったニャ！\n次の島でもがんばるニャ";

    public Label dialogBodyText = null!, messageText = null!;

    public void Initialize(string body) => (dialogBodyText.Text, messageText.Text) = (body, DeleteTargetPlayerMessage);
}
