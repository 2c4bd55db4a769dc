using Multilingual;
using static Multilingual.TextIdMissionUI;

namespace Authoring.Texts;

sealed class MissionUITexts : IContent
{
    internal static readonly Dictionary<TextIdMissionUI, string> All = new()
    {
        [MissionTitleDaily] = "きょうの おねがい",
        [MissionTitleMain] = "島の おねがい",
        [MissionTitleEvent] = "おまつり",
        [MissionTitleHistory] = "これまでの おねがい",
        [DialogRewardText_Item] = "{0}を もらいました！",
        [DialogRewardText_Recipe] = "{0}の レシピを おぼえました！",
        [DialogRewardText_AddShop] = "{0}が おみせに ならびました！",
        [Title] = "おねがい",
        [DialogRewardMulti_Title] = "{0}この ごほうび",
        [RepairMissionTitle] = "島の しゅうり",
        [RepairAreaMissionTitle] = "{0}を なおそう",
        [GreatWorkTitle] = "みんなで たてよう",
        [MainMissionCompleteDiscription] = "ぜんぶ かなえると、いいものが とどきます。",
        [HintButtonText_Default] = "いってみる",
        [HintButtonText_Facility] = "たてものへ",
        [HintButtonText_Look] = "見にいく",
        [HintButtonText_Mission] = "おねがいを 見る",
        [HintButtonText_Expedition] = "たんけんへ",
        [HintButtonText_Fishing] = "つり場へ",
        [HintButtonText_Shipping] = "みなとへ",
        [HintButtonText_FixedAreaFacility] = "{0}へ",
        [DialogRewardText_And] = "と ",
        [Hint_HandOver] = "もう もっています。まっている子に わたしましょう。",
        [Hint_NobodyWaits] = "もう もっています。だれかの 手が あいたら、わたしましょう。",

        // Spare: nothing says these.
        [MissionTitleObjective] = "もくひょう",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.MissionUI, All);
}
