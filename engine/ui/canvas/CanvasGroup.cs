namespace Engine.UI;

/// <summary>Fades everything below its object, or takes it out of the player's reach.</summary>
public sealed class CanvasGroup : Component
{
    [Saved] float alpha = 1;
    [Saved] bool interactable = true;
    [Saved] bool ignoreParents;

    public float Alpha { get => alpha; set => alpha = Math.Clamp(value, 0, 1); }

    /// <summary>Off, buttons and their like show that they are disabled and don't answer.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;
            interactable = value;
            Changes++;
        }
    }

    /// <summary>Off, touches fall through to what lies beneath.</summary>
    public bool BlocksTouches = true;

    /// <summary>Groups further up don't count.</summary>
    public bool IgnoreParents
    {
        get => ignoreParents;
        set
        {
            if (ignoreParents == value)
                return;
            ignoreParents = value;
            Changes++;
        }
    }

    /// <summary>Grows whenever some group may have begun or ceased to forbid something.</summary>
    internal static int Changes { get; private set; }

    protected override void OnEnable() => Mark();
    protected override void OnDisable() => Mark();
    protected override void OnParentChanged() => Mark();

    void Mark()
    {
        Changes++;
        Canvas.MarkOrder(Transform);
    }

    /// <summary>Whether no group above an object forbids its use.</summary>
    public static bool Allows(Transform at)
    {
        for (var t = at; t is not null; t = t.Parent)
        {
            if (t.Owner.Get<CanvasGroup>() is not { Enabled: true } group)
                continue;
            if (!group.Interactable)
                return false;
            if (group.IgnoreParents)
                return true;
        }
        return true;
    }
}
