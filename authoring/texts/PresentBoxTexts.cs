using Multilingual;
using static Multilingual.TextIdPresentBox;

namespace Authoring.Texts;

sealed class PresentBoxTexts : IContent
{
    internal static readonly Dictionary<TextIdPresentBox, string> All = new()
    {
        [ExpireApproaching] = "もうすぐ きえてしまう プレゼントが あります！",
        [CannotReceive] = "もちきれないので うけとれませんでした。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.PresentBox, All);
}
