using Engine.UI;

namespace Mewkin2;

/// <summary>How many there are below a list, and how many there may be.</summary>
public sealed class ScrollViewFooter : Component
{
    public Label valueText = null!, maxText = null!;

    public void Setup(int value, int max)
    {
        SetValue(value);
        SetMax(max);
    }

    public void SetValue(int value) => valueText.Text = $"{value}";
    public void SetMax(int max) => maxText.Text = $"{max}";
}
