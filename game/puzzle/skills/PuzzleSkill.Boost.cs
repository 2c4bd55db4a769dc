/*
 * Runs the boost skill from the first tap to the changed board. MainPieceRandomBoost draws a field
 * with DrawField, lets the wheel stop there, has PickCells choose as many cells as that field
 * says, lights them in ShowPicked and turns them in ChangeToMain. Only then is the new map saved
 * and the step recorded with the map from before. Both draws come from the kept seed, so their
 * order and offsets decide the result.
 */
using AnimationType = Mewkin2.Puzzle.CanvasUIPuzzleHeaderMewkin.AnimationType;

namespace Mewkin2.Puzzle;

// A wheel decides how many pieces turn into those that the ticket is about.
public sealed partial class PuzzleSkill
{
    /// <summary>
    /// Two offsets give the wheel and the choice of cells separate random sequences from one seed.
    /// </summary>
    const int RouletteRandomSeedOffset = 102243, RoulettePiecePlaceRandomSeedOffset = 342655;
    const float SpotlightDelay = 0.07f, BeforeChange = 0.4f, AfterChange = 0.6f;

    async Task MainPieceRandomBoost(CancellationToken token)
    {
        // Copied before anything changes, since AddProcess needs the old board at the end.
        var prevMap = board.Map.Copy();
        UI.BoardFadeOut(color: Config.MainBoostFadeColor);
        UI.BGFadeOut(color: Config.MainBoostFadeColor);
        effectManager.ShowRoulette(true);
        await WaitTapBoard(() => effectManager.ShowRoulette(false), token);
        bootParam.OnSelectFinish();

        // Whoever leaves and comes back finds the same luck.
        var seed = UI.Kept?.RandomSeed ?? 0;
        // The sum may pass the range of int; unchecked lets it wrap round, which still gives a
        // repeatable seed.
        var stopIndex = DrawField(new Random(unchecked(seed + RouletteRandomSeedOffset)));
        await effectManager.PlayRoulette(stopIndex, token);
        var picked = PickCells(
            new Random(unchecked(seed + RoulettePiecePlaceRandomSeedOffset)), Config.MainBoostRandomSets[stopIndex].Count);
        // The last entry of MainBoostRandomSets counts as the high result, so its place in the
        // list matters.
        Act(stopIndex == Config.MainBoostRandomSets.Length - 1
            ? AnimationType.SkillMainBoostResultHigh
            : AnimationType.SkillMainBoostResultLow);
        // Parents and sibling places are read before ShowPicked moves the first cell, because each
        // move shifts the places of the siblings left behind. ToArray forces the reading now; a
        // lazy query would see the moved cells.
        var homes = picked.Select(static cell => (Cell: cell, cell.Transform.Parent, Place: cell.Transform.SiblingIndex)).ToArray();
        var spotlights = await ShowPicked(picked, token);
        ChangeToMain(picked);
        spotlights.ForEach(static light => light.OrNull()?.Stop());
        await Wait.Seconds(AfterChange, token);

        // The changed board becomes the new starting map and is saved before completion is
        // reported.
        board.SetInitialMap();
        UI.SaveInitialMapData(board.Map);
        effectManager.PreloadEffectByAddMainPiece();
        bootParam.OnComplete(() =>
        {
            foreach (var (cell, home, place) in homes.Reverse())
            {
                cell.Transform.SetParent(home);
                cell.Transform.SiblingIndex = place;
            }
        });
        AddProcess(SkillType.MainBoost, prevMap);
    }

    /// <summary>
    /// Draws an index weighted by RandomValue. With weights 50, 30 and 20 a draw of 60 fails the
    /// first test, becomes 10, and 10 &lt; 30 gives index 1. If the weights add up to 0, Math.Max
    /// keeps the range valid and the result is index 0.
    /// </summary>
    static int DrawField(Random luck)
    {
        var sets = Config.MainBoostRandomSets;
        var draw = luck.Next(Math.Max(1, sets.Sum(static set => set.RandomValue)));
        for (var i = 0; i < sets.Length; i++)
        {
            if (draw < sets[i].RandomValue)
                return i;
            draw -= sets[i].RandomValue;
        }
        return 0;
    }

    /// <summary>
    /// Chooses distinct cells that don't hold the main piece yet. The set ignores repeats, and the
    /// limit of candidates.Length keeps the loop from running forever when fewer cells are left
    /// than asked for. The final sorting fixes the order of the spotlights: highest x first, then
    /// highest y.
    /// </summary>
    CanvasUIPuzzleCell[] PickCells(Random luck, int count)
    {
        var candidates = Cells.Where(cell => cell.Piece.PuzzlePieceId != UI.Manager.PuzzlePass.MainPuzzlePieceId).ToArray();
        var picked = new HashSet<CanvasUIPuzzleCell>();
        while (picked.Count < Math.Min(count, candidates.Length))
            picked.Add(candidates[luck.Next(candidates.Length)]);
        return [.. picked.OrderByDescending(static cell => cell.Position.x).ThenByDescending(static cell => cell.Position.y)];
    }

    async Task<List<ParticleEffect>> ShowPicked(CanvasUIPuzzleCell[] picked, CancellationToken token)
    {
        var lights = new List<ParticleEffect>();
        var sound = SoundManager.IsValid ? SoundManager.I.SE.Play(SE_ID.PuzzleSkill_Roulette_Select_Piece) : null;
        foreach (var cell in picked)
        {
            // Moved under the effect root before the light is made, so the light gets the same
            // parent and SetAsFirstSibling can put it behind the pieces.
            cell.Transform.SetParent(effectManager.PieceRootObj.Transform);
            if (effectManager.PlayOneShotForUI(
                EffectId.Puzzle_Roulette_Piece_Spotlight, cell.Transform.Parent, cell.Transform.Position,
                isWorld: true) is { } light)
            {
                Fit(light);
                light.Transform.SetAsFirstSibling();
                lights.Add(light);
            }
            await Wait.Seconds(SpotlightDelay, token);
        }
        sound?.Release(false);
        await Wait.Seconds(BeforeChange, token);
        return lights;
    }

    void ChangeToMain(CanvasUIPuzzleCell[] picked)
    {
        // Falls back to the first piece if the main piece is not among those in play.
        var main = Array.Find(pieces, static piece => piece.PuzzlePieceId == UI.Manager.PuzzlePass.MainPuzzlePieceId) ?? pieces[0];
        foreach (var cell in picked)
        {
            ChangePiece(cell, main);
            effectManager.PlayRoulettePieceChange(cell);
            cell.PlayTween(CellAnim.ExchangeRoulette);
        }
        SoundEffects.Play(SE_ID.PuzzleSkill_Roulette_Change_Piece);
    }
}
