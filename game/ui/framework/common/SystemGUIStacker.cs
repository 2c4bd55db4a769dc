using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Holds the common dialogs and the other screens that exist in every scene.</summary>
public sealed class SystemGUIStacker : AppUIStacker
{
    protected override IFuture OnBeginPush()
    {
        ServiceLocator<IWorldSpaceUI>.Instance?.OnStackChangedSystemGUI(isVisible: false);
        return base.OnBeginPush();
    }

    protected override IFuture OnUIPushed(IStackableUI screen)
    {
        PlaceAmongCovers();
        return base.OnUIPushed(screen);
    }

    protected override IFuture OnPop()
    {
        PlaceAmongCovers();
        return base.OnPop();
    }

    protected override void OnEmptied()
    {
        ServiceLocator<IWorldSpaceUI>.Instance?.OnStackChangedSystemGUI(isVisible: true);
        base.OnEmptied();
    }

    /// <summary>
    /// While it asks something it lies above the shield, which then can't keep the
    /// player from answering a dialog that is being covered.
    /// </summary>
    protected override void OnWorking(bool isWorking) => Owner.GetOrAdd<CanvasGroup>().BlocksTouches = !isWorking;

    static void PlaceAmongCovers()
    {
        if (CommonUI.IsValid)
            CommonUI.I.PlaceStacker();
    }
}
