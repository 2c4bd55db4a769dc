using Multilingual;
using static Multilingual.TextIdFacilityAndExpedition;

namespace Authoring.Texts;

sealed class FacilityAndExpeditionTexts : IContent
{
    internal static readonly Dictionary<TextIdFacilityAndExpedition, string> All = new()
    {
        [WorkTypeText_0] = "つづけて つくる",
        [WorkTypeText_2] = "つくる",
        [WarningInfo] = "あと {0}こ たりません",
        [IgnoreType_0] = "おしごと中",
        [IgnoreType_3] = "たんけん中",
        [AssignAlertDialog_Material_Coution] = "ざいりょうが たりません。",
        [AssignAlertDialog_Material_Hint] = "{0}の ざいりょうを さきに つくりましょう。",
        [AssignAlertDialog_Facility_Coution] = "{0}が まだ ありません。",
        [AssignAlertDialog_Facility_Hint] = "おみせで 手に入ります。",
        [AssignAlertDialog_MewkinNeed_Coution] = "はたらける みゅーきんが いません。",
        [AssignAlertDialog_MewkinNeed_Hint] = "あたらしい なかまを むかえに いきましょう。",
        [AssignAlertDialog_MewkinAssign_Coution] = "{0}で\nはたらく みゅーきんが いません。",
        [AssignAlertDialog_MewkinAssign_Hint] = "だれかに おしごとを おねがいしましょう。",
        [AssignAlertDialog_FarmMaterial_Coution] = "{0}が たりません。",
        [AssignAlertDialog_FarmMaterial_Hint] = "畑で {0}を そだてましょう。",
        [AssignAlert_TapSlotIcon] = "ここを タップして\nみゅーきんを えらんでね",
        [AssignAlertDialog_CancelFacilityWorking_Button_Yes] = "やめる",
        [AssignAlertDialog_DecoBonus_Body] = "あそびながら、なにか みつけたようです。",
        [AssignAlertDialog_DecoBonus_Button] = "みゅーきんを 見る",
        [AssignAlertDialog_DecoBonus_Hint] = "うけとってから、おしごとを たのみましょう。",
        [AssignAlertDialog_BuildGuide_Hint] = "レベルを あげると いいことが あります。",
        [AssignAlertDialog_BuildGuide_Button] = "レベルアップ",
        [AssignAlertDialog_Expedition_Change_Cancel] = "えらんだ なかまを もとに もどしますか？",
        [Facility_LevelUp_Info_Reserve] = "よやくの数",
        [Facility_LevelUp_Info_SpeedUpAll] = "ぜんぶの レシピが はやくなる",
        [Facility_LevelUp_Popup_Title] = "レベルアップ！",
        [Facility_LevelUp_NoEnoghLevel] = "レベルが たりません",
        [Facility_LevelUp_Title] = "レベルアップ",
        [FixFacility_Error_Move] = "この たてものは うごかせません。",
        [Facility_LevelUp_Info_Dialog_Title] = "レベルアップの ないよう",
        [Pallet_Empty_Popup] = "{0}が たりません",
        [AssignHint_FullReserve] = "いま つかえる わくは\nぜんぶ うまっています",
        [AssignHint_DisbaleChangeWorker] = "おしごと中は こうたいできません",
        [AssignAlertDialog_SameFacility] = "もう {0}で はたらいています。",
        [AssignAlertDialog_Expeditioning] = "たんけんに 出かけています。\nかえってくるのを まちましょう。",
        [AssignAlertDialog_Shipping] = "船の おしごとに 出かけています。\nかえってくるのを まちましょう。",
        [Fishing_LevelUp_Info_SpotCount] = "つり場が {0}か所 ふえる",
        [FixedAreaFacility_Title] = "みんなで なおそう",
        [Compensate_Seedling] = "しゅうかくできなかった かわりに\n{0}の なえを もどしました。",
        [Pallet_FishName_Format] = "{0}が つれる",
        [Fishing_LevelUp_Title] = "つり場の レベルアップ",

        // Spare: nothing says these.
        [WorkTypeText_1] = "そだてる",
        [WorkTypeText_3] = "しゅうかくする",
        [WorkTypeText_4] = "たんけんする",
        [WorkTypeText_5] = "つりをする",
        [RecordType_0] = "はじめて",
        [RecordType_1] = "きろくこうしん",
        [RecordType_2] = "おなじ きろく",
        [IgnoreType_1] = "おみせ番中",
        [IgnoreType_2] = "おるすばん中",
        [CancelDialogTitle] = "やめますか？",
        [CancelDialogBody] = "いま やめると、つかった ざいりょうは もどりません。",
        [ResulItemFormat] = "{0} ×{1}",
        [AssignAlertDialog_CancelFacilityWorking_Title] = "おしごとを やめますか？",
        [AssignAlertDialog_CancelFacilityWorking_Body] = "とちゅうの ものは できあがりません。",
        [AssignLaertDialog_Farm_Material_Nothing] = "うえられる なえが ありません。",
        [Dialog_MewkinRecipeExplanation_Body] = "この レシピは とくいな みゅーきんだけが つくれます。",
        [Dialog_MewkinRecipeExplanation_Hint] = "とくいな なかまに おねがいしましょう。",
        [AssignAlertDialog_CancelFacilityWorking_Removal_Body] = "おしごと中です。やめて かたづけますか？\nとちゅうの ものは できあがりません。",
        [AssignAlertDialog_CancelFacilityWorking_Removel_Button_Yes] = "かたづける",
        [Facility_LevelUp_Info_NextGrade] = "つぎの レベルで できること",
        [Facility_LevelUp_Info_Recipe] = "あたらしい レシピ",
        [Expedition_Title] = "たんけん",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.FacilityAndExpedition, All);
}
