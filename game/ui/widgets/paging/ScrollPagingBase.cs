using System.Collections;
using Engine.UI;
using Mewkin2;

namespace Vorneth.CanvasUIExtension;

/// <summary>Pages to swipe through. Three cells are enough for any number of them.</summary>
public abstract class ScrollPagingBase : Component, IBeginDrag, IDrag, IEndDrag
{
    const int CellCount = 3;

    /// <summary>As wide as a page.</summary>
    public RectTransform root = null!;

    /// <summary>Seconds for the way from one page to another, however far.</summary>
    public float changePageDuration = 0.3f;

    readonly IScrollViewItemHandler[] cells = new IScrollViewItemHandler[CellCount];
    IList dataList = Array.Empty<object>();
    CancellationTokenSource? updatePageCTS;
    bool isSwiping;

    /// <summary>The player goes to another page.</summary>
    public event Action<int>? OnChangePage;

    /// <summary>Counts from 0.</summary>
    public int CurrentPage { get; private set; }

    public int MaxPage => dataList.Count - 1;
    protected RectTransform CurrentCell => CellOf(CurrentPage);
    protected RectTransform NextCell => CellOf(CurrentPage + 1);
    protected RectTransform PrevCell => CellOf(CurrentPage - 1);

    protected abstract Vector2 PositionNext { get; }
    protected abstract Vector2 PositionPrev { get; }
    protected abstract void OnDragImpl(Vector2 delta);
    protected abstract void OnEndDragImpl();

    RectTransform CellOf(int page) => cells[(page + CellCount) % CellCount].RectTransform;

    public void Build(IList dataList, SceneObject originCell, int initialPage)
    {
        for (var i = 0; i < CellCount; i++)
        {
            var copy = originCell.Copy(root);
            copy.SetActive(true);
            cells[i] = copy.Get<IScrollViewItemHandler>()
                ?? throw new InvalidOperationException($"{originCell.Name} has no cell component and can't be a page");
        }
        Rebuild(dataList, initialPage);
    }

    public void Rebuild(IList dataList, int initialPage)
    {
        updatePageCTS?.Cancel();
        (this.dataList, CurrentPage) = (dataList, initialPage);
        for (var page = initialPage - 1; page <= initialPage + 1; page++)
            Show(page);
        InitPageItem();
    }

    void InitPageItem()
    {
        Place(CurrentCell, Vector2.Zero);
        Place(NextCell, PositionNext);
        Place(PrevCell, PositionPrev);
    }

    /// <summary>Beyond the ends there is nothing to see.</summary>
    void Show(int page)
    {
        var cell = cells[(page + CellCount) % CellCount];
        var isPage = page >= 0 && page <= MaxPage;
        cell.SetActive(isPage);
        if (isPage)
            cell.UpdateData(dataList[page]);
    }

    protected static void Place(RectTransform cell, Vector2 position) => cell.AnchoredPosition = position;

    public void ChangePage(int addCount) => UpdatePage(CurrentPage + addCount, needNotify: true).Forget();

    /// <summary>Nobody is told: whoever calls knows it.</summary>
    public void ChangePageFromOutside(int page) => UpdatePage(page, needNotify: false).Forget();

    /// <summary>Slides page by page, or back into place. A new way takes over from the one before.</summary>
    public async Task UpdatePage(int page, bool needNotify)
    {
        page = Math.Clamp(page, 0, Math.Max(MaxPage, 0));
        updatePageCTS?.Cancel();
        var way = updatePageCTS = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        if (page == CurrentPage)
        {
            await Slide(changePageDuration, way.Token, (CurrentCell, Vector2.Zero), (NextCell, PositionNext), (PrevCell, PositionPrev));
            return;
        }
        if (needNotify)
            OnChangePage?.Invoke(page);
        var time = changePageDuration / Math.Abs(page - CurrentPage);
        while (CurrentPage != page && !way.IsCancellationRequested)
        {
            var isForward = page > CurrentPage;
            CurrentPage += isForward ? 1 : -1;
            var (coming, leaving) = isForward ? (NextCell, (PrevCell, PositionPrev)) : (PrevCell, (NextCell, PositionNext));
            Show(CurrentPage + (isForward ? 1 : -1));
            Place(coming, isForward ? PositionNext : PositionPrev);
            await Slide(time, way.Token, (CurrentCell, Vector2.Zero), leaving);
        }
    }

    /// <summary>Ends when all are there.</summary>
    static async Task Slide(float seconds, CancellationToken token, params (RectTransform Cell, Vector2 To)[] moves)
    {
        var slide = new TweenSequence();
        foreach (var (cell, to) in moves)
            _ = slide.Insert(0, Tweens.To(() => cell.AnchoredPosition, at => cell.AnchoredPosition = at, to, seconds)
                .Ease(Engine.Ease.Linear).EndWith(cell));
        await slide.EndWith(token);
    }

    public void OnBeginDrag(PointerEvent e) => isSwiping = MaxPage > 0 || !e.LeaveToButton(Owner);

    public void OnDrag(PointerEvent e)
    {
        if (isSwiping)
            OnDragImpl(e.Delta / root.LossyScale.X);
    }

    public void OnEndDrag(PointerEvent e)
    {
        isSwiping = false;
        OnEndDragImpl();
    }

    /// <summary>The rest of this drag doesn't count.</summary>
    protected void StopSwiping() => isSwiping = false;
}
