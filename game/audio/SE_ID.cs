namespace Mewkin2;

/// <summary>The numbers of the sound effects that code plays by name.</summary>
public static class SE_ID
{
    public const int
        UI_ApplyDown = 1, UI_Cancel = 2, UI_Error = 3, UI_TabSwitching = 4, UI_ReceivingRewardOpenDialog = 5, UI_PopOver = 6, UI_GetCoin = 7,
        UI_GetExp = 8, UI_ApplyMore = 9, UI_GaugeUp = 10, UI_Register = 11, UI_RaiseAndLower = 12, UI_ApplyClick = 13, UI_ArrowClick = 14,
        UI_ValueSlider = 15, UI_FacilityTap = 16, UI_TalkTap = 17, UI_BuyGemOpenDialog = 29, UI_DefaultOpenDialog = 20, UI_DefaultMessage = 21,
        UI_TitleStartTap = 22, UI_FacilityCreateReserveItem = 23, UI_TipsChange = 27, UI_LargeRockBreakPopup = 28, Collect_Exp = 33,
        JINGLE_LevelUpLogo = 6000, JINGLE_LevelUpWindow = 6001, JINGLE_LevelUpIcon = 6002, SE_LevelUpIcon = 6004, SE_LevelUpSwitchPopup = 60008060,
        UI_FacilityBuildComplete = 9004, UI_CompletedCollectingMaterial = 9016, UI_Stamp = 13000, UI_ScreenRotationButton = 14000,
        UI_ShowCloud = 14001, UI_MoveItemBox = 14002, UI_ShowItemBox = 14003, UI_ShowCollectItem = 14004, UI_ItemMoveToInventory = 14005,
        UI_TalkBaseUp = 17000, UI_TalkBaseDown = 17001, UI_ProductionBeginDrag = 21000, UI_ItemGiving = 21001, UI_CoinCountUp = 21003, UI_ItemInventory_Move = 22002,
        UI_MultipleEditInventory_Move = 14000, UI_Item_CheckMark = 21008, UI_OpenTreasureRewardDialog = 60008061, UI_Message_Text = 22023,
        UI_FacilityDecoEdit_Apply = 15000, UI_ItemInfo_Open = 9022, Field_Facility_IN = 20100008, Field_Deco_Tap = 20100009,
        Change_Model_SE_ID = 600080500, UI_Item_Pop = 20019001, UI_Consume_Ruby = 19, UI_FacilityDecoEdit_Stock = 9010,
        RECRUIT_Ballonn_PopSound = 16000, RECRUIT_Ballonn_PopSound_LAST = 20000039, UI_Popup = 20000, UI_Popup_Achievement = 20001,
        UI_StartTalkFade = 20003, Effect_Mission_Order = 20004, Effect_Mission_Achievement = 20005, RepairMission_Clear = 30,
        DailyMission_Cleared_Move = 22013, DailyMission_Complete = 13001, Welcome_ClapHands_01 = 20041000, Welcome_ClapHands_02 = 20041001,
        Scene_Warp = 10000000, Scene_Building = 10004000, Facility_WoodDoor = 20000009, Facility_AutomaticDoor = 20000010,
        Facility_SlidingDoor = 20000011, Facility_GlassDoor = 20000028, Facility_NoBellWoodDoor = 20000036, Facility_WoodFenne = 20006007,
        Facility_TapRecipe = 22020, Facility_BuildingCompleteEffect = 6014, TrophyFall = 20100011,
        OCEANMAP_TAP_ISLAND = 22010, OCEANMAP_TAP_WATER_SURFACE = 22011,
        OCEANMAP_OPEN_LOCK = 22032, OCEANMAP_OPEN_TAP_AREA = 22033, OCEANMAP_MOVE_SHIP = 22034, OCEANMAP_CLEAR = 22012, Falm_Collect = 20001004,
        Placement_Mewkin_Pick_Girl = 70000001, Placement_Mewkin_Pick_Boy = 70000002, Placement_Mewkin_PlaceDrop_Girl = 20000031,
        Placement_Mewkin_PlaceDrop_Boy = 20000032, Placement_Mewkin_Placed = 70000003, Placement_Mewkin_Remove = 70000004,
        Puzzle_Piece_Select = 80000001, Puzzle_Piece_Delete = 80000002, Puzzle_Result_ScoreBonus = 80000003,
        Puzzle_Result_ScoreBonus_Value = 80000004, Puzzle_Result_Cloche_Advent = 80000005, Puzzle_Result_Cloche_Open = 80000006,
        Puzzle_Start_Button = 80000007, Puzzle_Result_Show_Item = 80000012, Puzzle_Clear = 80000021, Puzzle_MoveToHeader_Item = 80000024,
        Puzzle_Curtain_Close = 80000049, Puzzle_Curtain_Open = 80000050, Puzzle_Start_MainPieceAppeal = 80000051, Puzzle_Mewderful = 80000052,
        Puzzle_ProblemStart_Mission = 80000053, Puzzle_ProblemStart_Clear = 80000054, Puzzle_ProblemStart_Reward = 80000055,
        Puzzle_Problem_Failure = 80000056, Puzzle_Result_Entry = 80000057, Puzzle_Ticket_GradeUp = 19004,
        Puzzle_Result_ScoreReward_AddCount = 80000069, Puzzle_Piece_MainConnect = 80000070, Puzzle_Piece_MainAllConnect = 80000071,
        PuzzleSkill_Roulette_Appear = 80000058, PuzzleSkill_Roulette_Progress = 80000059, PuzzleSkill_Roulette_Result_Low = 80000060,
        PuzzleSkill_Roulette_Result_High = 80000063, PuzzleSkill_Roulette_Select_Piece = 80000061, PuzzleSkill_Roulette_Change_Piece = 80000062,
        PuzzleSkill_Undo_TimeMachine = 80000064, PuzzleSkill_Undo_Cancel = 80000065, PuzzleSkill_Undo_Confirm = 80000066,
        PuzzleSkill_AdjacentExchange_Select = 80000067, PuzzleSkill_AdjacentExchange_Confirm = 80000068, Store_Open = 21005,
        Store_ItemSelect = 21010, Store_RewardTicket = 20019009, Store_RewardTicket_In = 40000001, Store_RewardCoin = 21002,
        Store_RewardToken = 6003, Tutorial_Open_DecoWasteland = 20100009, LoginBonus_Show = 31, LoginBonus_ShowItem = 21007,
        Collection_Achievement_Low = 20019011, Collection_Achievement_High = 20019012, Lottery_Handle = 80001000, Lottery_Ball = 80001003, Lottery_Balls = 80001004, Lottery_Roll = 80001005, Lottery_Heart = 80001006;

