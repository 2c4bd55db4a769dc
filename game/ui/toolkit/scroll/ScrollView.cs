using Engine.UI;
using Vorneth.CanvasUIExtension.Scroll;
using Vorneth.Logging;

namespace Vorneth.CanvasUIExtension;

/// <summary>
/// A list of any length that needs only as many cells as are in view. A layout helper on the same object arranges the
/// items; cells may change their size; an unrestricted list may go round for ever.
/// </summary>
public partial class ScrollView : ScrollRect
{
    const int DefaultContantCount = 10;

    static readonly LogContext log = LibraryLogs.Context.CreateContext("scroll-view", LogForwardMode.Mixed);

    /// <summary>The top left end.</summary>
    public static readonly Vector2 DefaultScrollPosition = new(0, 1);

    readonly CircularList<ItemHandler> m_HandlerList = new(0);
    readonly AutoScroller m_AutoScroller = new(), m_SnapScroller = new();
    SortedList<int, ItemHandler> m_VisibleHandlerList = [], m_WorkVisibleHandlerList = [];
    ScrollViewLayoutHelper m_LayoutHelper = null!;
    ItemPool? m_ItemPool;
    bool m_IsOriginalCellActiveWhenEnabled;

    /// <summary>The room and the part of the way for which the cells are laid out.</summary>
    Vector2 seenSize, seenPosition = DefaultScrollPosition;

    /// <summary>
    /// When the list has slowed down, the item nearest the snap anchor glides onto it. Without
    /// an anchor the first item in view comes to rest as a whole.
    /// </summary>
    public bool m_IsSnap;
    public RectTransform? m_SnapAnchor;

    /// <summary>The speed at its end, in hundreds of units a second.</summary>
    public float m_SnapPower = 6f;

    /// <summary>The first item follows the last one; in unrestricted lists only.</summary>
    public bool m_IsWrap;

    /// <summary>The cell that <see cref="Rebuild{T}(IEnumerable{T}, Vector2?)"/> goes on using.</summary>
    public SceneObject? m_OriginalCell;

    /// <summary>Cells to create ahead.</summary>
    public int m_ContentCount = DefaultContantCount;

    public bool IsSnap => m_IsSnap;
    public RectTransform? SnapAnchor => m_SnapAnchor;
    public bool IsWrap => m_IsWrap && Limit == ScrollLimit.Unrestricted;

    /// <summary>There is a finished list.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>How many things the list has, in sight or not.</summary>
    public int ItemCount => m_HandlerList.Count;

    public bool IsAutoScrolling => m_AutoScroller.IsMoving || m_SnapScroller.IsMoving;

    /// <summary>While set, the list doesn't follow the finger.</summary>
    public bool IsInvalidDrag { get; set; }

    bool IsHorizontal => !Vertical;
    bool IsValidList => m_HandlerList.Count > 0 && Content.IsAlive();
    RectTransform View => Viewport.OrNull() ?? Owner.RectTransform;
    Vector2 ContentPosition => Content!.LocalPosition.ToVector2();

    /// <summary>Shows the items in cells like the given one, a part of the screen or a template's top.</summary>
    public void Build<T>(IEnumerable<T> data, SceneObject cell, int cellCount = DefaultContantCount, Vector2? startPosition = null)
    {
        IsInitialized = false;
        m_AutoScroller.Stop();
        m_SnapScroller.Stop();
        StopMovement();
        TakeBackCells();
        m_LayoutHelper = Owner.Get<ScrollViewLayoutHelper>() ?? AddPlainLayout();
        PrepareCells(cell, cellCount);
        foreach (var item in data)
            m_HandlerList.Add(new ItemHandler(typeof(T), item, m_ItemPool!.SizeFor(item)));
        Arrange();
        Layout.RebuildNow(View);
        ShowFrom(startPosition ?? NormalizedPosition);
        IsInitialized = true;
    }

    /// <summary>The list stands at this part of its way, whatever size its cells take.</summary>
    void ShowFrom(Vector2 position)
    {
        seenSize = View.Size;
        Notice(position);
        if (IsValidList)
        {
            for (var (steps, size) = (0, Vector2.Zero); steps < MostSteps && size != Content!.Size; steps++)
            {
                NormalizedPosition = position;
                size = Content.Size;
                Settle(holdsCenter: false);
            }
            Snap(isImmediate: true);
            UpdateVisibleRates();
        }
        else
            NormalizedPosition = position;
    }

    /// <summary>The window, or the room that the screen gives the list, is another one: the player goes on where the list stood.</summary>
    void FitView()
    {
        if (!IsWrap)
        {
            Arrange();
            ShowFrom(seenPosition);
            return;
        }
        seenSize = View.Size;
        UpdateScrollItems();
    }

