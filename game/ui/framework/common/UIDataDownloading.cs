using Engine.UI;

namespace Mewkin2;

/// <summary>Shows how many of the running downloads are done, as soon as they are worth a word.</summary>
public sealed class UIDataDownloading : Component, IDownloadIndicator
{
    const float CanvasShowDelay = 2f, CanvasHideDuration = 0.2f;

    public CanvasGroup canvasGroup = null!;

    UIDownloadProgress? _progressBar;
    int counter, downloadedCounter, counterMax;
    Routine? canvasSeq;

    UIDownloadProgress progressBar => _progressBar ??= Get<UIDownloadProgress>()!;

    public bool IsShown => counter > 0;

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
            canvasSeq = StartRoutine(SetAlpha(1f, canvasGroup.Alpha > 0f ? 0f : CanvasShowDelay));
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
        if (counter > 0)
            return;
        StopRoutine(canvasSeq);
        canvasSeq = StartRoutine(SetAlpha(0f, CanvasHideDuration));
    }

    public void ShowDiskFull()
    {
        if (CommonUI.IsValid)
            CommonUI.I.TellOfStorage().Forget();
    }

    System.Collections.IEnumerator SetAlpha(float alpha, float delay)
    {
        for (; delay > 0f; delay -= Clock.UnscaledDelta)
            yield return null;
        canvasGroup.Alpha = alpha;
    }
}
