/*
 * Holds the names and order numbers of decoration themes and colour variations; a Deco finds its
 * theme here by ThemeId.
 */
namespace Mewkin2.Net;

[Serializable]
public class DecoTheme : IServerData<int>, IFixedData
{
    public int DecoThemeId;
    public string Name;
    public int OrderNumber;

    public int GetKey() => DecoThemeId;
}

[Serializable]
public class ColorVariation : IServerData<int>, IFixedData
{
    public int ColorVariationId;
    public string Name;
    public int OrderNumber;

    public int GetKey() => ColorVariationId;
}
