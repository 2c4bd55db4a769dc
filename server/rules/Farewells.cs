namespace Server;

/// <summary>Mewkins that move on to another island. What they wore stays here.</summary>
public sealed class Farewells(Player player)
{
    public void Release(string?[]? ids)
    {
        UserChara[] leaving = [.. (ids ?? []).Distinct().Select(player.Mewkins.Get)];
        if (leaving.Length == 0 || leaving.Any(mewkin => mewkin.IsLock || IsBusy(mewkin)))
            throw Refusal.NotPossible();
        if (leaving.Length == player.Mewkins.Count)
            throw new Refusal("だれも いなくなってしまいます。");
        foreach (var house in player.Facilities)
            foreach (var slot in house.Slots!.Where(slot => leaving.Any(mewkin => mewkin.UserCharaId == slot.UserCharaId)))
                slot.UserCharaId = "";
        foreach (var mewkin in leaving)
            player.Mewkins.Remove(mewkin);
        new Wardrobe(player).CountWorn();
    }

    bool IsBusy(UserChara mewkin)
        => player.User.UserRoleCharas?.Any(role => role.UserCharaId == mewkin.UserCharaId) == true
        || player.Facilities.Any(house => house.Slots!.Any(slot => slot.IsWorking && slot.UserCharaId == mewkin.UserCharaId))
        || player.Ports.Any(port => port.UserCharaIds!.Contains(mewkin.UserCharaId))
        || player.Stores.Any(store => store.Slots!.Any(slot => slot.UserCharaId == mewkin.UserCharaId));
}
