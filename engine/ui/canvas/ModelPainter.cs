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

    public ModelPainter(GraphicsDevice device)
    {
        Device = device;
        bones = new BoneBuffer(device);
        list = new DrawList(bones);
        painter = new ListPainter(device, bones);
    }

    public GraphicsDevice Device { get; }

    public void Begin(in FrameValues values)
    {
        bones.Begin();
        painter.Begin(values);
    }

    public void Paint(CanvasContent content, in Batch batch, in Picture picture)
    {
        content.Batches.GetPieces(batch, pieces);
        renderers.Clear();
        painter.Fades = false;
        foreach (var index in pieces)
        {
            var model = content.Pieces[index].Model!;
            model.Faded = 1 - content.Limits.Alpha(content.Pieces[index].Group);
            painter.Fades |= model.Faded > 0;
            renderers.Add(model);
        }
        list.CollectParts(CollectionsMarshal.AsSpan(renderers), new CameraView(picture.Camera, picture.View, picture.Projection, -1));
        painter.Upload(list);
        painter.Draw(list.Opaque);
        painter.Draw(list.Transparent);
    }
}
