using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What the screens of missions have in common besides their words.</summary>
static class MissionEffects
{
    /// <summary>Without its sparkle a screen opens all the same.</summary>
    public static async Task Load(params int[] ids)
    {
        if (!EffectManager.IsValid)
            return;
        foreach (var id in ids)
            try
            {
                await EffectManager.I.Preload(id);
            }
            catch (Exception error)
            {
                Faults.Warn($"Effect {id} can't be loaded: {error.Message}");
            }
    }

    /// <summary>Closes the screen of a feature and ends on the island.</summary>
    /// <param name="screen">Its own scene ends with it.</param>
    /// <param name="escape">The screen's way out.</param>
    public static async Task Leave(this IStackableUI screen, Action<Action?> escape)
    {
        var left = new TaskCompletionSource();
        escape(() => left.TrySetResult());
        await left.Task;
        if (AppGameSceneManager.Instance is not { } scenes)
            return;
        await Wait.Until(() => !scenes.IsBusy);
        if (scenes.GetPeekScene() is MissionUIScene)
            await AppGameScene.PopToInGameScene();
    }

    /// <summary>Where the topmost dialog's hint leads. Everything above the island closes first.</summary>
    public static async Task GoThere(TransitionSetting way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        using (CommonUI.KeepTouchesOff())
        {
            var stacker = GameUI.I.Stacker;
            await stacker.Pop();
            if (stacker.Get<UIMissionTop>() is { } list)
            {
                list.IsPlayCancelSE = false;
                await list.EscapeAwait();
            }
            if (stacker.Get<UIRepairMissionTop>() is { } mayor)
            {
                mayor.IsPlayCancelSE = false;
                await mayor.EscapeAwait();
            }
            if (stacker.Peek is UIIslandMenuDialog menu)
            {
                menu.IsPlayCancelSE = false;
                await menu.Leave(menu.OnEscape);
            }
            CameraManager.I.Control.TweenSkip();
        }
        await UIOpen.Transition(way);
    }

    /// <summary>Opens a screen above the missions and ends when the player has closed it.</summary>
    public static async Task OpenAndWait<T>(
        this UIStacker stacker, string path, AppUIStackerDefaultParam param,
        Action<T>? onOpen = null) where T : class, IStackableUI
    {
        param.canHideAnimation = false;
        var screen = await stacker.Open<T>(path, param);
        onOpen?.Invoke(screen);
        await Wait.Until(() => !stacker.IsAlive() || !stacker.Holds(screen));
    }
}