    /// <summary>The ways in which Mewkins mew, besides those of a tap.</summary>
    public static readonly int[]
        Mews_Girl = [Placement_Mewkin_Pick_Girl, 70000011, 70000012, 70000013, 70000014],
        Mews_Boy = [Placement_Mewkin_Pick_Boy, 70000021, 70000022, 70000023, 70000024];

    // One step or grade of the puzzle each.
    public static readonly int[]
        Puzzle_Piece_Delete_Combos = [80000002, 80000013, 80000014, 80000015, 80000016, 80000017, 80000018, 80000019, 80000020],
        Puzzle_Piece_Delete_Scale = [80000022, 80000027, 80000038],
        Puzzle_Rating = [80000036, 80000036, 80000023, 80000028, 80000039],
        Puzzle_MoveToHeader_Item_Lv4 = [80000029, 80000030, 80000031, 80000032, 80000033, 80000034, 80000035],
        Puzzle_MoveToHeader_Item_Lv5 = [80000040, 80000041, 80000042, 80000043, 80000044, 80000045, 80000046],
        Puzzle_MoveToHeader_Finish = [80000025, 80000025, 80000025, 80000036, 80000047],
        Puzzle_Finish_Anim = [80000026, 80000037, 80000048],
        Lottery_Turn = [80001001, 80001002], Lottery_Cheers = [80001007, 80001008, 80001009];
}
