/*
 * Keeps the client's view of the player, built only from what the server sends. Save merges the
 * storage part of an answer: single values are replaced when present, and records are filed by key
 * in their own Records. IslandPlayer.Send calls it after each answer but the registration's, and
 * the habits then read the result to decide what to do. Nothing disappears through Save, so
 * whoever uses up or outdates a record must call Remove or Clear.
 */
using System.Collections;

namespace Server.Tests;

/// <summary>What the game remembers of the answers: the latest record of everything that is the player's.</summary>
public sealed class Notebook
{
    /// <summary>In the order in which they came.</summary>
    public sealed class Records<T>(Func<T, object> keyOf) : IEnumerable<T>
    {
        /// <summary>
        /// A record saved again under its key keeps its place; a new key goes to the end. After
        /// saving A, B and a newer A, the order is still A, B.
        /// </summary>
        readonly OrderedDictionary<object, T> all = [];

        /// <summary>
        /// Keys are boxed and compare by type as well as value: an int 5 doesn't find a record
        /// filed under a long 5. An unknown key gives null.
        /// </summary>
        public T? Find(object key) => all.GetValueOrDefault(key);
        /// <summary>
        /// Null changes nothing, and of two records with the same key the later one stays.
        /// </summary>
        public void Save(IEnumerable<T>? records) => records?.ToList().ForEach(record => all[keyOf(record)] = record);
        /// <summary>
        /// Goes by key alone, so an outdated copy of a record removes the current one too.
        /// </summary>
        public void Remove(T record) => all.Remove(keyOf(record));
        public void Clear() => all.Clear();
        /// <summary>
        /// Walks the live values; a loop that adds or removes records needs a copy first, as Fish
        /// takes with ToArray.
        /// </summary>
        public IEnumerator<T> GetEnumerator() => all.Values.GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }

    public User User { get; private set; } = new();
    public UserGold Gold { get; private set; } = new();
    public int Presents { get; private set; }
    public DateTime[] ListenAgainAt { get; private set; } = [];

    /// <summary>
    /// Order counts here: Journal.Reach takes the first entry for the first island.
    /// </summary>
    public Records<UserArea> Areas { get; } = new(static area => area.AreaId);
    public Records<UserItem> Items { get; } = new(static item => item.ItemId);
    public Records<UserToken> Tokens { get; } = new(static token => token.TokenId);
    public Records<UserFacility> Houses { get; } = new(static house => house.UserFacilityId);
    /// <summary>
    /// One record per FacilityId, whereas Houses is keyed by UserFacilityId, so two houses of the
    /// same kind are two entries there.
    /// </summary>
    public Records<UserFacilityPossession> Owned { get; } = new(static owned => owned.FacilityId);
    public Records<UserFacilityCreation> Runs { get; } = new(static run => run.UserFacilityCreationId);
    public Records<UserDeco> Decos { get; } = new(static deco => deco.UserDecoId);
    public Records<UserChara> Mewkins { get; } = new(static mewkin => mewkin.UserCharaId);
    public Records<UserCharaModel> Costumes { get; } = new(static costume => costume.CharaModelId);
    public Records<UserConversation> Stories { get; } = new(static story => story.ConversationId);
    public Records<UserStore> Stores { get; } = new(static store => store.StoreId);
    public Records<UserShipping> Ports { get; } = new(static port => port.ShippingId);
    public Records<UserFixedAreaFacility> Repairs { get; } = new(static place => place.FixedAreaFacilityId);
    public Records<UserMission> Missions { get; } = new(static mission => mission.UserMissionId);
    public Records<UserResearch> Pages { get; } = new(static page => page.ResearchId);
    public Records<UserPuzzlePass> Tickets { get; } = new(static ticket => ticket.PuzzlePassId);
    /// <summary>
    /// IslandPlayer.Enter empties this for each island, so it holds only what arrived since.
    /// PurposeOf reads the shelf of a purchase from it.
    /// </summary>
    public Records<ShopItemPackage> Goods { get; } = new(static good => good.ShopItemPackageId);
    public Records<UserFacilityAnimal> Animals { get; } = new(static animal => animal.FacilityAnimalId);
    public Records<UserSubscriptionPass> Passes { get; } = new(static pass => pass.SubscriptionPassId);
    public Records<UserSpawnObjectRule> SpawnRules { get; } = new(static rule => rule.AreaId);

    /// <summary>
    /// Keyed by site rather than by trip, so a new trip replaces the last one and Explore finds it
    /// with the site's id.
    /// </summary>
    public Records<UserExpeditionGroup> Journeys { get; } = new(static journey => journey.ExpeditionGroupId);
    public Records<UserFishing> Bridges { get; } = new(static bridge => bridge.FishingId);
    /// <summary>
    /// Each catch has its own key, so several can be under way at one bridge; Fish matches them by
    /// UserFishingId and removes them once collected.
    /// </summary>
    public Records<UserFishingActivity> Catches { get; } = new(static activity => activity.UserFishingActivityId);
    public Records<UserLure> Lures { get; } = new(static lure => lure.LureId);
    public Records<UserLotteryTicket> Lots { get; } = new(static ticket => ticket.LotteryTicketId);
    public string? LotteryWord { get; private set; }

    public void Save(UserStorage? news)
    {
        if (news is null)
            return;
        // A part that is missing from the answer leaves the old value standing.
        User = news.User ?? User;
        Gold = news.UserGold ?? Gold;
        // A count of 0 is a value, not a gap, and does replace the old count.
        Presents = news.UserPresentSummary?.PresentCount ?? Presents;
        ListenAgainAt = news.FreeTalkExpTimes ?? ListenAgainAt;
        Areas.Save(news.UserArea);
        Items.Save(news.UserItem);
        Tokens.Save(news.UserToken);
        Houses.Save(news.UserFacility);
        Owned.Save(news.UserFacilityPossession);
        Runs.Save(news.UserFacilityCreation);
        Decos.Save(news.UserDeco);
        Mewkins.Save(news.UserChara);
        Costumes.Save(news.UserCharaModel);
        Stories.Save(news.UserConversation);
        Stores.Save(news.UserStore);
        Ports.Save(news.UserShipping);
        Repairs.Save(news.UserFixedAreaFacility);
        Missions.Save(news.UserMission);
        Pages.Save(news.UserResearch);
        Tickets.Save(news.UserPuzzlePass);
        // Packages come grouped by shelf and are laid flat, so an id on two shelves keeps the
        // later record.
        Goods.Save(news.UserShopItemPackages?.SelectMany(static shelf => shelf.ShopItemPackageStructs));
        Animals.Save(news.UserFacilityAnimal);
        Passes.Save(news.UserSubscriptionPass);
        SpawnRules.Save(news.UserSpawnObjectRule);
        Journeys.Save(news.UserExpeditionGroup);
        Bridges.Save(news.UserFishing);
        Catches.Save(news.UserFishingActivity);
        Lures.Save(news.UserLure);
        Lots.Save(news.UserLotteryTicket);
        LotteryWord = news.UserLotteryAttribute?.Token ?? LotteryWord;
    }

    /// <summary>
    /// An item that no answer has mentioned counts as 0, the same as one used up.
    /// </summary>
    public int Holds(int itemId) => Items.Find(itemId)?.Amount ?? 0;
}
