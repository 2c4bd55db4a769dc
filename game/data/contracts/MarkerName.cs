/*
 * Numbers the parts of the screens in two separate sets: MarkerName for single parts, and
 * ChildMarkerName for parts that recur in the cells of a list. The sets count independently, so
 * one number can stand in both for different things: 1001 is BuildingMenu_ScrollView in the first
 * and BuildingMenu_Button in the second. A stored number therefore has a meaning only together
 * with its enum, and a cast from one enum to the other compiles but points elsewhere. C# also
 * accepts two members with the same value, so whoever adds a member has to check that its number
 * is free.
 */
namespace Mewkin2;

/// <summary>What lessons can point at. Content keeps the numbers, so each name keeps its own; every screen has a range.</summary>
public enum MarkerName
{
    /// <summary>
    /// Zero is what default(MarkerName) and a field that was not set give, so it has to stay free
    /// of real parts; one numbered 0 couldn't be told from no choice at all.
    /// </summary>
    Undefined = 0, MainUI_Coin = 1, MainUI_Ruby = 2, MainUI_Level = 3, MainUI_Button_ViewMode = 4, MainUI_Button_MapViewMode = 5,
    /// <summary>
    /// The values are written out because a member without one takes the number before it plus 1.
    /// Put after MainUI_Button_Mission = 7 it would silently become 8 and coincide with
    /// MainUI_Button_ObjectiveMission. Gaps do no harm: 6, 13 and 18, for example, belong to no
    /// member.
    /// </summary>
    MainUI_Button_Mission = 7, MainUI_Button_ObjectiveMission = 8, MainUI_Button_PresentBox_Menu = 9, MainUI_Button_Menu = 10,
    MainUI_Button_CloseMenu = 11, MainUI_MenuWindow = 12, MainUI_Button_Carpenter = 14, MainUI_Button_Settings = 15, MainUI_Button_Inventory = 16,
    MainUI_Button_Adventure = 17, MainUI_Button_Friend = 19, MainUI_Button_Shop = 20, MainUI_Button_Gacha = 22, MainUI_Button_MewkinList = 23,
    /// <summary>
    /// A prefix doesn't tell the range: the Dialog_ and EditObject_ parts stand among the MainUI_
    /// ones below 1000, and EditObject_ is itself split over 28 to 32, 48 and 58.
    /// </summary>
    Dialog_Button_Yes = 24, Dialog_Button_No = 25, Dialog_Button_Ok = 26, MainUI_Button_Talk = 27, EditObject_Close = 28, EditObject_Dismantling = 29,
    EditObject_Remove = 30, EditObject_Rotation = 31, EditObject_Put = 32, MainUI_Operation = 33, MainUI_Button_News = 34, MainUI_Button_Camera = 35,
    MainUI_Button_Deco = 36, MainUI_Button_UserProfile = 37, Dialog_Button_Negative = 38, MainUI_CoinIcon = 41, MainUI_Button_Lottery = 42,
    MainUI_LevelIcon = 43, MainUI_SpecialItem = 44, MainUI_SpecialItemIcon = 45, MainUI_Button_EditPark_ID0 = 46, MainUI_Button_Recruit = 47,
    EditObject_Return = 48, MainUI_MewkinInfo_Detail = 49, MainUI_MewkinInfo_Talk = 50, MainUI_MewkinInfo_Watch = 51, MainUI_Button_BuildingMenu = 52,
    MainUI_Button_MewkinAmount = 53, MainUI_Button_OrderList = 54, MainUI_Button_Puzzle = 55, MainUI_Button_MewkinShop = 56, MainUI_Button_Store = 57,
    EditObject_Buy = 58, MainUI_Button_RubyShop = 59, MainUI_Button_AreaMap = 60, MainUI_Button_Collection = 61, MainUI_Button_Clothes = 62,
    MainUI_PaidRuby = 63, MainUI_Button_RubyItemShop = 64, MainUI_AreaOpenToken = 65, MainUI_Button_EditMode = 66, MainUI_Button_HowToPlay = 67,
    MainUI_Button_PresentBox_Bottom = 68, MainUI_ItemCollectingUI = 69, MainUI_Button_Photo = 71, MainUI_Button_IslandMission = 72,
    MainUI_LotteryTicket = 73, MainUI_Banner = 74, MainUI_Banner_Menu = 75,

