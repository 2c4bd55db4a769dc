/*
 * Declares the recipes for the puzzle's sounds, its results and its helpers. Series takes an array
 * of ids and a recipe that depends on the step, and calls Add for each id not yet in the list;
 * single sounds go to Add directly. Add notes the id in the list given to the constructor and then
 * passes the recipe to Effects.Declare. The order of the series matters, because an id that two of
 * them share keeps the recipe of the first.
 */
using System.Runtime.CompilerServices;
using static Authoring.Sounds.Effects;
using static Mewkin2.SE_ID;

namespace Authoring.Sounds;

/// <summary>The puzzle's sounds. Each further step of a series lies a note higher, so that a long combo climbs.</summary>
sealed class PuzzleEffects(List<uint> resident)
{
    /// <summary>
    /// Five notes to the octave, so five places further is the same note an octave higher. Recipes
    /// index this with the step plus an offset, which limits how long a series may be: step + 7
    /// allows 4 steps, step + 5 allows 6, and the plain step 11. A longer series would make its
    /// recipe throw.
    /// </summary>
    static readonly string[] Scale = ["c5", "d5", "e5", "g5", "a5", "c6", "d6", "e6", "g6", "a6", "c7"];

    public void Declare(ContentList list)
    {
        Series(
            list, Puzzle_Piece_Delete_Combos,
            step => new Cue().Glide(420 + step * 40, 900 + step * 60, 0.07, 0, 0.4).Notes(Marimba, Scale[step], 0, 0.02), 0.34);
        // Three neighbours and a bell an octave above the first: step 2 plays e5 g5 a5, then e6.
        Series(list, Puzzle_Piece_Delete_Scale, step => new Cue().Notes(Marimba, string.Join(' ', Scale[step..(step + 3)]), 0.05)
            .Notes(Bells, Scale[step + 5], 0, 0.14, 0.35).Until(0.45), 0.3);
        // The run grows with the step, and the bell waits for the place just after it. Step 0 has
        // three notes and c6 at 0.21; step 5 has eight and c7 at 0.56.
        Series(list, Puzzle_Rating, step => new Cue().Notes(Marimba, string.Join(' ', Scale[..(step + 3)]), 0.07)
            .Notes(Bells, Scale[step + 5], 0, 0.07 * (step + 3), 0.4), 0.44);
        Series(list, Puzzle_MoveToHeader_Item_Lv4, step => new Cue().Notes(Box, Scale[step], 0, 0, 0.5), 0.3);
        Series(list, Puzzle_MoveToHeader_Item_Lv5, step => new Cue().Notes(Box, $"{Scale[step]} {Scale[step + 3]}", 0.04, 0, 0.5), 0.32);
        Series(
            list, Puzzle_MoveToHeader_Finish,
            step => new Cue().Notes(Bells, $"{Scale[step + 2]} {Scale[step + 5]}", 0.08, 0, 0.45), 0.38);
        // The harp stays the same at each step and only the last bell climbs: d6 at step 0, c7 at
        // step 3.
        Series(
            list, Puzzle_Finish_Anim,
            step => new Cue().Notes(Harp, "c4 g4 c5 e5 g5", 0.05, 0, 0.5, 1).Notes(Bells, $"c6 {Scale[step + 7]}", 0.12, 0.25, 0.4),
            0.46);

        Add(list, Puzzle_Piece_Select, () => new Cue().Notes(Wood, "g5", 0, strength: 0.4), 0.22);
        Add(list, Puzzle_MoveToHeader_Item, () => new Cue().Notes(Box, "e5 g5", 0.12, 0, 0.3).Until(0.26), 0.2);
        Add(list, Puzzle_Piece_MainConnect, () => new Cue().Notes(Marimba, "c5 e5", 0.05), 0.34);
        Add(list, Puzzle_Piece_MainAllConnect, () => new Cue().Notes(Marimba, "c5 e5 g5 c6", 0.05).Notes(Bells, "e6", 0, 0.2, 0.4), 0.42);
        Add(list, Puzzle_Start_Button, () => new Cue().Notes(Marimba, "g4 c5 g5", 0.08).Notes(Bells, "c6", 0, 0.24, 0.35), 0.42);
        // The second harp chord starts at 0.56 to meet the marimba's last c6, which stands in the
        // eighth place, 7 * 0.08. A change of tempo has to move both.
        Add(list, Puzzle_Clear, () => new Cue().Notes(Marimba, "e5 g5 a5 - c6 - d6 c6", 0.08)
            .Notes(Harp, "f4 c5 a5", 0.02, 0.3, 0.5, 0.3).Notes(Harp, "c4 g4 e5", 0.02, 0.56, 0.6, 1.4), 0.46);
        Add(list, Puzzle_Curtain_Close, () => new Cue().Puff(900, 300, 0.5, 0, 0.4), 0.32);
        Add(list, Puzzle_Curtain_Open, () => new Cue().Puff(300, 1100, 0.5, 0, 0.4).Notes(Bells, "g5 c6", 0.1, 0.25, 0.25), 0.34);
        Add(list, Puzzle_Start_MainPieceAppeal, () => new Cue().Glide(420, 880, 0.14).Notes(Bells, "g6", 0, 0.12, 0.35), 0.36);
        Add(
            list, Puzzle_Mewderful,
            () => new Cue().Mew(0.5, [620, 900, 980, 720], [0.05, 0.5, 0.55, 0.95]).Notes(Bells, "c6 e6 g6 c7", 0.07, 0.2, 0.4),
            0.48);
        Add(list, Puzzle_ProblemStart_Mission, () => new Cue().Notes(Wood, "c5 g5", 0.08).Notes(Marimba, "c5", 0, 0.16), 0.34);
        Add(list, Puzzle_ProblemStart_Clear, () => new Cue().Notes(Marimba, "e5 g5", 0.08), 0.36);
        Add(list, Puzzle_ProblemStart_Reward, () => new Cue().Notes(Bells, "c6 e6 g6", 0.07, 0, 0.4), 0.38);
        Add(list, Puzzle_Problem_Failure, () => new Cue().Notes(Marimba, "e5 d5 c5 a4", 0.14, 0, 0.5), 0.36);
        Add(list, Puzzle_Result_Entry, () => new Cue().Puff(400, 1300, 0.3, 0, 0.3).Notes(Marimba, "c5 g5", 0.08, 0.12), 0.38);
        Add(list, Puzzle_Result_ScoreBonus, () => new Cue().Notes(Box, "g5 b5", 0.06, 0, 0.4), 0.32);
        Add(list, Puzzle_Result_ScoreBonus_Value, () => new Cue().Notes(Bells, "b5 e6", 0.06, 0, 0.4), 0.32);
        // Thump and wood strike together at 0.14, just before the falling glide ends, so the lid
        // is heard to land.
        Add(
            list, Puzzle_Result_Cloche_Advent,
            () => new Cue().Glide(800, 380, 0.16, 0, 0.4).Hit(Shaken.Thump, 0.14, 0.4).Notes(Wood, "g4", 0, 0.14, 0.5), 0.4);
        Add(list, Puzzle_Result_Cloche_Open, () => new Cue().Notes(Bells, "g6 c7", 0.05, 0, 0.3).Puff(800, 2400, 0.35, 0, 0.35)
            .Notes(Harp, "c5 e5 g5 c6", 0.05, 0.1, 0.5, 0.8), 0.44);
        Add(list, Puzzle_Result_Show_Item, () => new Cue().Glide(440, 900, 0.1).Notes(Marimba, "g5", 0, 0.07), 0.34);
        Add(list, Puzzle_Result_ScoreReward_AddCount, () => new Cue().Notes(Bells, "e6", 0, 0, 0.35), 0.22);
        Add(
            list, Puzzle_Ticket_GradeUp,
            () => new Cue().Notes(Marimba, "c5 e5 a5 c6", 0.08).Puff(600, 2200, 0.5, 0.1, 0.25).Notes(Bells, "e6 a6", 0.1, 0.32, 0.4),
            0.46);

        // The helpers that one may call while playing.
        Add(list, PuzzleSkill_Roulette_Appear, () => new Cue().Puff(500, 1400, 0.25, 0, 0.3).Notes(Wood, "c5 e5 g5", 0.06), 0.34);
        Add(list, PuzzleSkill_Roulette_Progress, () => new Cue().Notes(Wood, "e6", 0, strength: 0.5), 0.2);
        Add(list, PuzzleSkill_Roulette_Result_Low, () => new Cue().Notes(Marimba, "c5 g5", 0.08), 0.36);
        Add(
            list, PuzzleSkill_Roulette_Result_High,
            () => new Cue().Notes(Marimba, "c5 g5 c6", 0.08).Notes(Bells, "e6 g6", 0.08, 0.22, 0.4), 0.44);
        Add(list, PuzzleSkill_Roulette_Select_Piece, () => new Cue().Notes(Wood, "a5", 0).Notes(Box, "a5", 0, 0, 0.3), 0.28);
        Add(list, PuzzleSkill_Roulette_Change_Piece, () => new Cue().Glide(900, 450, 0.08, 0, 0.4).Glide(450, 1000, 0.1, 0.08, 0.4), 0.34);
        Add(
            list, PuzzleSkill_Undo_TimeMachine,
            () => new Cue().Notes(Box, "c6 a5 g5 e5 d5 c5", 0.07, 0, 0.4).Puff(1800, 500, 0.45, 0, 0.25), 0.36);
        Add(list, PuzzleSkill_Undo_Cancel, () => new Cue().Notes(Wood, "f5 c5", 0.06), 0.3);
        Add(list, PuzzleSkill_Undo_Confirm, () => new Cue().Notes(Wood, "g5", 0).Notes(Marimba, "g5", 0, 0, 0.4), 0.32);
        Add(list, PuzzleSkill_AdjacentExchange_Select, () => new Cue().Notes(Wood, "e5 g5", 0.05), 0.28);
        Add(list, PuzzleSkill_AdjacentExchange_Confirm, () => new Cue().Glide(500, 800, 0.08).Glide(800, 500, 0.08, 0.05), 0.34);
    }

    void Add(ContentList list, uint id, Func<Cue> make, double level, [CallerLineNumber] int line = 0)
    {
        // The list belongs to whoever made this object; ids are only appended here. Add doesn't
        // look for duplicates, Series does that before it calls.
        resident.Add(id);
        Effects.Declare(list, id, make, level, room: 0.2, line: line);
    }

    void Series(ContentList list, int[] ids, Func<int, Cue> make, double level)
    {
        // Some steps share a sound with one before them, or with another series.
        for (var step = 0; step < ids.Length; step++)
        {
            // The recipe may run after the loop has moved on, so it needs its own copy of the
            // step. With step itself it would see the value that the loop ended on.
            var (id, note) = ((uint)ids[step], step);
            // The first declaration wins, and a skipped step still counts. With ids 7, 7, 9 the
            // first step declares 7, the second adds nothing, and 9 gets the recipe of step 2, not
            // of step 1.
            if (list.Find(Effects.PathOf(id)) is null)
                Add(list, id, () => make(note), level);
        }
    }
}
