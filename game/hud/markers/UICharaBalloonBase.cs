using Engine.UI;

namespace Mewkin2;

/// <summary>A balloon over a character's head. Of several, the character shows the most important ones.</summary>
public abstract class UICharaBalloonBase : Component
{
    /// <summary>Seconds to appear or disappear.</summary>
    public const float VisibleDuration = 0.2f;

    [Saved] CanvasGroup canvasGroup = null!;

    /// <summary>From the middle of the head.</summary>
    public Vector3 worldOffset = new(0, 0.55f, 0);

    bool isClosing;
    float closeTime = float.PositiveInfinity;

    public CanvasGroup CanvasGroup { get => canvasGroup; set => canvasGroup = value; }
    public bool IsVisible { get; private set; }

    /// <summary>Higher ones keep lower ones away.</summary>
    public virtual int ShowPriority => 0;

    public abstract MewkinBase? Target { get; }

    /// <summary>A tap on the character is meant for the balloon.</summary>
    public virtual bool TakeTap(MewkinBase owner) => false;

    protected virtual bool CanVisible() => Target is { IsGone: false, IsShow: true } target && target.CanShowBalloon(this) && GameUI.I.Stacker.IsEmpty;

    protected void OnOpened()
    {
        (canvasGroup.Alpha, isClosing, closeTime) = (0f, false, float.PositiveInfinity);
        Target?.AddCharaBalloon(this);
        ChangeVisible(isImmediate: false);
        Follow();
    }

    /// <summary>Others of the character may show instead from now on.</summary>
    public virtual void Close(bool isImmediate = false)
    {
        if (!isClosing)
            Target.OrNull()?.RemoveCharaBalloon(this);
        (isClosing, IsVisible) = (true, false);
        if (isImmediate)
            Owner.Destroy();
    }

    public void CloseAfter(float seconds) => closeTime = Time.time + seconds;

    public void ChangeVisible(bool isImmediate)
    {
        IsVisible = !isClosing && CanVisible();
        if (isImmediate)
            canvasGroup.Alpha = IsVisible ? 1f : 0f;
    }

    protected override void OnLateUpdate()
    {
        if (!isClosing && (!Target.IsAlive() || closeTime <= Time.time))
            Close();
        ChangeVisible(isImmediate: false);
        var alpha = Math.Clamp(canvasGroup.Alpha + (IsVisible ? 1f : -1f) * Time.deltaTime / VisibleDuration, 0f, 1f);
        canvasGroup.Alpha = alpha;
        if (isClosing && alpha <= 0f)
            Owner.Destroy();
        else
            Follow();
    }

    /// <summary>It grows out of its tail.</summary>
    void Follow()
    {
        if (Target is not { IsGone: false } target || !CameraManager.IsValid)
            return;
        Transform.Position = CameraManager.I.Main.WorldToScreenPoint(target.Model.HeadJoint.Position + worldOffset) with { Z = 0 };
        Transform.LocalScale = new Vector3(0.7f + 0.3f * Ease.OutBack.At(canvasGroup.Alpha));
    }
}
