namespace Mewkin2;

/// <summary>Shown only at certain edges of the screen, such as the tail of a balloon, which points to where its place is.</summary>
[Serializable]
public class AdjustWorldUIDirectionObject
{
    public AdjustWorldUIDirection Direction;
    public SceneObject Object = null!;

    /// <summary>In sight, the one for the lower edge shows.</summary>
    public static void Switch(AdjustWorldUIDirectionObject[] marks, AdjustWorldUIDirection direction)
    {
        foreach (var mark in marks)
            mark.Object.SetActiveCheck(direction == AdjustWorldUIDirection.None ? (mark.Direction & AdjustWorldUIDirection.Bottom) != 0 : (mark.Direction & ~direction) == 0);
    }
}
