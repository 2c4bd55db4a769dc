using Mewkin2.Net;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>The running game: sets the island up, says whether it moves and whether the player is in control, and knows what is on top.</summary>
[FrameOrder(ManagerOrder.Game)]
public sealed partial class GameManager : Singleton<GameManager>, IGameSession, INavigator
{
    const int FirstTutorialId = 1;

    public MissionController MissionController { get; } = new();

    /// <summary>The very first play.</summary>
    public bool IsFirstLaunch { get; set; }

    public bool IsGameStart { get; set; }

    /// <summary>The field stands still. Whoever sets it last decides.</summary>
    public bool IsPause { get; set; } = true;

    public bool IsIgnoredEscape;

    bool IGameSession.IsIgnoredEscape => IsIgnoredEscape;

    /// <summary>Keeps badges and arrows in step.</summary>
    public TweenSequenceSyncController TweenSequenceSyncController { get; } = new();

    public void Pause() => IsPause = true;
    public void Resume() => IsPause = false;

    public bool IsInGameScene => IsCurrentScene(typeof(InGameScene), isContainBase: true);

    /// <summary>The missions, or what there is to repair, are open.</summary>
    public bool IsMissionScene => IsCurrentScene(typeof(MissionUIScene), isContainBase: false);

    public static bool IsCurrentScene(Type type, bool isContainBase)
        => AppGameSceneManager.Instance?.GetPeekScene() is { } top && (isContainBase ? type.IsInstanceOfType(top) : top.GetType() == type);

    public static T? GetScene<T>() where T : GameScene => AppGameSceneManager.Instance?.GetPeekScene() as T;

    /// <summary>The island is on show and nothing covers it.</summary>
    public bool IsGameTop
        => IsInGameScene && !(GameUI.IsValid && GameUI.I.Stacker.Count > 0) && Hud is not { IsMenuOpen: true } && !IsCloudy;

    public bool CanShowPopup => IsGameStart && IsGameTop && MapView is not { IsPlayingMapAnimation: true };

    static bool IsCloudy => CommonUI.IsValid && CommonUI.I.TransitionCloud.OrNull() is { IsActive: true };

    protected override void Init()
    {
        ServiceLocator<IGameSession>.Provide(this);
        ServiceLocator<INavigator>.Provide(this);
        ServiceLocator<IMissions>.Bind(MissionController);
        MissionController.Init(Transform);
        var talks = new Talks();
        ServiceLocator<ITalks>.Bind(talks);
        talks.SetVariable("USER_NAME", ServerDataManager.IsValid ? ServerDataManager.I.User?.Name ?? "" : "");
        AppLife.Resumed += OnReturned;
    }

    protected override void OnRelease()
    {
        ServiceLocator<IMissions>.Unbind(MissionController);
        ServiceLocator<ITalks>.Unbind();
        AppLife.Resumed -= OnReturned;
    }

    protected override void OnUpdate() => MissionController.Update();

    public void OnLevelUp() => ServiceLocator<IStoreCustomers>.Instance?.ReloadMaxOrderCount();
    public void ReloadMissionList() => MissionController.ReloadMissionList();
    public PresentBoxController PresentBoxController { get; } = new();

    public void UpdatePresentButton() => PresentBoxController.UpdatePresentButton();

    public void PlayLotteryTicketTutorial() => Tutorials?.PlayLotteryTicketTutorial();

    public void StartConversation(Conversation conversation, string? userCharaId, bool shouldSendFinish)
        => ServiceLocator<ITalks>.Instance?.Start(conversation, userCharaId, shouldSendFinish);
}
