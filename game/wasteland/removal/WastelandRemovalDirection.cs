using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>
/// The little show behind which something wild disappears: a worker turns to it, a
/// sequence plays, and its keys say when there is something to gain.
/// </summary>
public class WastelandRemovalDirection : ObjectBase, ITimelineCallFunction
{
    public const int CompleteEffectId = 262;

    /// <summary>The sequence counts as over a little before its end, so that nothing flashes up again.</summary>
    const float EarlyEnd = 0.1f;

    public Transform? modelRoot;

    /// <summary>Works there.</summary>
    public Transform? mewkin;

    /// <summary>How it turns back to its work, once it has seen the player.</summary>
    public Curve MewkinRotationCurve = Curve.Smooth();
    public float rotationDuration = 1f;
    public Sequence? sequence;

    Transform? completeEffectRoot;
    ParticleEffect? completeEffect;

    /// <summary>When it begins. Set by scenery that carries its own show.</summary>
    [NotSaved] public Action? onStart;

    /// <summary>When it is over. Whoever sets it keeps the show's object.</summary>
    [NotSaved] public Action<bool>? onFinish;

    /// <summary>The sequence has come to where something is gained.</summary>
    [field: NotSaved] public Action? GetRewardCallBack { get; set; }

    /// <summary>When the sequence counts as over, in seconds.</summary>
    [field: NotSaved] public float? SequenceTime { get; set; }

    public Transform? Mewkin => mewkin;

    SceneObject ITimelineCallFunction.gameObject => Owner;

    protected override Transform? GetModelRoot() => modelRoot ?? base.GetModelRoot();
    protected override bool IsTapable => false;
    protected override bool IsNeedMovePathClose => false;

    /// <param name="effectRoot">Where it shines at the end.</param>
    public void Init(Transform? effectRoot) => completeEffectRoot = effectRoot;

    /// <summary>Puts a copy of a show where something wild stands.</summary>
    public static WastelandRemovalDirection? Begin(Template template, Transform place)
    {
        if (template.Instantiate(
            FacilityManager.GetInstance()?.CachedTransform ?? place.Parent).Get<WastelandRemovalDirection>() is not { } show)
            return null;
        (show.CachedTransform.Position, show.CachedTransform.Rotation) = (place.Position, place.Rotation);
        show.Init();
        show.SetUpRendering();
        return show;
    }

    /// <summary>Plays it to its end.</summary>
    public virtual async Task StartDirection(CancellationToken token)
    {
        LoadEffect().Forget();
        StartInit();
        SetMewkinRotationToObject();
        await PlaySequence(token);
    }

    protected virtual Task LoadEffect() => Preload(CompleteEffectId);

    protected static Task Preload(int effectId) => EffectManager.IsValid ? EffectManager.I.Preload(effectId) : Task.CompletedTask;

    protected virtual void StartInit() => onStart?.Invoke();

    /// <summary>The sequence is over.</summary>
    protected virtual void OnFinishSequence() { }

    protected async Task PlaySequence(CancellationToken token)
    {
        try
        {
            if (sequence is null || Get<Director>() is not { } director)
                return;
            Bind(director);
            director.Prepare(sequence);
            director.Play(sequence);
            var end = SequenceTime ?? sequence.Duration - EarlyEnd;
            await Wait.Until(() => IsGone || director.Time >= end, token);
        }
        finally
        {
            OnFinishSequence();
            Finish();
        }
    }

    /// <summary>Sequences find the parts of the show under an empty name.</summary>
    protected void Bind(Director director) => director.BindingResolver.Set("", Get<BindingHolder>());

    protected void Finish()
    {
        if (onFinish is { } finish)
            finish(true);
        else
            Utility.DestroySceneObject(Owner);
    }

    /// <summary>The worker greets the player with a look, and turns back.</summary>
    public void SetMewkinRotationToObject()
    {
        if (mewkin.OrNull() is not { } worker || !CameraManager.IsValid)
            return;
        var working = worker.Rotation;
        var facing = Angles.FromEuler(worker.Euler with { Y = CameraManager.I.Control.CachedTransform.Euler.Y + 180f });
        worker.Rotation = facing;
        Tweens.FromTo(
            0f, 1f, rotationDuration,
            share => worker.Rotation = Quaternion.Slerp(facing, working, MewkinRotationCurve.Evaluate(share)))
            .Ease(Ease.Linear).EndWith(this);
    }

    public virtual void CallFunctionFromTimeline(string key, int value, int subValue)
    {
        switch (key)
        {
            case "RotationCamera":
                SetMewkinRotationToObject();
                break;
            case "GetReward":
                OnActivateGetReward();
                break;
            case "Complete":
                ShowCompleteEffect().Forget();
                break;
        }
    }

    public void OnActivateGetReward() => GetRewardCallBack?.Invoke();

    /// <summary>Shines over the place for as long as nothing covers the island.</summary>
    async Task ShowCompleteEffect()
    {
        await Wait.Until(static () => EffectManager.I.IsLoaded(CompleteEffectId), DestroyToken);
        if (!GameManager.I.IsGameTop)
            return;
        // The show may be over before its light is.
        var place = new SceneObject("tempEffectRoot", CachedTransform.Parent).Transform;
        place.Position = (completeEffectRoot.OrNull() ?? CachedTransform).Position;
        completeEffect = EffectManager.I.PlayOneShotForWorldSpaceUI(CompleteEffectId, place, default, () =>
        {
            completeEffect = null;
            place.Owner.Destroy();
        });
        await Wait.Until(() => completeEffect is null || !GameManager.I.IsGameTop);
        completeEffect.OrNull()?.Stop();
    }
}
