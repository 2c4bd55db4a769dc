namespace Server;

/// <summary>Who has time. A Mewkin does one thing at a time: it works in a house, fishes at the bridge, or is on a trip.</summary>
public sealed class Crew(Player player)
{
    /// <summary>Whoever has done a job is free again. The client lets them go without a word.</summary>
    /// <param name="isAll">Also whoever waits in a place where there is nothing to do.</param>
    public void LetGo(bool isAll = false)
    {
        new Production(player).LetWorkersGo(isAll);
        new Bridge(player).LetAnglersGo(isAll);
    }

    public bool IsAway(string id) => player.Ports.Any(port => port.UserCharaIds?.Contains(id) == true)
        || player.Expeditions.Any(group => group.UserCharaIds?.Contains(id) == true);

    public bool IsBusy(string id)
        => IsAway(id) || player.Bridges.Any(bridge => bridge.UserCharaAssignment!.Any(spot => spot.IsWorking && spot.UserCharaId == id))
            || player.Facilities.Any(house => house.Slots!.Any(slot => slot.IsWorking && slot.UserCharaId == id));

    /// <summary>Those who set out together. Somebody has to.</summary>
    public string[] Gather(string?[]? ids, int most)
    {
        LetGo();
        string[] crew = [.. (ids ?? []).OfType<string>().Distinct()];
        if (crew.Length == 0 || crew.Length != ids!.Length || crew.Length > most
            || crew.Any(id => player.Mewkins.Find(id) is null || IsBusy(id)))
            throw Refusal.NotPossible();
        LeavePlaces(crew);
        return crew;
    }

    /// <summary>The player may call somebody away from a place of work to another one, but not from a trip.</summary>
    public string Call(string id)
    {
        var mewkin = player.Mewkins.Get(id).UserCharaId;
        if (IsAway(mewkin))
            throw Refusal.NotPossible();
        LeavePlaces([mewkin]);
        return mewkin;
    }

    /// <summary>Somebody else may have their places.</summary>
    public void LeavePlaces(string[] crew)
    {
        foreach (var slot in player.Facilities.SelectMany(static house => house.Slots!).Where(slot => crew.Contains(slot.UserCharaId)))
            slot.UserCharaId = "";
        foreach (var spot in player.Bridges.SelectMany(static bridge => bridge.UserCharaAssignment!)
            .Where(spot => crew.Contains(spot.UserCharaId)))
            spot.UserCharaId = "";
    }
}
