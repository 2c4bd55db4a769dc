using Authoring.Art;
using Mewkin2.Net;
using SkiaSharp;
using static Authoring.Art.Brush;

namespace Authoring;

/// <summary>What the shop for star rubies shows of its packages: a parcel, and what peeps out.</summary>
sealed class PackagePictures : IContent
{
    static readonly (PremiumShopPackageCategory Category, string Name, Action<SKCanvas> Content)[] Parcels =
    [
        (PremiumShopPackageCategory.Bundle, "basket", Foods.Bun),
        (PremiumShopPackageCategory.Bundle, "toolbox", MenuThings.Hammer),
        (PremiumShopPackageCategory.Bundle, "festival", Evenings.FestivalLantern),
        (PremiumShopPackageCategory.Bundle, "coins", Treasures.Coins),
        (PremiumShopPackageCategory.Bundle, "nap", Cats.Asleep),
        (PremiumShopPackageCategory.Bundle, "fishing", MenuThings.Rod),
        (PremiumShopPackageCategory.Bundle, "puzzle", MenuThings.PuzzlePiece),
        (PremiumShopPackageCategory.Bundle, "bricks", Goods.Bricks),
        .. Enumerable.Range(1, 6)
            .Select(static skill => (PremiumShopPackageCategory.PuzzleSkill, $"skill-{skill}", (Action<SKCanvas>)MenuThings.PuzzlePiece)),
    ];

    public void Declare(ContentList list)
    {
        foreach (var (category, name, content) in Parcels)
            Add(category, name, canvas =>
            {
                canvas.At(64, 42, 0.72f, content);
                canvas.At(64, 84, 0.68f, Goods.Parcel);
            });
        var ticket = (SKCanvas canvas) => Treasures.Ticket(canvas, Sea.Lit(0.2f), MenuThings.Ship);
        Add(PremiumShopPackageCategory.Token, "ticket", ticket);
        Add(PremiumShopPackageCategory.Token, "tickets", canvas =>
        {
            foreach (var (x, y) in ((float, float)[])[(50, 44), (78, 62), (54, 84)])
                canvas.At(x, y, 0.7f, ticket);
        });
        Add(PremiumShopPackageCategory.SubscriptionPass, "token", canvas => Treasures.Pass(canvas, Sea.Lit(0.2f), MenuThings.Ship));
        Add(PremiumShopPackageCategory.SubscriptionPass, "login", canvas => Treasures.Pass(canvas, Petal, Goods.Parcel));

        void Add(PremiumShopPackageCategory category, string name, Action<SKCanvas> drawing)
        {
            var path = new PremiumShopPackage { Category = category, IconAssetName = name }.GetIconPath();
            list.Add(path, () => Icons.Make(ContentList.NameOf(path), drawing));
        }
    }
}
