/*
 * Holds up to capacity Mewkins at a counter, and whether that counter is free or serving. Join and
 * Leave keep the list and the mewkin's joinedLineControl in step, while the state is changed apart
 * from them, by BeginService and WaitCustmer.
 */
namespace Mewkin2;

/// <summary>Those at a counter who wait for the one behind it. They have no places of their own.</summary>
public sealed class LineControl(int capacity) : ILocatorControl
{
    public enum State
    {
        /// <summary>For the next customer.</summary>
        Wait = 0,
        InService = 1,
    }

    readonly List<MewkinBase> m_MewkinList = new(4);

    public State CurrentState { get; private set; }
    public bool IsServicing => CurrentState == State.InService;
    public bool IsMax => m_MewkinList.Count >= capacity;
    public int Count => m_MewkinList.Count;

    public bool Join(MewkinBase mewkin)
    {
        if (IsMax)
            return false;
        // Joining twice doesn't take up a second place.
        if (!m_MewkinList.Contains(mewkin))
            m_MewkinList.Add(mewkin);
        mewkin.joinedLineControl = this;
        return true;
    }

    public void Leave(MewkinBase mewkin)
    {
        // The reference is cleared only for somebody who stood in this line.
        if (m_MewkinList.Remove(mewkin))
            mewkin.joinedLineControl = null;
    }

    public void WaitCustmer() => CurrentState = State.Wait;
    public void BeginService(MewkinBase mewkin) => CurrentState = State.InService;
    /// <summary>
    /// Changes nothing: the counter stays InService until WaitCustmer is called.
    /// </summary>
    public void EndService(MewkinBase mewkin) { }
    public void Rejoin(MewkinBase mewkin) { }
    public Transform? Get(MewkinBase mewkin, int diffIndex) => null;
    public void Tick() { }
    public void Clear() => m_MewkinList.Clear();
    public int IndexAt(MewkinBase mewkin) => m_MewkinList.IndexOf(mewkin);
    /// <summary>
    /// The place in the line doesn't matter here: whoever is in it with a transaction that can go
    /// ahead qualifies, as long as the counter is free.
    /// </summary>
    public bool IsInServiceOf(MewkinBase mewkin)
        => CurrentState == State.Wait && m_MewkinList.Contains(mewkin) && mewkin.GetWorkTransaction() is { CanTransaction: true };

    /// <summary>Who has arrived first.</summary>
    public MewkinBase? GetFirst() => m_MewkinList.Find(static mewkin => mewkin.StateShopping is { IsEnableShopping: true });
}
