using System.Runtime.CompilerServices;
using System.Text;
using Engine.Text;
using Multilingual;

namespace Authoring.Texts;

public static class TextContent
{
    /// <summary>One category's texts, by its ids. The embedded ones come with the program.</summary>
    public static void AddTexts<TId>(
        this ContentList list, Category category, Dictionary<TId, string> texts, [CallerFilePath] string file = "",
        [CallerLineNumber] int line = 0)
        where TId : struct, Enum
    {
        var path = TextSetLoader.CreatePath(Language.Japanese, category);
        // The functions below hold them, so that an id that is new makes the texts anew and can't stay without one.
        var ids = Enum.GetValues<TId>();
        if (category == Category.Embedded)
            list.BuiltIn(path, () => Make(ids, texts), file, line);
        else
            list.Add(path, () => Make(ids, texts), file, line);
    }

    static TextSet Make<TId>(TId[] ids, Dictionary<TId, string> texts) where TId : struct, Enum
    {
        var faults = ids.Where(id => !texts.ContainsKey(id)).Select(id => $"{id} has no text")
            .Concat(texts.SelectMany(t => FaultsOf(t.Value).Select(fault => $"{t.Key} {fault}"))).ToArray();
        return faults.Length == 0
            ? new TextSet(texts.Select(t => KeyValuePair.Create(Convert.ToInt32(t.Key), t.Value)))
            : throw new InvalidDataException(string.Join(", ", faults));
    }

    static IEnumerable<string> FaultsOf(string text)
    {
        foreach (var character in Glyphs.MissingFor(text, Enum.GetValues<FontWeight>()))
            yield return $"needs the character '{character}', which the font lacks";
        if (!IsFormat(text))
            yield return "has a brace that leads nowhere";
    }

    static bool IsFormat(string text)
    {
        try
        {
            CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }
}
