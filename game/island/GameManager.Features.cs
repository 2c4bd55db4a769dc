using Mewkin2.Net;

namespace Mewkin2;

// Features that open from the field.
public sealed partial class GameManager
{
    /// <summary>How long a facility or a screen may take before the player gets the game back.</summary>
    const float Patience = 10;

    /// <summary>The missions, or what there is to repair, are open.</summary>
    public bool IsMissionScene => IsCurrentScene(typeof(MissionUIScene), isContainBase: true);

    /// <summary>The player looks into a house.</summary>
    public static bool IsFacilityView => IsCurrentScene(typeof(FacilityViewScene), isContainBase: true);

    public static bool IsExpeditionUIScene => IsCurrentScene(typeof(ExpeditionScene), isContainBase: true);
    public static bool IsLotteryScene => IsCurrentScene(typeof(LotteryUIScene), isContainBase: true);

    void INavigator.GoTo(TransitionDestinationType type, string? parameter) => UIOpen.GoTo(type, parameter).Forget();

    public static void StartPlacement() => AppGameSceneManager.Dispatch(InGameScene.Event.StartPlacement);

    public static void StartShipping(ShippingControl target)
        => AppGameSceneManager.Dispatch(InGameScene.Event.StartShipping, new ShippingScene.ShippingParam { Target = target });

    public static void StartTalk(TalkUISceneBase.TalkUIParam param) => AppGameSceneManager.Dispatch(InGameScene.Event.StartTalk, param);

    /// <summary>Looks into a facility; right after it was built its record is still on its way.</summary>
    public void StartFacilityView(IFacilityToOpen target, object? cell = null, int? openRecipeId = null)
    {
        if (TapLog.Refuses(Tutorials?.IsLockedTapFacility(target.Data?.FacilityId ?? -1) == true))
            return;
        if (target.Data is { } facility)
            Hud?.KeepItemCollecting(facility);
        OpenFacility(target, cell, openRecipeId).Forget();
    }

    async Task OpenFacility(IFacilityToOpen target, object? cell, int? openRecipeId)
    {
        using var quiet = KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
        {
            var until = Clock.UnscaledNow + Patience;
            await Wait.Until(() => target.Data?.Slots is not null || Clock.UnscaledNow > until, DestroyToken);
        }
        if (target.Data?.Slots is null)
            return;
        target.TryAutoAssign();
        AppGameSceneManager.Dispatch(InGameScene.Event.StartFacilityView, target.CreateViewParam(cell, openRecipeId));
    }

    /// <summary>Closes every screen above the island. Whoever leads on from there keeps news off until the player has arrived.</summary>
    public async Task ForceBackToGameTop()
    {
        // A new level would be closed with the other screens, before anybody has seen it.
        using var quiet = KeepPopupsOff();
        Hud?.CancelEdit();
        Hud?.IsFromMenu = false;
        while (GameUI.IsValid && GameUI.I.Stacker.Peek is { } top)
            await GameUI.I.Stacker.Leave(top, Patience);
        await AppGameScene.PopToInGameScene();
        Hud?.CloseMenu();
        if (CameraManager.IsValid)
            CameraManager.I.MainSleeped = false;
    }
}
