using System.Text;
using Engine.Text;

namespace Authoring;

static class Glyphs
{
    /// <summary>The characters of a text that one of these weights can't write.</summary>
    public static IEnumerable<Rune> MissingFor(string text, params FontWeight[] weights)
        => text.EnumerateRunes().Where(rune => !Rune.IsWhiteSpace(rune) && !Rune.IsControl(rune)
            && !weights.All(weight => FontFace.For(weight).Covers(rune.Value)));
}
