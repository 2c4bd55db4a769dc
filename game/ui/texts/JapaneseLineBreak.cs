/*
 * Cuts text into words that must stay whole and puts a newline before each word that would
 * overflow the width. GetFormattedText takes the words from GetWordList in order and adds up their
 * widths, which come from the font's glyphs without rich text tags.
 */
using System.Text;
using System.Text.RegularExpressions;
using Engine.Text;

namespace JapaneseLineBreak;

/// <summary>A piece of text that no line break may cut.</summary>
public readonly record struct Word(string Text)
{
    public bool StartsWithNewLine => Text.Length > 0 && IsNewLine(Text[0]);
    public bool EndsWithNewLine => Text.Length > 0 && IsNewLine(Text[^1]);

    internal static bool IsNewLine(char c) => c is '\n' or '\r';
}

/// <summary>Breaks lines by the Japanese rules, for texts that are cut before they reach a label.</summary>
public static partial class Core
{
    /// <summary>
    /// The signs used in tags count as Latin too, so that a tag such as &lt;color=#ff0000&gt; stays
    /// in one word.
    /// </summary>
    const string LatinCharacters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789<>=/().,#";

    [GeneratedRegex("</?(color|size|b|i)(=[^>]*)?>")]
    private static partial Regex Tags { get; }

    /// <summary>It may not begin a line.</summary>
    public static bool CHECK_HYP_FRONT(char character) => LineBreaks.ClosingMarks.Contains(character);

    /// <summary>It may not end a line.</summary>
    public static bool CHECK_HYP_BACK(char character) => LineBreaks.OpeningMarks.Contains(character);

    public static bool IsLatin(char character) => LatinCharacters.Contains(character);

    public static IEnumerable<Word> GetWordList(string text)
    {
        var start = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var (before, c, next) = (i > 0 ? text[i - 1] : '\0', text[i], i + 1 < text.Length ? text[i + 1] : '\0');
            // The last character always ends a word. Where no marks are involved, a break needs a
            // next character that isn't Latin: "ab漢cd" gives "ab" and "漢cd". After an opening
            // mark, a character that isn't Latin may end the word even before a Latin one.
            var ends = i == text.Length - 1 || !CHECK_HYP_FRONT(next)
                && (!IsLatin(c) && CHECK_HYP_BACK(before) || !IsLatin(next) && !CHECK_HYP_BACK(c));
            if (!ends)
                continue;
            yield return new Word(text[start..(i + 1)]);
            start = i + 1;
        }
    }

    /// <summary>The text with a line break wherever the next word would leave the width.</summary>
    public static string GetFormattedText(float rectWidth, in TextStyle style, string? message)
    {
        if (string.IsNullOrEmpty(message))
            return "";
        var (result, line) = (new StringBuilder(message.Length + 8), 0f);
        foreach (var word in GetWordList(message))
        {
            if (word.EndsWithNewLine)
                line = 0;
            else
            {
                var width = GetLastLineWidth(style, word.Text);
                line += width;
                // At width 100, a line of 80 and a word of 30 make 110, so the word moves down and
                // the line is 30. A word that is alone on its line equals the sum and gets no
                // break, however wide, as that would only leave an empty line.
                if (line > rectWidth && line != width)
                {
                    // Such a word brings its own break.
                    if (!word.StartsWithNewLine)
                        result.Append('\n');
                    line = width;
                }
            }
            result.Append(word.Text);
        }
        return result.ToString();
    }

    public static float GetLastLineWidth(in TextStyle style, string text)
    {
        // Starts again at each newline, so "ab\nc" measures only "c".
        var width = 0f;
        foreach (var c in style.RichText && text.Contains('<') ? Tags.Replace(text, "") : text)
            width = Word.IsNewLine(c) ? 0 : width + GetCharacterWidth(style, c);
        return width;
    }

    /// <summary>
    /// The advance is scaled by the size, the spacing is not: 0.5 at size 20 with spacing 1 gives
    /// 11.
    /// </summary>
    public static float GetCharacterWidth(in TextStyle style, char character)
        => FontFace.For(style.Weight).Glyph(character).Advance * style.Size + style.Spacing;
}
