/*
 * Gives names to the numbers by which effects are loaded and played. EffectManager builds the
 * asset path from the number and uses it as the key of its pool, so a value here must be the
 * number of an existing asset and can't be chosen freely. An effect has to be preloaded under its
 * number first, or EffectManager's own PlayOneShot throws. Being constants, the values are
 * compiled into the code that uses them, so a changed number takes effect there only after a
 * rebuild.
 */
namespace Mewkin2;

/// <summary>The numbers of the effects that the code plays by name. Content may ask for others too.</summary>
public static class EffectId
{
    /// <summary>
    /// CreateAssetPath pads to eight digits, so 1 is loaded from effect/ef_00000001.
    /// </summary>
    public const int MewkinWarp = 1;
    public const int ShopCoin = 2;
    public const int ItemBoxEffect = 15;
    public const int ItemBoxTapEffect = 16;
    public const int ItemInventoryEffect = 17;
    /// <summary>
    /// The lines aren't sorted by number: 35 stands before 26 and 34. Look through the whole list
    /// before adding one, because two names with the same number would share one asset and one pool
    /// entry.
    /// </summary>
    public const int UnlockEffect = 35;
    public const int FarmlandCollectable = 26;
    public const int MissionOpenPopupEffect = 34;
    public const int RecruitBurstBalloon = 42;
    public const int RecruitLastBurstBalloon = 45;
    public const int CollectExpAppear = 80;
    public const int PlaceMewkinSlot = 102;

    public const int PlaceMewkinSlot_Skill = 103;

    public const int PlacementMewkin_Facility_Assignable_S = 125;
    public const int PlacementMewkin_Facility_Assignable_M = 126;
    public const int PlacementMewkin_Facility_Assignable_PointerHover_M = 127;
    public const int PlacementMewkin_Facility_Assignable_PointerHover_L = 128;
    public const int PlacementMewkin_Facility_SkillEffective_S = 129;
    public const int PlacementMewkin_Facility_SkillEffective_M = 130;
    public const int PlacementMewkin_Mewkin_SkillEffective = 131;
    public const int PlacementMewkin_SkillEffective_Eye = 134;
    public const int PlacementMewkin_SlotFull = 136;
    public const int PlacementMewkin_Facility_PlacedReaction_M = 139;
    public const int PlacementMewkin_Facility_PlacedReaction_L = 140;

    public const int Puzzle_PieceDelete = 143;
    public const int Puzzle_Start = 150;
    public const int Puzzle_Clear = 151;
    public const int Puzzle_Finish = 249;
    /// <summary>
    /// The four ratings run without a gap from 153 to 156, S to LL.
    /// </summary>
    public const int Puzzle_LinkRating_S = 153;
    public const int Puzzle_LinkRating_M = 154;
    public const int Puzzle_LinkRating_L = 155;
    public const int Puzzle_LinkRating_LL = 156;
    public const int Puzzle_SweepDelete = 158;
    public const int Puzzle_Skill_ChangePiece = 159;

    public const int PlacementMewkin_Skill = 161;

    public const int Puzzle_Skill_PieceMoveStart = 162;
    public const int Puzzle_Skill_PieceMoveTrail = 163;
    public const int Puzzle_Skill_PieceMoveEnd = 164;
    public const int Puzzle_Skill_PieceExchange = 165;
    public const int Puzzle_Skill_PieceDelete = 166;

    public const int PlacementMewkin_UIMewkin_Skill = 167;

