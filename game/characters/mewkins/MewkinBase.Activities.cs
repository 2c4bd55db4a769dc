namespace Mewkin2;

// What it is doing, as the character manager asks for it. The folder of the states knows more.
public abstract partial class MewkinBase
{
    /// <summary>It has nothing to do.</summary>
    public virtual bool IsFree => true;

    public virtual bool IsWorkable => false;
    public virtual bool IsExplorable => false;
    public virtual bool IsWorking => false;

    /// <summary>Counts among the island's inhabitants.</summary>
    public virtual bool CanAddAmount => false;

    public bool IsShopping => false;
    public bool IsPlayingDecoParts => false;
    public bool IsStateTutorial => false;
    public bool IsStateStore => false;
    public bool IsStateJoin => false;
    public bool IsCommunication => false;

    /// <summary>It has a place in a waiting line.</summary>
    public bool IsExistLocator => false;

    /// <summary>Leaves whatever it does.</summary>
    public void ForceFree() { }

    public void ForceEndShopping() { }
    public void ForceEndRandomAction() { }

    /// <summary>In its free time, it doesn't begin anything new for now.</summary>
    public bool StopFreeAction { get; set; }
}
