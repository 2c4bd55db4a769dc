using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What lies over the view from the counter: the wishes above, the things that the player has below.</summary>
sealed class StoreScreen : IContent
{
    const string Exp = "ui/store/exp", Setting = "ui/store/setting";
    const float HeaderWidth = 520;

    public void Declare(ContentList list)
    {
        list.BuiltIn(Exp, static () =>
        {
            var icon = Kit.New("Exp", Place.Center(0, 0, 130, 130));
            HudFlights.Dress(icon);
            return Template.From(icon);
        });
        list.BuiltIn(Setting, MakeSetting);
        list.Screen<UIStoreTop>(UIStoreTop.AssetPath, Make);
        StoreBalloons.Declare(list);
    }

    /// <summary>Rewards jump up a little, and dart to their counter.</summary>
    static StoreDirectorSetting MakeSetting()
    {
        var dart = new Curve(new CurveKey(0, 0), new CurveKey(0.3f, -0.08f), new CurveKey(1, 1, 2.6f, 0));
        var shrink = Moves.Through((0, 0), (0.5f, 0), (1, 0.6f));
        return new StoreDirectorSetting
        {
            coinData = new()
            {
                rewardAnimDelay = 0.55f,
                rewardAnimCurveX = Curve.Smooth(),
                rewardAnimCurveY = dart,
                rewardAnimCurveScale = shrink,
            },
            tokenData = new()
            {
                rewardAnimDelay = 0.55f,
                rewardAnimCurveX = Curve.Smooth(),
                rewardAnimCurveY = dart,
                rewardAnimCurveScale = shrink,
            },
            puzzlePassData = new()
            {
                rewardExItemAnimDelay = 0.7f, rewardExItemAnimCurveX = Moves.Through((0, 0), (0.7f, 1)),
                rewardExItemAnimCurveY = Moves.Through((0, 0), (0.35f, 220), (0.7f, 0)),
                rewardExItemAnimCurveScale = Moves.Through((0, 1), (0.2f, 1.15f), (0.7f, 0.4f)),
            },
        };
    }

    static void Make(SceneObject top, UIStoreTop screen)
    {
        screen.setting = ContentBuild.Get<StoreDirectorSetting>(Setting);
        screen.expEffectTemplate = ContentBuild.Get<Template>(Exp);
        var view = top.Picture("View", Place.Fill(), null, Color.White.WithAlpha(0.001f));
        view.TouchTarget = true;
        var slide = screen.storeSlide = view.Owner.Add<UIStoreTopSlide>();
        (slide.scrollSpeed, slide.lastPositionOffset) = (4f, 0.4f);
        // A drag that begins on one of them leads along the line as well.
        screen.orderBalloonRoot = view.Owner.Box("Balloons", Place.Fill());
        var contents = top.Box("Counter", Place.Fill());
        screen.slideContentsGroup = contents.Add<CanvasGroup>();
        slide.slideContents = contents.RectTransform;
        screen.storeNoCustomer = AddNoCustomer(contents);
        screen.dropItem = AddBar(contents);
        screen.storeInfo = StoreInfoPanel.Make(contents);
        screen.transition = contents.Transition(
            Moves.Of("in", new TweenDataFade { Curve = Curve.Linear(0.1f, 0, 0.35f, 1) }),
            Moves.Of("out", new TweenDataFade { Curve = Curve.Linear(0, 1, 0.15f, 0) }));
        slide.arrowLeft = AddArrow(top, "ToCounter", 0, "back", slide.OnPushLeftButton);
        slide.arrowRight = AddArrow(top, "ToEnd", 1, "next", slide.OnPushRightButton);
        AddRewards(top, screen);
        screen.storeShield = top.Picture("Shield", Place.Fill(), null, Color.White.WithAlpha(0.001f));
        var header = top.Header("", MarkerName.Store_Button_Back);
        screen.titleRoot = header.titleRoot;
        Place.At(0, 1, 190, -44, HeaderWidth, 124).Apply(header.titleRoot.RectTransform);
        header.titleRoot.HelpButton(Place.At(1, 0.5f, 136, 8, 116, 112), nameof(UIOpen.OpenHelpMenuForStore));
    }

