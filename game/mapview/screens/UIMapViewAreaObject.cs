using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// What is written over an island of the map: its name, a lock, the ship, an arrow, a
/// mark for what is done. Each part has a place of its own.
/// </summary>
public sealed partial class UIMapViewAreaObject : UIMapViewObject<UIMapViewAreaObject.Param>
{
    public enum ShipState { Stop = 0, Move = 1, Arrival = 2 }

    public sealed class Param : UIMapViewObjectParam
    {
        public int AreaId;
        public Action? OnUnLockComplete;

        // From the island to each part.
        public Vector3 AreaInfoOffset, LockIconOffset, PinOffset, UnlockArrowOffset, AlertOffset, ClearOffset;

        /// <summary>Where the route to the next island begins.</summary>
        public Vector3 NextDotPos;

        public bool IsLock, IsClear;

        /// <summary>The island after this one was just opened, and the ship waits to go there.</summary>
        public bool IsUnlockedNextArea;
    }

    public Label areaName = null!;
    public SceneObject[] unlockObjects = [], lockObjects = [];
    public SceneObject? keyObject, clearObject, clearEffect, lockOpenEffect;
    public RectTransform infoRoot = null!,
        lockIconRoot = null!,
        pinRoot = null!,
        unlockArrowRoot = null!,
        alertRoot = null!,
        clearRoot = null!;
    public SimpleTweenSequencePlayer lockOpenAnimatior = null!;

    /// <summary>Lies over the island itself; by it lessons find the island.</summary>
    public ButtonMarker islandMarker = null!;

    /// <summary>In seconds.</summary>
    public float clearDuration = 2f, displayClearTiming = 0.25f;

    Vector3 pinPos;
    ShipState shipState;
    FrontUIBase? hint;

    public RectTransform PinRoot => pinRoot;
    public RectTransform AlertRoot => alertRoot;
    public int AreaId => Shown.AreaId;

    static MarkerName MarkerOf(int areaId) => MarkerName.MapView_Area1 + (areaId - PlayerArea.Home);

    public override void Setup(Param param)
    {
        shipState = ShipState.Stop;
        pinPos = param.IsUnlockedNextArea ? param.NextDotPos : param.TargetPos + param.PinOffset;
        base.Setup(param);
        islandMarker.ChangeMarker(MarkerOf(param.AreaId));
        SetLockIconEnable(param.IsLock);
        areaName.Text = ServerDataManager.I.Area.Get(param.AreaId)?.Name ?? "";
        if (param.IsClear)
            clearObject.SetActiveCheck(true);
    }

    public override void UpdatePosition()
    {
        var place = Shown.TargetPos;
        Put(islandMarker.RectTransform!, place);
        Put(infoRoot, place + Shown.AreaInfoOffset);
        Put(lockIconRoot, place + Shown.LockIconOffset);
        if (shipState != ShipState.Move)
            Put(pinRoot, pinPos);
        Put(unlockArrowRoot, place + Shown.UnlockArrowOffset);
        Put(alertRoot, place + Shown.AlertOffset);
        Put(clearRoot, place + Shown.ClearOffset);
    }

    public void SetLockIconEnable(bool isLock)
    {
        foreach (var part in lockObjects)
            part.SetActive(isLock);
        foreach (var part in unlockObjects)
            part.SetActive(!isLock);
    }

    /// <summary>Tells why nothing happens. While one balloon is open there is no second.</summary>
    public void OpenAlertWindow(string text)
        => hint ??= GameUI.I.FrontUI.Open(
            FrontUIType.HintWindow, new UIHintWindow.HintParam(text, alertRoot.Position.ToVector2(), () => hint = null));

    protected override void OnDestroy()
    {
        if (GameUI.IsValid)
            hint?.Close();
        hint = null;
    }
}
