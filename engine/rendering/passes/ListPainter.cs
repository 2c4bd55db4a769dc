using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>Turns draw lists into calls, with the values that all shaders of a picture share.</summary>
sealed class ListPainter(GraphicsDevice device, BoneBuffer bones)
{
    readonly GpuBuffer instances = new(device, BufferTargetARB.ArrayBuffer);
    readonly RefusedMaterials refused = new();
    readonly GpuBuffer frame = new(device, BufferTargetARB.UniformBuffer);

    /// <summary>The depth seen from the sun; as it is, nothing casts shadows.</summary>
    public RenderTexture ShadowMap { get; set; } = new(1, 1, PixelFormat.Depth) { Name = "No shadows" };

    /// <summary>Clouds may pass between the sun and what is drawn.</summary>
    public bool IsUnderClouds { get; set; }

    public void Begin(in FrameValues values)
    {
        frame.Upload(new ReadOnlySpan<FrameValues>(in values), often: true);
        device.BindValues(ShaderVariant.FrameSlot, frame);
    }

    /// <summary>Sends what the lists hold. All that is drawn next goes at once: the driver's queue is still short then.</summary>
    public void Upload(DrawList list, DrawList? further = null)
    {
        bones.Upload();
        instances.Renew(list.Instances, further is null ? default : further.Instances);
        further?.ShiftInstances(list.Instances.Length);
    }

    /// <summary>Draws with the batches' own materials, or all with one in their place.</summary>
    public void Draw(ReadOnlySpan<DrawBatch> batches, Material? instead = null)
    {
        var isAbove = false;
        foreach (ref readonly var batch in batches)
        {
            // What is above everything comes last and only hides its own kind.
            if (batch.Above && !isAbove)
                device.Clear(null);
            isAbove = batch.Above;
            var material = instead ?? batch.Material!;
            if (!TryDress(material, batch, instead is null))
                continue;
            device.Apply(material.State);
            MeshBuffers.Of(device, batch.Mesh).Draw(batch, instances);
        }
    }

    /// <summary>Makes the material the one to draw with, if it can be drawn.</summary>
    bool TryDress(Material material, in DrawBatch batch, bool isOwn)
    {
        if (refused.Has(material))
            return false;
        try
        {
            var variant = material.Shader.Variant(device, KeywordsOf(material, batch));
            variant.Apply(material, isOwn ? batch.Values : null, isOwn ? batch.Key : 1);
            BindShared(variant);
            return true;
        }
        catch (ShaderException error)
        {
            refused.Add(material, error);
            return false;
        }
    }

    ulong KeywordsOf(Material material, in DrawBatch batch)
    {
        var keywords = material.KeywordBits | Keywords.Global;
        if (batch.Mesh.IsSkinned)
            keywords |= ShaderSource.SkinnedBit;
        if ((batch.Values?.GetTexture(ShaderIds.MainTexture) ?? material.Values.GetTexture(ShaderIds.MainTexture)) is not null)
            keywords |= ShaderSource.TexturedBit;
        if ((batch.Values?.TryGet(ShaderIds.RimColor, out var rim) == true || material.Values.TryGet(ShaderIds.RimColor, out rim)) && rim.W > 0)
            keywords |= ShaderSource.GlowBit;
        if (IsUnderClouds && Shader.Globals.GetTexture(ShaderIds.CloudTexture) is not null)
            keywords |= ShaderSource.CloudsBit;
        return keywords;
    }

    void BindShared(ShaderVariant variant)
    {
        if (variant.BonesUnit >= 0)
            bones.Bind(variant.BonesUnit);
        if (variant.ShadowUnit >= 0)
            device.Bind(variant.ShadowUnit, ShadowMap);
    }
}
