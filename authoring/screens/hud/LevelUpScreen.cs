/*
 * Builds the tree that UILevelUp works on and fills that component's fields with its parts.
 * Declare hands Make to the list; Make lets MakeRewards add the sheet of gifts, then has Page add
 * one sheet for news and one for plain information. The three sheets go through Arrival, whose
 * player the screen keeps as the dialog and which doesn't start by itself. Tweens find their
 * objects by tag, so the words given to Tag and TargetTag have to agree.
 */
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>A new level: a ribbon, the number on its disc, and the gifts below.</summary>
sealed class LevelUpScreen : IContent
{
    public void Declare(ContentList list) => list.Screen<UILevelUp>(UILevelUp.AssetPath, Make);

    static void Make(SceneObject top, UILevelUp screen)
    {
        top.Box("Touch", Place.Fill()).Add<TouchArea>();
        top.Add<Button>().Calls(screen.OnTapToClose);
        // A point without size at the same height, 330, as the Head box in MakeRewards, so that
        // what is hung here is centred on that group. Move one and the other has to follow.
        screen.effectBGParent = top.Box("Glory", Place.Center(0, 330, 0, 0)).RectTransform;
        MakeRewards(top, screen);
        screen.shopDialog = Page(top, "News", 720, out var news);
        var line = news.Box("What", Place.At(0.5f, 1, 0, -110, 780, 260)).Add<HorizontalLayout>();
        (line.Align, line.Spacing) = (new Vector2(0.5f), 28);
        screen.popup2Thumbnail = line.Owner.ThingIcon<UIThumbnailBase>("Thing", Place.Center(0, 0, 260, 260));
        screen.popup2Customers = line.Owner.Picture("Customers", Place.Center(0, 0, 220, 220), Icons.Get("store")).Owner;
        screen.popup2Count = line.Owner.Text(
            "Count", Place.Center(0, 0, 260, 200), "", (Style.Title with { Size = 130 }).Outlined(Color.White, 10), Style.Mark);
        screen.popup2Name = news.Text("Name", Place.Top(376, 90, 64), "", Style.Small.Centered() with { Size = 28 }, Style.Faint);
        screen.popup2Message = news.Text("Message", Place.Bottom(50, 190, 64), "", Style.Body.Centered() with { Size = 40 });
        screen.infoDialog = Page(top, "Info", 560, out var info);
        info.Picture("Cat", Place.At(0.5f, 1, 0, -90, 190, 190), Icons.Get("cat-happy"));
        screen.infoMessage = info.Text("Message", Place.Bottom(60, 220, 64), "", Style.Body.Centered() with { Size = 40 });
        // It bobs within a place of its own, which wide windows move up.
        screen.tapHint = top.Box("Tap", Place.Center(0, -690, 700, 60));
        var wide = screen.tapHint.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, 90);
        var hint = screen.tapHint.Text(
            "Text", Place.Fill(), "タップして つぎへ", (Style.Body.Centered() with { Wrap = false }).Outlined(Style.Calm.Edge),
            Style.OnDark);
        // The play-on-enable setting is left alone here, unlike in Arrival: no field keeps this
        // player, so the screen has no handle to start it by.
        hint.Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(12, 1f)];
    }

    /// <summary>A sheet that pops in; taps go through it to the screen.</summary>
    static SimpleTweenSequencePlayer Page(SceneObject top, string name, float height, out SceneObject panel)
    {
        var page = top.Box(name, Place.Fill());
        panel = page.Panel("Panel", Place.Center(0, -60, 888, height), "おしらせ");
        panel.Tag("panel");
        return Arrival(page, "panel", "arrive");
    }

    static SimpleTweenSequencePlayer Arrival(SceneObject page, string target, string name, params AbstractTweenData[] more)
    {
        var player = page.Add<SimpleTweenSequencePlayer>();
        player.isPlayOnEnable = false;
        // The sheet grows from 0.6 to 1.06 at 0.18 and settles at 1 by 0.3, while the fade is done
        // at 0.12, so the overshoot is seen at full strength. Page passes nothing in more, and the
        // spread then adds nothing.
        player.list = [Moves.Of(name, [
            new TweenDataScale { TargetTag = target, Curve = Moves.Through((0, 0.6f), (0.18f, 1.06f), (0.3f, 1f)) },
            new TweenDataFade { TargetTag = target, Curve = Curve.Linear(0, 0, 0.12f, 1) }, .. more,
        ])];
        return player;
    }

    static void MakeRewards(SceneObject top, UILevelUp screen)
    {
        var page = top.Box("Rewards", Place.Fill());
        var room = page.Box("Room", Place.Center(0, -200, 936, 820));
        var wide = room.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, 56);
        var panel = room.Panel("Panel", Place.Top(0, 820));
        panel.Tag("panel");
        screen.rewardImageParent = panel.RectTransform;
        screen.title = panel.Text("Title", Place.Top(150, 100, 150), "", Style.Body.Centered() with { Size = 40 });
        screen.areaIcon = panel.Picture("Island", Place.At(0, 1, 32, -146, 108, 108), null);
        screen.areaIcon.KeepAspect = true;
        screen.rewardItemGridLayoutGroup = panel.Box("Gifts", Place.Fill(36, 24, 36, 256)).Add<GridLayout>();
        // Four cells take 4 × 204 + 3 × 8 = 840 of the 864 across. Two lines need 2 × 300 + 12 =
        // 612, but the panel leaves 820 - 24 - 256 = 540; at the scale of 0.88 set below they come
        // to about 539 and just fit.
        screen.rewardItemGridLayoutGroup.CellSize = new Vector2(204, 300);
        screen.rewardItemGridLayoutGroup.Spacing = new Vector2(8, 12);
        screen.rewardItemGridLayoutGroup.Align = new Vector2(0.5f);
        // Four in a line, and two lines.
        screen.twoLineItemScale = 0.88f;
        // Hung on the panel and not in the grid, so the template takes up no cell.
        screen.rewardTemplate = MakeReward(panel);

        // The disc comes down onto the ribbon like a stamp.
        var head = page.Box("Head", Place.Center(0, 330, 900, 420));
        var disc = head.Picture("Disc", Place.Center(0, 60, 330, 330), Skins.Get("level"));
        disc.Owner.Tag("disc");
        screen.levelText = disc.Owner.Text(
            "Level", Place.Fill(40, 46, 40, 36), "1", (Style.Title with { Size = 150, Wrap = false }).Outlined(Style.Leaf, 12),
            Style.OnDark).Festive();
        // Ribbon returns its label, so the way leads up to the label's parent. Tagging that parent
        // makes the band and its words grow together.
        var ribbon = head.Ribbon(
            "Ribbon", Place.Center(0, -120, 860, 150),
            TextIdFacilityAndExpedition.Facility_LevelUp_Popup_Title.Word()).Owner.Transform.Parent!.Owner;
        ribbon.Tag("ribbon");
        // The order in time makes the stamp: the ribbon is at rest by 0.34, and the disc, fading
        // in from 0.2 at more than twice its size, is pressed to 0.88 at 0.42 and rests at 0.62.
        // The level number is the disc's child and moves with it.
        screen.rewardDialog = Arrival(page, "panel", "celebrate",
            new TweenDataScale { TargetTag = "disc", Curve = Moves.Through((0.2f, 2.2f), (0.42f, 0.88f), (0.52f, 1.08f), (0.62f, 1f)) },
            new TweenDataFade { TargetTag = "disc", Curve = Curve.Linear(0.2f, 0, 0.34f, 1) },
            new TweenDataScale { TargetTag = "ribbon", Curve = Moves.Through((0.05f, 0.2f), (0.24f, 1.08f), (0.34f, 1f)) });
    }

    /// <summary>
    /// Three layers share the work: the owner keeps the cell's size, the touch area and the button,
    /// the body carries the CanvasGroup, and the thing is what pops. The pop therefore changes
    /// neither the grid nor the area that can be touched.
    /// </summary>
    static UILevelUpReward MakeReward(SceneObject panel)
    {
        var owner = panel.Box("Gift", Place.Center(0, 0, 204, 300));
        var reward = owner.Add<UILevelUpReward>();
        var body = owner.Box("Body", Place.Center(0, 0, 204, 300));
        reward.canvasGroup = body.Add<CanvasGroup>();
        var thing = body.Box("Thing", Place.Fill());
        thing.Tag("thing");
        // The thumbnail and the place icon have the same spot and size, so if both were shown one
        // would cover the other. The shop and ship marks share a corner likewise, and start
        // switched off.
        reward.thumbnail = thing.Reward("Reward", Place.At(0.5f, 1, 0, -8, 176, 176));
        reward.placeIcon = thing.FramedIcon("Place", Place.At(0.5f, 1, 0, -8, 176, 176));
        reward.shopMark = thing.Picture("Shop", Place.At(1, 1, 4, 8, 84, 84), Icons.Get("shop")).Owner;
        reward.shopMark.SetActive(false);
        reward.shipMark = thing.Picture("Ship", Place.At(1, 1, 4, 8, 84, 84), Icons.Get("ship")).Owner;
        reward.shipMark.SetActive(false);
        owner.Add<TouchArea>();
        owner.Add<Button>().Calls(reward.OnClick);
        reward.amountText = thing.Text(
            "Amount", Place.At(0.5f, 1, 0, -146, 190, 48), "",
            (Style.Number with { Size = 38 }).Outlined(Color.White).Centered());
        reward.nameText = thing.Text(
            "Name", Place.Bottom(16, 84, 6), "", Style.Small.Centered() with { Size = 26, Weight = Engine.Text.FontWeight.Bold });
        reward.player = owner.Add<SimpleTweenSequencePlayer>();
        (reward.player.list, reward.player.isPlayOnEnable) = ([Moves.PopIn("thing")], false);
        owner.SetActive(false);
        return reward;
    }
}
