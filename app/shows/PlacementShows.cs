using System.Collections;
using Engine;
using Mewkin2;

namespace App.Shows;

/// <summary>Things that are moved about on the island.</summary>
static class PlacementShows
{
    const int Bench = 101001;

    /// <summary>A bench that was taken up and turned.</summary>
    [Show("edit-bench")]
    static void EditBench()
    {
        var bench = TakeUp(Bench);
        bench.StartRoutine(Turn(bench));
    }

    /// <summary>The screen on which many things are moved at once.</summary>
    [Show("rearranging")]
    static void Rearrange()
    {
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        MultipleEditModeUtility.StartMultipleEditMode();
    }

    static DecoControl TakeUp(int decoId)
    {
        CameraShows.Open();
        SampleIsland.WaitFor(() => GameManager.I.IsGameStart);
        var deco = FieldManager.I.CurrentArea!.GetDecoAll().Find(deco => deco.Id == decoId)!;
        CameraManager.I.Control.LookAtPosition = deco.CachedTransform.Position;
        deco.StartEditMode(null);
        return deco;
    }

    static IEnumerator Turn(DecoControl deco)
    {
        while (deco.IsEditMode)
        {
            yield return new WaitSeconds(2);
            GameUI.I.editButtons.OnClickFlip();
        }
    }
}
