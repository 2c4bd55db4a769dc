using Engine.UI;

/// <summary>An invisible area that catches touches.</summary>
public sealed class GraphicCast : TouchArea;

/// <summary>Switches all graphics below its object on and off with itself. It draws nothing.</summary>
public sealed class GraphicGroup : TouchArea
{
    Graphic[]? children;

    protected override void OnEnable()
    {
        base.OnEnable();
        SwitchChildren(true);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        SwitchChildren(false);
    }

    void SwitchChildren(bool on)
    {
        children ??= [.. Owner.FindAll<Graphic>(inactive: true)];
        foreach (var child in children)
            if (child != this && child.IsAlive())
                child.Enabled = on;
    }
}