    /// <summary>
    /// Three prefixes share this range without a gap: BuildingMenu_ has 1001 to 1008,
    /// BuildingMenuDetail_ 1009 to 1015 and BuildingMenuConfirm_ 1016 and 1017. A further part of
    /// any of them can only go on from 1018, away from its neighbours by name.
    /// </summary>
    BuildingMenu_ScrollView = 1001, BuildingMenu_Icon = 1002, BuildingMenu_Button_Detail = 1003, BuildingMenu_Cost = 1004,
    BuildingMenu_Button_RunningStatus = 1005, BuildingMenu_Button_Cancel = 1006, BuildingMenu_Button_Decide = 1007, BuildingMenu_Title = 1008,
    BuildingMenuDetail_Title = 1009, BuildingMenuDetail_ScrollView = 1010, BuildingMenuDetail_Icon = 1011, BuildingMenuDetail_Type = 1012,
    BuildingMenuDetail_Cost = 1013, BuildingMenuDetail_Name = 1014, BuildingMenuDetail_Button_Cancel = 1015, BuildingMenuConfirm_Button_Cancel = 1016,
    BuildingMenuConfirm_Button_Decide = 1017,

    ItemInventory_Category1 = 2001, ItemInventory_Category2 = 2002, ItemInventory_ScrollView = 2003, ItemInventory_Search = 2004,
    ItemInventory_Title = 2005, ItemInventory_Button_Cancel = 2006, ItemInventory_Button_Decide = 2007, ItemInventory_Button_Trash = 2008,

    MewkinList_ScrollView = 3001, MewkinList_Button_Cancel = 3002, MewkinList_Button_Decide = 3003, MewkinList_Parameter = 3004,
    MewkinList_Skill = 3005,

    ViewMode_Close = 4001, ViewMode_Right = 4002, ViewMode_Left = 4003, ViewMode_ChangeDayLight = 4004, ViewMode_CameraReset = 4005,
    ViewMode_Screenshot = 4006,

    Gacha_Button_Left = 5001, Gacha_Button_Right = 5002, Gacha_Button_GachaOnce = 5003, Gacha_Button_GachaMulti = 5004, Gacha_Button_Employ = 5005,
    Gacha_Button_Back = 5006,

    Building_BackButton = 7001,

    /// <summary>
    /// Not interchangeable with the EditObject_ members of similar name: Put is 8002 here and 32
    /// there, Close is 8004 here and 28 there.
    /// </summary>
    EditUI_Button_Dismantling = 8001, EditUI_Button_Put = 8002, EditUI_Button_Rotation = 8003, EditUI_Button_Close = 8004,

    FacilityList_BackButton = 9001, FacilityList_Top_Button_MewkinList = 9003, FacilityList_Top_Window = 9004, FacilityList_Top_ScrollView = 9005,
    FacilityList_Top_Button_Sort = 9006, FacilityList_Top_Button_SortOption = 9007, FacilityList_Top_Button_Filter = 9008,
    /// <summary>
    /// The RunningOn_ and RunningOff_ buttons have numbers of their own, so Decide is 9010 for the
    /// one and 9013 for the other; a marker for one state doesn't match the other.
    /// </summary>
    FacilityList_RunningOn_Button_Cancel = 9009, FacilityList_RunningOn_Button_Decide = 9010, FacilityList_RunningOn_Button_Stop = 9011,
    FacilityList_RunningOff_Button_Cancel = 9012, FacilityList_RunningOff_Button_Decide = 9013, FacilityList_RunningOff_Button_Disasembly = 9015,

