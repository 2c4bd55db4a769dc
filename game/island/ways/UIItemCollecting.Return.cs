using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// The way back to where the thing was needed.
public sealed partial class UIItemCollecting
{
    const float CameraTime = 0.3f;

    /// <summary>Until a screen is left: a thing off the shelf and the series that it belongs to come before the shop.</summary>
    const int MostSteps = 4;

    /// <summary>Seconds for a house to open.</summary>
    const float Patience = 4f;

    public void OnTap()
    {
        var isShown = TransitionState is UITransitionState.Showing or UITransitionState.Show;
        if (!isShown || GameManager.I.IsPlayingLoginBonus)
            TryClose();
        else if (Param?.ReturnParam is { } way && !CommonUI.I.Shield.IsFilled)
            Return(way).Forget();
    }

    async Task Return(ReturnTransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        var place = way.Param is ObjectBase { IsGone: false } thing ? thing : null;
        using (CommonUI.KeepTouchesOff())
        {
            if (!await LeaveScreens())
                return;
            // The feature that they belong to still clears up; until then no house opens.
            if (GameUI.I.Stacker.IsEmpty)
                await AppGameScene.PopToInGameScene();
            if (place is not null)
                await LookAt(place);
        }
        // None of them opens while touches are kept off, and a house still closes its doors.
        await Wait.Until(static () => !CommonUI.I.Shield.IsFilled, DestroyToken);
        if (way.AreaId != PlayerArea.Id && way.Type != ReturnTransitionParam.TransitionType.Shop)
            place = await SailBack(way);
        if (way.Type == ReturnTransitionParam.TransitionType.Shop)
            ReturnToShelf(way.Param as ShopItemPackage);
        else if (way.Type == ReturnTransitionParam.TransitionType.Store)
            UIOpen.OpenStore();
        else if (way.Type == ReturnTransitionParam.TransitionType.Wasteland && place is IPlanningControl site)
            await OpenSite(site);
        else if (way.Type is ReturnTransitionParam.TransitionType.FacilityLevelUp or ReturnTransitionParam.TransitionType.Fishing
            or ReturnTransitionParam.TransitionType.Shipping
            && place is FacilityControlBase risen)
            await OpenLevelUp(risen);
    }

    /// <summary>What was needed may be made on another island. Nothing that stood on the first one is the same object afterwards.</summary>
    /// <returns>What stands there now.</returns>
    static async Task<ObjectBase?> SailBack(ReturnTransitionParam way)
    {
        if (GameManager.GetScene<InGameScene>() is { } island)
            await island.MoveToAreaImpl(way.AreaId, () => way.Spot, CameraManager.I.Control.Distance, null);
        await Wait.Until(static () => !CommonUI.I.Shield.IsFilled);
        return World.Current.FindAll<ObjectBase>().Where(thing => thing.GetType() == way.Param?.GetType() && !thing.IsGone)
            .MinBy(thing => Vector3.Distance(thing.CachedTransform.Position, way.Spot));
    }

    /// <summary>Whoever builds there may still be on the way.</summary>
    static async Task OpenSite(IPlanningControl site)
    {
        if (site is FacilityPlaningBase or FixedAreaFacilityPlaningBase)
            for (var waited = 0f; waited < Patience && site.Mewkin is null; waited += Clock.UnscaledDelta)
                await Wait.NextFrame();
        site.OnTapChara();
    }

    static void ReturnToShelf(ShopItemPackage? wanted)
    {
        if (wanted is null)
            UIOpen.OpenShop();
        else
            UIOpen.OpenShop(wanted.Category, wanted.IsSetBuy ? wanted.SeriesId : wanted.GetContentId(), wanted.IsSetBuy);
    }

    /// <summary>
    /// What is finished is taken first: such a house stays closed. One that can't
    /// be worked in just now has no such screen either.
    /// </summary>
    static async Task OpenLevelUp(FacilityControlBase place)
    {
        if (place is FacilityControl { ReceivableItemCount: > 0 } and not FishingControl)
            return;
        if (place is FacilityControl house)
            house.OpenFacilityTarget(isPlaySE: true);
        else if (place is TripControl port)
            port.OpenFacilityTarget(isPlaySE: true);
        for (var waited = 0f; waited < Patience; waited += Clock.UnscaledDelta)
        {
            if (GameUI.I.Stacker is { IsProcessing: false, Peek: LevelUpMode.IStage screen } && screen.Place == place
                && !CommonUI.I.Shield.IsFilled)
                if (screen.CurrentState == IAssignGradeupableUI.State.ToCreateAssign)
                    screen.SkipTransition();
                else if (screen.CurrentState == IAssignGradeupableUI.State.CreateAssign)
                {
                    screen.OnClickLevelupButton();
                    return;
                }
            await Wait.NextFrame();
        }
    }

    /// <summary>
    /// Each screen goes back as if the player had asked it to. Some first put away what lies
    /// on them, such as a thing off the shelf, and are asked again.
    /// </summary>
    /// <returns>False when one of them stays all the same.</returns>
    static async Task<bool> LeaveScreens()
    {
        while (GameUI.I.Stacker.Peek is { } top)
        {
            for (var steps = 0; GameUI.I.Stacker.Peek == top; steps++)
            {
                if (steps == MostSteps)
                    return false;
                await Leave(top);
            }
        }
        return true;
    }

    static async Task Leave(IStackableUI screen)
    {
        if (screen is UIPuzzleResult result)
        {
            await result.OnPushItemCollecting();
            return;
        }
        await Wait.For(screen.OnEscape);
    }

    static async Task LookAt(ObjectBase place)
    {
        var camera = CameraManager.I.Control;
        await camera.ComeBack();
        await camera.MoveLookAt(camera.ClampInBoundsPosition(place.CachedTransform.Position), CameraTime, Engine.Ease.InOutQuad);
    }
}
