using Engine.UI;

namespace Mewkin2;

/// <summary>A balloon over a character's head. Of several, the character shows the most important ones.</summary>
public abstract class UICharaBalloonBase : Component
{
    /// <summary>Seconds to appear or disappear.</summary>
    public const float VisibleDuration = 0.2f;

    const float TailRoom = 70f;

    /// <summary>The paper around the words.</summary>
    static readonly Vector2 Border = new(40f, 20f);

    [Saved] CanvasGroup canvasGroup = null!;
    [Saved] RectTransform paper = null!;

    /// <summary>From the middle of the head.</summary>
    public Vector3 worldOffset = new(0, 0.55f, 0);

    float closeTime = float.PositiveInfinity;
    bool givesWay;

    public CanvasGroup CanvasGroup { get => canvasGroup; set => canvasGroup = value; }

    /// <summary>What the tail hangs from.</summary>
    public RectTransform Paper { get => paper; set => paper = value; }

    public bool IsVisible { get; private set; }
    protected bool IsClosing { get; private set; }

    /// <summary>Higher ones keep lower ones away.</summary>
    public virtual int ShowPriority => 0;

    public abstract MewkinBase? Target { get; }

    /// <summary>A tap on the character is meant for the balloon.</summary>
    public virtual bool TakeTap(MewkinBase owner) => false;

    /// <summary>Null while the island has no canvas to put it on.</summary>
    public static T? Make<T>(string path) where T : UICharaBalloonBase
        => GameUI.IsValid && GameUI.I.WorldUIEffectRoot is { } layer ? Assets.Load<Template>(path).Instantiate<T>(layer) : null;

    /// <summary>Only in its free time, unless a kind says otherwise.</summary>
    protected virtual bool CanVisible() => CanShow() && Target!.IsFree;

    protected bool CanShow() => Target is { IsGone: false, IsShow: true } target && target.CanShowBalloon(this) && GameUI.I.Stacker.IsEmpty;

    protected void OnOpened()
    {
        (canvasGroup.Alpha, IsClosing, closeTime) = (0f, false, float.PositiveInfinity);
        Target?.AddCharaBalloon(this);
        ChangeVisible(isImmediate: false);
        Follow();
    }

    /// <summary>Others of the character may show instead from now on.</summary>
    public virtual void Close(bool isImmediate = false)
    {
        if (!IsClosing)
            Target.OrNull()?.RemoveCharaBalloon(this);
        (IsClosing, IsVisible) = (true, false);
        if (isImmediate)
            PutAway();
    }

    /// <summary>Nothing of it is to be seen any more.</summary>
    protected virtual void PutAway() => Owner.Destroy();

    public void CloseAfter(float seconds) => closeTime = Time.time + seconds;

    public void ChangeVisible(bool isImmediate)
    {
        canvasGroup.BlocksTouches = IsVisible = !IsClosing && CanVisible();
        if (isImmediate)
            canvasGroup.Alpha = IsVisible ? 1f : 0f;
    }

    protected override void OnLateUpdate()
    {
        if (!IsClosing && (!Target.IsAlive() || closeTime <= Time.time))
            Close();
        ChangeVisible(isImmediate: false);
        givesWay = IsVisible && (IsCut() || IsCovered());
        var alpha = Math.Clamp(canvasGroup.Alpha + (IsVisible && !givesWay ? 1f : -1f) * Time.deltaTime / VisibleDuration, 0f, 1f);
        canvasGroup.Alpha = alpha;
        if (IsClosing && alpha <= 0f)
            PutAway();
        else
            Follow();
    }

    /// <summary>Of two in one place only one can be read: the answer to a tap or, among equals, the newer one.</summary>
    bool IsCovered()
    {
        var (siblings, isNewer) = (Transform.Parent!.Children, false);
        for (var i = 0; i < siblings.Count; i++)
            if (siblings[i] == Transform)
                isNewer = true;
            else if (siblings[i].Owner.Get<UICharaBalloonBase>() is { IsVisible: true, givesWay: false } other && (other.IsAnswer == IsAnswer ? isNewer : other.IsAnswer) && Overlaps(other))
                return true;
        return false;
    }

    /// <summary>Half a word at the edge of the screen, from somebody who isn't there, says nothing.</summary>
    bool IsCut()
    {
        var (scale, middle) = (GrownScale, Middle);
        var (away, readable) = (Vector2.Abs(middle - Display.Size / 2f), Display.Size / 2f + (Border - paper.Size / 2f) * scale);
        return away.X > readable.X || away.Y > readable.Y;
    }

    bool IsAnswer => Target is { IsGone: false, IsTapState: true };

    /// <summary>A touch of two edges covers no words.</summary>
    bool Overlaps(UICharaBalloonBase other)
    {
        const float edge = 20f;
        var between = Middle - other.Middle;
        var room = ((paper.Size + other.paper.Size) / 2f - new Vector2(edge)) * GrownScale;
        return MathF.Abs(between.X) < room.X && MathF.Abs(between.Y) < room.Y;
    }

    /// <summary>Whoever gives way must not come back for having shrunk.</summary>
    float GrownScale => Transform.Parent!.LossyScale.X;

    Vector2 Middle
    {
        get
        {
            var place = Transform.Position;
            return new Vector2(place.X, place.Y) + (paper.AnchoredPosition + new Vector2(0, paper.Size.Y / 2f)) * GrownScale;
        }
    }

    /// <summary>It grows out of its tail.</summary>
    void Follow()
    {
        if (Target is not { IsGone: false } target || !CameraManager.IsValid)
            return;
        Transform.LocalScale = new Vector3(0.7f + 0.3f * Ease.OutBack.At(canvasGroup.Alpha));
        var tip = CameraManager.I.Main.WorldToScreenPoint(target.Model.HeadJoint.Position + worldOffset);
        KeepInSight(new Vector2(tip.X, tip.Y));
    }

    /// <summary>At an edge of the screen it gives way as far as its tail allows; then it leaves with its character.</summary>
    void KeepInSight(Vector2 tip)
    {
        var scale = Transform.LossyScale.X;
        var (half, height) = (paper.Size.X / 2f * scale, (paper.AnchoredPosition.Y + paper.Size.Y) * scale);
        var down = Math.Clamp(tip.Y + height - Display.Size.Y, 0f, height);
        var (room, center) = (Math.Max(half - TailRoom * scale, 0f), Math.Clamp(tip.X, half, Math.Max(half, Display.Size.X - half)));
        Transform.Position = new Vector3(tip.X, tip.Y - down, 0f);
        paper.AnchoredPosition = paper.AnchoredPosition with { X = Math.Clamp(center - tip.X, -room, room) / scale };
    }
}
