using System.Text.Json;
using System.Text.RegularExpressions;
using Authoring.Texts;
using Xunit;

namespace Authoring.Tests.Texts;

/// <summary>What the player reads, wherever it is written.</summary>
public partial class SpellingTests
{
    [Fact]
    public void No_phrase_is_torn()
    {
        var torn = from folder in (string[])["authoring", "game", "server"]
                   from file in Directory.EnumerateFiles(Path.Combine(SourceTree.Root, folder), "*.*", SearchOption.AllDirectories)
                   let place = Path.GetRelativePath(SourceTree.Root, file)
                   where Path.GetExtension(file) is ".cs" or ".json" or ".html" && !BuiltFolder().IsMatch(place)
                   from Match phrase in Torn().Matches(File.ReadAllText(file))
                   select $"{place}: {phrase.Value}";
        Assert.Empty(torn);
    }

    [Fact]
    public void Mewkins_speak_of_themselves_in_kana()
    {
        var tables = Directory.GetFiles(Path.Combine(SourceTree.Root, "server", "tables"), "Chara*.json").Select(File.ReadAllText);
        var phrases = from table in tables
                      from row in JsonDocument.Parse(table).RootElement.EnumerateArray()
                      from name in (string[])["Phrase", "OtherPhrase"]
                      where row.TryGetProperty(name, out _)
                      select row.GetProperty(name).GetString()!;
        Assert.All(phrases, static phrase => phrase.Spoken());
    }

    /// <summary>Other words only begin like a helping verb. "かさねて おく" is two phrases: a way to put things down.</summary>
    [GeneratedRegex("(?<!かさね)て (?!きた[えな]|くる[くしまむ]|おく[さにのられりるっ])(きた|きて|きま[しす]|くる|くれ|おく|おいた|おいて|もら|あげ).{0,5}")]
    private static partial Regex Torn();

    [GeneratedRegex(@"[\\/](obj|bin)[\\/]")]
    private static partial Regex BuiltFolder();
}
