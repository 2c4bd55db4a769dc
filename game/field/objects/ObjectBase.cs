namespace Mewkin2;

/// <summary>
/// Everything that is placed on an island. Its owner runs <see cref="Init"/>, <see cref="SetUpRendering"/> and
/// <see cref="SetUpPhysics"/> in this order and then <see cref="Execute"/> each frame.
/// </summary>
public abstract partial class ObjectBase : Component
{
    /// <summary>Before the object's own name: the child that holds its model.</summary>
    public const string ModelPrefix = "mdl_";

    List<Transform>? ignoreChangeColorModels;
    Vector3 defaultPosition;

    public Transform Model { get; protected set; } = null!;
    public List<Transform>? OptionalModels { get; protected set; }

    /// <summary>The model's scale without a finger on it.</summary>
    public Vector3 DefaultScale { get; private set; } = Vector3.One;

    public Transform CachedTransform => Transform;

    /// <summary>How high above the cells it stands.</summary>
    public virtual float OffsetHeight => 0f;

    /// <summary>The purchase that puts it here is still under way.</summary>
    public bool IsBuildingByShop { get; set; }

    /// <summary>How far the doors are open.</summary>
    public float OpenRate { get; protected set; } = 1f;

    protected static PathControl? Path => FieldManager.GetInstance()?.Path;

    protected virtual void OnInit() { }
    protected virtual void OnCompleteInit() { }
    protected virtual void OnSetUpRendering() { }
    protected virtual void OnSetUpPhysics() { }
    protected virtual void OnExecute() { }
    protected virtual void OnRelease() { }
    public virtual void OnUpdateOpenRate() => OpenRate = 1f;

    protected virtual Transform? GetModelRoot() => Owner.FindPath(ModelPrefix + Owner.Name)?.Transform;
    protected virtual List<Transform>? GetOptionalModelRoots() => null;

    /// <summary>Parts that no tint reaches.</summary>
    protected virtual List<Transform>? GetIgnoreChangeColorModelRoots() => null;

    public void Init()
    {
        Model = GetModelRoot() ?? CachedTransform;
        OptionalModels = GetOptionalModelRoots();
        ignoreChangeColorModels = GetIgnoreChangeColorModelRoots();
        ignoreChangeColorModels?.RemoveAll(static root => !root.IsAlive());
        FindColliders();
        OnInit();
        FindRenderers();
        Colliders = [.. colliderList];
        CollidersInFacility = [.. colliderInFacilityList];
        OnCompleteInit();
    }

    public void SetUpRendering()
    {
        (defaultPosition, DefaultScale) = (Model.LocalPosition, Model.LocalScale);
        TakeMaterials();
        OnSetUpRendering();
        CheckInitialVanish();
    }

    public void SetUpPhysics()
    {
        InitTap();
        InitReserveRange(false);
        TakePlace();
    }

    /// <summary>As it was made, whatever has happened to it since. Then it can be put somewhere else.</summary>
    protected void StartOver()
    {
        handling.Stop();
        CloseTapAndHoldGage();
        EndBlinkColor();
        ForgetVanish();
        (Model.LocalPosition, Model.LocalScale) = (defaultPosition, DefaultScale);
        waitMewkins.Clear();
        mewkinWaitPoints.Clear();
        delayTapInterval = 0f;
        IsChangeColor = false;
    }

    /// <summary>After the object was moved, or its model changed.</summary>
    public void SetUpPhysicsAgain()
    {
        OpenPath(false);
        InitReserveRange(true);
        TakePlace();
    }

    void TakePlace()
    {
        UpdateBounds();
        ClosePath(false);
        OnSetUpPhysics();
    }

    public void Execute()
    {
        if (delayTapInterval > 0f)
            delayTapInterval -= Time.deltaTime;
        UpdateEditModeColor();
        UpdateBlinkColor();
        UpdateVanish(false, false);
        OnExecute();
    }

    /// <summary>Takes it off the field and destroys it.</summary>
    public void Stock(Action? onComplete, bool isForceOpenPath)
    {
        if (IsEditMode)
            EndEditMode(false);
        OnStock(() =>
        {
            Utility.DestroySceneObject(Owner, immediate: true);
            onComplete?.Invoke();
        });
    }

    /// <summary>Leaves whatever it belongs to, then runs the callback, which destroys it.</summary>
    protected virtual void OnStock(Action onComplete) => onComplete();

    protected sealed override void OnDestroy()
    {
        // With the whole area its paths go, too.
        if (isPathClosed && FieldManager.Here is not null)
            Path?.OpenPath(this, isForce: true);
        vanishTween?.Kill();
        handling.Stop();
        CloseTapAndHoldGage();
        ReleaseMaterials();
        OnRelease();
    }
}
