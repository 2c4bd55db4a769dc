/*
 * Turns a tagged string into plain characters and styled runs that point into them. Read walks the
 * source once and hands what stands between '<' and '>' to TryTag, which may change the style in
 * force, add a character or refuse. A change of style first closes the run so far. Runs refer to
 * links and rubies by index. The next Read clears and refills the same lists, so a result lasts
 * only until then.
 */
using System.Globalization;
using Engine.Rendering;

namespace Engine.Text;

/// <summary>A stretch of text without tags, and how it looks.</summary>
readonly record struct StyledRun(
    int Start, int Length, FontWeight Weight, float Size, Color Color, float Slant, int Link, int Ruby, TextAlign Align);

/// <summary>
/// Takes the tags out of a text: color, size (units or "%"), b, i, align, link, ruby, sprite, space and br.
/// What is no known tag stays as it was written.
/// </summary>
sealed class MarkupReader
{
    /// <summary>Stands in the plain text for a sprite or for a gap.</summary>
    public const char Placeholder = '\uFFFC';

    /// <summary>
    /// The styles to go back to, innermost last: Push adds one and TryClose takes it off again.
    /// </summary>
    readonly List<StyledRun> open = [];
    /// <summary>
    /// Its Start and Length mean nothing until EndRun fills them in.
    /// </summary>
    StyledRun now;
    int runStart;
    float baseSize;

    public List<char> Text { get; } = [];
    public List<StyledRun> Runs { get; } = [];
    public List<string> Links { get; } = [];
    public List<string> Rubies { get; } = [];

    /// <summary>By the character they stand at: a sprite, or a gap of so many units.</summary>
    public List<(int At, Sprite? Sprite, float Gap)> Inserts { get; } = [];

    public void Read(string source, in TextStyle style)
    {
        Text.Clear();
        Runs.Clear();
        Links.Clear();
        Rubies.Clear();
        Inserts.Clear();
        open.Clear();
        TextBlock.MakeRoom(Text, source.Length);
        runStart = 0;
        baseSize = style.Size;
        // -1 stands for no link and no ruby; other values are indexes into Links and Rubies.
        now = new StyledRun(0, 0, style.Weight, style.Size, style.Color, 0, -1, -1, style.Align);
        for (var i = 0; i < source.Length; i++)
        {
            // After a refusal only the '<' becomes text and the scan goes on right behind it. In
            // "1 < 2" followed by a b tag, the first '<' reaches to the end of that tag and is
            // refused, yet the tag itself is still found.
            if (style.RichText && source[i] == '<' && source.IndexOf('>', i) is var end and > 0
                && TryTag(source.AsSpan(i + 1, end - i - 1)))
                i = end;
            else if (source[i] != '\r')
                Text.Add(source[i]);
        }
        EndRun();
    }

    /// <summary>
    /// Leaves out empty runs, so the stored ones follow each other without gaps and together cover
    /// Text.
    /// </summary>
    void EndRun()
    {
        if (Text.Count > runStart)
            Runs.Add(now with { Start = runStart, Length = Text.Count - runStart });
        runStart = Text.Count;
    }

    void Change(StyledRun next)
    {
        EndRun();
        now = next;
    }

    /// <summary>
    /// False means that nothing was changed: a value is parsed before Push or Insert is reached.
    /// </summary>
    bool TryTag(ReadOnlySpan<char> tag)
    {
        if (tag.StartsWith("/"))
            return TryClose(tag[1..]);
        var split = tag.IndexOfAny('=', ' ');
        var name = split < 0 ? tag : tag[..split];
        var value = split < 0 ? default : tag[(split + 1)..].Trim();
        // Both "sprite=x" and "sprite name=x" come down to x.
        if (value.StartsWith("name="))
            value = value[5..];
        value = value.Trim('"');
        // Nested b tags climb from Medium to Bold to ExtraBold. A size in percent is taken from
        // baseSize, not from the size in force: 50% within 50% of 36 is still 18.
        return name switch
        {
            "br" => Insert('\n'),
            "sprite" => Insert(TextSprites.Find(value.ToString()), 0),
            "space" => Number(value, 1, out var gap) && Insert(null, gap),
            "b" => Push(now with { Weight = now.Weight == FontWeight.Medium ? FontWeight.Bold : FontWeight.ExtraBold }),
            "i" => Push(now with { Slant = 0.2f }),
            "color" => HtmlColors.TryRead(value, out var color) && Push(now with { Color = color }),
            "size" => Number(value, baseSize, out var size) && Push(now with { Size = size }),
            "align" => Enum.TryParse<TextAlign>(value, true, out var align) && Push(now with { Align = align }),
            "link" => Push(now with { Link = Put(Links, value) }),
            "ruby" or "r" => Push(now with { Ruby = Put(Rubies, value) }),
            _ => false,
        };
    }

    /// <summary>
    /// Equal values are not merged, so two neighbouring rubies with the same reading keep their own
    /// indexes and are drawn apart.
    /// </summary>
    static int Put(List<string> list, ReadOnlySpan<char> value)
    {
        list.Add(value.ToString());
        return list.Count - 1;
    }

    /// <summary>"30" is a length, "50%" a part of the whole.</summary>
    static bool Number(ReadOnlySpan<char> value, float whole, out float number)
    {
        var isPart = value.EndsWith("%");
        var ok = float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out number);
        if (isPart)
            number *= whole / 100f;
        return ok;
    }

    bool Push(StyledRun next)
    {
        open.Add(now);
        Change(next);
        return true;
    }

    /// <summary>
    /// The name need only be a known one: the tag opened last is the one that ends. With none open,
    /// the closing tag still vanishes from the text.
    /// </summary>
    bool TryClose(ReadOnlySpan<char> name)
    {
        if (name is not ("b" or "i" or "color" or "size" or "align" or "link" or "ruby" or "r"))
            return false;
        if (open.Count > 0)
        {
            Change(open[^1]);
            open.RemoveAt(open.Count - 1);
        }
        return true;
    }

    bool Insert(char c)
    {
        Text.Add(c);
        return true;
    }

    bool Insert(Sprite? sprite, float gap)
    {
        // Noted before the placeholder is added, so Text.Count is its index. PlaceRuns takes the
        // inserts in this order as it meets placeholders.
        Inserts.Add((Text.Count, sprite, gap));
        return Insert(Placeholder);
    }
}
