namespace Mewkin2;

/// <summary>A little story with several who talk, behind a curtain of its own.</summary>
public sealed class TalkUISceneConversation : TalkUISceneBase
{
    bool hasScript;
    SceneObject[] carts = [];

    protected override async Task OnCreateSceneImpl()
    {
        await base.OnCreateSceneImpl();
        if (mewkin is null)
            return;
        // In its house the island's camera wouldn't see it.
        if (mewkin is PlayerMewkin { IsWorkable: false } busy && await UITalkTop.CreateDouble(busy, default) is { } copy)
        {
            copy.Show(isImmediate: true);
            mewkin = copy;
        }
        await StartTalkFront();
        hasScript = await uiTalkTop!.SetupSenario(param.ReplaceParams);
    }

    /// <summary>They meet where everybody can be seen.</summary>
    async Task StartTalkFront()
    {
        await OpenTalkUI();
        // Nobody drives through the picture.
        carts = [.. FieldManager.I.CurrentArea!.Owner.FindAll<Car>().Select(static car => car.Owner)];
        SetTraffic(false);
        var isNear = false;
        mewkin!.CachedTransform.Position = MissionController.GetTalkPoint(param.TalkId).pos;
        Camera.ResetRotation();
        Camera.StartTalkFieldView(new CameraControlStateTalkField.Param
        {
            TargetPosition = mewkin!.CachedTransform,
            Mewkin = mewkin,
            TalkType = TalkType.Conversation,
            SequenceId = param.SequenceId,
            OnCompleteZoomIn = () => isNear = true,
        });
        await Wait.Until(() => isNear);
        OnEndZoomIn();
        await uiTalkTop!.ShowTransition(isImmidiate: true);
    }

    void SetTraffic(bool isOn)
    {
        foreach (var cart in carts)
            if (cart.IsAlive())
                cart.SetActive(isOn);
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

    protected override Task OnDestroySceneImpl()
    {
        SetTraffic(true);
        return base.OnDestroySceneImpl();
    }
}
