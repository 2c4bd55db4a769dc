using System.Collections.Concurrent;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine.Text;

public enum FontWeight { Medium, Bold, ExtraBold }

/// <summary>A glyph of a shaped run. Lengths are in ems; <see cref="Cluster"/> is the character it came from.</summary>
public readonly record struct ShapedGlyph(ushort Id, int Cluster, float Advance, float OffsetX = 0, float OffsetY = 0);

/// <summary>One weight of the game's typeface: which glyph stands for a character, and how wide it is.</summary>
public sealed class FontFace
{
    static readonly FontFace?[] Faces = new FontFace?[3];
    static readonly string[] Files = ["MPLUSRounded1c_500Medium.ttf", "MPLUSRounded1c_700Bold.ttf", "MPLUSRounded1c_800ExtraBold.ttf"];

    [ThreadStatic] static HarfBuzzSharp.Buffer? shaped;

    readonly ConcurrentDictionary<int, ShapedGlyph> known = new();
    readonly SKFont measure;
    readonly Font shaper;
    readonly float unitsPerEm;

    unsafe FontFace(string file)
    {
        using var stream = (UnmanagedMemoryStream?)typeof(FontFace).Assembly.GetManifestResourceStream(file)
            ?? throw new FileNotFoundException($"the font {file} is not part of this build");
        // It is in memory already, as a part of the program that never goes.
        var data = SKData.Create((nint)stream.PositionPointer, (int)stream.Length);
        Typeface = SKTypeface.FromData(data);
        unitsPerEm = Typeface.UnitsPerEm;
        measure = new SKFont(Typeface, unitsPerEm) { Hinting = SKFontHinting.None, LinearMetrics = true };
        Ascent = -measure.Metrics.Ascent / unitsPerEm;
        Descent = measure.Metrics.Descent / unitsPerEm;
        using var blob = new Blob(data.Data, (int)data.Size, MemoryMode.ReadOnly, data.Dispose);
        using var face = new Face(blob, 0) { UnitsPerEm = Typeface.UnitsPerEm };
        shaper = new Font(face);
        shaper.SetScale(Typeface.UnitsPerEm, Typeface.UnitsPerEm);
        shaper.SetFunctionsOpenType();
    }

    public SKTypeface Typeface { get; }

    /// <summary>Above and below the base line, in ems.</summary>
    public float Ascent { get; }
    public float Descent { get; }

    public static FontFace For(FontWeight weight) => Faces[(int)weight] ??= new FontFace(Files[(int)weight]);

    public bool Covers(int codepoint) => Glyph(codepoint).Id != 0;

    /// <summary>The glyph of one character, on its own.</summary>
    public ShapedGlyph Glyph(int codepoint)
    {
        if (known.TryGetValue(codepoint, out var glyph))
            return glyph;
        var id = measure.GetGlyph(codepoint);
        var advance = id == 0 ? 1f : measure.MeasureText([id]) / unitsPerEm;
        return known[codepoint] = new ShapedGlyph(id, 0, advance);
    }

    /// <summary>Adds the glyphs of a run. Japanese and digits stand side by side; letters are kerned and marks placed.</summary>
    public void Shape(ReadOnlySpan<char> run, int firstCluster, List<ShapedGlyph> into)
    {
        if (NeedsShaper(run))
        {
            ShapeFully(run, firstCluster, into);
            return;
        }
        for (var i = 0; i < run.Length; i++)
            into.Add(Glyph(run[i]) with { Cluster = firstCluster + i });
    }

    static bool NeedsShaper(ReadOnlySpan<char> run)
    {
        foreach (var c in run)
            if (char.IsAsciiLetter(c) || c is >= '\u00C0' and < '\u2000' or '\u3099' or '\u309A' || char.IsSurrogate(c))
                return true;
        return false;
    }

    void ShapeFully(ReadOnlySpan<char> run, int firstCluster, List<ShapedGlyph> into)
    {
        var buffer = shaped ??= new HarfBuzzSharp.Buffer();
        buffer.ClearContents();
        buffer.AddUtf16(run);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);
        var glyphs = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < glyphs.Length; i++)
            into.Add(new ShapedGlyph((ushort)glyphs[i].Codepoint, firstCluster + (int)glyphs[i].Cluster,
                places[i].XAdvance / unitsPerEm, places[i].XOffset / unitsPerEm, places[i].YOffset / unitsPerEm));
    }
}
