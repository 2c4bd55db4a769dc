/*
 * Makes the moving props of a house at work: chimney smoke, steam, a glow, growing cloth and a
 * running belt. Each builder puts its objects under the given transform, sets up a component that
 * plays the effect and returns it, so that the caller can drive it. Smoke and steam are particles;
 * the others are flat sheets from Sheet with pictures computed here. Cloth and belt both go
 * through Scroll, which moves a repeating picture over a sheet that stays still.
 */
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Effects;
using Engine.Particles;
using Engine.Rendering;

namespace Authoring.Models.Houses;

// What smokes, steams, glows and runs while there is work.
static partial class HouseInsides
{
    /// <summary>Puffs of felt, while somebody works and nobody looks in.</summary>
    static FacilityOutOnlyEffect Light(Transform house, Vector3 at)
    {
        // Two objects: the chimney carries the component that is returned, and its child the
        // particles. Steam below needs only one object for both.
        var chimney = new SceneObject("chimney", house);
        chimney.Transform.LocalPosition = at;
        var smoke = new SceneObject("smoke", chimney.Transform);
        var puffs = smoke.Add<ParticleSystem>();
        (puffs.Loop, puffs.LeavesBehind, puffs.Emitter) = (true, true, new Emitter
        {
            Sprites = Effect.Paper("puff"), Rate = 1.1f, Colors = [Color.White, Palette.Cream], Lifetime = (2.2f, 3f),
            Speed = (0.5f, 0.7f), Shape = EmitterShape.Cone(8), Force = new(0.12f, 0.1f, 0),
            Size = (0.34f, 0.55f), Angle = (0, 360), Spin = (-25, 25), SizeOverLife = Over.Grow, AlphaOverLife = Over.Fade,
        });
        smoke.Add<ParticleRenderer>();
        var prop = chimney.Add<FacilityOutOnlyEffect>();
        prop.Effect = smoke.Add<ParticleEffect>();
        return prop;
    }

    /// <summary>From the pot, the kettle or the oven, for whoever looks in.</summary>
    static PlayableLoopEffect Steam(Transform stage, Vector3 at)
    {
        var steam = new SceneObject("steam", stage);
        steam.Transform.LocalPosition = at;
        var puffs = steam.Add<ParticleSystem>();
        (puffs.Loop, puffs.Emitter) = (true, new Emitter
        {
            Sprites = Effect.Paper("puff"), Rate = 2.2f, Colors = [Color.White.WithAlpha(0.8f)], Lifetime = (1, 1.5f),
            Speed = (0.1f, 0.2f), Force = new(0.03f, 0.3f, 0), Size = (0.1f, 0.18f), Angle = (0, 360),
            SizeOverLife = Over.Grow, AlphaOverLife = Over.Breathe,
        });
        steam.Add<ParticleRenderer>();
        var prop = steam.Add<PlayableLoopEffect>();
        prop.Effect = steam.Add<ParticleEffect>();
        return prop;
    }

    /// <summary>Comes up with the work, and dies down after it.</summary>
    static PlayableMaterialFade Glow(Transform stage, Vector3 at, float size)
    {
        // Embers fades out through its alpha, hence the clear material. The glow casts no shadow,
        // as a flat square would show itself by one.
        var ember = Workshop.Add("glow", Sheet(new(size)), Workshop.Printed("mat_glow", Embers(), clear: true), stage, far: false);
        (ember.Transform.LocalPosition, ember.CastsShadow) = (at, false);
        var fade = ember.Owner.Add<PlayableMaterialFade>();
        (fade.startDuration, fade.endDuration) = (2.5f, 4);
        return fade;
    }

    /// <param name="times">How often the picture repeats from its top to its bottom.</param>
    static Mesh Sheet(Vector2 size, float times = 1)
    {
        // Corners run from lower right over upper right and upper left to lower left,
        // counterclockwise seen from +z, where the normals point. The second texture coordinate
        // goes from 0 at the bottom to times at the top, so values above 1 need a picture that
        // wraps.
        var half = size / 2;
        var sheet = new Mesh
        {
            Name = "sheet",
            Positions = [new(half.X, -half.Y, 0), new(half.X, half.Y, 0), new(-half.X, half.Y, 0), new(-half.X, -half.Y, 0)],
            Uvs = [new(0, 0), new(0, times), new(1, times), new(1, 0)],
            Normals = [.. Enumerable.Repeat(Vector3.UnitZ, 4)], Triangles = [0, 1, 2, 0, 2, 3],
        };
        sheet.Changed();
        return sheet;
    }

