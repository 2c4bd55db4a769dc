namespace Mewkin2;

/// <summary>The doors of one house. A number that no door has does nothing.</summary>
[Serializable]
public class DoorControl
{
    public enum State
    {
        Close = 0,
        Open = 1,
    }

    /// <summary>The numbers of the sounds.</summary>
    public enum SEType
    {
        None = 0,
        WoodDoor = 20000009,
        AutomaticDoor = 20000010,
        SlidingDoor = 20000011,
        GlassDoor = 20000028,
        NoBellWoodDoor = 20000036,
        WoodFence = 20006007,
    }

    public const int SEIDNone = -1;

    [Saved] Door[] m_DoorObjects = [];

    public Door[] Doors { get => m_DoorObjects; set => m_DoorObjects = value; }
    public int DoorLength => m_DoorObjects.Length;

    /// <summary>The first that leads outside; -1 where there is none.</summary>
    public int FrontDoor => Array.FindIndex(m_DoorObjects, static door => door.IsOutside);

    /// <summary>How many doors to the outside stand open.</summary>
    [field: NotSaved] public int NumOpenOutsideDoor { get; private set; }

    public virtual void Init() { }
    public virtual void WorkEnd() { }

    public bool IsValidIndex(int index) => index >= 0 && index < m_DoorObjects.Length;
    public bool IsInUse(int index, MewkinBase? mewkin) => IsValidIndex(index) && m_DoorObjects[index].IsInUse(mewkin);
    public bool IsOpened(int index) => IsValidIndex(index) && m_DoorObjects[index].IsOpened;
    public State GetState(int index) => IsValidIndex(index) ? m_DoorObjects[index].State : State.Close;

    public void Open(int index, MewkinBase? mewkin)
    {
        if (!IsValidIndex(index))
            return;
        if (m_DoorObjects[index] is { IsOutside: true, IsOpen: false })
            NumOpenOutsideDoor++;
        m_DoorObjects[index].Open(mewkin);
    }

    /// <summary>Anybody may close a door, whoever opened it.</summary>
    public void Close(int index, MewkinBase? mewkin)
    {
        if (!IsValidIndex(index))
            return;
        if (m_DoorObjects[index] is { IsOutside: true, IsOpen: true })
            NumOpenOutsideDoor--;
        m_DoorObjects[index].Close();
    }

    /// <summary>What this one has opened, and can't close any more.</summary>
    public void CloseBehind(MewkinBase mewkin)
    {
        for (var i = 0; i < m_DoorObjects.Length; i++)
            if (m_DoorObjects[i].IsFor(mewkin))
                Close(i, mewkin);
    }

    public void AllClose()
    {
        for (var i = 0; i < m_DoorObjects.Length; i++)
            Close(i, null);
    }

    /// <summary>All doors fall shut without a sound, and can be opened again.</summary>
    public void StopAnimators()
    {
        foreach (var door in m_DoorObjects)
            door.StopAnimation();
        NumOpenOutsideDoor = 0;
    }
}
