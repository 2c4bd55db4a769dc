/*
 * Replaces the head with all that came with it: decoration, its shadow mesh and loose parts.
 * ChangeHead unpacks a copy, clears the old head, moves the new pieces onto this skeleton, drops
 * the emptied copy, and only then colours and books them.
 */
using Engine.Rendering;

namespace Mewkin2;

public sealed partial class CharaModelControl
{
    public void ChangeHead(Template template)
    {
        var (copy, renderers) = Unpack(template);
        // Before ReloadHeadMesh, which overwrites the properties that lead to the old pieces.
        TakeOffHead();
        ReloadHeadMesh(renderers);
        // Before DropEmpty, which would destroy the parts together with the copy.
        TakeHeadParts(copy);
        PutOn(renderers, HeadDecoName);
        DropEmpty(copy);
        ReapplyColorProfile();
        ApplySkinMaterial(Head, headSkinMaterialIndex);
        AddRenderer(Head);
        AddRenderer(HeadDeco);
        foreach (var piece in PiecesOf(HeadDeco))
            AddRenderer(piece);
        foreach (var piece in HeadParts?.Renderers ?? [])
            AddRenderer(piece);
    }

    void TakeOffHead()
    {
        foreach (var piece in PiecesOf(HeadDeco))
            RemoveRenderer(piece, deleteMaterial: true);
        Discard(HeadDecoShadow);
        Discard(HeadDeco);
        Discard(Head);
        if (!HeadParts.IsAlive())
            return;
        // These hang on a bone and not below the head, so discarding the head does not take them
        // along.
        foreach (var renderer in HeadParts.Renderers)
            RemoveRenderer(renderer, deleteMaterial: true);
        HeadParts.Owner.DestroyNow();
    }

    /// <summary>A single part of another name than a head's is all there is: a costume that covers the head.</summary>
    void ReloadHeadMesh(SkinnedMeshRenderer[] renderers)
    {
        if (renderers is [var only])
        {
            var isHead = only.Owner.Name == HeadName;
            (Head, HeadDeco, HeadDecoShadow) = (isHead ? only : null, isHead ? null : only, null);
        }
        else
        {
            Head = Named(renderers, HeadName);
            HeadDecoShadow = Named(renderers, HeadDecoShadowName);
            // The shadow's name contains the decoration's name, so it is looked up first and left
            // out here.
            HeadDeco = Array.Find(renderers, renderer => renderer != HeadDecoShadow && renderer.Owner.Name.Contains(HeadDecoName));
        }
        // A missing piece counts as 0: a head of 0.4 under a hat of 0.55 gives 0.55.
        HeadSize = Math.Max(HeightOf(Head), HeightOf(HeadDeco));
        headSkinMaterialIndex = SkinMatIndexFinder(Head);
    }

    /// <summary>Hangs them on the bone that they are below in the template.</summary>
    void TakeHeadParts(SceneObject copy)
    {
        HeadParts = copy.Find<CharaModelParts>(inactive: true);
        if (HeadParts?.Transform is not { Parent: { } parent } parts || FindBone(parent.Owner.Name) is not { } bone)
            return;
        // Keeps the local offset, so that the parts sit on this bone as they did on the
        // template's.
        parts.SetParent(bone, keepWorld: false);
    }
}
