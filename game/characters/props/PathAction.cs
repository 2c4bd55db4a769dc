using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>What a Mewkin does at a point of a move path.</summary>
public sealed class PathAction : Component
{
    public enum ActionType
    {
        MoveBegan = 0,
        MoveEnd = 1,
    }

    [Saved] UniversalConditionParam[] conditions = [];
    [Saved] UniversalActionParam[] actions = [];
    [Saved] bool isParallel;
    [Saved] ActionType type = ActionType.MoveEnd;

    public UniversalConditionParam[] Conditions { get => conditions; set => conditions = value; }
    public UniversalActionParam[] Actions { get => actions; set => actions = value; }

    /// <summary>All at once instead of one after another.</summary>
    public bool IsParallel { get => isParallel; set => isParallel = value; }

    /// <summary>When leaving the point, or when arriving there.</summary>
    public ActionType Type { get => type; set => type = value; }
}

public sealed class PathActionHolder : DataAsset;
