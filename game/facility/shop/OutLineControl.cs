namespace Mewkin2;

/// <summary>The queue before a house that sells. Whoever has arrived keeps the place; of the others the nearest comes next.</summary>
[Serializable]
public sealed class OutLineControl : ILocatorControl
{
    public enum State
    {
        Error = -1,
        MoveToFirstPoint = 0,

        /// <summary>It stands there.</summary>
        Wait = 1,
    }

    public sealed class Data
    {
        public MewkinBase? Mewkin;
        public State State;

        /// <summary>How far it still has to go.</summary>
        internal float Way;
    }

    /// <summary>Its children are the places, from the counter on; without any it is the only one.</summary>
    public Transform? m_LocatorsRoot;

    Transform[] m_Locators = [];
    readonly List<Data> mewkinList = new(16);
    readonly Stack<Data> free = new(16);

    public IReadOnlyList<Data> MewkinList => mewkinList;
    public bool IsServicing { get; private set; }

    /// <summary>At a single place there is room for all.</summary>
    public bool IsMax => m_Locators.Length != 1 && mewkinList.Count >= m_Locators.Length;

    public int Count => mewkinList.Count;

    public void Init()
    {
        m_Locators = !m_LocatorsRoot.IsAlive() ? [] : m_LocatorsRoot.ChildCount == 0 ? [m_LocatorsRoot] : [.. m_LocatorsRoot.Children];
        foreach (var _ in m_Locators)
            free.Push(new Data());
    }

    public bool Join(MewkinBase mewkin)
    {
        if (IsJoined(mewkin))
            return true;
        if (IsMax)
            return false;
        var data = free.TryPop(out var former) ? former : new Data();
        (data.Mewkin, data.State) = (mewkin, State.MoveToFirstPoint);
        mewkinList.Add(data);
        mewkin.joinedOutLineControl = this;
        Sort();
        return true;
    }

    void Sort()
    {
        foreach (var data in mewkinList)
            data.Way = data.State == State.MoveToFirstPoint ? DistanceOf(data) : -1f;
        // Whoever is as near as another stays behind it.
        for (var i = 1; i < mewkinList.Count; i++)
            for (var place = i; place > 0 && mewkinList[place].Way < mewkinList[place - 1].Way; place--)
                (mewkinList[place - 1], mewkinList[place]) = (mewkinList[place], mewkinList[place - 1]);
    }

    float DistanceOf(Data data)
        => data.Mewkin is { } mewkin && m_Locators.Length > 0 ? LineLocator.GetWayTo(mewkin, m_Locators[0]) : float.MaxValue;

    public void Leave(MewkinBase mewkin)
    {
        if (GetData(mewkin) is not { } data)
            return;
        mewkinList.Remove(data);
        mewkin.joinedOutLineControl = null;
        data.Mewkin = null;
        free.Push(data);
    }

    public void Rejoin(MewkinBase mewkin)
    {
        if (IsJoined(mewkin))
            Sort();
    }

    public Transform? Get(MewkinBase mewkin, int diffIndex) => IndexAt(mewkin) is var index and >= 0 && m_Locators.Length > 0
        ? m_Locators[Math.Min(index + diffIndex, m_Locators.Length - 1)]
        : null;

    /// <summary>An index past the last place is that of the first.</summary>
    public Transform? GetPlace(int index) => m_Locators.ElementAtOrDefault(index) ?? m_Locators.FirstOrDefault();

    public bool IsInServiceOf(MewkinBase mewkin) => !IsServicing && IndexAt(mewkin) == 0;
    public void BeginService(MewkinBase mewkin) => IsServicing = true;
    public void EndService(MewkinBase mewkin) => IsServicing = false;
    public void Tick() { }
    public void Arrived(MewkinBase mewkin) => GetData(mewkin)?.State = State.Wait;
    public State GetState(MewkinBase mewkin) => GetData(mewkin)?.State ?? State.Error;
    public Data? GetData(MewkinBase mewkin) => IndexAt(mewkin) is var index and >= 0 ? mewkinList[index] : null;
    public bool IsJoined(MewkinBase mewkin) => IndexAt(mewkin) >= 0;

    /// <summary>Everybody in the queue asks in every frame.</summary>
    public int IndexAt(MewkinBase mewkin)
    {
        for (var i = 0; i < mewkinList.Count; i++)
            if (mewkinList[i].Mewkin == mewkin)
                return i;
        return -1;
    }

    public MewkinBase? GetFirst() => mewkinList.Find(static data => data.Mewkin?.StateShopping is { IsEnableShopping: true })?.Mewkin;

    public void Clear()
    {
        foreach (var data in mewkinList)
            (data.Mewkin, data.State) = (null, State.Error);
        mewkinList.Clear();
    }
}
