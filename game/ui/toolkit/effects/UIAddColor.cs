using Engine.Animation;
using Engine.Rendering;
using Engine.UI;

/// <summary>Adds a colour to whatever the graphic on the same object shows; black adds nothing.</summary>
public sealed class UIAddColor : Component, IMaterialModifier, IAnimationListener
{
    static readonly int addColor = Shader.Id("_AddColor");

    [Saved] Color color = Color.Black;
    Material? copy;

    public Color AddColor
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            OnDidApplyAnimationProperties();
        }
    }

    public void OnDidApplyAnimationProperties() => Get<Graphic>()?.MarkMaterial();
    protected override void OnEnable() => OnDidApplyAnimationProperties();
    protected override void OnDisable() => OnDidApplyAnimationProperties();

    Material? IMaterialModifier.GetModifiedMaterial(Material? original)
    {
        if (color is { R: 0, G: 0, B: 0 })
            return original;
        if (original is not null && !original.Has(addColor))
        {
            Faults.Warn($"add color incompatible shader ({original.Shader.Name})");
            return original;
        }
        copy ??= original is null ? new Material("Canvas") : new Material(original);
        if (original is not null)
            copy.CopyFrom(original);
        copy.Set(addColor, color.WithAlpha(0f));
        return copy;
    }
}
