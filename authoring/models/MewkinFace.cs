using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Models;

/// <summary>
/// The sheets that the faces of all Mewkins are cut from, a cell for each expression: both eyes on one, an eye in each
/// half of a cell; the nose and mouth on the other. Cells run down the first column, then down the second.
/// </summary>
public static class MewkinFace
{
    public const int EyeColumns = 2, EyeRows = 8, MouthColumns = 2, MouthRows = 4;
    const int EyeWidth = 320, EyeHeight = 224, MouthWidth = 256, MouthHeight = 128;

    /// <summary>What is drawn large is kept at this size: nobody comes closer to a Mewkin.</summary>
    const float KeptSize = 0.5f;

    static readonly SKColor Dark = SKColor.Parse("#40292B");
    public const string Brown = "#8A5148";
    static readonly SKColor Rosy = SKColor.Parse("#FF7D86");
    static readonly SKColor Tongue = SKColor.Parse("#F2788A");

    static readonly SKColor NoseColor = SKColor.Parse("#E8686F");
    static readonly SKColor Throat = SKColor.Parse("#7E3237");

    /// <summary>Where the eyes sit in their cell, from its middle: towards the nose, since there are cheeks to blush.</summary>
    const float Apart = 68f, Low = 8f;

    /// <summary>How a mouth lies at rest.</summary>
    public enum Lips { Cat, Smile, Fang }

    /// <param name="glow">The colour that shines in them from below.</param>
    /// <param name="wide">How much wider than usual they are.</param>
    /// <param name="tall">How much taller.</param>
    public static Texture Eyes(string glow = Brown, float wide = 1f, float tall = 1f)
    {
        Action<Pen>[] cells =
        [
            pen => pen.Both(Open),
            pen => pen.Both(HalfClosed),
            pen => pen.Both(eye => eye.Arc(0, 16, 40, 40)),
            pen => pen.Both(eye => eye.Arc(0, -6, 40, -24)),
            pen => pen.Both(eye => { Open(eye); eye.Brow(-6, -66, 14); }),
            pen => pen.Both(Surprised),
            pen => { pen.Both(eye => eye.Arc(0, 20, 44, 52)); pen.Both(eye => eye.Blush(30, 52)); },
            pen => { pen.Eye(-1, Open); pen.Eye(1, eye => eye.Arc(0, 14, 40, 34)); },
            pen => pen.Both(eye => { Open(eye); eye.Lid(-0.42f); }),
            pen => pen.Both(eye => { Open(eye); eye.Brow(0, -70, -16); }),
            pen => pen.Both(Sad),
            pen => { pen.Both(Sparkling); pen.Both(eye => eye.Blush(30, 56)); },
            pen => pen.Both(Open), pen => pen.Both(Open), pen => pen.Both(Open), pen => pen.Both(Open),
        ];
        return Sheet(cells, EyeColumns, EyeRows, EyeWidth, EyeHeight, glow, new SKSize(wide, tall));
    }

    public static Texture Mouths(Lips lips = Lips.Cat)
    {
        Action<Pen>[] cells =
        [
            pen => { pen.Nose(); pen.Rest(lips); },
            pen => { pen.OpenMouth(26, 26); pen.Nose(); pen.Omega(); },
            pen => { pen.OpenMouth(42, 50); pen.Nose(); pen.Omega(); },
            pen => { pen.Nose(); pen.Wobble(); },
            .. Enumerable.Repeat<Action<Pen>>(pen => { pen.Nose(); pen.Rest(lips); }, 4),
        ];
        return Sheet(cells, MouthColumns, MouthRows, MouthWidth, MouthHeight);
    }

    static void Open(Pen pen)
    {
        pen.Oval(0, 0, 42, 58, Dark);
        pen.Oval(3, 31, 26, 18, pen.Glow);
        pen.Oval(-12, -22, 15, 18, SKColors.White);
        pen.Oval(15, 20, 7, 7, SKColors.White.WithAlpha(210));
    }

    static void HalfClosed(Pen pen)
    {
        Open(pen);
        pen.Lid(0f);
    }

    static void Surprised(Pen pen)
    {
        pen.Oval(0, 0, 45, 57, SKColors.White);
        pen.Oval(0, 0, 30, 40, Dark);
        pen.Oval(-9, -15, 11, 12, SKColors.White);
    }

    static void Sad(Pen pen)
    {
        Open(pen);
        pen.Lid(0.38f);
        pen.Oval(20, 44, 11, 13, SKColor.Parse("#BFE8F5"));
    }

    static void Sparkling(Pen pen)
    {
        pen.Oval(0, 0, 40, 54, Dark);
        pen.Oval(3, 28, 25, 18, pen.Glow);
        pen.Star(-9, -18, 20);
        pen.Star(15, 18, 11);
    }

