using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>A chat with somebody on the field. The camera comes near, and goes back afterwards.</summary>
public sealed class TalkUISceneChat : TalkUISceneBase
{
    bool isEnded;

    public override FadeConfig GetFadeConfig() => FadeConfig.NONE;

    protected override async Task OnCreateSceneImpl()
    {
        await base.OnCreateSceneImpl();
        if (mewkin is not null)
            StartTalkField(mewkin).Forget();
    }

    async Task StartTalkField(MewkinBase mewkin)
    {
        var isNear = false;
        try
        {
            await OpenTalkUI();
            mewkin.StartTalkField(param.SequenceId);
            Camera.StartTalkFieldView(new CameraControlStateTalkField.Param
            {
                TargetPosition = mewkin.CachedTransform, TalkType = TalkType.Chat, Mewkin = mewkin,
                SequenceId = param.SequenceId, MoveCameraStart = param.MoveCameraStart, MoveCameraEnd = param.MoveCameraEnd,
                IsFinishMovableCamera = param.IsFinishMovableCamera, ResetParam = param.ResetParam,
                MoveCameraDuration = param.MoveCameraDuration, OnCompleteZoomIn = () => isNear = true,
            });
            var hasScript = await uiTalkTop!.SetupSenario(param.ReplaceParams);
            await Wait.Until(() => isNear || isEnded);
            if (!hasScript || isEnded)
                return;
            OnEndZoomIn();
            SetLook(1);
            await EndWaitAnimation(mewkin);
            if (!isEnded)
                uiTalkTop.StartScenario();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            error.Report("a talk can't begin");
            if (uiTalkTop.IsAlive())
                uiTalkTop.Close();
            else
                OnEndTalk();
        }
    }

    static async Task EndWaitAnimation(MewkinBase mewkin)
    {
        if (mewkin.StateTalk is not { } waiting)
            return;
        var isStill = false;
        waiting.EndWaitAnimation(() => isStill = true);
        await Wait.Until(() => isStill || mewkin.IsGone);
    }

    protected override void OnEndTalk()
    {
        if (isEnded)
            return;
        isEnded = true;
        mewkin.OrNull()?.EndTalkField(param.MoveCameraEnd);
        if (param.IsEndSceneAndCamera || param.IsEndScene)
            Hud?.ChangeVisible(TransitionAnchor.All);
        if (Camera.CurrentState is not CameraControlStateTalkField talk)
        {
            param.OnComplete?.Invoke();
            Complete().Forget();
            return;
        }
        if (!param.IsEndSceneAndCamera && param.IsEndScene)
            Finish();
        else
            talk.ZoomOutWithFinish(0, Finish).Forget();
    }

    void Finish()
    {
        RestoreSound();
        param.OnComplete?.Invoke();
        SetLook(0);
        if (!param.IsEndSceneAndCamera && !param.IsEndScene)
            return;
        Complete().Forget();
        Camera.SetDefaultState();
    }

    /// <summary>Whatever lies behind the two is out of focus.</summary>
    static void SetLook(float weight)
    {
        if (CameraManager.I.GamePostEffect is { } look)
            look.TalkModeWeight = weight;
    }
}
