namespace Mewkin2;

// What the player sees once: the lock springs open, the clouds leave, the great work is done.
public sealed partial class MapViewAreaObject
{
    const float CloudsPart = 1.25f, IslandRises = 1.05f, ShipSails = 0.7f;
    static readonly Vector2 HoleOffset = new(200, 225);

    Holds.Hold? hold;

    static async Task WaitForMap(CancellationToken token) => await Wait.Until(static () => Transition.IsMapView, token);

    /// <summary>The player has tapped the new island: the clouds around it part, and the ship comes.</summary>
    /// <param name="touches">Kept off until the player is on the way there.</param>
    public async Task StartUnLockAnimation(Holds.Hold? touches, CancellationToken token)
    {
        hold = touches;
        try
        {
            await WaitForMap(token);
            uiMapViewAreaObject?.OnStartOpenNewArea();
            data.ObjectAnimator.SetTrigger(AnimationKey_Unlock);
            MapViewUIManager.PlayEffect(EffectId.MapView_UnlockAreaObject, Transform);
            Flat?.PlayAnimation(MapViewAreaObjectFlat.AnimationType.Unlock);
            SoundEffects.Play(SE_ID.OCEANMAP_OPEN_TAP_AREA);
            await Wait.Seconds(CloudsPart, token);
            ChangeLook(false);
            data.ChangeLock(false);
            data.ObjectAnimator.SetBool(AnimationKey_Lock, false);
            await Wait.Seconds(IslandRises, token);
            MapViewUIManager.I.CurrentAreaObject?.MoveShipToNextArea(Transform.Position + Profile.ArrivalPointOffset, Profile.ShipSprites);
            await Wait.Seconds(ShipSails, token);
            if (uiMapViewAreaObject is { } marker)
                marker.OnUnlocked();
            else
                OnUnLockComplete();
        }
        catch
        {
            hold?.Dispose();
            throw;
        }
    }

    void OnUnLockComplete()
    {
        Transition.MoveEndMapView(AreaId).Forget();
        onGoArea?.Invoke();
        hold?.Dispose();
    }

    /// <summary>The lock springs. Afterwards only the new island can be tapped.</summary>
    /// <param name="onLockOpen">Always called in the end.</param>
    public async Task StartLockOpen(Action onLockOpen, CancellationToken token)
    {
        try
        {
            await WaitForMap(token);
            if (uiMapViewAreaObject is not { } marker)
                return;
            await marker.StartLockOpen(token);
            await CommonUI.I.Stacker.Open<UIShieldWithRectHole>(UIShieldWithRectHole.AssetPath, new UIShieldWithRectHole.Param
            {
                HoleTarget = marker.AlertRoot,
                HoleOffset = HoleOffset,
                OnTap = () => Open().Forget(),
            });
        }
        finally
        {
            onLockOpen();
        }
    }

    /// <summary>Once the hole has gone, since a closing screen keeps taps off.</summary>
    async Task Open()
    {
        await CommonUI.I.Stacker.Pop();
        await Wait.Until(static () => !CommonUI.I.Shield.IsFilled, DestroyToken);
        OnTapUp();
    }

    /// <param name="onComplete">Always called in the end.</param>
    public async Task StartClearDirection(Action onComplete, CancellationToken token)
    {
        try
        {
            await WaitForMap(token);
            if (uiMapViewAreaObject is { } marker)
                await marker.StartClearDirection(token);
        }
        finally
        {
            onComplete();
        }
    }
}