    /// <summary>Below what those in the line think of; in wide windows on the counter, beside the bar.</summary>
    static SceneObject AddArrow(SceneObject top, string name, float side, string icon, Action lead)
    {
        var inward = side == 0 ? 24 : -24;
        var arrow = top.IconButton(name, Place.At(side, 0.5f, inward, -100, 124, 120), Style.Calm, Icons.Get(icon)).Calls(lead).Owner;
        var wide = arrow.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideRise) = (side, inward, -310);
        return arrow;
    }

    static UIStoreDropItem AddBar(SceneObject contents)
    {
        // Both follow the counter up and down.
        var catching = contents.Picture("Catch", Place.Center(0, 0, 700, 760), null, Color.White.WithAlpha(0.001f)).Rect;
        var table = contents.Box("Table", Place.Center(0, 0, 0, 0));
        var bar = DeliveryBar.AddSlots<UIStoreDropItem, UIStoreDropItemCell>(table, "ほしいものを タップして わたそう");
        bar.itemTableTransform = table.RectTransform;
        Place.Center(0, -150, 1032, 300).Apply(bar.Owner.RectTransform);
        DeliveryBar.Aim(bar, catching);
        bar.dropAnimTargetRect = catching;
        bar.dropItemAnimRoot = DeliveryBar.AddFlight(contents);
        bar.dropItemAnimTime = 0.7f;
        bar.dropItemAnimCurveX = bar.dropItemAnimCurveXFromDrag = Curve.Smooth();
        bar.dropItemAnimCurveY = Moves.Through((0, 0), (0.3f, 240), (0.7f, 0));
        bar.dropItemAnimCurveYFromDrag = Moves.Through((0, 0), (0.3f, 80), (0.7f, 0));
        bar.dropItemAnimCurveScale = bar.dropItemAnimCurveScaleFromDrag = Moves.Through((0, 1), (0.2f, 1.15f), (0.7f, 0.5f));
        return bar;
    }

    /// <summary>The clerk tells when somebody comes.</summary>
    static UIStoreNoCustomer AddNoCustomer(SceneObject contents)
    {
        var owner = contents.Box("NoCustomer", Place.Center(0, 430, 640, 250));
        var notice = owner.Add<UIStoreNoCustomer>();
        notice.sequencePlayer = owner.Add<SimpleTweenSequencePlayer>();
        (notice.sequencePlayer.list, notice.sequencePlayer.isPlayOnEnable) = ([Moves.PopIn(), Moves.PopOut(), Moves.Bob(10, 1.6f)], false);
        owner.Balloon("Words", Place.Fill(), "").Owner.SetActive(false);
        notice.untilWords = owner.Text("Next", Place.Top(34, 50, 40), "つぎの お客さんまで", Style.Body.Centered()).Owner;
        notice.soonWords = owner.Text("Soon", Place.Top(34, 50, 40), "つぎの お客さんが", Style.Body.Centered()).Owner;
        notice.coundDownText = owner.Text("Time", Place.Top(86, 66, 40), "", (Style.Number with { Size = 56 }).Centered());
        var track = owner.Surface("Track", Place.Bottom(38, 36, 60), "track").Owner;
        notice.slider = track.Add<UISlider>();
        notice.slider.gauge = track.Surface(
            "Fill",
            new Place(new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(0, 0.5f), new Vector2(4, 0), new Vector2(512, 28)),
            "fill").Rect;
        notice.slider.rightOffset = 28;
        return notice;
    }

    static void AddRewards(SceneObject top, UIStoreTop screen)
    {
        screen.rewardDirectorRoot = top.Box("Rewards", Place.Fill());
        screen.rewardPosition = screen.rewardDirectorRoot.Box("Exp", Place.Center(0, 120, 10, 10)).RectTransform;
        Fill(screen.directorCoin, ItemCategory.Coin, static (owner, place) => owner.Coin("Icon", place, UICoinIcon.Size.M));
        Fill(screen.directorToken, ItemCategory.Token, static (owner, place) => owner.Picture("Icon", place, Icons.Get("elixir")));
        AddTicket(screen.rewardDirectorRoot, screen.directorPuzzlePass);

        void Fill(UIStoreTop.DirectorCoin director, ItemCategory kind, Func<SceneObject, Place, Image> addIcon)
        {
            var root = screen.rewardDirectorRoot.Box($"{kind}", Place.Center(0, 260, 420, 200));
            (director.Type, director.Root, director.RewardRect) = (kind, root, root.Box("Reward", Place.Fill()).RectTransform);
            var reward = director.RewardRect.Owner;
            addIcon(reward, Place.At(0, 0.5f, 20, 0, 170, 170)).KeepAspect = true;
            director.TextCount = reward.Text(
                "Count", Place.Fill(200, 0, 0, 0), "",
                (Style.Number with { Size = 84, Align = Engine.Text.TextAlign.Left }).Outlined(Style.WoodEdge, 10), Style.OnDark);
            director.Player = AddAppearance(root);
        }
    }

    static void AddTicket(SceneObject rewards, UIStoreTop.DirectorPuzzlePass director)
    {
        var root = rewards.Box("Ticket", Place.Center(0, 260, 220, 270));
        (director.Type, director.Root, director.Player) = (ItemCategory.PuzzlePass, root, AddAppearance(root));
        var gift = director.Gift = root.Box("Gift", Place.Center(0, 0, 220, 270)).Add<UIStoreGift>();
        (director.GiftRect, gift.enableTickeCount) = (gift.Owner.RectTransform, true);
        gift.ticketRoot = gift.Owner.Box("Card", Place.Fill());
        gift.puzzleTicket = gift.ticketRoot.PuzzleTicket("Ticket", Place.Fill());
        gift.ticketCountText = gift.Owner.Plate("Count", Place.At(1, 1, 30, 10, 100, 52), "");
        gift.ticketCountRoot = gift.ticketCountText.Transform.Parent!.Owner;
        director.PuzzleButton = TicketFlight.AddButton(rewards, new Vector2(-380, -440));
        director.DistTarget = director.PuzzleButton.Owner.RectTransform;
        director.PuzzleButton.Owner.SetActive(false);
    }

    /// <summary>Long enough to see what it is.</summary>
    static SimpleTweenSequencePlayer AddAppearance(SceneObject reward)
    {
        var player = reward.Add<SimpleTweenSequencePlayer>();
        player.list = [Moves.Of("won", new TweenDataScale { Curve = Moves.Through((0, 0), (0.2f, 1.25f), (0.32f, 1), (0.9f, 1)) })];
        player.isPlayOnEnable = false;
        return player;
    }
}
