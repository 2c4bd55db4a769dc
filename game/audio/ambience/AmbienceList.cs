namespace Mewkin2;

/// <summary>All that sounds around the player, to be heard as soon as the field can be seen.</summary>
public sealed class AmbienceList
{
    const int AmbiencePlayersCapacity = 32;

    readonly List<AmbiencePlayer> ambiencePlayers = new(AmbiencePlayersCapacity);

    public void AddList(AmbiencePlayer player) => ambiencePlayers.Add(player);

    public void CleanUpList() => ambiencePlayers.RemoveAll(static p => !p.IsAlive() || !p.IsValid);

    public void UnPauseAll()
    {
        foreach (var player in ambiencePlayers)
            if (player.IsAlive())
                player.UnPause(isImmidiate: false);
    }

    public void PauseAll()
    {
        foreach (var player in ambiencePlayers)
            if (player.IsAlive())
                player.Pause(isImmidiate: false);
    }

    public void SetupAndUnpauseAll()
    {
        CleanUpList();
        UnPauseAll();
    }
}
