using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Applies what a response carries. Absent records change nothing and nothing is removed. The order matters: the hooks
/// of a store read those that were saved before it.
/// </summary>
public partial class ServerDataManager
{
    public void ApplyMasterStorage(MasterStorage? storage)
    {
        if (storage is null)
            return;
        Chara.Save(storage.Chara);
        CharaSkin.Save(storage.CharaSkin);
        Recipe.Save(storage.Recipe);
        RecipeAssignCount.Save(storage.RecipeAssignCount);
        FacilityCharaModelSeries.Save(storage.FacilityCharaModelSeries);
        Park.Save(storage.Park);
        AreaSkin.Save(storage.AreaSkin);
        Store.Save(storage.Store);
        CharaParam.Save(storage.CharaParamSetting);
        CharaPersonality.Save(storage.CharaPersonality);
        CharaPreference.Save(storage.CharaPreference);
        CharaFavorite.Save(storage.CharaFavorite);
        CharaLoathe.Save(storage.CharaLoathe);
        CharaFlavor.Save(storage.CharaFlavor);
        FreeTalks.Save(storage.FreeTalks);
        Conversation.Save(storage.Conversation);
        ConversationPeriod.Save(storage.ConversationPeriod);
        LotteryTicket.Save(storage.LotteryTicket);
        FixedAreaFacility.Save(storage.FixedAreaFacility);
        CommuMstTbl ??= CommunicationMstTbl.LoadFromAsset<CommunicationMstTbl>();
        Npc.Save(storage.Npc);
        DecoAreaPosition.Save(storage.DecoAreaPosition);
        SpecialItem.Save(storage.SpecialItem);
        DecoRewardRate.Save(storage.DecoRewardRate);
    }

    public void ApplyUserStorage(UserStorage? storage)
    {
        if (storage is null)
            return;
        SaveUser(storage.User, isUpdateHeader: true);
        SaveUserSearchingIndex(storage.UserSearchingIndex);
        SaveUserGold(storage.UserGold, isUpdateHeader: true);
        SaveUserToken(storage.UserToken, isUpdateHeader: true);
        SaveUserLotteryTicket(storage.UserLotteryTicket);
        ApplyUserTables(storage);
        ApplyUserSummaries(storage);
        TellOfChanges(storage);
    }

    void ApplyUserTables(UserStorage storage)
    {
        UserChara.Save(storage.UserChara);
        UserFacility.Save(storage.UserFacility);
        UserFacilityPossession.Save(storage.UserFacilityPossession);
        UserItem.Save(storage.UserItem);
        UserPuzzlePass.Save(storage.UserPuzzlePass);
        UserArea.Save(storage.UserArea);
        UserConversation.Save(storage.UserConversation);
        UserDeco.Save(storage.UserDeco);
        UserExpedition.Save(storage.UserExpeditionGroup);
        UserExpeditionReward.Save(storage.UserExpeditionReward);
        UserShipping.Save(storage.UserShipping);
        UserHaveRecipe.Save(storage.UserRecipes);
        UserStore.Save(storage.UserStore);
        UserPuzzleSkill.Save(storage.UserPuzzleSkill);
        UserPuzzle = storage.UserPuzzle ?? UserPuzzle;
        UserMission.Save(storage.UserMission);
        UserObjectiveMissionGroupData.Save(storage.UserObjectiveMissionGroup);
        UserCharaModel.Save(storage.UserCharaModel);
        UserFixedAreaFacility.Save(storage.UserFixedAreaFacility);
        UserFacilityCreation.Save(storage.UserFacilityCreation);
        UserFacilityAnimal.Save(storage.UserFacilityAnimal);
        UserFacility.Save(storage.UserFishing);
        UserFacilityCreation.Save(storage.UserFishingActivity);
        UserLure.Save(storage.UserLure);
        UserResearchSummary.Save(storage.UserResearchSummary);
        UserResearch.Save(storage.UserResearch);
        SaveUserSetting(storage.UserSetting);
        UserUnlockedGameFeature.Save(storage.UserUnlockedGameFeature);
        UserCharaSkin.Save(storage.UserCharaSkin);
        SaveUserBanner(storage.UserBanner);
        SaveShelves(storage.UserShopItemPackages);
        UserSpawnObjectRule.Save(storage.UserSpawnObjectRule);
        UserSubscriptionPass.Save(storage.UserSubscriptionPass);
        UserLoginBonus.Save(storage.UserLoginBonus);
    }

    void ApplyUserSummaries(UserStorage storage)
    {
        UserCatToy = storage.UserCatToy ?? UserCatToy;
        IsIssue = storage.IsIssue;
        Medal = storage.Medal != 0 ? storage.Medal : Medal;
        UserSpecialItem = storage.UserSpecialItem ?? UserSpecialItem;
        FreeTalkExpTimes = storage.FreeTalkExpTimes ?? FreeTalkExpTimes;
        UserDailyMissionSummary = storage.UserDailyMissionSummary ?? UserDailyMissionSummary;
        UserPresentSummary = storage.UserPresentSummary ?? UserPresentSummary;
        FirstViewAreaId = storage.FirstViewAreaId != 0 ? storage.FirstViewAreaId : FirstViewAreaId;
        UserLotteryAttribute = storage.UserLotteryAttribute ?? UserLotteryAttribute;
        UserCameraSummary = storage.UserCameraSummary ?? UserCameraSummary;
        UserMessageSummary = storage.UserMessageSummary ?? UserMessageSummary;
    }

    void TellOfChanges(UserStorage storage)
    {
        var game = ServiceLocator<IGameSession>.Instance;
        if (storage.UserMission is { Length: > 0 })
            game?.ReloadMissionList();
        if (storage.UserConversation is { Length: > 0 })
            MainScreen?.UpdateTalkIcon();
        if (storage.UserResearchSummary is { Length: > 0 })
            MainScreen?.SetCollectionBadge(UserResearchSummary.IsAchievedByCurrentArea);
        if (storage.UserPresentSummary is not null)
            game?.UpdatePresentButton();
        if (storage.UserMessageSummary is { } letters)
            MainScreen?.SetLetterBadge(letters.HasUnreadMessage);
        if (storage.UserChara is not null)
            UserCommuData = UserCommunicationData.DebugLoad(UserChara);
        if (storage.UserSubscriptionPass is { Length: > 0 })
            MainScreen?.UpdateSubscription();
    }
}
