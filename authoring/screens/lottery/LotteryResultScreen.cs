/*
 * Builds the screen on which drawn balls arrive and open. Make lays out the touch area for the
 * drum, the dimmed background, a frame with three shelves, and the buttons to draw again, close or
 * skip. Shelf fills its rows through MakeCell, which gives a cell its ball, its item and a player
 * with four sequences. Those sequences find their targets by the tags Ball and Item, and are
 * chosen by their index in the player's list.
 */
using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Behind it the drum turns; then the balls come onto their shelf, and open.</summary>
sealed class LotteryResultScreen : IContent
{
    /// <summary>
    /// MakeCell tags the parts with these, and Fall and Burst aim at them. A part without its tag
    /// would be left out of the movement.
    /// </summary>
    const string Ball = "ball", Item = "item";
    const float CellWidth = 226, CellHeight = 288;

    // Sequences of each cell.
    const int Come = 0, Open = 1, OpenGold = 2, OpenRainbow = 3;

    public void Declare(ContentList list) => list.Screen<UILotteryResult>(UILotteryResult.AssetPath, Make);

    static void Make(SceneObject top, UILotteryResult result)
    {
        var touch = top.Box("Touch", Place.Fill());
        touch.Add<TouchArea>();
        result.uiTapEventDetection = touch.Add<UILotteryTapEventDetection>();
        result.instruction = top.Box(
            "Instruction",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0, 230), new Vector2(780, 150)));
        result.instruction.Balloon("Words", Place.Fill(), "ハンドルを みぎまわりに まわすニャ！", null);
        // It reaches 4 beyond each edge, so that no bright seam shows at the border. As a touch
        // target it also catches what would go to things behind it.
        var dim = top.Picture("Dim", Place.Fill(-4, -4, -4, -4), null, Style.Dim);
        dim.TouchTarget = true;
        result.backBG = dim.Owner.Add<CanvasGroup>();

        var frame = top.Box("Frame", Place.Center(0, 30, 1000, 1180));
        // Above the buttons.
        frame.Add<WideWindowScale>().overhang = 300;
        var wide = frame.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, 90);
        result.frameCanvasGroup = frame.Add<CanvasGroup>();
        // The pop belongs to this inner box, while the canvas group and the placing for wide
        // windows stay on the frame, so they don't work on the same object.
        var life = frame.Box("Life", Place.Fill());
        result.transition = life.PopTransition();
        var panel = life.Panel("Panel", Place.Fill());
        panel.Ribbon("Title", Place.At(0.5f, 1, 0, 66, 700, 148), "あたったもの");
        // The rows add up to 5, 10 and 11 cells. The widest row takes 4 * 226 + 3 * 12 = 940 of
        // the 1000 there are, and three rows take 3 * 288 + 2 * 24 = 912 in height.
        result.itemLinkIcon5Root = Shelf(panel, "Few", 3, 2);
        result.itemLinkIcon6_10Root = Shelf(panel, "Some", 4, 3, 3);
        result.itemLinkIcon11Root = Shelf(panel, "All", 4, 4, 3);

        // One that stands alone stands in the middle.
        var buttons = top.Box("Buttons", Place.At(0.5f, 0, 0, 60, 1000, 220));
        var row = buttons.Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (50, new Vector2(0.5f, 0));
        result.executeButtonRoot = buttons.Box("Again", Place.Center(0, 0, 320, 220));
        // Both fields hold the same object, so switching one off hides the other as well.
        result.restartButtonsRoot = result.executeButtonRoot;
        // The box has no layout of its own, so all four buttons lie on the same spot in its
        // middle. They start switched off, and two shown together would cover each other.
        LotteryTopScreen.AddDrawButtons(result.executeButtonRoot, 312);
        result.finishButtonRoot = buttons.Box("Finish", Place.Center(0, 0, 340, 140));
        result.finishButtonRoot.Button("Close", Place.Fill(0, 8, 0, 8), Style.No, "とじる").Calls(result.OnPressedClose);
        // The area fills the screen and calls the same handler as the button made after it, so a
        // tap nearly anywhere skips. While it is active it lies over the buttons made before it.
        result.skipAreaObject = top.Box("SkipArea", Place.Fill());
        result.skipAreaObject.Add<TouchArea>();
        result.skipAreaObject.Add<Button>().Calls(result.OnPressedSkip);
        result.skipButtonObject = top.Button("Skip", Place.At(1, 1, -Style.Margin, -48, 260, 108), Style.Calm, "スキップ")
            .Calls(result.OnPressedSkip).Owner;
    }

    /// <summary>Rows of so many cells each.</summary>
    static SceneObject Shelf(SceneObject panel, string name, params int[] rows)
    {
        var shelf = panel.Box(name, Place.Fill(0, 30, 0, 96));
        // Fewer than there is room for stand in the middle.
        var lines = shelf.Add<VerticalLayout>();
        (lines.Spacing, lines.Align) = (24, new Vector2(0.5f));
        for (var i = 0; i < rows.Length; i++)
        {
            var row = shelf.Box($"Row{i}", Place.Center(0, 0, 1000, CellHeight));
            var line = row.Add<HorizontalLayout>();
            (line.Spacing, line.Align) = (12, new Vector2(0.5f));
            for (var cell = 0; cell < rows[i]; cell++)
                MakeCell(row, Place.Center(0, 0, CellWidth, CellHeight));
        }
        // All three shelves start hidden; one of them has to be switched on for its cells to be
        // seen.
        shelf.SetActive(false);
        return shelf;
    }

    static void MakeCell(SceneObject shelf, Place place)
    {
        var owner = shelf.Box("Prize", place);
        var cell = owner.Add<UILotteryResultItem>();
        owner.Add<TouchArea>();
        owner.Add<Button>().Calls(cell.OnClick);
        // Shine, item picture and ball share this place, so the ball opens exactly where the item
        // appears. Only the ball's size differs, 170 instead of 190.
        var picture = Place.At(0.5f, 1, 0, 0, 190, 190);
        var shine = owner.Box("Shine", picture);
        // The three kinds arrive alike, by Come, and differ in the sequence that opens them. The
        // normal one has no shine and leaves its waiting time at the default.
        cell.normalAnimationData = new() { LotteryGroupId = 1, TargetShowDataIndex = Come, TargetPlayDataIndex = Open };
        cell.goldAnimationData = new()
        {
            LotteryGroupId = 2,
            TargetShowDataIndex = Come,
            TargetPlayDataIndex = OpenGold,
            NextPlayAnimationTime = 0.6f,
            Shine = Glow("Gold", Style.Coin),
        };
        cell.rainbowAnimationData = new()
        {
            LotteryGroupId = 3,
            TargetShowDataIndex = Come,
            TargetPlayDataIndex = OpenRainbow,
            NextPlayAnimationTime = 1f,
            Shine = Glow("Rainbow", Style.Mark),
        };
        cell.itemRoot = owner.Box("Item", Place.Fill());
        cell.itemRoot.Tag(Item);
        cell.lotteryItems = cell.itemRoot.PrizePicture("Picture", picture);
        cell.nameText = cell.itemRoot.Text(
            "Name", Place.Bottom(0, 88), "", Style.Small.Centered() with { Weight = FontWeight.Bold, Place = TextPlace.Top });
        // Plate gives back something inside the badge, so its parent is the object to show or
        // hide.
        cell.newBadge = cell.itemRoot.Plate("New", Place.At(0, 1, -4, 8, 100, 40), "NEW", Style.Mark).Transform.Parent!.Owner;
        cell.ballImage = owner.LoadedPicture("Ball", picture with { Size = new Vector2(170, 170) });
        cell.ballIconRoot = cell.ballImage.Owner;
        cell.ballIconRoot.Tag(Ball);
        cell.AnimationPlayer = owner.Add<SimpleTweenSequencePlayer>();
        // The order must match Come, Open, OpenGold and OpenRainbow. In Burst the wait sets the
        // pace: with 0.5 the ball swells to 1.12 at 0.15 s, shrinks to 0.94 at 0.3 s, reaches 1.3
        // at 0.5 s and is gone at 0.6 s, while the item grows from 0.5 s and rests at 0.8 s. The
        // ball's end, wait + 0.1, equals NextPlayAnimationTime for gold (0.6) and rainbow (1), so
        // change them together.
        cell.AnimationPlayer.list = [Fall(), Burst("open", 0.12f), Burst("open-gold", 0.5f), Burst("open-rainbow", 0.9f)];
        cell.AnimationPlayer.isPlayOnEnable = false;

        // The glow reaches 34 beyond the picture on each side, 258 across in all, and so spills
        // over the cell's 226.
        SceneObject Glow(string name, Color color)
            => shine.Picture(name, Place.Fill(-34, -34, -34, -34), Skins.Get("disc"), color.WithAlpha(0.45f)).Owner;
    }

    /// <summary>
    /// Pairs are time and value. The ball starts 420 up, lands at 0.24 s, bounces up to 40 and
    /// rests at 0.44 s; just after landing it shrinks to 0.9, which gives the blow some weight.
    /// </summary>
    static TweenDataSequence Fall() => Moves.Of("ball-comes",
        new TweenDataMove { TargetTag = Ball, TargetAxis = Axis.Y, Curve = Moves.Through((0, 420), (0.24f, 0), (0.34f, 40), (0.44f, 0)) },
        new TweenDataScale { TargetTag = Ball, Curve = Moves.Through((0, 0.6f), (0.24f, 1), (0.28f, 0.9f), (0.4f, 1)) });

    /// <summary>It swells and shivers for a while, and gives way to what is in it.</summary>
    static TweenDataSequence Burst(string name, float wait) => Moves.Of(name,
        new TweenDataScale
        {
            TargetTag = Ball,
            Curve = Moves.Through((0, 1), (wait * 0.3f, 1.12f), (wait * 0.6f, 0.94f), (wait, 1.3f), (wait + 0.1f, 0)),
        },
        new TweenDataScale { TargetTag = Item, Curve = Moves.Through((0, 0), (wait, 0), (wait + 0.18f, 1.16f), (wait + 0.3f, 1)) });
}
