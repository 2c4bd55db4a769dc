using System.Buffers;
using System.Globalization;
using Engine.Rendering;
using Engine.Sound;

namespace Vorneth.Codec;

// For whoever works on the recorder: all that it took, piece by piece.
public static partial class VornethEncoder
{
    const int LooseQuality = 75;

    /// <summary>
    /// Writes no film, but a folder called like it: each picture as it came, brightness above colours, named by its place and its
    /// time in millionths of a second, and the sound. Nothing that is missing is made up for.
    /// </summary>
    public static void Encode_Editor(
        string filePath, int width, int height, int fps, IEnumerable<FilmPicture> pictures, Func<short[]> takeSound,
        IProgress<TimeSpan>? progress = null)
    {
        var folder = Path.ChangeExtension(filePath, null).TrimEnd('.');
        Directory.CreateDirectory(folder);
        var place = 0;
        foreach (var picture in pictures)
        {
            var time = TimeSpan.FromSeconds((double)picture.Number / fps);
            var name = string.Create(CultureInfo.InvariantCulture, $"{place++:D5}_{(long)time.TotalMicroseconds}.jpg");
            File.WriteAllBytes(Path.Combine(folder, name), ImageFile.EncodeGreyJpeg(picture.Bytes, width, height * 3 / 2, LooseQuality));
            ArrayPool<byte>.Shared.Return(picture.Bytes);
            progress?.Report(time);
        }
        using var sound = File.Create(Path.Combine(folder, "audio.wav"));
        WaveRecorder.SaveToWav(sound, takeSound(), SoundClip.Rate);
    }
}
