using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A screen on which lots are drawn: it knows what a draw costs, and asks before it is paid.</summary>
public abstract class UILotteryBase<TParam> : AppStackableUIBase<TParam> where TParam : class
{
    /// <summary>Says that tickets are missing; hidden until then.</summary>
    public SimpleTweenSequencePlayer? lessLotteryTicketHintPlayer;

    public int GetConsumableItemsAmount(LotteryHandle handle) => LotteryCost.HoldingOf(handle);
    public bool HasEnoughAmount(LotteryHandle handle) => LotteryCost.IsEnough(handle);

    /// <summary>Asks whether to draw, and how often.</summary>
    /// <returns>How many bundles the player wants; 0 for none.</returns>
    public async Task<int> ConfirmLottery(LotteryHandle handle)
    {
        var cost = handle.Costs[0];
        if (cost.ObjectType == ItemCategory.LotteryTicket)
            return HasEnoughAmount(handle) ? await AskForTickets(handle) : HintAtTickets();
        if (cost.ObjectType is not (ItemCategory.StarRuby or ItemCategory.AnyStarRuby))
            return 0;
        if (HasEnoughAmount(handle))
            return await AskForRubies(handle, cost) ? 1 : 0;
        OpenToRubyShopPopup(cost).Forget();
        return 0;
    }

    static async Task<int> AskForTickets(LotteryHandle handle)
    {
        try
        {
            return await CommonUI.I.Stacker.Ask<UIUseLotteryTicketConfirmDialog, int>(UIUseLotteryTicketConfirmDialog.AssetPath, new UIUseLotteryTicketConfirmDialog.Param
            {
                Handle = handle, enableFader = true, canHideAnimation = false,
            });
        }
        catch (OperationCanceledException)
        {
            return 0;
        }
    }

    int HintAtTickets()
    {
        if (lessLotteryTicketHintPlayer is { Owner.Active: false } hint)
        {
            hint.Owner.SetActive(true);
            hint.Play(new TweenAnimationPlayParameter { onEnd = () => hint.Owner.SetActive(false) });
        }
        return 0;
    }

    static Task<bool> AskForRubies(LotteryHandle handle, ObjectAmount cost) => CommonUI.I.AskForRubies(new UIGoldUseConfirmDialog.Param
    {
        Amount = cost.Amount, IsPaidOnly = cost.ObjectType == ItemCategory.StarRuby,
        Name = Text(TextIdLotteryUI.Lottery_Name, handle.DrawCount), NameSuffix = Text(TextIdLotteryUI.Lottery_Name_Suffix),
        enableFader = true, canHideAnimation = false,
    });

    /// <summary>Tells how many rubies are missing, and leads to where they come from.</summary>
    async Task OpenToRubyShopPopup(ObjectAmount cost)
    {
        var stacker = CommonUI.I.Stacker;
        await stacker.Open<UIItemLackDialogHint>(UIItemLackDialogHint.GetAssetPath(UIItemLackDialogHint.HintType.Half), new UIItemLackDialog.Param
        {
            ItemCategory = cost.ObjectType, NeedCount = cost.Amount, ButtonType = UIItemLackDialog.ButtonType.Ruby,
            OnClickOK = _ => stacker.Pop().ObserveComplete(OnOpenGold),
        });
    }

    public void OnOpenGold() => UIOpen.OpenRubyShop();
}

/// <summary>What a draw costs, and what the player has of it.</summary>
public static class LotteryCost
{
    public static int HoldingOf(LotteryHandle handle) => handle.Costs[0] is var cost && cost.ObjectType == ItemCategory.StarRuby
        ? ServerDataManager.I.UserGold?.PaidGold ?? 0
        : Grantable.GetUserAmount(cost.ObjectType, cost.ObjectId);

    public static bool IsEnough(LotteryHandle handle) => HoldingOf(handle) >= handle.Costs[0].Amount;
}
