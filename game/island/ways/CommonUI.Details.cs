using Mewkin2.Net;

namespace Mewkin2;

public partial class CommonUI
{
    /// <summary>Tells all about a reward, where there is something to tell.</summary>
    /// <param name="reward">The thing.</param>
    /// <param name="isShowCaseMode">It is on offer, not the player's own.</param>
    public void OpenItemDetailDialog(Reward reward, bool isShowCaseMode = false)
    {
        switch (Grantable.GetIconRecord(reward.Type, reward.Id))
        {
            case Deco deco:
                UIDecoDetailDialog.OpenDialog(deco.DecoId, isShowCaseMode);
                break;
            case CharaModel clothes:
                UIClothDetailDialog.OpenDialog(clothes.CharaModelId);
                break;
            case IFacility facility:
                UIFacilityDetailDialog.OpenDialog(facility.FacilityId);
                break;
            case FacilityAnimal animal:
                UIFacilityDetailDialog.OpenDialog(animal.FacilityId);
                break;
            case Item item:
                Stacker.Push<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(item));
                break;
        }
    }

    /// <summary>The same for whoever waits for the answer. However the question closes, it is answered.</summary>
    public async Task<bool> AskForRubies(UIGoldUseConfirmDialog.Param param)
    {
        var isAgreed = false;
        param.OnClickOk += () => isAgreed = true;
        await Stacker.Show<UIGoldUseConfirmDialog>(param.Path, param);
        return isAgreed;
    }

    /// <summary>Asks before rubies are spent. Null while another system screen opens.</summary>
    public IFuture<UIGoldUseConfirmDialog>? OpenUseGoldConfirmDialog(
        int amount, bool isPaidOnly, string name, string? nameSuffix = null, DateTime? startAt = null, DateTime? endAt = null,
        Action? onClickOk = null, Action? onCancel = null)
        => OpenUseGoldConfirmDialog(new UIGoldUseConfirmDialog.Param
        {
            Amount = amount, IsPaidOnly = isPaidOnly, Name = name, NameSuffix = nameSuffix, StartAt = startAt, EndAt = endAt,
            OnClickOk = onClickOk, OnCancel = onCancel,
        });

    public IFuture<UIGoldUseConfirmDialog>? OpenUseGoldConfirmDialog(UIGoldUseConfirmDialog.Param param)
        => Stacker.Push<UIGoldUseConfirmDialog>(UIGoldUseConfirmDialog.AssetPath, param);
}
