/*
 * Builds what stands around the board and gathers it in one CanvasUIPuzzleHeader. Make lays out a
 * box for each corner, lets BoardBalloon, BoardRewards, BoardMenu and MakeHelpers build the parts,
 * and stores their components in the header's fields. The lists of buttons and shades and the
 * slide come last because they read what those calls made. Before Make runs, backdrop.headerMewkin
 * must be set and top must carry the puzzle's UIManager, since Make writes to both.
 */
using Authoring.Effects;
using Engine.UI;
using Mewkin2.Puzzle;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>What stands around the board, one group in each corner.</summary>
static class BoardHeader
{
    /// <summary>
    /// Helpers are 132 wide at steps of 146, so 14 stays free between them. HintDepth / HelperSize
    /// needs floats: 70 / 132 is about 0.53, but whole numbers would give 0.
    /// </summary>
    const float SkillStep = 146, HelperSize = 132, HintDepth = 70;

    /// <summary>
    /// The position of an icon is also the number its button passes to OnClickSkill, so reordering
    /// changes what a tap does. Three fit the 450 wide box, as the last ends at 2 * 146 + 132 =
    /// 424.
    /// </summary>
    static readonly string[] helperIcons = ["turn", "undo", "star"];

    public static CanvasUIPuzzleHeader Make(SceneObject top, UIPuzzleBoardPlay screen, UIPuzzleBG backdrop)
    {
        var owner = top.Box("Around", Place.Fill());
        var header = owner.Add<CanvasUIPuzzleHeader>();
        var words = owner.Box("Words", Place.At(0, 1, 0, 0, 10, 10));
        var won = owner.Box("Won", Place.At(1, 1, -Style.Gap, -Style.Gap, 600, 250));
        var helpers = owner.Box("Helpers", Place.At(0, 0, Style.Gap, 250, 450, 140));
        var buttons = owner.Box("Buttons", Place.At(1, 0, -Style.Gap, 250, 560, 140));

        header.mewkin = backdrop.headerMewkin;
        (header.mewkin.balloon, var wordShade) = BoardBalloon.Make(words);
        (header.reward, var wonButton, var taskButton, var wonShade, var taskShade) = BoardRewards.Make(won, screen);
        header.skill = MakeHelpers(helpers, screen);

        // The 148 keeps clear of the menu button, which is 124 wide at the same right margin, and
        // leaves 24 between.
        var auto = buttons.Button("Auto", Place.At(1, 0.5f, -148, 0, 300, 116), Style.Calm, "オート").Calls(screen.OnClickAutoPlay)
            .Marked(MarkerName.Puzzle_Game_Button_Auto);
        var retry = buttons.Button("Retry", Place.At(1, 0.5f, -148, 0, 400, 116), Style.Go, "").Calls(screen.OnClickRetry)
            .Marked(MarkerName.Puzzle_Game_Button_Retry);
        header.retryButton = RetryWords(retry);
        header.autoPlay = AutoSign(owner);
        header.blockObj = owner.Box("Block", Place.Center(0, 0, 0, 0));

        var front = BoardScreen.Shade(top, "FrontDark");
        UIManagerOf(top).frontMaskBGFade = front;
        header.etc = BoardMenu.Make(top, screen, out var giveUp);

        // Needs skill and etc filled in above. Of the menu's buttons, only the open button and
        // giveUp are listed.
        header.btnList =
        [
            auto, retry, .. header.skill.skillItems.Select(static slot => slot.bootButton), header.etc.openBtn, giveUp,
            wonButton, taskButton,
        ];
        // Buttons without this component are skipped, as the ?. then assigns nothing.
        foreach (var button in header.btnList)
            button.Get<UIButtonInteractableGroup>()?.shadowHue = new Color(0.3f, 0.25f, 0.62f);
        header.disableImageList = [wonShade, taskShade, wordShade, Blank(words)];
        // Upper groups get positive offsets and lower ones negative, so each moves towards its own
        // edge. The menu is built under top, not under owner, and joins through header.etc.
        header.rootTransition = Slide(owner, (won, 420), (words, 900), (helpers, -560), (buttons, -560), (header.etc.Owner, -560));
        return header;
    }

    static Mewkin2.Puzzle.UIManager UIManagerOf(SceneObject top) => top.Get<Mewkin2.Puzzle.UIManager>()!;

    /// <summary>
    /// Gives disableImageList an entry that darkens nothing even when switched on, having no size
    /// and full transparency.
    /// </summary>
    static Image Blank(SceneObject parent)
    {
        var image = parent.Picture("NoShade", Place.Center(0, 0, 0, 0), null, Color.White.WithAlpha(0));
        image.Owner.SetActive(false);
        return image;
    }

    /// <summary>
    /// Up becomes the vertical offset of each part's target. OutBack runs a little past the end
    /// position before it settles.
    /// </summary>
    static UITransitionMove Slide(SceneObject owner, params (SceneObject Part, float Up)[] parts)
    {
        var slide = owner.Add<UITransitionMove>();
        slide.m_TargetList = [.. parts.Select(
            static part => new UITransitionMove.Target { m_Rect = part.Part.RectTransform, m_Offset = new Vector3(0, part.Up, 0) })];
        (slide.m_ShowDuration, slide.m_ShowEaseType) = (0.4f, Vorneth.CanvasUIExtension.Ease.Type.OutBack);
        return slide;
    }

