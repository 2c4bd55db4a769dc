using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// An image whose sprite is loaded on demand; meanwhile something moves in its place. A newer request takes over from
/// the one before, so that a list's cell never shows the icon of what it showed last.
/// </summary>
public sealed class ImageWithLoading : Component
{
    const float durationLoading = 0.3f;

    /// <summary>The one on the same object, unless it is another.</summary>
    public Image? image;

    /// <summary>What moves while loading; by default the common pictures.</summary>
    public Sprite[] loadingImages = [];

    Sprite? defaultSprite;
    bool loading;
    float time;
    int currentIndex;

    /// <summary>Counts the requests: a load whose number is no longer the latest was given up.</summary>
    int request;

    Action<Sprite?>? onComplete;
    Action<Sprite>? setCachedIcon;

    public bool IsLoading => loading;

    protected override void OnCreate() => Init();

    public void Init()
    {
        if (image is not null)
            return;
        image = Get<Image>();
        defaultSprite = image?.Sprite;
    }

    /// <param name="onComplete">Gets the sprite, or none when it can't be loaded or another request came first.</param>
    public void LoadIcon(string? path, Action<Sprite?>? onComplete = null)
    {
        if (string.IsNullOrEmpty(path))
            return;
        Cancel();
        Load(path, null, onComplete);
    }

    public void LoadItemIcon(Item? item, Action<Sprite?>? onComplete = null)
    {
        if (item is null)
            return;
        Cancel();
        if (!TryShow(item.CachedIcon, onComplete))
            Load(item.GetIconPath(), item.SetCachedSprite, onComplete);
    }

    public void LoadFacilityIcon(IFacility? facility, Action<Sprite?>? onComplete = null)
    {
        if (facility is null)
            return;
        Cancel();
        Load(facility.GetIconPath(), facility.SetCachedSprite, onComplete);
    }

    bool TryShow(Sprite? cached, Action<Sprite?>? onComplete)
    {
        if (!cached.IsAlive())
            return false;
        SetSprite(cached);
        onComplete?.Invoke(cached);
        return true;
    }

    /// <summary>Gives up what is loading; whoever waits for it gets none.</summary>
    public void Cancel()
    {
        loading = false;
        request++;
        setCachedIcon = null;
        SafeCallOnComplete(null);
    }

    public void SetSprite(Sprite? sprite)
    {
        Init();
        if (sprite is null || image is null)
            return;
        image.Sprite = sprite;
        image.Enabled = true;
    }

    public void PlayLoading()
    {
        if (loadingImages.Length == 0 && CommonUI.IsValid)
            loadingImages = CommonUI.I.LoadingImages;
        (loading, time, currentIndex) = (true, durationLoading, 0);
        SetSprite(loadingImages.FirstOrDefault());
    }

    public void SafeCallOnComplete(Sprite? sprite)
    {
        var waiting = onComplete;
        onComplete = null;
        waiting?.Invoke(sprite);
    }

    void Load(string path, Action<Sprite>? keep, Action<Sprite?>? onComplete)
    {
        (this.onComplete, setCachedIcon) = (onComplete, keep);
        Load(path, ++request).Forget();
    }

    async Task Load(string path, int number)
    {
        PlayLoading();
        Sprite? sprite;
        try
        {
            sprite = await RecordAssets.Load<Sprite>(path);
        }
        catch (Exception error)
        {
            Faults.Warn($"No icon at {path}: {error.Message}");
            sprite = null;
        }
        if (number != request || !this.IsAlive())
            return;
        loading = false;
        SetSprite(sprite ?? defaultSprite);
        if (sprite is not null)
            setCachedIcon?.Invoke(sprite);
        SafeCallOnComplete(sprite);
    }

    protected override void OnUpdate()
    {
        if (!loading || (time -= Clock.Delta) > 0f || loadingImages.Length == 0)
            return;
        time = durationLoading;
        currentIndex = (currentIndex + 1) % loadingImages.Length;
        SetSprite(loadingImages[currentIndex]);
    }

    protected override void OnDestroy() => Cancel();
}
