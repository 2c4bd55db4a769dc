using System.Text;

namespace Multilingual;

/// <summary>Finds and orders Japanese words however their syllables are written: ぱん, パン and ﾊﾟﾝ are the same.</summary>
public static class JapaneseSearch
{
    const char FirstNarrow = '･', LastNarrow = 'ﾝ', NarrowVoiced = 'ﾞ', NarrowHalfVoiced = 'ﾟ';

    /// <summary>The wide forms, in the order of the narrow ones.</summary>
    const string Wide = "・をぁぃぅぇぉゃゅょっーあいうえおかきくけこさしすせそたちつてとなにぬねのはひふへほまみむめもやゆよらりるれろわん";

    public static bool Contains(string text, string part) => Fold(text).Contains(Fold(part), StringComparison.Ordinal);

    public static int Compare(string one, string other) => string.CompareOrdinal(Fold(one), Fold(other));

    static string Fold(string text)
    {
        var folded = new StringBuilder(text.Length);
        foreach (var letter in text)
            switch (letter)
            {
                case NarrowVoiced or NarrowHalfVoiced when folded.Length > 0:
                    folded[^1] = Voice(folded[^1], letter == NarrowVoiced);
                    break;
                default:
                    folded.Append(Fold(letter));
                    break;
            }
        return folded.ToString();
    }

    static char Fold(char letter) => letter switch
    {
        >= 'ァ' and <= 'ヶ' => (char)(letter - 'ァ' + 'ぁ'),
        >= FirstNarrow and <= LastNarrow => Wide[letter - FirstNarrow],
        >= '！' and <= '～' => (char)(letter - '！' + '!'),
        '　' => ' ',
        _ => letter,
    };

    /// <summary>The voiced syllable follows its plain one, the half-voiced one comes next.</summary>
    static char Voice(char syllable, bool isVoiced) => syllable switch
    {
        'う' when isVoiced => 'ゔ',
        >= 'は' and <= 'ほ' => (char)(syllable + (isVoiced ? 1 : 2)),
        >= 'か' and <= 'と' when isVoiced => (char)(syllable + 1),
        _ => syllable,
    };
}