    public const int Puzzle_Result_ScoreBonusItem = 172;
    public const int Puzzle_Skill_PieceMassFrame = 169;
    public const int Puzzle_Skill_MewkinRoundEffect = 173;
    public const int Puzzle_Skill_Artist_BrushTrail = 174;
    public const int Puzzle_Skill_Artist_PieceSelect = 175;
    public const int Puzzle_Skill_Artist_PieceDelete = 176;
    public const int Puzzle_Skill_Artist_Frame = 177;
    public const int Puzzle_CreateItem_Background_Multi = 186;
    /// <summary>
    /// SS lies apart from its sizes. S to Max are 187 to 190, but one below S is 186, the Multi
    /// background, so a size can't be reached by counting down.
    /// </summary>
    public const int Puzzle_CreateItem_Background_SS = 255;
    public const int Puzzle_CreateItem_Background_S = 187;
    public const int Puzzle_CreateItem_Background_M = 188;
    public const int Puzzle_CreateItem_Background_L = 189;
    public const int Puzzle_CreateItem_Background_Max = 190;
    public const int Puzzle_Chance_Piece = 200;
    public const int Puzzle_Mission_Chance = 201;
    public const int Puzzle_Mission_Chance_Create = 202;
    public const int Puzzle_CreateItem_Background_Gold = 196;
    /// <summary>
    /// The plain name is followed by Lv2 to Lv5 at 245 to 248. Counting up from 241 would go wrong:
    /// 242 is the Twinkle background and 244 belongs to the coin piece.
    /// </summary>
    public const int Puzzle_CreateCoin = 241;
    public const int Puzzle_CreateItem_Background_Twinkle = 242;
    public const int Puzzle_CoinPieceDelete = 244;
    public const int Puzzle_CreateCoin_Lv2 = 245;
    public const int Puzzle_CreateCoin_Lv3 = 246;
    public const int Puzzle_CreateCoin_Lv4 = 247;
    public const int Puzzle_CreateCoin_Lv5 = 248;
    public const int Puzzle_Start_MainPiece = 251;
    public const int Puzzle_CreateItem_StartPiece = 256;
    /// <summary>
    /// Level n is 256 + n, for levels 1 to 5. Level 0 would give 256, the StartPiece effect, and
    /// level 6 would give 262, which has no name here.
    /// </summary>
    public const int Puzzle_CreateItem_DeletePiece_Lv1 = 257;
    public const int Puzzle_CreateItem_DeletePiece_Lv2 = 258;
    public const int Puzzle_CreateItem_DeletePiece_Lv3 = 259;
    public const int Puzzle_CreateItem_DeletePiece_Lv4 = 260;
    public const int Puzzle_CreateItem_DeletePiece_Lv5 = 261;
    public const int Puzzle_CreateItem_DeleteOnly = 311;
    public const int Puzzle_CreateItem_Header_S = 263;
    public const int Puzzle_CreateItem_Header_L = 264;
    public const int Puzzle_CreateItem_Trail = 265;
    /// <summary>
    /// These levels lie apart from the plain trail, 265, and there are six of them: level n is 304
    /// + n. Level 0 would give Puzzle_Last_Reward_Effect_Lv5 and level 7 would give
    /// Puzzle_CreateItem_DeleteOnly.
    /// </summary>
    public const int Puzzle_CreateItem_Trail_Lv1 = 305;
    public const int Puzzle_CreateItem_Trail_Lv2 = 306;
    public const int Puzzle_CreateItem_Trail_Lv3 = 307;
    public const int Puzzle_CreateItem_Trail_Lv4 = 308;
    public const int Puzzle_CreateItem_Trail_Lv5 = 309;
    public const int Puzzle_CreateItem_Trail_Lv6 = 310;
    public const int Puzzle_CreateItem_HeaderIcon_S = 266;
    public const int Puzzle_CreateItem_HeaderIcon_L = 267;
    /// <summary>
    /// UIPuzzleRatingConversion enters this one number for all five of its levels.
    /// </summary>
    public const int Puzzle_Rating_Conversion_S = 270;
    /// <summary>
    /// Lv1 to Lv4 are 191 to 194, but Lv5 is 269, so pick these by name or from a table and don't
    /// add the level to a base.
    /// </summary>
    public const int Puzzle_Piece_Link_Appeal_Lv1 = 191;
    public const int Puzzle_Piece_Link_Appeal_Lv2 = 192;
    public const int Puzzle_Piece_Link_Appeal_Lv3 = 193;
    public const int Puzzle_Piece_Link_Appeal_Lv4 = 194;
    public const int Puzzle_Piece_Link_Appeal_Lv5 = 269;
    public const int Puzzle_Feeling_of_Running = 298;
    /// <summary>
    /// Starts at Lv3. Lv3 and Lv4 are 275 and 276, while the next number, 277, is
    /// Puzzle_Item_Come_From_Outside; Lv5 is 304.
    /// </summary>
    public const int Puzzle_Last_Reward_Effect_Lv3 = 275;
    public const int Puzzle_Last_Reward_Effect_Lv4 = 276;
    public const int Puzzle_Last_Reward_Effect_Lv5 = 304;
    public const int Puzzle_BG_Scroll_Effect_Lv3 = 278;
    /// <summary>
    /// The Silver, Gold and Rainbow forms exist for Lv3 alone and lie at 313 to 315, away from the
    /// plain levels at 278 to 280.
    /// </summary>
    public const int Puzzle_BG_Scroll_Effect_Lv3_Silver = 313;
    public const int Puzzle_BG_Scroll_Effect_Lv3_Gold = 314;
    public const int Puzzle_BG_Scroll_Effect_Lv3_Rainbow = 315;
    public const int Puzzle_BG_Scroll_Effect_Lv4 = 279;
    public const int Puzzle_BG_Scroll_Effect_Lv5 = 280;
    public const int Puzzle_Board_Edge_Small = 296;
    /// <summary>
    /// Not between its neighbours in number: Small is 296 and Big 297, so the sizes can't be
    /// ordered by their values.
    /// </summary>
    public const int Puzzle_Board_Edge_Middle = 312;
    public const int Puzzle_Board_Edge_Big = 297;
    public const int Puzzle_Item_Come_From_Outside = 277;
    /// <summary>
    /// Three runs of five adjoin: Puzzle_Add_Reward is 281 to 285, Finish_Far 286 to 290 and
    /// Finish_Near 291 to 295. A level above 5 added to a base would quietly name an effect of the
    /// next run: 280 + 6 is 286, Finish_Far_Lv1.
    /// </summary>
    public const int Puzzle_Add_Reward_Finish_Near_Lv1 = 291;
    public const int Puzzle_Add_Reward_Finish_Near_Lv2 = 292;
    public const int Puzzle_Add_Reward_Finish_Near_Lv3 = 293;
    public const int Puzzle_Add_Reward_Finish_Near_Lv4 = 294;
    public const int Puzzle_Add_Reward_Finish_Near_Lv5 = 295;
    public const int Puzzle_Add_Reward_Finish_Far_Lv1 = 286;
    public const int Puzzle_Add_Reward_Finish_Far_Lv2 = 287;
    public const int Puzzle_Add_Reward_Finish_Far_Lv3 = 288;
    public const int Puzzle_Add_Reward_Finish_Far_Lv4 = 289;
    public const int Puzzle_Add_Reward_Finish_Far_Lv5 = 290;
    public const int Puzzle_Add_Reward_Lv1 = 281;
    public const int Puzzle_Add_Reward_Lv2 = 282;
    public const int Puzzle_Add_Reward_Lv3 = 283;
    public const int Puzzle_Add_Reward_Lv4 = 284;
    public const int Puzzle_Add_Reward_Lv5 = 285;
    /// <summary>
    /// Level n is 298 + n, up to 303 for Lv5. Both ends touch other effects: 298 is
    /// Puzzle_Feeling_of_Running and 304 is Puzzle_Last_Reward_Effect_Lv5.
    /// </summary>
    public const int Puzzle_DeleteCount_Lv1 = 299;
    public const int Puzzle_DeleteCount_Lv2 = 300;
    public const int Puzzle_DeleteCount_Lv3 = 301;
    public const int Puzzle_DeleteCount_Lv4 = 302;
    public const int Puzzle_DeleteCount_Lv5 = 303;
    public const int Puzzle_Exchange_BGGlow = 330;
    public const int Puzzle_Exchange_Piece_Back = 335;
    public const int Puzzle_Exchange_Piece_Front = 331;
    public const int Puzzle_Exchange_Piece_Trail = 350;
    /// <summary>
    /// UIPuzzleRoulette starts this before the wheel spins and stops it just before the result
    /// number appears.
    /// </summary>
    public const int Puzzle_Roulette_FocusLines = 338;
    public const int Puzzle_Roulette_Piece_Spotlight = 341;
    public const int Puzzle_Roulette_Piece_Change = 342;
    /// <summary>
    /// UIPuzzleRoulette plays this one for every field but the last, which gets
    /// Puzzle_Roulette_Result_High.
    /// </summary>
    public const int Puzzle_Roulette_Result_Low = 336;
    public const int Puzzle_Roulette_Result_High = 337;
    public const int Puzzle_Undo_Background = 345;
    public const int Puzzle_Undo_Piece_Idle = 346;
    public const int Puzzle_Undo_Piece_Confirm_Back = 347;
    public const int Puzzle_Undo_Piece_Confirm_Front = 348;
    public const int Puzzle_Undo_Piece_Confirm_Frame = 351;
    public const int Puzzle_Undo_Piece_Confirm_Diffuse = 352;
    public const int Puzzle_PieceDelete_Star = 334;
    public const int Puzzle_PieceDelete_Crab = 329;
    public const int Puzzle_PieceDelete_Mole = 339;
    public const int Puzzle_PieceDelete_Leaf = 340;
    public const int Puzzle_MainPiece_Connect = 332;
    public const int Puzzle_MainPiece_ConnectAll = 333;
    public const int Puzzle_MainPiece_ConnectAll_Idle = 353;

