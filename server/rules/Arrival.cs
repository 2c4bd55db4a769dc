using System.Globalization;

namespace Server;

/// <summary>How a player comes to the island for the first time, and every day after.</summary>
public static class Arrival
{
    /// <summary>As long as a talk lets the player write it; other screens are stricter.</summary>
    public const int LongestName = 10;

    public const int FirstArea = 101;
    const int Bakery = 1001;
    const string Nameless = "しまの人";

    /// <summary>From the first request of the island to a loaf above the roof: the way through the clouds, and a greeting.</summary>
    const int FirstLoafSeconds = 9;

    // The client has dialogs of its own for these.
    const int NameIsEmpty = 1115, NameIsTooLong = 1116, NameIsUnreadable = 1117;

    public static string CheckName(string? name)
    {
        name = name?.Trim() ?? "";
        if (name.Length == 0)
            throw new Refusal("なまえを 入れてください。", code: NameIsEmpty);
        if (name.Length > LongestName)
            throw new Refusal($"なまえは {LongestName}もじまでです。", code: NameIsTooLong);
        if (name.Any(static letter => letter is '<' or '>' || IsUnseen(letter)))
            throw new Refusal("つかえない もじが はいっています。", code: NameIsUnreadable);
        return name;
    }

    /// <summary>The font has no pictures beyond the plain letters.</summary>
    static bool IsUnseen(char letter)
        => char.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate
            or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned;

    /// <summary>Who has an area already has lost only this record, and needs no lessons.</summary>
    public static User NewUser(Player player)
    {
        var lesson = player.Areas.Count > 0 ? null : (player.Tables.Fixed.Tutorial ?? []).FirstOrDefault();
        return new User
        {
            Id = player.UserId, Name = Nameless, Message = "", CurrentAreaId = FirstArea, IsTutorialEnd = lesson is null,
            CurrentTutorialId = lesson?.Id ?? 0,
            MaxAreaLevel = Players.LevelOf(player.Areas),
        };
    }

    public static UserSearchingIndex NewCode(string userId)
        => new() { UserCode = userId[..8].ToUpperInvariant(), SupportId = userId[^12..].ToUpperInvariant() };

    public static void Settle(Player player, string name)
    {
        player.User.Name = name;
        DateKeeper.Begin(player);
        player.Areas.Add(new UserArea { UserAreaId = Belongings.NewId(), AreaId = FirstArea, Level = 1 });
        // As long as no next level is in sight, unpacking teaches nothing.
        Unpack(player, FirstArea);
        player.Area(FirstArea).NextExp = player.Tables.Level(1).NextExp;
        new PresentBox(player).Bring(0);
        Return(player);
    }

    /// <summary>Brings the player's records up to date with the day and the tables.</summary>
    public static void Return(Player player)
    {
        var isFromElsewhere = Enter(player);
        DateKeeper.FollowClock(player);
        new Leftovers(player).Clear();
        if (isFromElsewhere)
            new PuzzleGames(player).GiveBack();
        foreach (var mewkin in player.Mewkins)
        {
            var kind = player.Tables.Mewkin(mewkin.CharaId);
            (mewkin.Params, mewkin.LimitParams) = (kind.Params, kind.LimitParams);
            mewkin.CharaUniqueProfile?.FavoriteItemId = kind.FavoriteItemId;
        }
        new Barn(player).KeepAll();
        player.Settings.First().PurchaseLimitation ??= AgeLimits.All;
        Tutorials.Unlock(player);
        foreach (var rule in player.Tables.SpawnRules)
        {
            if (player.SpawnRules.Find(rule.AreaId) is { } old)
                player.SpawnRules.Remove(old);
            player.SpawnRules.Add(rule);
        }
        new Production(player).CollectLeftovers();
        new Crew(player).LetGo(isAll: true);
        new PuzzleGames(player).Welcome();
        new Customers(player).FillUp();
        new Repairs(player).Unlock();
        new Port(player).Open();
        StartDay(player);
        player.User.LastAccessAt = player.Clock.Second;
    }

    /// <summary>The player comes with an island from elsewhere. If it has stayed there, an older one that is here goes on.</summary>
    /// <returns>Whether an island has come.</returns>
    static bool Enter(Player player)
    {
        if (player.Parcels.FirstOrDefault() is not { IsArrival: true } parcel)
            return false;
        try
        {
            player.Unpack(player.Island.Suitcase.Enter(parcel));
            return true;
        }
        catch (Refusal) when (player.Areas.Count > 0)
        {
            player.Parcels.Remove(parcel);
            return false;
        }
    }

    /// <summary>Also for whoever plays on past midnight. A day begins once.</summary>
    public static void StartDay(Player player)
    {
        Calendar.Stamp(player);
        // The story comes first.
        player.MissionBoard.Unlock();
        player.MissionBoard.StartDay();
        new Talks(player).StartDay();
        new LetterBox(player).Deliver();
        Bulletin.Tell(player);
    }

    /// <summary>The player sees the island for the first time: a loaf is in the oven, and will be done in a moment.</summary>
    public static void Welcome(Player player)
    {
        if (player.Facilities.FirstOrDefault(static facility => facility.FacilityId == Bakery) is { } bakery)
            new Production(player).Welcome(bakery, FirstLoafSeconds);
    }

    /// <summary>What waits for the player in an area.</summary>
    public static void Unpack(Player player, int areaId)
    {
        foreach (var gift in player.Tables.Gifts.Where(gift => gift.AreaId == areaId && gift.Level == 0))
            Give(player, gift);
        // What stood there before the player came is no news.
        player.Discoveries.Clear();
    }

    static void Give(Player player, Gift gift)
    {
        new Belongings(player, gift.AreaId).Give([gift]);
        if (gift.Position is null)
            return;
        if (gift.Type == ItemCategory.Facility)
            new Construction(player).Build(gift.Id, gift.AreaId, gift.Position);
        else
            new Decorations(player).Put(player.Decos.First(deco => deco.DecoId == gift.Id).UserDecoId, gift.Position);
    }
}
