using Authoring.Art;
using Authoring.Motions;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>The canvas above everything, from the dialogs up to the shield.</summary>
sealed class CommonCanvas : IContent
{
    public const string Path = "Common/UI/CommonUI";

    public void Declare(ContentList list) => list.BuiltIn(Path, () => Template.From(Make()));

    public static SceneObject Make()
    {
        var top = Kit.New("CommonUI");
        top.KeepAcrossScenes = true;
        top.Canvas(100);
        var common = top.Add<CommonUI>();

        // From back to front. The stacker climbs above the covers while it asks the player something.
        common.fullScreenBG = Background(top);
        common.m_Stacker = top.Box("Stacker", Place.Fill()).Add<SystemGUIStacker>();
        common.Stacker.fader = Dim(common.Stacker.Owner);
        common.loading = MakeLoading(top);
        common.m_splashStacker = top.Box("Splash", Place.Fill()).Add<UIStacker>();
        common.dataDownloading = MakeDownloading(top);
        common.fade = Cover<UIFade>(top, "Fade", Color.Hex("#FFFDF6"), out var fadeImage);
        common.Fade.fadeImage = fadeImage;
        common.Fade.fadeColor = fadeImage.Color;
        common.transitionCloud = Clouds.Make(top);
        common.DataDownloading.making = MakeMaking(top);
        common.frontUI = top.Box("Front", Place.Fill()).RectTransform;
        common.shield = Cover<UIShield>(top, "Shield", Style.Dim, out var shieldImage);
        common.Shield.fillImage = shieldImage;
        // Whoever waits may turn its pages.
        common.tips = MakeTips(top);
        AddSprites(common);
        common.buttonTapDownScale = new Vector3(0.96f, 0.96f, 1);
        common.buttonTapUpAnimationCurve = Moves.Through((0, 0), (0.6f, 1.3f), (1, 1));
        top.Add<WebviewSystem>();
        return top;
    }

    /// <summary>Stands in for the island, where a screen brings a picture of its own.</summary>
    public static UIFullScreenBG Background(SceneObject canvas)
    {
        var owner = canvas.Box("Background", Place.Fill());
        owner.SetActive(false);
        var background = owner.Add<UIFullScreenBG>();
        background.image = owner.Picture("Image", Place.Center(0, 0, 0, 0), null);
        return background;
    }

    static T Cover<T>(SceneObject top, string name, Color color, out Image image) where T : Component
    {
        var owner = top.Box(name, Place.Fill());
        image = owner.Picture("Image", Place.Fill(-4, -4, -4, -4), null, color);
        image.TouchTarget = true;
        return owner.Add<T>();
    }

    /// <summary>Dims what lies beneath a stacker's top screen.</summary>
    public static Graphic Dim(SceneObject stacker)
    {
        var dim = stacker.Picture("Dim", Place.Fill(-4, -4, -4, -4), null, Style.Dim);
        dim.TouchTarget = true;
        return dim;
    }

    static void AddSprites(CommonUI common)
    {
        (common.coinSprite, common.coinMSprite) = (Icons.Get("coin"), Icons.Get("coin-large"));
        (common.expSprite, common.expTextCountSprite) = (Icons.Get("exp"), Icons.Get("exp"));
        common.goldSprite = Icons.Get("ruby");
        common.lotteryTicketSprite = Icons.Get("ticket");
        common.decoTicketSprite = Icons.Get("ticket-deco");
        common.goldSprites = [Icons.Get("ruby-free"), Icons.Get("ruby"), Icons.Get("ruby-both")];
        common.charaRaritySprites = common.detailRaritySprites =
        [
            .. Enumerable.Range(1, 4).Select(static stars => Icons.Get($"rarity-{stars}")),
        ];
        common.loadingImages = LoadingFrames.All;
        common.textSprites = [.. new[] { "coin", "ruby", "exp", "ticket", "elixir" }.Select(Icons.Get)];
        common.tokenSpriteDatas =
        [
            new() { TokenType = TokenType.AreaOpenToken, PaidType = UserTokenData.PaidType.Free, Sprite = Icons.Get("elixir") },
            new() { TokenType = TokenType.AreaOpenToken, PaidType = UserTokenData.PaidType.Paid, Sprite = Icons.Get("elixir-paid") },
            new() { TokenType = TokenType.AreaOpenToken, PaidType = UserTokenData.PaidType.Both, Sprite = Icons.Get("elixir") },
        ];
    }

