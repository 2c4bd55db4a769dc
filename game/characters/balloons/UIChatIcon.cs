namespace Mewkin2;

/// <summary>The character has something to say, if the player wants to hear it.</summary>
public sealed class UIChatIcon : UICharaBalloonBase
{
    public const string AssetPath = "UI/World/ChatIcon";

    PlayerMewkin? target;

    public override int ShowPriority => 1;
    public override MewkinBase? Target => target;

    static ChatControl? Chats => ServiceLocator<ICharaManager>.Instance?.ChatControl;

    public void Open(PlayerMewkin target)
    {
        this.target = target;
        OnOpened();
    }

    protected override bool CanVisible()
        => ServiceLocator<ITutorials>.Instance is not { IsTutorial: true } && base.CanVisible() || FieldManager.GetInstance()?.IsShowcaseArea == true;

    /// <summary>As long as it shows, the Mewkin doesn't answer a tap in any other way.</summary>
    public override bool TakeTap(MewkinBase owner)
    {
        if (owner is not PlayerMewkin mewkin)
            return false;
        if (Chats is { } chats && chats.IsNeedChat(mewkin))
            chats.StartTalk(mewkin);
        return true;
    }

    public void OnClick()
    {
        if (IsClosing || target is not { IsGone: false } || Chats is not { } chats || !GameManager.I.IsInGameScene)
            return;
        SoundEffects.Play(SE_ID.UI_ApplyDown);
        chats.StartTalk(target);
    }
}
