namespace Engine.Rendering;

/// <summary>
/// How pictures are made. A graphics card does much in passing that a processor has to save on. Chosen once, when the window
/// opens, and read by all; what depends on the version of OpenGL alone stands in <see cref="GraphicsDevice"/>.
/// </summary>
public sealed record DrawingWay
{
    /// <summary>What drivers call themselves where the processor draws.</summary>
    static readonly string[] processors = ["llvmpipe", "softpipe", "SwiftShader", "Microsoft Basic Render", "Apple Software Renderer"];

    /// <summary>On a machine with a graphics card.</summary>
    public static readonly DrawingWay Card = new()
    {
        Samples = 4,
        ImagesRest = 60,
    };

    /// <summary>Without one: the processor's cores draw, out of the game's own memory.</summary>
    public static readonly DrawingWay Processor = new()
    {
        MeansOverFrames = true,
        MeshFineness = 0.8f,
        KeepsShadows = true,
        ShowsLate = true,
        Portion = 10_000,
        HalvesFarImages = true,
        MakesSmallerImages = true,
        OrdersLikeWindow = true,
        ChangesInPlace = true,
        CopiesToRead = true,
        WaterFineness = 0.5f,
        ShadowFineness = 1,
    };

    /// <summary>At so many points each pixel of the world is looked at (multisampling).</summary>
    public int Samples { get; init; } = 1;

    /// <summary>In place of that the mean of several frames is shown (temporal antialiasing).</summary>
    public bool MeansOverFrames { get; init; }

    /// <summary>How many triangles things have (level of detail): below 1, the coarser form of a mesh comes sooner.</summary>
    public float MeshFineness { get; init; } = 1;

    /// <summary>Shadows of what stands still are kept. A card draws all of them anew as quickly as it copies them.</summary>
    public bool KeepsShadows { get; init; }

    /// <summary>
    /// Showing a picture waits for all that was begun. So each one is drawn while the world takes its next step, and shown
    /// when the next one is under way.
    /// </summary>
    public bool ShowsLate { get; init; }

    /// <summary>After so many triangles they are handed over: one core prepares them, and the others have work only then.</summary>
    public int Portion { get; init; } = int.MaxValue;

    /// <summary>
    /// Images that pictures did without for so many seconds leave the graphics
    /// side, if they can come again within a moment.
    /// </summary>
    public double ImagesRest { get; init; } = 7;

    /// <summary>Textures that are seen from afar alone do without their finest form (their first mip level).</summary>
    public bool HalvesFarImages { get; init; }

    /// <summary>
    /// The game makes the smaller forms of a texture (mip levels) itself: the
    /// driver would treat each as a picture to be drawn.
    /// </summary>
    public bool MakesSmallerImages { get; init; }

    /// <summary>Pictures on their way to the window have its order of colours (BGRA), and are copied as they are.</summary>
    public bool OrdersLikeWindow { get; init; }

    /// <summary>Parts of a buffer may change while it is in use. A card may still read the last frame's, so it gets all anew.</summary>
    public bool ChangesInPlace { get; init; }

    /// <summary>
    /// Whoever reads a picture that was drawn into waits for all drawing under
    /// way, however old it is. A copy is read at once.
    /// </summary>
    public bool CopiesToRead { get; init; }

    /// <summary>Of the pictures of what lies in water, along each side.</summary>
    public float WaterFineness { get; init; } = 1;

    /// <summary>Of shadows, for each pixel of the display. At twice as many their edges are even, and more would show nothing.</summary>
    public int ShadowFineness { get; init; } = 2;

    /// <summary>
    /// The way that suits a driver, unless whoever starts the program wants the other
    /// one: <c>MEWKIN_DRAWING=card</c> or <c>processor</c>.
    /// </summary>
    internal static DrawingWay For(string driver)
    {
        var way = AppSettings.Get("DRAWING", "") switch
        {
            "card" => Card,
            "processor" => Processor,
            "" => Array.Exists(processors, name => driver.Contains(name, StringComparison.OrdinalIgnoreCase)) ? Processor : Card,
            var other => throw new WindowException($"MEWKIN_DRAWING is either card or processor, not '{other}'"),
        };
        return DriverFaults.MisplacesKeptShadows(driver) ? way with { KeepsShadows = false } : way;
    }
}
