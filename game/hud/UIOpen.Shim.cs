using Mewkin2.Net;

namespace Mewkin2;

public static partial class UIOpen
{
    public static void Open(string key) => CommonUI.I.TellComingSoon().Forget();
    public static void OpenRubyShop() => Open(nameof(OpenRubyShop));
    public static void OpenRubyItemShop() => Open(nameof(OpenRubyItemShop));
    public static Task GoTo(TransitionDestinationType type, string? parameter) => CommonUI.I.TellComingSoon();
}
