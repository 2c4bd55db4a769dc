using Mewkin2.Net;

namespace Mewkin2;

// The screens of the shops, as those who lead there see them.

/// <summary>The item shop.</summary>
public sealed partial class UIShopTop
{
    public const string AssetPath = "UI/Shop/ShopTop";

    public class Param : AppUIStackerDefaultParam
    {
        /// <summary>The tab that is open first.</summary>
        public ShopItemCategory? TopCategory;

        /// <summary>What is looked at closely right away.</summary>
        public int? OpenDetailId;

        public bool IsDecoSeries;
    }
}

/// <summary>Where rubies are bought.</summary>
public sealed partial class UIRubyShopTop
{
    public const string AssetPath = "UI/RubyShop/RubyShopTop";

    public class Param : AppUIStackerDefaultParam
    {
        public Action? OnClose;
    }
}
