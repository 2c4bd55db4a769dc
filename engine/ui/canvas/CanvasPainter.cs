using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Rendering;
using BufferTarget = Silk.NET.OpenGL.BufferTargetARB;

namespace Engine.UI;

/// <summary>Turns a canvas's batches into draw calls.</summary>
sealed class CanvasPainter : IDisposable
{
    /// <summary>
    /// So many of the sets that Canvas.glsl names "ahead" the title needs already: pressed buttons, and lists with soft edges.
    /// </summary>
    const int SetsAtTitle = 4;

    // Free inputs of the common vertex shader carry all four texture coordinates to effects that want them.
    static readonly VertexInput[] Inputs =
    [
        new(0, 3, VertexKind.Float, 0),
        new(2, 2, VertexKind.Float, 12),
        new(3, 4, VertexKind.UnitByte, 28),
        new(5, 4, VertexKind.Float, 12),
    ];

    static Material? standard;

    /// <summary>What travels with instances elsewhere is the same for a whole batch here: one instance, for all canvases.</summary>
    static (GraphicsDevice? On, GpuBuffer? Buffer, Instance Sent) common;

    /// <summary>How many of them were drawn with, and in which picture the last one.</summary>
    static (GraphicsDevice? On, int Sets, int Picture) ready;

    readonly GraphicsDevice device;
    readonly CanvasContent content;
    readonly GpuBuffer vertices, indices;
    readonly VertexArray layout;
    readonly ValueTable values = new();
    readonly List<IClip> clips = [];
    readonly RefusedMaterials refused = new();
    readonly Backdrop backdrop;
    RenderTexture? behind;
    int room, uploadedIndices;

    public CanvasPainter(GraphicsDevice device, CanvasContent content)
    {
        (this.device, this.content) = (device, content);
        backdrop = new Backdrop(device);
        vertices = new GpuBuffer(device, BufferTarget.ArrayBuffer);
        indices = new GpuBuffer(device, BufferTarget.ElementArrayBuffer);
        layout = MakeLayout(device, vertices, indices);
    }

    static VertexArray MakeLayout(GraphicsDevice device, GpuBuffer vertices, GpuBuffer indices)
    {
        if (common.On != device)
            common = (device, new GpuBuffer(device, BufferTarget.ArrayBuffer), default);
        return new VertexArray(device, indices).Read(vertices, Unsafe.SizeOf<CanvasVertex>(), Inputs)
            .Read(common.Buffer!, Instance.Size, Instance.Inputs, instanced: true);
    }

    /// <summary>Buffers for a single rectangle whose corners change.</summary>
    public static (GpuBuffer Corners, VertexArray Layout) MakeQuad(GraphicsDevice device)
    {
        var corners = new GpuBuffer(device, BufferTarget.ArrayBuffer);
        var order = new GpuBuffer(device, BufferTarget.ElementArrayBuffer);
        order.Upload<int>([0, 1, 2, 2, 3, 0]);
        return (corners, MakeLayout(device, corners, order));
    }

    /// <summary>What graphics without a material of their own are drawn with.</summary>
    public static Material Standard => standard ??= new Material("Canvas");

    public void Paint(in Picture picture, ModelPainter models)
    {
        Upload();
        behind = null;
        var shown = -1;
        foreach (ref readonly var batch in content.Batches.All)
        {
            if (batch.Kind != BatchKind.Images)
            {
                PaintLife(batch, picture, models);
                shown = -1;
                continue;
            }
            if (behind is null && batch.Material is { IsGone: false } material && Backdrop.IsWanted(material))
            {
                values.Set(Backdrop.Texture, behind = backdrop.Take(picture.Target));
                shown = -1;
            }
            if (batch.Clip != shown)
                Limit(shown = batch.Clip, picture);
            if (!TryDress(batch.Material.OrNull() ?? Standard, batch.Texture))
                continue;
            layout.Use();
            device.DrawIndexed(batch.FirstIndex, batch.IndexCount);
            if (batch.Clip == 0 && batch.Material.OrNull() is null && TryPrepare(batch))
                shown = -1;
        }
        device.SetClip(null);
    }

