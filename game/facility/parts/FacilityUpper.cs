/*
 * Raises and lowers the liftable parts of one house with a single tween sequence. Up marks the
 * house as open at once, moves the parts and switches them off at the top; Down switches them on,
 * moves them back and marks the house as closed only when the tween ends. Both go through Renew,
 * which completes the running sequence first, so that its end callbacks run before the new
 * direction changes any state. UpImmediate and DownImmediate only switch the objects and leave
 * IsUp and the tween alone.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>What is lifted off a house while the player looks into it: its roof, or all of its upper floor.</summary>
public sealed class FacilityUpper
{
    const float UpperUpTime = 0.5f, UpperDownTime = 0.5f;
    const float RoofMovedPosY = 2f, RoofMovedPosY_SizeL = 4f;
    const float ShieldTime = 0.2f;
    const string AxisSuffix = "axis";

    static readonly Quaternion Folded = Angles.FromEuler(-45f, 0f, 0f);

    /// <summary>A part, the hinge on which it folds away, if it has one, and where it rests.</summary>
    readonly record struct Part(Transform Upper, Transform? Axis, float DefaultY);

    readonly FacilityControlBase owner;
    readonly Part[] parts;
    readonly float roofMovedPosY;
    TweenSequence? sequence;

    public FacilityUpper(FacilityControlBase owner, List<Transform> uppers)
    {
        this.owner = owner;
        // The resting height is read here, so the parts must be at rest when this is built.
        parts = [.. uppers.Select(static upper => new Part(
            upper,
            upper.Parent is { } parent && parent.Owner.Name.EndsWith(AxisSuffix, StringComparison.Ordinal) ? parent : null,
            upper.LocalPosition.Y))];
        var size = (owner as FacilityControl)?.Data?.Facility.ObjectSize.ToFacilitySize();
        // An owner that is no FacilityControl, or has no data, gives a null size and so the lower
        // lift of 2.
        roofMovedPosY = (size == FacilitySize.L ? RoofMovedPosY_SizeL : RoofMovedPosY) + owner.upperMovedPosOffset;
    }

    public bool IsUp { get; private set; }

    public void Up()
    {
        // The way down ends first: it would take the roof for closed again.
        var up = Renew();
        IsUp = true;
        owner.OnUpdateOpenRate();
        ShowInside(true);
        foreach (var part in parts)
        {
            var upper = part.Upper;
            if (part.Axis is { } axis)
            {
                up.Insert(0, axis.LocalTurnTo(Folded, UpperUpTime).Ease(Ease.OutQuad));
                up.Insert(0, axis.ScaleTo(0.001f, UpperUpTime));
            }
            // The goal counts from DefaultY and not from the present height, so repeated lifts
            // don't add up: a part resting at 1.5 in an L house goes to 5.5 plus the owner's
            // offset.
            up.Insert(0, upper.LocalMoveTo(upper.LocalPosition with { Y = part.DefaultY + roofMovedPosY }, UpperUpTime)
                .OnComplete(() => upper.Owner.SetActive(false)));
        }
        if (Array.Exists(parts, static part => part.Axis is not null))
            HoldTouches().Forget();
    }

    static async Task HoldTouches()
    {
        using var hold = CommonUI.KeepTouchesOff();
        await Wait.Seconds(ShieldTime);
    }

    public void Down()
    {
        var down = Renew();
        foreach (var part in parts)
        {
            // Only after Renew: finishing the way up switches the parts off.
            part.Upper.Owner.SetActive(true);
            if (part.Axis is { } axis)
            {
                down.Insert(0, axis.LocalTurnTo(Quaternion.Identity, UpperDownTime).Ease(Ease.OutQuad));
                down.Insert(0, axis.ScaleTo(1f, UpperDownTime));
            }
            down.Insert(0, part.Upper.LocalMoveTo(part.Upper.LocalPosition with { Y = part.DefaultY }, UpperDownTime));
        }
        down.OnComplete(() =>
        {
            IsUp = false;
            owner.OnUpdateOpenRate();
            ShowInside(false);
        });
    }

    void ShowInside(bool isSeen) => CameraManager.GetInstance()?.LookInto(owner, isSeen);

    public void UpImmediate() => SetActive(false);
    public void DownImmediate() => SetActive(true);

    void SetActive(bool isSeen)
    {
        foreach (var part in parts)
            part.Upper.Owner.SetActive(isSeen);
    }

    TweenSequence Renew()
    {
        sequence?.Kill(complete: true);
        return sequence = new TweenSequence().EndWith(owner);
    }
}
