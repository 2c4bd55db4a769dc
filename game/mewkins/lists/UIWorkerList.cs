namespace Mewkin2;

/// <summary>
/// One Mewkin is chosen for a place in a house: whoever has it comes first, then those
/// with nothing to do, and the best of them before the others.
/// </summary>
public sealed class UIWorkerList : UIMewkinListBase
{
    /// <summary>Their layouts lie beside that of <see cref="UIMewkinList"/>.</summary>
    public const string AssetPath = UIMewkinList.AssetPath + "_Worker", AssetPath_ParamSkill = UIMewkinList.AssetPath + "_ParamSkill";

    public sealed class WorkerListParam : Param
    {
        public FacilityControl? TargetFacility;

        /// <summary>Who has the place now.</summary>
        public PlayerMewkin? SelectedWorker;

        /// <summary>The place, with what it asks for.</summary>
        public FacilitySlotInfo? WorkData;
    }

    /// <summary>What the place asks for, and how good the marked one is at it.</summary>
    public UIParamListItem? paramItem;

    WorkerListParam? workerListParam;
    PlayerMewkin? selectedMewkin;

    public static string GetAssetPath(bool isViewParam) => isViewParam ? AssetPath_ParamSkill : AssetPath;

    protected override bool CanDecide => selectedMewkin is { IsWorking: false, IsWaitingWorkStart: false };

    static PlayerMewkin? Find(IMewkinData mewkin) => ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(mewkin.UniqueCharaId);

    protected override void OnCompleteOpen(Param param)
    {
        workerListParam = param as WorkerListParam;
        selectedMewkin = workerListParam?.SelectedWorker;
        ShowParam();
    }

    protected override IEnumerable<IMewkinData> SortData()
        => ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin().OrderByDescending(mewkin => mewkin == selectedMewkin)
            .ThenBy(static mewkin => mewkin.IsWorking)
            .ThenByDescending(mewkin => workerListParam?.WorkData is { } place ? mewkin.Data.GetParamVal(place.Param) : 0)
            .ThenByDescending(static mewkin => mewkin.Data.Chara?.Rarity).ThenBy(static mewkin => mewkin.Data.CharaId)
            .Select(static mewkin => mewkin.Data);

    protected override bool GrayOutCheck(IMewkinData mewkin) => Find(mewkin) is { IsWorking: true } or { IsWaitingWorkStart: true };

    protected override void OnClickListItemWithNotDeleteMode(UIMewkinListItemBase.Data row)
    {
        selectedMewkin = Find(row.mewkinData);
        ShowParam();
        base.OnClickListItemWithNotDeleteMode(row);
    }

    void ShowParam()
    {
        if (paramItem is not null && workerListParam?.WorkData is { } place)
            paramItem.Setup(selectedMewkin?.Data.GetParam((int)place.Param), selectedMewkin?.Data.GetLimitParam((int)place.Param));
    }

    public override void OnClickDecide()
    {
        if (isDeleteMode)
            base.OnClickDecide();
        else
            OnClickAssign();
    }

    public void OnClickAssign() => OnAssignImpl().Forget();

    /// <summary>It may have been given work since it was marked.</summary>
    async Task OnAssignImpl()
    {
        if (selectedChara is null || selectedMewkin is not { } mewkin)
            return;
        if (mewkin.IsWorking
            && await CommonUI.I.OpenDialogAsync(
                UIDialog.Type.OKNo, $"{mewkin.Data.UserFacility?.Facility.Name}で仕事中ニャ", "今の仕事は中断されますが、\nよろしいですか？",
                token: DestroyToken) != UIDialog.Result.YES)
            return;
        DecideAndClose();
    }
}
