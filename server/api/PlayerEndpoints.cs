/*
 * Registers the calls for Mewkins, talks, missions and tutorials, and declines a few others.
 * Clothes, farewells and talks go through a helper made for the call, while missions go to the
 * board that the player holds. Names and locks are set directly on the Mewkin.
 */
namespace Server;

/// <summary>Mewkins, missions, tutorials, and the doors that are still closed.</summary>
static class PlayerEndpoints
{
    public static void AddChara(this ApiEndpoints api)
    {
        api.Do(new CharaEquipApi(), (player, request) => new Wardrobe(player).Dress(request.UserCharaId, request.CostumeData));
        api.Do(new CharaChangeSkinApi(), (player, request) => new Wardrobe(player).Dye(request.UserCharaId, request.CharaSkinId));
        // The Mewkin is looked up before the name is checked, and a throw from either leaves the
        // old name. What CheckName returns is stored, not the text of the request.
        api.Do(
            new CharaChangeNameApi(),
            (player, request) => player.Mewkins.Get(request.UserCharaId).Name = Arrival.CheckName(request.Name));
        api.Do(new CharaChangeLockApi(), (player, request) => player.Mewkins.Get(request.UserCharaId).IsLock = request.IsLock);
        api.Do(new CharaReleaseApi(), (player, request) => new Farewells(player).Release(request.UserCharaIds));
    }

    public static void AddTalk(this ApiEndpoints api) => api.Do(new TalkHeardApi(), (player, request) =>
    {
        // A ConversationId of 0 means a talk with a Mewkin, and only then are UserCharaId and
        // HasCalled used. Any other number becomes the text key of a story, so 12 looks up "12".
        var talks = new Talks(player);
        if (request.ConversationId != 0)
            talks.Hear(player.Stories.Get($"{request.ConversationId}"));
        else
            talks.Hear(player.Mewkins.Get(request.UserCharaId), request.HasCalled);
    });

    public static void AddMission(this ApiEndpoints api)
    {
        // The handler returns no missions itself. It starts the day first, then leaves a flag on
        // the player.
        api.Do(new MissionListApi(), static (player, _) =>
        {
            Arrival.StartDay(player);
            player.TellsMissions = true;
        });
        api.Do(new MissionReadNewApi(), (player, request) => player.MissionBoard.ReadNew(request.Category, request.AreaId));
        api.Do(new MissionOrderApi(), (player, request) => player.MissionBoard.Order(request.UserMissionId, request.UserCharaId));
        api.Do(new MissionDeliverApi(), (player, request) => player.MissionBoard.Deliver(request.UserMissionId));
        api.Answer(new MissionReceiveRewardsApi(), (player, request) => new MissionReceiveRewardsResponse
        {
            MissionGroupProgress = player.MissionBoard.Receive(request.UserMissionId),
        });
        // Takes a category and an area where the call above takes a single mission; both report
        // group progress.
        api.Answer(new MissionReceiveRewardListApi(), (player, request) => new MissionReceiveRewardListResponse
        {
            MissionGroupProgress = player.MissionBoard.ReceiveAll(request.MissionCategory, request.AreaId),
        });
    }

    public static void AddTutorial(this ApiEndpoints api)
        => api.Do(new TutorialCompleteApi(), (player, request) => Tutorials.Complete(player, request.TutorialId));

    /// <summary>The calls for accounts and notices elsewhere.</summary>
    public static void AddWhatLiesOutside(this ApiEndpoints api)
    {
        // Declined calls are registered without a handler, so nothing here runs for them.
        api.Decline(new AccountAuthAuthSnsApi());
        api.Decline(new AccountAuthGetTermsUriApi());
        api.Decline(new NtcCheckApi());
    }
}
