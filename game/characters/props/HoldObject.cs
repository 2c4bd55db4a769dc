using Engine.Animation;

namespace Mewkin2;

/// <summary>A prop that characters take into a hand, put down and give back. It knows where it belongs, and how it looks there.</summary>
public partial class HoldObject : Component
{
    TransformSnapshot defaultTransform = null!;
    bool isDuplicatedObject;
    CancellationTokenSource? lifeTime;

    public Transform CachedTransform => Transform;
    public Animator? Animator { get; private set; }

    /// <summary>Who holds it.</summary>
    public CharaBase? Holder { get; private set; }

    public CharaBase.JointType JointType { get; private set; }

    /// <summary>Stays in the hand through a pause.</summary>
    public bool IgnorePauseRestore { get; set; }

    protected virtual void OnInit() { }
    protected virtual void OnHold() { }
    protected virtual void OnPut() { }
    protected virtual void OnRestore() { }
    protected virtual void OnRelease() { }

    public void Init(bool isDuplicatedObject)
    {
        this.isDuplicatedObject = isDuplicatedObject;
        Animator = Get<Animator>();
        TakeMaterials();
        ApplyVanish(1f);
        defaultTransform = new TransformSnapshot(Transform);
        Animator?.Evaluate(0f);
        OnInit();
    }

    /// <summary>A copy for one use only.</summary>
    public HoldObject Duplicate()
    {
        var copy = Utility.Instantiate(this, Transform.Parent);
        copy.Owner.SetActive(true);
        (copy.Transform.LocalPosition, copy.Transform.LocalRotation, copy.Transform.LocalScale) =
            (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale);
        copy.Init(true);
        return copy;
    }

    public void Hold(CharaBase holder, CharaBase.JointType jointType, Transform? parent)
    {
        (Holder, JointType) = (holder, jointType);
        Transform.SetParent(parent, keepWorld: false);
        (Transform.LocalPosition, Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        Owner.SetActive(true);
        OnHold();
    }

    /// <summary>Back among the things it belongs to, but where it is now. It still counts as held.</summary>
    public void Put()
    {
        Transform.SetParent(defaultTransform.Parent);
        Transform.LocalScale = defaultTransform.LocalScale;
        OnPut();
    }

    public void ResetTransform()
    {
        defaultTransform.Resume();
        Owner.SetActive(true);
        SetEnableRenderers(true);
    }

    /// <summary>Gets a copy back when it is done with.</summary>
    internal Action<HoldObject>? Lender { get; set; }

    /// <summary>Back to where it belongs. A copy that nobody has lent ends with this.</summary>
    public void Restore()
    {
        OnRestore();
        EndLifeTime();
        if (isDuplicatedObject && Lender is null)
        {
            Owner.Destroy();
            return;
        }
        (Holder, IgnorePauseRestore) = (null, false);
        StopAnimator();
        defaultTransform.Resume();
        SetEnableRenderers(true);
        var lender = Lender;
        Lender = null;
        lender?.Invoke(this);
    }

    /// <summary>Wherever it was left, and whatever was done to it: as it was made.</summary>
    internal void StartOver()
    {
        if (Holder is not null || Transform.Parent != defaultTransform.Parent)
            Restore();
        StartOverLook();
    }

    /// <summary>Nobody's from now on; it stays where it is.</summary>
    public void Release()
    {
        OnRelease();
        (Holder, IgnorePauseRestore) = (null, false);
    }

    /// <summary>Goes back by itself after some seconds, counted anew with each call.</summary>
    public void SetLifeTime(float lifeTime)
    {
        EndLifeTime();
        this.lifeTime = new CancellationTokenSource();
        RestoreAfter(lifeTime, this.lifeTime.Token).Forget();
    }

    async Task RestoreAfter(float seconds, CancellationToken token)
    {
        try
        {
            await Wait.Seconds(MathF.Floor(seconds * 1000f) / 1000f, token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        if (Holder.OrNull() is { } holder)
            holder.RestoreHoldingObject(JointType);
        else
            Restore();
    }

    void EndLifeTime()
    {
        lifeTime?.Cancel();
        lifeTime = null;
    }

    protected override void OnDestroy()
    {
        EndLifeTime();
        ReleaseMaterials();
    }
}
