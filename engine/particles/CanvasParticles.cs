using Engine.Rendering;
using Engine.UI;

namespace Engine.Particles;

/// <summary>Draws particles where a canvas asks for them. The values that all shaders share are the canvas's already.</summary>
sealed class CanvasParticles
{
    static CanvasParticles? current;

    readonly GraphicsDevice device;
    readonly DrawList list;
    readonly ListPainter painter;
    readonly Renderer[] one = new Renderer[1];

    CanvasParticles(GraphicsDevice device)
    {
        this.device = device;
        var bones = new BoneBuffer(device);
        (list, painter) = (new DrawList(bones), new ListPainter(device, bones));
    }

    public static CanvasParticles For(GraphicsDevice device) => current?.device == device ? current : current = new CanvasParticles(device);

    public void Draw(ParticleRenderer particles, in CanvasPass pass)
    {
        one[0] = particles;
        list.CollectParts(one, new CameraView(null, pass.View, pass.Projection, -1));
        painter.Upload(list);
        painter.Draw(list.Opaque);
        if (list.Opaque.Length > 0)
            device.Clear(null);
        painter.Draw(list.Transparent);
        // The next ones may come much later, and these be gone by then.
        one[0] = null!;
        list.Clear();
    }
}
