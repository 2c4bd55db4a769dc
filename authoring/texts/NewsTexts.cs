using Multilingual;
using static Multilingual.TextIdNews;

namespace Authoring.Texts;

sealed class NewsTexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.News, new Dictionary<TextIdNews, string>
    {
        [Title] = "おしらせ",
        [Title_NewsTab] = "おしらせ",
        [Title_ImportantTab] = "たいせつな おしらせ",
    });
}
