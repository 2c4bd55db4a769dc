using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using Engine.UI;

namespace App.Shows;

/// <summary>The effects that lie over the world and the interface, one a show.</summary>
static class EffectsShow
{
    [Show("effect-blur")]
    static void BlurBeneathScreen()
    {
        var canvas = Island();
        var veil = Page.Box<Image>("Veil", canvas.Transform, new Vector2(0.5f), Vector2.Zero, new Vector2(900, 900));
        Page.Dress(veil, Paintbox.Panel("#FFF6E0", "#F0DDB8"));
        veil.Color = Color.White.WithAlpha(0.35f);
        veil.Material = new Material("Canvas");
        veil.Material.Set("_Depth", 1f);
        Page.Write("Text", veil.Transform, "ひとやすみ", 64, Page.Ink);
    }

    [Show("effect-spotlight")]
    static void SpotlightOnCat()
    {
        Island();
        Effects.Base = new EffectValues { Darkness = 0.6f };
        foreach (var renderer in World.Current.Find<Animator>()!.Owner.FindAll<Renderer>())
            renderer.Spotlit = true;
    }

    [Show("effect-tilt-shift")]
    static void SmallModel()
    {
        Island();
        Effects.Base = new EffectValues { TiltShift = 1, Saturation = 1.15f, Warmth = 0.2f };
    }

    [Show("effect-bloom")]
    static void BloomPulse()
    {
        Island();
        Camera.Main!.Bloom = new Bloom { Weight = 1 };
    }

    static Canvas Island()
    {
        IslandShow.Build();
        return SceneObject.Rect("Canvas").Add<Canvas>();
    }
}
