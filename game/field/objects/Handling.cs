using Engine.Input;
using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// The player's finger on something of the field: its taps, how it moves below the finger, the gauge that tells how long that still
/// has to rest, and the edit that begins then. Those who can be handled say what each of it does to them.
/// </summary>
sealed class Handling(Action onTapDown, Action onTapLeave, Action onTapUp)
{
    /// <summary>In seconds, before anything moves.</summary>
    public const float PressDelay = 0.6f;

    readonly List<TapEventReceiver> tapReceivers = [];
    TweenSequence? tapSequence;
    IDisposable? tapAndHoldGage;

    public bool IsGageOpen => tapAndHoldGage is not null;

    /// <summary>It is being moved about.</summary>
    public bool IsEditMode { get; private set; }

    public static MultipleEditModeUtility.EditModeType EditModeType
        => FieldManager.GetInstance()?.CurrentEditModeType ?? MultipleEditModeUtility.EditModeType.None;

    /// <summary>No finger begins an edit, however long it rests.</summary>
    public static bool IsEditShut
        => CommonUI.IsValid && CommonUI.I.Shield.IsFilled || UserUnlockedGameFeature.IsLocked(GameFeature.FacilityEdit);

    /// <summary>Something else has the player's attention. Below a shield no tap gets as far as this.</summary>
    public static bool IsPlayerBusy
        => TapLog.Refuses(PlayerInput.Touches.Count > 1)
        || TapLog.Refuses(GameUI.IsValid && !GameUI.I.Stacker.IsEmpty && ServiceLocator<IFieldScreens>.Instance?.IsMultipleEditOpen != true,
            GameUI.GetInstance()?.Stacker.Peek)
        || TapLog.Refuses(
            AppGameSceneManager.Instance?.GetPeekScene() is not (null or InGameScene),
            AppGameSceneManager.Instance?.GetPeekScene())
        || TapLog.Refuses(ServiceLocator<IGameHud>.Instance?.IsMenuOpen == true);

    public void ForgetReceivers() => tapReceivers.Clear();

    public void Add(TapEventReceiver receiver) => tapReceivers.Add(receiver);

    public bool IsReceiver(SceneObject? target)
    {
        foreach (var receiver in tapReceivers)
            if (receiver.IsAlive() && receiver.Owner == target)
                return true;
        return false;
    }

    /// <summary>Taps on the collider count from now on; none when they went somewhere already.</summary>
    public TapEventReceiver? Receive(Collider? collider)
        => collider.IsAlive() && collider.Owner.Get<TapEventReceiver>() is null ? Receive(collider.Owner.Add<TapEventReceiver>()) : null;

    public TapEventReceiver Receive(TapEventReceiver receiver)
    {
        receiver.SetOnTapDown(onTapDown);
        receiver.SetOnTapLeave(onTapLeave);
        receiver.SetOnTapUp(onTapUp);
        tapReceivers.Add(receiver);
        return receiver;
    }

    public void BeginEdit() => IsEditMode = true;

    /// <summary>What the edit led to is settled first, then it is over, and then whoever moved it hears of it.</summary>
    public void EndEdit(Action settle, Action? onEndMoveControl)
    {
        settle();
        IsEditMode = false;
        onEndMoveControl?.Invoke();
    }

    /// <summary>The next movement; the one before ends.</summary>
    public TweenSequence Renew(Component owner)
    {
        Stop();
        return tapSequence = new TweenSequence().EndWith(owner);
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

    public void Stop() => tapSequence?.Kill();

    public void OpenGage(Vector3 place, float duration)
    {
        CloseGage();
        tapAndHoldGage = ServiceLocator<IFieldScreens>.Instance?.OpenTapAndHoldGage(place, duration, CloseGage);
    }

    public void CloseGage()
    {
        var open = tapAndHoldGage;
        tapAndHoldGage = null;
        open?.Dispose();
    }
}
