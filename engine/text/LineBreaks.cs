namespace Engine.Text;

/// <summary>
/// Where a Japanese line may end: closing marks and small kana never begin one,
/// opening marks never end one, Latin words stay whole.
/// </summary>
public static class LineBreaks
{
    public const string ClosingMarks = ",)]｝、。）〕〉》」』】〙〗〟’”｠»ァィゥェォッャュョヮヵヶぁぃぅぇぉっゃゅょゎ‐゠–〜ー?!！？‼⁇⁈⁉・:;.";
    public const string OpeningMarks = "(（[｛〔〈《「『【〘〖〝‘“｟«";

    const string NeverFirst = ClosingMarks + "}～：；…％%";
    const string NeverLast = OpeningMarks + "{";

    public static bool Allowed(char before, char after)
    {
        if (before == ' ' || before == '\u3000')
            return after != ' ';
        if (after == ' ' || NeverFirst.Contains(after) || NeverLast.Contains(before))
            return false;
        return !(IsWord(before) && IsWord(after));
    }

    /// <summary>Here a reader draws breath, so that a line had better end here than within a word.</summary>
    public static bool EndsPhrase(char c) => c is ' ' or '、' or '。' or '！' or '？' or '…';

    /// <summary>
    /// Kana lead over to another script: mostly a word begins there, unless お or ご honours it. ご does so only
    /// before kanji, and ends いちご before ジャム. The ニャ after a verb belongs to it.
    /// </summary>
    public static bool BeginsWord(char before, char after)
        => IsHiragana(before) && before != 'お' && (IsKatakana(after) && after != 'ニ' || before != 'ご' && IsKanji(after));

    static bool IsHiragana(char c) => c is >= 'ぁ' and <= 'ゖ';
    static bool IsKatakana(char c) => c is >= 'ァ' and <= 'ヺ';
    static bool IsKanji(char c) => c is >= '一' and <= '鿿' or '々';

    static bool IsWord(char c) => c < '\u2E80' && c != '-' && c != '/';
}
