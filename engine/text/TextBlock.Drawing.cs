/*
 * Turns placed glyphs and lines into quads and link areas, in units, with Y growing upwards from
 * the box's lower left corner. Draw needs a finished flow and goes through the lines once for each
 * layer, then once more for links. TopOf, LeftOf and BaseOf give each line its position, and the
 * walks step down by the same Height, which keeps layers and links aligned. Quads hold places on
 * the glyph pages, so they are good only for the Generation noted at the start.
 */
using System.Numerics;
using Engine.Rendering;

namespace Engine.Text;

// The rectangles of a text that has been laid out, one a character, and where its links are touched.
public sealed partial class TextBlock
{
    void Draw(Vector2 box)
    {
        Generation = GlyphPages.Generation;
        quads.Clear();
        links.Clear();
        var (hasShadow, hasOutline) = (style.ShadowColor.A > 0 && style.ShadowOffset != Vector2.Zero, style.Outline > 0);
        MakeRoom(quads, placed.Count, 1 + (hasShadow ? 1 : 0) + (hasOutline ? 1 : 0));
        // The shadow is widened by the outline too, so it has the form of the outlined letters.
        if (hasShadow)
            DrawLayer(box, style.Outline, style.ShadowColor, style.ShadowOffset);
        if (hasOutline)
            DrawLayer(box, style.Outline, style.OutlineColor, Vector2.Zero);
        DrawLayer(box, 0, null, Vector2.Zero);
        if (markup.Links.Count > 0)
            PlaceLinks(box);
        // Pages that began anew while this text was drawn hold only its later glyphs.
        if (Generation != GlyphPages.Generation)
            Draw(box);
    }

    float TopOf(Vector2 box)
    {
        // An empty text takes no room, but its cursor does.
        var height = markup.Text.Count == 0 && lines is [var line, ..] ? Height(line) : Size.Y;
        // In a box 100 high, a text 40 high has its top at 100, 70 or 40 for Top, Middle and
        // Bottom. Text higher than its box runs out below, at both ends or above.
        return style.Place switch
        {
            TextPlace.Top => box.Y,
            TextPlace.Bottom => height,
            _ => (box.Y + height) / 2,
        };
    }

    static float LeftOf(in Line line, Vector2 box) => line.Align switch
    {
        TextAlign.Left => 0,
        TextAlign.Right => box.X - line.Width,
        _ => (box.X - line.Width) / 2,
    };

    /// <summary>
    /// Takes the face of the style, not of a run, so mixed weights share one baseline. With size
    /// 40, LineHeight 1.35, ascent 0.9 and descent 0.1, air is 7 and the baseline lies 43 below the
    /// top; ruby pushes it down by another 10.8.
    /// </summary>
    float BaseOf(in Line line, float top)
    {
        var face = FontFace.For(style.Weight);
        var air = line.Size * (style.LineHeight - face.Ascent - face.Descent) / 2;
        return top - (Height(line) - line.Size * style.LineHeight) - air - face.Ascent * line.Size;
    }

    /// <summary>
    /// A null color marks the layer of the characters themselves, where runs keep their colors and
    /// sprites appear.
    /// </summary>
    void DrawLayer(Vector2 box, float outline, Color? color, Vector2 offset)
    {
        var top = TopOf(box);
        foreach (var line in lines)
        {
            var origin = new Vector2(LeftOf(line, box), BaseOf(line, top)) + offset;
            for (var i = line.First; i < line.End; i++)
            {
                var run = markup.Runs[placed[i].Run];
                if (placed[i].Sprite is { } sprite)
                    DrawSprite(sprite, placed[i], run, origin, color);
                else
                    DrawGlyph(
                        FontFace.For(run.Weight), placed[i].Glyph, run, run.Size * shrink, outline,
                        origin + new Vector2(placed[i].X, 0), color ?? run.Color);
            }
            if (line.HasRuby)
                DrawRuby(line, origin, outline, color);
            top -= Height(line);
        }
    }

