using Engine.UI;

namespace Mewkin2;

/// <summary>Shows how many of the running downloads are done, as soon as they are worth a word.</summary>
public sealed class UIDataDownloading : Component, IDownloadIndicator
{
    const float CanvasShowDelay = 2f, CanvasHideDuration = 0.2f;

    public CanvasGroup canvasGroup = null!;

    /// <summary>Lies above the clouds, for whoever waits there until the island is made.</summary>
    public UIDownloadProgress making = null!;

    UIDownloadProgress? _progressBar;
    int counter, downloadedCounter, counterMax;
    bool isMaking;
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
            // Whoever sees how much is made sees no other share in between.
            isMaking &= canvasGroup.Alpha > 0f;
        }
        counter++;
        counterMax++;
        ShowCount();
    }

    public void SubShowCount()
    {
        if (counter == 0)
            return;
        counter--;
        downloadedCounter++;
        ShowCount();
        if (counter > 0)
            return;
        StopRoutine(canvasSeq);
        canvasSeq = StartRoutine(SetAlpha(0f, CanvasHideDuration));
    }

    void ShowCount()
    {
        if (!isMaking)
            progressBar.UpdateProgress(downloadedCounter, counterMax);
    }

    public void ShowMaking(int made, int all)
    {
        if (counter == 0)
            return;
        isMaking = true;
        progressBar.UpdateProgress(made, all);
        making.UpdateProgress(made, all);
        making.progressText.Text = $"{made} / {all}";
    }

    /// <summary>Between two downloads the bar stays, and it goes with the tips below it.</summary>
    protected override void OnUpdate()
        => making.Owner.SetActiveCheck(
            CommonUI.I is { TransitionCloud.IsActive: true, Tips.IsShown: true }
            && (making.Owner.ActiveSelf || isMaking && canvasGroup.Alpha > 0f));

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
