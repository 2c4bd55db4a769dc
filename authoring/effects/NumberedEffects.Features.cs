/*
 * Decides which effect each feature's number gets, and in what size, colours and fullness.
 * Features joins the lists into one sequence of numbers and factories, and Declare walks it,
 * giving number 7 the name effect/ef_00000007. A template is built only when its factory runs, and
 * then passes through PieceEffects.Checked, so a bad argument in an entry shows up there and not
 * while the lists are joined. The name comes from the number alone, so a number belongs in one
 * list only and must not repeat one that Declare adds itself, such as 29 or 374.
 */
using Authoring.Screens;
using static Authoring.Effects.FeatureEffects;
using static Authoring.Effects.SharedEffects;

namespace Authoring.Effects;

sealed partial class NumberedEffects
{
    /// <summary>A piece of the puzzle, and the board that holds them.</summary>
    const float Piece = 120, Board = BoardScreen.BoardSize / 7;

    /// <summary>Of the lottery; its light is some balls wide.</summary>
    const float Ball = 0.22f;

    /// <summary>
    /// Colours by level, counted from 0: a run of three goes Blue, Green, Pink, and a run of five
    /// ends in Gold. Gold stands twice because the longest run, the six trails from
    /// Puzzle_CreateItem_Trail_Lv1, reads index 5 as well. A longer run needs more entries here
    /// first; without them the index throws, and only when that level's template is built. The
    /// entries come from FeatureEffects and use no static field of this class, so the order in
    /// which the partial class initialises its fields doesn't matter.
    /// </summary>
    static readonly Color[][] ByLevel = [Blue, Green, Pink, Violet, Gold, Gold];

    /// <summary>
    /// Collects the lists into one finished sequence on each call; this creates delegates, but no
    /// template. A new list must be spread in here, or Declare won't see it. Spare is joined like
    /// the rest, so its effects are declared too. Signs supplies every number in Feelings, and 400,
    /// which Resident names as well: dropping one there would leave the resident set naming an
    /// effect that these lists no longer supply. Declare sends the entries through a single Add
    /// call in a loop, so they carry that call's line number and not their own.
    /// </summary>
    static IEnumerable<(int Id, Func<Template> Make)> Features()
        => [.. Signs(), .. Field(), .. Screens(), .. Puzzle(), .. PuzzleLevels(), .. Lottery(), .. Spare()];

    /// <summary>What Mewkins feel.</summary>
    static (int, Func<Template>)[] Signs() =>
    [
        (7, () => Sign(1, "question")),
        (8, () => Sign(1, "anger")),
        (9, () => Sign(1, "drop")),
        (10, () => Sign(1, "flower")),
        (11, () => Hearts(1)),
        (12, () => Sign(1, "surprise")),
        (46, () => Music(1)),
        (52, () => Sign(1, "gloom")),
        (56, () => Sign(0.8f, "drop")),
        (63, () => Sign(1.2f, "drop")),
        (71, () => Leaves(0.6f)),
        (77, () => Sparkle(1)),
        (78, () => Sign(1, "idea")),
        (93, () => Sign(1, "star")),
        (95, () => LevelUp(0.8f)),
        (137, () => Sign(1, "note-paper")),
        (138, () => Sign(1, "star-green")),
        (400, () => Hearts(0.8f)),
    ];

