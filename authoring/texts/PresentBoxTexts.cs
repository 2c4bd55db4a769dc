using Multilingual;
using static Multilingual.TextIdPresentBox;

namespace Authoring.Texts;

sealed class PresentBoxTexts : IContent
{
    public void Declare(ContentList list) => list.AddTexts(Category.PresentBox, new Dictionary<TextIdPresentBox, string>
    {
        [ExpireApproaching] = "もうすぐ きえてしまう プレゼントが あります！",
        [CannotReceive] = "もちきれないので うけとれませんでした。",
    });
}
