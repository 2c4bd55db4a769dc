using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The icon of a thing. What is set last is what shows, whichever icon is there first.</summary>
public class UIThumbnailBase : Component, IIconHolder
{
    public Image iconImage = null!;

    readonly LatestIcon latest = new();
    ImageWithLoading? loadingImage;
    bool isInitialized;

    public Image IconImage => iconImage;

    protected override void OnCreate() => Initialize();

    void Initialize()
    {
        if (isInitialized || iconImage is null)
            return;
        isInitialized = true;
        loadingImage = iconImage.Get<ImageWithLoading>();
    }

    public void SetIcon(Sprite? sprite)
    {
        if (!this.IsAlive())
            return;
        Initialize();
        latest.Cancel();
        if (loadingImage is not null)
        {
            loadingImage.Cancel();
            loadingImage.SetSprite(sprite);
            return;
        }
        iconImage.Sprite = sprite;
        iconImage.Enabled = sprite is not null;
    }

    /// <summary>For icons with an image that loads by itself; others have nothing to load a bare path with.</summary>
    public void SetIconByPath(string path, Action<Sprite?>? onComplete = null)
    {
        Initialize();
        latest.Cancel();
        loadingImage?.LoadIcon(path, onComplete);
    }

    public void SetIconByItemID(int itemId, Action<Sprite?>? onComplete = null)
    {
        Initialize();
        latest.Cancel();
        if (ServerDataManager.I.Item.Get(itemId) is not { } item)
            onComplete?.Invoke(null);
        else if (loadingImage is not null)
            loadingImage.LoadItemIcon(item, onComplete);
        else
            SetIcon(item, onComplete);
    }

    /// <summary>The icon of any record that has one; until it is there, something moves or nothing shows.</summary>
    public void SetIcon(IIconRecord? record, Action<Sprite?>? onComplete = null)
    {
        Initialize();
        if (loadingImage is not null)
        {
            loadingImage.Cancel();
            loadingImage.PlayLoading();
        }
        else
            iconImage.Enabled = false;
        latest.Load(record, icon =>
        {
            SetIcon(icon);
            onComplete?.Invoke(icon);
        });
    }

    public void SetEnabledIcon(bool flag) => iconImage.Enabled = flag;
}
