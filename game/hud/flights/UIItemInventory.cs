using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Carries what the player gets from the island to the main screen. It lies beneath all other screens.</summary>
public sealed partial class UIItemInventory : Component
{
    public static readonly string AssetPath = "UI/ItemInventory/ItemInventory";

    const int DefaultCollectIconPool = 32, MovingCollectIconsCapacity = 128;

    /// <summary>Of one launch.</summary>
    public const int MostIcons = 10;

    /// <summary>How far the icons of one launch scatter, in units of the layout.</summary>
    public Vector2 multiRandomRange = new(50f);

    /// <summary>Seconds from one icon of a launch to the next.</summary>
    public float multiDelay = 0.033f;

    /// <summary>Where icons wait.</summary>
    public RectTransform collectIconRoot = null!;

    public UIItemCollectIcon collectIconTemplate = null!;

    public UICollectItemGroup collectItemGroupTemplate = null!;

    /// <summary>By the player's houses.</summary>
    readonly Dictionary<string, UICollectItemGroup> itemGroupDictionary = [];

    readonly List<UIItemCollectIcon> collectIcons = new(DefaultCollectIconPool);
    readonly List<UIItemCollectIcon> movingCollectIcons = new(MovingCollectIconsCapacity);

    static UIGameTop Top => GameUI.I.Top;

    /// <summary>Nothing covers the island.</summary>
    static bool IsGameTop => GameManager.IsValid && GameManager.I.IsGameTop;

    public bool IsActiveAny => IsActiveCollectIcon || itemGroupDictionary.Values.Any(static group => group.IsActive);

    public RectTransform CollectIconRoot => collectIconRoot;

    /// <summary>Something is about to fly, or does.</summary>
    public bool IsActiveCollectIcon => movingCollectIcons.Count > 0;

    public bool HasMovingCollectIcon => movingCollectIcons.Exists(static icon => icon.IsMoving);

    protected override void OnStart() => InitCollectIcon();

    /// <summary>Makes more of them beforehand, for when much will fly at once.</summary>
    public void InitCollectIcon()
    {
        for (var i = 0; i < DefaultCollectIconPool; i++)
            CreateCollectIcon();
    }

    UIItemCollectIcon CreateCollectIcon()
    {
        var icon = collectIconTemplate.Owner.Copy(collectIconRoot).Get<UIItemCollectIcon>()!;
        icon.Owner.SetActive(false);
        collectIcons.Add(icon);
        return icon;
    }

    UIItemCollectIcon GetOrCreateCollectIcon() => collectIcons.Find(static icon => !icon.IsUse) ?? CreateCollectIcon();

    public UIItemCollectIcon? Show(UIItemCollectIcon.ShowParam param) => Show(param, 1) is [var icon] ? icon : null;

    /// <summary>At most ten of a kind, one closely after the other.</summary>
    public UIItemCollectIcon[] Show(UIItemCollectIcon.ShowParam param, int count)
    {
        isCollectProgressTrail |= param.TrailType == progressTrailType;
        param.PostAnimCallback += UnRegistIcon;
        var icons = new UIItemCollectIcon[Math.Clamp(count, 0, MostIcons)];
        for (var i = 0; i < icons.Length; i++)
        {
            var icon = icons[i] = GetOrCreateCollectIcon();
            icon.IsUse = true;
            movingCollectIcons.Add(icon);
            Start(icon, param, i).Forget();
        }
        return icons;
    }

    async Task Start(UIItemCollectIcon icon, UIItemCollectIcon.ShowParam param, int index)
    {
        if (index > 0)
        {
            await Wait.Seconds(multiDelay * index, DestroyToken);
            param.ScreenOffset = (param.ScreenOffset ?? Vector2.Zero)
                + multiRandomRange * new Vector2(GlobalRandom.Range(-0.5f, 0.5f), GlobalRandom.Range(-0.5f, 0.5f));
        }
        if (param.ItemCategory == ItemCategory.Coin && Top.Header.AreCoinsAway)
            await Wait.Until(static () => !Top.Header.AreCoinsAway, DestroyToken);
        icon.Show(param);
        if (!IsGameTop && !param.IsForceShow)
            icon.SetVisible(false);
    }

    void UnRegistIcon(UIItemCollectIcon icon)
    {
        movingCollectIcons.Remove(icon);
        if (movingCollectIcons.Count > 0 || !isCollectProgressTrail)
            return;
        isCollectProgressTrail = false;
        ShowProgress();
    }

    /// <summary>To where it is kept or counted. Ends when it has landed.</summary>
    public Task Fly(Reward reward, Sprite? icon, Vector3 from, UIItemCollectIconAnimation.AnimationType way = default)
        => Wait.For(landed => Show(new UIItemCollectIcon.ShowParam(reward.Type)
        {
            IconSprite = icon, WorldPosition = from, IsForceShow = true, Target = reward.GetThrowTarget(),
            TrailType = reward.GetTrailType(), AnimationType = way, PostAnimCallback = _ => landed(),
        }), DestroyToken).AsTask();

    /// <summary>Into the basket.</summary>
    public UIItemCollectIcon[] ShowItem(
        ItemCategory itemCategory, Vector3 worldPosition, Sprite? iconSprite, int count = 1,
        Action<UIItemCollectIcon>? postAnimCallback = null, bool isForceShow = false, float startScale = 2f)
        => Show(new UIItemCollectIcon.ShowParam(itemCategory)
        {
            WorldPosition = worldPosition, Target = Top.Header.GetCollectTargetRectTransform(), IconSprite = iconSprite,
            IsForceShow = isForceShow, StartScale = startScale,
            PostAnimCallback = icon =>
            {
                Top.Header.DelayedPlayItemCollectSE();
                postAnimCallback?.Invoke(icon);
            },
        }, count);

    /// <summary>Something on its way is drawn in front of what started farther away, and not at all over other screens.</summary>
    public void UpdateCollectIcons()
    {
        var isSeen = IsGameTop;
        foreach (var (_, group) in itemGroupDictionary)
            group.SetVisible(isSeen);
        movingCollectIcons.Sort(static (one, other) => other.DistanceToCamera.CompareTo(one.DistanceToCamera));
        foreach (var icon in movingCollectIcons)
        {
            icon.SetVisible(isSeen || icon.IsForceShow);
            icon.Transform.SetAsLastSibling();
        }
    }

    public void SetVisibleAll(bool isVisible)
    {
        foreach (var (_, group) in itemGroupDictionary)
            group.SetVisible(isVisible);
        foreach (var icon in movingCollectIcons)
            icon.SetVisible(isVisible);
    }
}
