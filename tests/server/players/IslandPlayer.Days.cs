namespace Server.Tests;

// Wishes, presents, talks, the shop and the puzzle.
public sealed partial class IslandPlayer
{
    /// <summary>What the player keeps for the next thing that the island needs.</summary>
    int Savings => Houses.Select(NextOf).Select(static next => next?.NeedCoin).Min() ?? 150;

    /// <summary>Whoever has so much tries their luck.</summary>
    const int Riches = 20_000;

    bool TakeRewards()
    {
        if (notes.Missions.FirstOrDefault(static mission => mission.Status == UserMissionStatus.NotInProgress) is { } untold)
        {
            Send(new MissionOrderApi { Param = { UserMissionId = untold.UserMissionId } });
            untold.Status = UserMissionStatus.InProgress;
            return Take(15);
        }
        if (notes.Missions.FirstOrDefault(static mission => mission.Status == UserMissionStatus.Achieved) is not { } done)
            return false;
        // All of its kind at once, as long as others wait too.
        var alike = notes.Missions.Count(mission => mission.Status == UserMissionStatus.Achieved
            && mission.Category == done.Category && mission.AreaId == done.AreaId);
        if (alike == 1)
            Send(new MissionReceiveRewardsApi { Param = { UserMissionId = done.UserMissionId } });
        else
            alike = Send(new MissionReceiveRewardListApi { Param = { MissionCategory = done.Category, AreaId = done.AreaId } })
                .MissionGroupProgress!.ReceivedMissionIds!.Length;
        Journal.Fulfil(alike);
        return Take(4 + alike);
    }

    bool OpenPresents()
    {
        if (notes.Presents == 0)
            return false;
        var waiting = Send(new PresentListApi { Param = { Page = 1 } }).UserPresents!;
        var taken = Send(new PresentReceiveApi
        {
            Param = { Page = 1, UserPresentIds = [.. waiting.Select(static present => present.UserPresentId)] },
        }).ReceivedRewards!;
        // What there is no room for waits on.
        return taken.Length > 0 && Take(10);
    }

    bool ReadCollection()
    {
        if (notes.Pages.FirstOrDefault(static page => page.Achieved) is not { } page)
            return false;
        Send(new ResearchReceiveApi { Param = { ResearchId = page.ResearchId } });
        return Take(4);
    }

    bool Wishes(MissionGoal goal) => notes.Missions.Any(
        mission => mission.Status == UserMissionStatus.InProgress && Tables.Mission(int.Parse(mission.UserMissionId)).Goal == goal);

    bool Listen()
    {
        if (notes.Stories.FirstOrDefault() is { } story)
        {
            notes.Stories.Remove(story);
            Journal.Hear($"{story.ConversationId}");
            Send(new TalkHeardApi { Param = { ConversationId = story.ConversationId } });
            return Take(40);
        }
        var teaches = notes.ListenAgainAt.Any(HasPassed);
        if (!teaches && !Wishes(MissionGoal.Listen))
            return false;
        var friend = Neighbours.ElementAt(luck.Next(Neighbours.Count()));
        Journal.Hear(friend.FreeTalkAssetNames![teaches ? 1 : 0]);
        Send(new TalkHeardApi { Param = { UserCharaId = friend.UserCharaId, HasCalled = teaches } });
        return Take(15);
    }

    /// <summary>Somebody puts on what nobody wears, or takes off what it has.</summary>
    bool Dress()
    {
        if (!Wishes(MissionGoal.Dress))
            return false;
        var mewkin = Neighbours.ElementAt(luck.Next(Neighbours.Count()));
        var free = notes.Costumes.FirstOrDefault(static costume => costume.UseAmount < costume.Amount);
        var change = free is not null
            ? new CostumeData { CostumeType = Tables.Costume(free.CharaModelId).Type, CharaModelId = free.CharaModelId }
            : new CostumeData { CostumeType = mewkin.CharaModelSet.BodyModelId != 0 ? CharaModelType.Body : CharaModelType.Head };
        Send(new CharaEquipApi { Param = { UserCharaId = mewkin.UserCharaId, CostumeData = [change] } });
        return Take(20);
    }

