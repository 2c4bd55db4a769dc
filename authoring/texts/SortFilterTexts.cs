using Multilingual;
using static Multilingual.TextIdSortFilter;

namespace Authoring.Texts;

sealed class SortFilterTexts : IContent
{
    internal static readonly Dictionary<TextIdSortFilter, string> All = new()
    {
        [SortFilterDialog_FilterTitle] = "しぼりこみ",
        [SortFilterDialog_SortTitle] = "ならびかえ",
        [Filter_NoContent] = "あてはまるものが ありません。\n「もとに もどす」で ぜんぶ 見えます。",
        [Fillter_DisplayAll] = "ぜんぶ",
        [Filter_Reset] = "もとに もどす",
        [SortName_Get] = "手に入れたじゅん",
        [SortName_Rarity] = "めずらしさ",
        [SortName_Name] = "なまえ",
        [SortName_ParamTortal] = "とくいが おおい じゅん",
        [SortName_Count] = "もっている数",
        [SortName_Id] = "ずかんのじゅん",
        [SortName_Size] = "大きさ",
        [FilterCategoryName_Rarity] = "めずらしさ",
        [FilterCategoryName_Color] = "いろ",
        [FilterCategoryName_Size] = "大きさ",
        [FilterCategoryName_Series] = "シリーズ",
        [FilterCategoryName_Motion] = "しぐさ",
        [FilterCategoryName_TicketType] = "チケット",
        [FilterCategoryName_Item] = "アイテム",
        [FilterCategoryName_ItemType] = "しゅるい",
        [FilterName_Size_1x1] = "1×1",
        [FilterName_Size_1x2] = "1×2",
        [FilterName_Size_2x2] = "2×2",
        [FilterName_Size_3x3] = "3×3",
        [FilterName_ItemType_Material] = "ざいりょう",
        [SortName_UnUsed] = "きているじゅん",
        [SortName_Rarity_Clothes] = "めずらしさ",
        [FilterName_Size_4x1] = "4×1",
        [FilterName_Size_3x1] = "3×1",

        // Spare: nothing says these.
        [SortFilterDialog_Title] = "ならびかえ・しぼりこみ",
        [FilterName_Size_2x3] = "2×3",
        [FilterName_Size_2x4] = "2×4",
        [FilterName_Size_4x4] = "4×4",
        [FilterName_Size_5x5] = "5×5",
        [FilterName_Favorite] = "おきにいり",
        [FilterName_Motion_Has] = "しぐさ あり",
        [FilterName_Motion_No] = "しぐさ なし",
        [FilterName_TicketType_Star1] = "★1",
        [FilterName_TicketType_Star2] = "★2",
        [FilterName_TicketType_Star3] = "★3",
        [FilterName_TicketType_Star4] = "★4",
        [FilterName_TicketType_Problem] = "チャレンジ",
        [FilterName_Amount_Has] = "もっているもの",
        [FilterName_ItemType_Creation] = "つくったもの",
        [FilterName_Size_2x5] = "2×5",
        [FilterName_Size_7x2] = "7×2",
        [FilterName_Size_4x2] = "4×2",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.SortFilter, All);
}