    Mission_BackButton = 11001, Mission_ScrollView = 11002, Mission_RecommendWindow_Window = 11003,
    Mission_RecommendWindow_SellectRouteCategory = 11004, Mission_RecommendWindow_ChangeRouteCategoryButton = 11005, Mission_List_Board = 11006,
    Mission_List_RecommendTab = 11007, Mission_List_DailyTab = 11008, Mission_List_EventTab = 11009, Mission_List_BasicTab = 11010,
    Mission_Reward_Content = 11011, Mission_Reward_Icon = 11012, Mission_Reward_Amount = 11013, Mission_ListItem_Window = 11014,
    Mission_ListItem_Paper = 11015, Mission_ListItem_Category = 11016, Mission_ListItem_NewIcon = 11017, Mission_ListItem_ClearIcon = 11018,
    /// <summary>
    /// Wherever a mission part has a RewardWindow, Reward1 and Reward2 are the next two numbers:
    /// 11021, 11022, 11023 here, and likewise from 11034, 11059 and 11075. Nothing enforces this
    /// order, so code shouldn't compute one from another.
    /// </summary>
    Mission_ListItem_Content = 11019, Mission_ListItem_ProgressBar = 11020, Mission_ListItem_RewardWindow = 11021, Mission_ListItem_Reward1 = 11022,
    Mission_ListItem_Reward2 = 11023, Mission_ListItem_RemainingTime = 11024, Mission_ListItem_ReportButton = 11025,
    Mission_ListItem_DeliveryButton = 11026, Mission_Delivery_Board = 11027, Mission_Delivery_MissionContentWindow = 11028,
    Mission_Delivery_Category = 11029, Mission_Delivery_MissionContent = 11030, Mission_Delivery_MissionTargetItemIcon = 11031,
    Mission_Delivery_NecessaryAmount = 11032, Mission_Delivery_ProgressBar = 11033, Mission_Delivery_RewardWindow = 11034,
    Mission_Delivery_Reward1 = 11035, Mission_Delivery_Reward2 = 11036, Mission_Delivery_MewkinPhoto = 11037, Mission_Delivery_RemainingTime = 11038,
    Mission_Delivery_UnderBox = 11039, Mission_Delivery_TopBox = 11040, Mission_Delivery_TopBoxBoard = 11041, Mission_Delivery_SelectAmount = 11042,
    Mission_Delivery_UserAmount = 11043, Mission_Delivery_Slider = 11044, Mission_Delivery_CanCompleteCheckIcon = 11045,
    Mission_Delivery_DeliveryBox = 11046, Mission_Delivery_DeliveryItem = 11047, Mission_Dialog_Open_Window = 11048,
    Mission_Dialog_Open_MissionContent = 11049, Mission_Dialog_Open_TargetItemIcon = 11050, Mission_Dialog_Open_MissionText = 11051,
    Mission_Dialog_Open_OKButton = 11052, Mission_Dialog_Clear_Window = 11053, Mission_Dialog_Clear_MissionContent = 11054,
    Mission_Dialog_Clear_TargetItemIcon = 11055, Mission_Dialog_Clear_MissionText = 11056, Mission_Dialog_Clear_OKButton = 11057,
    Mission_Dialog_Clear_MewkinPhoto = 11058, Mission_Dialog_Clear_RewardWindow = 11059, Mission_Dialog_Clear_Reward1 = 11060,
    Mission_Dialog_Clear_Reward2 = 11061, Mission_Dialog_Clear_ProgressBar = 11062, Mission_Dialog_Clear_Category = 11063,
    Mission_Banner_Window = 11064, Mission_Banner_Category = 11065, Mission_Banner_ProgressBar = 11066, Mission_Banner_MissionContent = 11067,
    Mission_Banner_TargetIcon = 11068, Mission_Banner_MissionText = 11069, Mission_Banner_ClearIcon = 11070, Mission_Banner_NewIcon = 11071,
    /// <summary>
    /// Mission_Dialog_Open_ goes on here after 11048 to 11052, with the Clear and Banner parts in
    /// between. A test for the numbers from the first to the last member of the prefix, 11048 to
    /// 11079, would therefore take in those others too.
    /// </summary>
    Mission_Dialog_Open_RemainingTime = 11072, Mission_Dialog_Open_Category = 11073, Mission_Dialog_Open_ProgressBar = 11074,
    Mission_Dialog_Open_RewardWindow = 11075, Mission_Dialog_Open_Reward1 = 11076, Mission_Dialog_Open_Reward2 = 11077,
    Mission_Dialog_Open_MewkinPhoto = 11078, Mission_Dialog_Open_MissionContentPaper = 11079, Mission_ListItem_TalkButton = 11080,
    Mission_RewardDialog_Button_Close = 11081,

