using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>A balloon over a character's head. Of several, the character shows the most important ones.</summary>
public abstract partial class UICharaBalloonBase : WorldSpaceUIBase
{
    /// <summary>How important the kinds are.</summary>
    public enum MewkinBalloonPriority
    {
        Min = 0,
        ChatIcon = 1,
        RecieveFriendlyItemIcon = 2,
        MissionNotificationIcon = 3,
        MissionCompleteIcon = 4,
        TextBalloon = 5,
        MissionBalloon = 6,
        Max = 7,
    }

    static long openings;

    /// <summary>What the tail hangs from.</summary>
    public RectTransform paper = null!;

    public Button? button;

    /// <summary>Where a balloon's tail ends, from the middle of the head.</summary>
    public static readonly Vector3 AboveHead = new(0, 0.55f, 0);

    /// <inheritdoc cref="AboveHead"/>
    public Vector3 worldOffset = AboveHead;

    long opening;
    double closeTime = double.PositiveInfinity;
    bool isHidden, isFading;

    public sealed override bool IsClosing => isFading;

    /// <summary>Higher ones keep lower ones away.</summary>
    public virtual int ShowPriority => 0;

    public abstract MewkinBase? Target { get; }

    public virtual void OnClick() { }

    /// <summary>A tap on the character is meant for the balloon.</summary>
    public virtual bool TakeTap(MewkinBase owner) => false;

    /// <summary>The character waits for the player with it, whatever else it says or does.</summary>
    public virtual bool IsCall => false;

    protected override void Init() => button?.Click.Add(OnClick);

    /// <summary>Called once the balloon knows whom it belongs to.</summary>
    protected IEnumerator? Begin()
    {
        opening = ++openings;
        closeTime = float.PositiveInfinity;
        isHidden = false;
        isFading = false;
        Alpha = 0f;
        if (button is not null)
            button.Interactable = true;
        Target?.AddCharaBalloon(this);
        return null;
    }

    private protected sealed override void Appear(object? param)
    {
        OnOpen(param);
        LeaveLesson();
    }

    /// <summary>Others of the character may show instead from now on.</summary>
    protected override IEnumerator? OnClose()
    {
        if (button is not null)
            button.Interactable = false;
        Target.OrNull()?.RemoveCharaBalloon(this);
        return null;
    }

    /// <summary>It goes back when nobody sees it any more.</summary>
    private protected sealed override void Leave()
    {
        OnClose();
        isFading = Alpha > 0f;
        if (!isFading)
            GoBack();
    }

    protected override void OnReturned()
    {
        isFading = false;
        Target.OrNull()?.RemoveCharaBalloon(this);
    }

    public void CloseAfter(float seconds) => closeTime = Time.time + seconds;

    /// <summary>Somebody's talk is over.</summary>
    public void Show() => isHidden = false;

    /// <summary>Not a word while somebody else talks.</summary>
    public void Hide() => isHidden = true;

    /// <summary>Only in its free time, unless a kind says otherwise.</summary>
    protected override bool CanVisible() => CanShow() && Target!.IsFree;

    protected bool CanShow() => IsPossible && (IsHeld || Target!.CanShowBalloon(this));

    /// <summary>Only something more important over the same head may be in its way.</summary>
    protected bool IsPossible
        => !IsClosing && !isHidden && Target is { IsGone: false, IsShow: true } && (Manager.IsVisibleByUI || BelongsToScreen);

    /// <summary>The screen that hides the island's markers leaves this head in sight.</summary>
    protected virtual bool BelongsToScreen => false;

    protected override void OnUpdate()
    {
        if (isFading && Alpha <= 0f)
            GoBack();
        else if (!isFading && (!Target.IsAlive() || closeTime <= Time.time))
            Close();
    }

    protected sealed override bool CanUpdatePosition() => Target is { IsGone: false };
    protected sealed override Vector3 GetWorldPosition() => Target!.Model.HeadJoint.Position + worldOffset;
}
