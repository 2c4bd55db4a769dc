/*
 * Declares four white or coloured 128 × 128 pictures as built-in sprites under one folder, and
 * fetches them again by their short name. Declare only hands over a painting function for each;
 * the sprite is drawn when that function is called. Get puts the same folder before the name, so
 * it finds just what Declare has listed.
 */
using Engine;
using Engine.Rendering;
using static Authoring.Painter;

namespace Authoring;

/// <summary>Small flat pictures in two tones, on a square of 128. The same thing has the same icon everywhere.</summary>
public sealed class Icons : IContent
{
    /// <summary>
    /// Shared by Get and Add, so that the path asked for and the path declared can't drift apart:
    /// "cat" is "ui/icon/cat" on both sides.
    /// </summary>
    const string Folder = "ui/icon/";

    public static Sprite Get(string name) => ContentBuild.Get<Sprite>(Folder + name);

    public void Declare(ContentList list)
    {
        // Each call makes its own closure over name and paint, so the four entries don't mix. The
        // list is keyed by the full path, while the sprite itself bears only the short name.
        void Add(string name, Action<SkiaSharp.SKCanvas> paint) => list.BuiltIn(Folder + name, () =>
        {
            var sprite = Draw(128, 128, paint);
            sprite.Name = name;
            return sprite;
        });

        Add("cross", canvas => canvas.Stroke("M40 40 L88 88 M88 40 L40 88", Color.White, 20));
        Add("check", canvas => canvas.Stroke("M32 68 L54 90 L98 40", Color.White, 20));
        Add("back", canvas => canvas.Stroke("M76 30 L42 64 L76 98", Color.White, 20));
        Add("cat", canvas =>
        {
            // Ears come first because later fills cover earlier ones: the head then hides their
            // lower ends and leaves the tips standing out.
            canvas.Fill("M18 62 L22 14 Q24 8 30 12 L60 32 Z M110 62 L106 14 Q104 8 98 12 L68 32 Z", Color.Hex("#F2A03F"));
            canvas.Fill("M27 34 L29 24 L44 33 Z M101 34 L99 24 L84 33 Z", Color.Hex("#FFC98A"));
            // Two half arcs make a whole ellipse, since a single arc can't end where it began.
            // From x = 8 to 120 is 112, twice the radius of 56, so the centre is (64, 74). Muzzle,
            // eyes and glints are made in the same way.
            canvas.Fill("M8 74 A56 46 0 1 1 120 74 A56 46 0 1 1 8 74 Z", Color.Hex("#F2A03F"));
            canvas.Fill("M38 92 A26 17 0 1 1 90 92 A26 17 0 1 1 38 92 Z", Color.Hex("#FFF1DC"));
            canvas.Fill("M30 74 A8 11 0 1 1 46 74 A8 11 0 1 1 30 74 Z M82 74 A8 11 0 1 1 98 74 A8 11 0 1 1 82 74 Z", Color.Hex("#4A2F22"));
            canvas.Fill("M36 69 A3.5 3.5 0 1 1 43 69 A3.5 3.5 0 1 1 36 69 Z M88 69 A3.5 3.5 0 1 1 95 69 A3.5 3.5 0 1 1 88 69 Z", Color.White);
            canvas.Stroke("M52 90 Q58 98 64 90 Q70 98 76 90", Color.Hex("#4A2F22"), 5);
        });
    }
}
