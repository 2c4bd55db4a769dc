using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The steps of something in the book: what each takes, and a mark once it is reached.</summary>
public sealed class UICollectionDetailProgressBar : Component
{
    public Label[] stepCounts = [];
    public SceneObject[] stepMarks = [];

    public int Count => stepMarks.Length;

    public void Setup(UserResearch research)
    {
        var page = research.Research!;
        for (var i = 0; i < stepCounts.Length; i++)
            stepCounts[i].Text = page.LabelOf(page.Steps[i]);
        Light(research.GetStepCompleteCount());
    }

    public void Light(int steps)
    {
        for (var i = 0; i < stepMarks.Length; i++)
            stepMarks[i].SetActive(i < steps);
    }
}
