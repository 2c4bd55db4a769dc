/*
 * Shows one effect at a time on the same island. Each show calls Island first and then changes one
 * thing: a material, the base values for the whole picture, or the camera's bloom. That order
 * matters, since several of them look up the camera or a figure that must already exist in the
 * world.
 */
using System.Numerics;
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
        Page.Dress(veil, Page.Skin("panel"));
        veil.Color = Color.White.WithAlpha(0.35f);
        // The veil gets a material of its own, so that the depth set on it stays with this image.
        veil.Material = new Material("Canvas");
        veil.Material.Set("_Depth", 1f);
        Page.Write("Text", veil.Transform, "ひとやすみ", 64, Page.Ink);
    }

    [Show("effect-spotlight")]
    static void SpotlightOnCat()
    {
        Island();
        Effects.Base = new EffectValues { Darkness = 0.6f };
        // Takes the first Animator found in the world and marks the renderers under its owner, so
        // that this one figure stands out from the darkness.
        foreach (var renderer in World.Current.Find<Animator>()!.Owner.FindAll<Renderer>())
            renderer.Spotlit = true;
    }

    /// <summary>From the left: in front of everything, glowing, and with a flat shadow in place of the sun's.</summary>
    [Show("effect-materials")]
    static void ShadersOfModels()
    {
        Island();
        var front = MewkinShow.Add(0, new Vector3(-4.6f, 1, 4.6f), 180);
        var glowing = MewkinShow.Add(2, new Vector3(-0.7f, 0.45f, -7), 180);
        var flat = MewkinShow.Add(0, new Vector3(1.2f, 0.5f, -7), 180);
        foreach (var renderer in front.FindAll<Renderer>())
            foreach (var material in renderer.Materials)
                material!.Set("_MostTop", 1f);
        foreach (var renderer in glowing.FindAll<Renderer>())
            foreach (var material in renderer.Materials)
                material!.Set("_RimColor", Color.Hex("#FFF1A0"));
        foreach (var renderer in flat.FindAll<SkinnedMeshRenderer>())
        {
            // The ordinary shadow is switched off, as the figure would otherwise have two.
            renderer.CastsShadow = false;
            // Keeps the present materials and adds the shadow as the last one, which is why the
            // next line finds it at ^1. The plane is laid through the figure's own position, so
            // its height is 0.5.
            renderer.SetMaterials([.. renderer.Materials, new Material("FlattenShadow")]);
            renderer.Materials[^1]!.Set("_PlanePosition", new Vector4(flat.Transform.Position, 0));
        }
    }

    [Show("effect-tilt-shift")]
    static void SmallModel()
    {
        Island();
        // Replaces the base values as a whole; what isn't named here falls back to its default.
        Effects.Base = new EffectValues { TiltShift = 1, Saturation = 1.15f, Warmth = 0.2f };
    }

    [Show("effect-bloom")]
    static void BloomPulse()
    {
        Island();
        Camera.Main!.Bloom = new BloomConfig { Weight = 1 };
    }

    /// <summary>
    /// The canvas is returned for the show that lays an image over the world; the others ignore it.
    /// </summary>
    static Canvas Island()
    {
        IslandShow.Build();
        return SceneObject.Rect("Canvas").Add<Canvas>();
    }
}