    /// <summary>
    /// Draws pressed buttons, soft edges or foil where nothing is to be seen of them: a shader takes a moment when it is new.
    /// What the title doesn't need comes while the player waits for something else. Each picture brings one.
    /// </summary>
    /// <returns>Whether anything was drawn.</returns>
    bool TryPrepare(in Batch batch)
    {
        if (ready.On != device)
            ready = default;
        var sets = Standard.Shader.Source.Ahead;
        if (ready.Picture == device.Picture || ready.Sets >= (World.Current.StepsAPicture > 1 ? sets.Count : SetsAtTitle))
            return false;
        var material = new Material("Canvas");
        foreach (var keyword in material.Shader.Source.NamesOf(sets[ready.Sets]))
            material.Enable(keyword);
        ready = (device, ready.Sets + 1, device.Picture);
        device.SetClip(default(Rect));
        if (TryDress(material, batch.Texture))
            device.DrawIndexed(batch.FirstIndex, batch.IndexCount);
        return true;
    }

    /// <summary>Brings over what has changed, here and in the canvases within.</summary>
    public void Send()
    {
        Upload();
        foreach (ref readonly var batch in content.Batches.All)
            if (batch.Kind == BatchKind.Canvas)
                content.Pieces[content.Batches.PieceOf(batch)].Nested!.Content.PainterFor(device).Send();
    }

    void Upload()
    {
        if (content.Changes.Count > 0)
            UploadVertices();
        if (uploadedIndices != content.Batches.Version)
            indices.Upload(content.Batches.Indices, often: true);
        uploadedIndices = content.Batches.Version;
    }

    /// <summary>Mostly a few markers have moved.</summary>
    void UploadVertices()
    {
        var all = content.Vertices;
        if (!device.Way.ChangesInPlace || all.Length > room)
        {
            vertices.Upload(all, often: true);
            room = all.Length;
        }
        else
        {
            foreach (var change in content.Changes)
                vertices.Replace(all[change], change.Start.Value);
        }
        content.Changes.Clear();
    }

    void PaintLife(in Batch batch, in Picture picture, ModelPainter models)
    {
        ref readonly var piece = ref content.Pieces[content.Batches.PieceOf(batch)];
        if (piece.Nested is { } nested)
        {
            nested.Content.PainterFor(device).Paint(picture, models);
            return;
        }
        if (piece.Drawable is { } drawable)
            PaintDrawable(drawable, batch, picture, models);
        else
            PaintModels(batch, picture, models);
    }

    void PaintDrawable(ICanvasDrawable drawable, in Batch batch, in Picture picture, ModelPainter models)
    {
        var area = content.Limits.Area(batch.Clip);
        content.Limits.GetClips(batch.Clip, clips);
        // A scissor is cheap, but only cuts upright rectangles.
        var aside = AlphaMaskApplier.KeywordsFor(clips) != 0 ? models.StartAside(picture, PixelsOf(area, picture)) : null;
        device.SetClip(PixelsOf(area, picture));
        try
        {
            drawable.Draw(new CanvasPass(device, picture.View, picture.Projection, area, batch.Alpha));
        }
        catch (Exception error) when (drawable is Component component)
        {
            Faults.Report(error, component, "drawing");
        }
        if (aside is not null)
            LayOver(aside, area, 1, batch.Clip, picture, models);
    }

    /// <summary>Models are drawn aside and laid over as one image, so that they can be faded, masked and smoothed.</summary>
    void PaintModels(in Batch batch, in Picture picture, ModelPainter models)
    {
        // Room for what reaches out of its box for a moment.
        var slack = (batch.Max - batch.Min) / 4;
        var area = Rect.FromMinMax(batch.Min - slack, batch.Max + slack).Intersect(content.Limits.Area(batch.Clip));
        var aside = models.Paint(content, batch, picture, PixelsOf(area, picture));
        LayOver(aside, area, batch.Alpha, batch.Clip, picture, models);
    }

