namespace Mewkin2;

/// <summary>A point of a path, which one Mewkin uses at a time.</summary>
public sealed class MovePathPoint(Transform locator)
{
    public Transform Locator => locator;
    public string LocatorName { get; } = locator.Owner.Name;

    /// <summary>Run when somebody sets out for the point.</summary>
    public PathAction[] PathPreActions { get; } = Find(locator, PathAction.ActionType.MoveBegan);

    /// <summary>Run when somebody arrives.</summary>
    public PathAction[] PathActions { get; } = Find(locator, PathAction.ActionType.MoveEnd);

    public MewkinBase? UsedMewkin { get; private set; }
    public bool IsUsed => UsedMewkin.IsAlive();

    public bool CanUse(MewkinBase mewkin) => !IsUsed || UsedMewkin == mewkin;

    /// <summary>False when somebody else is there.</summary>
    public bool Use(MewkinBase mewkin)
    {
        if (!CanUse(mewkin))
            return false;
        UsedMewkin = mewkin;
        return true;
    }

    public void Release(MewkinBase mewkin)
    {
        if (UsedMewkin == mewkin)
            ForceRelease();
    }

    public void ForceRelease() => UsedMewkin = null;

    static PathAction[] Find(Transform locator, PathAction.ActionType type)
        => [.. locator.Owner.Components.OfType<PathAction>().Where(action => action.Type == type)];
}
