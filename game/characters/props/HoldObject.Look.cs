/*
 * Keeps the look of a held prop and can bring it back to how it was at Init. TakeMaterials gathers
 * renderers and materials with their colours, and the other methods work on those lists, so it
 * must run before them. Colour and transparency are handled apart: tinting leaves the alpha alone,
 * and ApplyVanish changes nothing but the alpha and the dither keyword. StartOver ends in
 * StartOverLook, which resets both along with layer and controller.
 */
using Engine.Animation;
using Engine.Rendering;

namespace Mewkin2;

// Colours, layers and motions, which follow whoever holds it.
public partial class HoldObject
{
    const int AnyLayer = -1;
    const string DitherKeyword = "ENABLE_DITHER";

    /// <summary>
    /// Also serves as the list of materials to change and, in the end, to destroy.
    /// </summary>
    readonly Dictionary<Material, Color> defaultColors = [];
    Renderer[] cachedRenderers = [];
    AnimationController? defaultAnimationController;

    /// <summary>
    /// Hidden renderers are included, and empty material slots are skipped. A second call would
    /// record the present colours as the defaults.
    /// </summary>
    void TakeMaterials()
    {
        cachedRenderers = [.. Owner.FindAll<Renderer>(inactive: true)];
        // A material without _Color gets a placeholder entry: it is never tinted, but still has to
        // be in the list for the dither keyword and for ReleaseMaterials.
        foreach (var renderer in cachedRenderers)
            foreach (var material in renderer.Materials)
                if (material is not null)
                    defaultColors[material] = material.Has(ShaderPropertyId._Color) ? material.GetColor(ShaderPropertyId._Color) : default;
    }

    void ReleaseMaterials()
    {
        foreach (var material in defaultColors.Keys)
            material.Destroy();
        defaultColors.Clear();
    }

    public void SetEnableRenderers(bool isEnable)
    {
        foreach (var renderer in cachedRenderers)
            renderer.SetEnableCheck(isEnable);
    }

    public void SetDefaultRenderingMode() => SetLayer(LayerDefine.Default);
    public void StartIndoorMode() => SetLayer(LayerDefine.Indoor);
    public void StartMixedMode() => SetLayer(LayerDefine.Default);
    public void StartStoreFieldMode(ValueTable block) => SetLayer(LayerDefine.Default);

    void SetLayer(int layer)
    {
        foreach (var renderer in cachedRenderers)
            if (renderer.IsAlive())
                renderer.Owner.Layer = layer;
    }

    /// <summary>Takes over what the holder's own renderers show.</summary>
    public void UpdateMixedMode(ValueTable block)
    {
        foreach (var renderer in cachedRenderers)
            if (renderer.IsAlive())
                renderer.Values.CopyFrom(block);
    }

    /// <summary>
    /// At 0.4 the dither keyword goes on and the alpha becomes 0.4; at 1 the keyword goes off and
    /// the alpha is full. Red, green and blue stay as they are.
    /// </summary>
    public void ApplyVanish(float vanishAlpha)
    {
        foreach (var material in defaultColors.Keys)
        {
            material.Switch(DitherKeyword, vanishAlpha < 1f);
            if (material.Has(ShaderPropertyId._Color))
                material.Set(ShaderPropertyId._Color, material.GetColor(ShaderPropertyId._Color) with { A = vanishAlpha });
        }
    }

    public void SetColor(Color color)
    {
        foreach (var material in defaultColors.Keys)
            Tint(material, color);
    }

    public void SetDefaultColor()
    {
        foreach (var (material, color) in defaultColors)
            Tint(material, color);
    }

    /// <summary>
    /// SetDefaultColor keeps the present alpha, so a prop left half vanished needs ApplyVanish as
    /// well. The controller is null here until ChangeAnimationController has run, and then there is
    /// nothing to put back.
    /// </summary>
    void StartOverLook()
    {
        SetDefaultColor();
        ApplyVanish(1f);
        SetDefaultRenderingMode();
        if (defaultAnimationController is not null && Animator is { IsGone: false } animator
            && animator.Controller != defaultAnimationController)
            animator.Controller = defaultAnimationController;
    }

    /// <summary>
    /// The given alpha is ignored: with a material at 0.4, an opaque red comes out as red at 0.4.
    /// So a new colour doesn't undo a vanish.
    /// </summary>
    static void Tint(Material material, Color color)
    {
        if (material.Has(ShaderPropertyId._Color))
            material.Set(ShaderPropertyId._Color, color with { A = material.GetColor(ShaderPropertyId._Color).A });
    }

    /// <summary>The pose shows at once.</summary>
    /// <param name="layer">Empty for any.</param>
    public void PlayAnimatorState(string state, string layer)
    {
        if (!Animator.IsAlive())
            return;
        var place = layer == "" ? AnyLayer : Animator.FindLayer(layer);
        // Stops at the first layer that has the state: if any layer will do and both 1 and 2 have
        // it, only 1 plays it.
        for (var i = 0; i < Animator.LayerCount; i++)
            if ((place == AnyLayer || place == i) && Animator.HasState(Animator.Hash(state), i))
            {
                Animator.Play(state, i);
                break;
            }
        Animator.Evaluate(0f);
    }

    public void SetAnimatorBool(string name, bool value) => Animator.OrNull()?.SetBool(name, value);
    public void SetAnimatorInt(string name, int value) => Animator.OrNull()?.SetInt(name, value);
    public void SetAnimatorFloat(string name, float value) => Animator.OrNull()?.SetFloat(name, value);
    public void SetAnimatorTrigger(string name) => Animator.OrNull()?.SetTrigger(name);

    /// <summary>
    /// Restore calls this. It leaves a changed controller in place; that goes back through
    /// StartOverLook or ChangeAnimationController.
    /// </summary>
    public void StopAnimator()
    {
        if (Animator.IsAlive())
            Utility.SetDefaultAnimatorParameters(Animator);
    }

    /// <param name="controller">None for the one that it had first.</param>
    public void ChangeAnimationController(AnimationController? controller)
    {
        if (!Animator.IsAlive())
            return;
        // Caught before the first change and not overwritten by later ones: after A, B and C, null
        // still brings back A.
        defaultAnimationController ??= Animator.Controller;
        Animator.Controller = controller ?? defaultAnimationController;
        Animator.Evaluate(0f);
    }
}
