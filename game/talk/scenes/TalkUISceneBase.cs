namespace Mewkin2;

/// <summary>A talk above the island: everybody else keeps silent until it is over.</summary>
public abstract class TalkUISceneBase : AppGameScene
{
    public sealed class TalkUIParam(MewkinBase? target, TalkType talkType)
    {
        public MewkinBase? Target = target;
        public string? TargetUID;
        public int TalkId = -1;

        /// <summary>The script's whole name.</summary>
        public string StrTalkId = "";

        public TalkType TalkType = talkType;

        /// <summary>What the talk is about, if it is about a mission.</summary>
        public string UserMissionId = "";

        public Dictionary<string, string> ReplaceParams = UITalkTop.CommonReplaceParams;
        public bool ShouldSendFinish = true, IsField = true, IsForceUserChatData;

        /// <summary>Listening brings experience.</summary>
        public bool IsGetExp = true;

        public TalkWaitSequenceId SequenceId;
        public bool MoveCameraStart = true, MoveCameraEnd = true, IsFinishMovableCamera = true;

        /// <summary>The talk ends with its scene, after the camera's way back or without it.</summary>
        public bool IsEndSceneAndCamera = true, IsEndScene = true;

        public CameraControlStateTalkField.ResetParam? ResetParam;
        public Action? OnComplete;
        public float MoveCameraDuration = 1;
    }

    protected const float SoundFade = 1;

    protected UITalkTop? uiTalkTop;
    protected TalkUIParam param = new(null, default);
    protected MewkinBase? mewkin;
    bool isSoundLow;

    protected static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;
    protected static ICharaManager? Charas => ServiceLocator<ICharaManager>.Instance;
    protected static CameraControl Camera => CameraManager.I.Control;

    /// <summary>The island below leads back to the title.</summary>
    protected override void OnReturnTitle() => Complete(AbstractEvent.ReturnTitle).Forget();

    protected override Task OnCreateSceneImpl()
    {
        param = Param as TalkUIParam ?? param;
        mewkin = param.Target.OrNull();
        if (mewkin is null)
        {
            Complete().Forget();
            return Task.CompletedTask;
        }
        GameUI.I.WorldSpaceUI.HideCharaBallon();
        GameUI.I.Top.talkIcon.Owner.SetActive(false);
        Charas?.HideAllMewkin(other => other != mewkin);
        if (SoundManager.IsValid)
            SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.Talk, SoundFade);
        isSoundLow = SoundManager.IsValid;
        return Task.CompletedTask;
    }

    /// <summary>Ends when the screen is there; without it there is no talk.</summary>
    protected async Task OpenTalkUI()
    {
        Hud?.ChangeVisible(TransitionAnchor.None);
        using var hold = CommonUI.KeepTouchesOff();
        uiTalkTop = await GameUI.I.Stacker.Open<UITalkTop>(UITalkTop.AssetPath, new UITalkTop.Param
        {
            Target = mewkin, TargetUID = param.TargetUID, TalkId = param.TalkId, StrTalkId = param.StrTalkId,
            TalkType = param.TalkType, UserMissionId = param.UserMissionId, OnClose = OnEndTalk,
            IsField = param.IsField, IsForceUserChatData = param.IsForceUserChatData, IsGetExp = param.IsGetExp,
            ShouldSendFinish = param.ShouldSendFinish,
        });
    }

    protected abstract void OnEndTalk();

    protected virtual void OnEndZoomIn() => Charas?.ChatControl?.ClearAll();

    public bool IsTarget(MewkinBase other) => other == mewkin;
    public MewkinBase? GetTalkTarget(int slotId) => uiTalkTop.OrNull()?.GetActor(slotId);

    /// <summary>Also when the talk was left in another way than usual.</summary>
    protected void RestoreSound()
    {
        if (!isSoundLow)
            return;
        isSoundLow = false;
        if (SoundManager.IsValid)
            SoundManager.I.MixerControl.TransitionToPrev(SoundFade);
    }

    protected override Task OnDestroySceneImpl()
    {
        RestoreSound();
        if (GameUI.IsValid)
        {
            GameUI.I.Top.ItemInventory.SetVisibleAll(true);
            GameUI.I.WorldSpaceUI.ShowCharaBallon();
            GameUI.I.Top.UpdateTalkIcon();
        }
        Charas?.ShowAllMewkin();
        uiTalkTop?.OnDestroyTalkScene();
        Charas?.ChatControl?.UpdateChatMewkin();
        return Task.CompletedTask;
    }
}
