/*
 * Builds the board with its posts, roof and pinned notes as one part, and a ribbon and a letter as
 * two more that can be shown or hidden by name. Parts returns all three every time, so hiding is
 * up to the caller.
 */
using Authoring.Clay;
using Authoring.Models.Decorations;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Islands;

/// <summary>Where everybody pins up what they wish for, under a little roof of its own.</summary>
public sealed record NoticeBoard : ClayModel
{
    /// <summary>Seen only while there is a reward, or a new wish.</summary>
    public const string Ribbon = "ribbon", Letter = "letter";

    /// <summary>
    /// Ribbon and letter share this point as their pivot. At Z 0.1 it lies before the notes, which
    /// are centred on 0.07 and end at 0.08.
    /// </summary>
    static readonly Vector3 Pin = new(0, 1.02f, 0.1f);

    public override IEnumerable<Part> Parts() =>
    [
        new("board",
        [
            Limb(new(0.62f, 0, 0), new(0.62f, 1.34f, 0), 0.07f).In(Palette.Wood).Twice(),
            Block(0, 0.86f, 0, 1.16f, 0.74f, 0.08f, 0.04f).In(Palette.Wood),
            Block(0, 0.86f, 0.03f, 1.02f, 0.6f, 0.06f, 0.03f).In(Color.Hex("#E8BC84")),
            Block(0, 0, 0, 0.9f, 0.07f, 0.46f, 0.03f).Placed(new(0.36f, 1.44f, 0), new(0, 0, -24)).In(Palette.Roof).Twice(),
            Ball(0, 1.64f, 0, 0.08f).In(Palette.Sun),
            Note(-0.32f, 0.98f, 6, Palette.Cream), Note(0.33f, 0.74f, -7, Palette.Sky), Note(-0.3f, 0.68f, -4, Color.Hex("#FFD9E0")),
        ]) { Triangles = 1300 },
        new(
            Ribbon, Slab(0, 0.05f, 0.02f, Outlines.Star(0.2f)).Moved(Pin).In(Palette.Sun),
            Block(Pin + new Vector3(0.07f, -0.22f, 0), new(0.08f, 0.24f, 0.02f), 0.01f).Turned(0, 0, 8).In(Palette.Roof).Twice())
            {
                Pivot = Pin, Triangles = 260,
            },
        new(
            Letter, Block(Pin, new(0.34f, 0.26f, 0.03f), 0.015f).In(Color.White),
            Ball(Pin + new Vector3(0, -0.01f, 0.03f), 0.05f).In(Palette.Roof)) { Pivot = Pin, Triangles = 160 },
    ];

    /// <summary>
    /// Shaped around the origin and only then tilted and placed, so a note leans about its own
    /// middle.
    /// </summary>
    static Shape Note(float x, float y, float tilt, Color paper)
        => Block(0, 0, 0, 0.24f, 0.2f, 0.02f, 0.01f).Placed(new(x, y, 0.07f), new(0, 0, tilt)).In(paper);
}
