/*
 * Swaps the body and the face accessory, either for good from a template or for a while with
 * renderers lent by another object. Both ways of changing the body meet in WearBody, which finds
 * the parts by name, hangs them on this skeleton, colours them and enters them in the books. While
 * a body is lent, temporaryDataArray is set and the own body waits, inactive, in the cached
 * fields.
 */
using Engine.Rendering;

namespace Mewkin2;

public sealed partial class CharaModelControl
{
    /// <summary>How a part of a borrowed body hung before it was put on.</summary>
    readonly record struct TemporaryData(SkinnedMeshRenderer Renderer, Transform? Parent, Transform? Skeleton);

    /// <summary>
    /// Not null exactly while a lent body is worn.
    /// </summary>
    TemporaryData[]? temporaryDataArray;
    SkinnedMeshRenderer? cachedBody, cachedBodyDeco;

    public void ChangeBody(Template template)
    {
        // Comes first because it throws on a template without renderers, and then the old body is
        // still on.
        var (copy, renderers) = Unpack(template);
        // Gives a lent body back first, so that the discards below destroy the model's own body
        // and not somebody else's.
        ResetBodyTemporary();
        // Before the decoration goes: Discard strikes only that one renderer from the books, and
        // PiecesOf finds nothing below a dead one.
        foreach (var piece in PiecesOf(BodyDeco))
            RemoveRenderer(piece, deleteMaterial: true);
        Discard(BodyDeco);
        Discard(Body);
        WearBody(renderers);
        DropEmpty(copy);
    }

    void WearBody(SkinnedMeshRenderer[] renderers)
    {
        // Must be first, as the steps below work on Body, BodyDeco and the skin slot that it sets.
        ReloadBodyMesh(renderers);
        PutOn(renderers, BodyDecoName);
        ReapplyColorProfile();
        ApplySkinMaterial(Body, bodySkinMaterialIndex);
        AddRenderer(Body);
        AddRenderer(BodyDeco);
        foreach (var piece in PiecesOf(BodyDeco))
            AddRenderer(piece);
    }

    void ReloadBodyMesh(SkinnedMeshRenderer[] renderers)
    {
        Body = Named(renderers, BodyName);
        BodyDeco = Named(renderers, BodyDecoName);
        bodySkinMaterialIndex = SkinMatIndexFinder(Body);
    }

    /// <summary>Shows what another object shows in place of the body, until it is given back.</summary>
    public void ChangeBodyTemporary(SceneObject? body)
    {
        if (!body.IsAlive())
            return;
        // Otherwise the body cached below could be a lent one, and the own body would be lost.
        ResetBodyTemporary();
        SkinnedMeshRenderer[] renderers = [.. body.FindAll<SkinnedMeshRenderer>()];
        // Noted before WearBody, which gives the renderers a new parent and skeleton.
        temporaryDataArray = Array.ConvertAll(
            renderers, renderer => new TemporaryData(renderer, renderer.Transform.Parent, renderer.Skeleton));
        (cachedBody, cachedBodyDeco) = (Body, BodyDeco);
        SetOwnBody(false);
        WearBody(renderers);
    }

    public void ResetBodyTemporary()
    {
        if (temporaryDataArray is not { } borrowed)
            return;
        temporaryDataArray = null;
        foreach (var (renderer, parent, skeleton) in borrowed)
            if (renderer.IsAlive())
            {
                // The materials leave the books but live on, since they go back with their
                // renderer.
                RemoveRenderer(renderer, deleteMaterial: false);
                // A parent that died in the meantime counts as none.
                renderer.Transform.SetParent(parent.OrNull());
                renderer.Skeleton = skeleton;
            }
        SetOwnBody(true);
        ReloadBodyMesh([.. new[] { cachedBody, cachedBodyDeco }.OfType<SkinnedMeshRenderer>()]);
        (cachedBody, cachedBodyDeco) = (null, null);
        // ChangeSkinMaterial reaches only the body worn at the time, so the own one may have
        // missed a new coat.
        ApplySkinMaterial();
    }

    void SetOwnBody(bool visible)
    {
        cachedBody?.Owner.SetActive(visible);
        cachedBodyDeco?.Owner.SetActive(visible);
    }

    /// <summary>None takes the present one off.</summary>
    public void ChangeFaceAccessory(Template? template)
    {
        foreach (var piece in PiecesOf(FaceAccessory))
            RemoveRenderer(piece, deleteMaterial: true);
        Discard(FaceAccessory);
        FaceAccessory = null;
        if (template is null)
            return;
        var copy = template.Instantiate(CachedTransform);
        FaceAccessory = copy.Find<MeshRenderer>(inactive: true)
            ?? throw new InvalidOperationException($"template {template.Name} shows nothing for a face");
        // Takes the place of the eyes below their parent, and so moves with the head.
        var place = FaceAccessory.Transform;
        place.SetParent(Eye.Transform.Parent);
        (place.LocalPosition, place.LocalRotation) = (Eye.Transform.LocalPosition, Eye.Transform.LocalRotation);
        AddRenderer(FaceAccessory);
        foreach (var piece in PiecesOf(FaceAccessory))
            AddRenderer(piece);
        // Once the accessory has moved out, the copy is a mere wrapper; if the renderer sits on
        // the copy itself, it must stay.
        if (FaceAccessory.Owner != copy)
            copy.Destroy();
    }
}
