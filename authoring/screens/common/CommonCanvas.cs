using System.Numerics;
using Engine;
using Engine.Rendering;
using Engine.UI;
using Mewkin2;

namespace Authoring.Screens;

/// <summary>The canvas above everything, from the dialogs up to the shield.</summary>
sealed class CommonCanvas : IContent
{
    public const string Path = "Common/UI/CommonUI";

    public void Declare(ContentList list) => list.BuiltIn(Path, () => Template.From(Make()));

    static SceneObject Make()
    {
        var top = Kit.New("CommonUI");
        top.KeepAcrossScenes = true;
        top.Add<Canvas>().Order = 100;
        var common = top.Add<CommonUI>();

        // From back to front: clouds cover screens, but a dialog may ask above them.
        common.TransitionCloud = Clouds.Make(top);
        common.Tips = MakeTips(top);
        common.Fade = Cover<UIFade>(top, "Fade", Color.Hex("#FFFDF6"), out var fadeImage);
        common.Fade.fadeImage = fadeImage;
        common.Fade.fadeColor = fadeImage.Color;
        common.Stacker = top.Box("Stacker", Place.Fill()).Add<SystemGUIStacker>();
        common.Stacker.fader = Dim(common.Stacker.Owner);
        common.FrontUI = top.Box("Front", Place.Fill()).RectTransform;
        common.Shield = Cover<UIShield>(top, "Shield", Style.Dim, out var shieldImage);
        common.Shield.fillImage = shieldImage;
        return top;
    }

    static T Cover<T>(SceneObject top, string name, Color color, out Image image) where T : Component
    {
        var owner = top.Box(name, Place.Fill());
        image = owner.Picture("Image", Place.Fill(-4, -4, -4, -4), null, color);
        image.TouchTarget = true;
        return owner.Add<T>();
    }

    /// <summary>Dims what lies beneath a stacker's top screen.</summary>
    public static Graphic Dim(SceneObject stacker)
    {
        var dim = stacker.Picture("Dim", Place.Fill(-4, -4, -4, -4), null, Style.Dim);
        dim.TouchTarget = true;
        return dim;
    }

    static UITips MakeTips(SceneObject top)
    {
        var panel = top.Box("Tips", Place.Fill());
        var tips = panel.Add<UITips>();
        var root = panel.Box("Root", Place.Fill());
        tips.rootCanvasGroup = root.Add<CanvasGroup>();
        tips.rootCanvasGroup.Alpha = 0;
        tips.shadowImage = root.Picture("Shadow", Place.At(0.5f, 0, 0, 268, 260, 44), Skins.Get("disc"), Style.Shadow.WithAlpha(0.25f));
        var cat = root.Picture("Cat", Place.At(0.5f, 0, 0, 290, 240, 240), Icons.Get("cat"));
        var bob = cat.Owner.Add<UI.TweenAnimation.SimpleTweenSequencePlayer>();
        bob.list = [Moves.Bob(26, 0.9f)];
        root.Surface("Balloon", Place.At(0.5f, 0, 0, 96, 860, 170), "balloon").Owner
            .Text("Text", Place.Fill(56, 32, 56, 32), "くもの むこうは、いいてんき だニャ。", Style.Body.Centered());
        return tips;
    }
}
