/*
 * Shows one day of a login bonus card: its number, gift, amount and stamp. Setup leaves the cell
 * transparent, so PlayShow, Show or Skip has to follow before anything is seen. PlayStampAnimation
 * presses the stamp on top of that, and Skip jumps to the end of whatever is playing.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A day of the card with its gift.</summary>
public sealed class UILoginBonusCell : Component
{
    const int AnimIndex_In = 0, AnimIndex_Stamp = 1;

    public UIThumbnailReward thumbnailReward = null!;
    public Label numberText = null!;
    public Label amountText = null!;
    public ClearStamp clearStamp = null!;
    public CanvasGroup canvasGroup = null!;
    public SimpleTweenSequencePlayer sequencePlayer = null!;

    /// <summary>Pales what is over.</summary>
    public SceneObject past = null!;

    /// <summary>Today's.</summary>
    public bool IsDay { get; private set; }

    public void Setup(LoginBonusReward reward, int currentDay)
    {
        IsDay = currentDay == reward.DayCount;
        thumbnailReward.Setup(reward.Reward);
        (numberText.Text, amountText.Text) = ($"{reward.DayCount}", $"×{reward.Reward.Amount}");
        // With currentDay 3, days 1 and 2 are paled and stamped at once. Day 3 stays bare, as its
        // stamp is left to PlayStampAnimation or Skip.
        past.SetActive(reward.DayCount < currentDay);
        clearStamp.SetActiveImage(reward.DayCount < currentDay);
        canvasGroup.Alpha = 0f;
    }

    public async Task PlayShow(float delay, CancellationToken token)
    {
        await Wait.Seconds(delay, token);
        Show();
        await sequencePlayer.PlayAsync(AnimIndex_In, token: token);
    }

    public void Show() => canvasGroup.Alpha = 1f;

    public void PlayStampAnimation()
        => clearStamp.PlayEffect(
            onStart: () => sequencePlayer.Play(AnimIndex_Stamp),
            onPressed: static () => SoundEffects.Play(SE_ID.LoginBonus_ShowItem)).Forget();

    public void Skip()
    {
        Show();
        // Skip may come while PlayShow still waits out its delay, when no sequence is playing.
        if (sequencePlayer.PlayingSequnece is not null)
            sequencePlayer.Skip();
        if (IsDay)
            clearStamp.SwitchToImageFromEffect();
    }
}
