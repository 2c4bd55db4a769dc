/*
 * Builds two markers for characters: a text balloon that fits its words, and a chat balloon with
 * three bobbing dots. MarkerLayer holds both methods in its table and calls them when it makes
 * templates. Each starts from MarkerLayer.Marker, hangs a paper over the same tail picture, and
 * hands the marker's component the parts it works with.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What floats over the characters' heads.</summary>
static class CharaBalloons
{
    /// <summary>
    /// MakeChat indexes this by its loop counter, so three dots need at least three colours here.
    /// </summary>
    static readonly Color[] Dots = [Style.Go.Top, Style.Mark, Style.Calm.Top];

    /// <summary>Grows upwards, away from the tail.</summary>
    static Place OnTail(float width, float height)
        => new(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0), new Vector2(0, 8), new Vector2(width, height));

    public static SceneObject MakeText()
    {
        var top = MarkerLayer.Marker<UITextBalloon>("TextBalloon");
        var balloon = top.Get<UITextBalloon>()!;
        var paper = top.Surface("Balloon", OnTail(240, 104), "balloon");
        paper.TouchTarget = false;
        balloon.paper = paper.Rect;
        var row = paper.Owner.Add<HorizontalLayout>();
        (row.Padding, row.ControlWidth, row.ControlHeight) = (new(44, 24, 44, 34), true, true);
        // The paper takes its size from the label plus the row's padding, so the 240 by 104 given
        // above is only where it starts.
        var fit = paper.Owner.Add<SizeFitter>();
        (fit.Horizontal, fit.Vertical) = (FitMode.Preferred, FitMode.Preferred);
        top.Picture("Tail", Place.Center(0, 14, 58, 44), Skins.Get("balloon-tail"));
        balloon.label = paper.Owner.Text("Text", Place.Fill(), "", Style.Body.Centered() with { Overflow = Engine.Text.TextOverflow.Show });
        return top;
    }

    /// <summary>Three dots that don't keep still.</summary>
    public static SceneObject MakeChat()
    {
        var top = MarkerLayer.Marker<UIChatIcon>("ChatIcon");
        var icon = top.Get<UIChatIcon>()!;
        var paper = top.Surface("Balloon", OnTail(168, 120), "balloon").Owner;
        icon.paper = paper.RectTransform;
        icon.button = paper.Add<Button>();
        top.Picture("Tail", Place.Center(0, 14, 58, 44), Skins.Get("balloon-tail"));
        // The dots sit at -32, 0 and 32, and Bob's second argument runs 0.70, 0.78, 0.86, so no
        // two move alike.
        for (var i = 0; i < 3; i++)
            paper.Picture(
                $"Dot{i}", Place.Center(i * 32 - 32, 2, 22, 22), Skins.Get("disc"),
                Dots[i]).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(12, 0.7f + i * 0.08f)];
        return top;
    }
}