    /// <summary>First what makes the island larger, then what makes it prettier, and what is still missing for a house.</summary>
    bool Buy()
    {
        bool IsNew(ShopItemPackage good) => (ItemCategory)good.Content[0].ItemCategory switch
        {
            ItemCategory.Deco => notes.Decos.All(deco => deco.DecoId != good.Content[0].ContentId),
            ItemCategory.CharaModel => notes.Costumes.Find(good.Content[0].ContentId) is null,
            ItemCategory.PuzzlePass => notes.Tickets.Find(good.Content[0].ContentId) is not { Amount: > 0 },
            ItemCategory.Item => Missing(good.Content[0].ContentId) > 0 || notes.Lures.Find(good.Content[0].ContentId) is { Amount: 0 },
            ItemCategory.LotteryTicket => Area.Coin > Riches,
            _ => true,
        };
        bool IsSoldHere(ShopItemPackage good)
            => (ItemCategory)good.Content[0].ItemCategory is not (ItemCategory.Facility or ItemCategory.FacilityPlan)
                || Tables.Facility(good.Content[0].ContentId).AreaId is var home && (home == 0 || home == here);
        // All for the next step of a house at once: piece by piece, the workshops would use it up before there is enough.
        int Missing(int item) => KeptFor(item) + Houses.SelectMany(house => NextOf(house)?.NeedItems ?? [])
            .Where(price => price.ItemId == item).Select(static price => price.Amount).DefaultIfEmpty().Min() - notes.Holds(item);
        bool CanAfford(ShopItemPackage good) => good.Costs[0].ObjectType == ItemCategory.Coin
            ? good.Costs[0].Amount <= Area.Coin - Savings
            : good.Costs[0].Amount <= notes.Gold.FreeGold;

        var wanted = notes.Goods.Where(good => good is { IsSoldOut: false, IsSetBuy: false, ShopItemDisabled: null }
            && IsSoldHere(good) && good.PurchaseLimitLevel <= Area.Level && CanAfford(good) && IsNew(good))
            .OrderByDescending(static good => good.Category is ShopItemCategory.Facility or ShopItemCategory.Chara)
            .ThenBy(static good => good.Costs[0].Amount).FirstOrDefault();
        if (wanted is null)
            return false;
        var amount = (ItemCategory)wanted.Content[0].ItemCategory switch
        {
            ItemCategory.LotteryTicket => 1 + (Area.Coin - Riches) / wanted.Costs[0].Amount,
            ItemCategory.Item when wanted.BulkBuyEnabled => Math.Clamp(
                Missing(wanted.Content[0].ContentId), 1, (Area.Coin - Savings) / wanted.Costs[0].Amount),
            _ => 1,
        };
        notes.Goods.Save(Send(new ItemShopBuyApi { Param = { Id = wanted.ShopItemPackageId, Amount = amount } }).Items);
        return Take(12);
    }

    /// <summary>Only with rubies that nothing on the shelf is worth. The days of a pass begin at once.</summary>
    bool BuyPass()
    {
        var pass = Array.Find(
            Send(new PremiumShopListApi()).PremiumShopPackages!,
            package => package is { Category: PremiumShopPackageCategory.SubscriptionPass, Status: PremiumShopPackageStatus.Available }
                && package.Costs[0].Amount <= notes.Gold.FreeGold);
        if (pass is null)
            return false;
        Send(new PremiumShopBuyApi { Param = { PremiumShopPackageId = pass.PremiumShopPackageId, Amount = 1 } });
        Send(new PremiumShopUseApi { Param = { PremiumShopPackageId = pass.PremiumShopPackageId } });
        return Take(20);
    }

    bool PlayPuzzle()
    {
        if (notes.Tickets.FirstOrDefault(static ticket => ticket.Amount > 0) is not { } ticket)
            return false;
        var game = Send(new PuzzleStartApi { Param = { UserPuzzlePassId = ticket.UserPuzzlePassId } });
        ticket.Amount--;
        // Large groups first, and what the ticket is about last.
        var main = Tables.PuzzlePass(game.PuzzlePassId).MainPuzzlePieceId;
        var moves = PuzzleMoves.Play(game.PuzzleBoard, (id, group) => id == main ? -1 : group.Count);
        Take(20 + moves.Length * 2.5);
        Send(new PuzzleFinishApi { Param = { UserPuzzleId = game.UserPuzzleId, PuzzleProcess = moves } });
        return true;
    }
}
