using Multilingual;
using static Multilingual.TextIdSetting;

namespace Authoring.Texts;

sealed class SettingTexts : IContent
{
    internal static readonly Dictionary<TextIdSetting, string> All = new()
    {
        [Top_Title] = "せってい",
        [Top_Button_Game] = "ゲーム",
        [Top_Button_System] = "システム",
        [Top_Button_Account] = "アカウント",
        [Top_Button_Help] = "ヘルプ",
        [Top_Button_Information] = "このゲームについて",
        [Top_Button_Data] = "データ",
        [Top_Button_ReturnToTitle] = "タイトルに もどる",
        [Game_BGM] = "おんがく",
        [Game_SE] = "こうかおん",
        [Game_Quality] = "画面の きれいさ",
        [Game_Vibration] = "しんどう",
        [System_Notification_Admin] = "島からの おしらせ",
        [System_Notification_Product] = "できあがりの おしらせ",
        [System_Family] = "ファミリーロック",
        [System_Family_Description] = "買いものの まえに、おとなの人の パスワードを たしかめます。",
        [System_Birthday] = "たんじょうび",
        [System_Birthday_Description] = "生まれた年と 月を いちどだけ おしえてください。",
        [System_Stopper] = "つかいすぎストッパー",
        [System_Stopper_Description] = "買いものの まえに、もういちど たしかめます。",
        [System_Password_Label] = "パスワードを きめてください",
        [System_Password_Label2] = "もういちど 入れてください",
        [System_Password_Label3] = "パスワードを 入れてください",
        [System_Password_Miss] = "パスワードが ちがいます。\n4もじで 入れてください。",
        [System_CleanCache_Message] = "ダウンロードした データを けして、タイトルに もどります。\n島の きろくは きえません。",
        [System_ReturnToTitle_Message] = "タイトルに もどりますか？",
        [System_Information_Contact] = "お問い合わせ",
        [System_Information_TermsOfService] = "りようきやく",
        [System_Information_PrivacyPolicy] = "プライバシーポリシー",
        [System_Information_Commercial] = "お金のこと",
        [System_Information_Fund] = "お金の きまり",
        [System_Information_License] = "ライセンス",
        [System_Information_Message] = "村長からの 手紙",
        [Data_CacheClean] = "よみこんだ データを けす",
        [Data_DeleteAccount] = "アカウントを けす",
        [Data_DeleteAccount_Label] = "アカウントを けすと、\nつぎのものが ぜんぶ なくなります。",
        [Data_DeleteAccount_Label_0] = "島と みゅーきんたち",
        [Data_DeleteAccount_Label_1] = "もっている アイテムと コイン",
        [Data_DeleteAccount_Label_2] = "スタールビーと チケット",
        [Data_DeleteAccount_Button_Delete] = "けす",
        [Data_DeleteAccount_Notice_Body] = "けした アカウントは もとに もどせません。\n本当に けしますか？",
        [Data_DeleteAccount_Notice_Button] = "けす",
        [Data_DeleteAccount_Dialog_Body] = "アカウントを けしました。\nあそんでくれて ありがとうございました。",
        [System_Information_TermsOfService_Button] = "同意する",
        [SNSAccount_Register_Success_Body] = "れんけいが できました。",
        [SNSAccount_Register_Fail_Body] = "れんけいできませんでした。\n「番号で ひきつぐ」なら だいじょうぶです。",
        [SNSAccount_UnRegister_Confirm_Body] = "れんけいを はずしますか？",
        [SNSAccount_UnRegister_Success_Body] = "れんけいを はずしました。",
        [SNSAccount_Title] = "アカウントれんけい",
        [Top_Button_Inquiry] = "お問い合わせ",
        [Inquiry_Dialog_RequestButton_Label] = "ごいけんを おくる",
        [Inquiry_RequestForm_Title] = "ごいけんばこ",
        [Inquiry_RequestForm_Info] = "こんなことが したい、ここが すき、など\nおきがるに おきかせください。",
        [Inquiry_RequestForm_SendButton_Label] = "おくる",
        [Inquiry_RequestForm_Placeholder] = "{0}もじまで 書けます",
        [Inquiry_RequestForm_Sent] = "おくりました。ありがとうございます！",
        [Inquiry_RequestForm_CancelConfirm] = "まだ おくっていません。\n書いたものを すてますか？",
        [Inquiry_RequestForm_CancelConfirm_Button_Label] = "すてる",
        [System_EditMode_Title] = "もようがえ",
        [System_EditMode_OverWrite] = "かさねて おく",
        [System_EditMode_ShowShelf] = "たなを いつも 出す",
        [System_EditMode_OverWrite_Direction] = "かさなったものは そうこに しまわれます。",
        [Top_Button_SNS] = "こうしきSNS",
        [SNS_Dialog_Message] = "島の さいしん情報を おとどけします。",
        // This island is nowhere else yet.
        [SNS_URL_X] = "", [SNS_URL_Instagram] = "", [SNS_URL_Youtube] = "", [SNS_URL_Line] = "",
        [System_Information_RubyDetail] = "スタールビーの うちわけ",

        // Spare: nothing says these.
        [System_Password_Miss_Format] = "パスワードは 4もじです。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Setting, All);
}
