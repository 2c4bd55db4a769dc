namespace Mewkin2;

/// <summary>Lets a Mewkin talk with the player.</summary>
public interface IMewkinTalks
{
    /// <param name="mewkin">Whom the player wants to hear.</param>
    /// <param name="talkId">What it has to tell; empty for anything.</param>
    void Start(PlayerMewkin mewkin, string talkId);
}
