using System.Runtime.InteropServices;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Lends out the markers over the island. Every frame it asks each whether it may show, draws the nearer ones in front,
/// and finds places for them in which they don't cover each other.
/// </summary>
[FrameOrder(ManagerOrder.Markers)]
public sealed partial class WorldSpaceUIManager : Component, IWorldSpaceUI
{
    [Serializable]
    public class MarkerData
    {
        public WorldSpaceUIType Type;
        public Template Template = null!;
    }

    public RectTransform poolRootTrans = null!;
    public RectTransform rentRootTrans = null!;
    public CanvasGroup canvasGroup = null!;

    /// <summary>A finger that swipes from one marker over others.</summary>
    public DragController dragController = null!;

    public MarkerData[] templates = [];

    readonly List<WorldSpaceUIBase> rentList = new(64), frameList = new(64);
    readonly List<Rect> mainScreen = new(16);
    readonly MarkerPlaces places = new();
    int drawnCount;
    SceneObjectPool<WorldSpaceUIType, WorldSpaceUIBase> m_Pool = null!;

    public RectTransform RentRoot => rentRootTrans;
    public ReadOnlySpan<WorldSpaceUIBase> Rented => CollectionsMarshal.AsSpan(rentList);

    /// <summary>What lies under a counter or a button can't be seen.</summary>
    internal ReadOnlySpan<Rect> MainScreen => CollectionsMarshal.AsSpan(mainScreen);

    public void Init()
    {
        ServiceLocator<IWorldSpaceUI>.Provide(this);
        m_Pool = new SceneObjectPool<WorldSpaceUIType, WorldSpaceUIBase>(poolRootTrans);
        foreach (var marker in templates)
            m_Pool.Add(marker.Type, marker.Template.Root);
        dragController.OnBeginDragAction = OnBeginDrag;
        dragController.OnDragAction = OnDrag;
        dragController.OnEndDragAction = OnEndDrag;
    }

    /// <summary>Makes so many that may come all at once.</summary>
    public void KeepReady(WorldSpaceUIType type, int count) => m_Pool.KeepReady(type, count);

    /// <summary>Not opened yet.</summary>
    public WorldSpaceUIBase Rent(WorldSpaceUIType type)
    {
        var marker = m_Pool.Rent(type) ?? throw new InvalidOperationException($"there is no marker of the kind {type}");
        marker.Transform.SetParent(rentRootTrans, keepWorld: false);
        rentList.Add(marker);
        return marker;
    }

    public WorldSpaceUIBase Open(WorldSpaceUIType type, object? param)
    {
        var marker = Rent(type);
        marker.Open(param);
        marker.ChangeVisible(isImmediate: true);
        return marker;
    }

    /// <summary>A marker that isn't lent out is left alone.</summary>
    public void Return(WorldSpaceUIBase marker)
    {
        if (!rentList.Remove(marker))
            return;
        marker.Transform.SetParent(poolRootTrans, keepWorld: false);
        m_Pool.Return(marker);
    }

    public bool ContainsRentList(WorldSpaceUIBase marker) => rentList.Contains(marker);

    protected override void OnUpdate()
    {
        ChangeVisibleAll();
        SortByDistance();
    }

    protected override void OnLateUpdate()
    {
        FindMainScreen();
        TakeAll();
        for (var i = 0; i < frameList.Count; i++)
            frameList[i].ApplyPosition();
        places.Settle(rentList, MainScreen);
    }

    void FindMainScreen()
    {
        mainScreen.Clear();
        foreach (var part in GameUI.I.Top.OrNull()?.coveringRects ?? [])
            if (part.Owner.Active)
                mainScreen.Add(part.WorldRect);
    }

    /// <summary>Markers that have nothing to mark any more go back while all are asked.</summary>
    void TakeAll()
    {
        frameList.Clear();
        frameList.AddRange(rentList);
    }

    /// <summary>The nearest first, which is drawn last. From one frame to the next hardly anything changes places.</summary>
    void SortByDistance()
    {
        var isSorted = true;
        for (var i = 1; i < rentList.Count; i++)
        {
            var marker = rentList[i];
            var (at, depth) = (i, marker.Depth);
            for (; at > 0 && rentList[at - 1].Depth > depth; at--)
                rentList[at] = rentList[at - 1];
            rentList[at] = marker;
            isSorted &= at == i;
        }
        if (isSorted && drawnCount == rentList.Count)
            return;
        drawnCount = rentList.Count;
        foreach (var marker in rentList)
            marker.Transform.SetAsFirstSibling();
    }
}
