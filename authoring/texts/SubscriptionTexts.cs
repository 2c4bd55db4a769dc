using Multilingual;
using static Multilingual.TextIdSubscription;

namespace Authoring.Texts;

sealed class SubscriptionTexts : IContent
{
    internal static readonly Dictionary<TextIdSubscription, string> All = new()
    {
        [Detail_Title_Format] = "もっている パス",

        // Spare: nothing says these.
        [Detail_Expiry] = "{0}まで",
        [Detail_Remain] = "あと {0}",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.Subscription, All);
}
