using Multilingual;
using static Multilingual.TextIdStoreUI;

namespace Authoring.Texts;

sealed class StoreUITexts : IContent
{
    internal static readonly Dictionary<TextIdStoreUI, string> All = new()
    {
        [YES] = "はい",
        [NO] = "いいえ",
        [OK] = "OK",
        [SceneTitle] = "お客さん",
        [ItemHint_Text_Facility] = "{0}で 手に入ります。",
        [ItemHint_Text_FacilityBuild] = "{0}を たてると 手に入ります。",
        [NoCustomer_Soon] = "もうすぐ くるニャ",
        [Error_Move] = "ここは うごかせません。",
        [ItemHint_Button_ToMake] = "つくりにいく",
        [ItemHint_Text_FacilityOfArea] = "{0}の {1}で 手に入ります。",

        // Spare: nothing says these.
        [ItemHint_Title] = "{0}",
        [ItemHint_Text] = "{0}は ここで 手に入ります。",
        [ItemHint_Button_ToFacility] = "たてものへ",
        [ItemHint_Button_ToItem] = "アイテムを 見る",
        [ItemHint_Button_ToShop] = "おみせへ",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.StoreUI, All);
}
