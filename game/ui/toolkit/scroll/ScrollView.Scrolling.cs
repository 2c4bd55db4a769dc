using Engine.UI;
using Vorneth.CanvasUIExtension.Scroll;

namespace Vorneth.CanvasUIExtension;

/// <summary>The list's own movements: to an item, and onto the snap anchor.</summary>
public partial class ScrollView
{
    float m_LatestAutoScrollAnchor;
    int m_LatestScrollTargetRawIndex = -1;

    /// <summary>Brings an item into view.</summary>
    /// <param name="index">Its place in the data.</param>
    /// <param name="anchor">Where in the viewport: 0 is the beginning, 1 the end.</param>
    /// <param name="finishSpeed">The speed of arrival, in units a second.</param>
    public void ScrollTo(int index, float anchor, float finishSpeed = 500f)
    {
        if ((uint)index >= (uint)m_HandlerList.Count)
        {
            log.Error("index = {0} is out of range", index);
            return;
        }
        (m_LatestAutoScrollAnchor, m_LatestScrollTargetRawIndex) = (anchor, index);
        var handler = m_HandlerList[m_HandlerList.CalculateVirtualIndex(index)];
        ScrollTo(PlaceInView(handler), TargetPosition(handler, anchor), finishSpeed);
    }

    /// <summary>Moves what stands at one point of the viewport to another.</summary>
    public void ScrollTo(Vector2 position, Vector2 target, float finishSpeed)
    {
        target = AlongList(target, position);
        if (Vector2.Distance(position, target) <= 0.001f)
        {
            Content!.LocalPosition += (target - position).ToVector3();
            m_AutoScroller.Stop();
            return;
        }
        StopMovement();
        m_AutoScroller.Start(position, target, finishSpeed, DecelerationRate);
    }

    /// <summary>Only the way along the list counts.</summary>
    Vector2 AlongList(Vector2 target, Vector2 position) => IsHorizontal ? target with { Y = position.Y } : target with { X = position.X };

    Vector2 TargetPosition(ItemHandler handler, float anchor)
    {
        var (start, end) = Ends(View.Rect, handler);
        var target = Vector2.Lerp(start, end, Math.Clamp(anchor, 0f, 1f));
        if (IsWrap)
            return target;
        // All of it is in view: it can only come to rest.
        var axis = Vertical ? 1 : 0;
        if (Content!.Size[axis] <= View.Size[axis])
            return PlaceInView(handler) + Excess(Vector2.Zero);
        // The content's own ends must not come into the viewport.
        var (contentStart, contentEnd) = Ends(Content!.Rect, handler);
        var (fromStart, fromEnd) = (handler.Rect.Center - contentStart, handler.Rect.Center - contentEnd);
        if (fromStart.LengthSquared() < fromEnd.LengthSquared())
            return (target - start).LengthSquared() > fromStart.LengthSquared() ? start + fromStart : target;
        return (target - end).LengthSquared() > fromEnd.LengthSquared() ? end + fromEnd : target;
    }

    /// <summary>Where an item's middle stands at the beginning and at the end of an area.</summary>
    (Vector2 Start, Vector2 End) Ends(Rect area, ItemHandler handler)
    {
        var (spacing, padding) = (m_LayoutHelper.spacing, m_LayoutHelper.padding);
        var half = (handler.Rect.Size + spacing) / 2;
        return (new Vector2(area.X + padding.left + half.X, area.Top - padding.top - half.Y),
            new Vector2(area.Right - padding.right - half.X, area.Y + padding.bottom + half.Y));
    }

    /// <returns>Whether it moved the list, or began to.</returns>
    bool Snap(bool isImmediate)
    {
        if (!m_IsSnap || m_SnapScroller.IsMoving || m_SnapAnchor is null && m_AutoScroller.IsMoving || IsDragging
            || FindRest() is not var (position, target))
            return false;
        var way = target - position;
        if (way.Length() <= 0.0001f)
            return false;
        var finishSpeed = m_SnapPower * 100;
        var firstSpeed = AutoScroller.CalculateInitialVelocity(way, finishSpeed, DecelerationRate);
        if ((Velocity + m_AutoScroller.Velocity).LengthSquared() > firstSpeed.LengthSquared())
            return false;
        if (!isImmediate)
        {
            StopMovement();
            m_AutoScroller.Stop();
        }
        if (isImmediate || way.Length() <= 0.001f)
        {
            Content!.LocalPosition += way.ToVector3();
            return true;
        }
        m_SnapScroller.Start(position, target, finishSpeed, DecelerationRate);
        return true;
    }

    /// <summary>From where an item would go to where it may rest; none while the list springs back from an end.</summary>
    (Vector2 Position, Vector2 Target)? FindRest()
    {
        if (m_SnapAnchor is not null)
        {
            var anchor = m_SnapAnchor.LocalPosition.ToVector2();
            var nearest = PlaceInView(m_HandlerList[NearestTo(anchor)]);
            return Limit == ScrollLimit.Elastic && !CanSnap(anchor, nearest) ? null : (nearest, AlongList(anchor, nearest));
        }
        if (Excess(Vector2.Zero) != Vector2.Zero)
            return null;
        var first = m_HandlerList[FirstInView];
        var place = PlaceInView(first);
        var target = AlongList(TargetPosition(first, 0f), place);
        return (place, target + Excess(target - place));
    }

    /// <summary>Whether an item can stand at the anchor without an end of the content coming into the viewport.</summary>
    bool CanSnap(Vector2 anchor, Vector2 position)
    {
        var (view, content) = (View.Rect, Content!.Rect);
        return (content.LeftTop() + ContentPosition)
            .DistanceAxis(position, IsHorizontal) >= view.LeftTop().DistanceAxis(anchor, IsHorizontal)
            && (content.RightBottom() + ContentPosition)
                .DistanceAxis(position, IsHorizontal) >= view.RightBottom().DistanceAxis(anchor, IsHorizontal);
    }
}
