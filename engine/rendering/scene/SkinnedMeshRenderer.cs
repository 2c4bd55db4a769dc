using System.Buffers;
using System.Numerics;

namespace Engine.Rendering;

/// <summary>
/// Draws a mesh that follows the bones of a skeleton. Bones are found by the names that the mesh gives, so costumes
/// and parts made elsewhere fit any skeleton that has them.
/// </summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    [Saved] Mesh? mesh;
    [Saved] Transform? skeleton;

    /// <summary>Lent, and longer than needed.</summary>
    Transform?[] bones = [];
    int boneCount, bonesFrame = -1, firstBone;
    bool isBound;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            Rebind();
        }
    }

    /// <summary>The object above all bones; the renderer's own parent where none is set.</summary>
    public Transform? Skeleton
    {
        get => skeleton;
        set
        {
            skeleton = value;
            Rebind();
        }
    }

    /// <summary>The skeleton's bones in the mesh's order; what it lacks follows the skeleton itself.</summary>
    public IReadOnlyList<Transform?> Bones
    {
        get
        {
            Bind();
            return new ArraySegment<Transform?>(bones, 0, boneCount);
        }
    }

    /// <summary>Looks the bones up again, after the skeleton's objects were exchanged or renamed.</summary>
    public void Rebind()
    {
        Array.Clear(bones);
        isBound = false;
    }

    protected internal override Mesh? CurrentMesh => mesh;
    Transform Root => skeleton ?? Transform.Parent ?? Transform;

    protected override uint PlacementVersion => Transform.Version + Root.Version;

    void Bind()
    {
        if (isBound)
            return;
        isBound = true;
        MakeRoom();
        var root = Root.Owner;
        for (var i = 0; i < boneCount; i++)
            bones[i] = root.FindByName(mesh!.BoneNames[i])?.Transform;
    }

    void MakeRoom()
    {
        boneCount = mesh?.BoneNames.Length ?? 0;
        if (bones.Length >= boneCount)
            return;
        GiveRoomBack();
        bones = ArrayPool<Transform?>.Shared.Rent(boneCount);
    }

    void GiveRoomBack()
    {
        if (bones.Length > 0)
            ArrayPool<Transform?>.Shared.Return(bones, clearArray: true);
        bones = [];
    }

    /// <summary>Bones move without the renderer's own transform, so the box is around the skeleton, with room for a stretch.</summary>
    protected override Bounds ComputeBounds(Mesh mesh, in Matrix4x4 placement)
    {
        var size = mesh.Bounds.Size;
        var reach = Math.Max(size.X, Math.Max(size.Y, size.Z));
        var box = Bounds.Around(mesh.Bounds.Center, new Vector3(reach * 1.3f));
        return box.Transformed(Root.LocalToWorld);
    }

    internal override int WriteBones(BoneBuffer buffer)
    {
        if (bonesFrame == buffer.Frame)
            return firstBone;
        bonesFrame = buffer.Frame;
        Bind();
        var rows = buffer.Reserve(boneCount, out firstBone);
        ref readonly var lost = ref Root.LocalToWorld;
        var poses = mesh!.BindPoses;
        for (var i = 0; i < boneCount; i++)
            BoneBuffer.Write(rows.Slice(i * 3, 3), poses[i] * (bones[i] is { IsGone: false } bone ? bone.LocalToWorld : lost));
        return firstBone;
    }

    protected override void OnParentChanged()
    {
        base.OnParentChanged();
        Rebind();
    }

    /// <summary>Many wait ready for a long time until they are shown in the middle of play.</summary>
    protected override void OnCreate()
    {
        MakeRoom();
        base.OnCreate();
    }

    protected override void OnDestroy()
    {
        GiveRoomBack();
        isBound = false;
    }
}
