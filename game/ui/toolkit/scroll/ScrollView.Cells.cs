namespace Vorneth.CanvasUIExtension;

/// <summary>Which items are in view, and where.</summary>
public partial class ScrollView
{
    /// <summary>A list that finds nothing to show gives up after so many rounds.</summary>
    const int ErrorLayoutWapScale = 10;

    void UpdateScrollItems()
    {
        Settle(holdsCenter: true);
        Snap(isImmediate: !IsInitialized);
        UpdateVisibleRates();
        if (m_AutoScroller.IsMoving)
            ScrollTo(m_LatestScrollTargetRawIndex, m_LatestAutoScrollAnchor, m_AutoScroller.FinishSpeed);
    }

    /// <summary>
    /// Gives cells to the items in view. Cells that take a size of their own push the others aside, which may bring
    /// further ones into view.
    /// </summary>
    /// <param name="holdsCenter">What the player looks at stays in place; otherwise the list's beginning does.</param>
    /// <param name="hasCells">Starts with the sizes of the cells that are there.</param>
    void Settle(bool holdsCenter, bool hasCells = false)
    {
        var near = NearestTo(View.Rect.Center);
        var point = PlaceInView(m_HandlerList[near]);
        if (hasCells && !UpdateSize(near, holdsCenter))
            return;
        while (UpdateCellPosition(point, ref near) && UpdateSize(near, holdsCenter))
            if (!IsWrap)
                near = NearestTo(View.Rect.Center);
    }

    Vector2 PlaceInView(ItemHandler handler) => handler.Rect.Center + ContentPosition;

    /// <summary>The item at the beginning of the viewport. Half of it may have gone already.</summary>
    public int FirstInView
        => !IsValidList
            ? 0
            : NearestTo(IsHorizontal
                ? new Vector2(View.Rect.X, 0) + m_HandlerList[0].Rect.Size / 2
                : new Vector2(0, View.Rect.Top) - m_HandlerList[0].Rect.Size / 2);

    /// <summary>The item whose middle is nearest to a point of the viewport along the list.</summary>
    int NearestTo(Vector2 point)
    {
        var axis = Vertical ? 1 : 0;
        var sign = Vertical ? -1 : 1;
        var wanted = (point[axis] - ContentPosition[axis]) * sign;
        var (low, high) = (0, m_HandlerList.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (m_HandlerList[middle].Rect.Center[axis] * sign < wanted)
                low = middle + 1;
            else
                high = middle;
        }
        if (low == 0 || low == m_HandlerList.Count)
            return Math.Min(low, m_HandlerList.Count - 1);
        var before = wanted - m_HandlerList[low - 1].Rect.Center[axis] * sign;
        var after = m_HandlerList[low].Rect.Center[axis] * sign - wanted;
        return before < after ? low - 1 : low;
    }

    bool IsInView(Rect rect)
    {
        var (a, b) = (rect.Min + ContentPosition, rect.Max + ContentPosition);
        return View.Rect.Overlaps(Rect.FromMinMax(Vector2.Min(a, b), Vector2.Max(a, b)));
    }

    /// <summary>
    /// Gives cells to the items in view, which lie around the nearest one. A list that goes round is laid out anew from
    /// there, with that item at a point of the viewport; in others each item has its place.
    /// </summary>
    /// <returns>Whether an item came into view.</returns>
    bool UpdateCellPosition(Vector2 point, ref int near)
    {
        m_WorkVisibleHandlerList.Clear();
        var first = m_HandlerList[near];
        if (IsWrap)
            first.SetPosition(point - ContentPosition, Content!);
        var (isSearching, isLastNearer) = (false, false);
        if (IsInView(first.Rect))
            m_WorkVisibleHandlerList.Add(near, first);
        else if (IsWrap)
        {
            // The viewport has left the laid-out items: go towards the end that is nearer until it is met again.
            isSearching = true;
            isLastNearer = AxisDistance(m_HandlerList.Last) < AxisDistance(m_HandlerList.First);
        }
        WalkBack(ref near, ref isSearching, isLastNearer);
        WalkOn(ref near, ref isSearching, isLastNearer);
        return ExchangeCells();
    }

