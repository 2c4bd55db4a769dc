using System.Buffers;
using Engine.Sound;

namespace Vorneth.Codec;

public static partial class VornethEncoder
{
    const int TestSize = 128, TestFps = 60, TestFrames = 300;

    /// <summary>
    /// Makes a film of five seconds out of nothing, colours that drift below a tone, to see whether films can be made here.
    /// </summary>
    /// <param name="filePath">The film.</param>
    /// <param name="isLoose">Piece by piece instead, by <see cref="Encode_Editor"/>.</param>
    public static Task TestEncode(string filePath, bool isLoose = false) => Task.Run(() =>
    {
        var tone = new short[TestFrames * SoundClip.Rate / TestFps];
        for (var n = 0; n < tone.Length; n++)
            tone[n] = (short)(MathF.Sin(2f * n * MathF.PI * 700f / SoundClip.Rate) * short.MaxValue);
        Action<string, int, int, int, IEnumerable<FilmPicture>, Func<short[]>, IProgress<TimeSpan>?> encode = isLoose
            ? Encode_Editor
            : Encode;
        encode(filePath, TestSize, TestSize, TestFps, Enumerable.Range(0, TestFrames).Select(DriftingColors), () => tone, null);
    });

    static FilmPicture DriftingColors(int number)
    {
        var bytes = ArrayPool<byte>.Shared.Rent(TestSize * TestSize * 3 / 2);
        for (var y = 0; y < TestSize; y++)
            for (var x = 0; x < TestSize; x++)
            {
                var color = new Vector3(Math.Min((number + x) % TestSize / 64f, 1f), Math.Min((number + y) % TestSize / 64f, 1f), 1f);
                bytes[y * TestSize + x] = Part(color, 66, 129, 25, 16);
                if (x % 2 + y % 2 > 0)
                    continue;
                var at = TestSize * TestSize + y / 2 * TestSize + x;
                (bytes[at], bytes[at + 1]) = (Part(color, -38, -74, 112, 128), Part(color, 112, -94, -18, 128));
            }
        return new FilmPicture(number, bytes);

        static byte Part(Vector3 color, float red, float green, float blue, float zero)
            => (byte)MathF.Round(Vector3.Dot(color, new Vector3(red, green, blue)) + zero);
    }
}
