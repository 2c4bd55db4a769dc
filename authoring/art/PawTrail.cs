/*
 * Declares a square texture of five tilted white paw prints on clear ground and sets it to repeat,
 * so one tile covers ground of any size.
 */
using Engine.Rendering;
using static Authoring.Painter;

namespace Authoring;

/// <summary>Paws to walk over a ground without end. Their texture is their own, so that it can repeat.</summary>
public sealed class PawTrail : IContent
{
    public const string Path = "ui/paw-trail";
    public const int Size = 420;

    public void Declare(ContentList list) => list.BuiltIn(Path, static () => new Texture(Size, Size, Pixels(Size, Size, 1, static canvas =>
    {
        // A paw reaches less than 45 units from its centre, and the centres lie at least 64 from
        // the edges, so no print is cut where two tiles meet.
        foreach (var (x, y, angle) in ((float, float, float)[])[
            (90, 96, -16), (196, 168, 14), (300, 306, -16), (64, 330, 20), (350, 70, 12),
        ])
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(angle);
            canvas.Fill("M0 -6 C16 -6 28 10 24 22 C20 32 8 27 0 27 C-8 27 -20 32 -24 22 C-28 10 -16 -6 0 -6 Z", Color.White);
            foreach (var (toe, up) in ((float, float)[])[(-26, -8), (-10, -24), (10, -24), (26, -8)])
                canvas.Fill(Round(toe - 7, up - 9, 14, 18, 7), Color.White);
            canvas.Restore();
        }
    })) { Wrap = TextureWrap.Repeat });
}
