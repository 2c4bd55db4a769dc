using System.Numerics;

namespace Engine.Rendering;

/// <summary>A shader compiled for one set of keywords, with the way from names to its inputs.</summary>
sealed class ShaderVariant
{
    /// <summary>The slot of the values that all shaders of a camera's picture share.</summary>
    public const uint FrameSlot = 0;

    readonly (ShaderValue Value, int Location, int Unit)[] values;

    /// <summary>The numbers that the program has by now; materials mostly differ in few of them.</summary>
    readonly Vector4?[] sent;
    readonly string shader;
    ulong applied;
    int appliedGlobals;

    public ShaderVariant(GraphicsDevice device, Shader shader, ulong keywords)
    {
        (Device, this.shader) = (device, shader.Name);
        Program = new ShaderProgram(device, shader.Name, shader.Source.Vertex, shader.Source.Fragment, [
            .. shader.Source.NamesOf(keywords),
        ]);
        Program.Tie("Frame", FrameSlot);
        (BonesUnit, ShadowUnit) = (Program.UnitOf("Bones"), Program.UnitOf("ShadowMap"));
        values = [.. shader.Values.Where(v => !v.PerInstance)
            .Select(v => (v, Location: Program.Find(v.Name), Program.UnitOf(v.Name))).Where(v => v.Location >= 0)];
        sent = new Vector4?[values.Length];
    }

    public GraphicsDevice Device { get; }
    public ShaderProgram Program { get; }

    /// <summary>What it draws may fade without a new shader.</summary>
    public bool IsFadingReady { get; set; }

    /// <summary>The units of the textures that all pictures share, or -1 where the shader reads none.</summary>
    public int BonesUnit { get; }
    public int ShadowUnit { get; }

    /// <summary>
    /// Sets what the shader reads: the renderer's own value, else the material's, else the one for all, else its default.
    /// </summary>
    public void Apply(Material material, ValueTable? own, ulong key)
    {
        Program.Use();
        var isSame = key == applied && appliedGlobals == Shader.Globals.Version;
        for (var i = 0; i < values.Length; i++)
        {
            var (value, location, unit) = values[i];
            // Units are shared between shaders, so textures are bound each time; the device skips what is bound already.
            if (value.Kind == ShaderValueKind.Texture)
                Device.Bind(unit, TextureOf(value.Id, material, own));
            else if (!isSame)
                SetNumber(value, location, material, own, ref sent[i]);
        }
        (applied, appliedGlobals) = (key, Shader.Globals.Version);
    }

    /// <summary>Whatever variant is drawn with.</summary>
    /// <returns>Whether all of them are there.</returns>
    public static bool TryExpectTextures(GraphicsDevice device, Material material, ValueTable? own)
    {
        foreach (var value in material.Shader.Source.Values)
            if (value.Kind == ShaderValueKind.Texture && !device.TryExpect(TextureOf(value.Id, material, own)))
                return false;
        return true;
    }

    static Texture TextureOf(int id, Material material, ValueTable? own)
    {
        var texture = own?.GetTexture(id) ?? material.Values.GetTexture(id) ?? Shader.Globals.GetTexture(id);
        return texture is { IsGone: false } ? texture : Texture.White;
    }

    void SetNumber(ShaderValue value, int location, Material material, ValueTable? own, ref Vector4? has)
    {
        if (value.Kind == ShaderValueKind.Matrix)
        {
            var matrix = own?.GetMatrix(value.Id) ?? material.Values.GetMatrix(value.Id) ?? Shader.Globals.GetMatrix(value.Id);
            Program.Set(location, matrix
                ?? throw new ShaderException($"material '{material.Name}' lacks the matrix {value.Name} that shader '{shader}' needs"));
            return;
        }
        if (own?.TryGet(value.Id, out var vector) != true && !material.Values.TryGet(value.Id, out vector)
            && !Shader.Globals.TryGet(value.Id, out vector))
            vector = value.Default;
        if (has != vector)
            Program.SetParts(location, vector);
        has = vector;
    }
}
