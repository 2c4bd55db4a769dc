using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Authoring.Screens;

/// <summary>
/// The parts of which screens are put together, in one look. Each is added below an object of a draft; what it gives
/// back can be adjusted further.
/// </summary>
public static partial class Kit
{
    /// <summary>The top of a new template.</summary>
    public static SceneObject New(string name, Place? place = null)
    {
        var top = SceneObject.DraftRect(name);
        (place ?? Place.Fill()).Apply(top.RectTransform);
        return top;
    }

    /// <summary>Makes a new template the canvas of its own screens.</summary>
    public static void Canvas(this SceneObject top, int order)
    {
        var canvas = top.Add<Canvas>();
        (canvas.Order, canvas.WideShare) = (order, Style.WideShare);
    }

    public static SceneObject Box(this SceneObject parent, string name, Place place)
    {
        var box = SceneObject.Rect(name, parent.Transform);
        place.Apply(box.RectTransform);
        return box;
    }

    public static Image Picture(this SceneObject parent, string name, Place place, Sprite? sprite, Color? color = null)
    {
        var image = parent.Box(name, place).Add<Image>();
        (image.Sprite, image.Color, image.TouchTarget) = (sprite, color ?? Color.White, false);
        return image;
    }

    /// <summary>A surface from <see cref="Skins"/> that keeps its corners at every size.</summary>
    public static Image Surface(this SceneObject parent, string name, Place place, string skin)
    {
        var image = parent.Picture(name, place, Skins.Get(skin));
        (image.Kind, image.TouchTarget) = (ImageKind.Sliced, true);
        return image;
    }

    public static Label Text(this SceneObject parent, string name, Place place, string text, TextStyle style, Color? color = null)
    {
        var label = parent.Box(name, place).Add<Label>();
        (label.Text, label.Style, label.Color, label.TouchTarget) = (text, style, color ?? Style.Ink, false);
        return label;
    }

    /// <summary>
    /// Fixed words, in the label of this object or below it. Screens come with the program and texts from the server: one that is
    /// corrected there takes the place of what the screen was made with. Not for a label that the screen's code writes.
    /// </summary>
    public static T Says<T>(this T part, Enum id) where T : Component
    {
        var replacer = part.Owner.Find<Label>(inactive: true)!.Owner.Add<TextReplacer>();
        (replacer.category, replacer.key) = (Enum.Parse<Category>(id.GetType().Name["TextId".Length..]), Convert.ToInt32(id));
        replacer.Get<Label>()!.Text = ContentBuild.Get<TextSet>(
            TextSetLoader.CreatePath(Language.Japanese, replacer.category)).Get(replacer.key)!;
        return part;
    }

    /// <summary>For the few large words that are a feast: white at the top, golden below.</summary>
    public static Label Festive(this Label label)
    {
        var gradient = label.Owner.Add<TextGradient>();
        (gradient.TopColor, gradient.BottomColor) = (Color.White, Style.Coin);
        return label;
    }

    /// <summary>Lets the whole object arrive and leave by authored motions.</summary>
    public static UITransitionTweenAnimation Transition(this SceneObject owner, TweenDataSequence show, TweenDataSequence hide)
    {
        var transition = owner.Add<UITransitionTweenAnimation>();
        (transition.showAnimation, transition.hideAnimation) = (show, hide);
        return transition;
    }

    /// <summary>The way of dialogs and balloons.</summary>
    public static UITransitionTweenAnimation PopTransition(this SceneObject owner)
        => owner.Transition(CommonMoves.Get(CommonMoves.PopIn), CommonMoves.Get(CommonMoves.PopOut));

    public static TweenTargetTag Tag(this SceneObject owner, string tag)
    {
        var mark = owner.Add<TweenTargetTag>();
        mark.tagName = tag;
        return mark;
    }
}
