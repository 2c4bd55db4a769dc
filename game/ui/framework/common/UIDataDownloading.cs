using Engine.UI;

namespace Mewkin2;

/// <summary>Shows how many of the running downloads are done.</summary>
public sealed class UIDataDownloading : Component, IDownloadIndicator
{
    const float CanvasHideDuration = 0.2f;

    public CanvasGroup canvasGroup = null!;

    UIDownloadProgress? _progressBar;
    int counter, downloadedCounter, counterMax;
    Routine? canvasSeq;

    UIDownloadProgress progressBar => _progressBar ??= Get<UIDownloadProgress>()!;

    protected override void OnCreate()
    {
        canvasGroup.Alpha = 0f;
        progressBar.Initialize();
        ServiceLocator<IDownloadIndicator>.Provide(this);
    }

    public void AddShowCount()
    {
        if (counter == 0)
        {
            StopRoutine(canvasSeq);
            canvasGroup.Alpha = 1f;
            (downloadedCounter, counterMax) = (0, 0);
        }
        counter++;
        counterMax++;
        progressBar.UpdateProgress(downloadedCounter, counterMax);
    }

    public void SubShowCount()
    {
        if (counter == 0)
            return;
        counter--;
        downloadedCounter++;
        progressBar.UpdateProgress(downloadedCounter, counterMax);
        if (counter == 0)
            canvasSeq = StartRoutine(HideSoon());
    }

    public void ShowDiskFull()
    {
        if (CommonUI.IsValid)
            CommonUI.I.TellOfStorage().Forget();
    }

    System.Collections.IEnumerator HideSoon()
    {
        for (var left = CanvasHideDuration; left > 0f; left -= Clock.UnscaledDelta)
            yield return null;
        canvasGroup.Alpha = 0f;
    }
}