    void LayOver(RenderTexture aside, Rect area, float alpha, int clip, in Picture picture, ModelPainter models)
    {
        device.SetTarget(picture.Target);
        Limit(clip, picture);
        if (TryDress(ModelPainter.Overlay, aside))
            models.LayOver(area, alpha);
    }

    /// <summary>Sets the scissor for the upright part of a clip, and the shader's values for the rest.</summary>
    void Limit(int clip, in Picture picture)
    {
        device.SetClip(clip == 0 ? null : PixelsOf(content.Limits.Area(clip), picture));
        content.Limits.GetClips(clip, clips);
        AlphaMaskApplier.Write(values, clips);
    }

    /// <summary>Makes the material the one to draw with, if it can be drawn.</summary>
    bool TryDress(Material material, Texture? texture)
    {
        if (refused.Has(material))
            return false;
        try
        {
            Dress(material, texture.OrNull() ?? Texture.White);
            return true;
        }
        catch (ShaderException error)
        {
            refused.Add(material, error);
            return false;
        }
    }

    void Dress(Material material, Texture texture)
    {
        values.Set(ShaderIds.MainTexture, texture);
        var keywords = material.KeywordBits | Keywords.Global | ShaderSource.TexturedBit | AlphaMaskApplier.KeywordsFor(clips);
        if (behind is not null && Backdrop.IsWanted(material))
            keywords |= Backdrop.Keyword;
        var variant = material.Shader.Variant(device, keywords);
        variant.Apply(material, values, Hashing.Mix(material.ContentHash(), values.ContentHash(material.Shader, material.Values)));
        device.Apply(material.State);
        SendCommon(material);
    }

    /// <summary>Vertices of canvases are in the world already; the rows that place a mesh leave them there.</summary>
    static void SendCommon(Material material)
    {
        var wanted = new Instance
        {
            Row0 = Vector4.UnitX, Row1 = Vector4.UnitY, Row2 = Vector4.UnitZ, Spotlight = material.GetVector(ShaderIds.Spotlight).X,
        };
        var values = MemoryMarshal.CreateSpan(ref wanted.Value0, ShaderSource.MostInstanceValues);
        for (var i = 0; i < material.Shader.Source.InstanceValues.Count; i++)
            values[i] = material.GetVector(material.Shader.Source.InstanceValues[i].Id);
        if (BytesOf(wanted).SequenceEqual(BytesOf(common.Sent)))
            return;
        common.Buffer!.Upload(new ReadOnlySpan<Instance>(in wanted));
        common.Sent = wanted;

        static ReadOnlySpan<byte> BytesOf(in Instance instance) => MemoryMarshal.AsBytes(new ReadOnlySpan<Instance>(in instance));
    }

    /// <summary>A part of the world's plane in the picture's pixels.</summary>
    static Rect PixelsOf(Rect area, in Picture picture)
    {
        var size = new Vector2(picture.Target.Width, picture.Target.Height);
        var toPicture = picture.View * picture.Projection;
        var (a, b) = (Pixel(area.Min), Pixel(area.Max));
        return Rect.FromMinMax(Vector2.Clamp(Vector2.Min(a, b), Vector2.Zero, size), Vector2.Clamp(Vector2.Max(a, b), Vector2.Zero, size));

        Vector2 Pixel(Vector2 point)
        {
            var clip = Vector4.Transform(new Vector4(point, 0, 1), toPicture);
            return (new Vector2(clip.X, clip.Y) / Math.Max(clip.W, 1e-6f) + Vector2.One) / 2 * size;
        }
    }

    public void Dispose()
    {
        layout.Dispose();
        vertices.Dispose();
        indices.Dispose();
    }
}
