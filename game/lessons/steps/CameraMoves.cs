/*
 * Lesson steps that move the camera, or decide whether the player may. The flights to a place
 * share MoveCameraImpl, which waits until the island is in view, starts one tween and ends the
 * step from its callback; its subclasses supply the target and the distance. The steps for the
 * usual view and for the guide keep their own isInit flag to start once, and end through callbacks
 * as well. StopCamera and ReleaseCamera on the manager form a pair that spans steps: a lock taken
 * in one is lifted by another.
 */
using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>The camera flies to something as soon as the island is in view.</summary>
public abstract class MoveCamera : TutorialBase
{
    [Slot("Offset"), Desc("目標からのずれ")] public Vector3 Offset;
    [Slot("MoveSpeed"), Desc("1秒に進む長さ。0ならすぐ")] public float MoveSpeed = 30;
    [Slot("LockMoveControl"), Desc("プレイヤーはカメラを動かせない")] public bool LockMoveControl;
}

/// <summary>
/// Subclasses fill in Distance and GetPosition and may prepare the camera in OnInitialize, where
/// the base call has to come first because it resets the state OnUpdate relies on.
/// </summary>
public abstract class MoveCameraImpl<T> : TutorialBaseImpl<T> where T : MoveCamera
{
    ParameterBinding<Vector3> m_Offset = "Offset";
    ParameterBinding<float> m_MoveSpeed = "MoveSpeed";
    ParameterBinding<bool> m_LockMoveControl = "LockMoveControl";
    Tween? move;
    /// <summary>
    /// wasCovered keeps the raycast target as it was before the step, since OnUpdate overwrites it
    /// at each call.
    /// </summary>
    bool isInit, wasCovered;

    protected static CameraControl Camera => CameraManager.I.Control;
    protected abstract float Distance { get; }

    /// <summary>Without one the camera stays.</summary>
    protected abstract Vector3? GetPosition();

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (isInit, move, wasCovered) = (false, null, ui is { RaycastTarget: true });
        // OnTerminate doesn't lift this lock, so the player stays without control until something
        // calls ReleaseCamera, as UnlockCameraControl does.
        if (m_LockMoveControl.Resolve(this))
            Manager?.StopCamera();
    }

    /// <summary>
    /// The first update with the island in view starts the flight. After that a null, running or
    /// completed tween is left alone, and one that is neither active nor completed was cut off, so
    /// a new one is started in its place.
    /// </summary>
    protected sealed override void OnUpdate()
    {
        var isIslandInView = GameManager.I.IsInGameScene && GameUI.I.Stacker.IsEmpty;
        // A tap on a house would lead away from where the next step needs the camera.
        SetTutorialUIRaycastTarget(isIslandInView);
        // A talk that ends takes the camera back once more.
        if (isInit && move is not { IsActive: false, IsCompleted: false } || !isIslandInView)
            return;
        isInit = true;
        // The slots and the target are read again at each start, so a flight begun anew goes to
        // where the target is by then. OnUpdate doesn't end the step itself; that is left to
        // OnComplete.
        move = TutorialManager.MoveCamera(m_MoveSpeed.Resolve(this), GetPosition(), m_Offset.Resolve(this), Distance, OnComplete);
    }

    protected virtual void OnComplete() => Terminate();
    protected override void OnTerminate() => SetTutorialUIRaycastTarget(wasCovered);
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/距離"), Desc("カメラの距離だけを変えます。")]
public sealed class MoveCameraDistance : MoveCamera
{
    [Slot("DistanceParam"), Desc("0ならいつもの距離")] public float distance;

    public override IUniversalAction Derive() => new MoveCameraDistanceImpl();
}

public sealed class MoveCameraDistanceImpl : MoveCameraImpl<MoveCameraDistance>
{
    ParameterBinding<float> m_Distance = "DistanceParam";

    /// <summary>
    /// A number within 1e-6 of zero counts as not set: 0 gives the default distance, 25 gives 25.
    /// </summary>
    protected override float Distance
        => m_Distance.Resolve(this) is var wanted && Math.Abs(wanted) > 1e-6f ? wanted : Camera.DefaultDistance;
    /// <summary>
    /// The target is the point already looked at, so with no Offset just the distance changes.
    /// </summary>
    protected override Vector3? GetPosition() => Camera.LookAtPosition;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The camera is already at the wanted distance, so there is no flight to wait for.
        if (m_Distance.Resolve(this) == Camera.Distance)
            Terminate();
    }
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/施設"), Desc("カメラが施設へ飛びます。")]
public sealed class MoveCameraToBuildingSpace : MoveCamera
{
    [Slot("FacilityType")] public FacilityType FacilityType = FacilityType.Default;
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId;
    [Slot("DistanceParam")] public float distance;

