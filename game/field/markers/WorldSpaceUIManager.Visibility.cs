using Engine.UI;

namespace Mewkin2;

// Screens that cover the island hide its markers, and one swipe reaches several of them.
public sealed partial class WorldSpaceUIManager
{
    readonly List<DragControllerChild> dragControllers = [];
    bool isVisibleBySystemGUI = true, isForceIgnore;

    public bool IsVisibleByFullScreenUI { get; private set; } = true;
    public bool IsVisibleByGameUI { get; private set; } = true;

    /// <summary>Lessons may point at markers.</summary>
    public bool IsVisibleBySystemGUI => isVisibleBySystemGUI || CommonUI.IsValid && CommonUI.I.Stacker.Peek is IBackKeyScreen;

    /// <summary>Hides them while a journey of the camera is on show.</summary>
    public bool IsForceIgnore
    {
        get => isForceIgnore;
        set
        {
            isForceIgnore = value;
            ChangeVisibleAll();
        }
    }

    /// <summary>
    /// Nothing lies over the island, and nothing is in the player's hand: whoever looks for a place sees the ground. Each kind of
    /// marker decides whether that matters.
    /// </summary>
    public bool IsVisibleByUI
        => IsVisibleBySystemGUI && IsVisibleByFullScreenUI && GameUI.I.Top is not { Menu.IsOpen: true }
        && ServiceLocator<IMapView>.Instance is not { OceanCamera.Enabled: true } && !isForceIgnore && IsVisibleByGameUI
        && ServiceLocator<IFieldScreens>.Instance?.TargettingObj is null;

    public void ChangeVisibleAll()
    {
        TakeAll();
        for (var i = 0; i < frameList.Count; i++)
            frameList[i].ChangeVisible(isImmediate: false);
    }

    public void OnStackChangedSystemGUI(bool isVisible)
    {
        isVisibleBySystemGUI = isVisible;
        ChangeVisibleAll();
    }

    public void OnStackChangedFullScreenUI(bool isVisible)
    {
        IsVisibleByFullScreenUI = isVisible;
        ChangeVisibleAll();
    }

    public void OnStackChangedGameUI(bool isVisible)
    {
        IsVisibleByGameUI = isVisible;
        ChangeVisibleAll();
    }

    public void OnBeginDrag(PointerEvent e)
    {
        dragControllers.Clear();
        dragControllers.AddRange(rentRootTrans.Owner.FindAll<DragControllerChild>());
        foreach (var child in dragControllers)
            child.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        foreach (var child in dragControllers)
            child.OnDrag(e);
    }

    public void OnEndDrag(PointerEvent e)
    {
        foreach (var child in dragControllers)
            child.OnEndDrag(e);
        dragControllers.Clear();
    }
}
