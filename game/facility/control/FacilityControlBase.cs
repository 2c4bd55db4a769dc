namespace Mewkin2;

/// <summary>
/// A house of the field, whatever is done there: its doors, its roof, its music, those who are inside, and how it looks
/// while the player looks into it.
/// </summary>
public abstract partial class FacilityControlBase : ObjectBase
{
    public enum FacilityType
    {
        Facility = 0,
        MoveArea = 4,
        Expedition = 5,
        Store = 6,
        Puzzle = 7,
        Lottery = 8,
        WaterWheel = 9,
        Shipping = 10,
        Fishing = 11,
        Common = 999,
    }

    /// <summary>Parts that no tint reaches.</summary>
    public List<Transform> m_ignoreChangeColorRoots = [];

    public DoorControl? m_doorControl;

    /// <summary>How far the house is open with all its doors shut.</summary>
    public float defaultOpenRate;

    /// <summary>How much higher its roof is lifted than others.</summary>
    public float upperMovedPosOffset;

    /// <summary>From how far the player looks into it; 0 leaves that to its size.</summary>
    public float viewModeCameraDistance;

    List<CharaBase> charaList = [];

    public abstract FacilityType Type { get; }

    /// <summary>It is the one that the player looks into.</summary>
    public bool IsViewTarget { get; private set; }

    protected virtual int CharaListCapacity => 32;

    protected override bool IsVanish => true;

    /// <summary>Until its roof is back on, it doesn't fade from the camera that is leaving it.</summary>
    protected override bool IsUpdateVanish => !IsViewTarget && Upper is not { IsUp: true };
    protected override bool IsEnabelChangeColor => ServiceLocator<IFieldScreens>.Instance?.IsCameraMode != true;
    protected override List<Transform> GetIgnoreChangeColorModelRoots() => m_ignoreChangeColorRoots;

    protected virtual void OnBuild() { }
    protected virtual void OnStartViewMode() { }
    protected virtual void OnEndViewMode() { }

    protected override void OnInit() => charaList = new List<CharaBase>(CharaListCapacity);

    protected override void OnRelease()
    {
        CameraManager.GetInstance()?.LookInto(this, false);
        base.OnRelease();
    }

    /// <summary>Once its record is known, before it is seen.</summary>
    public void Build()
    {
        AnalysisStructure();
        OnUpdateOpenRate();
        OnBuild();
    }

    public List<CharaBase> GetCharaList() => charaList;

    /// <summary>The character has come in.</summary>
    /// <param name="isUseMixedLight">It goes out now and then.</param>
    public void AddChara(CharaBase chara, bool isUseMixedLight = false)
    {
        if (!charaList.Contains(chara))
            charaList.Add(chara);
        if (isUseMixedLight)
            LightVector?.AddChara(chara);
    }

    public void RemoveChara(CharaBase chara)
    {
        charaList.Remove(chara);
        LightVector?.RemoveChara(chara);
    }

    /// <summary>The player looks into it: taps reach what is inside.</summary>
    public virtual void StartViewMode()
    {
        IsViewTarget = true;
        if (IsApplyVanish)
            EndVanish(isImmediate: true);
        SetEnableCollider(false);
        SetEnableColliderInFacility(true);
        OnStartViewMode();
        PlayBgm();
        Upper?.Up();
    }

    public virtual void EndViewMode()
    {
        SetEnableCollider(true);
        SetEnableColliderInFacility(false);
        IsViewTarget = false;
        OnEndViewMode();
        StopBgm();
        Upper?.Down();
    }
}