    /// <summary>Shows other items in the same way, from the top left unless told otherwise.</summary>
    public void Rebuild<T>(IEnumerable<T> data, Vector2? startPosition = null)
        => Build(data, m_OriginalCell!, m_ContentCount, startPosition ?? DefaultScrollPosition);

    ScrollViewLayoutHelper AddPlainLayout()
        => IsHorizontal ? Owner.Add<HorizontalScrollViewLayoutHelper>() : Owner.Add<VerticalScrollViewLayoutHelper>();

    /// <summary>The first cell comes out first again: what stays in its place is shown by whoever shows it now.</summary>
    void TakeBackCells()
    {
        for (var i = m_HandlerList.Count - 1; i >= 0; i--)
            m_HandlerList[i].Hide(m_ItemPool!);
        m_HandlerList.Clear();
        m_VisibleHandlerList.Clear();
    }

    void PrepareCells(SceneObject cell, int count)
    {
        (m_OriginalCell, m_ContentCount) = (cell, count);
        if (m_ItemPool?.Template == cell)
            return;
        m_ItemPool?.DestroyAll();
        m_ItemPool = new ItemPool(cell, Content!);
        HideTemplate();
        m_ItemPool.Create(Math.Max(1, count));
    }

    /// <summary>A cell that stands on the screen itself serves as a pattern only.</summary>
    void HideTemplate()
    {
        if (m_OriginalCell is not { ActiveSelf: true } cell || !(cell.Active || cell.Transform.IsChildOf(Transform)))
            return;
        m_IsOriginalCellActiveWhenEnabled = true;
        cell.SetActive(false);
    }

    /// <summary>A vertical list keeps its width, a horizontal one its height.</summary>
    void ResizeContent(Vector2 size)
        => Content!.SizeDelta = IsHorizontal ? Content.SizeDelta with { X = size.X } : Content.SizeDelta with { Y = size.Y };

    protected override void OnEnable()
    {
        Moved.Add(OnMoved);
        HideTemplate();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Moved.Remove(OnMoved);
        if (m_IsOriginalCellActiveWhenEnabled && m_OriginalCell.IsAlive())
            m_OriginalCell.SetActive(true);
        m_IsOriginalCellActiveWhenEnabled = false;
    }

    protected override void OnDestroy()
    {
        for (var i = 0; i < m_VisibleHandlerList.Count; i++)
            m_VisibleHandlerList.GetValueAtIndex(i).Item?.Destroy();
        m_ItemPool?.DestroyAll();
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (IsInvalidDrag && e.LeaveToButton(Owner))
            return;
        base.OnBeginDrag(e);
        if (IsInvalidDrag)
            return;
        // Wherever it was on its way to, the player wants it elsewhere.
        m_AutoScroller.Stop();
        m_SnapScroller.Stop();
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!IsInvalidDrag)
            base.OnDrag(e);
    }

    /// <summary>A finger that had come to rest leaves no speed, and the list between two items.</summary>
    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        if (IsValidList)
            Snap(isImmediate: false);
    }

    /// <summary>Where items come to rest as a whole, a notch of the wheel leads to the next one.</summary>
    public override void OnWheel(PointerEvent e)
    {
        if (!m_IsSnap || m_SnapAnchor is not null || !IsValidList)
            base.OnWheel(e);
        else if (TakeNotches(IsHorizontal ? e.Wheel.X + e.Wheel.Y : e.Wheel.Y) is not 0 and var back)
            ScrollTo(
                Math.Clamp((m_AutoScroller.IsMoving ? m_LatestScrollTargetRawIndex : FirstInView) - back, 0, m_HandlerList.Count - 1),
                0f);
    }

    float partOfNotch;

    /// <summary>Touchpads send a notch in many small parts.</summary>
    protected int TakeNotches(float turned)
    {
        partOfNotch = partOfNotch * turned < 0f ? turned : partOfNotch + turned;
        var whole = (int)partOfNotch;
        partOfNotch -= whole;
        return whole;
    }

    void OnMoved(Vector2 position)
    {
        Notice(position);
        if (IsValidList)
            UpdateScrollItems();
    }

    /// <summary>
    /// A list that is in view as a whole has no way to stand on: it goes on from where it was last, or from its beginning.
    /// </summary>
    void Notice(Vector2 position)
    {
        var (content, view) = (Content.OrNull()?.Size ?? Vector2.Zero, View.Size);
        seenPosition = new Vector2(content.X > view.X ? position.X : seenPosition.X, content.Y > view.Y ? position.Y : seenPosition.Y);
    }

    protected override void OnLateUpdate()
    {
        if (IsValidList)
        {
            Content!.LocalPosition += m_AutoScroller.Update();
            Content.LocalPosition += m_SnapScroller.Update();
            // What changes its size by itself leaves the list where it is.
            Settle(holdsCenter: false, hasCells: true);
            if (View.Size != seenSize)
                FitView();
        }
        base.OnLateUpdate();
    }
}
