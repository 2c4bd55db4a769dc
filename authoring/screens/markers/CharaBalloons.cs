using Engine;
using Engine.UI;
using Mewkin2;

namespace Authoring.Screens;

/// <summary>What floats over the characters' heads.</summary>
sealed class CharaBalloons : IContent
{
    public void Declare(ContentList list) => list.BuiltIn(UITextBalloon.AssetPath, () => Template.From(MakeText()));

    static SceneObject MakeText()
    {
        var top = Kit.New("TextBalloon", Place.Center(0, 0, 0, 0));
        var balloon = top.Add<UITextBalloon>();
        balloon.CanvasGroup = top.Add<CanvasGroup>();
        balloon.CanvasGroup.BlocksTouches = false;
        var paper = top.Surface("Balloon", Place.Center(0, 78, 240, 104), "balloon");
        paper.TouchTarget = false;
        var row = paper.Owner.Add<HorizontalLayout>();
        (row.Padding, row.ControlWidth, row.ControlHeight) = (new(44, 24, 44, 34), true, true);
        var fit = paper.Owner.Add<SizeFitter>();
        (fit.Horizontal, fit.Vertical) = (FitMode.Preferred, FitMode.Preferred);
        top.Picture("Tail", Place.Center(0, 14, 58, 44), Skins.Get("balloon-tail"));
        balloon.Label = paper.Owner.Text("Text", Place.Fill(), "", Style.Body.Centered() with { Overflow = Engine.Text.TextOverflow.Show });
        return top;
    }
}
