/*
 * Holds the colours that the models share, so a change to one recolours whatever names it, from
 * the bridge's posts to a worm's eyes.
 */
namespace Authoring.Models;

/// <summary>The colours that the island is made of.</summary>
public static class Palette
{
    public static readonly Color Cream = Color.Hex("#FFF6E0");
    public static readonly Color Sand = Color.Hex("#F6E2B3");
    /// <summary>
    /// The map in Keepsakes writes this same value out for its green patch, so a change here does
    /// not reach it.
    /// </summary>
    public static readonly Color Grass = Color.Hex("#A5D66B");
    public static readonly Color Leaf = Color.Hex("#6FB552");
    public static readonly Color Wood = Color.Hex("#B98354");
    public static readonly Color Roof = Color.Hex("#F2785C");
    public static readonly Color Teal = Color.Hex("#5DB5AC");
    public static readonly Color Sky = Color.Hex("#BFE8F5");
    public static readonly Color Sun = Color.Hex("#FFC93C");
    public static readonly Color Berry = Color.Hex("#FF5C8A");
    public static readonly Color Ink = Color.Hex("#6B4A32");
    public static readonly Color Mint = Color.Hex("#B5E5CF");
    public static readonly Color Sea = Color.Hex("#6CC3D5");
    public static readonly Color Plum = Color.Hex("#B48AC8");
    public static readonly Color Stone = Color.Hex("#D9CFC4");
}
