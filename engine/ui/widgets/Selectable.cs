using System.Numerics;

namespace Engine.UI;

/// <summary>What the player can operate. It colours a graphic by its state.</summary>
public abstract class Selectable : Component, IPointerDown, IPointerUp, IPointerExit
{
    [Saved] bool interactable = true;
    bool settled;
    Color shown;
    int seenGroups;

    /// <summary>What shows the state; by default the graphic on the same object.</summary>
    public Graphic? Target;

    public Color NormalTint = Color.White;
    public Color PressedTint = new(0.88f, 0.84f, 0.84f);
    public Color DisabledTint = new(1, 1, 1, 0.6f);

    /// <summary>Seconds from one tint to the next.</summary>
    public float FadeTime = 0.08f;

    public bool Interactable
    {
        get => interactable;
        set
        {
            interactable = value;
            settled = false;
        }
    }

    /// <summary>A finger rests on it.</summary>
    public bool IsPressed { get; private set; }

    /// <summary>Switched on, and in no group that forbids it.</summary>
    public bool IsUsable => interactable && ActiveAndEnabled && CanvasGroup.Allows(Transform);

    protected override void OnCreate() => Target ??= Owner.Get<Graphic>();

    protected override void OnEnable() => ShowState(1);

    protected override void OnDisable() => IsPressed = false;

    protected override void OnParentChanged() => settled = false;

    protected override void OnUpdate()
    {
        if (!settled || seenGroups != CanvasGroup.Changes)
            ShowState(FadeTime <= 0 ? 1 : Clock.UnscaledDelta / FadeTime);
    }

    void ShowState(float step)
    {
        seenGroups = CanvasGroup.Changes;
        var wanted = !IsUsable ? DisabledTint : IsPressed ? PressedTint : NormalTint;
        if (settled && wanted == shown)
            return;
        shown = wanted;
        settled = true;
        if (!Target.IsAlive())
            return;
        settled = step >= 1 || IsNear(Target.Tint, wanted);
        Target.Tint = settled ? wanted : Color.Lerp(Target.Tint, wanted, step);
    }

    static bool IsNear(Vector4 a, Vector4 b) => Vector4.DistanceSquared(a, b) < 0.0001f;

    void Press(bool on)
    {
        IsPressed = on;
        settled = false;
    }

    public virtual void OnPointerDown(PointerEvent e) => Press(true);
    public virtual void OnPointerUp(PointerEvent e) => Press(false);
    public virtual void OnPointerExit(PointerEvent e) => Press(false);
}
