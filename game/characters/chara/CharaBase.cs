using Engine.Animation;
using Engine.Physics;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// Every character on the field. The character manager creates it, sets it up on a move point and ticks it; the kinds of
/// characters hook into its steps.
/// </summary>
public abstract partial class CharaBase : Component, CharaMoveControl.IMover
{
    public enum JointType
    {
        RightGrip = 0,
        LeftGrip = 1,
        MoveJoint = 2,
    }

    /// <summary>What a Mewkin's model is put together from.</summary>
    public enum Parts
    {
        Skin = 1,
        Head = 2,
        Body = 3,
        Eye = 4,
        Mouth = 5,
        FaceAccessory = 6,
    }

    public const float MinCurveRadius = 0.1f;
    public const float MaxCurveRadius = 1f;

    public Transform CachedTransform => Transform;
    public Transform ModelTransform { get; set; } = null!;
    public CharaModelControl Model { get; set; } = null!;

    /// <summary>Plays sequences; not every character has one.</summary>
    public Director? Director { get; set; }

    public CharaMoveControl MoveControl { get; private set; } = null!;

    /// <summary>The root's scale without a finger on it.</summary>
    public Vector3 DefaultScale { get; set; }

    /// <summary>Whether its end is told to the kind of character that it is.</summary>
    public bool IsExecutionOnRelease { get; set; } = true;

    public virtual CharaFlag Flag => CharaFlag.All;

    public float MinRadius => MinCurveRadius;
    public float MaxRadius => MaxCurveRadius;
    public bool IsRotateByTransform => false;

    protected virtual void OnInit() { }
    protected virtual void OnSetUp() { }
    protected virtual void OnExecute() { }
    protected virtual void OnLateExecute() { }
    protected virtual void OnRelease() { }

    protected sealed override void OnCreate() => Init();

    void Init()
    {
        DefaultScale = CachedTransform.LocalScale;
        CachedTransform.MakeRoomForChildren(8);
        MoveControl = new CharaMoveControl(this, this);
        Model = Owner.Find<CharaModelControl>(inactive: true) ?? throw new InvalidOperationException($"{Owner.Path} has no model");
        Model.Init();
        Model.SetHoldingObjectList(holdingObjectList);
        ModelTransform = Model.CachedTransform;
        FindCollider();
        InitDirector();
        InitAnimation();
        OnInit();
    }

    /// <summary>Shows act on whoever plays them. States put contexts of their own in place of this one.</summary>
    void InitDirector()
    {
        if ((Director = Owner.Get<Director>()) is not { } director)
            return;
        director.Stop();
        var self = new Blackboard();
        self.Set<CharaBase>(BlackboardKey.Self, this);
        director.UserData ??= new Context(self);
    }

    /// <summary>Puts it on the field: a new one, or one that has left.</summary>
    public void SetUp(MovePoint? point)
    {
        SetUpTapAction();
        SetUpCollider();
        SetMovePoint(point, true);
        ApplyPositionByMovePoint();
        OnSetUp();
    }

    /// <summary>The character's part of a frame: it moves before it decides.</summary>
    public void Execute()
    {
        MoveControl.Update();
        OnExecute();
    }

    public void LateExecute()
    {
        UpdateAnimation();
        FollowFeet();
        OnLateExecute();
    }

    protected sealed override void OnDestroy()
    {
        LeaveField();
        if (IsExecutionOnRelease)
            OnRelease();
    }

    /// <summary>Nothing on it knows the character any more.</summary>
    protected void LeaveField()
    {
        ReleaseAllHoldObject();
        MoveControl?.Release();
        (ServiceLocator<ICharaManager>.Instance as CharaManager)?.Forget(this);
    }
}
