using Vorneth.SceneManagement;

namespace Mewkin2;

// Leads that go on once a screen is open.
public static partial class UIOpen
{
    /// <summary>Seconds without any screen coming or going after which the awaited one won't come any more.</summary>
    const float WaitPatience = 1f;

    /// <summary>Keeps the player's touches off until a T is open on the island's stacker, and calls back with it.</summary>
    /// <returns>False when it never came.</returns>
    public static async Task<bool> WaitOpenUI<T>(Action<T> onComplete) where T : class
    {
        T? screen;
        using (CommonUI.KeepTouchesOff())
        {
            var idle = 0f;
            while ((screen = GameUI.IsValid ? GameUI.I.Stacker.Get<T>() : null) is null)
            {
                // A feature may fetch its words first.
                var isOnTheWay = GameUI.IsValid && GameUI.I.Stacker.IsProcessing || AppGameSceneManager.Instance is { IsBusy: true };
                idle = isOnTheWay ? 0f : idle + Clock.UnscaledDelta;
                if (idle > WaitPatience)
                    return false;
                await Wait.NextFrame();
            }
        }
        onComplete(screen);
        return true;
    }

    /// <summary>The same for a scene above the island.</summary>
    static async Task WaitOpenScene<T>(Action onComplete) where T : GameScene
    {
        using (CommonUI.KeepTouchesOff())
            for (var idle = 0f; GameManager.GetScene<T>() is null || AppGameSceneManager.Instance!.IsBusy; await Wait.NextFrame())
            {
                idle = AppGameSceneManager.Instance!.IsBusy ? 0f : idle + Clock.UnscaledDelta;
                if (idle > WaitPatience)
                    return;
            }
        onComplete();
    }
}
