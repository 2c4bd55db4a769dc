using Multilingual;

namespace Mewkin2;

// The island while features are open above it, its end, and the way to other islands.
public sealed partial class InGameScene
{
    /// <summary>Asked after the move, when the things of the new area are there.</summary>
    public delegate Vector3 MoveToAreaGetPosition();

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;

    protected override Task OnPauseSceneImpl()
    {
        Hud?.CloseItemCollecting();
        return Task.CompletedTask;
    }

    protected override Task OnResumeSceneImpl()
    {
        var characters = ServiceLocator<ICharaManager>.Instance;
        foreach (var mewkin in characters?.GetAllPlayerMewkin() ?? [])
            mewkin.Model.EndUIMode(isForce: true);
        characters?.ChatControl?.ReselectChatMewkin();
        Hud?.ReloadNoticeBar();
        // What flies home was out of sight until now.
        Hud?.UpdateCollectIcons();
        // Many features teach the player something.
        GameUI.I.Top.OrNull()?.UIExp.UpdateExp(isImmediate: false);
        GameManager.I.TryShowFieldPopup().Forget();
        ForgetShortage();
        Hud?.CloseItemCollecting();
        return Task.CompletedTask;
    }

    /// <summary>Whatever cost too much is no longer at hand.</summary>
    static void ForgetShortage()
    {
        if (GameUI.I.Top.OrNull()?.Header is not { } header)
            return;
        header.UpdateCoinNum(isAnimation: false, duration: 0f);
        header.ChangeCurrencyEnoughState(UIGameTopHeader.ViewType.Coin, 0, isShowBadge: false);
    }

    protected override async Task OnDestroySceneImpl()
    {
        TextHolder.I.Unload(textCategory);
        if (FieldManager.IsValid)
            await FieldManager.I.Leave();
    }

    protected override void OnReturnTitle() => Change<BootScene>().Forget();

    public void MoveToArea(int areaId, MoveToAreaGetPosition targetPosition, float distance, Action? onComplete = null)
        => MoveToAreaImpl(areaId, targetPosition, distance, onComplete).Forget();

    public async Task MoveToAreaImpl(int areaId, MoveToAreaGetPosition targetPosition, float distance, Action? onComplete)
    {
        using (CommonUI.KeepTouchesOff())
        {
            await SimpleFadeController.CloseClouds();
            try
            {
                await FieldManager.I.MoveArea(areaId, DestroyToken);
                (CameraManager.I.Control.LookAtPosition, CameraManager.I.Control.Distance) = (targetPosition(), distance);
            }
            finally
            {
                if (!IsLeft)
                    await SimpleFadeController.OpenClouds();
            }
        }
        onComplete?.Invoke();
    }
}
