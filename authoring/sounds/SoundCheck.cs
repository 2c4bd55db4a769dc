/*
 * Builds all declared content, then measures the clips under bgm/ and se/ against two tables of
 * limits and writes each clip as a WAV file. Run drives it: the build comes first, then Tell
 * prints one table per kind, where each row loads a clip, saves it, measures it and has Figure
 * format the results. The limits only mark figures; the exit code depends on build errors alone.
 */
using System.Globalization;
using Engine.Sound;

namespace Authoring.Sounds;

/// <summary>
/// For whoever writes music and sounds: saves all of them as WAV, as the game plays them, and prints how each measures
/// beside what it should. A star marks what lies outside.
/// </summary>
static class SoundCheck
{
    /// <summary>A figure of a sound and where it should lie.</summary>
    sealed record Aim(string Name, double Least, double Most, Func<Measured, double> Of);

    /// <summary>
    /// Both limits are inclusive. Share is in decibels, so the 200 Hz entry turns it into per cent:
    /// -10 gives 10. The phone entry flips the sign, so a share of -6 reads as 6 lost.
    /// </summary>
    static readonly Aim[]
        OfMusic =
        [
            new("seconds", 60, 600, static m => m.Seconds),
            new("loudness", -20, -18, static m => m.Loudness),
            new("range", 3, 20, static m => m.Range),
            new("peak", -20, -1, static m => m.Peak),
            new("below 200 Hz, %", 0, 15, static m => Math.Pow(10, m.Share(0, 200) / 10) * 100),
            new("2-6 kHz", -15, -9, static m => m.Share(2000, 6000)),
            new("above 6 kHz", -24, -14, static m => m.Share(6000, SoundClip.Rate / 2)),
        ],
        OfSounds =
        [
            new("seconds", 0, 90, static m => m.Seconds),
            new("peak", -40, -1, static m => m.Peak),
            new("lost on a phone", 0, 6, static m => -m.Share(500, SoundClip.Rate / 2)),
        ];

    public static int Run(string folder, string content)
    {
        var list = ContentList.FromAllClasses();
        var (_, errors) = ContentBuild.Run(list, content);
        foreach (var error in errors)
            Console.Error.WriteLine($"error: {error.Message}");
        Directory.CreateDirectory(folder);
        Tell(folder, list, "bgm/", OfMusic);
        Tell(folder, list, "se/", OfSounds);
        return errors.Count == 0 ? 0 : 1;
    }

    static void Tell(string folder, ContentList list, string kind, Aim[] aims)
    {
        Console.WriteLine(string.Concat(aims.Prepend(null).Select(static aim => $"{aim?.Name,17}")));
        Console.WriteLine(string.Concat(aims.Select(
            static aim => string.Create(CultureInfo.InvariantCulture, $"{$"{aim.Least} to {aim.Most}",17}")).Prepend("                 ")));
        // The query is lazy: loading, saving and measuring run in parallel once the loop below
        // asks for rows, and AsOrdered keeps the rows in list order.
        var rows = list.Items.Where(item => item.Path.StartsWith(kind, StringComparison.Ordinal)).AsParallel().AsOrdered().Select(item =>
        {
            var name = ContentList.NameOf(item.Path);
            if (Assets.Load<AudioData>(item.Path).clip is not { } clip)
                return $"{name,17}  is silent";
            Save(clip, Path.Combine(folder, name + ".wav"));
            var measured = new Measured(clip);
            return $"{name,17}{string.Concat(aims.Select(aim => Figure(aim, aim.Of(measured))))}";
        });
        foreach (var row in rows)
            Console.WriteLine(row);
        Console.WriteLine();
    }

    /// <summary>
    /// Sixteen columns and one for the star or space match the 17 of the headings.
    /// </summary>
    static string Figure(Aim aim, double value)
        => string.Create(CultureInfo.InvariantCulture, $"{value,16:0.0}{(value < aim.Least || value > aim.Most ? '*' : ' ')}");

    static void Save(SoundClip clip, string file)
    {
        var samples = clip.Unpack();
        using var writer = new BinaryWriter(File.Create(file));
        // The u8 literals go out as bare bytes; a string would get its length written in front.
        writer.Write("RIFF"u8);
        // This size leaves out the file's first 8 bytes: 1000 samples make 2000 bytes of data,
        // 2036 here and a file of 2044.
        writer.Write(36 + samples.Length * sizeof(short));
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)clip.Channels);
        writer.Write(SoundClip.Rate);
        writer.Write(SoundClip.Rate * clip.Channels * sizeof(short));
        writer.Write((short)(clip.Channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(samples.Length * sizeof(short));
        foreach (var sample in samples)
            writer.Write(sample);
    }
}
