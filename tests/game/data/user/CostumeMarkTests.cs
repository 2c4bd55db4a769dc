using Mewkin2.Net;
using Vorneth;

namespace Game.Tests;

public sealed class CostumeMarkTests : IDisposable
{
    const string Key = "CharaModel_New_Get_Ids";

    readonly PlayerData player = new();

    public CostumeMarkTests()
    {
        Preferences.Delete(Key);
        player.Data.CharaModel.Save([
            new CharaModel { CharaModelId = 1, Type = CharaModelType.Head },
            new CharaModel { CharaModelId = 2, Type = CharaModelType.Body }]);
    }

    public void Dispose() => Preferences.Delete(Key);

    UserCharaModelData Costumes => player.Data.UserCharaModel;

    void Get(int costume, int amount) =>
        Costumes.Save([new UserCharaModel { UserCharaModelId = "costume" + costume, CharaModelId = costume, Amount = amount }]);

    [Fact]
    public void Costumes_are_new_when_they_come_during_the_game()
    {
        Get(1, amount: 1);
        Assert.False(Costumes.NeedNoticeBadge());

        ServiceLocator<IGameSession>.Bind(new RunningGame());
        Get(1, amount: 1);
        Assert.False(Costumes.NeedNoticeBadge());

        Get(1, amount: 2);
        Assert.True(Costumes.NeedNoticeBadge(userCharaModelId: "costume1", index: 1));
        Assert.False(Costumes.NeedNoticeBadge(userCharaModelId: "costume1", index: 0));
        Assert.True(Costumes.NeedNoticeBadge(CharaModelType.Head));
        Assert.False(Costumes.NeedNoticeBadge(CharaModelType.Body));
        Assert.Equal("costume1,1", Preferences.GetText(Key));

        Costumes.RemoveNoticeBadge("costume1", 1);
        Assert.False(Costumes.NeedNoticeBadge());
        Assert.Equal("", Preferences.GetText(Key));
    }

    /// <summary>Whoever moves in brings along what they wear.</summary>
    [Fact]
    public void Whoever_looks_through_all_clothes_has_seen_what_is_new_also_where_it_is_worn()
    {
        ServiceLocator<IGameSession>.Bind(new RunningGame());
        for (var amount = 1; amount <= 4; amount++)
        {
            player.Data.UserChara.Save([new UserChara
            {
                UserCharaId = "friend" + amount, AreaId = PlayerData.AreaId + amount % 2, CharaModelSet = new() { HeadModelId = 1 },
            }]);
            Costumes.Save([new UserCharaModel
            {
                UserCharaModelId = "costume1", CharaModelId = 1, Amount = amount, UseAmount = amount,
                Detail = [.. player.Data.UserChara.GetAllByList().GroupBy(static friend => friend.AreaId)
                    .Select(static area => new UserCharaModelUseDetail { AreaId = area.Key, UseAmount = area.Count() })],
            }]);
        }
        Assert.True(Costumes.NeedNoticeBadge());

        var costume = Costumes.Get(1)!;
        foreach (var copy in CostumeCopy.GetWornHere(costume).Concat(CostumeCopy.GetWornElsewhere(costume)))
            Costumes.RemoveNoticeBadge("costume1", copy.Number);
        Assert.False(Costumes.NeedNoticeBadge());
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("costume1", false)]
    [InlineData("costume1,x", false)]
    [InlineData("gone,0", false)]
    [InlineData("costume1,x,costume2,0,costume1", true)]
    public void Stored_marks_survive_damage(string stored, bool isBodyNew)
    {
        Preferences.SetText(Key, stored);
        Get(1, amount: 1);
        Get(2, amount: 1);

        Assert.Equal((isBodyNew, isBodyNew), (Costumes.NeedNoticeBadge(), Costumes.NeedNoticeBadge(CharaModelType.Body)));
    }

    sealed class RunningGame : IGameSession
    {
        public bool IsGameStart => true;
        public void OnLevelUp() { }
        public void ReloadMissionList() { }
        public void UpdatePresentButton() { }
        public void PlayLotteryTicketTutorial() { }
        public void StartConversation(Conversation conversation, string? userCharaId, bool shouldSendFinish) { }
    }
}
