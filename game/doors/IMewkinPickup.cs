namespace Mewkin2;

/// <summary>Lets the player lift a Mewkin up and carry it somewhere else.</summary>
public interface IMewkinPickup
{
    void Open(PlayerMewkin mewkin);
}