    public const int Lottery_Exec_Stand = 204;
    public const int Lottery_Ball_Special = 205;
    public const int Lottery_Ball_First = 206;
    public const int Lottery_Exec_Result_BG = 207;
    /// <summary>
    /// Doesn't follow Lottery_Ball_First: 206 + 1 is Lottery_Exec_Result_BG.
    /// </summary>
    public const int Lottery_Ball_Second = 212;

    /// <summary>
    /// The reactions aren't in order of value either: Bad is 214, Normal 209 and Good 210, so
    /// comparing the numbers says nothing about which is better.
    /// </summary>
    public const int Present_Reaction_Bad = 214;
    public const int Present_Reaction_Normal = 209;
    public const int Present_Reaction_Good = 210;
    public const int Present_Heart_Trail_L = 211;
    public const int Present_Heart_Trail_S = 216;
    public const int Present_Heart_Full = 213;

    public const int Lottery_Exec_Instructions = 215;

    public const int Reserve_Add = 250;
    public const int Reserve_Add_BackGround = 361;
    public const int Reserve_Add_GradeMax = 362;

    public const int LoginBonus_Stamp_Start = 363;

    public const int Sleeping = 271;
    public const int FacilityDecoStock = 317;
    public const int DecoBuild = 22;
    public const int FacilityComplete = 141;
    public const int FacilityBuild = 23;

    /// <summary>
    /// The map effects, 501 to 503, are the highest numbers here; the others end at 363.
    /// </summary>
    public const int MapView_TapAreaObject = 501;
    public const int MapView_UnlockAreaObject = 502;
    public const int MapView_TapOcean = 503;

    public const int RepairMission_Clear = 343;
    public const int RepairMission_Complete = 344;

    public const int Mission_Clear_Stamp = 359;
    public const int Mission_DailyComplete_Stamp = 360;
}
