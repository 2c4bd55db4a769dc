using Mewkin2.Net;

namespace Mewkin2;

// Tells the server where things stand. What it refuses is undone: the player never sees what isn't so.
public sealed partial class DecoManager
{
    /// <summary>So much experience is on its way to the gauge.</summary>
    int starsOnTheWay;

    /// <summary>What the main screen showed before the gauge came up for them.</summary>
    TransitionAnchor? shownBeforeStars;

    /// <returns>False when the server refused it.</returns>
    public Task<bool> SaveDecoPosition(bool isNew, DecoControl deco, PositionInfo newPosInfo)
        => isNew ? CallPutAPI(deco, newPosInfo) : CallMoveAPI(deco, newPosInfo);

    async Task<bool> CallPutAPI(DecoControl deco, PositionInfo position)
    {
        var answer = await NetworkManager.Ask(new DecoPutApi { Param = { UserDecoId = deco.UserDecoId, PositionInfo = position } });
        if (!deco.IsAlive())
            return answer is not null;
        deco.IsBuildingByShop = false;
        if (answer?.DecoPositionInfo is not { } placed || Array.Find(placed, other => other.UserDecoId == deco.UserDecoId) is not { } mine)
        {
            deco.Stock(null, isForceOpenPath: true);
            return false;
        }
        deco.SetPositionInfo(mine.PositionInfo);
        ThrowRewardItem(answer.Rewards ?? [], deco).Forget();
        return true;
    }

    /// <summary>
    /// The first one of its kind brings experience, which flies to the gauge. That is there for it, whatever the player is doing,
    /// and stays until the last one has landed.
    /// </summary>
    async Task ThrowRewardItem(ObjectAmount[] rewards, DecoControl deco)
    {
        const float pause = 0.3f;
        if (!GameUI.IsValid || !Array.Exists(rewards, static reward => reward.ObjectType == ItemCategory.UserExp))
            return;
        var (top, from) = (GameUI.I.Top, deco.CachedTransform.Position);
        if (starsOnTheWay++ == 0)
            shownBeforeStars = top.IsVisible(TransitionAnchor.Exp) ? null : top.Visible;
        try
        {
            if (!top.IsVisible(TransitionAnchor.Exp))
            {
                top.ChangeVisible(TransitionAnchor.Header | TransitionAnchor.Exp);
                await Wait.Seconds(pause, top.DestroyToken);
            }
            await top.ItemInventory.ShowExp(
                new UIItemInventory.ShowExpParam(from, 1) { IsForce = true, IsFrontLayer = true }, top.DestroyToken);
        }
        finally
        {
            starsOnTheWay--;
        }
        if (starsOnTheWay == 0 && shownBeforeStars is { } anchors
            && (GameUI.I.editButtons.HasTargettingObj || FieldManager.I.CurrentEditModeType != MultipleEditModeUtility.EditModeType.None))
            top.ChangeVisible(anchors);
    }

    async Task<bool> CallMoveAPI(DecoControl deco, PositionInfo to)
    {
        if (deco.PositionInfo is not { } from || to.ParkId == from.ParkId && to.IsEqualCompletely(from))
            return true;
        to.UserAreaPositionId = from.UserAreaPositionId;
        var isMoved = await NetworkManager.Ask(new DecoMoveApi { Param = { PositionInfo = to, PositionInfoFrom = from } }) is not null;
        if (isMoved)
            deco.SetPositionInfo(to);
        else if (deco.IsAlive())
            deco.EditParam!.Return(from);
        return isMoved;
    }

    /// <summary>Takes things off the field, for the server. They may disappear when it agrees.</summary>
    public async Task<bool> CallRemoveApi(PositionInfo[] places)
        => await NetworkManager.Ask(new AreaRemoveObjectApi { Param = { PositionInfo = places } }) is not null;
}
