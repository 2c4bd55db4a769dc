using Mewkin2.Net;

namespace Mewkin2;

// The gifts for coming back, one card after the other.
public sealed partial class UIGameTop : ILoginBonusScreens
{
    Task ILoginBonusScreens.Open() => Task.CompletedTask;
    Task ILoginBonusScreens.Close() => Task.CompletedTask;

    async Task ILoginBonusScreens.Show(UserLoginBonusPopup popup, bool existNext)
    {
        var closed = Future.PromisedBy<bool>(this);
        ChangeVisible(TransitionAnchor.None);
        await GameUI.I.Stacker.Open<UILoginBonus>(UILoginBonus.AssetPath, new UILoginBonus.Param { UserLoginBonusPopup = popup, ExistNext = existNext, OnClose = () => closed.Success(true) });
        await closed;
    }
}
