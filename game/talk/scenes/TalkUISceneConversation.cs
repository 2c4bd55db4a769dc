namespace Mewkin2;

/// <summary>A little story with several who talk, behind a curtain of its own.</summary>
public sealed class TalkUISceneConversation : TalkUISceneBase
{
    bool hasScript;

    protected override async Task OnCreateSceneImpl()
    {
        await base.OnCreateSceneImpl();
        if (mewkin is null)
            return;
        await StartTalkFront();
        hasScript = await uiTalkTop!.SetupSenario(param.ReplaceParams);
    }

    /// <summary>The camera stands before the first of the player's Mewkins, whoever talks.</summary>
    async Task StartTalkFront()
    {
        await OpenTalkUI();
        var first = Charas!.GetAllPlayerMewkin() is [var one, ..] ? one : mewkin!;
        var isNear = false;
        Camera.ResetRotation();
        Camera.StartTalkFieldView(new CameraControlStateTalkField.Param { TargetPosition = first.CachedTransform, Mewkin = first, TalkType = TalkType.Conversation, SequenceId = param.SequenceId, OnCompleteZoomIn = () => isNear = true });
        await Wait.Until(() => isNear);
        OnEndZoomIn();
        await uiTalkTop!.ShowTransition(isImmidiate: true);
    }

    protected override void OnCompleteCreateImpl()
    {
        if (hasScript)
            uiTalkTop!.StartScenario();
    }

    protected override void OnEndTalk()
    {
        param.OnComplete?.Invoke();
        Complete().Forget();
    }

    protected override void OnStartDestroySceneImpl()
    {
        RestoreSound();
        Camera.SetDefaultState();
    }

    protected override void OnCompleteDestroySceneImpl()
    {
        Hud?.ChangeVisible(TransitionAnchor.All);
        Charas?.ShowAllMewkin(isImmediate: true);
    }
}
