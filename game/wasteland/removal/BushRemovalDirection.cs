using Engine.Animation;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>The places and sequences of a show in which a thicket is pulled out bit by bit.</summary>
public sealed class BushRemovalDirectionObjects : Component
{
    /// <summary>Holds the places where the worker stands, one after the other.</summary>
    public Transform workPointRoot = null!;
    public Director startDirector = null!, endDirector = null!;
    public Sequence? startSequence, endSequence;
    public float lookAtNextDuration = 0.2f;

    /// <summary>Of each bit that goes, with the parameter "Start".</summary>
    public AnimationController? removeAnimationController;

    [field: NotSaved] public Transform[] WorkerPoints { get; private set; } = [];

    public void Init() => WorkerPoints = [.. workPointRoot.Children];

    public void AttachBindingHolder(BindingHolder? holder)
    {
        startDirector.BindingResolver.Set("", holder);
        endDirector.BindingResolver.Set("", holder);
    }

    /// <summary>The first place for those that don't exist.</summary>
    public Transform PointOrFirst(int index) => index >= 0 && index < WorkerPoints.Length ? WorkerPoints[index] : WorkerPoints[0];
}

/// <summary>The worker hops around a thicket, and each bit flies off where it stands.</summary>
public sealed class BushRemovalDirection : WastelandRemovalDirection
{
    const string StartParameter = "Start";

    public SceneObject mewkinObject = null!;

    /// <summary>What is pulled out, by number.</summary>
    public SceneObject?[] removeAnimObjects = [];

    /// <summary>Seen where something comes out; 0 for none.</summary>
    public int removeAnimEffectId = 511;

    /// <summary>Where the worker begins.</summary>
    public int switchIndex;

    readonly List<Animator> removeAnimators = [];
    BushRemovalDirectionObjects data = null!;

    protected override Task LoadEffect()
        => removeAnimEffectId > 0 ? Task.WhenAll(base.LoadEffect(), Preload(removeAnimEffectId)) : base.LoadEffect();

    protected override void StartInit()
    {
        base.StartInit();
        data = Owner.Find<BushRemovalDirectionObjects>(inactive: true)!;
        data.Init();
        data.AttachBindingHolder(Get<BindingHolder>());
        var place = data.PointOrFirst(switchIndex);
        (mewkinObject.Transform.Position, mewkinObject.Transform.Rotation) = (place.Position, place.Rotation);
        foreach (var bit in removeAnimObjects)
        {
            if (!bit.IsAlive())
                continue;
            var animator = bit.GetOrAdd<Animator>();
            bit.SetActive(true);
            animator.Controller = data.removeAnimationController;
            removeAnimators.Add(animator);
        }
    }

    public override async Task StartDirection(CancellationToken token)
    {
        LoadEffect().Forget();
        StartInit();
        await Play(data.startDirector, data.startSequence, token);
        await Play(data.endDirector, data.endSequence, token);
        FacilityManager.GetInstance()?.UpdateCanBuildingIconAll();
        Finish();
    }

    static async Task Play(Director director, Sequence? sequence, CancellationToken token)
    {
        if (sequence is null)
            return;
        director.Play(sequence);
        await Wait.Until(() => director.IsGone || !director.IsPlaying, token);
    }

    public override void CallFunctionFromTimeline(string key, int value, int subValue)
    {
        switch (key)
        {
            case "Anim":
                PlayRemoveAnimation(value).Forget();
                break;
            case "RemoveEffect":
                PlayRemovalEffect(value).Forget();
                break;
            case "LookNext":
                RotateNext(value);
                break;
            case "JumpNext":
                JumpNext(value);
                break;
            case "PlayStepEffect":
                PlayStepEffect(value);
                break;
            default:
                base.CallFunctionFromTimeline(key, value, subValue);
                break;
        }
    }

    /// <summary>The worker turns to the next place.</summary>
    public void RotateNext(int index)
    {
        var worker = mewkinObject.Transform;
        var (from, to) = (worker.Rotation, Angles.LookAlong(data.PointOrFirst(index).Position - worker.Position));
        Tweens.FromTo(0f, 1f, data.lookAtNextDuration, share => worker.Rotation = Quaternion.Slerp(from, to, share))
            .Ease(Ease.Linear).EndWith(this);
    }

    /// <summary>The worker is there. Back at the first place it looks as it did there.</summary>
    public void JumpNext(int index)
    {
        var place = data.PointOrFirst(index);
        mewkinObject.Transform.Position = place.Position;
        if (place == data.WorkerPoints[0])
            mewkinObject.Transform.Rotation = place.Rotation;
    }

    public async Task PlayRemoveAnimation(int part)
    {
        if (removeAnimators.ElementAtOrDefault(part) is not { } animator)
            return;
        animator.SetBool(StartParameter, true);
        animator.Evaluate(0f);
        await Wait.Until(() => !animator.IsAlive() || animator.State().NormalizedTime >= 1f, DestroyToken);
        animator.OrNull()?.Owner.SetActive(false);
    }

    public async Task PlayRemovalEffect(int part)
    {
        if (removeAnimEffectId < 1 || !EffectManager.IsValid)
            return;
        await Wait.Until(() => EffectManager.I.IsLoaded(removeAnimEffectId), DestroyToken);
        if (removeAnimators.ElementAtOrDefault(part) is { } animator)
            EffectManager.I.PlayOneShot(removeAnimEffectId, animator.Transform.Position);
    }

    /// <summary>Dust where the worker stands.</summary>
    public void PlayStepEffect(int index)
    {
        if (index < 0 || index >= data.WorkerPoints.Length)
            return;
        foreach (var effect in data.WorkerPoints[index].Owner.FindAll<ParticleEffect>(inactive: true))
        {
            effect.Owner.SetActive(true);
            effect.Play();
        }
    }
}