    Shop_Top = 15001, Shop_Button_Back = 15002, Shop_Top_Button_Facility = 15003, Shop_Top_Button_Item = 15004, Shop_Top_Button_Event = 15005,
    Shop_Top_Button_Deco = 15006, Shop_Top_Button_Return = 15007, Shop_Popup_Decide = 15010, Shop_Popup_Cancel = 15011, Shop_Popup_Placement = 15012,
    Shop_Top_ScrollView = 15020,

    ItemLackDialog_Button_ToShop = 16001, ItemLackDialog_Button_ToStore = 16002, ItemLackDialog_Button_ToToken = 16003,
    ItemLackDialog_Button_ToPuzzle = 16004, ItemLackDialog_Button_Close = 16005, ItemLackDialog_Button_ToOther = 16006,
    ItemLackDialog_Button_ToFacility = 16007, ItemLackDialog_Button_ToRuby = 16008, ItemLackDialog_Button_ToMission = 16009,

    Assign_Button_Close = 17001, Assign_Button_Start = 17002, Assign_CreateList = 17003, Assign_ProductionPallet = 17004,
    Assign_Button_Cancel = 17005, Assign_Button_ChangeWorker = 17006, Assign_Button_OpenMewkinShop = 17007, Assign_Button_ViewMode = 17008,
    Assign_Slot_Icon = 17009, Assign_ScrollView = 17010, Assign_Button_GradeUp = 17011, Assign_Button_GradeUpInfo = 17012, Assign_PalletInfo = 17013,

    Deco_Button_AddOtherDeco = 18001, Deco_Button_EditParkIcon = 18002, Deco_Button_EditDeco = 18003, Deco_Button_OpenParkBlock_OK = 18004,
    Deco_Button_OpenParkBlock_Cancel = 18005, Deco_ScrollView = 18006, Deco_Button_Confirm_OK = 18007, Deco_Button_Confirm_NO = 18008,

    Recipe_Title = 19001, Recipe_Button_Cancel = 19002, Recipe_Button_Decide = 19003, Recipe_Recipe = 19004, Recipe_ScrollView = 19005,
    Recipe_Toggle_Nice = 19006,

    /// <summary>
    /// The area's number is added to 23002, as the park takes the place before the first area: area
    /// 3 is 23005. AreaMap_ counts from 28000 instead, where area 3 is 28003, so the two need
    /// different sums.
    /// </summary>
    MapView_Button_Back = 23001, MapView_Park = 23002, MapView_Area1 = 23003, MapView_Area2 = 23004, MapView_Area3 = 23005, MapView_Area4 = 23006,
    MapView_Area5 = 23007,

    TalkMode_Button_Back = 25001, TalkMode_SelectButton = 25002,

    UserProfile_Button_Name = 26001, UserProfile_Button_ProfileIcon = 26002, UserProfile_Button_Message = 26003, UserProfile_Button_Mewkin = 26004,
    UserProfile_Button_Cancel = 26006, UserProfile_FavoliteMewkinListItem_Button = 26007, UserProfile_FavoliteMewkinList_Button_OK = 26008,
    UserProfile_FavoliteMewkinList_Button_Cancel = 26009, UserProfile_EditIconListItem_Button = 26011, UserProfile_EditIconList_Button_OK = 26012,
    UserProfile_EditIconList_Button_Cancel = 26013, UserProfile_EditIconList_Button_Normal = 26014, UserProfile_EditIconList_Button_Recipe = 26015,
    /// <summary>
    /// This number and 260017 have six digits, unlike the rest of the prefix. Dividing by 1000
    /// gives 260 for them and 26 for the others, so a test on the range 26001 to 26016 doesn't find
    /// them.
    /// </summary>
    UserProfile_EditIconList_Button_Blueprint = 26016, UserProfile_FavoliteMewkinList_ScrollView = 260010,
    UserProfile_EditIconList_ScrollView = 260017,

