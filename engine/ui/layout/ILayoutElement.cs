namespace Engine.UI;

/// <summary>
/// Tells a layout how much room its object wants, along an axis (0 across, 1 up). Below 0 it has no say.
/// </summary>
public interface ILayoutElement
{
    /// <summary>Asked before the lengths are read; what lies below has been measured by then, and heights after widths are set.</summary>
    void Measure(int axis) { }

    float MinLength(int axis);
    float PreferredLength(int axis);
    float FlexibleLength(int axis);

    /// <summary>The highest number that has a say wins; among equals the largest length.</summary>
    int LayoutPriority => 0;
}
