using Engine.Animation;
using Engine.Rendering;
using Engine.UI;
using Mewkin2;

/// <summary>Adds a colour to whatever the graphic on the same object shows; black adds nothing.</summary>
public sealed class UIAddColor : Component, IMaterialModifier, IAnimationListener
{
    [Saved] Color m_AddColor = Color.Black;
    Material? copy;

    public Color AddColor
    {
        get => m_AddColor;
        set
        {
            if (m_AddColor == value)
                return;
            m_AddColor = value;
            OnDidApplyAnimationProperties();
        }
    }

    public void OnDidApplyAnimationProperties() => Get<Graphic>()?.MarkMaterial();
    protected override void OnEnable() => OnDidApplyAnimationProperties();
    protected override void OnDisable() => OnDidApplyAnimationProperties();

    Material? IMaterialModifier.GetModifiedMaterial(Material? original)
    {
        if (m_AddColor is { R: 0, G: 0, B: 0 })
            return original;
        if (original is not null && !original.Has(ShaderPropertyId._AddColor))
        {
            Faults.Warn($"add color incompatible shader ({original.Shader.Name})");
            return original;
        }
        copy ??= original is null ? new Material("Canvas") : new Material(original);
        if (original is not null)
            copy.CopyFrom(original);
        copy.Set(ShaderPropertyId._AddColor, m_AddColor.WithAlpha(0f));
        return copy;
    }
}
