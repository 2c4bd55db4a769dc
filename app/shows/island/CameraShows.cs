using System.Numerics;
using Engine.Input;

namespace App.Shows;

/// <summary>The first island to look around on: drag, flick, wheel, pinch and turn.</summary>
static class CameraShows
{
    [Show("island")]
    static void Play()
    {
        Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart || !CameraManager.I.Control.IsControlStop && !GameManager.I.IsPause);
    }

    /// <summary>The island as the game sets it up, with Mewkins who live there.</summary>
    /// <param name="prepare">Changes the player's records before the island is set up.</param>
    public static void Open(Action? prepare = null)
    {
        LocalContent.Mount();
        Assets.Load<Template>("Common/UI/CommonUI").Instantiate();
        Assets.Load<Template>("Game/Scene/Game").Instantiate();
        QualityManager.Start();
        SampleIsland.Open();
        prepare?.Invoke();
        GameManager.I.StartRoutine(GameManager.I.Prepare());
        SampleIsland.WaitFor(() => !GameManager.I.IsPause);
    }

    [Show("island-near")]
    static void Near() => Look(distance: 14, yaw: -30);

    [Show("island-far")]
    static void Far() => Look(distance: 62, yaw: 10);

    static void Look(float distance, float yaw)
    {
        Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        (CameraManager.I.Control.Distance, CameraManager.I.Control.RotationEulerY) = (distance, yaw);
    }

    /// <summary>The same view in the four qualities that the player can choose.</summary>
    [Show("quality-best")]
    static void Best() => ShowQuality(QualityManager.Level.Best);

    [Show("quality-high")]
    static void High() => ShowQuality(QualityManager.Level.High);

    [Show("quality-middle")]
    static void Middle() => ShowQuality(QualityManager.Level.Middle);

    [Show("quality-low")]
    static void Low() => ShowQuality(QualityManager.Level.Low);

    static void ShowQuality(QualityManager.Level level)
    {
        Look(distance: 22, yaw: -25);
        QualityManager.Mode = level;
    }

    /// <summary>A finger looks around: over the edge, quickly, close, far and around.</summary>
    [Show("island-tour")]
    static void Tour()
    {
        Look(distance: 36, yaw: -20);
        GameManager.I.StartRoutine(GoRound());
    }

    static System.Collections.IEnumerator GoRound()
    {
        var middle = Display.Size / 2;
        while (true)
        {
            yield return new Hand().Drag(middle, middle + new Vector2(200, -60), 6);
            yield return new WaitSeconds(1.2f);
            yield return new Hand().Drag(middle, middle + new Vector2(-240, 100), 40);
            yield return new WaitSeconds(0.6f);
            foreach (var notches in new[] { 6, -12, 6 })
            {
                InputFeed.Wheel(new Vector2(0, notches), middle);
                yield return new WaitSeconds(1.2f);
            }
            InputFeed.PointerDown(InputFeed.RightMouse, middle);
            for (var i = 0; i < 40; i++)
            {
                yield return null;
                InputFeed.PointerMove(InputFeed.RightMouse, middle + new Vector2(i * (i < 20 ? 6 : 0), 0));
            }
            InputFeed.PointerUp(InputFeed.RightMouse, middle);
            yield return new WaitSeconds(1);
        }
    }
}
