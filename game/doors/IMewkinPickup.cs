namespace Mewkin2;

/// <summary>Lets the player lift a Mewkin up and carry it somewhere else.</summary>
public interface IMewkinPickup
{
    /// <summary>The player holds one right now.</summary>
    bool IsPickup => false;

    void Open(PlayerMewkin mewkin);
}
