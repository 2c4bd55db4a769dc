using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The room that a decoration takes, in whole cells.</summary>
public sealed class UIObjectSizeInfo : Component
{
    public Label xLabel = null!;
    public Label yLabel = null!;

    /// <summary>Cells are counted in halves.</summary>
    public void Setup(Deco deco) => (xLabel.Text, yLabel.Text) = ($"{deco.ObjectSize.X * 0.5f}", $"{deco.ObjectSize.Y * 0.5f}");
}
