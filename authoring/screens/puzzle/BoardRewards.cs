/*
 * Builds the corner that shows points and prizes, and the view with the task that a problem has in
 * the same area. Make fills normalRoot and problemRoot and returns, beside the component, their
 * two sheet buttons and two hidden shades, which BoardHeader puts into its own lists. The score,
 * the counters and the previews each have their own animation player. Moves reach their objects
 * through tags, so a tag and the target named in a move must agree.
 */
using Engine.Text;
using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Points and prizes so far; in a problem, the task.</summary>
static class BoardRewards
{
    const string Plus = "plus", Body = "counter";

    static readonly TextStyle Small = Style.Number with { Size = 36 };

    public static (CanvasUIPuzzleHeaderReward Reward, Button Won, Button Task, Image WonShade, Image TaskShade) Make(
        SceneObject owner, UIPuzzleBoardPlay screen)
    {
        var reward = owner.Add<CanvasUIPuzzleHeaderReward>();
        var normal = reward.normalRoot = owner.Box("Normal", Place.Fill());
        normal.Tag(Body);
        var wonButton = Sheet(normal, screen.OnClickRecipeList);
        reward.score = Score(normal);
        // In a box 600 wide the items run from 28 to 198 and from 206 to 376, and the coins from
        // 388 to 572, so a third item has no room in this row.
        reward.rewardItemList =
        [
            .. Enumerable.Range(0, 2).Select(i => Counter(normal, $"Item{i}", Place.At(0, 0, 28 + i * 178, 22, 170, 92))),
        ];
        reward.rewardCoin = Counter(normal, "Coins", Place.At(1, 0, -28, 22, 184, 92));
        reward.addScore = AddScore(normal);
        reward.addReward = AddReward(normal);
        // dark and bright below fade this image through its tag, so the tag and the CanvasGroup
        // belong on the same object.
        reward.fadeImage = Shade(normal, "Fade");
        reward.fadeImage.Owner.Tag("fade");
        reward.fadeImage.Owner.Add<CanvasGroup>();

        var task = reward.problemRoot = owner.Box("Problem", Place.Fill());
        var taskButton = Sheet(task, screen.OnClickRecipeList);
        reward.problemTextInsertIcon = task.IconText(
            "Task", Place.Top(22, 92, 46) with { Position = new(-22, -22) },
            Style.Body.Centered() with { Size = 32, Wrap = false });
        // Ends at 36 + 290 = 326, while the prize starts at 600 - 24 - 230 = 346.
        reward.problemLabelReward = task.Text("Label", Place.At(0, 0, 36, 24, 290, 84), "", Style.Body with { Wrap = false });
        reward.problemReward = Counter(task, "Prize", Place.At(1, 0, -24, 24, 230, 92));
        // The null holds position 1, so dark and bright stay at 2 and 3. The player sits on owner,
        // above both roots, but add scales normalRoot alone.
        reward.sequencePlayer = owner.Moving(
            Moves.Of("add", new TweenDataScale { TargetTag = Body, Curve = Moves.Through((0, 1), (0.07f, 1.1f), (0.2f, 1)) }), null,
            Moves.Of("dark", new TweenDataFade { TargetTag = "fade", Curve = Curve.Linear(0, 0, 0.2f, 1) }),
            Moves.Of("bright", new TweenDataFade { TargetTag = "fade", Curve = Curve.Linear(0, 1, 0.2f, 0) }));
        return (reward, wonButton, taskButton, Hidden(Shade(normal, "Shade")), Hidden(Shade(task, "Shade")));
    }

    static Button Sheet(SceneObject owner, Action onClick)
    {
        // Reaches 8 past the box on each side; Shade uses the same place and skin, and so covers
        // it exactly.
        var sheet = owner.Surface("Sheet", Place.Fill(-8, -8, -8, -8), "card");
        // The whole sheet is the button. White as the disabled tint leaves its colours alone, and
        // a separate shade is there to darken it.
        var button = sheet.Owner.Add<Button>().Heard().Calls(onClick);
        (button.PressedTint, button.DisabledTint) = (Style.Chosen, Color.White);
        var disc = owner.Picture("More", Place.At(1, 1, -14, -14, 48, 48), Skins.Get("disc"), Style.Calm.Bottom);
        disc.Owner.Picture("Sign", Place.Fill(4, 4, 4, 4), Icons.Get("info"), Style.OnDark);
        return button;
    }

    /// <summary>
    /// Not being a touch target, a shade lets taps through to the sheet's button.
    /// </summary>
    static Image Shade(SceneObject owner, string name)
    {
        var shade = owner.Surface(name, Place.Fill(-8, -8, -8, -8), "card");
        (shade.Color, shade.TouchTarget) = (Color.Black.WithAlpha(0.35f), false);
        return BoardScreen.Violet(shade);
    }

