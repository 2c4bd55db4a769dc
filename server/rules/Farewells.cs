namespace Server;

/// <summary>Mewkins that move on to another island. What they wore stays here.</summary>
public sealed class Farewells(Player player)
{
    public void Release(string?[]? ids)
    {
        var crew = new Crew(player);
        crew.LetGo();
        UserChara[] leaving = [.. (ids ?? []).Distinct().Select(player.Mewkins.Get)];
        if (leaving.Length == 0 || leaving.Any(mewkin => mewkin.IsLock || crew.IsBusy(mewkin.UserCharaId) || HasDuty(mewkin.UserCharaId)))
            throw Refusal.NotPossible();
        if (leaving.GroupBy(static mewkin => mewkin.AreaId)
            .Any(group => group.Count() == player.Mewkins.Count(mewkin => mewkin.AreaId == group.Key)))
            throw new Refusal("だれも いなくなってしまいます。");
        crew.LeavePlaces([.. leaving.Select(static mewkin => mewkin.UserCharaId)]);
        foreach (var mewkin in leaving)
            player.Mewkins.Remove(mewkin);
        player.Diary.Parted += leaving.Length;
        new Wardrobe(player).CountWorn();
    }

    bool HasDuty(string id)
        => player.User.UserRoleCharas?.Any(role => role.UserCharaId == id) == true
            || player.Stores.Any(store => store.Slots!.Any(slot => slot.UserCharaId == id));
}
