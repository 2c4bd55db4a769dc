using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The single records of the player, and what else changes when one of them does.</summary>
public partial class ServerDataManager
{
    static IGameHud? MainScreen => ServiceLocator<IGameHud>.Instance;

    public void SaveUser(User? newUser, bool isUpdateHeader)
    {
        if (newUser is null)
            return;
        User = newUser;
        if (isUpdateHeader)
            MainScreen?.ReloadNoticeBar();
        ServiceLocator<ITalks>.Instance?.SetVariable("USER_NAME", newUser.Name ?? "");
    }

    public void SaveUserGold(UserGold? gold, bool isUpdateHeader)
    {
        if (gold is null)
            return;
        UserGold = gold;
        if (isUpdateHeader)
            MainScreen?.UpdateGoldNum(isImmediate: true);
    }

    public void SaveUserToken(UserToken[]? tokens, bool isUpdateHeader)
    {
        if (tokens is null)
            return;
        UserToken.Save(tokens);
        if (isUpdateHeader)
            MainScreen?.UpdateTokenNum(isImmediate: false);
    }

    /// <summary>No tickets at all say nothing about those that the player holds.</summary>
    public void SaveUserLotteryTicket(UserLotteryTicket[]? tickets)
    {
        if (tickets is null || tickets.Length == 0 && UserLotteryTicket is not null)
            return;
        if (tickets is [{ Amount: > 0 }, ..] && ServiceLocator<IGameSession>.Instance is { IsGameStart: true } game)
            game.PlayLotteryTicketTutorial();
        UserLotteryTicket = tickets;
        MainScreen?.UpdateLotteryTicketNum(isImmediate: false);
    }

    public void SaveUserLotteryTicket(UserLotteryTicket? ticket)
    {
        if (ticket is null)
            return;
        var held = UserLotteryTicket ?? [];
        var place = Array.FindIndex(held, one => one.LotteryTicketId == ticket.LotteryTicketId);
        if (place >= 0)
            held[place] = ticket;
        else
            UserLotteryTicket = [.. held, ticket];
    }

    public void SaveUserBanner(UserBanner[]? banners)
    {
        if (banners is null or [])
            return;
        UserBanner = [.. banners.OrderBy(banner => banner.OrderNumber)];
        MainScreen?.UpdateBanner();
    }

    public void SaveUserSetting(UserSetting? setting) => UserSetting = setting ?? UserSetting;

    public void SaveUserSearchingIndex(UserSearchingIndex? index) => UserSearchingIndex = index ?? UserSearchingIndex;

    /// <summary>Adds the amounts to the special items that the player has; others are dropped.</summary>
    public void SaveUserSpecialItem(UserSpecialItem[]? items)
    {
        if (items is null or [])
            return;
        if (UserSpecialItem is null or [])
        {
            UserSpecialItem = items;
            return;
        }
        foreach (var held in UserSpecialItem)
            foreach (var item in items)
                if (item.SpecialItemId == held.SpecialItemId)
                    held.Amount += item.Amount;
    }

    public UserSpecialItem? GetUserSpecialItem(int id) => Array.Find(UserSpecialItem ?? [], item => item.SpecialItemId == id);

    public void SaveFreeTalkExpTimes(DateTime[]? expTimes) => FreeTalkExpTimes = expTimes;

    /// <summary>All that the shop sells by now: last week's offers are gone.</summary>
    void SaveShelves(ShopItemPackages[]? shelves)
    {
        if (shelves is null)
            return;
        DeleteShopItemPackageData();
        UserShopItemPackages.Save(shelves);
    }

    /// <summary>What a shop sells belongs to one area: another area asks for its own.</summary>
    public void DeleteShopItemPackageData() => UserShopItemPackages = new();

    public List<Expedition> GetExpeditions(int expeditionGroupId) =>
        Expedition.GetAllByList().Where(expedition => expedition.ExpeditionGroupId == expeditionGroupId).ToList();
}
