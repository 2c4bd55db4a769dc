using System.Numerics;
using Engine.Rendering;

namespace Engine.Text;

/// <summary>One rectangle to draw, relative to the box's bottom left corner.</summary>
public readonly record struct GlyphQuad(
    Vector2 Min, Vector2 Max, Vector2 UvMin, Vector2 UvMax, Texture Texture, Color Color, float Slant, int Character);

/// <summary>A touchable stretch of a text: its id and one rectangle a line.</summary>
public readonly record struct TextLink(string Id, Rect Area);

/// <summary>
/// A text laid out in a box, ready to draw. Keep one for each label and lay it out again when something changed:
/// it reuses what it holds. Shadows come first in <see cref="Quads"/>, then outlines, then the characters.
/// </summary>
public sealed partial class TextBlock
{
    const float RubySize = 0.45f;

    /// <summary>The next text of a list's row is often a little longer: it finds room too.</summary>
    internal const int SpareCharacters = 8;

    record struct Placed(ShapedGlyph Glyph, int Run, float X, float Advance, Sprite? Sprite);

    record struct Line(int First, int End, float Width, float Size, TextAlign Align, bool HasRuby);

    readonly MarkupReader markup = new();
    readonly List<ShapedGlyph> shaped = [];
    readonly List<Placed> placed = [];
    readonly List<Line> lines = [];
    readonly List<GlyphQuad> quads = [];
    readonly List<TextLink> links = [];
    TextStyle style;
    float scale = 1;
    float shrink = 1;
    bool isTorn;

    public IReadOnlyList<GlyphQuad> Quads => quads;
    public IReadOnlyList<TextLink> Links => links;

    /// <summary>The room that the text takes, which may be more than its box.</summary>
    public Vector2 Size { get; private set; }

    public int LineCount => lines.Count;

    /// <summary>How large the letters became, where no tag says otherwise.</summary>
    public float LetterSize => style.Size * shrink;

    /// <summary>How many characters there are to show one by one.</summary>
    public int CharacterCount => markup.Text.Count;

    /// <summary>Lay out again when <see cref="GlyphPages.Generation"/> differs from this.</summary>
    public int Generation { get; private set; }

    /// <summary>The room that a text wants, without drawing any of it.</summary>
    public Vector2 Measure(string text, in TextStyle look, float width = float.PositiveInfinity)
    {
        Prepare(text, look, new Vector2(width, float.PositiveInfinity));
        return Size;
    }

    /// <summary>
    /// Where a character begins, on the middle of its line, relative to the
    /// lower left corner of the box it was laid out in.
    /// </summary>
    public Vector2 PlaceOf(int character, Vector2 box)
    {
        var top = TopOf(box);
        for (var l = 0; l < lines.Count; l++)
        {
            var line = lines[l];
            var isLast = l == lines.Count - 1;
            if (isLast || line.End < placed.Count && character <= placed[line.End].Glyph.Cluster - (line.End == lines[l + 1].First ? 1 : 0))
            {
                var x = 0f;
                for (var i = line.First; i < line.End && placed[i].Glyph.Cluster < character; i++)
                    x = placed[i].X + placed[i].Advance;
                return new Vector2(LeftOf(line, box) + x, top - Height(line) / 2);
            }
            top -= Height(line);
        }
        return new Vector2(
            style.Align == TextAlign.Center ? box.X / 2 : style.Align == TextAlign.Right ? box.X : 0,
            top - style.Size * style.LineHeight / 2);
    }

    /// <param name="text">With its tags.</param>
    /// <param name="look">How it looks where no tag says otherwise.</param>
    /// <param name="box">The room it has; infinite where it may grow.</param>
    /// <param name="pixelsPerUnit">How large a unit appears on the screen: glyphs are drawn at that size.</param>
    public void Layout(string text, in TextStyle look, Vector2 box, float pixelsPerUnit)
    {
        scale = Math.Max(pixelsPerUnit, 0.01f);
        Prepare(text, look, box);
        Draw(box);
    }

    void Prepare(string text, in TextStyle look, Vector2 box)
    {
        style = look;
        shrink = 1;
        markup.Read(text, style);
        FlowInto(box);
        if (style.Overflow == TextOverflow.Shrink)
            ShrinkInto(box);
        else if (style.Overflow == TextOverflow.Ellipsis)
            CutInto(box);
    }

    void ShrinkInto(Vector2 box)
    {
        var smallest = Math.Min(1, style.SmallestSize / style.Size);
        while ((Size.X > box.X + 0.5f || Size.Y > box.Y + 0.5f) && shrink > smallest)
        {
            shrink = Math.Max(smallest, shrink * 0.94f);
            FlowInto(box);
        }
        if (isTorn && shrink * 0.9f >= smallest)
            GatherInto(box);
    }

    // A little smaller, the words may stay whole.
    void GatherInto(Vector2 box)
    {
        var before = shrink;
        shrink *= 0.9f;
        FlowInto(box);
        if (!isTorn)
            return;
        shrink = before;
        FlowInto(box);
    }

    void CutInto(Vector2 box)
    {
        var dots = FontFace.For(style.Weight).Glyph('…');
        while (lines.Count > 1 && Size.Y > box.Y + 0.5f)
        {
            lines.RemoveAt(lines.Count - 1);
            Resize();
            EndWithDots(box.X, dots);
        }
        if (lines.Count > 0 && lines[^1].Width > box.X + 0.5f)
            EndWithDots(box.X, dots);
        Resize();
    }

