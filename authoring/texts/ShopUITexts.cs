using Multilingual;
using static Multilingual.TextIdShopUI;

namespace Authoring.Texts;

sealed class ShopUITexts : IContent
{
    internal static readonly Dictionary<TextIdShopUI, string> All = new()
    {
        [SceneName] = "おみせ",
        [DialogTitle] = "買いもの",
        [DialogBody1] = "{0}を 買いました！",
        [DialogBody3_0] = "レベル{0}に なるまで まってね。",
        [Popup_Title] = "これを 買いますか？",
        [Popup_MewkinTitle] = "この子を むかえますか？",
        [Popup_Button_Buy] = "買う",
        [Popup_Button_Call] = "むかえる",
        [Popup_Mewkin_Message] = "よろしくニャ！",
        [Popup_Title_OtherArea] = "{0}で 買えます",
        [SetPriceText] = "セットの ねだん",
        [RemainCount] = "のこり {0}",
        [Description_Animal] = "「{0}」で くらします。",

        // Of what stands between bars, the clerk says one.
        [Clerk_Welcome] = "いらっしゃいニャ！|きょうは なにに するニャ？|みるだけでも いいニャよ。",
        [Clerk_Locked] = "もうちょっと さきの おたのしみニャ。",
        [Clerk_TooDear] = "おさいふと そうだんニャ…",
        [Clerk_Chosen] = "おっ、いいのを えらんだニャ！|それ、さいごまで まよったニャ？",
        [Clerk_Thanks] = "まいどありニャ！|だいじに\nしてニャ。",

        // Spare: nothing says these.
        [AlertFormat] = "{0}が たりません",
        [DialogBody] = "これを 買いますか？",
        [DialogBody2] = "{0}が 島に やってきました！",
        [DialogBody3_1] = "{0}を たてると 買えます。",
        [DialogBody4_0] = "もう たくさん もっています。",
        [DialogBody4_1] = "これいじょう もてません。",
        [DialogBody4_2] = "そうこが いっぱいです。",
        [DialogBody5] = "いまは 買えません。",
        [DialogBody6] = "うりきれました。",
        [ItemKindFormat] = "しゅるい：{0}",
        [DecoSizeFormat] = "大きさ：{0}×{1}",
        [DialogLock] = "まだ 買えません。もうすこし 島を すすめましょう。",
        [DialogLock_Animal] = "さきに どうぶつの おうちを たてましょう。",
        [Popup_MewkinExchange_Text] = "{0}と こうかんします。",
        [Popup_Mewkin_Profile] = "プロフィール",
        [Popup_Button_Exchange] = "こうかんする",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.ShopUI, All);
}
