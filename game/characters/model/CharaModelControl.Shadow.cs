/*
 * Draws the shadow by adding one more material to head, body and their decorations.
 * SetFlattenShadow adds or removes it, and OnLateUpdate has UpdateFlattenShadowParameters tell the
 * added materials where the model stands. Without headFlattenShadow nothing happens.
 */
using Engine.Rendering;

namespace Mewkin2;

// A flat shadow on the ground, for screens that cast none.
public sealed partial class CharaModelControl
{
    const int FlattenShadowSortingOrder = 10;

    static readonly int PlanePosition = Shader.Id("_PlanePosition");

    [field: Saved] public Material? headFlattenShadow { get; set; }

    public List<Material> CachedHeadFlattenShadow { get; } = [];

    public void SetFlattenShadow(bool isActive)
    {
        foreach (var renderer in (Renderer?[])[Head, Body, HeadDeco, BodyDeco])
            if (renderer is not null && headFlattenShadow is not null)
            {
                // Taken off by shader, since the material on the renderer need not be the very
                // object that was handed in.
                if (isActive)
                    AddFlattenShadow(renderer, headFlattenShadow);
                else
                    renderer.SetMaterials([.. renderer.Materials.Where(material => material?.Shader != headFlattenShadow.Shader)]);
            }
    }

    void AddFlattenShadow(Renderer renderer, Material shadow)
    {
        renderer.SetMaterials([.. renderer.Materials, shadow]);
        // Read back from the renderer, so that later updates reach the material that it really
        // draws with.
        CachedHeadFlattenShadow.Add(renderer.Materials[^1]!);
        renderer.SortingOrder = FlattenShadowSortingOrder;
    }

    void UpdateFlattenShadowParameters()
    {
        // Materials may have been destroyed with their part, so dead ones are skipped.
        foreach (var material in CachedHeadFlattenShadow)
            if (material.IsAlive())
                material.Set(PlanePosition, new Vector4(CachedTransform.Position, 0f));
    }
}
