using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Shows the player's banners in turn. Two neighbours wait at the sides for the next slide.</summary>
public sealed class UIGameTopMenuBanner : Component
{
    const int ANIM_NEXT = 0, ANIM_PREV = 1;

    /// <summary>Left, middle and right.</summary>
    public UIGameTopMenuBannerImage[] bannerImages = [];

    /// <summary>Carries the three and is moved by a slide.</summary>
    public RectTransform bannerImageRoot = null!;

    public Button leftArrowBtn = null!;
    public Button rightArrowBtn = null!;
    public SimpleTweenSequencePlayer bannerPlayer = null!;

    /// <summary>A dot for each banner, where there is room for them.</summary>
    public UIIndicator? indicator;

    /// <summary>Seconds until the next one comes by itself.</summary>
    public float changeBannerInterval = 4f;

    readonly Dictionary<UserBanner, Sprite?> cachedSprites = [];

    /// <summary>Made for the first slide to each side, and played again: one comes by all the time.</summary>
    readonly TweenSequence?[] slides = new TweenSequence?[2];

    UserBanner[] bannerData = [];
    int currentBannerIndex;
    bool isBannerSlideAnimation;

    /// <summary>When the next one comes by itself.</summary>
    double nextSlide = double.PositiveInfinity;

    static bool IsTutorial => ServiceLocator<ITutorials>.Instance is { IsTutorial: true };

    public void Init()
    {
        (currentBannerIndex, bannerData) = (0, ServerDataManager.I.UserBanner);
        var isShown = !IsTutorial && bannerData.Length > 0;
        Owner.SetActive(isShown);
        if (!isShown)
            return;
        foreach (var slot in bannerImages)
            slot.Owner.SetActive(bannerData.Length > 1 || slot == bannerImages[1]);
        indicator?.SetCount(bannerData.Length);
        leftArrowBtn.Interactable = rightArrowBtn.Interactable = bannerData.Length > 1;
        cachedSprites.Clear();
        ShowBanners().Forget();
    }

    async Task ShowBanners()
    {
        await Task.WhenAll(bannerData.Select(LoadSprite));
        if (this.IsAlive())
            SetUpSlots();
    }

    /// <summary>One whose picture can't be had stays empty until the banners change.</summary>
    async Task LoadSprite(UserBanner banner)
    {
        try
        {
            cachedSprites[banner] = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Sprite>(banner.ImagePath);
        }
        catch (Exception error)
        {
            Faults.Warn($"the banner {banner.ImagePath} can't be loaded: {error.Message}");
        }
    }

    void SetUpSlots()
    {
        for (var i = 0; i < bannerImages.Length && bannerData.Length > 0; i++)
        {
            var banner = bannerData[Wrap(currentBannerIndex + i - 1)];
            bannerImages[i].Setup(banner, cachedSprites.GetValueOrDefault(banner));
        }
        bannerImageRoot.AnchoredPosition = Vector2.Zero;
        indicator?.SetActiveIndex(currentBannerIndex);
    }

    int Wrap(int index) => (index + bannerData.Length) % bannerData.Length;

    public void Restart()
    {
        if (IsTutorial || bannerData.Length == 0)
            return;
        Owner.SetActive(true);
        nextSlide = bannerData.Length > 1 ? Time.time + changeBannerInterval : double.PositiveInfinity;
    }

    public void Stop() => nextSlide = double.PositiveInfinity;

    protected override void OnUpdate()
    {
        if (nextSlide <= Time.time)
            Slide(1).Forget();
    }

    public void OnClickLeft() => Slide(-1).Forget();
    public void OnClickRight() => Slide(1).Forget();

    Tween Play(int index)
    {
        var slide = slides[index] ??= bannerPlayer.CreateSequence(index)!;
        slide.Restart();
        return slide;
    }

    async FrameTask Slide(int step)
    {
        if (bannerData.Length < 2 || isBannerSlideAnimation)
            return;
        isBannerSlideAnimation = true;
        try
        {
            Stop();
            await Play(step > 0 ? ANIM_NEXT : ANIM_PREV);
            if (!this.IsAlive())
                return;
            currentBannerIndex = Wrap(currentBannerIndex + step);
            SetUpSlots();
        }
        finally
        {
            isBannerSlideAnimation = false;
        }
        if (Owner.Active)
            Restart();
    }
}
