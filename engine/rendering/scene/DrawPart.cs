using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// One material slot of a renderer as the draw lists see it. Parts with the same key differ only in what instances
/// may differ in, whoever owns their materials.
/// </summary>
struct DrawPart
{
    public Material? Material;
    public ulong Key;

    /// <summary>Equal for parts of all meshes that look the same.</summary>
    public ulong Look;

    /// <summary>What its mesh and its values ask of the shader.</summary>
    public ulong Keywords;
    public Vector4 Value0, Value1, Value2;
    public float Spotlight;

    /// <summary>Its material asks to be drawn above everything.</summary>
    public bool Above;
    int materialVersion, ownVersion;
    Mesh? mesh;

    public readonly bool IsStale(Material material, ValueTable? own, Mesh mesh)
        => Material != material || materialVersion != material.Version || ownVersion != (own?.Version ?? 0) || this.mesh != mesh;

    public void Resolve(Material material, ValueTable? own, Mesh mesh, int slot)
    {
        (Material, materialVersion, ownVersion, this.mesh) = (material, material.Version, own?.Version ?? 0, mesh);
        var shader = material.Shader;
        Look = material.ContentHash();
        if (own?.ContentHash(shader, material.Values) is > 0 and var difference)
            Look = Hashing.Mix(Look, difference);
        Key = Hashing.Mix(Look, (ulong)mesh.Uid << 8 | (uint)slot);
        Keywords = KeywordsOf(mesh) | KeywordsOf(material, own);
        Spotlight = Value(ShaderIds.Spotlight, default, material, own).X;
        Above = Value(ShaderIds.MostTop, default, material, own).X > 0;
        var instanceValues = shader.Source.InstanceValues;
        if (instanceValues.Count > 0)
            Value0 = Value(instanceValues[0].Id, instanceValues[0].Default, material, own);
        if (instanceValues.Count > 1)
            Value1 = Value(instanceValues[1].Id, instanceValues[1].Default, material, own);
        if (instanceValues.Count > 2)
            Value2 = Value(instanceValues[2].Id, instanceValues[2].Default, material, own);
    }

    public static ulong KeywordsOf(Mesh mesh) => mesh.IsSkinned ? ShaderSource.SkinnedBit : 0;

    public static ulong KeywordsOf(Material material, ValueTable? own)
    {
        var keywords = material.KeywordBits;
        if ((own?.GetTexture(ShaderIds.MainTexture) ?? material.Values.GetTexture(ShaderIds.MainTexture)) is not null)
            keywords |= ShaderSource.TexturedBit;
        if (Value(ShaderIds.RimColor, default, material, own).W > 0)
            keywords |= ShaderSource.GlowBit;
        return keywords;
    }

    public readonly void WriteTo(ref Instance instance)
        => (instance.Spotlight, instance.Value0, instance.Value1, instance.Value2) = (Spotlight, Value0, Value1, Value2);

    static Vector4 Value(int id, Vector4 otherwise, Material material, ValueTable? own)
        => own is not null && own.TryGet(id, out var value) || material.Values.TryGet(id, out value) ? value : otherwise;
}
