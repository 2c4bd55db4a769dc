using System.Numerics;
using Vorneth;

namespace App.Shows;

/// <summary>A Mewkin of the island, and below it the graph that it lives by.</summary>
static class ThoughtsShow
{
    [Show("thoughts")]
    static void Build()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        var mewkin = ServiceLocator<ICharaManager>.Instance.GetAllPlayerMewkin()[0];
        Companion.Of(mewkin, distance: 10, place: new Vector2(0, 0.42f));
        GraphView.Follow(mewkin.AIRunner, CameraManager.I.mainCamera);
    }
}