    /// <summary>A cat runs on a scrap of paper, so that it can be seen on every ground.</summary>
    static UILoading MakeLoading(SceneObject top)
    {
        var card = top.Box("Loading", Place.Center(0, 0, 300, 230));
        card.Surface("Paper", Place.Fill(), "balloon").TouchTarget = false;
        var loading = card.Add<UILoading>();
        loading.canvasGroup = card.Add<CanvasGroup>();
        (loading.canvasGroup.Alpha, loading.canvasGroup.BlocksTouches) = (0, false);
        var cat = card.Loading("Cat", Place.Center(0, -16, 300, 260), "");
        loading.tweenAnimationPlayer = cat.Get<UI.TweenAnimation.SimpleTweenSequencePlayer>()!;
        loading.tweenAnimationPlayer.isPlayOnEnable = false;
        loading.textImage = card.Text("Asking", Place.Center(0, -150, 400, 48), "つうしん中", Style.Small.Centered().Outlined(Color.White, 6));
        return loading;
    }

    static UIDataDownloading MakeDownloading(SceneObject top)
    {
        // Small, and beside the titles: it often comes when a screen is opened.
        var card = top.Box("Downloading", Place.At(0.5f, 1, 0, -4, 320, 60));
        card.Surface("Paper", Place.Fill(), "tag").TouchTarget = false;
        var group = card.Add<CanvasGroup>();
        (group.Alpha, group.BlocksTouches) = (0, false);
        card.Picture("Paw", Place.At(0, 0.5f, 18, 0, 40, 40), Icons.Get("paw"));
        var bar = card.Add<UIDownloadProgress>();
        bar.progress = card.Gauge(
            "Gauge",
            new Place(new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0.5f), new Vector2(-17, 0), new Vector2(-170, 28)),
            0);
        bar.progressText = card.Text("Percent", Place.At(1, 0.5f, -16, 0, 90, 44), "0%", Style.Number with { Size = 28 });
        var downloading = card.Add<UIDataDownloading>();
        downloading.canvasGroup = group;
        return downloading;
    }

    /// <summary>On a first start much of the island is made while somebody plays already.</summary>
    static UIDownloadProgress MakeMaking(SceneObject top)
    {
        var bar = TitleDialogs.AddBar(top, Place.At(0.5f, 1, 0, -200, 820, 150));
        bar.Text("Soon", Place.Center(0, -112, 820, 56), "できた ところから あそべます", Style.Small.Centered().Outlined(Color.White, 6));
        bar.SetActive(false);
        return TitleDialogs.AddProgress(bar, bar);
    }

    static UITips MakeTips(SceneObject top)
    {
        var panel = top.Box("Tips", Place.Fill());
        var tips = panel.Add<UITips>();
        tips.fadeTime = 0.12f;
        var root = panel.Box("Root", Place.Fill());
        tips.rootCanvasGroup = root.Add<CanvasGroup>();
        tips.rootCanvasGroup.Alpha = 0;
        tips.shadowImage = root.Picture("Shadow", Place.At(0.5f, 0, 0, 268, 260, 44), Skins.Get("disc"), Style.Shadow.WithAlpha(0.25f));
        // Without clouds there are Mewkins of flesh and blood behind the panel.
        var host = PaintedMewkin.Host;
        Sprite[] ways =
        [
            .. new[] { host with { Arms = (118, 10), Mouth = Mouth.Wide }, host.Glad, host }.Select(static way => way.Cut(400)),
        ];
        var cat = tips.shadowImage.Owner.Picture("Cat", Place.At(0.5f, 0, 0, -12, 400, 400), ways[^1]);
        (tips.bodyImage, tips.bobyAnimSprites) = (cat, ways);
        var bob = cat.Owner.Add<UI.TweenAnimation.SimpleTweenSequencePlayer>();
        bob.list = [Moves.Bob(26, 0.9f)];
        var balloon = root.Surface("Balloon", Place.At(0.5f, 0, 0, 96, 860, 170), "balloon").Owner;
        tips.tipsLabel = balloon.Text("Text", Place.Fill(56, 32, 56, 32), "", Style.Body.Centered());
        tips.tipsInfos = Array.ConvertAll(Tips, tip =>
        {
            var picture = balloon.Picture(tip.Icon, Place.At(0, 1, -28, 52, 124, 124), Icons.Get(tip.Icon)).Owner;
            picture.SetActive(false);
            return new UITips.TipsInfo { text = tip.Text, imageObj = picture };
        });
        balloon.Add<Button>().Calls(tips.OnTap);
        tips.indicator = root.PageIndicator("Dots", Place.At(0.5f, 0, 0, 44, 400, 36));
        return tips;
    }

    static readonly (string Text, string Icon)[] Tips =
    [
        ("しまは きょうも いい 天気ニャ。", "island"), ("みゅーきんを タップすると、へんじを してくれるニャ。", "cat-happy"), ("おうちの うえに しるしが でたら、できあがりの あいずニャ。", "bread"),
        ("かざりを おくと、なかまが あそびに くるニャ。", "decorate"), ("みぎボタンで ひっぱると、しまを まわせるニャ。", "journey"), ("ながく おすと、おうちを うごかせるニャ。", "build"),
        ("ねむっている なかまは、そっと しておくニャ。", "cat-asleep"), ("くぎと コインで、おうちが そだつニャ。", "make"),
    ];
}
