using System.Runtime.CompilerServices;
using Vorneth.SceneManagement;

namespace Mewkin2;

/// <summary>
/// The running game: sets the island up, says whether it moves and whether the
/// player is in control, and knows what is on top.
/// </summary>
[FrameOrder(ManagerOrder.Game)]
public sealed partial class GameManager : Singleton<GameManager>, IGameSession, INavigator, IPopupPresenter
{
    const int FirstTutorialId = 1;

    readonly Holds quiet = new();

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

    public static bool IsCurrentScene(Type type, bool isContainBase)
        => AppGameSceneManager.Instance?.GetPeekScene() is { } top && (isContainBase ? type.IsInstanceOfType(top) : top.GetType() == type);

    public static T? GetScene<T>() where T : GameScene => AppGameSceneManager.Instance?.GetPeekScene() as T;

    /// <summary>The island is on show and nothing covers it.</summary>
    public bool IsGameTop
        => IsInGameScene && !(GameUI.IsValid && GameUI.I.Stacker.Count > 0) && Hud is not { IsMenuOpen: true } && !IsCloudy;

    /// <summary>The player looks at the island and does nothing else: nothing is in hand, and nobody talks, teaches or asks.</summary>
    public bool IsPlayerFree => IsGameStart && IsGameTop && MapView is not { IsPlayingMapAnimation: true }
        && Hud is not { IsEditing: true } && CommonUI.GetInstance() is { Stacker.IsEmpty: true };

    /// <summary>
    /// A good moment for whatever comes up by itself: a new level, gifts, news, a newcomer. Whoever has something to show first
    /// writes "using var quiet = GameManager.KeepPopupsOff();".
    /// </summary>
    public bool CanShowPopup => IsPlayerFree && !GameUI.I.Stacker.IsPushing && !quiet.Any;

    /// <summary>Nothing comes up by itself until the result is disposed; what was due comes then.</summary>
    public static Holds.Hold? KeepPopupsOff([CallerFilePath] string file = "", [CallerMemberName] string member = "")
        => GetInstance()?.quiet.Take(file, member);

    /// <summary>All that the player could do now is done on the island itself.</summary>
    public bool IsOnlyIsland => IsPlayerFree && !CommonUI.I.IsWaitTold;

    static bool IsCloudy => CommonUI.IsValid && CommonUI.I.TransitionCloud.OrNull() is { IsActive: true };
}