    static CanvasUIPuzzleHeaderSkill MakeHelpers(SceneObject owner, UIPuzzleBoardPlay screen)
    {
        var skill = owner.Add<CanvasUIPuzzleHeaderSkill>();
        // For index 1 the point lies at 146 + 66 = 212 across and 66 + 70 = 136 above the middle.
        // The pivot puts the box's top 70 below that point, so the box reaches from 66 down to
        // -66, centred in its row, and from 146 to 278 across.
        skill.skillItems = [.. helperIcons.Select((icon, index) =>
        {
            // Its own point lies so high that the hint, which comes up below that, stands on the button.
            var place = owner.Box($"Helper{index}", Place.At(
                0, 0.5f, index * SkillStep + HelperSize / 2, HelperSize / 2 + HintDepth, HelperSize,
                HelperSize) with { Pivot = new Vector2(0.5f, 1 + HintDepth / HelperSize) });
            var slot = place.Add<CanvasUIPuzzleHeaderSkillItem>();
            slot.effect = PieceEffects.Helping(place.Box("Shine", Place.Center(0, 0, 0, 0)));
            slot.bootButton = place.IconButton("Button", Place.Center(0, 0, 132, 124), Style.Off, Icons.Get(icon));
            slot.bootButton.Click.Bind(screen.OnClickSkill, index);
            slot.icon = slot.bootButton.Owner.FindByName("Icon")!.Get<Image>()!;
            // As pale after a move as before the first one, and in its own colours.
            var look = slot.bootButton.Get<UIButtonInteractableGroup>()!;
            look.disabledColor = SharedColors.Disabled;
            // Relies on slot.icon being set above: it drops the icon's entry and keeps the others.
            look.disabledLooks = [.. look.disabledLooks.Where(part => part.graphic != slot.icon)];
            slot.icon.Rect.SizeDelta = new Vector2(96, 96);
            slot.itemAmount = slot.bootButton.Owner.Plate("Amount", Place.At(1, 0, 6, -12, 62, 44), "0", Style.Sea);
            // Spans the whole helper box as a second button, for the hint. Its click is not bound
            // here; the slot only receives the button.
            var why = place.Box("Why", Place.Fill());
            why.Add<TouchArea>();
            slot.hintPopButton = why.Add<Button>();
            return slot;
        })];
        var count = skill.usableCountObj = owner.Box("Usable", Place.At(0, 1, -16, 56, 164, 52));
        count.Surface("Ground", Place.Fill(-8, -8, -8, -8), "balloon").TouchTarget = false;
        skill.usableCountText = count.Text("Text", Place.Fill(8, 4, 8, 4), "", Style.Small.Centered());
        return skill;
    }

    /// <summary>
    /// The button needs a Face child with a Text inside it, as both are looked up by name and used
    /// without a null check.
    /// </summary>
    public static CanvasUIPuzzleHeaderRetryButton RetryWords(Button button)
    {
        var face = button.Owner.FindByName("Face")!;
        var words = button.Owner.Add<CanvasUIPuzzleHeaderRetryButton>();
        words.textRetry = face.FindByName("Text")!.Get<Label>()!;
        // Narrowed by 220 and then shifted left by 70, the label keeps 110 - 70 = 40 free on the
        // left and 110 + 70 = 180 on the right, where the count takes 24 + 150 = 174.
        words.textRetry.Rect.SizeDelta = new Vector2(-220, 0);
        words.textRetry.Rect.AnchoredPosition = new Vector2(-70, 0);
        words.normalRoot = face.Box("Left", Place.At(1, 0.5f, -24, 0, 150, 72));
        words.textCount = words.normalRoot.Text("Count", Place.Fill(), "", Style.Small.Centered().Outlined(Style.Go.Edge, 5), Style.OnDark);
        words.rubyRoot = face.Box("Ruby", Place.At(1, 0.5f, -24, 0, 150, 72));
        words.rubyRoot.Picture("Icon", Place.At(0, 0.5f, 8, 0, 64, 64), Icons.Get("ruby"));
        words.textRubyCount = words.rubyRoot.Text(
            "Count", Place.Fill(76, 0, 8, 0), "", Style.Number.Outlined(Style.Go.Edge, 5), Style.OnDark);
        return words;
    }

    static CanvasUIPuzzleHeaderAutoPlay AutoSign(SceneObject owner)
    {
        var sign = owner.Box("AutoPlay", Place.At(0.5f, 0, 0, 60, 760, 140));
        // There the board reaches further down.
        var wide = sign.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.wideRise) = (0.5f, -52);
        var auto = sign.Add<CanvasUIPuzzleHeaderAutoPlay>();
        sign.Tag("auto");
        sign.Ribbon("Ribbon", Place.Fill(), "オートで あそんでいます");
        // The loop ends at the scale it starts from, 1, so it can repeat without a jump.
        auto._animationPlayer = sign.Moving(
            Moves.PopIn("auto"),
            Moves.PopOut("auto"),
            Moves.Of("loop", new TweenDataScale { TargetTag = "auto", Curve = Moves.Through((0, 1), (0.5f, 1.04f), (1, 1)) }));
        sign.SetActive(false);
        return auto;
    }
}
