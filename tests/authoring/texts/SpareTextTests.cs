/*
 * Searches the source code for the name of each text and reports those that nothing uses and that
 * stand above the mark. It first gathers all code except the texts and their ids, then goes
 * through the text files one by one. A name counts as used if it appears in code that mentions its
 * id class, or if it begins like a name put together at run time.
 */
using System.Text.RegularExpressions;
using Xunit;

namespace Authoring.Tests.Texts;

/// <summary>Whoever corrects a text wants to see the change: what no screen says stands at the end of its file, below a mark.</summary>
public partial class SpareTextTests
{
    [Fact]
    public void Texts_that_nothing_says_are_marked()
    {
        var code = (from folder in (string[])["game", "authoring"]
                    from file in Directory.EnumerateFiles(Path.Combine(SourceTree.Root, folder), "*.cs", SearchOption.AllDirectories)
                    let place = Path.GetRelativePath(SourceTree.Root, file).Replace('\\', '/')
                    where !place.StartsWith("authoring/texts/", StringComparison.Ordinal)
                        && !place.StartsWith("game/ui/texts/ids/", StringComparison.Ordinal) && !place.Contains("/obj/")
                    select File.ReadAllText(file)).ToArray();
        // A string such as "Taste_{kind}" yields the beginning Taste_, and all names that start
        // with it count as used, since the full name is never written out.
        var beginnings = code.SelectMany(c => Beginning().Matches(c)).Select(m => m.Groups[1].Value).Distinct().ToArray();
        var wrong = new List<string>();
        foreach (var file in Directory.GetFiles(Path.Combine(SourceTree.Root, "authoring", "texts"), "*Texts.cs"))
        {
            var text = File.ReadAllText(file);
            var ids = Ids().Match(text).Value;
            // Only code that mentions this id class is searched, so an equal name from another
            // class doesn't count.
            var readers = string.Join('\n', code.Where(c => Regex.IsMatch(c, $@"\b{ids}\b")));
            // Comments and strings are taken out first, as a name in them uses no text.
            var names = Word().Matches(Quoted().Replace(readers, "")).Select(m => m.Value).ToHashSet();
            var mark = text.IndexOf("// Spare: ", StringComparison.Ordinal);
            foreach (Match entry in Entry().Matches(text))
            {
                var name = entry.Groups[1].Value;
                // Without a mark the index is -1, and each entry of the file must be used.
                if ((mark < 0 || entry.Index < mark) && !names.Contains(name) && !beginnings.Any(name.StartsWith))
                    wrong.Add($"{ids}.{name}");
            }
        }
        Assert.Empty(wrong);
    }

    /// <summary>
    /// Takes the name right before a semicolon, without the semicolon itself.
    /// </summary>
    [GeneratedRegex(@"TextId\w+(?=;)")]
    private static partial Regex Ids();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();

    /// <summary>
    /// A string is matched from its opening quote, so slashes inside it don't start a comment.
    /// </summary>
    [GeneratedRegex(@"//.*|""(?:[^""\\\n]|\\.)*""")]
    private static partial Regex Quoted();

    /// <summary>Of names that are put together from parts.</summary>
    [GeneratedRegex(@"""(\w+_)\{")]
    private static partial Regex Beginning();

    [GeneratedRegex(@"\[(\w+)\] = ")]
    private static partial Regex Entry();
}
