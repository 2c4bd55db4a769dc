using System.Numerics;
using Engine.Text;
using Engine.UI;

namespace App;

/// <summary>What is hard on a phone: words that are too small, or too long for their place, and buttons that a finger misses.</summary>
static class SmallPrint
{
    /// <summary>In units of a layout that is 1080 wide, which a phone shows on some seven centimetres.</summary>
    const float Smallest = 23, Fingertip = 110;

    public static IEnumerable<string> Find()
        => World.Current.FindAll<Label>().Where(static label => label.Text != "" && IsSeen(label)).Select(Judge)
            .Concat(World.Current.FindAll<Button>().Select(Judge)).OfType<string>().Distinct();

    static bool IsSeen(Graphic graphic)
        => graphic.Color.A * Alpha(graphic.Transform) > 0.1f
            && new Rect(0, 0, Display.Width, Display.Height).Contains(PointAt(graphic, graphic.Rect.Rect.Center));

    /// <summary>Whatever takes touches for it counts.</summary>
    static string? Judge(Button button)
    {
        Graphic[] faces = [.. button.Owner.FindAll<Graphic>().Where(static face => face.TouchTarget && IsSeen(face))];
        if (!button.Interactable || faces.Length == 0)
            return null;
        var size = faces.Max(static face => Math.Min(face.Rect.Size.X, face.Rect.Size.Y) * UnitsOf(face));
        return size < Fingertip ? $"{size:0} to touch: {button.Owner.Name}" : null;
    }

    static string? Judge(Label label)
    {
        var size = label.Block.LetterSize * UnitsOf(label);
        if (size < Smallest)
            return $"{size:0}: {label.Text}";
        var (room, taken) = (label.Rect.Size, label.Block.Size);
        return label.Style.Overflow != TextOverflow.Show && (taken.X > room.X + 1 || taken.Y > room.Y + 1)
            ? $"too long: {label.Text}"
            : null;
    }

    static float UnitsOf(Graphic graphic) => Vector2.Distance(PointAt(graphic, Vector2.Zero), PointAt(graphic, Vector2.UnitY))
        * 1080 / Math.Min(Display.Width, Display.Height);

    static Vector2 PointAt(Graphic graphic, Vector2 local)
        => Canvas.ToScreen(graphic.Transform, graphic.Transform.TransformPoint(new Vector3(local, 0)));

    static float Alpha(Transform at)
    {
        var alpha = 1f;
        for (var t = at; t is not null; t = t.Parent!)
            alpha *= t.Owner.Get<CanvasGroup>()?.Alpha ?? 1;
        return alpha;
    }
}
