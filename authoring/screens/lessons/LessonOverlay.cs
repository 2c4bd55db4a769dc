using Authoring.Behaviours.Lessons;
using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What lessons lay over the game: a cover with a hole, arrows around it, a paw that shows gestures, and words.</summary>
sealed class LessonOverlay : IContent
{
    /// <summary>From the hole to the tip of an arrow.</summary>
    const float Gap = 14;

    const string Ring = "ui/kit/ring";

    static readonly (string Speaker, string Icon)[] Faces =
        [
            (Teaching.Kinako, "cat-happy"),
            (Teaching.Mitarashi, "calico"),
            (Teaching.Carpenter, "carpenter"),
            (Teaching.Clerk, "clerk"),
            (Teaching.Mayor, "mayor"),
        ];

    public void Declare(ContentList list)
    {
        list.Screen<TutorialUI>(TutorialUI.AssetPath, Make);
        list.BuiltIn(TutorialUI.MultiArrowResourcePath, static () => Template.From(MakeArrow()));
        list.BuiltIn(Ring, static () => Painter.Draw(120, 120, static canvas =>
        {
            canvas.Stroke("M60 10 A50 50 0 1 1 59.9 10 Z", Style.Coin.WithAlpha(0.55f), 18);
            canvas.Stroke("M60 10 A50 50 0 1 1 59.9 10 Z", Color.White, 7);
        }, new Vector4(59)));
    }

    static void Make(SceneObject top, TutorialUI screen)
    {
        screen.fade = top.Picture("Cover", Place.Fill(-4, -4, -4, -4), null, Color.Clear);
        screen.button = screen.fade.Owner.Add<Button>().Calls(screen.OnClick);
        (screen.button.PressedTint, screen.button.DisabledTint) = (Color.White, Color.White);

        var hole = top.Box("Hole", Place.Center(0, 0, 200, 200));
        screen.unmaskRect = hole.Add<TargetRectFitter>();
        screen.unmask =
        [
            .. new[] { MaskShape.Rectangle, MaskShape.Circle, MaskShape.Sprite }.Select(shape => MakeHole(hole, shape, screen.fade)),
        ];
        screen.shine = MakeShine(hole);
        var press = hole.Box("Press", Place.Fill());
        press.Add<TouchArea>();
        screen.scrollSpotlightButton = press.Add<Button>();
        screen.arrowParent = hole.Box("Arrows", Place.Fill());
        screen.arrows = AddArrows(screen.arrowParent);

        screen.multiArrowRoot = top.Box("MoreArrows", Place.Center(0, 0, 0, 0)).Transform;
        screen.effectRoot = top.Box("Effects", Place.Center(0, 0, 0, 0)).Transform;
        screen.movableArrowRect = top.Box("Paw", Place.Center(0, 0, 0, 0)).RectTransform;
        screen.movableArrowRect.Owner.Picture(
            "Picture", new Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0.86f), default, new Vector2(190, 230)),
            Skins.Get("guiding-paw"));
        // In wide windows, what they speak of is in the middle or at the right, and needs more room than they do.
        var words = top.Box("Words", Place.At(0.5f, 0, 0, 0, 1060, 0));
        var wide = words.Add<WideWindowPlace>();
        (wide.wideAnchor, wide.widePosition, wide.wideScale) = (0, Style.Gap, 0.8f);
        screen.normalMessageWindow = TalkTop.MakeMessage(words);
        screen.npcMessageWindow = TalkTop.MakeMessage(words);
        // Beside the name, where no button of the main screen lies behind.
        screen.faces = Array.ConvertAll(Faces, face =>
        {
            var picture = screen.npcMessageWindow.Owner.Picture(face.Icon, Place.At(0, 1, 430, 146, 170, 170), Icons.Get(face.Icon)).Owner;
            picture.Transform.SetAsFirstSibling();
            picture.SetActive(false);
            return new TutorialUI.Face { Speaker = face.Speaker, Picture = picture };
        });
        foreach (var window in new[] { screen.normalMessageWindow, screen.npcMessageWindow })
        {
            // As large as the buttons of the main screen, which would look out from behind.
            (window.rectTransform.AnchoredPosition, window.rectTransform.SizeDelta) = (new Vector2(0, 16), new Vector2(1060, 404));
            window.Owner.SetActive(false);
        }
    }

    static Mask MakeHole(SceneObject hole, MaskShape shape, Graphic cover)
    {
        var mask = hole.Box($"{shape}", Place.Fill()).Add<Mask>();
        mask.Shape = shape;
        mask.CornerRadius = 36;
        mask.Inverse = true;
        mask.CutsOnly = cover;
        return mask;
    }

    /// <summary>Around what is to be touched.</summary>
    static SceneObject MakeShine(SceneObject hole)
    {
        var ring = hole.Picture("Shine", Place.Fill(-20, -20, -20, -20), ContentBuild.Get<Sprite>(Ring));
        ring.Kind = ImageKind.Sliced;
        var pulse = Moves.Of("pulse", new TweenDataScale { Curve = Moves.Through((0, 1), (0.35f, 1.07f), (0.9f, 1)) });
        pulse.IsLoop = true;
        ring.Owner.Add<SimpleTweenSequencePlayer>().list = [pulse];
        ring.Owner.SetActive(false);
        return ring.Owner;
    }

    static SceneObject MakeArrow()
    {
        var top = Kit.New("TutorialArrow", Place.Center(0, 0, 0, 0));
        var arrow = top.Add<TutorialUIArrow>();
        arrow.targetRectFitter = top.Add<TargetRectFitter>();
        arrow.arrows = AddArrows(top.Box("Arrows", Place.Fill()));
        return top;
    }

    /// <summary>Each on the side from which it points at the middle.</summary>
    static TutorialArrowSet AddArrows(SceneObject parent)
    {
        var set = parent.Add<TutorialArrowSet>();
        set.arrowUp = Add("Up", 0.5f, 0, 180);
        set.arrowDown = Add("Down", 0.5f, 1, 0);
        set.arrowLeft = Add("Left", 1, 0.5f, -90);
        set.arrowRight = Add("Right", 0, 0.5f, 90);
        return set;

        RectTransform Add(string name, float across, float up, float degrees)
        {
            var (anchor, away) = (new Vector2(across, up), new Vector2(across - 0.5f, up - 0.5f) * 2 * Gap);
            var arrow = parent.Box(name, new Place(anchor, anchor, new Vector2(0.5f), away, default));
            var body = arrow.Box("Body", Place.Center(0, 0, 0, 0));
            body.Transform.LocalEuler = new Vector3(0, 0, degrees);
            var picture = body.Picture(
                "Picture", new Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0), default, new Vector2(140, 160)),
                Skins.Get("pointer"));
            picture.Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(22, 0.8f)];
            arrow.SetActive(false);
            return arrow.RectTransform;
        }
    }
}
