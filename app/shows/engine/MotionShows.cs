/*
 * Three endless demos on a sky-coloured canvas. In the first, six cards come and go: their
 * transitions are built once, then a component walks the list of them again and again. In the
 * second, one routine throws cats and hands the motions of each to another routine, which removes
 * the cat at the end. The third has no loop of its own: a sideways list answers the finger through
 * callbacks that all its cells share.
 */
using System.Collections;
using System.Numerics;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.AnimationCommandParam;
using Vorneth.CanvasUIExtension;
using Vorneth.CanvasUIExtension.Scroll;
using static App.Shows.Page;
using Ease = Vorneth.CanvasUIExtension.Ease;

namespace App.Shows;

/// <summary>How things come, go and fly: each motion plays again and again.</summary>
static class MotionShows
{
    static Transform OpenPage()
    {
        LocalContent.Mount();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        var sky = SceneObject.Rect("Sky", canvas.Transform).Add<Image>();
        sky.Rect.Stretch();
        sky.Color = Color.Hex("#BFE8F5");
        return canvas.Transform;
    }

    static Sprite Cat => Icon("cat");

    /// <summary>
    /// The text is also the object's name. The cat's centre sits 30 above the middle, so the text's
    /// upper edge is pulled down by 170 to stay under the picture.
    /// </summary>
    static SceneObject Card(Transform page, Vector2 at, string text)
    {
        var card = Box<Image>(text, page, new Vector2(0.5f), at, new Vector2(460, 300));
        Dress(card, Skin("panel"));
        Box<Image>("Cat", card.Transform, new Vector2(0.5f), new Vector2(0, 30), new Vector2(120)).Sprite = Cat;
        Write("Text", card.Transform, text, 32, Ink).Rect.OffsetMax = new Vector2(0, -170);
        return card.Owner;
    }

    [Show("transitions")]
    static void Transitions()
    {
        var page = OpenPage();
        var looper = page.Owner.Add<Looper>();
        looper.Add(() =>
        {
            var card = Card(page, new Vector2(-250, 520), "すうっと でる");
            var fade = page.Owner.Add<UITransitionAlphaFade>();
            fade.m_CanvasGroup = card.Add<CanvasGroup>();
            return fade;
        });
        // The column follows from x, and its sign also picks the row: 250 gives the place (250,
        // 520) beside the fading card, -250 gives (-250, 160) one row lower.
        foreach (var (ease, x, text) in new[] { (Ease.Type.OutBack, 250, "ぽんっと でる"), (Ease.Type.OutElastic, -250, "びよーんと でる") })
            looper.Add(() =>
            {
                var card = Card(page, new Vector2(x, x > 0 ? 520 : 160), text);
                var scale = card.Add<UITransitionScale>();
                scale.m_TargetRect = card.RectTransform;
                scale.m_EaseType = ease;
                scale.m_ShowDuration = ease == Ease.Type.OutElastic ? 0.8f : 0.3f;
                return scale;
            });
        // The offset is where a card starts, measured from its resting place: 900 in x brings it
        // from the side, 1400 in y from above, -1200 from below.
        foreach (var (ease, offset, at, text) in new[]
        {
            (Ease.Type.OutBack, new Vector3(900, 0, 0), new Vector2(250, 160), "よこから くる"),
            (Ease.Type.OutBounce, new Vector3(0, 1400, 0), new Vector2(-250, -200), "うえから おちる"),
            (Ease.Type.OutCubic, new Vector3(0, -1200, 0), new Vector2(250, -200), "したから のぼる"),
        })
            looper.Add(() =>
            {
                var card = Card(page, at, text);
                var move = card.Add<UITransitionMoveImmediate>();
                move.m_TargetList = [new() { m_Rect = card.RectTransform, m_Offset = offset }];
                move.m_ShowEaseType = ease;
                move.m_HideEaseType = Ease.Type.InCubic;
                move.m_ShowDuration = ease == Ease.Type.OutBounce ? 0.7f : 0.35f;
                return move;
            });
    }

    /// <summary>Shows and hides all of them in turn for ever.</summary>
    sealed class Looper : Component
    {
        readonly List<UITransitionBase> transitions = [];

        /// <summary>
        /// Runs the function at once, so the card exists when this returns. The order of the calls
        /// is the order in which the cards appear and leave.
        /// </summary>
        public void Add(Func<UITransitionBase> make) => transitions.Add(make());

        protected override void OnStart() => StartRoutine(Loop());

        /// <summary>
        /// Starts the transitions without waiting for their end, so they overlap as a wave. With
        /// six cards a round takes 6 × 0.08 + 1.4 + 6 × 0.04 + 0.6 = 2.72 seconds. The list must
        /// not grow once this runs, because a foreach over a changed List throws.
        /// </summary>
        IEnumerator Loop()
        {
            while (true)
            {
                foreach (var transition in transitions)
                {
                    StartRoutine(transition.ShowAndWait());
                    yield return new WaitSeconds(0.08f);
                }
                yield return new WaitSeconds(1.4f);
                foreach (var transition in transitions)
                {
                    StartRoutine(transition.HideAndWait());
                    yield return new WaitSeconds(0.04f);
                }
                yield return new WaitSeconds(0.6f);
            }
        }
    }