    /// <summary>
    /// Sizes here are mostly in field units, where a Mewkin is 1 high; entries for the screen take
    /// a share of Screen instead, as Screen * 0.6 gives 102. Here keeps size 1 and varies the
    /// width, which spreads the ring and adds glints without enlarging them: 1.8 gives a ring of
    /// 2.2 * 1.8 = 3.96 and a rate of 6 * 1.8 = 10.8, while 0.6 gives 1.32 and 3.6. The hover entry
    /// for M keeps the 2.2 of Assignable_M, so only the colour changes under the pointer; change
    /// both widths together.
    /// </summary>
    static (int, Func<Template>)[] Field() =>
    [
        (EffectId.RecruitBurstBalloon, () => Burst(1, Party, 9, "dot")),
        (EffectId.RecruitLastBurstBalloon, () => Confetti(1)),
        (EffectId.PlaceMewkinSlot, () => Here(1, Gold, 0.6f)),
        (EffectId.PlaceMewkinSlot_Skill, () => Here(1, Pink, 0.6f)),
        (EffectId.PlacementMewkin_Facility_Assignable_S, () => Here(1, Blue, 1.8f)),
        (EffectId.PlacementMewkin_Facility_Assignable_M, () => Here(1, Blue, 2.2f)),
        (EffectId.PlacementMewkin_Facility_Assignable_PointerHover_M, () => Here(1, Gold, 2.2f)),
        (EffectId.PlacementMewkin_Facility_Assignable_PointerHover_L, () => Here(1, Gold, 2.7f)),
        (EffectId.PlacementMewkin_Facility_SkillEffective_S, () => Here(1, Pink, 1.8f)),
        (EffectId.PlacementMewkin_Facility_SkillEffective_M, () => Here(1, Pink, 2.2f)),
        (EffectId.PlacementMewkin_Mewkin_SkillEffective, () => Here(1, Pink, 0.6f)),
        (EffectId.PlacementMewkin_SkillEffective_Eye, () => Burst(0.4f, Gold, 4, "twinkle")),
        (EffectId.PlacementMewkin_SlotFull, () => Behind(Screen * 0.6f, Green, 2)),
        (EffectId.PlacementMewkin_Facility_PlacedReaction_M, () => Burst(1.8f, Gold, 10, "star")),
        (EffectId.PlacementMewkin_Facility_PlacedReaction_L, () => Burst(2.4f, Gold, 14, "star")),
        (EffectId.PlacementMewkin_Skill, () => Sparkle(1.2f)),
        (EffectId.PlacementMewkin_UIMewkin_Skill, () => Behind(Screen * 0.8f, Pink, 2)),
        (141, () => LevelUp(Screen)),
        (243, () => Burst(1, Gold, 8, "star")),
        (EffectId.FacilityDecoStock, () => Trail(Screen * 0.8f, Gold, "twinkle")),
        (EffectId.MapView_UnlockAreaObject, () => LevelUp(1.6f)),
        (WastelandRemovalDirection.CompleteEffectId, () => Burst(Screen, Gold, 10, "star", "twinkle")),
        (511, () => Burst(1, Green, 8, "leaf")),
    ];

    /// <summary>
    /// Sizes are shares of Screen, which is 170, so 0.4 gives 68 and 0.8 gives 136; number 43 is
    /// the exception, with a size of 1 in field units. The count in a Burst is the total and not a
    /// count for each name: 14 with star and twinkle is one burst of 14 that draws on both sprites.
    /// The order of the names matters, since the first alone decides whether the pieces take the
    /// palette: petal before star, or star before dot, leaves the Pink palette to the ring.
    /// </summary>
    static (int, Func<Template>)[] Screens() =>
    [
        (EffectId.ItemBoxTapEffect, () => Burst(Screen, Gold, 10, "star")),
        (EffectId.ItemInventoryEffect, () => Burst(Screen * 0.5f, Gold, 6, "twinkle")),
        (21, () => Burst(Screen, Gold, 14, "star", "twinkle")),
        (EffectId.MissionOpenPopupEffect, () => Glory(Screen)),
        (43, () => Burst(1, Gold, 7, "twinkle")),
        (57, () => Trail(Screen * 0.6f, Gold, "twinkle")),
        (58, () => Burst(Screen * 0.5f, Blue, 6, "dot")),
        (EffectId.Reserve_Add, () => Burst(Screen * 0.8f, Green, 10, "star-green")),
        (EffectId.Reserve_Add_BackGround, () => LevelUp(Screen)),
        (EffectId.Reserve_Add_GradeMax, () => Shower(Screen)),
        (EffectId.LoginBonus_Stamp_Start, () => Burst(Screen, Pink, 12, "petal", "star")),
        (319, () => LevelUp(Screen)),
        (320, () => Burst(Screen * 0.4f, Gold, 6, "twinkle")),
        (EffectId.RepairMission_Clear, () => Burst(Screen, Green, 12, "star-green")),
        (EffectId.RepairMission_Complete, () => Confetti(Screen)),
        (EffectId.Mission_Clear_Stamp, () => Burst(Screen, Pink, 12, "star", "dot")),
        (EffectId.Mission_DailyComplete_Stamp, () => Confetti(Screen)),
    ];

