using Multilingual;
using static Multilingual.TextIdPresentBox;

namespace Authoring.Texts;

sealed class PresentBoxTexts : IContent
{
    internal static readonly Dictionary<TextIdPresentBox, string> All = new()
    {
        [ExpireApproaching] = "もうすぐ きえてしまう プレゼントが あります！",
        [CannotReceive] = "もちきれないので うけとれませんでした。\nすこし つかってから、また どうぞ。",
    };

    public void Declare(ContentList list) => list.AddTexts(Category.PresentBox, All);
}
