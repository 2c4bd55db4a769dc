/*
 * Builds a waistcoat, shirt, bow tie and top hat from clay shapes, and lists them under one pair
 * of numbers. The vest is cut and coloured by itself, because it is used three times: joined to
 * the shirt, and as the ground for both buttons.
 */
using Authoring.Clay;
using static Authoring.Clay.Forms;

namespace Authoring.Models.Costumes;

/// <summary>A waistcoat over a white shirt, a bow tie, and a small top hat: for mayors and other important people.</summary>
public sealed record Waistcoat(string Cloth = "#8C6BB1", string Bow = "#FFC93C") : Costume
{
    public override IEnumerable<Part> Parts()
    {
        var cloth = Color.Hex(Cloth);
        // A triangle with its tip at 0.3. Its depth of 0.4 lies around z 0.2, so it opens the
        // front and spares the back.
        var open = Slab(0.2f, 0.4f, 0.01f, new(-0.055f, 0.46f), new(0.055f, 0.46f), new(0, 0.3f));
        var shirt = Shirt(0.17f).In(Palette.Cream);
        var vest = Vest(0.165f, 0.024f).Cut(open, 0.008f).In(cloth);
        return
        [
            OnBody(
                shirt.Join(vest, 0.004f),
                Merge(0.01f, Ball(0, 0.415f, 0.162f, 0.02f), Egg(0.042f, 0.418f, 0.158f, 0.034f, 0.024f, 0.015f).Twice())
                    .In(Color.Hex(Bow)),
                Button(vest, 0, 0.26f, Color.Hex(Bow)), Button(vest, 0, 0.2f, Color.Hex(Bow))),
            OnHead(
                Drum(Vector3.Zero, 0.024f, 0.132f, 0.128f, 0.01f)
                    .Join(Drum(new(0, 0.01f, 0), 0.11f, 0.082f, 0.094f, 0.018f), 0.015f).In(cloth)
                    .Paint(Block(0, 0.038f, 0, 0.4f, 0.026f, 0.4f, 0.002f), Color.Hex(Bow), 0.004f)
                    .Placed(new(0.03f, 0.915f, -0.01f), new(-5, 0, -8))),
        ];
    }
}

sealed class WaistcoatOutfits() : Outfits((1110, 1210, new Waistcoat()));