    /// <summary>
    /// The lights behind the balls are scaled by Ball, and their last argument ranks them: worth 5
    /// gives a glow of 2.1 + 1.25 = 3.35 with rays at a rate of 6.5, and worth 4 gives 3.1 and 5.5.
    /// Lottery_Ball_Second, in Spare, follows with worth 2, so a change to one rank should keep the
    /// three in order. The stand and the instructions use field sizes, and the result's background
    /// uses Screen.
    /// </summary>
    static (int, Func<Template>)[] Lottery() =>
    [
        (EffectId.Lottery_Exec_Stand, () => Here(1, Gold, 1.2f)),
        (EffectId.Lottery_Ball_Special, () => Behind(Ball, Party, 5)),
        (EffectId.Lottery_Ball_First, () => Behind(Ball, Gold, 4)),
        (EffectId.Lottery_Exec_Result_BG, () => Glory(Screen)),
        (EffectId.Lottery_Exec_Instructions, () => Sparkle(0.8f)),
    ];

    /// <summary>
    /// Unprefixed Burst, Trail and Behind come from FeatureEffects, and PieceEffects has its own
    /// methods of those names. The prefix must stay: Burst(Piece, Gold, 5) without it still
    /// compiles, but has no piece names, so reading pieces[0] throws once the template is built.
    /// Frames measure their sides in multiples of their size, so 7 by 7 at Board, a seventh of the
    /// board, goes round the whole board. The item backgrounds rise by worth from 0 for SS to 5 for
    /// Max, which takes the rays in a Flash from 4 to 14. Only the sweep's Rush ends by itself; the
    /// others loop.
    /// </summary>
    static (int, Func<Template>)[] Puzzle() =>
    [
        (EffectId.Puzzle_PieceDelete, () => Burst(Piece, Gold, 6, "dot")),
        (EffectId.Puzzle_PieceDelete_Star, () => Burst(Piece, Gold, 6, "star")),
        (EffectId.Puzzle_PieceDelete_Crab, () => Burst(Piece, Pink, 6, "dot")),
        (EffectId.Puzzle_PieceDelete_Mole, () => Burst(Piece, Violet, 6, "puff")),
        (EffectId.Puzzle_PieceDelete_Leaf, () => Burst(Piece, Green, 6, "leaf")),
        (EffectId.Puzzle_CoinPieceDelete, () => Burst(Piece, Gold, 6, "coin")),
        (TicketBetterBehind, () => Flash(Screen, Gold, 5)),
        (TicketBetter, () => Burst(Screen, Party, 16, "star", "twinkle")),
        (EffectId.Puzzle_Start, () => Petals(Screen)),
        (EffectId.Puzzle_Clear, () => Confetti(Screen)),
        (EffectId.Puzzle_Finish, () => Confetti(Screen * 1.2f)),
        (EffectId.Puzzle_SweepDelete, () => Rush(Screen, Blue, loop: false)),
        (EffectId.Puzzle_Skill_ChangePiece, () => Burst(Piece, Violet, 8, "twinkle")),
        (EffectId.Puzzle_Skill_PieceMoveStart, () => Burst(Piece, Blue, 5, "twinkle")),
        (EffectId.Puzzle_Skill_PieceMoveTrail, () => Trail(Piece, Blue, "twinkle")),
        (EffectId.Puzzle_Skill_PieceMoveEnd, () => Burst(Piece, Blue, 8, "dot")),
        (EffectId.Puzzle_Skill_PieceExchange, () => Burst(Piece, Violet, 8, "dot")),
        (EffectId.Puzzle_Skill_PieceDelete, () => Burst(Piece, Pink, 8, "star-pink")),
        (EffectId.Puzzle_Skill_PieceMassFrame, () => Frame(Piece, Pink, 1, 1)),
        (EffectId.Puzzle_Skill_Artist_PieceSelect, () => Frame(Piece, Party, 1, 1)),
        (EffectId.Puzzle_Skill_Artist_PieceDelete, () => Burst(Piece, Party, 10, "dot")),
        (EffectId.Puzzle_Skill_Artist_Frame, () => Frame(Board, Party, 7, 7)),
        (EffectId.Puzzle_Result_ScoreBonusItem, () => Flash(Piece, Gold, 2)),
        (EffectId.Puzzle_CreateItem_Background_Multi, () => Flash(Piece, Party, 3)),
        (EffectId.Puzzle_CreateItem_Background_SS, () => Flash(Piece, Blue, 0)),
        (EffectId.Puzzle_CreateItem_Background_S, () => Flash(Piece, Blue, 1)),
        (EffectId.Puzzle_CreateItem_Background_M, () => Flash(Piece, Green, 2)),
        (EffectId.Puzzle_CreateItem_Background_L, () => Flash(Piece, Pink, 3)),
        (EffectId.Puzzle_CreateItem_Background_Max, () => Flash(Piece, Gold, 5)),
        (EffectId.Puzzle_CreateItem_Background_Gold, () => Flash(Piece, Gold, 4)),
        (EffectId.Puzzle_CreateItem_Background_Twinkle, () => Sparkle(Piece)),
        (EffectId.Puzzle_Start_MainPiece, () => PieceEffects.Notice(Piece, Gold)),
        (EffectId.Puzzle_CreateItem_StartPiece, () => Burst(Piece, Gold, 6, "twinkle")),
        (EffectId.Puzzle_CreateItem_DeleteOnly, () => Burst(Piece, Silver, 5, "dot")),
        (EffectId.Puzzle_CreateItem_Header_S, () => Burst(Piece, Gold, 6, "twinkle")),
        (EffectId.Puzzle_CreateItem_Header_L, () => Burst(Piece * 1.4f, Gold, 10, "twinkle", "star")),
        (EffectId.Puzzle_CreateItem_HeaderIcon_S, () => Burst(Piece * 0.6f, Gold, 5, "twinkle")),
        (EffectId.Puzzle_CreateItem_HeaderIcon_L, () => Burst(Piece, Gold, 8, "star")),
        (EffectId.Puzzle_CreateItem_Trail, () => Trail(Piece, Gold, "twinkle")),
        (EffectId.Puzzle_Rating_Conversion_S, () => Burst(Piece, Silver, 8, "twinkle")),
        (EffectId.Puzzle_Feeling_of_Running, () => Rush(Screen, Silver)),
        (EffectId.Puzzle_BG_Scroll_Effect_Lv3_Silver, () => Rush(Screen, Silver)),
        (EffectId.Puzzle_BG_Scroll_Effect_Lv3_Gold, () => Rush(Screen, Gold)),
        (EffectId.Puzzle_BG_Scroll_Effect_Lv3_Rainbow, () => Rush(Screen, Party)),
        (EffectId.Puzzle_Board_Edge_Small, () => Frame(Board, Blue, 7, 7)),
        (EffectId.Puzzle_Board_Edge_Middle, () => Frame(Board, Pink, 7, 7)),
        (EffectId.Puzzle_Board_Edge_Big, () => Frame(Board, Gold, 7, 7)),
        (EffectId.Puzzle_Item_Come_From_Outside, () => PieceEffects.FromOutside(Piece)),
        (EffectId.Puzzle_Exchange_BGGlow, () => Behind(Screen, Violet, 1)),
        (EffectId.Puzzle_Exchange_Piece_Back, () => Flash(Piece, Violet, 1)),
        (EffectId.Puzzle_Exchange_Piece_Front, () => PieceEffects.Burst(Piece, Violet, 4, growth: 1.5f)),
        (EffectId.Puzzle_Exchange_Piece_Trail, () => Trail(Piece, Violet, "twinkle")),
        (EffectId.Puzzle_Roulette_FocusLines, () => Rush(Screen, Gold)),
        (EffectId.Puzzle_Roulette_Piece_Spotlight, () => Behind(Piece, Gold, 1)),
        (EffectId.Puzzle_Roulette_Piece_Change, () => PieceEffects.Burst(Piece, Gold, 5)),
        (EffectId.Puzzle_Roulette_Result_Low, () => Burst(Screen, Blue, 10, "star")),
        (EffectId.Puzzle_Roulette_Result_High, () => Confetti(Screen)),
        (ChosenPiece, () => Frame(Piece * 0.75f, Gold, 0.9f, 0.9f)),
        (EffectId.Puzzle_Undo_Background, () => PieceEffects.Rewinding(Screen)),
        (EffectId.Puzzle_Undo_Piece_Idle, () => PieceEffects.Remembered(Piece)),
        (EffectId.Puzzle_Undo_Piece_Confirm_Back, () => PieceEffects.Behind(Piece, Blue, 4)),
        (EffectId.Puzzle_Undo_Piece_Confirm_Front, () => PieceEffects.Notice(Piece, Blue)),
        (EffectId.Puzzle_Undo_Piece_Confirm_Frame, () => Flash(Piece * 1.2f, Blue, 1)),
        (EffectId.Puzzle_Undo_Piece_Confirm_Diffuse, () => Burst(Piece * 1.5f, Blue, 10, "dot")),
        (EffectId.Puzzle_MainPiece_Connect, () => PieceEffects.Notice(Piece, Gold)),
        (EffectId.Puzzle_MainPiece_ConnectAll, () => PieceEffects.Burst(Piece, Gold, 6, growth: 2.2f)),
        (EffectId.Puzzle_MainPiece_ConnectAll_Idle, () => PieceEffects.Idle(Piece * 0.8f)),
    ];

