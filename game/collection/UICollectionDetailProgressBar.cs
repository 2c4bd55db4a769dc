using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What each step of something in the book takes, until there is none left.</summary>
public sealed class UICollectionDetailProgressBar : Component
{
    public Label[] stepCounts = [];
    public SceneObject levelRoot = null!, completeRoot = null!;

    public void Setup(Research page, bool isComplete)
    {
        levelRoot.SetActive(!isComplete);
        completeRoot.SetActive(isComplete);
        for (var i = 0; i < stepCounts.Length; i++)
            stepCounts[i].Text = page.LabelOf(page.Steps[i]);
    }
}
