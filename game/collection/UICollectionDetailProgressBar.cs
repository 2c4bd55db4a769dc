using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What each step of something in the book takes.</summary>
public sealed class UICollectionDetailProgressBar : Component
{
    public Label[] stepCounts = [];

    public void Setup(Research page)
    {
        for (var i = 0; i < stepCounts.Length; i++)
            stepCounts[i].Text = page.LabelOf(page.Steps[i]);
    }
}