    float AxisDistance(ItemHandler handler) => PlaceInView(handler).DistanceAxis(View.Rect.Center, IsHorizontal);

    void WalkBack(ref int near, ref bool isSearching, bool isLastNearer)
    {
        var (shift, isRotated, steps) = (m_LayoutHelper.IndexShiftCount, false, 0);
        for (var k = near - 1; ; k--)
        {
            if (k < 0)
            {
                if (!IsWrap || IsPlaced(m_HandlerList.Last))
                    return;
                ShiftHandlerList(-shift, ref near);
                (k, isRotated) = (shift - 1, true);
            }
            var rect = IsWrap ? m_LayoutHelper.CalculatePrevRect(m_HandlerList, k + 1, Content!) : m_HandlerList[k].Rect;
            if (IsInView(rect))
            {
                m_WorkVisibleHandlerList.TryAdd(k, m_HandlerList[k]);
                isRotated = false;
                isSearching &= isLastNearer;
            }
            else if (!isSearching || isLastNearer)
            {
                if (isRotated)
                    ShiftHandlerList(shift, ref near);
                return;
            }
            else if (++steps > MostSteps)
                return;
            m_HandlerList[k].Place(rect);
        }
    }

    void WalkOn(ref int near, ref bool isSearching, bool isLastNearer)
    {
        var (shift, isRotated, steps) = (m_LayoutHelper.IndexShiftCount, false, 0);
        for (var k = near + 1; ; k++)
        {
            if (k >= m_HandlerList.Count)
            {
                if (!IsWrap || IsPlaced(m_HandlerList.First))
                    return;
                ShiftHandlerList(shift, ref near);
                (k, isRotated) = (m_HandlerList.Count - shift, true);
            }
            var rect = IsWrap ? m_LayoutHelper.CalculateNextRect(m_HandlerList, k - 1, Content!) : m_HandlerList[k].Rect;
            if (IsInView(rect))
            {
                m_WorkVisibleHandlerList.TryAdd(k, m_HandlerList[k]);
                isRotated = false;
                isSearching &= !isLastNearer;
            }
            else if (!isSearching)
            {
                if (isRotated)
                    ShiftHandlerList(-shift, ref near);
                return;
            }
            else if (++steps > MostSteps)
                return;
            m_HandlerList[k].Place(rect);
        }
    }

    /// <summary>Found in view in this very pass; an item can't be in two places.</summary>
    bool IsPlaced(ItemHandler handler) => m_WorkVisibleHandlerList.IndexOfValue(handler) >= 0;

    int MostSteps => ErrorLayoutWapScale * m_HandlerList.Count;

    /// <summary>Lets the list begin elsewhere; what is known by index moves along.</summary>
    void ShiftHandlerList(int offset, ref int near)
    {
        m_HandlerList.Shift(offset);
        near = m_HandlerList.WrapIndex(near, -offset);
        for (var i = 0; i < m_WorkVisibleHandlerList.Count; i++)
            shifted.TryAdd(
                m_HandlerList.WrapIndex(m_WorkVisibleHandlerList.GetKeyAtIndex(i), -offset),
                m_WorkVisibleHandlerList.GetValueAtIndex(i));
        (m_WorkVisibleHandlerList, shifted) = (shifted, m_WorkVisibleHandlerList);
        shifted.Clear();
    }

    SortedList<int, ItemHandler> shifted = [];

