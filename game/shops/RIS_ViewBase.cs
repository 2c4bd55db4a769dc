/*
 * Shows the part of the shop's packages that belongs to one category. RubyItemShop hands the whole
 * list to UpdateScrollView, which filters it by PackageCategory, wraps each package with the
 * shared callback and builds the cells. The subclasses differ only in the category they name.
 */
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The packages of one kind, and a word when there are none.</summary>
public abstract class RIS_ViewBase : Component
{
    const int CellCount = 6;

    public ScrollView scrollView = null!;
    public SceneObject cellTemplate = null!;
    public SceneObject EmptyObj = null!;

    /// <summary>
    /// Used twice: to filter the packages here, and by RubyItemShop to find the view that belongs
    /// to the open tab.
    /// </summary>
    public abstract PremiumShopPackageCategory PackageCategory { get; }

    public void DisplaySwitching(bool isShow) => Owner.SetActiveCheck(isShow);

    /// <param name="onBought">Told how all packages are after the player took one.</param>
    public void UpdateScrollView(PremiumShopPackage[] packages, Action<PremiumShopPackage[]> onBought)
    {
        // The filter keeps the order of the incoming list, so cells stand as the packages came.
        RIS_CellBase.Data[] shown =
        [
            .. packages.Where(package => package.Category == PackageCategory).Select(package => new RIS_CellBase.Data(package, onBought)),
        ];
        scrollView.Build(shown, cellTemplate, CellCount, ScrollView.DefaultScrollPosition);
        EmptyObj.SetActiveCheck(shown.Length == 0);
    }
}

public sealed class RIS_ValuePackView : RIS_ViewBase
{
    public override PremiumShopPackageCategory PackageCategory => PremiumShopPackageCategory.Bundle;
}

public sealed class RIS_PuzzleSkillView : RIS_ViewBase
{
    public override PremiumShopPackageCategory PackageCategory => PremiumShopPackageCategory.PuzzleSkill;
}

public sealed class RIS_SubscriptionView : RIS_ViewBase
{
    public override PremiumShopPackageCategory PackageCategory => PremiumShopPackageCategory.SubscriptionPass;
}

public sealed class RIS_TokenView : RIS_ViewBase
{
    public override PremiumShopPackageCategory PackageCategory => PremiumShopPackageCategory.Token;
}
