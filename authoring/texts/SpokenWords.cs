using System.Text.RegularExpressions;

namespace Authoring;

/// <summary>Mewkins speak in kana, but for a few words that every child knows.</summary>
public static partial class SpokenWords
{
    [GeneratedRegex("お茶|村長|天気|[日木耳目船板]")]
    private static partial Regex Known();

    [GeneratedRegex(@"\p{IsCJKUnifiedIdeographs}")]
    private static partial Regex Difficult();

    public static string Spoken(this string line)
        => Difficult().IsMatch(Known().Replace(line, "")) ? throw new InvalidOperationException($"\"{line}\" isn't in kana") : line;
}
