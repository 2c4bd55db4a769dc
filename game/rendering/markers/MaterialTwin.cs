using Engine.Rendering;

namespace Mewkin2;

/// <summary>A graphic's material with one more value, kept from one change to the next.</summary>
sealed class MaterialTwin
{
    Material? twin;

    /// <summary>Says so when the shader knows nothing of the value.</summary>
    public Material With(Material? original, int value, float amount)
    {
        if (original is null)
            twin ??= new Material("Canvas");
        else if (twin?.Shader == original.Shader)
            twin.CopyFrom(original);
        else
            twin = new Material(original);
        if (!twin.Has(value))
            Faults.Warn($"the shader {twin.Shader.Name} has no {Shader.NameOf(value)}");
        twin.Set(value, amount);
        return twin;
    }
}
