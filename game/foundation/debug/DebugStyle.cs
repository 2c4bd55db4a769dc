namespace Vorneth.Debugs;

/// <summary>Where developers' tools may draw, and how large their text is there.</summary>
[Serializable]
public sealed class DebugStyle
{
    /// <summary>The screen height for which the sizes are meant.</summary>
    public float BaseScreenHeight = 854;
    public float BaseFontSize = 13;

    /// <summary>Keeps the area at <see cref="AspectRatio"/>.</summary>
    public bool FixedAspectRatio;
    public Vector2 AspectRatio = new(9, 16);

    /// <summary>At the near and the far edge.</summary>
    public Vector2 VerticalPadding;

    /// <inheritdoc cref="VerticalPadding"/>
    public Vector2 HorizontalPadding;

    float Scale => VirtualScreen.height / BaseScreenHeight;

    public Vector2 GetPaddingLeftTop()
        => VirtualScreen.safeArea.Min + Scale * new Vector2(HorizontalPadding.X, VerticalPadding.X);

    public Rect GetScreenRect()
    {
        var free = VirtualScreen.safeArea.Size
            - Scale * new Vector2(HorizontalPadding.X + HorizontalPadding.Y, VerticalPadding.X + VerticalPadding.Y);
        var size = FixedAspectRatio ? AspectRatio * Math.Min(free.X / AspectRatio.X, free.Y / AspectRatio.Y) : free;
        var corner = GetPaddingLeftTop() + (free - size) / 2;
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }

    public int GetFontSize()
    {
        var area = GetScreenRect();
        return (int)(BaseFontSize * Math.Max(area.Width, area.Height) / BaseScreenHeight);
    }
}
