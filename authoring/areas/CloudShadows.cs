/*
 * Offers a cloud profile whose texture is computed from sine waves, so that it can repeat over the
 * terrain.
 */
using Engine.Rendering;

namespace Authoring.Areas;

/// <summary>The shadows of a few clouds, without a seam where they repeat.</summary>
sealed class CloudShadows : IContent
{
    public const string Path = "terrain/cld_ter_0101";

    const int Size = 128;

    public void Declare(ContentList list) => list.Add(Path, () => new ProjectorCloudProfile { CloudTex = Draw(), CloudStrength = 0.4f });

    static Texture Draw()
    {
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            // Column and row each become one full turn. The waves below use whole multiples of x
            // and y, so opposite edges meet; a factor such as 1.5 would show a seam.
            var (x, y) = (MathF.Tau * (i % Size) / Size, MathF.Tau * (i / Size) / Size);
            var wave = MathF.Sin(x + 1.3f * MathF.Sin(y)) + MathF.Sin(2 * y - 1.1f * MathF.Sin(x)) + 0.5f * MathF.Sin(3 * x + 2 * y);
            // Waves up to 0.7 stay 0 and those from 1.4 reach 255; 1.05 gives 127. The four
            // channels share the value.
            pixels.AsSpan(i * 4, 4).Fill((byte)(255 * Math.Clamp((wave - 0.7f) / 0.7f, 0, 1)));
        }
        return new Texture(Size, Size, pixels) { Name = "clouds", Wrap = TextureWrap.Repeat };
    }
}
