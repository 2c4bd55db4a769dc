using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>
/// A weed, a stone, something that was washed ashore: it takes up a little of
/// a park until the player has somebody remove it.
/// </summary>
public partial class DecoWasteland : DecoControl, IWasteland, IPlanningControl
{
    /// <summary>Turned by the direction in which it lies; all of it when there are none.</summary>
    public SceneObject[] rotateObjs = [];

    /// <summary>Where thrown things land.</summary>
    public Transform? dropTargetPos;

    /// <summary>Longer than any tap.</summary>
    const float HoldTime = 0.6f;

    Tween? holding;
    bool isStartRemoval;

    [field: NotSaved] public WastelandInfo? WastelandInfo { get; private set; }

    /// <summary>Nothing larger lies on it.</summary>
    [field: NotSaved] public bool IsBreakable { get; private set; } = true;

    /// <summary>A tap may open the screen. Not any more once everything was handed over.</summary>
    [field: NotSaved] public bool CanOpenUI { get; set; } = true;

    /// <summary>It can be removed with a tool that is at hand beside it.</summary>
    public bool TakesTool => IsBreakable && CanOpenUI && WastelandInfo is { RemovalItemAmount.Amount: > 0 };

    [field: NotSaved] public bool IsStartBuilding { get; set; }

    public SceneObject[] RotateObjs => rotateObjs;
    public SceneObject Object => Owner;
    public bool NeedExecute => !isStartRemoval;
    public IPlanningData? PlanningData => WastelandInfo;
    public IPlanningData? GetPlanningData() => WastelandInfo;
    public string GetDispName() => Text(TextIdWasteland.Scene_Title);

    public MewkinBase? Mewkin => null;
    public Transform CameraCenterObject => CachedTransform;
    public Vector3 GetDropTargetPos => (dropTargetPos ?? CachedTransform).Position;
    public bool CompletePlanEndApi => true;
    public string BuildUIAssetPath => UIWasteland.AssetPath_Small;
    public bool IsSeenInPlace => true;

    protected override bool IsEditable => false;
    public override bool CanStorage => false;
    public override bool CanOverride => false;
    public override bool HasCheckOverride => false;
    public override bool CanPutFloor => false;
    protected override bool IsUseMewkinWaitPoints => false;
    protected override bool IsEnabelChangeColor => ServiceLocator<IFieldScreens>.Instance is not { IsCameraMode: true };

    public void InitWasteland(IWastelandData? data) => WastelandInfo = data as WastelandInfo;

    /// <summary>Lays it where its record says.</summary>
    /// <param name="decoId">Its kind, which no table of decorations knows.</param>
    public void SetUpGrid(ParkControl park, int decoId)
    {
        var info = WastelandInfo!;
        SetUpGrid(park, decoId, "", info.Position, info.PositionInfo!.Direction);
        foreach (var part in rotateObjs is [] ? [Owner] : rotateObjs)
            part.Transform.LocalEuler = part.Transform.LocalEuler with { Y = info.PositionInfo.Direction };
    }

    protected override bool AnswersTaps => true;

    protected override void OnTapDownAction() { }

    bool IsAnswering => !TapLog.Refuses(WastelandInfo is null) && !TapLog.Refuses(!CanOpenUI)
        && !TapLog.Refuses(!(GameManager.IsValid && GameManager.I.IsGameTop))
        && !TapLog.Refuses(UserUnlockedGameFeature.IsLocked(GameFeature.Carpenter));

    protected override void OnTapDown()
    {
        base.OnTapDown();
        holding?.Kill();
        holding = Tweens.Call(HoldTime, OpenPalette).EndWith(this);
    }

    protected override void OnTapLeave()
    {
        holding?.Kill();
        base.OnTapLeave();
    }

    /// <summary>A finger that rests on it gets the tool right there, for this one and the next ones.</summary>
    void OpenPalette()
    {
        if (!IsAnswering || !TakesTool || ServerDataManager.I.User is not { IsTutorialEnd: true } || CommonUI.I.Shield.IsFilled)
            return;
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        GameUI.I.Stacker.Push<UIWastelandSmall>(UIWastelandSmall.AssetPath, new UIWastelandSmall.Param { Target = this });
    }

    protected override void OnTapAction()
    {
        if (IsAnswering)
            OnTapActionImpl();
    }

    /// <summary>What a tap would do.</summary>
    public void Visit() => OnTapActionImpl();

    protected virtual void OnTapActionImpl()
    {
        if (!IsBreakable)
        {
            TellWhatIsInTheWay();
            return;
        }
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        UIOpen.OpenBuildView(this);
        PreloadRemovalTemplate().Forget();
    }

    protected void TellWhatIsInTheWay() => FindCover()?.AskToBeFirst(this);

    public void OnTapChara() => OnTapAction();
    public void OnThrowItem(int itemId, bool isClick) { }
    public void UpdateCanBuildingIcon() { }

    /// <summary>Looks whether something larger still lies on it.</summary>
    public void UpdateDismantling()
    {
        var isFree = FindCover() is null;
        if (isFree && !IsBreakable)
            SetUpPhysicsAgain();
        IsBreakable = isFree;
    }

    Wasteland? FindCover() => FieldManager.Here?.GetWastelands().OfType<Wasteland>().FirstOrDefault(Covers);

    bool Covers(Wasteland large)
    {
        if (large.DismantlingObject is not { UsePositionInfos: { } cells } || EditParam is not { } own
            || WastelandInfo?.PositionInfo is not { } place)
            return false;
        return Array.Exists(cells, cell => cell.ParkId == place.ParkId
            && cell.PosX >= own.Point.X && cell.PosX < own.Point.X + own.Size.X && cell.PosY >= own.Point.Y
            && cell.PosY < own.Point.Y + own.Size.Y);
    }
}
