using Silk.NET.OpenGL;

namespace Engine.Rendering;

/// <summary>
/// Turns draw lists into calls (instanced, and indirect where OpenGL can), with
/// the values that all shaders of a picture share.
/// </summary>
sealed class ListPainter(GraphicsDevice device, BoneBuffer bones)
{
    const string Fading = "ENABLE_DITHER";

    /// <summary>So long a picture may be held up by what comes back before it is shown.</summary>
    static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(8);

    /// <summary>So many meshes are read side by side.</summary>
    const int Group = 16;

    readonly InstanceBuffer instances = new(device);
    readonly RefusedMaterials refused = new();
    readonly GpuBuffer frame = new(device, BufferTargetARB.UniformBuffer);
    readonly GpuBuffer commandBuffer = new(device, BufferTargetARB.DrawIndirectBuffer);
    DrawCommand[] commands = [];
    ShaderVariant? dressed;
    bool hasShadows;

    /// <summary>The depth seen from the sun; as it is, nothing casts shadows.</summary>
    public RenderTexture ShadowMap { get; set; } = new(1, 1, PixelFormat.Depth) { Name = "No shadows" };

    /// <summary>Clouds may pass between the sun and what is drawn.</summary>
    public bool IsUnderClouds { get; set; }

    /// <summary>Only islands bring clouds along.</summary>
    bool IsOnIsland => IsUnderClouds && Shader.Globals.GetTexture(ShaderIds.CloudTexture) is not null;

    public void Begin(in FrameValues values)
    {
        frame.Upload(new ReadOnlySpan<FrameValues>(in values), often: true);
        device.BindValues(ShaderVariant.FrameSlot, frame);
        hasShadows = values.Sun.W > 0;
    }

    /// <summary>Sends what the lists hold. All that is drawn next goes at once: the driver's queue is still short then.</summary>
    public void Upload(DrawList list, DrawList? further = null)
    {
        bones.Upload();
        var first = instances.Send(list.Instances, further is null ? default : further.Instances);
        list.ShiftInstances(first);
        further?.ShiftInstances(first + list.Instances.Length);
    }

    /// <summary>Draws with the batches' own materials, or all with one in their place.</summary>
    public void Draw(ReadOnlySpan<DrawBatch> batches, Material? instead = null)
    {
        if (batches.IsEmpty)
            return;
        UploadCommands(batches);
        var shared = SharedKeywords();
        for (int i = 0, end; i < batches.Length; i = end)
        {
            ref readonly var batch = ref batches[i];
            // What is above everything comes last and only hides its own kind.
            if (batch.Above && (i == 0 || !batches[i - 1].Above))
                device.Clear(null);
            var material = instead ?? batch.Material!;
            var keywords = instead is null ? batch.Keywords : batch.Keywords & ShaderSource.SkinnedBit | DrawPart.KeywordsOf(instead, null);
            for (end = i + 1; end < batches.Length && Joins(batches[end], batch, instead); end++) { }
            if (!TryDress(material, batch, keywords | shared, instead is null))
                continue;
            device.Apply(material.State);
            batch.Mesh.Place.Buffers!.Draw(commands, i, end, instances.Buffer);
            if (!dressed!.IsFadingReady && instead is null && IsOnIsland)
                PrepareFading(batch, i, keywords | shared);
        }
    }

    /// <summary>
    /// On an island anything may fade, and a shader that is new then takes a moment. So it is drawn with once while the island
    /// is still loading, where nothing of it is to be seen.
    /// </summary>
    void PrepareFading(in DrawBatch batch, int command, ulong keywords)
    {
        dressed!.IsFadingReady = true;
        if (!batch.Material!.Shader.Knows(Fading) || !TryDress(batch.Material, batch, keywords | Keywords.Bit(Fading), isOwn: true))
            return;
        device.SetClip(default(Rect));
        batch.Mesh.Place.Buffers!.Draw(commands, command, command + 1, instances.Buffer);
        device.SetClip(null);
    }

    void UploadCommands(ReadOnlySpan<DrawBatch> batches)
    {
        if (commands.Length < batches.Length)
            commands = new DrawCommand[batches.Length * 2];
        MeshBuffers.Expect(batches);
        for (var i = 0; i < batches.Length; i++)
            commands[i] = new DrawCommand(batches[i], MeshBuffers.Find(device, batches[i].Mesh));
        if (device.DrawsMany)
            commandBuffer.Renew<DrawCommand>(commands.AsSpan(0, batches.Length), default);
    }

    /// <summary>Sends meshes and images before anybody draws with them, until the moment is over.</summary>
    /// <returns>Whether all of them are there.</returns>
    public bool BringBack(ReadOnlySpan<DrawBatch> batches, TimeSpan begun)
    {
        for (var i = 0; i < batches.Length; i++)
        {
            if (ThreadTime.Used - begun > Moment)
                return false;
            if (i % Group == 0)
                MeshBuffers.Expect(batches[i..Math.Min(i + Group, batches.Length)]);
            MeshBuffers.Find(device, batches[i].Mesh);
            if (!ShaderVariant.TryExpectTextures(device, batches[i].Material!, batches[i].Values))
                return false;
        }
        return true;
    }

    static bool Joins(in DrawBatch batch, in DrawBatch first, Material? instead)
        => (instead is not null || batch.Look == first.Look) && batch.Keywords == first.Keywords && batch.Above == first.Above
            && batch.Mesh.Place.Buffers == first.Mesh.Place.Buffers;

    /// <summary>Makes the material the one to draw with, if it can be drawn.</summary>
    bool TryDress(Material material, in DrawBatch batch, ulong keywords, bool isOwn)
    {
        if (refused.Has(material))
            return false;
        try
        {
            var variant = material.Shader.Variant(device, keywords);
            dressed = variant;
            variant.Apply(material, isOwn ? batch.Values : null, isOwn ? batch.Look : 1);
            BindShared(variant);
            return true;
        }
        catch (ShaderException error)
        {
            refused.Add(material, error);
            return false;
        }
    }

    ulong SharedKeywords()
    {
        var keywords = Keywords.Global;
        if (!hasShadows)
            keywords |= ShaderSource.NoShadowsBit;
        // Also while the sky is clear, as at the title: the island then needs no other shaders.
        if (IsUnderClouds)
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