    /// <summary>Numbers that stand for levels, each fuller than the one before.</summary>
    static IEnumerable<(int, Func<Template>)> PuzzleLevels() =>
    [
        .. Levels(
            EffectId.Puzzle_LinkRating_S, 3,
            (colors, level) => Burst(Screen * (0.7f + 0.15f * level), colors, 6 + 4 * level, "star")),
        (EffectId.Puzzle_LinkRating_LL, () => PieceEffects.Praise(Screen * 1.15f, Violet, 18)),
        .. Levels(EffectId.Puzzle_CreateItem_DeletePiece_Lv1, 5, (colors, level) => Burst(Piece, colors, 5 + 2 * level, "dot")),
        .. Levels(EffectId.Puzzle_CreateItem_Trail_Lv1, 6, (colors, level) => PieceEffects.Trail(Piece * (0.7f + 0.1f * level), colors)),
        .. Levels(EffectId.Puzzle_Add_Reward_Lv1, 5, (colors, level) => Burst(Piece, colors, 6 + 3 * level, "star")),
        .. Levels(EffectId.Puzzle_Add_Reward_Finish_Near_Lv1, 5, (colors, level) => Burst(Piece, colors, 6 + 2 * level, "twinkle")),
        .. Levels(EffectId.Puzzle_Add_Reward_Finish_Far_Lv1, 5, (colors, level) => Burst(Piece * 1.6f, colors, 6 + 2 * level, "dot")),
        .. Levels(EffectId.Puzzle_DeleteCount_Lv1, 5, (colors, level) => Burst(Piece, colors, 4 + 2 * level, "twinkle")),
        .. Levels(EffectId.Puzzle_Piece_Link_Appeal_Lv1, 4, (colors, level) => Behind(Piece, colors, level)),
        (EffectId.Puzzle_Piece_Link_Appeal_Lv5, () => Behind(Piece, Gold, 4)),
        (EffectId.Puzzle_CreateCoin, () => Burst(Piece, Gold, 4, "coin")),
        (EffectId.Puzzle_Last_Reward_Effect_Lv3, () => Flash(Screen, Pink, 3)),
        (EffectId.Puzzle_Last_Reward_Effect_Lv4, () => Flash(Screen, Violet, 4)),
        (EffectId.Puzzle_Last_Reward_Effect_Lv5, () => Flash(Screen, Gold, 5)),
        .. Levels(EffectId.Puzzle_BG_Scroll_Effect_Lv3, 3, (colors, _) => Rush(Screen, colors)),
    ];

