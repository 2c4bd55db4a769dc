/*
 * Starts the game, waits until it runs, and then lets the camera and the graph view follow the
 * first Mewkin.
 */
using System.Collections;
using Engine;
using Mewkin2;
using Vorneth;

namespace App.Shows;

/// <summary>A Mewkin of the island, and beside it the graph that it lives by.</summary>
static class ThoughtsShow
{
    [Show("thoughts")]
    static void Build()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        var mewkin = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        CameraManager.I.Control.Distance = 11;
        mewkin.StartRoutine(KeepInSight(mewkin));
        GraphView.Follow(mewkin.AIRunner, CameraManager.I.mainCamera);
    }

    /// <summary>
    /// Has no end of its own. The position is read anew at each step, and the yield hands control
    /// back between steps; without it the loop would never return.
    /// </summary>
    public static IEnumerator KeepInSight(PlayerMewkin mewkin)
    {
        while (true)
        {
            CameraManager.I.Control.LookAtPosition = mewkin.CachedTransform.Position;
            yield return null;
        }
    }
}
