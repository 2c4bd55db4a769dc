/*
 * Colours the model in three independent ways: a profile of vertex colours for head and body, a
 * tint, and a fade. Tint and fade walk materialList and then treat eyes and mouth separately, as
 * these are not in it. The last value of each is remembered, so that parts and materials that join
 * later can be given the same look.
 */
using Engine.Rendering;

namespace Mewkin2;

// The tint never touches the alpha, and the fade never touches the colour.
public sealed partial class CharaModelControl
{
    const string DitherKeyword = "ENABLE_DITHER";

    /// <summary>
    /// Null means no tint, so that AddMaterial leaves a newcomer's colour alone.
    /// </summary>
    Color? tint;
    float vanishAlpha = 1f;

    MeshColorProfile? cachedColorProfile;

    [field: Saved] public MeshColorProfile? defaultColorProfile { get; set; }

    /// <summary>Dyes head and body, also those that it changes into. None gives them their own colours back.</summary>
    public void ChangeColor(MeshColorProfile? profile)
    {
        cachedColorProfile = profile;
        foreach (var part in (Renderer?[])[Head, Body])
            part?.Owner.GetOrAdd<SkinnedMeshVertexColor>().SetColor(profile);
    }

    /// <summary>
    /// Called after a change of head or body; without a chosen profile the new part keeps the
    /// colours that it came with.
    /// </summary>
    void ReapplyColorProfile()
    {
        if (cachedColorProfile is not null)
            ChangeColor(cachedColorProfile);
    }

    public void SetColor(Color color)
    {
        tint = color;
        foreach (var material in materialList)
            Tint(material, color);
        Tint(Eye.Material, color);
        Tint(Mouth.Material, color);
    }

    public void SetDefaultColor()
    {
        tint = null;
        foreach (var material in materialList)
            if (defaultColors.TryGetValue(material, out var color))
                Tint(material, color);
        Tint(Eye.Material, defaultEyeMaterialColor);
        Tint(Mouth.Material, defaultMouthMaterialColor);
    }

    static void Tint(Material? material, Color color)
    {
        // A material faded to alpha 0.3 and tinted with (1, 0, 0, 1) becomes (1, 0, 0, 0.3).
        if (material?.Has(ColorName) == true)
            material.Color = color.WithAlpha(material.Color.A);
    }

    /// <summary>Fades the model; at 0 nothing of it is seen.</summary>
    public void ApplyVanish(float alpha)
    {
        vanishAlpha = alpha;
        foreach (var material in materialList)
            Vanish(material);
        Vanish(Eye.Material);
        Vanish(Mouth.Material);
    }

    void Vanish(Material? material)
    {
        if (material is null)
            return;
        // Dithering is on only below full alpha: 0.5 turns it on, 1 turns it off again.
        material.Switch(DitherKeyword, vanishAlpha < 1f);
        if (material.Has(ColorName))
            material.Color = material.Color.WithAlpha(vanishAlpha);
    }
}
