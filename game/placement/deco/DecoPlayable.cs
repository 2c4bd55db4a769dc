namespace Mewkin2;

/// <summary>Lets Mewkins play with a decoration.</summary>
public partial class DecoPlayable : Component
{
    /// <summary>How many can play at once.</summary>
    public virtual int MaxCapacity => 0;

    public virtual bool IsFull => true;

    /// <summary>It has room, and wants company.</summary>
    public virtual bool CanInvite => false;

    public virtual void OnTap() { }
    public virtual void JoinDeco(MewkinBase mewkin) { }
}
