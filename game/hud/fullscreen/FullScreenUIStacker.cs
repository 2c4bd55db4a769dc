using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Holds the screens of a full-screen frame, and tells the frame which of them is on top.</summary>
public sealed class FullScreenUIStacker : EventUIStacker
{
    IStackableUI? announced;

    protected override IFuture OnUIPushed(IStackableUI screen)
    {
        Announce(screen);
        return base.OnUIPushed(screen);
    }

    protected override IFuture OnEndPush()
    {
        // A screen that could not open leaves the one below it on top.
        if (Peek != announced)
            Announce(Peek);
        return base.OnEndPush();
    }

    protected override IFuture OnPop()
    {
        Announce(Peek);
        return base.OnPop();
    }

    void Announce(IStackableUI? top)
    {
        announced = top;
        Dispatch(FullScreenUI.Event.ChangeUI, top as IFullScreenUI);
        Dispatch(FullScreenUI.Event.ChangeFooter, top as IFullScreenUIFooter);
        Dispatch(FullScreenUI.Event.ChangeLeft, top as IFullScreenUILeft);
    }

    /// <summary>The scene around the frame ends with its last screen; the island is not on show yet.</summary>
    protected override void OnEmptied() { }
}