    void DrawGlyph(FontFace face, in ShapedGlyph glyph, in StyledRun run, float size, float outline, Vector2 pen, Color color)
    {
        // Asked for in pixels, while pen and size are in units; the corners are divided by scale
        // again below.
        var drawn = GlyphPages.Get(face, glyph.Id, size * scale, outline * scale);
        if (drawn.Page is null)
            return;
        pen += new Vector2(glyph.OffsetX, glyph.OffsetY) * size;
        // Whole pixels keep the strokes sharp.
        var at = new Vector2(MathF.Round(pen.X * scale), MathF.Round(pen.Y * scale));
        quads.Add(new GlyphQuad(
            (at + drawn.Min) / scale, (at + drawn.Max) / scale, drawn.UvMin, drawn.UvMax, drawn.Page, color, run.Slant,
            glyph.Cluster));
    }

    void DrawSprite(Sprite sprite, in Placed at, in StyledRun run, Vector2 origin, Color? layer)
    {
        // Sprites have neither shadow nor outline.
        if (layer is not null)
            return;
        // The factor 1.1 must match the one in PlaceRuns, which made the advance from it, or the
        // image is stretched.
        var height = run.Size * shrink * 1.1f;
        var min = origin + new Vector2(at.X, -height * 0.18f);
        var texture = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        quads.Add(new GlyphQuad(
            min, min + new Vector2(at.Advance, height), sprite.Area.Min / texture, sprite.Area.Max / texture, sprite.Texture,
            Color.White, 0, at.Glyph.Cluster));
    }

    void DrawRuby(in Line line, Vector2 origin, float outline, Color? color)
    {
        for (var i = line.First; i < line.End;)
        {
            var run = markup.Runs[placed[i].Run];
            var first = i;
            // Compares the ruby, not the run, so a change of color or weight within the group does
            // not split it. It takes at least one glyph, which keeps the outer loop moving.
            while (i < line.End && markup.Runs[placed[i].Run].Ruby == run.Ruby)
                i++;
            if (run.Ruby < 0)
                continue;
            var face = FontFace.For(run.Weight);
            var size = run.Size * shrink * RubySize;
            // The list is free for reuse here, since placed has its own copies of the glyphs.
            shaped.Clear();
            face.Shape(markup.Rubies[run.Ruby], 0, shaped);
            var width = 0f;
            foreach (var glyph in shaped)
                width += glyph.Advance * size;
            // Centers the ruby over its group: if that spans 100 to 140 and the ruby is 30 wide,
            // it begins at 105.
            var middle = (placed[first].X + placed[i - 1].X + placed[i - 1].Advance) / 2;
            var pen = origin + new Vector2(middle - width / 2, run.Size * shrink * 0.92f);
            foreach (var glyph in shaped)
            {
                // Shaping counted clusters within the ruby's own text; the first character below
                // it takes their place, so that the quad's Character points into the plain text.
                DrawGlyph(face, glyph with { Cluster = placed[first].Glyph.Cluster }, run, size, outline, pen, color ?? run.Color);
                pen.X += glyph.Advance * size;
            }
        }
    }

    /// <summary>
    /// A link that runs over several lines gives one area for each, all with the same id. Each is
    /// as high as its line, with the room for ruby.
    /// </summary>
    void PlaceLinks(Vector2 box)
    {
        var top = TopOf(box);
        foreach (var line in lines)
        {
            var left = LeftOf(line, box);
            for (var i = line.First; i < line.End;)
            {
                var link = markup.Runs[placed[i].Run].Link;
                var first = i;
                while (i < line.End && markup.Runs[placed[i].Run].Link == link)
                    i++;
                if (link >= 0)
                    links.Add(new TextLink(markup.Links[link], Rect.FromMinMax(
                        new Vector2(left + placed[first].X, top - Height(line)),
                        new Vector2(left + placed[i - 1].X + placed[i - 1].Advance, top))));
            }
            top -= Height(line);
        }
    }
}
