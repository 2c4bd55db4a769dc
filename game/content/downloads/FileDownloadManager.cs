namespace Vorneth.FileDownload;

/// <summary>Steps all downloaders, once every frame.</summary>
[FrameOrder(0, Late = 900)]
public sealed class FileDownloadManager : Component
{
    readonly List<FileDownloader> m_Downloaders = [];

    public static FileDownloadManager? Instance { get; private set; }

    public static FileDownloadManager Acquire(FileDownloader downloader)
    {
        if (!Instance.IsAlive())
        {
            var owner = new SceneObject(nameof(FileDownloadManager)) { KeepAcrossScenes = true };
            Instance = owner.Add<FileDownloadManager>();
        }
        Instance.m_Downloaders.Add(downloader);
        return Instance;
    }

    public void Release(FileDownloader downloader)
    {
        if (!m_Downloaders.Remove(downloader) || m_Downloaders.Count > 0)
            return;
        Forget();
        Owner.Destroy();
    }

    public void AbortAll()
    {
        foreach (var downloader in m_Downloaders.ToArray())
            downloader.Abort();
    }

    protected override void OnLateUpdate()
    {
        for (var i = 0; i < m_Downloaders.Count; i++)
            m_Downloaders[i].Step();
    }

    protected override void OnDestroy()
    {
        AbortAll();
        Forget();
    }

    void Forget()
    {
        if (Instance == this)
            Instance = null;
    }
}
