using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The curtain between the island, the tickets and the board. Whatever changes, changes behind it.</summary>
public static class PuzzleCurtain
{
    static SystemGUIStacker Stacker => CommonUI.I.Stacker;

    /// <summary>Ends when it is closed.</summary>
    public static async Task Close(PuzzlePass? ticket, UILoadingAnimation.Type type, PuzzleBg? pictures)
    {
        if (Stacker.Peek is UILoadingAnimation)
            return;
        using var hold = CommonUI.KeepTouchesOff();
        var isClosed = false;
        await Stacker.Open<UILoadingAnimation>(UILoadingAnimation.AssetPath, new UILoadingAnimation.Param
        {
            PuzzlePass = ticket, Type = type, Curtains = pictures?.CurtainsFor(ticket) ?? default, OnShowFinish = () => isClosed = true,
        });
        await Wait.Until(() => isClosed || Stacker.Peek is not UILoadingAnimation);
        // Whoever has to wait sees the garlands come down one by one.
        if (Stacker.Peek is UILoadingAnimation curtain)
            curtain.ShowOrnament(true);
    }

    /// <summary>Ends when it is open, at once if it was.</summary>
    public static async Task Open()
    {
        if (Stacker.Peek is not UILoadingAnimation curtain)
            return;
        curtain.IsDisableAnimation = false;
        curtain.ShowOrnament(false);
        await Stacker.Pop();
    }
}
