using Engine.Rendering;
using Vorneth.Codec;

namespace Mewkin2;

// A picture and a film that need no island, to try what becomes of them.
public sealed partial class PhotoUI
{
    const int PatternSize = 128;

    /// <returns>The file.</returns>
    public static async Task<string> ConcealImage()
    {
        var pixels = new byte[PatternSize * PatternSize * 4];
        for (var j = 0; j < PatternSize; j++)
            for (var i = 0; i < PatternSize; i++)
                new[] { Shade(i), Shade(j), byte.MaxValue, byte.MaxValue }.CopyTo(pixels, (j * PatternSize + i) * 4);
        var file = PhotoCapture.PlaceFor(PhotoCapture.NameOf("mewkin_photo_dummy_{0:yyyy_MM_dd_HH_mm_ss}_{1}.jpg"));
        await File.WriteAllBytesAsync(file, ImageFile.EncodePng(new Texture(PatternSize, PatternSize, pixels)));
        return file;

        static byte Shade(int place) => (byte)MathF.Round(Math.Min(place / 64f, 1) * byte.MaxValue);
    }

    /// <returns>The file.</returns>
    public static async Task<string> ConcealVideo()
    {
        var file = PhotoCapture.PlaceFor(PhotoCapture.NameOf("mewkin_video_dummy_{0:yyyy_MM_dd_HH_mm_ss}_{1}.mp4"));
        await VornethEncoder.TestEncode(file);
        return file;
    }
}
