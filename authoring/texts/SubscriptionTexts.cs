using Multilingual;
using static Multilingual.TextIdSubscription;

namespace Authoring.Texts;

sealed class SubscriptionTexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.Subscription, new Dictionary<TextIdSubscription, string>
    {
        [Detail_Title_Format] = "{0}",
        [Detail_Expiry] = "{0}まで",
        [Detail_Remain] = "あと {0}",
    });
}