    void EndWithDots(float width, ShapedGlyph dots)
    {
        var line = lines[^1];
        var advance = dots.Advance * style.Size * shrink;
        var end = line.End;
        while (end > line.First && placed[end - 1].X + placed[end - 1].Advance + advance > width)
            end--;
        if (end == line.End && end == placed.Count)
            end--;
        if (end < line.First)
            return;
        var x = end == line.First ? 0 : placed[end - 1].X + placed[end - 1].Advance;
        var last = placed[Math.Min(end, placed.Count - 1)];
        placed[end] = last with { Glyph = dots with { Cluster = last.Glyph.Cluster }, X = x, Advance = advance, Sprite = null };
        lines[^1] = line with { End = end + 1, Width = x + advance };
    }

    // Phrases stay whole where there is room for that.
    void FlowInto(Vector2 box)
    {
        Flow(box.X, keepsPhrases: true);
        isTorn = EndsAlone;
        if (Size.Y <= box.Y + 0.5f)
            return;
        Flow(box.X, keepsPhrases: false);
        isTorn = lines.Count > 1;
    }

    /// <summary>The last character stands on a line of its own, torn from its word.</summary>
    bool EndsAlone => lines.Count > 1 && lines[^1] is var last && last.End - last.First == 1
        && markup.Text[placed[last.First - 1].Glyph.Cluster] is not (' ' or '\n');

    // Shapes every run, then walks through the glyphs and begins a line where the next word no longer fits.
    void Flow(float width, bool keepsPhrases)
    {
        placed.Clear();
        lines.Clear();
        PlaceRuns();
        int first, lastBreak, lastWord, lastSpace;
        float x;
        BeginLine(0);
        for (var i = 0; i < placed.Count; i++)
        {
            var c = markup.Text[placed[i].Glyph.Cluster];
            if (c == '\n')
            {
                EndLine(first, i);
                BeginLine(i + 1);
                continue;
            }
            if (i > first && markup.Text[placed[i - 1].Glyph.Cluster] is var before && LineBreaks.Allowed(before, c))
            {
                lastBreak = i;
                // A line that would end before its middle looks torn; in a narrow one, a word torn apart looks worse.
                var endsPhrase = LineBreaks.EndsPhrase(before);
                if (keepsPhrases && endsPhrase && x > width / 2)
                    lastSpace = i;
                if (keepsPhrases && (endsPhrase || LineBreaks.BeginsWord(before, c)) && x > width / 3)
                    lastWord = i;
            }
            if (style.Wrap && i > first && x + placed[i].Advance > width + 0.01f && c != ' ')
            {
                // A word longer than a whole line is cut where it must be.
                var next = lastSpace > first ? lastSpace : lastWord > first ? lastWord : lastBreak > first ? lastBreak : i;
                EndLine(first, next);
                BeginLine(next);
                i = next - 1;
                continue;
            }
            placed[i] = placed[i] with { X = x };
            x += placed[i].Advance;
        }
        EndLine(first, placed.Count);
        Resize();

        void BeginLine(int at)
        {
            first = at;
            lastBreak = lastWord = lastSpace = -1;
            x = 0f;
        }
    }

    void PlaceRuns()
    {
        var text = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(markup.Text);
        MakeRoom(placed, text.Length);
        MakeRoom(shaped, text.Length);
        var insert = 0;
        for (var r = 0; r < markup.Runs.Count; r++)
        {
            var run = markup.Runs[r];
            var size = run.Size * shrink;
            shaped.Clear();
            FontFace.For(run.Weight).Shape(text.Slice(run.Start, run.Length), run.Start, shaped);
            foreach (var glyph in shaped)
            {
                var c = text[glyph.Cluster];
                if (c == MarkupReader.Placeholder && insert < markup.Inserts.Count)
                {
                    var (_, sprite, gap) = markup.Inserts[insert++];
                    placed.Add(
                        new Placed(glyph, r, 0, sprite is null ? gap * shrink : size * 1.1f * sprite.Size.X / sprite.Size.Y, sprite));
                }
                else
                    placed.Add(new Placed(glyph, r, 0, c == '\n' ? 0 : glyph.Advance * size + style.Spacing * shrink, null));
            }
        }
    }

    void EndLine(int first, int end)
    {
        var size = 0f;
        var hasRuby = false;
        for (var i = first; i < end; i++)
        {
            var run = markup.Runs[placed[i].Run];
            size = Math.Max(size, run.Size);
            hasRuby |= run.Ruby >= 0;
        }
        // An empty line is as high as the text around it: the size in force where it stands.
        var at = Math.Min(first, placed.Count - 1);
        if (size == 0)
            size = at >= 0 ? markup.Runs[placed[at].Run].Size : style.Size;
        var last = end;
        while (last > first && markup.Text[placed[last - 1].Glyph.Cluster] == ' ')
            last--;
        var width = last > first ? placed[last - 1].X + placed[last - 1].Advance - style.Spacing * shrink : 0;
        lines.Add(new Line(first, end, width, size * shrink, at >= 0 ? markup.Runs[placed[at].Run].Align : style.Align, hasRuby));
    }

    void Resize()
    {
        var size = Vector2.Zero;
        foreach (var line in lines)
            size = new Vector2(Math.Max(size.X, line.Width), size.Y + Height(line));
        Size = markup.Text.Count == 0 ? Vector2.Zero : size;
    }

    float Height(in Line line) => line.Size * (style.LineHeight + (line.HasRuby ? RubySize * 0.6f : 0));

    internal static void MakeRoom<T>(List<T> list, int characters, int layers = 1)
    {
        if (list.Capacity < characters * layers)
            list.Capacity = (characters + SpareCharacters) * layers;
    }
}
