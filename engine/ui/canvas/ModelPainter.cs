using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.UI;

/// <summary>Draws the live models that stand among the images of a canvas: lit, but without shadows.</summary>
sealed class ModelPainter
{
    readonly BoneBuffer bones;
    readonly DrawList list;
    readonly ListPainter painter;
    readonly List<int> pieces = [];
    readonly List<Renderer> renderers = [];
    readonly RenderTexture aside = new(1, 1) { Name = "Models of the interface", IsFleeting = true };
    readonly CanvasMesh quad = new();
    readonly GpuBuffer corners;
    readonly VertexArray layout;

    public ModelPainter(GraphicsDevice device)
    {
        Device = device;
        bones = new BoneBuffer(device);
        list = new DrawList(bones);
        painter = new ListPainter(device, bones);
        (corners, layout) = CanvasPainter.MakeQuad(device);
    }

    /// <summary>Lays the picture of the models among the images.</summary>
    public static Material Overlay { get; } = MakeOverlay();

    static Material MakeOverlay()
    {
        var material = new Material("Canvas");
        material.State = material.State with { Blend = Blend.Premultiplied };
        material.Enable("MODELS");
        return material;
    }

    public GraphicsDevice Device { get; }

    public void Begin(in FrameValues values)
    {
        bones.Begin();
        painter.Begin(values);
    }

    /// <summary>Draws the models of a batch into a picture of their own and gives it back.</summary>
    public RenderTexture Paint(CanvasContent content, in Batch batch, in Picture picture, Rect pixels)
    {
        content.Batches.GetPieces(batch, pieces);
        renderers.Clear();
        foreach (var index in pieces)
            renderers.Add(content.Pieces[index].Model!);
        StartAside(picture, pixels);
        list.CollectParts(
            CollectionsMarshal.AsSpan(renderers),
            new CameraView(picture.Camera, picture.View, picture.Projection, -1, picture.Target.Height));
        painter.Upload(list);
        painter.Draw(list.Opaque);
        painter.Draw(list.Transparent);
        // The next models may come much later, and these be gone by then.
        renderers.Clear();
        list.Clear();
        return aside;
    }

    /// <summary>What is drawn next goes into an empty picture, to be laid over as one image.</summary>
    public RenderTexture StartAside(in Picture picture, Rect pixels)
    {
        aside.Resize(picture.Target.Width, picture.Target.Height);
        Device.SetTarget(aside);
        Device.SetClip(pixels);
        Device.Clear(Color.Clear);
        return aside;
    }

    /// <summary>Draws an area of the world's plane; the overlay's material is set already.</summary>
    public void LayOver(Rect area, float alpha)
    {
        quad.Clear();
        quad.AddQuad(area.Min, area.Max, default, default, Color.White.WithAlpha(alpha).Packed());
        corners.Upload<CanvasVertex>(quad.Vertices, often: true);
        layout.Use();
        Device.DrawIndexed(0, quad.IndexCount);
    }
}