    LevelUp_ExpStar = 27001, LevelUp_RewardBG = 27002, LevelUp_RewardTitle = 27003, LevelUp_RewardThumbnail = 27004,

    AreaMap_Area1 = 28001, AreaMap_Area2 = 28002, AreaMap_Area3 = 28003, AreaMap_Area4 = 28004, AreaMap_Area5 = 28005, AreaMap_BuildButton = 28101,
    AreaMap_ScrollView = 28102,

    MewkinShop_Top_Return = 31001, MewkinShop_Top_TicketInfo = 31002, MewkinShop_Detail_Info = 31010, MewkinShop_Popup_OK = 31011,
    MewkinShop_Popup_Cancel = 31012, MewkinShop_Detail_TicketInfo = 31013, MewkinShop_Detail_HireWithTicket = 31014, MewkinShop_Dialog_OK = 31020,
    MewkinShop_Dialog_Cancel = 31021, MewkinShop_ResumeList = 31030,

    Wasteland_RemovalUI_Item = 32001, Wasteland_Button_Back = 32002, Wasteland_Tutorial_NothingCell = 32003, Wasteland_Tutorial_Cell = 32004,
    Wasteland_TreasureBoxRewardDialog_Button_OK = 32005,

    /// <summary>
    /// The numbers are grouped by hundreds and tens, with the tabs from 33011 and the list parts
    /// from 33101. Two members end in Button_MewkinRemoval: 33103 and, with Top_ in its name,
    /// 33120.
    /// </summary>
    Placement_Open = 33001, Placement_Back = 33002, Placement_Tab_Mewkin = 33011, Placement_Tab_Facility = 33012, Placement_Tab_Deco = 33013,
    Placement_MewkinList = 33101, Placement_Button_ProductionFacility = 33102, Placement_Button_MewkinRemoval = 33103, Placement_Mewkin_Item = 33110,
    Placement_Top_Button_MewkinRemoval = 33120,

    /// <summary>
    /// The first number of a range needn't end in 001: nothing in this enum uses 34001 to 34029.
    /// </summary>
    MewkinDetail_Clothes_Back = 34030, MewkinDetail_Clothes_AllRemove = 34031, MewkinDetail_Clothes_Apply = 34032,
    MewkinDetail_Clothes_SkinChange = 34033, MewkinDetail_Clothes_Meet = 34034,

    Expedition_Button_Decide = 35001, Expedition_Button_Back = 35002, Expedition_Object = 35003,

    AssignItemInventory_Object = 36001, AssignItemInventory_Pullout = 36002,

    Store_Object = 37001, Store_Button_OrderList = 37002, Store_Button_Back = 37003, Store_OrderList_ScrollView = 37004, Store_Button_Cancel = 37005,
    Store_Button_HowTo = 37006, Store_Button_List_Right = 37007, Store_Button_List_Left = 37008,

