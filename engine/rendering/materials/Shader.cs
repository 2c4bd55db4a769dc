using System.Collections.Concurrent;

namespace Engine.Rendering;

/// <summary>
/// What a material is drawn with. The source declares its values, then has a part [vertex] with a function vertex()
/// and a part [fragment] with main(); "instance" in place of "uniform" marks values that may differ within one draw call.
/// A line "keywords" names what materials may switch on; each line "ahead" is a set of them that is translated while the player waits,
/// both with and without those that a question mark follows.
/// "passed" declares what vertex() hands to main(). Without a graphics card that is the cheap way for any value to get
/// there: each number of a uniform that main() reads costs as much as twenty sums. Not every driver has room for more than 15
/// of them, however small they are.
/// What changes a whole picture has one part [picture] with main(), which finds its place in the picture under uv.
/// </summary>
public sealed partial class Shader : Asset
{
    // Materials are also read in the background.
    static readonly ConcurrentDictionary<string, int> Ids = new();
    static readonly ConcurrentDictionary<int, string> Names = new();
    static readonly ConcurrentDictionary<string, Shader> Loaded = new();
    static int lastId;
    static int lastUid;

    readonly Dictionary<ulong, ShaderVariant> variants = [];
    readonly Dictionary<int, ShaderValue> byId = [];

    public Shader(string name, string source, DrawState? state = null, int queue = RenderQueue.Opaque)
    {
        (Name, State, Queue) = (name, state ?? DrawState.Opaque, queue);
        Source = new ShaderSource(name, source);
        foreach (var value in Source.Values)
            byId.Add(value.Id, value);
        Loaded[name] = this;
    }

    /// <summary>Values that hold for every material which has none of its own.</summary>
    public static ValueTable Globals { get; } = new();

    public DrawState State { get; }

    /// <summary>When its materials are drawn; see <see cref="RenderQueue"/>.</summary>
    public int Queue { get; }

    public IReadOnlyList<ShaderValue> Values => Source.Values;

    internal ShaderSource Source { get; }
    internal int Uid { get; } = Interlocked.Increment(ref lastUid);

    /// <inheritdoc cref="BuiltinShaders.Late"/>
    internal IEnumerable<string> Late
        => variants.Keys.Except(Source.Ahead).Select(keywords => $"{Name}: ahead {string.Join(' ', Source.NamesOf(keywords))}");

    /// <summary>The number of a value's name, for callers that set it often.</summary>
    public static int Id(string name)
    {
        if (Ids.TryGetValue(name, out var id))
            return id;
        id = Ids.GetOrAdd(name, static _ => Interlocked.Increment(ref lastId));
        Names[id] = name;
        return id;
    }

    public static string NameOf(int id) => Names[id];

    /// <summary>A shader by its name: one of the engine's own, or one that was made before.</summary>
    public static Shader Find(string name)
    {
        BuiltinShaders.Load();
        return Loaded.TryGetValue(name, out var shader) ? shader : throw new ShaderException($"there is no shader '{name}'");
    }

    public ShaderValue? ValueOf(int id) => byId.GetValueOrDefault(id);

    /// <summary>Whether the keyword changes anything.</summary>
    public bool Knows(string keyword) => (Source.Keywords & Keywords.Bit(keyword)) != 0;

    internal bool IsPerInstance(int id) => byId.TryGetValue(id, out var value) && value.PerInstance;

    /// <summary>The compiled form for these keywords; those that the source does not know make no difference.</summary>
    internal ShaderVariant Variant(GraphicsDevice device, ulong keywords)
    {
        keywords &= Source.Keywords;
        if (variants.TryGetValue(keywords, out var variant) && variant.Device == device)
            return variant;
        return variants[keywords] = new ShaderVariant(device, this, keywords);
    }
}

/// <summary>When a material is drawn within a camera's picture.</summary>
public static class RenderQueue
{
    public const int Opaque = 2000, Sky = 2900, Water = 2950, Transparent = 3000, Overlay = 4000;
}
