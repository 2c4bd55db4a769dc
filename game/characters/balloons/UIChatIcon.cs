using System.Collections;

namespace Mewkin2;

/// <summary>The character has something to say, if the player wants to hear it.</summary>
public sealed class UIChatIcon : UICharaBalloonBase
{
    /// <param name="Target">Who wants to talk.</param>
    /// <param name="TalkId">What about; -1 for anything.</param>
    public sealed record Param(MewkinBase Target, int TalkId);

    new Param? Given => base.Given as Param;
    public override int ShowPriority => (int)MewkinBalloonPriority.ChatIcon;
    public override MewkinBase? Target => Given?.Target;

    static ChatControl? Chats => ServiceLocator<ICharaManager>.Instance?.ChatControl;

    protected override IEnumerator? OnOpen(object? param) => Begin();

    /// <summary>Inhabitants are never free; their balloon is opened when they have time.</summary>
    bool HasTime => Target is UniqueNPC ? CanShow() : base.CanVisible();

    /// <summary>The camera can't turn to anybody while the player holds something that is to stand on the island.</summary>
    protected override bool CanVisible()
        => ServiceLocator<ITutorials>.Instance is not { IsTutorial: true }
            && ServiceLocator<IGameHud>.Instance is not { IsEditing: true } && HasTime
            || FieldManager.GetInstance()?.IsShowcaseArea == true;

    /// <summary>As long as it shows, the Mewkin doesn't answer a tap in any other way.</summary>
    public override bool TakeTap(MewkinBase owner)
    {
        if (owner is not PlayerMewkin mewkin)
            return false;
        if (Chats is { } chats && chats.IsNeedChat(mewkin))
        {
            mewkin.Mew();
            chats.StartTalk(mewkin);
        }
        return true;
    }

    public override void OnClick()
    {
        if (IsClosing || Target is not { IsGone: false } target || !IsInGameScene)
            return;
        if (target is UniqueNPC inhabitant && Given is { TalkId: > 0 and var talk })
        {
            SoundEffects.Play(SE_ID.UI_ApplyDown);
            Close();
            ServiceLocator<ITalks>.Instance?.Start(inhabitant, talk);
        }
        else if (target is PlayerMewkin mewkin && Chats is { } chats)
        {
            SoundEffects.Play(SE_ID.UI_ApplyDown);
            chats.StartTalk(mewkin);
        }
    }
}
