using Engine.Animation;

namespace Mewkin2;

/// <summary>A door that its animator moves. It remembers for whom it was opened.</summary>
[Serializable]
public sealed class Door
{
    static readonly int KEY_IS_OPEN = Animator.Hash("IsOpen");
    static readonly int OpenState = Animator.Hash("Open");

    [Saved] Animator? m_Animator;
    [Saved] DoorControl.SEType seType;
    [Saved] bool isOutside = true;

    DoorControl.State m_State;
    MewkinBase? m_CurrentMewkin;

    /// <summary>What its animator showed when something else was asked of it last.</summary>
    int? leftState;

    /// <summary>With the parameter "IsOpen" and a state "Open".</summary>
    public Animator? Animator { get => m_Animator; set => m_Animator = value; }

    public DoorControl.SEType SEType { get => seType; set => seType = value; }

    /// <summary>Instead of the sound of its kind.</summary>
    public AudioData? otherAudioData;

    /// <summary>What happens inside is heard through it.</summary>
    public bool IsOutside { get => isOutside; set => isOutside = value; }

    /// <summary>What was asked of it last; the door itself takes its time.</summary>
    public DoorControl.State State => m_State;

    public bool IsOpen => m_State == DoorControl.State.Open;

    /// <summary>One can walk through.</summary>
    public bool IsOpened => m_Animator.IsAlive() && m_Animator.State().Hash == OpenState;

    /// <summary>Its animator has yet to follow.</summary>
    public bool PlayingAnimation => leftState is { } left && m_Animator.IsAlive() && m_Animator.State().Hash == left;

    /// <summary>Somebody else goes through.</summary>
    public bool IsInUse(MewkinBase? mewkin) => m_CurrentMewkin.IsAlive() && m_CurrentMewkin != mewkin;

    /// <summary>It stands open for this one.</summary>
    internal bool IsFor(MewkinBase mewkin) => IsOpen && m_CurrentMewkin == mewkin;

    public void Open(MewkinBase? mewkin)
    {
        m_CurrentMewkin = mewkin;
        ChangeState(DoorControl.State.Open);
    }

    public void Close()
    {
        m_CurrentMewkin = null;
        ChangeState(DoorControl.State.Close);
    }

    public void StopAnimation()
    {
        if (m_Animator.IsAlive())
            Utility.SetDefaultAnimatorParameters(m_Animator);
        (m_State, m_CurrentMewkin, leftState) = (DoorControl.State.Close, null, null);
    }

    void ChangeState(DoorControl.State state)
    {
        if (state == m_State)
            return;
        m_State = state;
        if (!m_Animator.IsAlive())
            return;
        leftState = m_Animator.State().Hash;
        m_Animator.SetBool(KEY_IS_OPEN, IsOpen);
        PlaySound(m_Animator);
    }

    /// <summary>A house that is still small, or not there at all, has quiet doors.</summary>
    void PlaySound(Animator animator)
    {
        var volume = Math.Min(animator.Transform.LossyScale.X, 1f);
        if (volume <= 0f || !SoundManager.IsValid)
            return;
        var binder = otherAudioData.IsAlive() ? SoundManager.I.SE.Play(otherAudioData, animator.Owner)
            : seType is not (DoorControl.SEType.None or (DoorControl.SEType)DoorControl.SEIDNone)
            ? SoundManager.I.SE.Play((int)seType, animator.Owner)
            : null;
        if (binder?.LatestAudioHandler is { } handler)
            handler.Volume = volume;
    }
}
