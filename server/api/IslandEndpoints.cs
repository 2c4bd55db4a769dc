/*
 * Registers the calls for entering and arranging an area, for decorations, wasteland, NPCs and
 * spawned objects. Each handler makes a new Field, Decorations, Wastelands or SpawnObjects around
 * the player and passes on parts of the request. The groups are separate public methods and share
 * nothing but the player.
 */
namespace Server;

/// <summary>The area and what stands, grows and appears on it.</summary>
static class IslandEndpoints
{
    public static void AddArea(this ApiEndpoints api)
    {
        api.Answer(new AreaTopApi(), (player, request) => new Field(player).Enter(request.AreaId));
        api.Answer(new AreaSetupApi(), (player, request) => new AreaSetupResponse
        {
            WastelandInfoList = new Field(player).SetUp(request.AreaId, request.PositionInfoList),
        });
        api.Do(new AreaRemoveObjectApi(), (player, request) => new Field(player).Store(request.PositionInfo));
    }

    public static void AddDeco(this ApiEndpoints api)
    {
        api.Answer(new DecoPutApi(), (player, request) =>
        {
            // Put returns only the rewards, so the decoration is read back as the last of the
            // player's placements. That must follow Put, and it counts on the new placement
            // standing at the end of the list.
            var rewards = new Decorations(player).Put(request.UserDecoId, request.PositionInfo);
            return new DecoPutResponse { Rewards = rewards, DecoPositionInfo = [Decorations.Describe(player.Placements.Last())] };
        });
        // Decorations.Move takes the old position first, the reverse of Construction.Move, so the
        // arguments can't be copied from one call to the other.
        api.Answer(new DecoMoveApi(), (player, request) => new DecoMoveResponse
        {
            DecoPositionInfo = [new Decorations(player).Move(request.PositionInfoFrom, request.PositionInfo)],
        });
        api.Do(new DecoSellApi(), (player, request) => new Decorations(player).Sell(request.Sales));
        api.Answer(new DecoRewardApi(), (player, request) => new DecoRewardResponse
        {
            Rewards = new Decorations(player).Search(request.ParkId, request.UserAreaPositionId, request.UserCharaIds),
        });
    }

    public static void AddWasteland(this ApiEndpoints api)
    {
        api.Answer(new WastelandPutApi(), (player, request) => new WastelandPutResponse
        {
            WastelandInfoList = new Wastelands(player).Grow(request.AreaId, request.PositionInfoList),
        });
        api.Answer(new WastelandRemoveApi(), (player, request) =>
        {
            // The level-ups are read after weeding, so one gained by it can be sent along; the
            // field holds the first, or null if there is none. One reward needs no dialog, two or
            // more do.
            var rewards = new Wastelands(player).Weed(request.AreaId, request.PositionInfo);
            return new WastelandRemoveResponse
            {
                Reward = rewards,
                RewardDialogRequired = rewards.Length > 1,
                UserLevelUpReward = player.LevelUps.FirstOrDefault(),
            };
        });
        api.Answer(new WastelandDismantlingApi(), (player, request) =>
        {
            // Answers in the same shape as weeding, with the same dialog rule, so a change to one
            // probably belongs in both.
            var rewards = new Wastelands(player).Dismantle(request.AreaId, request.PositionInfo);
            return new WastelandDismantlingResponse
            {
                Reward = rewards,
                RewardDialogRequired = rewards.Length > 1,
                UserLevelUpReward = player.LevelUps.FirstOrDefault(),
            };
        });
    }

    public static void AddNpc(this ApiEndpoints api)
        => api.Answer(
            new NpcMoveApi(),
            (player, request) => new NpcMoveResponse { NpcPositionInfo = new Field(player).Lead(request.NpcId, request.PositionInfo) });

    public static void AddSpawnObject(this ApiEndpoints api)
        => api.Do(new SpawnObjectTapApi(), (player, request) => new SpawnObjects(player).Tap(request));
}
