namespace Mewkin2;

/// <summary>Something can be built or repaired now. Out of sight, the balloon waits at the screen's edge and leads there.</summary>
public sealed class UICanBuildingIcon : UIObjectBalloonBase
{
    /// <param name="Facility">What can be built.</param>
    /// <param name="Bounds">From its ground to the balloon.</param>
    /// <param name="TargetPos">Followed in its place.</param>
    /// <param name="OnClick">What a tap does.</param>
    public sealed record Param(ObjectBase Facility, Vector3 Bounds, Transform? TargetPos = null, Action? OnClick = null);

    /// <summary>An arrow that shows in which direction the place lies.</summary>
    [Serializable]
    public sealed class AdjustWorldUIDirectionObject
    {
        public AdjustWorldUIDirection Direction;
        public SceneObject Object = null!;
    }

    public AdjustWorldUIDirectionObject[] adjustDirectionObjects = [];

    new Param? Given => base.Given as Param;
    protected override bool IsAdjustScreenBounds => true;
    protected override ObjectBase? Marked => Given is { TargetPos.IsGone: true } ? null : Given?.Facility;
    protected override Vector3 Anchor => Given!.TargetPos?.Position ?? base.Anchor;
    protected override Vector3 Offset => Given!.Bounds;

    protected override bool CanVisibleImpl(ObjectBase marked)
        => IsInGameScene && IsIslandInView && Manager.IsVisibleByUI
            && ServiceLocator<ITutorials>.Instance is not { IsTutorial: true };

    public override void SetAdjustDirection(AdjustWorldUIDirection direction)
    {
        base.SetAdjustDirection(direction);
        // In sight, the balloon points down to its place.
        var pointed = direction == AdjustWorldUIDirection.None ? AdjustWorldUIDirection.Bottom : direction;
        foreach (var arrow in adjustDirectionObjects)
            arrow.Object.SetActive((arrow.Direction & ~pointed) == 0);
    }

    public void OnClickBalloonBotton()
    {
        if (IsReached)
            Given?.OnClick?.Invoke();
        else
            MoveCameraCenter();
    }
}
