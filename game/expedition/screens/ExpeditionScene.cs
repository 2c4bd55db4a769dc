/*
 * Gives the trip scene what is special to an expedition: the site, the camera profile, the first
 * screen, the finds and the request that receives them. Finds and request both read the site's
 * UserExpedition, so that record must exist when they are asked for. UIExpeditionTop sends the two
 * events, which reach the camera through View.
 */
using Mewkin2.Net;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>The expedition site: friends get ready, or tell what they have found.</summary>
public sealed class ExpeditionScene : TripScene<object>
{
    public enum Event { StartViewMode = 0, EndViewMode = 1 }

    /// <summary>
    /// The first read keeps the site for the life of this scene, even if FacilityManager names
    /// another one later.
    /// </summary>
    ExpeditionControl expeditionControl => field ??= FacilityManager.I.CurrentExpeditionControl!;
    protected override TripControl Place => expeditionControl;
    protected override CameraControlProfileTripView Profile => expeditionControl.State == ExpeditionControl.ExpeditionState.Result
        ? expeditionControl.profileResultView
        : expeditionControl.profileTopView;
    protected override CameraControl.Event CameraMode => CameraControl.Event.ToExpeditionView;

    protected override async Task OpenScreen()
        => await GameUI.I.Stacker.Open<UIExpeditionTop>(UIExpeditionTop.AssetPath, new UIExpeditionTop.Param
        {
            Target = expeditionControl, enableFader = false, isForegroundTopUI = true, canHideAnimation = false,
        });

    /// <summary>
    /// A record without rewards gives an empty array. The flag beside each reward is true only for
    /// the rarity Rare.
    /// </summary>
    protected override (Reward, bool)[] GetRewards() => Array.ConvertAll(
        expeditionControl.UserExpedition!.Rewards ?? [],
        static found => (found.Reward, found.Rarity == ExpeditionRewardRarity.Rare));

    protected override async Task Receive()
        => await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new ExpeditionReceiveRewardsApi { Param = { UserExpeditionGroupId = expeditionControl.UserExpedition!.UserExpeditionGroupId } },
            isSheild: true);

    /// <summary>Everybody is welcomed home first.</summary>
    protected override async Task Unpack(Reward[] found)
    {
        var welcome = await CommonUI.I.Stacker.Open<UIExpeditionResult>(UIExpeditionResult.AssetPath, new UIExpeditionResult.Param());
        try
        {
            // Both run side by side, and the welcome stays open until the slower one has ended.
            await Task.WhenAll(base.Unpack(found), welcome.OpenBoxes(found, expeditionControl.GetBearers()));
        }
        finally
        {
            // Pops only while the welcome lies on top, otherwise another screen would be closed in
            // its place. This runs even if the unpacking throws.
            if (CommonUI.I.Stacker.Peek == (Vorneth.CanvasUIExtension.IStackableUI)welcome)
                await CommonUI.I.Stacker.Pop();
        }
    }

    [SceneEventHandler(Event.StartViewMode)]
    public bool StartViewMode()
    {
        View?.StartViewMode();
        return View is not null;
    }

    [SceneEventHandler(Event.EndViewMode)]
    public bool EndViewMode()
    {
        View?.Frame(static view => view.GetFraming(), null);
        return View is not null;
    }
}