    public override IUniversalAction Derive() => new MoveCameraToBuildingSpaceImpl();
}

public sealed class MoveCameraToBuildingSpaceImpl : MoveCameraImpl<MoveCameraToBuildingSpace>
{
    ParameterBinding<FacilityType> m_FacilityType = "FacilityType";
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId";
    ParameterBinding<float> m_Distance = "DistanceParam";

    /// <summary>
    /// Handed on as it is: a 0 isn't replaced by the default distance, as it is in
    /// MoveCameraDistanceImpl.
    /// </summary>
    protected override float Distance => m_Distance.Resolve(this);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The camera is already on its way to the main or far view, so neither the talk state nor
        // the default state is touched.
        if (Camera.CurrentEvent is CameraControl.Event.ToMain or CameraControl.Event.ToFar)
            return;
        // After a talk it doesn't go back first, but flies on from whoever has spoken.
        (Camera.CurrentState as CameraControlStateTalkField)?.SetMoveCameraEnd(false);
        Camera.SetDefaultState();
    }

    /// <summary>
    /// For Store the id is ignored and the store itself is taken. The target is the centre of the
    /// bounds, or null when the facility isn't found.
    /// </summary>
    protected override Vector3? GetPosition()
        => (m_FacilityType.Resolve(this) == FacilityType.Store
            ? FacilityManager.I.GetStoreControl()
            : TutorialManager.GetFacility(m_FacilityId.Resolve(this)))?.GetFullBounds().Center;
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/目印"), Desc("カメラが目印のついたものへ飛びます。")]
public sealed class MoveCameraToObjectBase : MoveCamera
{
    [Slot("Key")] public MarkerName key;
    [Slot("DistanceParam")] public float distance = 30;

    public override IUniversalAction Derive() => new MoveCameraToObjectBaseImpl();
}

public sealed class MoveCameraToObjectBaseImpl : MoveCameraImpl<MoveCameraToObjectBase>
{
    ParameterBinding<MarkerName> m_Key = "Key";
    ParameterBinding<float> m_Distance = "DistanceParam";

    protected override float Distance => m_Distance.Resolve(this);

    /// <summary>
    /// The centre of the object is preferred, and the marker's own position serves when the object
    /// is gone. A marker of another kind gives null.
    /// </summary>
    protected override Vector3? GetPosition() => Manager?.GetMarker(m_Key.Resolve(this)) is ObjectBaseMarker marker
        ? marker.objectBase.OrNull()?.GetFullBounds().Center ?? marker.Transform.Position
        : null;
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/いつもの位置"), Desc("カメラをいつもの見え方に戻します。")]
public sealed class MoveCameraNormalize : TutorialBase
{
    public override IUniversalAction Derive() => new MoveCameraNormalizeImpl();
}

public sealed class MoveCameraNormalizeImpl : TutorialBaseImpl<MoveCameraNormalize>
{
    const float Duration = 1;

    bool isInit;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isInit = false;
    }

    protected override void OnUpdate()
    {
        // The move takes several updates, and without the flag each of them would start another
        // one.
        if (isInit)
            return;
        isInit = true;
        if (Manager is { } manager)
            manager.MoveCameraNormalize(Duration, Terminate);
        else
            Terminate();
    }
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/案内役"), Desc("案内役に近づくか、離れます。")]
public sealed class MoveCameraToChara : TutorialBase
{
    [Slot("IsStart"), Desc("近づく。falseなら離れる")] public bool IsStart = true;
    [Slot("Duration")] public float Duration;
    [Slot("Distance"), Desc("離れるときの距離")] public float Distance;
    [Slot("NpcId")] public int npcId;
    [Slot("Offset")] public Vector3 Offset;

    public override IUniversalAction Derive() => new MoveCameraToCharaImpl();
}

/// <summary>
/// IsStart chooses the direction. Duration counts for both, NpcId and Offset just for coming near,
/// Distance just for going away.
/// </summary>
public sealed class MoveCameraToCharaImpl : TutorialBaseImpl<MoveCameraToChara>
{
    ParameterBinding<bool> m_IsStart = "IsStart";
    ParameterBinding<float> m_Duration = "Duration", m_Distance = "Distance";
    ParameterBinding<int> m_NpcId = "NpcId";
    ParameterBinding<Vector3> m_Offset = "Offset";
    bool isInit;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isInit = false;
    }