    static Texture Sheet(Action<Pen>[] cells, int columns, int rows, int width, int height, string glow = Brown, SKSize? shape = null)
    {
        var (fullWidth, fullHeight) = ((int)(columns * width * KeptSize), (int)(rows * height * KeptSize));
        return new Texture(fullWidth, fullHeight, Painter.Pixels(fullWidth, fullHeight, KeptSize, canvas =>
        {
            for (var i = 0; i < cells.Length; i++)
            {
                canvas.Save();
                canvas.ClipRect(SKRect.Create(i / rows * width, i % rows * height, width, height));
                canvas.Translate((i / rows + 0.5f) * width, (i % rows + 0.5f) * height);
                cells[i](new Pen(canvas, SKColor.Parse(glow), shape ?? new SKSize(1, 1)));
                canvas.Restore();
            }
        })) { Mipmaps = true };
    }

    /// <summary>Draws around the middle of a cell, or around an eye; the right eye is drawn mirrored, save for its shine.</summary>
    sealed class Pen(SKCanvas canvas, SKColor glow, SKSize shape)
    {
        public SKColor Glow => glow;

        public void Both(Action<Pen> eye)
        {
            Eye(-1, eye);
            Eye(1, eye);
        }

        public void Eye(int side, Action<Pen> eye)
        {
            canvas.Save();
            canvas.Translate(side * Apart, Low);
            canvas.Scale(shape.Width, shape.Height);
            this.side = side;
            eye(this);
            canvas.Restore();
        }

        int side = 1;

        public void Oval(float x, float y, float rx, float ry, SKColor color)
        {
            using var paint = new SKPaint { Color = color, IsAntialias = true };
            canvas.DrawOval(x, y, rx, ry, paint);
        }

        public void Blush(float x, float y)
        {
            using var paint = new SKPaint
            {
                Color = Rosy.WithAlpha(150),
                IsAntialias = true,
                MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 6),
            };
            canvas.DrawOval(x * side, y, 34, 18, paint);
        }

        /// <summary>A closed eye: a line that bulges up (down, when negative).</summary>
        public void Arc(float x, float y, float half, float bulge) => Line(13, $"M{x - half} {y} Q{x} {y - bulge * 1.5f} {x + half} {y}");

        /// <summary>A brow over the eye; with a positive slope its inner end hangs low.</summary>
        public void Brow(float x, float y, float slope)
            => Line(11, $"M{(x - 24) * side} {y + slope} Q{x * side} {y - 8} {(x + 24) * side} {y - slope}");

        /// <summary>A heavy upper lid in a soft arc; a positive slope lifts its inner end.</summary>
        public void Lid(float slope)
        {
            var (inner, outer) = (-4 - slope * 30f, -4 + slope * 30f);
            var arc = $"M{-46 * side} {inner} Q0 {(inner + outer) / 2 - 34} {46 * side} {outer}";
            using var clear = new SKPaint { BlendMode = SKBlendMode.Clear, IsAntialias = true };
            Draw($"{arc} V-110 H{-46 * side} Z", clear);
            Oval(-10, 4, 10, 9, SKColors.White);
            Line(12, arc);
        }

        public void Star(float x, float y, float size)
        {
            Fill(
                SKColors.White,
                $"M{x} {y - size} Q{x} {y} {x + size} {y} Q{x} {y} {x} {y + size} Q{x} {y} {x - size} {y} Q{x} {y} {x} {y - size}");
            Oval(x, y, size * 0.45f, size * 0.45f, SKColors.White);
        }

        public void Nose() => Fill(NoseColor, "M-15 -36 Q0 -43 15 -36 Q17 -28 0 -20 Q-17 -28 -15 -36");

        public void Rest(Lips lips)
        {
            if (lips == Lips.Smile)
            {
                Line(8, "M0 -22 V-6 M-32 -8 Q0 26 32 -8");
                return;
            }
            Omega();
            if (lips == Lips.Fang)
                Fill(SKColors.White, "M14 8 L27 7 L20 24 Z");
        }

        public void Omega() => Line(8, "M-40 -12 Q-38 10 -19 10 Q0 10 0 -14 Q0 10 19 10 Q38 10 40 -12");

        public void Wobble() => Line(8, "M-34 18 Q-24 -4 -11 8 Q0 18 11 8 Q24 -4 34 18");

        public void OpenMouth(float width, float depth)
        {
            var half = width / 2f;
            var shape = $"M{-half - 4} 8 C{-half} {8 + depth * 1.25f} {half} {8 + depth * 1.25f} {half + 4} 8 Q{half / 2} 8 0 -4 Q{-half / 2} 8 {-half - 4} 8";
            Fill(Throat, shape);
            using var lips = SKPath.ParseSvgPathData(shape);
            canvas.Save();
            canvas.ClipPath(lips, antialias: true);
            Oval(0, 10 + depth * 0.95f, width * 0.42f, depth * 0.42f, Tongue);
            canvas.Restore();
        }

        void Fill(SKColor color, string path)
        {
            using var paint = new SKPaint { Color = color, IsAntialias = true };
            Draw(path, paint);
        }

        void Line(float thickness, string path)
        {
            using var paint = new SKPaint
            {
                Color = Dark, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = thickness,
                StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
            };
            Draw(path, paint);
        }

        void Draw(string path, SKPaint paint)
        {
            using var shape = SKPath.ParseSvgPathData(path);
            canvas.DrawPath(shape, paint);
        }
    }
}
