using System.Globalization;

namespace Engine.Text;

/// <summary>
/// Where words begin and end. Japanese has no spaces between them: there a word ends where the kind of characters changes.
/// </summary>
public static class Words
{
    enum Kind { Space, Mark, Letter, Hiragana, Katakana, Kanji }

    /// <summary>The end of the word at or behind a place.</summary>
    public static int EndAfter(string text, int at)
    {
        while (at < text.Length && KindOf(text[at]) == Kind.Space)
            at++;
        return at == text.Length ? at : EndOfRun(text, at);
    }

    /// <summary>The beginning of the word at or before a place.</summary>
    public static int StartBefore(string text, int at)
    {
        while (at > 0 && KindOf(text[at - 1]) == Kind.Space)
            at--;
        return at == 0 ? at : StartOfRun(text, at - 1);
    }

    /// <summary>The word, or the gap between two, to which a character belongs.</summary>
    public static (int Start, int End) Around(string text, int character)
    {
        if (text.Length == 0)
            return (0, 0);
        character = Math.Clamp(character, 0, text.Length - 1);
        return (StartOfRun(text, character), EndOfRun(text, character));
    }

    static int StartOfRun(string text, int at)
    {
        var kind = KindOf(text[at]);
        while (at > 0 && KindOf(text[at - 1]) == kind)
            at--;
        return at;
    }

    static int EndOfRun(string text, int at)
    {
        var kind = KindOf(text[at]);
        while (at < text.Length && KindOf(text[at]) == kind)
            at++;
        return at;
    }

    static Kind KindOf(char c) => c switch
    {
        >= 'ぁ' and <= 'ゟ' => Kind.Hiragana,
        >= 'ァ' and <= 'ヿ' and not '・' or >= 'ｦ' and <= 'ﾟ' => Kind.Katakana,
        >= '一' and <= '鿿' or '々' => Kind.Kanji,
        _ when char.IsWhiteSpace(c) => Kind.Space,
        _ when char.IsLetterOrDigit(c) || CharUnicodeInfo.GetUnicodeCategory(c) == UnicodeCategory.NonSpacingMark => Kind.Letter,
        _ => Kind.Mark,
    };
}
