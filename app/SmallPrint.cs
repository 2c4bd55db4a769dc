using System.Numerics;
using Engine;
using Engine.Text;
using Engine.UI;

namespace App;

/// <summary>The words on the screen that are hard to read on a phone: too small, or too long for their place.</summary>
static class SmallPrint
{
    /// <summary>In units of a layout that is 1080 wide, which a phone shows on some seven centimetres.</summary>
    const float Smallest = 23;

    public static IEnumerable<string> Find() => World.Current.FindAll<Label>().Where(IsSeen).Select(Judge).OfType<string>().Distinct();

    static bool IsSeen(Label label)
    {
        var middle = PointAt(label, label.Rect.Rect.Center);
        return label.Text != "" && label.Color.A * Alpha(label.Transform) > 0.1f && new Rect(0, 0, Display.Width, Display.Height).Contains(middle);
    }

    static string? Judge(Label label)
    {
        var pixels = Vector2.Distance(PointAt(label, Vector2.Zero), PointAt(label, Vector2.UnitY));
        var size = label.Block.LetterSize * pixels * 1080 / Math.Min(Display.Width, Display.Height);
        if (size < Smallest)
            return $"{size:0}: {label.Text}";
        var (room, taken) = (label.Rect.Size, label.Block.Size);
        return label.Style.Overflow != TextOverflow.Show && (taken.X > room.X + 1 || taken.Y > room.Y + 1) ? $"too long: {label.Text}" : null;
    }

    static Vector2 PointAt(Label label, Vector2 local) => Canvas.ToScreen(label.Transform, label.Transform.TransformPoint(new Vector3(local, 0)));

    static float Alpha(Transform at)
    {
        var alpha = 1f;
        for (var t = at; t is not null; t = t.Parent!)
            alpha *= t.Owner.Get<CanvasGroup>()?.Alpha ?? 1;
        return alpha;
    }
}
