using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What the game's stackers share: while one opens or closes something, the player can't touch anything.</summary>
public abstract partial class AppUIStacker : UIStacker
{
    UIShield.Hold? hold;

    public event Action? BeginStackChange;
    public event Action? StackChanged;

    public void AddBeginStackerChangeListener(Action listener) => BeginStackChange += listener;
    public void RemoveBeginStackerChangeListener(Action listener) => BeginStackChange -= listener;

    protected override DefaultParam GetDefaultParam() => new AppUIStackerDefaultParam();

    protected override IFuture OnBeginPush() => Begin();
    protected override IFuture OnEndPush() => End();
    protected override IFuture OnBeginPop() => Begin();
    protected override IFuture OnEndPop() => End();
    protected override void OnAbandoned() => End();

    IFuture Begin()
    {
        hold?.Dispose();
        hold = CommonUI.KeepTouchesOff(file: GetType().Name, member: $"{Running}");
        BeginStackChange?.Invoke();
        return Done;
    }

    IFuture End()
    {
        hold?.Dispose();
        hold = null;
        StackChanged?.Invoke();
        return Done;
    }
}

/// <summary>Holds the common dialogs.</summary>
public sealed partial class SystemGUIStacker : AppUIStacker;

/// <summary>Holds the screens of the island.</summary>
public sealed partial class GameUIStacker : AppUIStacker;
