using Mewkin2.Net;

namespace Mewkin2;

// The gifts for coming back, one card after the other before a blurred island.
public sealed partial class UIGameTop : ILoginBonusScreens
{
    UIBlur? loginBonusBlur;

    async Task ILoginBonusScreens.Open()
    {
        var blurred = Future.PromisedBy<bool>(this);
        ChangeVisible(TransitionAnchor.None);
        loginBonusBlur = await GameUI.I.Stacker.Open<UIBlur>(UIBlur.AssetPath, new UIBlur.Param(() => blurred.Success(true)));
        await blurred;
    }

    async Task ILoginBonusScreens.Show(UserLoginBonusPopup popup, bool existNext)
    {
        var closed = Future.PromisedBy<bool>(this);
        await GameUI.I.Stacker.Open<UILoginBonus>(UILoginBonus.AssetPath, new UILoginBonus.Param
        {
            UserLoginBonusPopup = popup,
            ExistNext = existNext,
            OnClose = () => closed.Success(true),
        });
        await closed;
    }

    async Task ILoginBonusScreens.Close()
    {
        // Whoever went back to the island or to the title in a hurry has closed it already.
        if (!GameUI.IsValid || loginBonusBlur is not { } blur || !GameUI.I.Stacker.Holds(blur))
            return;
        var cleared = Future.PromisedBy<bool>(this);
        blur.OnEscape(() => cleared.Success(true));
        await cleared;
    }
}
