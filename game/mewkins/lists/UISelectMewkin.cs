using System.Collections;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Multilingual.TextIdFacilityAndExpedition;

namespace Mewkin2;

/// <summary>
/// One Mewkin is chosen for a place. Those who can't come stand at the end;
/// whoever is at work elsewhere comes if the player insists.
/// </summary>
public sealed class UISelectMewkin : AppStackableUIBase<UISelectMewkin.Param>
{
    public const string AssetPath = "UI/SelectChara/SelectMewkin";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Told who comes, and to which place.</summary>
        public Action<IMewkinData, int>? OnDecide;

        public Action? OnClose;

        /// <summary>Who is there already.</summary>
        public string[] CurrentUserCharaIds = [];

        /// <summary>Said of those.</summary>
        public Func<IMewkinData, string> IsThereText = static mewkin => Text(AssignAlertDialog_SameFacility, HouseOf(mewkin));

        /// <summary>Who can't come at all isn't asked about first.</summary>
        public Func<PlayerMewkin, bool> CanCome = static _ => true;

        /// <summary>Asked for the place, and told whether the Mewkin has work at present.</summary>
        public Func<bool, IAssignSlotData?> GetTargetSlot = static _ => null;

        /// <summary>There is no place.</summary>
        public Action? OnError;
    }

    public UIHeaderFooter headerFooter = null!;
    public UITransitionBase transition = null!;
    public UIMewkinManekinGrid grid = null!;

    readonly HiddenHud hud = new();
    Param currentParam = new();

    public string Title => "みゅーきん選択";
    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        currentParam = param ?? currentParam;
        hud.Hide();
        headerFooter.ChangeTitleImmidiate(Title);
        headerFooter.Show();
        grid.Show(SortMewkin(UIMewkinManekinGrid.GetAreaMewkins()), OnClickListItem, GrayOutCheck);
        return null;
    }

    /// <summary>Those who can't come stand at the end.</summary>
    IEnumerable<IMewkinData> SortMewkin(List<IMewkinData> mewkins) => mewkins.OrderBy(GrayOutCheck);

    static PlayerMewkin? Find(IMewkinData mewkin) => ServiceLocator<ICharaManager>.Instance.GetPlayerMewkinById(mewkin.UniqueCharaId);

    static string HouseOf(IMewkinData mewkin) => (mewkin as UserChara)?.UserFacility?.Facility.Name ?? "";

    bool IsThere(IMewkinData mewkin) => currentParam.CurrentUserCharaIds.Contains(mewkin.UniqueCharaId);
    bool GrayOutCheck(IMewkinData mewkin) => IsThere(mewkin) || Find(mewkin) is { IsInArea: false };

    void OnClickListItem(UIMewkinListItemBase.Data row) => OnClickItem(row.mewkinData).Forget();

    async Task OnClickItem(IMewkinData mewkin)
    {
        if (GrayOutCheck(mewkin))
        {
            await Ask(UIDialog.Type.OK, IsThere(mewkin)
                ? currentParam.IsThereText(mewkin)
                : Text(Find(mewkin) is { IsExpedition: true } ? AssignAlertDialog_Expeditioning : AssignAlertDialog_Shipping));
            return;
        }
        var isWorking = Find(mewkin) is { StateWork: not null };
        if (Find(mewkin) is { } wanted && !currentParam.CanCome(wanted) || currentParam.GetTargetSlot(isWorking) is null)
        {
            currentParam.OnError?.Invoke();
            return;
        }
        if (isWorking
            && await Ask(
                UIDialog.Type.YesNo,
                Text(TextIdGame.Dialog_Check_Remove_Placement_Mewkin_Body, HouseOf(mewkin))) != UIDialog.Result.YES)
            return;
        // The player may have thought about it for long.
        if (currentParam.GetTargetSlot(isWorking) is not { } slot)
        {
            currentParam.OnError?.Invoke();
            return;
        }
        currentParam.OnDecide?.Invoke(mewkin, slot.AssignSlotIndex);
        OnEscape(null);
    }

    Task<UIDialog.Result> Ask(UIDialog.Type type, string body)
        => CommonUI.I.OpenDialogAsync(type, UIMewkinDetail.DialogTitle, body, token: DestroyToken);

    public override IEnumerator? OnClose()
    {
        hud.Restore(isImmediate: false);
        currentParam.OnClose?.Invoke();
        return null;
    }
}
