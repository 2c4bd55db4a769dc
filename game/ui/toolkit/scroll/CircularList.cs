namespace Vorneth.CanvasUIExtension.Scroll;

/// <summary>A list that can begin anywhere, so that its first items may follow its last ones.</summary>
public sealed class CircularList<T>(int capacity)
{
    readonly List<T> m_List = new(capacity);
    int startIndex;

    public int Count => m_List.Count;
    public T First => this[0];
    public T Last => this[Count - 1];

    public T this[int index]
    {
        get => m_List[CalculateRealIndex(index)];
        set => m_List[CalculateRealIndex(index)] = value;
    }

    public void Add(T item) => m_List.Add(item);

    public void Clear()
    {
        m_List.Clear();
        startIndex = 0;
    }

    /// <summary>The place in the order in which the items were added.</summary>
    public int CalculateRealIndex(int index) => Count == 0 ? index : (index + startIndex) % Count;

    /// <summary>Where an item, by its place in the order of adding, stands now.</summary>
    public int CalculateVirtualIndex(int realIndex) => Count == 0 ? realIndex : (realIndex + Count - startIndex) % Count;

    public int WrapIndex(int index, int offset) => Count == 0 ? index + offset : ((index + offset) % Count + Count) % Count;

    /// <summary>Moves the first items to the end; with a negative offset the last ones to the front.</summary>
    public void Shift(int offset) => startIndex = WrapIndex(startIndex, offset);
}
