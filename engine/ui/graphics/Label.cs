using System.Numerics;
using Engine.Text;

namespace Engine.UI;

/// <summary>Text on the rectangle of its object, in the graphic's colour where no tag says otherwise.</summary>
public sealed class Label : Graphic, ILayoutElement
{
    readonly TextBlock block = new();
    Vector2 wanted = Vector2.Zero;

    [Saved] string text = "";
    [Saved] TextStyle style = new();
    [Saved] int shownCharacters = -1;

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;
            text = value ?? "";
            MarkText();
        }
    }

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value)
                return;
            style = value;
            MarkText();
        }
    }

    public float FontSize
    {
        get => style.Size;
        set => Style = style with { Size = value };
    }

    /// <summary>How many characters show, for texts that appear one by one; below 0 all.</summary>
    public int ShownCharacters
    {
        get => shownCharacters;
        set
        {
            if (shownCharacters == value)
                return;
            shownCharacters = value;
            MarkVertices();
        }
    }

    /// <summary>The width in one line.</summary>
    public float PreferredWidth => block.Measure(text, style).X;

    /// <summary>The height at the present width.</summary>
    public float PreferredHeight => block.Measure(text, style, Rect.Size.X).Y;

    /// <summary>The text as it is laid out now: its lines, characters and links.</summary>
    public TextBlock Block
    {
        get
        {
            UpdateMesh();
            return block;
        }
    }

    /// <summary>The id of the link at a point of the screen, if there is one.</summary>
    public string? LinkAt(Vector2 screen)
    {
        var local = Rect.ToLocal(Canvas.FromScreen(Rect, screen)) - Rect.Rect.Min;
        foreach (var link in Block.Links)
            if (link.Area.Contains(local))
                return link.Id;
        return null;
    }

    /// <summary>Where a character begins, in the object's own space and on the middle of its line.</summary>
    public Vector2 PlaceOf(int character) => Rect.Rect.Min + Block.PlaceOf(character, Rect.Size);

    /// <summary>Draws letters that are to show here later: the frame in which they appear has less to do then.</summary>
    public void Prepare(string letters)
        => new TextBlock().Layout(letters, style, new Vector2(float.PositiveInfinity), Canvas.ScaleAt(Rect));

    void MarkText()
    {
        MarkVertices();
        MarkLayout();
    }

    protected override void Draw(CanvasMesh mesh)
    {
        var rect = Rect.Rect;
        block.Layout(text, style with { Color = Color.WithAlpha(1) }, rect.Size, Sharpness);
        var quads = block.Quads;
        mesh.MakeRoom(quads.Count, TextBlock.SpareCharacters);
        for (var i = 0; i < quads.Count; i++)
        {
            var quad = quads[i];
            if (shownCharacters >= 0 && quad.Character >= shownCharacters)
                continue;
            mesh.Use(quad.Texture);
            var first = mesh.VertexCount;
            mesh.AddQuad(
                rect.Min + quad.Min, rect.Min + quad.Max, quad.UvMin, quad.UvMax,
                quad.Color.WithAlpha(quad.Color.A * Color.A).Packed());
            if (quad.Slant != 0)
                Lean(mesh.Vertices[first..], quad.Slant * (quad.Max.Y - quad.Min.Y));
        }
    }

    static void Lean(Span<CanvasVertex> corners, float by)
    {
        corners[1].Position.X += by;
        corners[2].Position.X += by;
    }

    void ILayoutElement.Measure(int axis) => wanted[axis] = axis == 0 ? PreferredWidth : PreferredHeight;
    float ILayoutElement.MinLength(int axis) => 0;
    float ILayoutElement.PreferredLength(int axis) => wanted[axis];
    float ILayoutElement.FlexibleLength(int axis) => -1;
}
