using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A bar with a number that tells how far a download is.</summary>
public sealed class UIDownloadProgress : Component
{
    public SlicedImageFillHorizon progress = null!;
    public Label progressText = null!;

    public void Initialize() => ChangeProgressValue(0f);
    public void Fill() => ChangeProgressValue(1f);
    public void UpdateProgress(int now, int total) => ChangeProgressValue(total > 0 ? (float)now / total : 0f);

    public void ChangeProgressValue(float rate)
    {
        progress.FillAmount = rate;
        progressText.Text = $"{(int)(rate * 100f)}%";
    }
}
