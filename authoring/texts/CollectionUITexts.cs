using Multilingual;
using static Multilingual.TextIdCollectionUI;

namespace Authoring.Texts;

sealed class CollectionUITexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.CollectionUI, new Dictionary<TextIdCollectionUI, string>
    {
        [Detail_Title_Creation] = "つくったもの",
        [Detail_Title_Fish] = "つった さかな",
        [Detail_Title_Treasure] = "みつけた たから",
        [Detail_Record_Title] = "きろく",
        [Detail_Record_Creation] = "つくった数",
        [Detail_Record_Fish01] = "つった数",
        [Detail_Record_Fish02] = "いちばん 大きい さかな",
        [Detail_Record_Treasure] = "みつけた数",
        [Detail_Place_Title_Creation] = "つくる場所",
        [Detail_Place_Title_Fish] = "つれる場所",
        [Detail_Place_Title_Treasure] = "みつかる場所",
        [Detail_Place_Info_Treasure] = "たんけんに 出かけると みつかるかも",
        [Detail_Info_None] = "？？？",
        [Detail_ItemName_None] = "？？？",
        [Reward_Title] = "ずかんの ごほうび",
        [Reward_Record_Collection] = "つくったもの {0}しゅるい",
        [Reward_Record_Fish] = "さかな {0}しゅるい",
        [Reward_Record_Treasure] = "たから {0}しゅるい",
        [Reward_Reward] = "ごほうび",
        [Title] = "ずかん",
        [Unknown_Hint] = "まだ みつけていません。\nなにかな？ おたのしみに！",
        [Detail_Description_Title] = "せつめい",
        [Detail_Reward_Title] = "ごほうび",
        [Reward_Treasure_Title] = "たからの ごほうび",
        [Detail_Title_Facility] = "たてもの",
        [Reward_Record_Facility] = "たてもの {0}しゅるい",
        [Detail_Place_Title_Facility] = "たてられる場所",
        [Detail_GradeUp_Title] = "レベル",
    });
}
