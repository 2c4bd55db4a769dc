namespace Engine.Rendering;

/// <summary>The names of the layers in which transparent things are drawn, the lowest first.</summary>
public static class SortingLayers
{
    internal const int Most = 8;

    static string[] names = ["Default"];

    public static IReadOnlyList<string> Names
    {
        get => names;
        set => names = value.Count is > 0 and <= Most
            ? [.. value]
            : throw new ArgumentException($"there can be 1 to {Most} sorting layers, not {value.Count}");
    }

    /// <summary>The lowest layer where there is none of that name.</summary>
    public static int Find(string name) => Math.Max(0, Array.IndexOf(names, name));
}
