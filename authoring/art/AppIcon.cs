using Authoring.Art;
using Authoring.Motions;
using Engine.Rendering;

namespace Authoring;

/// <summary>The game's icon: a Mewkin looks in, before the sky and a bit of meadow.</summary>
sealed class AppIcon : IContent
{
    const int Size = 256;

    public void Declare(ContentList list)
        => list.BuiltIn(Constant.AppIconPath, static () => new Texture(Size, Size, Painter.Pixels(Size, Size, Size / 128f, static canvas =>
        {
            var frame = Painter.Round(4, 4, 120, 120, 30);
            canvas.Save();
            canvas.ClipRoundRect(frame, antialias: true);
            canvas.Fill(frame, Style.Sky, Color.White);
            canvas.Fill("M0 104 Q40 84 128 98 V128 H0 Z", Style.Grass);
            // The face is what one knows again at the size of a fingernail.
            canvas.Translate(0, 47);
            (PaintedMewkin.Host with { Eyes = Eyes.Smile, Mouth = Mouth.Wide }).Near(1.9f)(canvas);
            canvas.Restore();
        })));
}