    /// <summary>Cells go from the items that left the view to those that came into it.</summary>
    bool ExchangeCells()
    {
        for (var i = 0; i < m_VisibleHandlerList.Count; i++)
        {
            var handler = m_VisibleHandlerList.GetValueAtIndex(i);
            if (!IsPlaced(handler))
                handler.Hide(m_ItemPool!);
        }
        (m_VisibleHandlerList, m_WorkVisibleHandlerList) = (m_WorkVisibleHandlerList, m_VisibleHandlerList);
        m_WorkVisibleHandlerList.Clear();
        var hasNew = false;
        for (var i = 0; i < m_VisibleHandlerList.Count; i++)
        {
            var handler = m_VisibleHandlerList.GetValueAtIndex(i);
            if (handler.IsVisible)
                continue;
            handler.Show(m_ItemPool!.Rent());
            hasNew = true;
        }
        return hasNew;
    }

    /// <summary>Takes over the sizes of cells that changed theirs, and lays out the others anew.</summary>
    bool UpdateSize(int center, bool holdsCenter)
    {
        var (place, hasChanged) = (PlaceInView(m_HandlerList[center]), false);
        for (var i = 0; i < m_VisibleHandlerList.Count; i++)
        {
            var handler = m_VisibleHandlerList.GetValueAtIndex(i);
            var size = handler.Item!.RectTransform.Size;
            if ((size - handler.Rect.Size).LengthSquared() < 1e-10f)
                continue;
            hasChanged = true;
            handler.Place(handler.Rect with { Width = size.X, Height = size.Y });
        }
        if (!hasChanged)
            return false;
        if (IsWrap)
            ArrangeAround(center);
        else
        {
            Arrange();
            if (holdsCenter)
                MoveBy(AlongList(place, PlaceInView(m_HandlerList[center])) - PlaceInView(m_HandlerList[center]));
        }
        if (m_AutoScroller.IsMoving)
            ScrollTo(m_LatestScrollTargetRawIndex, m_LatestAutoScrollAnchor, m_AutoScroller.FinishSpeed);
        return true;
    }

    void ArrangeAround(int center)
    {
        for (var i = center - 1; i >= 0; i--)
            m_HandlerList[i].Place(m_LayoutHelper.CalculatePrevRect(m_HandlerList, i + 1, Content!));
        for (var i = center + 1; i < m_HandlerList.Count; i++)
            m_HandlerList[i].Place(m_LayoutHelper.CalculateNextRect(m_HandlerList, i - 1, Content!));
    }

    /// <summary>Lays out all items from the content's beginning, and makes the content as large as they need it.</summary>
    void Arrange()
    {
        var start = Content!.Rect.LeftTop();
        ResizeContent(m_LayoutHelper.Alignment(Content, m_HandlerList));
        // Its pivot decides where a larger content begins.
        if (Content.Rect.LeftTop() != start)
            m_LayoutHelper.Alignment(Content, m_HandlerList);
        // The cells' anchors took them along with it.
        for (var i = 0; i < m_VisibleHandlerList.Count; i++)
        {
            var handler = m_VisibleHandlerList.GetValueAtIndex(i);
            handler.Place(handler.Rect);
        }
    }

    /// <summary>Also under the finger.</summary>
    void MoveBy(Vector2 shift)
    {
        Content!.AnchoredPosition += shift;
        DragStartPosition += shift;
    }

    void UpdateVisibleRates()
    {
        var view = View.Rect;
        var middle = m_IsSnap && m_SnapAnchor is { } anchor ? anchor.LocalPosition.ToVector2() : view.Center;
        var beforeMiddle = middle.DistanceAxis(view.LeftTop(), IsHorizontal);
        var afterMiddle = middle.DistanceAxis(view.RightBottom(), IsHorizontal);
        for (var i = 0; i < m_VisibleHandlerList.Count; i++)
        {
            var handler = m_VisibleHandlerList.GetValueAtIndex(i);
            var place = PlaceInView(handler);
            var distance = place.DistanceAxis(middle, IsHorizontal);
            var isBefore = IsHorizontal ? place.X <= middle.X : place.Y >= middle.Y;
            handler.Item!.UpdateByVisibleRate(isBefore ? Rate(distance, beforeMiddle) : -Rate(distance, afterMiddle));
        }
    }

    static float Rate(float distance, float reach) => reach <= 0 ? 0 : 1 - Math.Min(distance / reach, 1);
}
