using Multilingual;
using static Multilingual.TextIdCollectionUI;

namespace Authoring.Texts;

sealed class CollectionUITexts : IContent
{
    internal static readonly Dictionary<TextIdCollectionUI, string> All = new()
    {
        [Detail_Record_Creation] = "つくった数",
        [Detail_Record_Fish01] = "つった数",
        [Detail_Record_Treasure] = "みつけた数",
        [Detail_Place_Title_Creation] = "つくる場所",
        [Detail_Place_Title_Fish] = "つれる えさ",
        [Detail_Place_Title_Treasure] = "みつかる場所",
        [Detail_Place_Info_Treasure] = "たんけんに 出かけると みつかるかも",
        [Detail_Info_None] = "？？？",
        [Detail_ItemName_None] = "？？？",
        [Reward_Title] = "ずかんの ごほうび",
        [Reward_Record_Collection] = "つくった数",
        [Reward_Record_Fish] = "つった数",
        [Reward_Record_Treasure] = "みつけた数",
        [Reward_Reward] = "ごほうび",
        [Reward_Treasure_Title] = "たからの ごほうび",
        [Title] = "ずかん",
        [Unknown_Hint] = "まだ みつけていません。\nなにかな？ おたのしみに！",
        [Detail_Description_Title] = "せつめい",
        [Detail_Reward_Title] = "ごほうび",
        [Detail_Title_Facility] = "たてもの",
        [Reward_Record_Facility] = "レベル",
        [Detail_Place_Title_Facility] = "つくれるもの",
        [Detail_GradeUp_Title] = "レベル",
        [Detail_Record_Facility] = "つくった数",
        [List_Complete] = "ぜんぶ そろいました。",

        // Spare: nothing says these.
        [Detail_Title_Creation] = "つくったもの",
        [Detail_Title_Fish] = "つった さかな",
        [Detail_Title_Treasure] = "みつけた たから",
        [Detail_Record_Title] = "きろく",
        [Detail_Record_Fish02] = "いちばん 大きい さかな",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.CollectionUI, All);
}
