/*
 * Hangs a balloon over an object on the field and runs OnPlay when it is tapped. OnUpdate scales
 * it by the camera and closes it once the target is gone.
 */
using System.Collections;

namespace Mewkin2;

/// <summary>A reward waits at something on the field, such as the bulletin board.</summary>
public sealed class UIMissionCompleteIconForObject : WorldSpaceUIBase
{
    public sealed record Param(ObjectBase Target, Action? OnPlay);

    public Vector3 worldOffset;
    public AdjustWorldUIDirectionObject[] adjustDirectionObjects = [];
    public float zoomScaleMax = 1f, zoomStartValue = 40f;

    Vector3 top;

    new Param? Given => base.Given as Param;
    public ObjectBase? Target => Given?.Target.OrNull();
    public override bool GivesWay => true;
    public override Rect Room => AdjustWorldUIDirectionObject.Add(new Rect(-75f, 0f, 150f, 160f), currentDirection);
    protected override bool IsAdjustScreenBounds => true;

    protected override IEnumerator? OnOpen(object? param)
    {
        // Measured only on opening: an object 3 high with a worldOffset of 0.5 puts the balloon
        // 3.5 above its position, and later growth of the object does not lift it.
        top = new Vector3(0f, Given!.Target.GetFullBounds().Size.Y, 0f) + worldOffset;
        return null;
    }

    /// <summary>
    /// Multiple edit stands in only for Manager.IsVisibleByUI; the other conditions still hold.
    /// Without a tutorial service, no tutorial is assumed to run.
    /// </summary>
    protected override bool CanVisible()
        => Target is { IsShow: true } && ServiceLocator<ITutorials>.Instance is not { IsTutorial: true } && IsIslandInView
            && IsInGameScene && (Manager.IsVisibleByUI || IsMultipleEdit);

    protected override void OnUpdate()
    {
        if (Target is null)
            Close();
        else if (CameraManager.IsValid)
            CachedTransform.SetTweenScale(MarkerZoom.ScaleOf(this, zoomStartValue, zoomScaleMax));
    }

    /// <summary>
    /// Keeps GetWorldPosition, which takes Target for granted, from being asked after the object
    /// has gone.
    /// </summary>
    protected override bool CanUpdatePosition() => Target is not null;
    protected override Vector3 GetWorldPosition() => Target!.CachedTransform.Position + top;

    public void OnClick()
    {
        // Until the marker is reached, a tap only moves the camera; OnPlay takes a further tap.
        if (!IsReached)
        {
            MoveCameraCenter();
            return;
        }
        SoundEffects.Play(SE_ID.UI_ApplyDown);
        Given?.OnPlay?.Invoke();
    }

    public override void SetAdjustDirection(AdjustWorldUIDirection direction)
    {
        base.SetAdjustDirection(direction);
        AdjustWorldUIDirectionObject.Switch(adjustDirectionObjects, direction);
    }
}
