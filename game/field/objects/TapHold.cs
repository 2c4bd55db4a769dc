using Engine.Input;

namespace Mewkin2;

/// <summary>A finger on something of the field: how that moves below it, and the gauge that tells how long it still has to rest.</summary>
sealed class TapHold
{
    /// <summary>In seconds, before anything moves.</summary>
    public const float PressDelay = 0.6f;

    TweenSequence? sequence;
    IDisposable? gage;

    public bool IsGageOpen => gage is not null;

    /// <summary>Something else has the player's attention.</summary>
    public static bool IsPlayerBusy
        => PlayerInput.Touches.Count > 1
        || GameUI.IsValid && !GameUI.I.Stacker.IsEmpty && ServiceLocator<IFieldScreens>.Instance?.IsMultipleEditOpen != true
        || CommonUI.IsValid && CommonUI.I.Shield.IsFilled
        || AppGameSceneManager.Instance?.GetPeekScene() is not (null or InGameScene)
        || ServiceLocator<IGameHud>.Instance?.IsMenuOpen == true;

    /// <summary>The next movement; the one before ends.</summary>
    public TweenSequence Renew(Component owner)
    {
        Stop();
        return sequence = new TweenSequence().EndWith(owner);
    }

    /// <summary>When the press is through, the finger has rested long enough.</summary>
    public void Press(Component owner, Tween press, Action onHeld)
        => Renew(owner).Interval(PressDelay).Append(press)
            .OnComplete(() =>
            {
                onHeld();
                CloseGage();
            })
            .OnKill(CloseGage);

    public void Stop() => sequence?.Kill();

    public void OpenGage(Vector3 place, float duration)
    {
        CloseGage();
        gage = ServiceLocator<IFieldScreens>.Instance?.OpenTapAndHoldGage(place, duration, CloseGage);
    }

    public void CloseGage()
    {
        var open = gage;
        gage = null;
        open?.Dispose();
    }
}
