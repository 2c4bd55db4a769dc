namespace Mewkin2;

/// <summary>What happens when somebody sets out for a point of a path, or arrives there. The folder of the scripts fills it.</summary>
public partial class PathAction : Component
{
    public enum ActionType
    {
        MoveBegan = 0,
        MoveEnd = 1,
    }

    public ActionType type;
}
