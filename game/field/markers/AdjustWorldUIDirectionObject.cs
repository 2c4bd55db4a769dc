namespace Mewkin2;

/// <summary>Shown only at certain edges of the screen, such as the tail of a balloon, which points to where its place is.</summary>
[Serializable]
public class AdjustWorldUIDirectionObject
{
    public AdjustWorldUIDirection Direction;
    public SceneObject Object = null!;

    /// <summary>How far one stands out from its balloon.</summary>
    const float Length = 56f;

    /// <summary>What a balloon covers together with the one that shows.</summary>
    public static Rect Add(Rect balloon, AdjustWorldUIDirection direction) => direction switch
    {
        AdjustWorldUIDirection.Top => balloon with { Height = balloon.Height + Length },
        AdjustWorldUIDirection.Left => balloon with { X = balloon.X - Length, Width = balloon.Width + Length },
        AdjustWorldUIDirection.Right => balloon with { Width = balloon.Width + Length },
        _ => balloon,
    };

    /// <summary>In sight, the one for the lower edge shows.</summary>
    public static void Switch(AdjustWorldUIDirectionObject[] marks, AdjustWorldUIDirection direction)
    {
        foreach (var mark in marks)
            mark.Object.SetActiveCheck(direction == AdjustWorldUIDirection.None
                ? (mark.Direction & AdjustWorldUIDirection.Bottom) != 0
                : (mark.Direction & ~direction) == 0);
    }
}
