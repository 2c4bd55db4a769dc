/*
 * Steps that show, hide or fade named objects of a placed object, play an effect found by a
 * timeline binding, or play a sound. Some can be run in three ways: as a normal step with updates,
 * fired by a sequence, or fired by a timeline that may hand over a target. Fired calls do their
 * work in that one call; only OverrideVanishImpl has a wait, and only when it runs by updates.
 */
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting.Playable.Object;

[UniversalAction(PathPrefix.Playable + "オブジェクト/表示切り替え"), Desc("名前の付いたオブジェクトを表示、または非表示にします。")]
public sealed class ChangeVisible : PlayableActionParam
{
    [Slot("Key"), Desc("オブジェクトのキー")] public string Key = "";
    [Slot("IsVisible"), Desc("表示する")] public bool IsVisible;

    public override string GetReadableString() => $"{Key}: {IsVisible}";
    public override IUniversalAction Derive() => new ChangeVisibleImpl();
}

public sealed class ChangeVisibleImpl : InstantPlayableAction<ChangeVisible>
{
    ParameterBinding<string> m_Key = "Key";
    ParameterBinding<bool> m_IsVisible = "IsVisible";

    /// <summary>
    /// A key with no object behind it is ignored, and the step still ends.
    /// </summary>
    protected override void Act(IPlayableHolder holder)
        => holder.GetObject(m_Key.Resolve(this) ?? "")?.SetActiveCheck(m_IsVisible.Resolve(this));
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/透け具合の変更"), Desc("名前の付いたオブジェクトの透け具合を変更します。")]
public sealed class OverrideVanish : PlayableActionParam
{
    [Slot("Key"), Desc("オブジェクトのキー")] public string Key = "";
    [Slot("Alpha"), Desc("不透明度")] public float alpha;
    [Slot("Duration"), Desc("秒数")] public float Duration;
    /// <summary>
    /// On unless switched off; it matters only when the step runs by updates.
    /// </summary>
    [Slot("IsWait"), Desc("終わりを待つ")] public bool IsWait = true;

    public override IUniversalAction Derive() => new OverrideVanishImpl();
}

public sealed class OverrideVanishImpl : PlayableAction<OverrideVanish>, ISequenceAction, ITimelineAction
{
    ParameterBinding<string> m_Key = "Key";
    ParameterBinding<float> m_Alpha = "Alpha";
    ParameterBinding<float> m_Duration = "Duration";
    ParameterBinding<bool> m_IsWait = "IsWait";
    /// <summary>
    /// Whether this run has begun its fade, so that updates during the wait don't register it
    /// again.
    /// </summary>
    bool isInitialized;
    float timer;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Lets the same instance fade again on its next run.
        isInitialized = false;
    }

    /// <summary>
    /// Only starts the fade. The timer and the wait belong to OnUpdate.
    /// </summary>
    void ISequenceAction.OnFire() => Begin();
    /// <summary>
    /// A timeline brings its own target, so the owner is taken from that and the part from the
    /// blackboard, under the same key that Begin uses with the holder.
    /// </summary>
    void ITimelineAction.OnFire(SceneObject? target)
        => Fade(Blackboard.Get<SceneObject>(m_Key.Resolve(this) ?? ""), target?.Get<ObjectBase>());

    protected override void OnUpdate()
    {
        if (!isInitialized)
        {
            isInitialized = true;
            Begin();
            if (!m_IsWait.Resolve(this))
            {
                Terminate();
                return;
            }
            // Set in the same update that starts the fade, and the countdown below already takes
            // off this frame's time.
            timer = m_Duration.Resolve(this);
        }
        // With 0.5 seconds and frames of 0.2, the timer goes to 0.3, 0.1 and -0.1, so the step
        // ends in its third update.
        if (timer > 0f && (timer -= Time.deltaTime) < 0f)
            Terminate();
    }

    void Begin()
    {
        var part = Holder?.GetObject(m_Key.Resolve(this) ?? "");
        // The owner is the ObjectBase above the part; inactive ones are searched as well, so a
        // hidden object can still be faded.
        Fade(part, part?.FindInParents<ObjectBase>(inactive: true));
    }

    void Fade(SceneObject? part, ObjectBase? owner)
    {
        // Does nothing when the part is missing or gone, or when there is no owner to register it
        // with.
        if (part is { IsGone: false })
            owner?.RegistOverrideVanishObject(part, m_Alpha.Resolve(this), m_Duration.Resolve(this));
    }
}

/// <summary>Something that finds what it needs by the bindings of a timeline.</summary>
public abstract class TimelineActionParam : UniversalActionParam
{
    [ConstSlot] public Overridable<BindingHolder> BindingHolder = Overridable.Const(BlackboardKey.BindingHolder);
}

/// <inheritdoc/>
public abstract class TimelineAction<T> : UniversalAction<T>, ISequenceAction, ITimelineAction where T : TimelineActionParam
{
    /// <summary>
    /// Attached in OnInitialize, which therefore has to run before either OnFire or an update reads
    /// the holder.
    /// </summary>
    BlackboardAccessor<BindingHolder> m_BindingHolder;

    protected BindingHolder? BindingHolder => m_BindingHolder.Get(this);

    void ISequenceAction.OnFire() => OnUpdate();
    /// <summary>
    /// The target isn't used, as these steps find their objects through the bindings.
    /// </summary>
    void ITimelineAction.OnFire(SceneObject? target) => OnUpdate();

    protected override void OnInitialize() => m_BindingHolder.Attach(Param.BindingHolder);
}

[UniversalAction(PathPrefix.Playable + "オブジェクト/エフェクトを再生"), Desc("バインディングで見つかるエフェクトを再生します。")]
public sealed class PlayEffect : TimelineActionParam
{
    [Slot("gameObjectBinding"), Desc("エフェクトのバインディング"), DontOverride] public Binding gameObjectBinding;

    public override IUniversalAction Derive() => new PlayEffectImpl();
}

public sealed class PlayEffectImpl : TimelineAction<PlayEffect>
{
    protected override void OnUpdate()
    {
        // Looked up by type, key and index. No holder, no match or an effect already gone just
        // means that nothing plays, and the step ends all the same.
        if (BindingHolder is { } bindings && Param.gameObjectBinding is var binding
            && bindings.Find(typeof(ParticleEffect), binding.Key, binding.Index) is ParticleEffect { IsGone: false } effect)
            effect.Play();
        Terminate();
    }
}

[UniversalAction(PathPrefix.Playable + "サウンド/位置なしでSEを再生"), Desc("SEを再生します。")]
public sealed class PlaySE : PlayableActionParam
{
    [Slot("SE"), Desc("鳴らすSE")] public AudioData? SE;

    public override IUniversalAction Derive() => new PlaySEImpl();
}

public sealed class PlaySEImpl : PlayableAction<PlaySE>, ISequenceAction, ITimelineAction
{
    ParameterBinding<AudioData> m_SE = "SE";

    void ISequenceAction.OnFire() => OnUpdate();
    void ITimelineAction.OnFire(SceneObject? target) => OnUpdate();

    protected override void OnUpdate()
    {
        // IsValid is asked before the instance is touched, so the step passes quietly when there
        // is no sound manager.
        if (m_SE.Resolve(this) is { IsGone: false } data && SoundManager.IsValid)
            SoundManager.I.SE.Play(data);
        Terminate();
    }
}
