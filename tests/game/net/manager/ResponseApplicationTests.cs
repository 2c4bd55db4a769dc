/*
 * Checks what the game does with the parts of a response besides the answer itself: popups,
 * mission lists, research progress and user records. Receive sends a prepared response through the
 * real network path and returns once the call is over. Popups writes down what it is told to show,
 * so the tests can compare the order. No user is logged in here.
 */
using Mewkin2.Net;
using Vorneth;
using Vorneth.Net;

namespace Game.Tests.Net;

public class ResponseApplicationTests : NetworkFixture
{
    /// <summary>
    /// Plays both services and logs to one list, so the order of calls across the two can be
    /// checked.
    /// </summary>
    sealed class Popups : IActionPopups, IGameSession
    {
        public readonly List<string> Shown = [];
        public event Action? OnCloseLevelUpDialog;

        public void SetIgnoreMissionPopup(bool isIgnore, Action? onCloseAllDialog)
            => Shown.Add(isIgnore ? "missions wait" : "missions go on");
        public void UpdateUserMissionPopup(UserMissionPopup popup) => Shown.Add("missions");
        public void ShowCollectionPopUp(UserResearchProgress progress) => Shown.Add("collection");
        void IGameSession.ReloadMissionList() => Shown.Add("list");
        public bool IsGameStart => true;
        public void OnLevelUp() { }
        public void UpdatePresentButton() { }
        public void PlayLotteryTicketTutorial() { }
        public void StartConversation(Conversation conversation, string? userCharaId, bool shouldSendFinish) { }
        public void CloseLevelUpDialog() => OnCloseLevelUpDialog?.Invoke();
    }

    /// <summary>
    /// The response need not be the one the api declares, as the compiler only asks for an
    /// AppResponse.
    /// </summary>
    void Receive<TRequest, TResponse>(Api<TRequest, TResponse> api, AppResponse response) where TRequest : new()
    {
        Server.Answer = context => LoopbackServer.Send(context, response);
        Await(Network.RequestAsync(api, false));
    }

    [Theory]
    [InlineData(false, "missions,list,collection", "")]
    [InlineData(true, "missions wait,missions,list", "missions go on,collection")]
    public void A_new_level_is_shown_before_everything_else(bool isLevelUp, string atOnce, string afterwards)
    {
        var popups = new Popups();
        ServiceLocator<IActionPopups>.Bind(popups);
        ServiceLocator<IGameSession>.Bind(popups);

        Receive(new OpinionPostApi(), new OpinionPostResponse
        {
            UserLevelUpPopUpList = isLevelUp ? [new UserLevelUpPopup { AreaId = 101 }] : [],
            MissionPopUpInfo = new UserMissionPopup(),
            UserResearchProgress = new UserResearchProgress(),
        });

        Assert.Equal(atOnce, string.Join(",", popups.Shown));
        // Cleared so that the second comparison sees only what closing the dialog brings.
        popups.Shown.Clear();
        popups.CloseLevelUpDialog();
        Assert.Equal(afterwards, string.Join(",", popups.Shown));
        Assert.Equal(isLevelUp, ServerDataManager.I.LevelUpPopupDataManager.IsExistLevelUpData(101));
    }

    [Fact]
    public void A_registration_brings_popups_but_no_records()
    {
        var popups = new[] { new UserLoginBonusPopup() };
        Receive(new UserRegisterApi(), new UserRegisterResponse
        {
            UserStorage = new UserStorage { User = new User { Id = "p1" } },
            LoginBonusPopUps = popups,
            GeneralPurposePopups = [new GeneralPurposePopup()],
        });
        // The empty list in this later response must not wipe the login bonus that is already
        // waiting.
        Receive(new OpinionPostApi(), new OpinionPostResponse { LoginBonusPopUps = [] });

        // The registration did carry user p1, yet it must not be stored.
        Assert.Null(ServerDataManager.I.User);
        Assert.Single(ServerDataManager.I.UserLoginBonusPopups!);
        Assert.Single(ServerDataManager.I.GeneralPurposePopupQueue);
    }
}
