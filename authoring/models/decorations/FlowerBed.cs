/*
 * Builds a planted wooden box as one part and lists it in two sets of colours. Lumps yields the
 * frame, the earth and then ten plants.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Decorations;

/// <summary>A wooden frame full of blossoms in three colours.</summary>
public sealed record FlowerBed(string First = "#FF5C8A", string Second = "#FFC93C", string Third = "#FFF6E0") : ClayModel
{
    public override IEnumerable<Part> Parts() => [new("bed", [.. Lumps()]) { Triangles = 2400 }];

    IEnumerable<Shape> Lumps()
    {
        yield return Block(0, 0.12f, 0, 1.46f, 0.26f, 0.7f, 0.06f).Cut(Block(0, 0.3f, 0, 1.26f, 0.3f, 0.5f, 0.04f), 0.02f).In(Palette.Wood);
        // Slightly larger than the hollow of 1.26 by 0.5, so no gap shows at the edge. Its top,
        // 0.21, stays below the rim at 0.25.
        yield return Block(0, 0.14f, 0, 1.3f, 0.14f, 0.54f, 0.04f).In(Color.Hex("#9A6F52"));
        Color[] colors = [Color.Hex(First), Color.Hex(Second), Color.Hex(Third)];
        for (var i = 0; i < 10; i++)
        {
            // Two rows of five, by whole-number division. For i = 7: x 0.03, y 0.33 as 49 % 3 is
            // 1, and z 0.12.
            var place = new Vector3((i % 5 - 2) * 0.25f + (i / 5) * 0.06f - 0.03f, 0.3f + i * 7 % 3 * 0.03f, i / 5 * 0.24f - 0.12f);
            yield return Ball(place - new Vector3(0, 0.06f, 0), 0.11f).In(i % 2 == 0 ? Palette.Leaf : Color.Hex("#86C765"));
            yield return Egg(place + new Vector3(0, 0.06f, 0.03f), new(0.1f, 0.075f, 0.1f)).In(colors[(i + i / 5) % 3])
                .Paint(Ball(place + new Vector3(0, 0.14f, 0.05f), 0.045f), Palette.Sun, 0.02f);
        }
    }
}

sealed class FlowerBeds() : PlacedDecorations((101005, new FlowerBed()), (101006, new FlowerBed("#B48AC8", "#FFF6E0", "#FF9F5A")));
