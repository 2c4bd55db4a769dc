using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;
using ItemMotion = Mewkin2.UIPuzzleCreateItemEffect.TweenAnimType;

namespace Authoring.Screens;

/// <summary>What pops up over the board, and where effects play.</summary>
static class BoardEffects
{
    const string Pop = "pop", Icon = "icon", Number = "number", Shade = "shade";
    const int Grades = 5;

    static readonly Place Point = Place.Center(0, 0, 0, 0);

    public static PuzzleEffectManager Make(SceneObject top)
    {
        var owner = top.Box("Effects", Place.Fill());
        var effects = owner.Add<PuzzleEffectManager>();
        SceneObject Root(string name) => owner.Box(name, Point);
        effects.poolRootObj = Root("Pool");
        effects.pieceRootObj = Root("Pieces");
        effects.allDeleteRootObj = Root("AllGone");
        effects.createItemRatingRootObj = [.. Enumerable.Range(0, Grades).Select(level => Root($"Rating{level}"))];
        effects.linkRatingRootObj = Root("Praise");
        effects.createCoinRootObj = Root("Coins");
        effects.createItemBackRootObj = RewardLights(owner);
        effects.createItemRootObj = Root("Items");
        effects.createItemTemplate = FlyingItem(effects.createItemRootObj);
        effects.poolForegroundRootObj = Root("Foreground");
        effects.linkCountRootObj = Root("LinkCounts");
        effects.linkCountTemplate = LinkCount(effects.linkCountRootObj);
        effects.gainRootObj = Root("Gains");
        effects.gainScoreTemplate = GainScore(effects.gainRootObj);
        effects.deleteCount = DeleteCount(owner);
        effects.addRewardCount = AddRewardCount(owner);
        effects.ratingConversion = Conversion(owner);
        effects.bgScrollEffect = Root("Racing").Add<UIPuzzleBGScrollEffect>();
        effects.tapBoardEffect = TapBoard(owner);
        effects.arrowRoot = Root("Arrow");
        effects.arrowRoot.Picture(
            "Picture", Place.Center(0, 0, 110, 110), Icons.Get("down"),
            Style.Mark).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(24, 0.6f)];
        effects.arrowRoot.SetActive(false);
        effects.roulette = BoardRoulette.Make(owner);
        effects.entryRootObj = Root("Entry");
        AddRewardShow(owner, effects);
        return effects;
    }

    /// <summary>Rewards that are shown all at once, in the middle.</summary>
    static void AddRewardShow(SceneObject owner, PuzzleEffectManager effects)
    {
        effects.createItemPointRootObj = owner.Box("RewardPlaces", Point);
        foreach (var (x, y) in ((float, float)[])[(0, 0), (-180, 160), (180, -160)])
            effects.createItemPointRootObj.Box($"Place{x}", Place.Center(x, y, 0, 0));
        effects.createItemSubPointRootObj = [.. Enumerable.Range(1, 3).Select(count =>
        {
            var points = owner.Box($"Places{count}", Point);
            for (var i = 0; i < count; i++)
                points.Box($"Place{i}", Place.Center((i - (count - 1) / 2f) * 240, 0, 0, 0));
            return points;
        })];
        effects.gainItemCountTemplate = GainCount(effects.gainRootObj);
        var icon = effects.headerRewardIconImageRootObj = owner.Box("HeaderIcon", Place.Center(0, 0, 84, 84));
        icon.Tag(Pop);
        icon.Moving(Moves.PopIn(Pop));
        effects.headerRewardIconImage = icon.Picture("Icon", Place.Fill(), null);
        icon.SetActive(false);
        var created = effects.createRewardCountObj = owner.Box("Created", Place.Center(0, 0, 300, 90));
        created.Tag(Pop);
        created.Moving(Moves.Hint(0.9f, Pop));
        effects.createRewardCountText = created.Text(
            "Count", Place.Fill(), "", (Style.Number with { Size = 64 }).Centered().Outlined(Style.Ink, 9), Style.OnDark);
        created.SetActive(false);
    }

    /// <summary>The board steps back while something is won, and the things that come lie before its shade.</summary>
    static SceneObject RewardLights(SceneObject parent)
    {
        var owner = parent.Box("RewardLights", Point);
        var shade = owner.Picture("Shade", Place.Center(0, 0, BoardScreen.BoardSize, BoardScreen.BoardSize), null, Style.Dim).Owner;
        shade.Tag(Shade);
        shade.SetActive(false);
        owner.Add<TweenAnimationPlayer>().sequenceData = Moves.Of("dim", new TweenDataFade
        {
            TargetTag = Shade,
            Curve = Moves.Through((0, 0), (0.15f, 0.6f), (0.7f, 0.6f), (0.95f, 0)),
        });
        return owner;
    }

    static UIPuzzleGainItemCount GainCount(SceneObject parent)
    {
        var owner = parent.Box("GainCount", Place.Center(0, -70, 300, 120));
        var count = owner.Add<UIPuzzleGainItemCount>();
        count.roots = [.. Enumerable.Range(0, Grades).Select(grade =>
        {
            var root = owner.Box($"Look{grade}", Place.Fill());
            var digits = root.Box("Digits", Place.Fill());
            digits.Tag(Number);
            var row = digits.Add<HorizontalLayout>();
            (row.Spacing, row.Align) = (-16, new Vector2(0.5f));
            for (var place = 0; place < 4; place++)
                digits.Picture($"Place{place}", Place.Center(0, 0, 60 + 8 * grade, 84 + 11 * grade), null);
            return new UIPuzzleGainItemCount.Look
            {
                root = root,
                digits = PuzzlePictures.Digits(isGold: grade > 1),
                player = digits.Moving(Moves.Hint(0.9f, Number)),
            };
        })];
        owner.SetActive(false);
        return count;
    }

    static UIPuzzleCreateItemEffect FlyingItem(SceneObject parent)
    {
        var owner = parent.Box("Item", Place.Center(0, 0, 104, 104));
        var item = owner.Add<UIPuzzleCreateItemEffect>();
        item.canvas = owner.Add<Canvas>();
        item.canvasGroup = owner.Add<CanvasGroup>();
        var body = owner.Box("Body", Place.Fill());
        body.Tag(Icon);
        item.outline = body.Picture("Outline", Place.Fill(-6, -6, -6, -6), null, Color.White.WithAlpha(0.75f));
        item.icon = body.Picture("Icon", Place.Fill(), null);
        item.animationPlayer = owner.Moving([.. Enum.GetValues<ItemMotion>().Select(Motion)]);
        return item;
    }

    /// <summary>Out of the piece and up; items of large groups jump higher, and then wait in the air.</summary>
    static TweenDataSequence Motion(ItemMotion motion)
    {
        AbstractTweenData[] tweens = motion switch
        {
            ItemMotion.RadialLv5Loop =>
            [
                new TweenDataMove { TargetTag = Icon, TargetAxis = Axis.Y, Curve = Moves.Through((0, 60), (0.3f, 72), (0.6f, 60)) },
            ],
            ItemMotion.HeaderMove => [new TweenDataScale { TargetTag = Icon, Curve = Moves.Through((0, 1), (0.4f, 0.7f)) }],
            ItemMotion.Delete => [new TweenDataScale { TargetTag = Icon, Curve = Moves.Through((0, 1), (0.05f, 1.2f), (0.1f, 1)) }],
            _ => [
                new TweenDataScale { TargetTag = Icon, Curve = Moves.Through((0, 0.4f), (0.12f, 1.15f), (0.22f, 1)) },
                new TweenDataMove
                {
                    TargetTag = Icon,
                    TargetAxis = Axis.Y,
                    Curve = Moves.Through((0, 0), (0.14f, 34 + 12 * (int)motion), (0.26f, 12 * (int)motion + 12)),
                },
            ],
        };
        var sequence = Moves.Of(motion.ToString(), tweens);
        sequence.IsLoop = motion == ItemMotion.RadialLv5Loop;
        return sequence;
    }

    static UIPuzzleLinkCount LinkCount(SceneObject parent)
    {
        var owner = parent.Box("LinkCount", Place.Center(0, 84, 220, 96));
        var body = Popping(owner);
        var count = owner.Add<UIPuzzleLinkCount>();
        count.rootObj = body.RectTransform;
        count.linkCount = body.Text(
            "Count", Place.Fill(0, 0, 84, 0), "", (Style.Number with { Size = 70 }).Outlined(Style.Ink, 10), Style.OnDark);
        count.linkText = body.Text("Text", Place.At(1, 0, 0, 14, 80, 50), "こ", Style.Body.Outlined(Style.Ink, 8), Style.OnDark);
        count.sequencePlayer = owner.Moving(Moves.Hint(0.9f, Pop), Moves.Hint(0.9f, Pop));
        return count;
    }

    static SceneObject Popping(SceneObject owner)
    {
        owner.SetActive(false);
        var body = owner.Box("Body", Place.Fill());
        body.Tag(Pop);
        return body;
    }

    static UIPuzzleGainScore GainScore(SceneObject parent)
    {
        var owner = parent.Box("Gain", Place.Center(0, 40, 300, 100));
        var body = Popping(owner);
        var gain = owner.Add<UIPuzzleGainScore>();
        gain.rootObj = body.RectTransform;
        gain.coinIcon = body.Coin("Coin", Place.At(0, 0.5f, 0, 0, 84, 84)).Owner;
        gain.scoreRoot = body.Box("Texts", Place.Fill(80, 0, 0, 0));
        gain.scoreRoot.Text(
            "Points", Place.Fill(), "", (Style.Number with { Size = 62 }).Centered().Outlined(Style.Go.Edge, 10),
            Color.Hex("#FFF0A8"));
        gain.sequencePlayer = owner.Moving(Moves.Hint(0.8f, Pop), Moves.Hint(0.9f, Pop), Moves.Hint(1f, Pop));
        return gain;
    }

    /// <summary>A number in one of its grades: larger and larger, and golden at last.</summary>
    static UIPuzzleImageCount Counter(SceneObject parent, int grade, float rise)
    {
        var owner = parent.Box($"Grade{grade}", Place.Center(0, rise, 460, 150));
        var count = owner.Add<UIPuzzleImageCount>();
        count.canvas = owner.Add<Canvas>();
        count.digits = [.. PuzzlePictures.Digits(isGold: grade > 1), .. grade == Grades - 1 ? PuzzlePictures.Digits(isGold: false) : []];
        var body = owner.Box("Digits", Place.Fill());
        body.Tag(Number);
        var row = body.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (-16, new Vector2(0.5f));
        count.countRoot = body.RectTransform;
        var height = 84 + 14 * grade;
        for (var place = 0; place < 4; place++)
            body.Picture($"Place{place}", Place.Center(0, 0, height * 0.72f, height), null);
        count.animationPlayer = owner.Moving(
            Moves.Of("better", new TweenDataScale { TargetTag = Number, Curve = Moves.Through((0, 1), (0.06f, 1.3f), (0.18f, 1)) }),
            Moves.Of("finish", new TweenDataScale
            {
                TargetTag = Number,
                Curve = Moves.Through((0, 1), (0.08f, 1.5f), (0.22f, 1.15f), (0.6f, 1.15f), (0.75f, 0)),
            }));
        return count;
    }

    static UIPuzzleDeleteImageCount DeleteCount(SceneObject parent)
    {
        var places = parent.Box("CountPlaces", Point);
        var owner = parent.Box("DeleteCount", Point);
        var count = owner.Add<UIPuzzleDeleteImageCount>();
        count.positionRoots =
        [
            places.Box("Small", Place.Center(0, 0, BoardScreen.BoardSize - 200, BoardScreen.BoardSize - 200)).RectTransform,
            places.Box("Large", Point).RectTransform,
        ];
        count.gradeRoots = [.. Enumerable.Range(0, Grades).Select(grade => Counter(owner, grade, 96))];
        return count;
    }

    static UIPuzzleAddRewardImageCount AddRewardCount(SceneObject parent)
    {
        var owner = parent.Box("AddRewardCount", Point);
        var count = owner.Add<UIPuzzleAddRewardImageCount>();
        count.gradeRoots = [.. Enumerable.Range(0, Grades).Select(grade => Counter(owner, grade, -120))];
        count.itemIconRoots = [.. count.gradeRoots.Select(static grade => grade.Owner.Box("Thing", Place.At(0, 0.5f, 0, 0, 92, 92)))];
        count.itemIconPlayer = [.. count.itemIconRoots.Select(static root =>
        {
            var icon = root.Picture("Icon", Place.Fill(), null);
            icon.Owner.Tag(Icon);
            return root.Moving(
                Moves.Of("hop", new TweenDataScale { TargetTag = Icon, Curve = Moves.Through((0, 1), (0.06f, 1.3f), (0.18f, 1)) }));
        })];
        count.getImageObjs = [.. count.gradeRoots.Select(static grade => grade.Owner.Text(
            "Got", Place.At(0.5f, 0, 0, -56, 300, 64), "ゲット！", Style.Title.Outlined(Style.Go.Edge, 9), Style.OnDark).Owner)];
        return count;
    }

    static UIPuzzleRatingConversion Conversion(SceneObject parent)
    {
        var owner = parent.Box("Conversion", Point);
        var conversion = owner.Add<UIPuzzleRatingConversion>();
        conversion.scaleImage = owner.Picture("Ring", Place.Center(0, 0, 10, 10), Skins.Get("disc"), Color.White.WithAlpha(0.4f)).Rect;
        var mask = owner.Box("Opening", Place.Center(0, 0, 10, 10));
        conversion.maskObj = mask.RectTransform;
        var back = owner.Box("Picture", Point);
        conversion.ratingBG = back.Add<UIPuzzleRatingConversionBG>();
        var hole = back.Box("Hole", Place.Center(0, 0, 10, 10)).Add<Mask>();
        (hole.Shape, hole.FiltersTouches) = (MaskShape.Circle, false);
        conversion.ratingBG.maskObj = hole.Rect;
        conversion.ratingBG.bgObjs = [back.Picture("Rays", Place.Center(0, 0, 1350, 2400), PuzzlePictures.Get("rays")).Rect];
        foreach (var part in (RectTransform[])[conversion.scaleImage, conversion.maskObj, hole.Rect, conversion.ratingBG.bgObjs[0]])
            part.Owner.SetActive(false);
        return conversion;
    }

    static UIPuzzleTapBoardEffect TapBoard(SceneObject parent)
    {
        var owner = parent.Box("TapHere", Place.Center(0, 0, BoardScreen.BoardSize, BoardScreen.BoardSize));
        owner.Tag("frame");
        owner.Add<CanvasGroup>();
        var tap = owner.Add<UIPuzzleTapBoardEffect>();
        tap.frameObjects = [.. new (string Text, Color Color)[]
        {
            ("まんなかを タップ！", Style.Coin),
            ("タップで もどす！", Style.Sea),
            ("これで いい？ もういちど タップ", Style.Mark),
        }.Select(look =>
        {
            var frame = owner.Box(look.Text, Place.Fill());
            foreach (var (name, place) in new[]
            {
                ("Top", Place.Top(0, 14)),
                ("Bottom", Place.Bottom(0, 14)),
                ("Left", new Place(Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f), default, new Vector2(14, 0))),
                ("Right", new Place(new Vector2(1, 0), Vector2.One, new Vector2(1, 0.5f), default, new Vector2(14, 0))),
            })
                frame.Picture(name, place, null, look.Color);
            frame.Text(
                "Text", Place.At(0.5f, 0, 0, 26, 900, 64), look.Text, Style.Title.Outlined(Style.Ink, 8) with { Size = 44 },
                Style.OnDark);
            frame.SetActive(false);
            return frame;
        })];
        tap.animationPlayer = owner.Moving(Blink("tap"), Blink("sure"));
        return tap;

        static TweenDataSequence Blink(string name)
        {
            var blink = Moves.Of(name, new TweenDataFade { TargetTag = "frame", Curve = Moves.Through((0, 1), (0.5f, 0.45f), (1, 1)) });
            blink.IsLoop = true;
            return blink;
        }
    }
}
