using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

// The marker's share of what happens on the map once.
public sealed partial class UIMapViewAreaObject
{
    const float FadeTime = 0.3f, Breath = 0.2f;

    /// <summary>So far below its alert an island is lit in any case.</summary>
    const float LitBelow = 180f;

    /// <summary>The island itself is the show now.</summary>
    public void OnStartOpenNewArea() => canvasGroup.Alpha = 0f;

    /// <summary>The marker comes back, and then the player goes there.</summary>
    public void OnUnlocked() => Reappear().Forget();

    async Task Reappear()
    {
        unlockArrowRoot.Owner.SetActive(false);
        SetLockIconEnable(false);
        try
        {
            await canvasGroup.FadeTo(1f, FadeTime).EndWith(DestroyToken);
            await Wait.UnscaledSeconds(Breath, DestroyToken);
        }
        finally
        {
            Shown.OnUnLockComplete?.Invoke();
        }
    }

    /// <summary>Looking as it does over there, the ship sails from here to another island.</summary>
    public void MoveShipToNextArea(Vector3 targetDotPos, Sprite[] ship)
    {
        var from = Shown.NextDotPos;
        (pinPos, shipState) = (targetDotPos, ShipState.Move);
        SoundEffects.Play(SE_ID.OCEANMAP_MOVE_SHIP);
        Tweens.FromTo(0f, 1f, MapViewUIManager.I.MoveShipTime, share => Put(pinRoot, Vector3.Lerp(from, targetDotPos, share)))
            .Ease(MapViewUIManager.I.MoveShipEase).EndWith(Transform).OnComplete(() => shipState = ShipState.Arrival);
        GameUI.I.Stacker.Get<UIMapViewTop>()?.UpdatePinImages(ship);
    }

    /// <summary>The lock springs, and an arrow points at the island.</summary>
    public async Task StartLockOpen(CancellationToken token)
    {
        SoundEffects.Play(SE_ID.OCEANMAP_OPEN_LOCK);
        lockOpenEffect.SetActiveCheck(true);
        await lockOpenAnimatior.PlayAsync(token: token);
        keyObject.SetActiveCheck(false);
        await Wait.UnscaledSeconds(Breath, token);
        unlockArrowRoot.Owner.SetActive(true);
        // Its name is lit with it.
        alertRoot.SizeDelta = alertRoot.SizeDelta with
        {
            Y = Math.Max(0f, alertRoot.LocalPosition.Y - infoRoot.LocalPosition.Y - LitBelow),
        };
    }

    public async Task StartClearDirection(CancellationToken token)
    {
        clearEffect.SetActiveCheck(true);
        SoundEffects.Play(SE_ID.OCEANMAP_CLEAR);
        await Wait.Seconds(displayClearTiming, token);
        clearObject.SetActiveCheck(true);
        await Wait.Seconds(clearDuration - displayClearTiming, token);
    }
}
