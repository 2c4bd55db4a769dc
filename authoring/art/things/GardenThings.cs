using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring.Art;

/// <summary>What the player lays out the parks with.</summary>
static class GardenThings
{
    /// <summary>Stepping stones in the grass.</summary>
    public static void Slabs(SKCanvas canvas)
    {
        canvas.Block(10, 14, 108, 104, 30, Grass, 8);
        canvas.Ball(44, 92, 24, 14, Stone, 6);
        canvas.Ball(80, 66, 25, 15, Cream, 6);
        canvas.Ball(46, 40, 22, 13, Stone, 6);
    }

    /// <summary>A house of which only the ground is left.</summary>
    public static void Hidden(SKCanvas canvas)
    {
        canvas.Block(12, 88, 104, 30, 15, Grass, 6);
        canvas.Stroke("M30 94 V58 L64 28 L98 58 V94", Style.WoodEdge.WithAlpha(0.75f), 9);
        canvas.Stroke("M22 24 L106 108", Color.White, 18);
        canvas.Stroke("M22 24 L106 108", Berry, 10);
    }
}
