using Engine.Rendering;

namespace Mewkin2;

/// <summary>Dyes meshes in one colour.</summary>
public sealed class MeshColorProfile : DataAsset
{
    public Color color = Color.White;

    readonly Dictionary<Mesh, Mesh> meshes = [];

    /// <summary>The dyed copy. The mesh's own transparency stays.</summary>
    public Mesh Get(Mesh source)
    {
        if (meshes.TryGetValue(source, out var known))
            return known;
        var dyed = source.Copy();
        var coat = color.Packed();
        dyed.Colors = source.Colors.Length == 0
            ? [.. Enumerable.Repeat(coat, source.Positions.Length)]
            : Array.ConvertAll(source.Colors, own => (coat & 0x00FFFFFF) | (own & 0xFF000000));
        dyed.Changed();
        return meshes[source] = dyed;
    }

    public void Clear() => meshes.Clear();
}

/// <summary>Lets the model beside it wear one colour.</summary>
public sealed class SkinnedMeshVertexColor : Component
{
    SkinnedMeshRenderer? meshRenderer;
    Mesh? source;

    protected override void OnCreate() => Init();

    public void Init()
    {
        meshRenderer ??= Get<SkinnedMeshRenderer>();
        source ??= meshRenderer?.Mesh;
    }

    /// <summary>Without a profile it is itself again.</summary>
    public void SetColor(MeshColorProfile? profile)
    {
        Init();
        if (meshRenderer is not null && source is not null)
            meshRenderer.Mesh = profile?.Get(source) ?? source;
    }
}