    Puzzle_Top_Start = 38001, Puzzle_Top_RecipeList = 38002, Puzzle_Top_Assign = 38003, Puzzle_Result_Retry = 38004, Puzzle_Result_End = 38005,
    Puzzle_Top_ScrollView = 38006, Puzzle_Top_Return = 38007, Puzzle_ResumeDialog_Button_OK = 38008, Puzzle_ResumeDialog_Button_Cancel = 38009,
    Puzzle_Top_HowTo = 38010, Puzzle_Top_Sort = 38011, Puzzle_Top_Filter = 38012, Puzzle_Top_ToRuby = 38013, Puzzle_Game_Button_Menu = 38014,
    Puzzle_Game_Button_Auto = 38015, Puzzle_Game_Button_RecipeList_Normal = 38016, Puzzle_Game_Button_Cancel = 38017,
    Puzzle_Game_Button_Retry = 38018, Puzzle_Game_Button_Pause = 38019, Puzzle_Game_Button_Mission = 38020, Puzzle_Game_Button_HowTo_Normal = 38021,
    /// <summary>
    /// The suffix is not a SkillType value, since that enum runs to 6 and the buttons stop at 3.
    /// Adding a kind to 38022 works up to 3, but AdjacentExchange (4) would give 38026, which is
    /// Puzzle_Game_Button_RecipeList_Problem.
    /// </summary>
    Puzzle_Game_Button_HowTo_Problem = 38022, Puzzle_Game_Button_Skill_01 = 38023, Puzzle_Game_Button_Skill_02 = 38024,
    Puzzle_Game_Button_Skill_03 = 38025, Puzzle_Game_Button_RecipeList_Problem = 38026, Puzzle_Game_Button_BG = 38027,

    Lottery_Top_LotteryTradeButton = 39001, Lottery_Top_LotteryTicketCount = 39002, Lottery_Top_StarRubyCount = 39003,
    Lottery_Top_ExecButton_Ticket = 39004, Lottery_Top_ExecButton_StarRuby = 39005, Lottery_Top_ExecButton_StarRuby10 = 39006,
    Lottery_BackButton = 39007, Lottery_Popup_ExecButton = 39101, Lottery_Result_LotteryTicketCount = 39201, Lottery_Result_StarRubyCount = 39202,
    /// <summary>
    /// Each of the three Result_ExecButton_ numbers is its Lottery_Top_ counterpart plus 200, as
    /// 39004 and 39204 show. The counts break that pattern: the tickets are 39002 and 39201, only
    /// 199 apart, so a shared offset can't turn one screen's markers into the other's.
    /// </summary>
    Lottery_Result_Button_Return = 39203, Lottery_Result_ExecButton_Ticket = 39204, Lottery_Result_ExecButton_StarRuby = 39205,
    Lottery_Result_ExecButton_StarRuby10 = 39206,

    MewkinToy_List_Button = 40001,
}

/// <summary>A part of a cell in a list; many cells carry the same one.</summary>
public enum ChildMarkerName
{
    /// <summary>
    /// Zero means no part here too, for the same reason as in MarkerName. The thousands don't
    /// follow that enum: the mission parts begin at 5001 here and at 11001 there, where 5001 is
    /// Gacha_Button_Left.
    /// </summary>
    Undefined = 0, ItemListContent_Button = 1, BuildingMenu_Button = 1001, RecruitListContent_Button = 2001, ShopListItem_Button = 3001,
    Assign_CreationButton = 4001, Assign_ProductionPalletItem = 4002, Mission_Window = 5001, Mission_Paper = 5002, Mission_Category = 5003,
    Mission_NewIcon = 5004, Mission_ClearIcon = 5005, Mission_Content = 5006, Mission_ProgressBar = 5007, Mission_RewardWindow = 5008,
    /// <summary>
    /// From Mission_Window to Mission_DeliveryButton each number is 6013 below its
    /// Mission_ListItem_ namesake, as 5013 is to 11026. Mission_TalkButton ends the run: 5014 plus
    /// 6013 is 11027, Mission_Delivery_Board, while Mission_ListItem_TalkButton is 11080. Match the
    /// two enums by name or by a table, not by sum.
    /// </summary>
    Mission_Reward1 = 5009, Mission_Reward2 = 5010, Mission_RemainingTime = 5011, Mission_ReportButton = 5012, Mission_DeliveryButton = 5013,
    Mission_TalkButton = 5014, Mission_CategoryGroupWindow = 5015, DecoListItem_Button = 6001, PuzzleListItem_Button = 7001,
    LotteryTrade_ListItem_Button = 8001, Store_OrderList_Cell = 9001, Puzzle_Cell = 10001,
}
