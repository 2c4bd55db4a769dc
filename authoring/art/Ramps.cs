/*
 * Paints 16 by 16 textures from a rule for colour: OverTime and Fading supply the rule, and Paint
 * asks it for every pixel.
 */
using Engine.Rendering;

namespace Authoring.Art;

/// <summary>The colours of soft outlines: from the shape outwards, and upwards over the time.</summary>
static class Ramps
{
    const int Size = 16;

    public static Texture OverTime(Color first, Color last) => Paint((_, time) => Color.Lerp(first, last, time));

    public static Texture Fading(Color color) => Paint((away, _) => color.WithAlpha(color.A * (1 - away)));

    static Texture Paint(Func<float, float, Color> colorAt)
    {
        var pixels = new byte[Size * Size * 4];
        // The top row comes first, so time is turned over: pixel 17, column 1 of row 1, gets 0.07
        // outwards and 0.93 in time.
        for (var i = 0; i < Size * Size; i++)
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), colorAt(i % Size / (Size - 1f), 1 - i / Size / (Size - 1f)).Packed());
        return new Texture(Size, Size, pixels) { Name = "ramp" };
    }
}
