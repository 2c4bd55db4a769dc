namespace Mewkin2;

/// <summary>A queue at places that are always the same, whoever is nearest first. Who stands in it needn't remember it.</summary>
public sealed class LineLocator(Transform[] places) : ILocatorControl
{
    readonly List<MewkinBase> m_MewkinList = [];

    public bool IsMax => m_MewkinList.Count >= places.Length;
    public bool IsServicing { get; private set; }
    public int Count => m_MewkinList.Count;

    public bool Join(MewkinBase mewkin)
    {
        if (m_MewkinList.Contains(mewkin))
            return true;
        if (IsMax)
            return false;
        m_MewkinList.Add(mewkin);
        Sort();
        return true;
    }

    void Sort()
    {
        MewkinBase[] sorted = [.. m_MewkinList.OrderBy(mewkin => GetWayTo(mewkin, places[0]))];
        m_MewkinList.Clear();
        m_MewkinList.AddRange(sorted);
    }

    /// <summary>Around whatever stands there for somebody who is on the way, and straight for everybody else.</summary>
    internal static float GetWayTo(MewkinBase mewkin, Transform place)
        => mewkin.MoveControl is { IsMove: true } walk && walk.CalculateTotalRemainPathDistance() is > 0f and var way
            ? way
            : Vector3.Distance(mewkin.CachedTransform.Position, place.Position);

    public void Rejoin(MewkinBase mewkin)
    {
        if (m_MewkinList.Contains(mewkin))
            Sort();
    }

    public void Leave(MewkinBase mewkin) => m_MewkinList.Remove(mewkin);
    public Transform? Get(MewkinBase mewkin, int diffIndex) => places.ElementAtOrDefault(IndexAt(mewkin));
    public bool IsInServiceOf(MewkinBase mewkin) => !IsServicing && IndexAt(mewkin) == 0;
    public void BeginService(MewkinBase mewkin) => IsServicing = true;
    public void EndService(MewkinBase mewkin) => IsServicing = false;
    public void Tick() { }
    public int IndexAt(MewkinBase mewkin) => m_MewkinList.IndexOf(mewkin);
    public void Clear() => m_MewkinList.Clear();
}