    [Show("flying-icons")]
    static void FlyingIcons()
    {
        var page = OpenPage();
        var controller = page.Owner.Add<AnimationCommandController>();
        controller.StartRoutine(Fly(controller, page));
    }

    /// <summary>
    /// Throws a new cat every quarter of a second without waiting for the last one. The move takes
    /// 1.1 seconds, and so does the scaling (0.3 + 0.4 + 0.4), so about five cats are in the air
    /// together.
    /// </summary>
    static IEnumerator Fly(AnimationCommandController controller, Transform page)
    {
        for (var i = 0; ; i++)
        {
            var icon = Box<Image>("Cat", page, new Vector2(0.5f), new Vector2(-300, -500), new Vector2(140));
            icon.Sprite = Cat;
            // Even cats swing out to the left and turn by 360 degrees, odd ones to the right and
            // by -360. The third control point halves this value: -250 or 350. The first one
            // repeats the place where the icon is made, so that it doesn't jump.
            var side = i % 2 == 0 ? -500 : 700;
            controller.StartRoutine(controller.ExecuteCommandsParallel(
            [
                new CommandMoveBezier
                {
                    TargetTrans = icon.Transform,
                    IsLocal = true,
                    ControlPositions = [new(-300, -500, 0), new(side, 100, 0), new(side / 2, 900, 0), new(360, 780, 0)],
                    MoveTime = 1.1f,
                },
                new CommandRotateEularCurve { TargetTrans = icon.Transform, EularCurveZ = Curve.Smooth(0, 0, 1.1f, side < 0 ? 360 : -360) },
                new CommandScaleRoundTrip
                {
                    TargetTrans = icon.Transform, ToScale = new Vector3(1.6f), GoTime = 0.3f, WaitTime = 0.4f, BackTime = 0.4f,
                },
            ], icon.Owner.Destroy));
            yield return new WaitSeconds(0.25f);
        }
    }

    [Show("pick-list")]
    static void PickList()
    {
        var page = OpenPage();
        var bar = Box<Image>("Bar", page, new Vector2(0.5f, 0), new Vector2(0, 170), new Vector2(1040, 320));
        Dress(bar, Skin("panel"));
        var view = Box<TouchArea>("List", bar.Transform, new Vector2(0.5f), default, new Vector2(960, 250));
        view.Owner.Add<RectClip>().Softness = new Vector2(32, 0);
        view.Owner.Add<HorizontalScrollViewLayoutHelper>().spacing = new Vector2(24, 0);
        var list = view.Owner.Add<ScrollView>();
        list.Vertical = false;
        list.Content = SceneObject.Rect("Content", view.Transform).RectTransform;
        // Anchored along the left edge at full height with its pivot there too, so the content
        // grows to the right from the start of the list.
        list.Content.AnchorMin = Vector2.Zero;
        list.Content.AnchorMax = new Vector2(0, 1);
        list.Content.Pivot = new Vector2(0, 0.5f);
        list.Content.SizeDelta = Vector2.Zero;
        // A pattern for the cells, handed to Build below. It is switched off so that it doesn't
        // show on the page itself.
        var cell = Box<Image>("Cell", page, new Vector2(0.5f), default, new Vector2(200, 220));
        Dress(cell, Skin("well"));
        Box<Image>("Icon", cell.Transform, new Vector2(0.5f), default, new Vector2(150)).Sprite = Cat;
        cell.Owner.Add<CatCell>();
        cell.Owner.SetActive(false);
        var hint = Write("Hint", page, "ねこを うえに ひっぱってみてニャ", 40, Ink);
        // One object serves all 30 entries. Dragged icons hang under the page, outside the clipped
        // list, or they would be cut off at its edge.
        var data = new UIPickListItemBase.Data
        {
            PickUpStartThreshold = 40,
            DraggedIconParent = page,
            OnDrop = dropped => dropped.ResetIcon(),
            OnPick = (_, _) => hint.Text = "つれていってニャ！",
            OnEndDrag = _ => hint.Text = "また こんどニャ",
        };
        list.Build(Enumerable.Repeat(data, 30), cell.Owner, 8);
    }

    sealed class CatCell : UIPickListItemBase
    {
        protected override SceneObject? DragTarget => icon;
        SceneObject? icon;
        protected override void OnCreate()
        {
            // Found before the base class sets itself up, so that DragTarget already has its
            // answer if it is asked for there.
            icon = Owner.FindByName("Icon");
            base.OnCreate();
        }

        /// <summary>
        /// Nothing to fill in from the data, as all cells show the same cat.
        /// </summary>
        protected override bool UpdateDataImpl(Data? data) => false;
    }
}
