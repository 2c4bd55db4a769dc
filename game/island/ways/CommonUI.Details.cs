using Mewkin2.Net;

namespace Mewkin2;

public partial class CommonUI
{
    /// <summary>Tells all about a reward, where there is something to tell.</summary>
    /// <param name="reward">The thing.</param>
    /// <param name="isShowCaseMode">It is on offer, not the player's own.</param>
    public void OpenItemDetailDialog(Reward reward, bool isShowCaseMode = false)
    {
        var data = ServerDataManager.I;
        if (reward.Type == ItemCategory.Deco)
            UIDecoDetailDialog.OpenDialog(reward.Id);
        if (reward.Type == ItemCategory.CharaModel)
            UIClothDetailDialog.OpenDialog(reward.Id);
        var house = reward.Type switch
        {
            ItemCategory.Facility => reward.Id,
            ItemCategory.FacilityPlan => (data.FacilityPlan.Get(reward.Id) ?? FacilityPlan.GetByFacilityId(reward.Id))?.CreateFacilityId,
            ItemCategory.FacilityAnimal => data.FacilityAnimal.Get(reward.Id)?.FacilityId,
            _ => null,
        };
        if (house is { } facilityId)
            UIFacilityDetailDialog.OpenDialog(facilityId);
        var item = reward.Type switch
        {
            ItemCategory.Item => data.Item.Get(reward.Id),
            ItemCategory.Recipe => data.Recipe.Get(reward.Id)?.GetCreateItem(),
            _ => null,
        };
        if (item is not null)
            Stacker.Push<UIItemDetailDialog>(UIItemDetailDialog.AssetPath, UIItemDetailDialog.Param.Create(item));
    }

    /// <summary>The same for whoever waits for the answer. However the question closes, it is answered.</summary>
    public async Task<bool> AskForRubies(UIGoldUseConfirmDialog.Param param)
    {
        var isAgreed = false;
        param.OnClickOk += () => isAgreed = true;
        var question = await Stacker.Open<UIGoldUseConfirmDialog>(param.Path, param);
        await Wait.Until(() => !question.IsAlive());
        return isAgreed;
    }

    /// <summary>Asks before rubies are spent. Null while another system screen opens.</summary>
    public IFuture<UIGoldUseConfirmDialog>? OpenUseGoldConfirmDialog(
        int amount, bool isPaidOnly, string name, string? nameSuffix = null, DateTime? startAt = null, DateTime? endAt = null, Action? onClickOk = null, Action? onCancel = null)
        => OpenUseGoldConfirmDialog(new UIGoldUseConfirmDialog.Param
        {
            Amount = amount, IsPaidOnly = isPaidOnly, Name = name, NameSuffix = nameSuffix, StartAt = startAt, EndAt = endAt, OnClickOk = onClickOk, OnCancel = onCancel,
        });

    public IFuture<UIGoldUseConfirmDialog>? OpenUseGoldConfirmDialog(UIGoldUseConfirmDialog.Param param)
        => Stacker.Push<UIGoldUseConfirmDialog>(UIGoldUseConfirmDialog.AssetPath, param);
}
