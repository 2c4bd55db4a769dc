using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Rendering;

/// <summary>What command lists draw with; one for all of them.</summary>
sealed class CommandRunner
{
    static CommandRunner? current;

    readonly BoneBuffer bones;
    readonly FullScreen fullScreen;
    readonly List<Renderer> gathered = [];
    readonly DrawList list;
    readonly ListPainter painter;
    RenderTexture? target;
    CameraView view;

    CommandRunner(GraphicsDevice device)
    {
        (Device, bones, fullScreen) = (device, new BoneBuffer(device), new FullScreen(device));
        (list, painter) = (new DrawList(bones), new ListPainter(device, bones));
    }

    public static CommandRunner? Current
        => GraphicsDevice.Current is not { } device ? null : current?.Device == device ? current : current = new CommandRunner(device);

    public GraphicsDevice Device { get; }

    public void Begin()
    {
        bones.Begin();
        SetView(Matrix4x4.Identity, Matrix4x4.Identity);
    }

    public void SetTarget(RenderTexture texture)
    {
        target = texture;
        Device.SetTarget(texture);
        ShareValues();
    }

    public void SetView(in Matrix4x4 toCamera, in Matrix4x4 projection)
    {
        view = new CameraView(null, toCamera, projection, -1);
        ShareValues();
    }

    void ShareValues()
    {
        Matrix4x4.Invert(view.View, out var place);
        var values = new FrameValues
        {
            ViewProjection = view.ViewProjection,
            CameraPlace = new Vector4(place.Translation, Clock.ForShaders),
            PictureSize = target is null ? Vector4.One : FrameValues.SizeOf(target),
        };
        values.SetLight(Light.Main, 1);
        painter.Begin(values);
    }

    public void Draw(Mesh mesh, in Matrix4x4 place, Material material, int slot, ValueTable? values)
    {
        list.Take(mesh, place, material, slot, values);
        painter.Upload(list);
        painter.Draw(list.Opaque);
        list.Clear();
    }

    public void Draw(IReadOnlyList<Renderer> renderers, Material? instead)
    {
        gathered.Clear();
        for (var i = 0; i < renderers.Count; i++)
            if (renderers[i] is { ActiveAndEnabled: true })
                gathered.Add(renderers[i]);
        list.CollectParts(CollectionsMarshal.AsSpan(gathered), view);
        painter.Upload(list);
        painter.Draw(list.Opaque, instead);
        painter.Draw(list.Transparent, instead);
        gathered.Clear();
        list.Clear();
    }

    public void Fill(Material material) => fullScreen.Draw(material);
}
