namespace Authoring.Models.Islands;

/// <summary>The colours of an island's ground. As it stands, it is spring.</summary>
public sealed record Soil
{
    public static readonly Soil Spring = new();

    /// <summary>Sand the colour of tea with milk, golden grass, slate, and leaves that have fallen.</summary>
    public static readonly Soil Autumn = new()
    {
        Grass = Color.Hex("#D3D36C"), Meadow = Color.Hex("#F3D678"), Lawn = Color.Hex("#E9E58C"), Mown = Color.Hex("#DCDA7A"),
        Crest = Color.Hex("#F8D670"), Tuft = Color.Hex("#B79C45"),
        Sand = Color.Hex("#EDD6B8"), WetSand = Color.Hex("#CDB198"), Way = Color.Hex("#F2DFCB"), WayRim = Color.Hex("#DCBFA6"),
        Flag = Color.Hex("#FCF1E4"), Joint = Color.Hex("#9A879A"),
        Stones = [Color.Hex("#D3C9D6"), Color.Hex("#C4B9CA"), Color.Hex("#E3D8DB"), Color.Hex("#BDC0D0")],
        Petals = [Color.Hex("#E2553A"), Color.Hex("#F0893A"), Color.Hex("#F6C23F"), Color.Hex("#C8403F")], Heart = Color.Hex("#B4472F"),
        Shallow = Color.Hex("#86CDBE"), Deep = Color.Hex("#3A8FB0"), Foam = Color.Hex("#FFF1DC"), Seabed = Color.Hex("#E2CDB4"),
        Ripple = Color.Hex("#CDB59C"),
    };

    public Color Grass { get; init; } = Palette.Grass;
    public Color Meadow { get; init; } = Color.Hex("#B9E07C");
    public Color Tuft { get; init; } = Palette.Leaf;

    /// <summary>What parks are striped with.</summary>
    public Color Lawn { get; init; } = Color.Hex("#BDE584");
    public Color Mown { get; init; } = Color.Hex("#B1DC77");

    public Color Sand { get; init; } = Palette.Sand;
    public Color WetSand { get; init; } = Color.Hex("#E2CB9C");

    public Color Way { get; init; } = Color.Hex("#F3DDAE");
    public Color WayRim { get; init; } = Color.Hex("#E3C592");

    /// <summary>Stones that lie in the way.</summary>
    public Color Flag { get; init; } = Color.Hex("#FBEBC8");

    // Steps: grass over a wall of stones.
    public Color Crest { get; init; } = Color.Hex("#C4E788");
    public Color Joint { get; init; } = Color.Hex("#C4AA8C");
    public Color[] Stones { get; init; } = [Color.Hex("#EBDCC2"), Color.Hex("#E0CBA9"), Color.Hex("#F1E6D2"), Color.Hex("#DCC9BE")];

    /// <summary>Of flowers, or fallen leaves.</summary>
    public Color[] Petals { get; init; } = [Palette.Cream, Palette.Cream, Color.Hex("#FFC2D4"), Color.Hex("#FFE28A")];
    public Color Heart { get; init; } = Palette.Sun;

    // The sea, and what one sees through it.
    public Color Shallow { get; init; } = new(0.561f, 0.867f, 0.847f);
    public Color Deep { get; init; } = new(0.247f, 0.655f, 0.788f);
    public Color Foam { get; init; } = new(1f, 0.995f, 0.97f);
    public Color Seabed { get; init; } = Color.Hex("#F4E3B8");
    public Color Ripple { get; init; } = Color.Hex("#E6CF9E");
}
