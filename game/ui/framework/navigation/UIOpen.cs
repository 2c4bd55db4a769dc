using System.Reflection;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// Leads to every screen of the game, from anywhere. Buttons and things on the field know a way by its key, which is the
/// name of a method here that needs nothing. A way that is closed right now does nothing.
/// </summary>
public static partial class UIOpen
{
    static readonly Dictionary<string, Action> keys = typeof(UIOpen)
        .GetMethods(BindingFlags.Public | BindingFlags.Static | BindingFlags.DeclaredOnly)
        .Where(static way => way.ReturnType == typeof(void) && way.GetParameters().Length == 0)
        .ToDictionary(static way => way.Name, static way => way.CreateDelegate<Action>());

    public static IEnumerable<string> Keys => keys.Keys;

    public static void Open(string key) => keys.GetValueOrDefault(key)?.Invoke();

    /// <summary>Opens a screen above the island. Null when another one opens just now.</summary>
    public static IFuture<T>? Push<T>(string assetPath, AppUIStackerDefaultParam? param = null) where T : class
        => GameUI.IsValid ? GameUI.I.Stacker.Push<T>(assetPath, param) : null;

    static void Push(string assetPath, bool enableFader = false)
        => Push<IStackableUI>(assetPath, new AppUIStackerDefaultParam { enableFader = enableFader });

    /// <summary>The same for a screen that brings its own header.</summary>
    static void PushWithoutHud(string assetPath, AppUIStackerDefaultParam? param = null)
    {
        if (Push<IStackableUI>(assetPath, param) is not null)
            Hud?.ChangeVisible(TransitionAnchor.None);
    }

    static IGameHud? Hud => ServiceLocator<IGameHud>.Instance;
    static ITutorials? Tutorials => ServiceLocator<ITutorials>.Instance;

    static bool IsShielded => CommonUI.IsValid && CommonUI.I.Shield.IsFilled;

    /// <summary>The feature explains itself before the player sees it for the first time.</summary>
    static bool IsExplainedFirst(FeatureTutorialType type)
        => Tutorials is { IsFeatureTutorial: false } tutorials && tutorials.IfNeedPlayFeatureTutorial(type);

    static bool IsLocked(GameFeature feature) => UserUnlockedGameFeature.IsLocked(feature);
}
