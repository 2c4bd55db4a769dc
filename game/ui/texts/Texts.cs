global using static Multilingual.Texts;

namespace Multilingual;

/// <summary>What the player reads, by its id alone. Everybody can write <c>Text(TextIdGame.BackToTitle)</c>.</summary>
public static class Texts
{
    /// <summary>Empty while the id's category isn't loaded.</summary>
    public static string Text<TId>(TId id) where TId : struct, Enum => TextHolder.I.Get(id) ?? "";

    /// <summary>With the values in its gaps.</summary>
    public static string Text<TId>(TId id, params ReadOnlySpan<object?> values) where TId : struct, Enum => string.Format(Text(id), values);
}