    /// <summary>Soft at its edge.</summary>
    static Texture Embers()
    {
        const int size = 32;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            // Distance from the middle, measured from pixel centres, as a share of the radius of
            // 16: about 0.04 at the innermost pixels and 1.37 in the corners. The divisions of
            // integers are meant, as i / size is the row.
            var far = new Vector2(i % size - size / 2 + 0.5f, i / size - size / 2 + 0.5f).Length() / (size / 2);
            // Clamping makes the corners fully clear and keeps Pow from a negative base, which
            // would give NaN. The power of 0.7 holds the glow up for longer: halfway out, alpha is
            // 156 rather than 127. The innermost pixels come to 255, 235, 146 with alpha 247.
            var (heat, alpha) = (Math.Clamp(1 - far, 0, 1), (byte)(255 * MathF.Pow(Math.Clamp(1 - far, 0, 1), 0.7f)));
            pixels[i * 4] = 255;
            pixels[i * 4 + 1] = (byte)(130 + 110 * heat);
            pixels[i * 4 + 2] = (byte)(60 + 90 * heat);
            pixels[i * 4 + 3] = alpha;
        }
        return new Texture(size, size, pixels) { Name = "embers" };
    }

    /// <summary>What grows out of the needles goes down and down.</summary>
    static PlayableMaterialUVScroll Unroll(Transform stage, Craft.Cloth cloth)
    {
        // Height over width as the number of repeats makes one repeat as tall as the cloth is
        // wide, so a cloth twice as high as wide shows two. The width must not be zero. Only the
        // cloth sets isBootFromAI; Roll leaves it alone.
        var woven = Scroll(stage, "cloth", cloth.Size, cloth.Size.Y / cloth.Size.X, Stripes(cloth.Colors), new(0, 0.3f));
        (woven.Transform.LocalPosition, woven.isBootFromAI) = (cloth.At, true);
        return woven;
    }

    /// <summary>As fast as what lies on it.</summary>
    static PlayableMaterialUVScroll Roll(Transform stage, ProductLine line)
    {
        // step is the length of one repeat, a dark and a light stripe together. Dividing the
        // line's speed by it turns distance into repeats: a speed of 0.06 scrolls half a repeat in
        // the same time.
        const float width = 0.22f, step = 0.12f;
        // Only the two ends count, so the belt is straight whatever lies between them, and Way
        // must not be empty. The belt is 0.1 longer than their distance, 0.05 at each end; with
        // ends 1.1 apart it has 1.2 / 0.12 = 10 repeats.
        var (from, to) = (line.Way[0], line.Way[^1]);
        var belt = Scroll(
            stage, "belt", new(width, Vector3.Distance(from, to) + 0.1f), (Vector3.Distance(from, to) + 0.1f) / step,
            Stripes([Color.Hex("#6E6257"), Color.Hex("#8A7C6E")]), new(0, -line.Speed / step));
        // Raised by a hair, so that it does not flicker against a surface at the same height.
        belt.Transform.LocalPosition = Vector3.Lerp(from, to, 0.5f) + new Vector3(0, 0.004f, 0);
        // The -90 lays the upright sheet flat. The other angle is 0 for a line along +z and -90
        // for one along +x; height does not enter it, so both ends should be equally high.
        belt.Transform.LocalEuler = new Vector3(-90, 0, MathF.Atan2(from.X - to.X, to.Z - from.Z) * 180 / MathF.PI);
        return belt;
    }

    static PlayableMaterialUVScroll Scroll(Transform stage, string name, Vector2 size, float times, Texture picture, Vector2 speed)
    {
        var surface = Workshop.Printed($"mat_{name}", picture);
        // Scale one and no offset: the repeats come from the sheet's own coordinates, and a scale
        // here would multiply them.
        surface.SetTextureArea("_MainTex", Vector2.One, Vector2.Zero);
        var sheet = Workshop.Add(name, Sheet(size, times), surface, stage, far: false);
        sheet.CastsShadow = false;
        var scroll = sheet.Owner.Add<PlayableMaterialUVScroll>();
        (scroll.uvSpeed, scroll.startDuration, scroll.endDuration) = (speed, 0.6f, 0.8f);
        return scroll;
    }

    /// <summary>
    /// One pixel wide and eight rows for each colour, so two colours give 16 rows and 64 bytes.
    /// Alpha is set to 1 whatever the colour has, and parts must lie within 0 to 1 to fit a byte.
    /// Repeat is what lets Scroll run past the picture's edge; colors must not be empty, or the
    /// picture has no rows.
    /// </summary>
    static Texture Stripes(Color[] colors)
    {
        const int stripe = 8;
        return new Texture(1, colors.Length * stripe, [.. colors.SelectMany(static color => Enumerable.Repeat(color, stripe))
            .SelectMany(static color => new[] { color.R, color.G, color.B, 1 }).Select(static part => (byte)(part * 255))])
        {
            Name = "stripes", Wrap = TextureWrap.Repeat,
        };
    }
}
