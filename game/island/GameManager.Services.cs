using Mewkin2.Net;

namespace Mewkin2;

// What runs as long as the island does, and what records and screens ask of the running game.
public sealed partial class GameManager
{
    public MissionController MissionController { get; } = new();
    public PresentBoxController PresentBoxController { get; } = new();

    protected override void Init()
    {
        ServiceLocator<IGameSession>.Provide(this);
        ServiceLocator<INavigator>.Provide(this);
        ServiceLocator<IPopupPresenter>.Provide(this);
        ServiceLocator<IMissions>.Bind(MissionController);
        ServiceLocator<ISpendingGuard>.Bind(new SpendingGuard());
        MissionController.Init(Transform);
        var talks = new Talks();
        ServiceLocator<ITalks>.Bind(talks);
        talks.SetVariable("USER_NAME", ServerDataManager.IsValid ? ServerDataManager.I.User?.Name ?? "" : "");
        AppLife.Resumed += OnReturned;
        quiet.Ended += () => TryShowFieldPopup().Forget();
    }

    protected override void OnRelease()
    {
        ServiceLocator<IMissions>.Unbind(MissionController);
        ServiceLocator<ITalks>.Unbind();
        AppLife.Resumed -= OnReturned;
    }

    protected override void OnUpdate()
    {
        MissionController.Update();
        // Whoever has a show on keeps the player's hands off as well.
        quiet.EndForgotten(isAnswering: !IsPlayerFree || CommonUI.I.Shield.IsFilled);
    }

    public void OnLevelUp() => ServiceLocator<IStoreCustomers>.Instance?.ReloadMaxOrderCount();
    public void ReloadMissionList() => MissionController.ReloadMissionList();
    public void UpdatePresentButton() => PresentBoxController.UpdatePresentButton();

    public void PlayLotteryTicketTutorial() => TellOfTickets().Forget();

    /// <summary>A new level may have come with them, and tells of them first.</summary>
    async Task TellOfTickets()
    {
        await Wait.NextFrame();
        if (!ServerDataManager.I.LevelUpPopupDataManager.IsExistLevelUpData(PlayerArea.Id))
            Tutorials?.PlayLotteryTicketTutorial();
    }

    public void StartConversation(Conversation conversation, string? userCharaId, bool shouldSendFinish)
        => ServiceLocator<ITalks>.Instance?.Start(conversation, userCharaId, shouldSendFinish);
}
