using System.Numerics;
using Engine.Rendering;
using Engine.UI;

namespace Engine.Particles;

/// <summary>
/// Shows the particles of the system beside it. Its values hold for all of them: `_MainTex` takes the place of their
/// sprites, `_Color` and `_Alpha` are multiplied with theirs.
/// </summary>
public sealed class ParticleRenderer : Renderer, ICanvasDrawable
{
    static readonly int Alpha = Shader.Id("_Alpha");
    static Material? standard;

    ParticleSystem? found;
    Texture? sheet;
    float shown = 1;

    public ParticleRenderer() => CastsShadow = false;

    /// <summary>In place of the emitter's own, such as the letters of a text.</summary>
    public Mesh? Mesh;

    /// <summary>There is one whenever there is a mesh to draw.</summary>
    ParticleSystem Source => found!;

    Mesh? Solid => Mesh.OrNull() ?? Source.Emitter?.Mesh;

    protected internal override Mesh? CurrentMesh
    {
        get
        {
            if ((found ??= Owner.Get<ParticleSystem>()) is not { Cloud: { Count: > 0 } cloud })
                return null;
            DressFor(Source.Emitter!);
            Copies = cloud.Count * (1 + (cloud.Ribbons is null ? 0 : Ribbons.Corners));
            return Solid ?? SpriteRenderer.Quad;
        }
    }

    /// <summary>Before the first particle is seen: many wait ready for a long time until they are shown in the middle of play.</summary>
    protected override void OnCreate()
    {
        if ((found = Owner.Get<ParticleSystem>())?.Emitter is { } emitter)
        {
            DressFor(emitter);
            if (sheet is { IsGone: false })
                GraphicsDevice.Current?.Expect(sheet);
        }
        base.OnCreate();
    }

    /// <summary>The emitter may have got other sprites since the last time.</summary>
    void DressFor(Emitter emitter)
    {
        SharedMaterial ??= emitter.Material ?? (standard ??= new Material("Particle"));
        if (Solid is null && emitter.Sprites is [var first, ..] && first.Texture != sheet
            && Values.GetTexture(ShaderIds.MainTexture) is var set && (set is null || set == sheet))
            Values.Set(ShaderIds.MainTexture, sheet = first.Texture);
    }

    protected override void OnStart()
    {
        if (Owner.Get<ParticleSystem>() is null)
            Faults.Warn($"{Owner.Path} shows particles but has no ParticleSystem");
    }

    protected override uint PlacementVersion => Source.Moves + Transform.Version;

    protected override Bounds ComputeBounds(Mesh mesh, in Matrix4x4 placement)
    {
        var (cloud, scale) = (Source.Cloud!, Source.Scale);
        var reach = Source.Emitter!.Stretch > 0 ? 2 : 0.75f;
        if (Mesh.OrNull() is not null)
            reach = Math.Max(reach, Math.Max(mesh.Bounds.Min.Length(), mesh.Bounds.Max.Length()));
        return cloud.Bounds.Transformed(Source.Space).Grown(new Vector3(cloud.Largest * scale * reach));
    }

    internal override void WriteCopies(int part, in CameraView view, Span<Instance> to)
    {
        var model = new Instance();
        if (part >= 0)
            Parts[part].WriteTo(ref model);
        model.Value0 *= Source.Tint;
        model.Value0.W *= shown * (OwnValues?.TryGet(Alpha, out var alpha) == true ? alpha.X : 1);
        var writer = new ParticleWriter(Source, view, model);
        if (Solid is not null)
            writer.WriteSolids(to);
        else
            writer.WriteSprites(to, OwnTextureArea());
    }

    /// <summary>Where a texture that takes the place of the sprites is read; null when they show themselves.</summary>
    Vector4? OwnTextureArea()
    {
        var sprites = Source.Emitter!.Sprites;
        if (sprites.Length > 0 && Values.GetTexture(ShaderIds.MainTexture) == sprites[0].Texture)
            return null;
        return Values.TryGet(ShaderIds.MainTextureArea, out var area) ? area : new Vector4(1, 1, 0, 0);
    }

    Rect ICanvasDrawable.Area
    {
        get
        {
            // Nowhere, so that the canvas leaves it out.
            if (CurrentMesh is null)
                return new Rect(-2e9f, -2e9f, 0, 0);
            var box = Bounds;
            return new Rect(box.Min.X, box.Min.Y, box.Size.X, box.Size.Y);
        }
    }

    void ICanvasDrawable.Draw(in CanvasPass pass)
    {
        shown = pass.Alpha;
        CanvasParticles.For(pass.Device).Draw(this, pass);
        shown = 1;
    }
}
