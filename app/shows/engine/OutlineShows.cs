/*
 * Draws a table of twelve outlined icons and, below it, a particle effect whose coins get an
 * outline too. The icons share one small ramp texture, made here pixel by pixel, and differ in the
 * distance of the line and in their place on that ramp. The effect is started last, when its
 * renderer and outline are attached.
 */
using System.Numerics;
using Engine.Particles;
using Engine.Rendering;
using Engine.UI;

namespace App.Shows;

/// <summary>Soft lines around pictures: images of the interface, and the pictures of an effect.</summary>
static class OutlineShows
{
    [Show("outlines")]
    static void Build()
    {
        LocalContent.Mount();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        Page.Dress(Page.Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), Vector2.Zero, new Vector2(980, 1500)), Page.Skin("panel"));
        var ramp = Ramp();
        // Icons run along x from -330 to 330, distances down y from 480 to 0. RampTime goes 0,
        // 0.5, 1 with the three distances, one value for each row of the ramp.
        foreach (var (i, icon) in ((string[])["coin", "shop", "puzzle", "build"]).Index())
            foreach (var (j, distance) in ((float[])[0.2f, 0.45f, 0.9f]).Index())
            {
                var image = Page.Box<Image>(
                    icon, canvas.Transform, new Vector2(0.5f), new Vector2(-330 + i * 220, 480 - j * 240), new Vector2(130));
                image.Sprite = Page.Icon(icon);
                var outline = image.Owner.Add<SDFOutline>();
                (outline.m_Distance, outline.m_RampTex, outline.RampTime) = (distance, ramp, j / 2f);
            }
        var stars = SceneObject.Rect("Stars", canvas.Transform).Add<ParticleSystem>();
        stars.Transform.LocalPosition = new Vector3(0, -420, 0);
        stars.Emitter = new Emitter
        {
            Rate = 5, Lifetime = 3, Size = 110, Speed = 90, Sprites = [Page.Icon("coin")],
        };
        stars.Owner.Add<ParticleRenderer>();
        var around = stars.Owner.Add<ParticleSDFOutline>();
        around.m_Distance = 0.15f;
        stars.Play();
    }

    /// <summary>Three lines: white, sunny, and one that fades from pink to nothing.</summary>
    static Texture Ramp()
    {
        const int length = 32;
        var pixels = new byte[length * 3 * 4];
        // Four bytes a pixel, row after row: row 1 starts at byte 32 × 4 = 128. Row 0 is the pink
        // one, and its alpha falls from 1 to 1/32 at the last pixel.
        for (var x = 0; x < length; x++)
            foreach (var (row, color) in ((Color[])[
                Color.Hex("#FF5C8A").WithAlpha(1f - x / (float)length), Color.Hex("#FFC93C"), Color.White,
            ]).Index())
                BitConverter.TryWriteBytes(pixels.AsSpan((row * length + x) * 4), color.Packed());
        return new Texture(length, 3, pixels) { Name = "ramp" };
    }
}
