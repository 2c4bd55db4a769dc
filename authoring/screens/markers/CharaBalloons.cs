using System.Numerics;
using Engine;
using Engine.UI;
using Mewkin2;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What floats over the characters' heads.</summary>
sealed class CharaBalloons : IContent
{
    static readonly Color[] Dots = [Style.Go.Top, Style.Mark, Style.Calm.Top];

    public void Declare(ContentList list)
    {
        list.BuiltIn(UITextBalloon.AssetPath, () => Template.From(MakeText()));
        list.BuiltIn(UIChatIcon.AssetPath, () => Template.From(MakeChat()));
    }

    /// <summary>Grows upwards, away from the tail.</summary>
    static Place OnTail(float width, float height) => new(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0), new Vector2(0, 8), new Vector2(width, height));

    static SceneObject MakeText()
    {
        var top = Kit.New("TextBalloon", Place.Center(0, 0, 0, 0));
        var balloon = top.Add<UITextBalloon>();
        balloon.CanvasGroup = top.Add<CanvasGroup>();
        var paper = top.Surface("Balloon", OnTail(240, 104), "balloon");
        paper.TouchTarget = false;
        balloon.Paper = paper.Rect;
        var row = paper.Owner.Add<HorizontalLayout>();
        (row.Padding, row.ControlWidth, row.ControlHeight) = (new(44, 24, 44, 34), true, true);
        var fit = paper.Owner.Add<SizeFitter>();
        (fit.Horizontal, fit.Vertical) = (FitMode.Preferred, FitMode.Preferred);
        top.Picture("Tail", Place.Center(0, 14, 58, 44), Skins.Get("balloon-tail"));
        balloon.Label = paper.Owner.Text("Text", Place.Fill(), "", Style.Body.Centered() with { Overflow = Engine.Text.TextOverflow.Show });
        return top;
    }

    /// <summary>Three dots that don't keep still.</summary>
    static SceneObject MakeChat()
    {
        var top = Kit.New("ChatIcon", Place.Center(0, 0, 0, 0));
        var icon = top.Add<UIChatIcon>();
        icon.CanvasGroup = top.Add<CanvasGroup>();
        var paper = top.Surface("Balloon", OnTail(168, 120), "balloon").Owner;
        icon.Paper = paper.RectTransform;
        paper.Add<Button>().Calls(icon.OnClick);
        top.Picture("Tail", Place.Center(0, 14, 58, 44), Skins.Get("balloon-tail"));
        for (var i = 0; i < 3; i++)
            paper.Picture($"Dot{i}", Place.Center(i * 32 - 32, 2, 22, 22), Skins.Get("disc"), Dots[i]).Owner.Add<SimpleTweenSequencePlayer>().list = [Moves.Bob(12, 0.7f + i * 0.08f)];
        return top;
    }
}
