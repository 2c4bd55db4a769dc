using Engine.Rendering;

namespace Mewkin2;

/// <summary>Cuts the mesh of a large water into a grid of pieces, so that only those in view are drawn.</summary>
public sealed class WaterSurfaceDivider : Component
{
    /// <summary>Smaller meshes stay whole.</summary>
    const int FewestIndices = 50_000;
    const int Division = 10;

    /// <summary>What a piece of water needs of a vertex.</summary>
    public struct Vertex : WaterHelper.IVertex
    {
        public Vector3 position;
        public (WaterHelper.UNorm8 X, WaterHelper.UNorm8 Y, WaterHelper.UNorm8 Z, WaterHelper.UNorm8 W) normal;
        public uint color;
        public Vector2 uv;

        public static Vertex Default => new() { normal = (0f, 1f, 0f, 1f), color = uint.MaxValue };

        public readonly Vector3 Position => position;

        public void Read(VertexAttribute attribute, ReadOnlySpan<byte> ptr)
        {
            switch (attribute.Part)
            {
                case VertexPart.Position:
                    position = WaterHelper.Read3(attribute, ptr);
                    break;
                case VertexPart.Normal:
                    var up = WaterHelper.Read3(attribute, ptr);
                    normal = (up.X, up.Y, up.Z, 1f);
                    break;
                case VertexPart.Color:
                    color = ((Color)WaterHelper.Read4(attribute, ptr)).Packed();
                    break;
                case VertexPart.Uv:
                    uv = WaterHelper.Read2(attribute, ptr);
                    break;
            }
        }
    }

    IReadOnlyList<Mesh> m_DividedMesh = [];
    readonly List<MeshRenderer> m_DividedRenderers = [];

    /// <summary>None while the water is whole.</summary>
    public IReadOnlyList<MeshRenderer> Pieces => m_DividedRenderers;

    protected override void OnCreate() => Divide();

    protected override void OnDestroy()
    {
        foreach (var mesh in m_DividedMesh)
            mesh.Destroy();
    }

    /// <summary>Until the pieces are there, the water is drawn as a whole; so it is when something goes wrong.</summary>
    public async void Divide()
    {
        try
        {
            var source = Get<MeshRenderer>();
            if (source?.Mesh is not { } mesh || (mesh.SlotStarts is [_, var next, ..] ? next : mesh.Triangles.Length) < FewestIndices)
                return;
            var pieces = await MeshDivide(mesh);
            if (IsGone)
            {
                foreach (var piece in pieces)
                    piece.Destroy();
                return;
            }
            m_DividedMesh = pieces;
            foreach (var piece in pieces)
            {
                var renderer = new SceneObject(piece.Name, Transform) { Layer = Owner.Layer }.Add<MeshRenderer>();
                (renderer.Mesh, renderer.SharedMaterial, renderer.CastsShadow) = (piece, source.SharedMaterial, source.CastsShadow);
                m_DividedRenderers.Add(renderer);
            }
            // It goes on telling when it is in view, but draws nothing.
            source.SetMaterials();
        }
        catch (Exception error)
        {
            Faults.Report(error, this, nameof(Divide));
        }
    }

    /// <summary>A piece for each cell, empty ones too; the cells lie row by row.</summary>
    public static async Task<IReadOnlyList<Mesh>> MeshDivide(Mesh mesh)
    {
        var (vertices, indices) = await WaterHelper.GetMeshData(mesh, Vertex.Default);
        var (bounds, cell) = (mesh.Bounds, mesh.Bounds.Size / Division);
        var pieces = await Task.Run(() =>
        {
            var map = new Dictionary<int, int>();
            return WaterHelper.SplitTriangles(vertices, indices, Division, cell)
                .ConvertAll(bin => (Vertices: WaterHelper.Reindex(vertices, bin, map), Indices: bin));
        });
        return [.. pieces.Select((piece, k) => MakePiece(
            $"{mesh.Name} #({k % Division},{k / Division})/({Division},{Division})", piece.Vertices, piece.Indices))];
    }

    static Mesh MakePiece(string name, Vertex[] vertices, List<int> indices)
    {
        var mesh = new Mesh
        {
            Name = name, Triangles = Mesh.Pack(indices), Positions = Array.ConvertAll(vertices, static v => v.position),
            Uvs = Array.ConvertAll(vertices, static v => v.uv),
            Normals = Array.ConvertAll(vertices, static v => new Vector3(v.normal.X, v.normal.Y, v.normal.Z)),
            Colors = Array.ConvertAll(vertices, static v => v.color),
        };
        mesh.Changed();
        return mesh;
    }
}
