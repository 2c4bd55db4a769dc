using Multilingual;
using static Multilingual.TextIdNews;

namespace Authoring.Texts;

sealed class NewsTexts : IContent
{
    internal static readonly Dictionary<TextIdNews, string> All = new()
    {
        [Title] = "おしらせ",
        [Title_NewsTab] = "おしらせ",
        [Title_ImportantTab] = "たいせつな おしらせ",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.News, All);
}