    protected override void OnUpdate()
    {
        if (isInit || !GameManager.I.IsInGameScene || !GameUI.I.Stacker.IsEmpty)
            return;
        isInit = true;
        if (m_IsStart.Resolve(this))
            GoNear();
        else if (Camera.CurrentState is CameraControlStateTalkField talk)
        {
            (talk.Parameter as CameraControlStateTalkField.Param)?.MoveCameraDuration = m_Duration.Resolve(this);
            // The duration is written into the talk's parameter first, as it still holds the one
            // from coming near. The task isn't awaited; GoOn ends the step.
            talk.ZoomOutWithFinish(m_Distance.Resolve(this), GoOn).Forget();
        }
        else
            Terminate();
    }

    static CameraControl Camera => CameraManager.I.Control;

    void GoNear()
    {
        if (Charas?.GetUniqueNPCById(m_NpcId.Resolve(this)) is not { } npc)
        {
            Terminate();
            return;
        }
        var param = new CameraControlStateTalkField.Param
        {
            TargetPosition = npc.CachedTransform,
            Mewkin = npc,
            MoveCameraDuration = m_Duration.Resolve(this),
            Offset = m_Offset.Resolve(this),
            OnCompleteZoomIn = Terminate,
        };
        // Taken before the camera leaves, so that a lesson broken off during the talk has a way
        // back to the default state.
        Manager?.Holds.Take(Near, static () => { }, static () => Camera.SetDefaultState());
        Camera.StartTalkFieldView(param);
    }

    void GoOn()
    {
        Manager?.Holds.Release(Near);
        Terminate();
    }

    /// <summary>
    /// The step that comes near and the later one that goes away are different objects, and this
    /// shared key lets the second release what the first took.
    /// </summary>
    const string Near = "talk camera";
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/カメラワーク"), Desc("用意したカメラワークを再生します。")]
public sealed class MoveCameraByVirtualCamera : TutorialBase
{
    [Slot("FileName")] public string FileName = "";

    public override IUniversalAction Derive() => new MoveCameraByVirtualCameraImpl();
}

public sealed class MoveCameraByVirtualCameraImpl : AsyncTutorialImpl<MoveCameraByVirtualCamera>
{
    ParameterBinding<string> m_FileName = "FileName";

    /// <summary>
    /// The token is passed on, so that cancelling the step reaches the playback too.
    /// </summary>
    protected override Task Run(CancellationToken token) => CameraManager.I.PlayVirtualCamera(m_FileName.Resolve(this) ?? "", token);
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/操作を止める"), Desc("プレイヤーがカメラを動かせなくするか、自由にします。")]
public sealed class LockCamera : TutorialBase
{
    [Slot("EnableLock")] public bool EnableLock;

    public override IUniversalAction Derive() => new LockCameraImpl();
}

public sealed class LockCameraImpl : InstantTutorialImpl<LockCamera>
{
    ParameterBinding<bool> m_EnableLock = "EnableLock";

    protected override void Act()
    {
        // EnableLock is false unless set, so a step left as it is frees the camera, just like
        // UnlockCameraControl.
        if (m_EnableLock.Resolve(this))
            Manager?.StopCamera();
        else
            Manager?.ReleaseCamera();
    }
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/操作を戻す"), Desc("プレイヤーがまたカメラを動かせます。")]
public sealed class UnlockCameraControl : TutorialBase
{
    public override IUniversalAction Derive() => new UnlockCameraControlImpl();
}

public sealed class UnlockCameraControlImpl : InstantTutorialImpl<UnlockCameraControl>
{
    protected override void Act() => Manager?.ReleaseCamera();
}

[UniversalAction(PathPrefix.Tutorial + "カメラ/動ける範囲"), Desc("エリアのカメラの範囲を切りかえます。")]
public sealed class SetCameraSubSetting : TutorialBase
{
    [Slot("index"), Desc("-1なら元の範囲")] public int Index;

    public override IUniversalAction Derive() => new SetCameraSubSettingImpl();
}

public sealed class SetCameraSubSettingImpl : InstantTutorialImpl<SetCameraSubSetting>
{
    ParameterBinding<int> m_Index = "index";

    /// <summary>
    /// Without an area nothing happens, and the step is over all the same.
    /// </summary>
    protected override void Act() => CameraManager.I.Control.Area.OrNull()?.ChangeCameraData(m_Index.Resolve(this));
}
