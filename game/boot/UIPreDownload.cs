using System.Collections;

namespace Mewkin2;

/// <summary>A bar that counts the files of the download. Whoever opens it starts the download and takes it away.</summary>
public sealed class UIPreDownload : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/PreDownload/PreDownload";

    UIDownloadProgress progressBar = null!;

    public bool isFinishDownload { get; private set; }

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        yield return null;
    }

    public void StartDownload()
    {
        progressBar = Get<UIDownloadProgress>()!;
        progressBar.Initialize();
        DoDownload().Forget();
    }

    public async Task DoDownload()
    {
        await PreDownloader.Complete(context => progressBar.UpdateProgress(context.CurrentCount, context.TotalCount), DestroyToken);
        OnFinishDownload();
    }

    public void OnFinishDownload()
    {
        progressBar.Fill();
        isFinishDownload = true;
    }

    /// <summary>Without its content the game can't go on.</summary>
    public override void OnEscape(Action? onComplete) => onComplete?.Invoke();
}