    /// <summary>
    /// Nothing plays these: the game has no presents for a Mewkin, no silver ball,
    /// no chances on the board and one grade of coins.
    /// </summary>
    static (int, Func<Template>)[] Spare() =>
    [
        (EffectId.ItemBoxEffect, () => Behind(Screen, Gold, 2)),
        (EffectId.Lottery_Ball_Second, () => Behind(Ball, Silver, 2)),
        (EffectId.Present_Reaction_Bad, () => Sign(1, "gloom")),
        (EffectId.Present_Reaction_Normal, () => Sign(1, "flower")),
        (EffectId.Present_Reaction_Good, () => Hearts(1.2f)),
        (EffectId.Present_Heart_Trail_L, () => Trail(Screen, Pink, "heart")),
        (EffectId.Present_Heart_Trail_S, () => Trail(Screen * 0.6f, Pink, "heart-pale")),
        (EffectId.Present_Heart_Full, () => Burst(Screen, Pink, 14, "heart", "heart-pale")),
        (EffectId.Puzzle_Skill_MewkinRoundEffect, () => Behind(Screen, Pink, 2)),
        (EffectId.Puzzle_Skill_Artist_BrushTrail, () => Trail(Piece, Party, "dot")),
        (EffectId.Puzzle_Chance_Piece, () => Behind(Piece, Gold, 2)),
        (EffectId.Puzzle_Mission_Chance, () => Behind(Piece, Green, 2)),
        (EffectId.Puzzle_Mission_Chance_Create, () => Burst(Piece, Green, 10, "star-green")),
        .. Levels(EffectId.Puzzle_CreateCoin_Lv2, 4, (_, level) => Burst(Piece, Gold, 7 + 3 * level, "coin")),
    ];

    /// <summary>
    /// Gives count consecutive numbers from first on, so the ids of a run must follow one another
    /// without a gap. Level starts at 0 even where the name says Lv1: for Puzzle_Add_Reward_Lv1 the
    /// first number gets Blue and 6 stars, the fifth Gold and 6 + 3 * 4 = 18. Some runs go on in a
    /// separate entry that has to match by hand: Puzzle_LinkRating_S covers levels 0 to 2, and LL
    /// continues as level 3 with Violet, 6 + 4 * 3 = 18 and 0.7 + 0.15 * 3 = 1.15. The palette is
    /// looked up when the factory runs, even if make ignores it, so count can't exceed ByLevel's
    /// length.
    /// </summary>
    static IEnumerable<(int, Func<Template>)> Levels(int first, int count, Func<Color[], int, Template> make)
        => Enumerable.Range(0, count).Select(level => (first + level, (Func<Template>)(() => make(ByLevel[level], level))));
}
