using System.Collections.Concurrent;

namespace Engine.Rendering;

/// <summary>The engine's own shaders, from the files in rendering/shaders.</summary>
static class BuiltinShaders
{
    static readonly ConcurrentDictionary<string, string> Texts = new();
    static readonly Lazy<bool> Loaded = new(LoadAll);
    static readonly List<Shader> All = [];

    public static void Load() => _ = Loaded.Value;

    /// <summary>What somebody has drawn with though no line "ahead" names it, as such lines.</summary>
    public static IEnumerable<string> Late => All.SelectMany(static shader => shader.Late);

    /// <summary>What is worth translating before somebody needs it.</summary>
    public static IEnumerable<(Shader Shader, ulong Keywords)> Ahead
    {
        get
        {
            Load();
            return All.SelectMany(static shader => shader.Source.Ahead.Select(keywords => (shader, keywords)));
        }
    }

    static bool LoadAll()
    {
        Add("Toon", DrawState.Opaque, RenderQueue.Opaque);
        Add("Sea", DrawState.Transparent with { DepthWrite = true }, RenderQueue.Water);
        Add("Sky", new DrawState { DepthTest = Compare.LessEqual }, RenderQueue.Sky);
        Add("Sprite", DrawState.Transparent with { Cull = Cull.None }, RenderQueue.Transparent);
        Add("Particle", DrawState.Transparent with { Blend = Blend.Premultiplied, Cull = Cull.None }, RenderQueue.Transparent);
        // The stencil lets each place darken once, however many parts of a body cast it.
        Add(
            "FlattenShadow",
            DrawState.Transparent with { Cull = Cull.None, Stencil = new StencilRule(Compare.Equal, 0, OnPass: StencilOp.Increase) },
            RenderQueue.Transparent);
        Add("Canvas", DrawState.Overlay, RenderQueue.Overlay);
        Add("Blur", new DrawState(), RenderQueue.Overlay);
        Add("FrameMean", new DrawState(), RenderQueue.Overlay);
        Add("Glow", new DrawState { Blend = Blend.Add }, RenderQueue.Overlay);
        Add("Compose", new DrawState(), RenderQueue.Overlay);
        Add("Stretch", new DrawState(), RenderQueue.Overlay);
        Add("Shadow", DrawState.Opaque with { HideColor = true, Cull = Cull.Front }, RenderQueue.Opaque);
        return true;
    }

    static void Add(string name, DrawState state, int queue) => All.Add(new Shader(name, Read(name), state, queue));

    public static string Read(string name) => Texts.GetOrAdd(name, static n =>
    {
        using var stream = typeof(BuiltinShaders).Assembly.GetManifestResourceStream(n + ".glsl")
            ?? throw new ShaderException($"the engine lacks {n}.glsl");
        return new StreamReader(stream).ReadToEnd();
    });
}
