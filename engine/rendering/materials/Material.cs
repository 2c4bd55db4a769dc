using System.Numerics;

namespace Engine.Rendering;

/// <summary>How a surface looks: a shader with values and keywords. Renderers may share one or have copies of their own.</summary>
[SavedBy(typeof(MaterialCodec))]
public sealed class Material : Asset
{
    ulong keywords;
    DrawState state;
    int queue;
    ulong hash;
    int hashedValues, hashedOwn, ownVersion = 1;

    public Material(Shader shader)
    {
        (Name, Shader, state, queue) = (shader.Name, shader, shader.State, shader.Queue);
    }

    /// <summary>A copy with the same name and values.</summary>
    public Material(Material other) : this(other.Shader)
    {
        Name = other.Name;
        CopyFrom(other);
    }

    public Material(string shader) : this(Shader.Find(shader)) { }

    /// <summary>The one renderer whose own copy this is.</summary>
    internal Renderer? Wearer { get; init; }

    public Shader Shader { get; private set; }
    public ValueTable Values { get; } = new();

    public DrawState State
    {
        get => state;
        set
        {
            state = value;
            ownVersion++;
        }
    }

    public int Queue
    {
        get => queue;
        set
        {
            queue = value;
            ownVersion++;
        }
    }

    public Color Color
    {
        get => GetColor(ShaderIds.Color);
        set => Set(ShaderIds.Color, value);
    }

    public Texture? MainTexture
    {
        get => GetTexture(ShaderIds.MainTexture);
        set => Set(ShaderIds.MainTexture, value);
    }

    internal ulong KeywordBits => keywords;

    /// <summary>Grows with every change of what is drawn.</summary>
    internal int Version => Values.Version + ownVersion;

    public void Enable(string keyword) => Switch(keyword, true);
    public void Disable(string keyword) => Switch(keyword, false);
    public bool IsEnabled(string keyword) => (keywords & Keywords.Bit(keyword)) != 0;

    public void Switch(string keyword, bool on)
    {
        var bit = Keywords.Bit(keyword);
        var wanted = on ? keywords | bit : keywords & ~bit;
        if (wanted == keywords)
            return;
        keywords = wanted;
        ownVersion++;
    }

    /// <summary>Whether the shader reads a value of this name.</summary>
    public bool Has(string name) => Has(Shader.Id(name));
    public bool Has(int id) => Shader.ValueOf(id) is not null;

    public void Set(string name, float value) => Values.Set(name, value);
    public void Set(string name, Vector4 value) => Values.Set(name, value);
    public void Set(string name, Color value) => Values.Set(name, value);
    public void Set(string name, Texture? value) => Values.Set(name, value);
    public void Set(string name, in Matrix4x4 value) => Values.Set(name, value);
    public void Set(int id, float value) => Values.Set(id, value);
    public void Set(int id, Vector4 value) => Values.Set(id, value);
    public void Set(int id, Color value) => Values.Set(id, value);
    public void Set(int id, Texture? value) => Values.Set(id, value);

    public Vector4 GetVector(int id) => Values.TryGet(id, out var value) ? value : Shader.ValueOf(id)?.Default ?? default;
    public Vector4 GetVector(string name) => GetVector(Shader.Id(name));
    public float GetFloat(string name) => GetVector(name).X;
    public float GetFloat(int id) => GetVector(id).X;
    public Color GetColor(string name) => (Color)GetVector(name);
    public Color GetColor(int id) => (Color)GetVector(id);
    public Texture? GetTexture(string name) => Values.GetTexture(Shader.Id(name));
    public Texture? GetTexture(int id) => Values.GetTexture(id);

    /// <summary>Where a texture begins and how often it repeats, in the value that shaders read as name + "_ST".</summary>
    public void SetTextureArea(string name, Vector2 scale, Vector2 offset) => Set(name + "_ST", new Vector4(scale, offset.X, offset.Y));

    /// <summary>Takes over shader, values, keywords and settings.</summary>
    public void CopyFrom(Material other)
    {
        Values.CopyFrom(other.Values);
        (Shader, keywords, state, queue) = (other.Shader, other.keywords, other.state, other.queue);
        ownVersion++;
    }

    /// <summary>Equal for materials that draw the same.</summary>
    internal ulong ContentHash()
    {
        if (hashedValues == Values.Version && hashedOwn == ownVersion)
            return hash;
        (hashedValues, hashedOwn) = (Values.Version, ownVersion);
        hash = Hashing.Mix((ulong)Shader.Uid, keywords);
        hash = Hashing.Mix(hash, (ulong)state.GetHashCode() << 16 ^ (ulong)queue);
        return hash = Hashing.Mix(hash, Values.ContentHash(Shader));
    }
}
