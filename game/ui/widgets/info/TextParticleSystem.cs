using Engine.Particles;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;

namespace Mewkin2;

/// <summary>Sends out a text: every particle is shaped like it, in the text's own size. The text itself is no longer seen.</summary>
public sealed class TextParticleSystem : Component
{
    public Label? text;
    public ParticleSystem? particle;

    readonly Mesh letters = new() { Name = "letters" };
    readonly List<Texture> pages = [];
    ParticleRenderer? particleRenderer;
    Material? createMaterial;
    int generation;

    protected override void OnCreate()
    {
        if (text is not null)
            Set(text.Material).Forget();
    }

    /// <summary>Ends when the particles have their shape, which takes a text with something in it.</summary>
    /// <param name="targetMaterial">None draws the letters as they are.</param>
    public async Task Set(Material? targetMaterial)
    {
        if (text is null || particle?.Get<ParticleRenderer>() is not { } renderer)
            return;
        await Wait.Until(() => text.Block.Quads.Count > 0, DestroyToken);
        particleRenderer = renderer;
        createMaterial?.Destroy();
        createMaterial = targetMaterial is null ? new Material("Sprite") : new Material(targetMaterial);
        TakeShape();
        text.Enabled = false;
    }

    /// <summary>Letters lie on pages, and each page is a texture of its own.</summary>
    void TakeShape()
    {
        var (quads, corner) = (text!.Block.Quads, text.Rect.Rect.Min);
        generation = text.Block.Generation;
        pages.Clear();
        pages.AddRange(quads.Select(static quad => quad.Texture).Distinct());
        var sorted = quads.OrderBy(quad => pages.IndexOf(quad.Texture)).ToArray();
        letters.Positions = [.. sorted.SelectMany(
            quad => Corners(quad.Min, quad.Max, quad.Slant * (quad.Max.Y - quad.Min.Y)).Select(at => new Vector3(corner + at, 0f)))];
        letters.Uvs = [.. sorted.SelectMany(static quad => Corners(quad.UvMin, quad.UvMax, 0f))];
        letters.Colors = [.. sorted.SelectMany(static quad => Enumerable.Repeat(quad.Color.Packed(), 4))];
        letters.Triangles = Mesh.Pack(Enumerable.Range(0, sorted.Length)
            .SelectMany(static i => new[] { 4 * i, 4 * i + 1, 4 * i + 2, 4 * i, 4 * i + 2, 4 * i + 3 }));
        letters.SlotStarts = [.. pages.Select(page => 6 * Array.FindIndex(sorted, quad => quad.Texture == page))];
        letters.Changed();
        particleRenderer!.Mesh = letters;
        particleRenderer.SetMaterials([.. pages.Select(page => new Material(createMaterial!) { MainTexture = page })]);
    }

    /// <summary>Clockwise from the lower left one.</summary>
    static Vector2[] Corners(Vector2 min, Vector2 max, float lean)
        => [min, new(min.X + lean, max.Y), new(max.X + lean, max.Y), new(max.X, min.Y)];

    protected override void OnLateUpdate()
    {
        // The letters were drawn anew, somewhere else.
        if (createMaterial is null || generation == GlyphPages.Generation || !text.IsAlive())
            return;
        text.MarkVertices();
        TakeShape();
    }

    protected override void OnDestroy()
    {
        if (createMaterial is null)
            return;
        if (particleRenderer.IsAlive())
        {
            particleRenderer.Mesh = null;
            particleRenderer.SetMaterials();
        }
        createMaterial.Destroy();
        letters.Destroy();
    }
}