    /// <summary>
    /// Hands the same image back, so that hiding fits inside the tuple Make returns.
    /// </summary>
    static Image Hidden(Image image)
    {
        image.Owner.SetActive(false);
        return image;
    }

    static CanvasUIPuzzleHeaderScore Score(SceneObject parent)
    {
        var owner = parent.Box("Score", Place.At(0, 1, 28, -18, 330, 96));
        owner.Tag("score");
        var score = owner.Add<CanvasUIPuzzleHeaderScore>();
        owner.Picture("Star", Place.At(0, 0.5f, 0, 0, 76, 76), Icons.Get("star"));
        score.scoreText = owner.Text("Points", Place.Fill(88, 0, 0, 0), "0", Style.Number with { Size = 60, Align = TextAlign.Left });
        // Position 0 grows and position 1 shrinks; the second starts at the 1.06 where the first
        // ends, so playing them in turn shows no jump.
        score.animationPlayer = owner.Moving(Grow("score", 1, 1.06f), Grow("score", 1.06f, 1));
        return score;
    }

    /// <summary>
    /// The curve ends at the value of to and does not return, so a second Grow with the two values
    /// swapped is needed to undo it.
    /// </summary>
    static TweenDataSequence Grow(string tag, float from, float to)
        => Moves.Of("grow", new TweenDataScale { TargetTag = tag, Curve = Moves.Through((0, from), (0.1f, to)) });

    static CanvasUIPuzzleHeaderRewardItem Counter(SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        // The name doubles as the tag for the moves below, so counters need different names to
        // have different tags.
        owner.Tag(name);
        var counter = owner.Add<CanvasUIPuzzleHeaderRewardItem>();
        counter.icon = owner.Picture("Icon", Place.At(0, 0.5f, 0, 0, 84, 84), null);
        counter.icon.KeepAspect = true;
        counter.countText = owner.Text("Count", Place.Fill(90, 0, 0, 0), "0", Small with { Align = TextAlign.Left, Size = 42 });
        counter.animationPlayer = owner.Moving(Grow(name, 1, 1.12f), Grow(name, 1.12f, 1));
        return counter;
    }

    static CanvasUIPuzzleHeaderAddScore AddScore(SceneObject parent)
    {
        var (owner, player) = Preview(parent, "AddScore", Place.At(1, 1, -88, -26, 190, 76));
        var preview = owner.Add<CanvasUIPuzzleHeaderAddScore>();
        preview._animationPlayer = player;
        preview._score = owner.Text("Points", Place.Fill(16, 4, 20, 4), "", Small.Centered(), Style.OnDark);
        return preview;
    }

    static CanvasUIPuzzleHeaderAddReward AddReward(SceneObject parent)
    {
        var (owner, player) = Preview(parent, "AddReward", Place.At(0, 0, 204, 30, 176, 76));
        var preview = owner.Add<CanvasUIPuzzleHeaderAddReward>();
        preview._animationPlayer = player;
        preview._baseObject = owner.RectTransform;
        preview._icon = owner.Picture("Icon", Place.At(0, 0.5f, 14, 0, 68, 68), null);
        preview._count = owner.Text("Count", Place.Fill(84, 4, 20, 4), "", Small.Centered(), Style.OnDark);
        return preview;
    }

    /// <summary>
    /// Both previews use the tag Plus, but each gets its own player, with the way in at position 0
    /// and the way out at position 1. The box starts hidden.
    /// </summary>
    static (SceneObject Owner, SimpleTweenSequencePlayer Player) Preview(SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        owner.Tag(Plus);
        var ground = owner.Surface("Ground", Place.Fill(), "tag");
        (ground.Color, ground.TouchTarget) = (Style.Go.Bottom, false);
        owner.SetActive(false);
        return (owner, owner.Moving(Moves.PopIn(Plus), Moves.PopOut(Plus)));
    }

    /// <summary>Words around a picture.</summary>
    public static UITextInsertIcon IconText(this SceneObject parent, string name, Place place, TextStyle style, Color? color = null)
    {
        var owner = parent.Box(name, place);
        var text = owner.Add<UITextInsertIcon>();
        var row = text.layoutGroup = owner.Add<HorizontalLayout>();
        row.Spacing = 8;
        row.Align = new(0.5f);
        row.ControlWidth = true;
        row.ControlHeight = true;
        text.textLeft = owner.Text("Before", Place.Fill(), "", style, color);
        text.Icon = owner.LoadedPicture("Icon", Place.Center(0, 0, 64, 64));
        // The row controls the width and height of its children, so the 64 by 64 given to the
        // picture would not hold by itself; it is stated again as the preferred size.
        text.Icon.Owner.Add<LayoutElement>().Preferred = new(64, 64);
        text.textRight = owner.Text("After", Place.Fill(), "", style, color);
        return text;
    }
}
