using Engine.Animation;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

// Steps that stage something: films of the camera, effects, and those who act.

[UniversalAction(PathPrefix.Tutorial + "演出/タイムライン"), Desc("タイムラインを再生します。")]
public sealed class PlayTimeline : TutorialBase
{
    [Slot("FileName")] public string Target = "";

    public override IUniversalAction Derive() => new PlayTimelineImpl();
}

public sealed class PlayTimelineImpl : AsyncTutorialImpl<PlayTimeline>
{
    ParameterBinding<string> m_FileName = "FileName";

    protected override Task Run(CancellationToken token) => TimelinePlayer.Show(m_FileName.Resolve(this) ?? "", token);

    /// <summary>A scene may end behind a curtain, which no other step opens.</summary>
    protected override void OnTerminate()
    {
        base.OnTerminate();
        TutorialUtility.LiftCurtain();
    }
}

[UniversalAction(PathPrefix.Tutorial + "演出/地図から島へ"), Desc("地図を少し見せてから、島におります。")]
public sealed class LookDown : TutorialBase
{
    [Slot("Seconds"), Desc("地図を見せる秒数")] public float seconds;

    public override IUniversalAction Derive() => new LookDownImpl();
}

public sealed class LookDownImpl : AsyncTutorialImpl<LookDown>
{
    /// <summary>Seconds without clouds for the map to open. Whoever doesn't get to see it is on the island.</summary>
    const float Patience = 10;

    ParameterBinding<float> m_Seconds = "Seconds";

    protected override void OnInitialize()
    {
        base.OnInitialize();
        SetTutorialUIRaycastTarget(true);
    }

    protected override async Task Run(CancellationToken token)
    {
        var (map, clouds, until) = (GameUI.I.MapViewTransition, CommonUI.I.TransitionCloud, Clock.Now + Patience);
        await Wait.Until(() =>
        {
            if (!clouds.IsActive)
                return map is { IsMapView: true, IsPlayingMapAnimation: false } || Clock.Now > until;
            until = Clock.Now + Patience;
            return false;
        }, token);
        await Wait.Seconds(m_Seconds.Resolve(this), token);
        if (map.IsMapView)
            await map.EndImpl();
    }

    protected override void OnTerminate()
    {
        base.OnTerminate();
        TutorialUtility.LiftCurtain();
    }
}

[UniversalAction(PathPrefix.Tutorial + "演出/先に読みこむ"), Desc("カメラワークとタイムラインを先に読みこみます。")]
public sealed class Preload : TutorialBase
{
    [Slot("CameraFiles")] public string[] CameraFiles = [];
    [Slot("TimelineFiles")] public string[] TimelineFiles = [];

    public override IUniversalAction Derive() => new PreloadImpl();
}

public sealed class PreloadImpl : AsyncTutorialImpl<Preload>
{
    ParameterBinding<string[]> m_CameraFiles = "CameraFiles", m_TimelineFiles = "TimelineFiles";

    protected override async Task Run(CancellationToken token)
    {
        foreach (var file in m_CameraFiles.Resolve(this) ?? [])
            if (!string.IsNullOrEmpty(file))
                await CameraManager.I.LoadVirtualCameraObj(file, token);
        foreach (var file in m_TimelineFiles.Resolve(this) ?? [])
            if (!string.IsNullOrEmpty(file))
                await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>(TimelinePlayer.GetPath(file));
    }
}

[UniversalAction(PathPrefix.Tutorial + "演出/エフェクト"), Desc("画面にエフェクトを出します。")]
public sealed class PlayEffect : TutorialBase
{
    public enum TargetType
    {
        EmotionId = 0,
        EffectId = 1,
    }

    [Slot("Type")] public TargetType type;
    [Slot("EffectId")] public int effectId;
    [Slot("EmotionId")] public EmotionID emotionID;
    [Slot("Offset")] public Vector2 offset;
    [Slot("Scale")] public float scale = 1;

    public override IUniversalAction Derive() => new PlayEffectImpl();
}

public sealed class PlayEffectImpl : InstantTutorialImpl<PlayEffect>
{
    ParameterBinding<PlayEffect.TargetType> m_Type = "Type";
    ParameterBinding<int> m_EffectId = "EffectId";
    ParameterBinding<EmotionID> m_EmotionId = "EmotionId";
    ParameterBinding<Vector2> m_Offset = "Offset";
    ParameterBinding<float> m_Scale = "Scale";

    /// <summary>Feelings are made for the field: so many pixels are one of its units.</summary>
    const float FeelingSize = 200;

    protected override void Act()
    {
        var isFeeling = m_Type.Resolve(this) == PlayEffect.TargetType.EmotionId;
        var id = isFeeling ? (int)m_EmotionId.Resolve(this) : m_EffectId.Resolve(this);
        if (id > 0)
            ui.OrNull()?.PlayEffect(id, m_Offset.Resolve(this), new Vector3(m_Scale.Resolve(this) * (isFeeling ? FeelingSize : 1)));
    }
}

[UniversalAction(PathPrefix.Tutorial + "演出/エフェクトを消す"), Desc("画面のエフェクトを消します。")]
public sealed class StopEffect : TutorialBase
{
    public override IUniversalAction Derive() => new StopEffectImpl();
}

public sealed class StopEffectImpl : InstantTutorialImpl<StopEffect>
{
    protected override void Act() => ui.OrNull()?.StopEffect();
}

[UniversalAction(PathPrefix.Tutorial + "案内役/シーケンス"), Desc("案内役がシーケンスを演じます。")]
public sealed class PlaySequenceNPC : TutorialBase
{
    [Slot("Sequence")] public Sequence? sequence;
    [Slot("NpcId")] public int NpcId;
    [Slot("IsLoop")] public bool IsLoop;
    [Slot("EffectId")] public int effectId;
    [Slot("IsContinuous"), Desc("ステートが終わっても続ける")] public bool isContinuous;

    public override IUniversalAction Derive() => new PlaySequenceNPCImpl();
}

public sealed class PlaySequenceNPCImpl : TutorialBaseImpl<PlaySequenceNPC>
{
    ParameterBinding<Sequence> m_Sequence = "Sequence";
    ParameterBinding<int> m_NpcId = "NpcId", m_EffectId = "EffectId";
    ParameterBinding<bool> m_IsLoop = "IsLoop", m_IsContinuous = "IsContinuous";
    UniqueNPC? target;
    Sequence? sequence;
    ParticleEffect? effect;
    int npcId;
    bool isInitialized;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        npcId = m_NpcId.Resolve(this);
        sequence = m_Sequence.Resolve(this);
        effect = null;
        isInitialized = false;
        target = Charas?.GetUniqueNPCById(npcId, needError: true);
        if (sequence is null || target?.Director is null)
        {
            target = null;
            Terminate();
            return;
        }
        if (m_EffectId.Resolve(this) is > 0 and var id)
            EffectManager.StartEffect(ref effect, id, target.Model.MoveJoint);
    }

    protected override void OnUpdate()
    {
        if (target.OrNull()?.Director is not { } director)
            return;
        var isLoop = m_IsLoop.Resolve(this);
        if (!isInitialized)
        {
            isInitialized = true;
            director.Prepare(sequence!);
            director.Play(isLoop ? PlayerMode.Loop : PlayerMode.None);
        }
        else if (isLoop || !director.IsPlaying)
            Terminate();
    }

    protected override void OnTerminate()
    {
        if (target is null)
            return;
        if (m_IsContinuous.Resolve(this))
        {
            if (effect is not null)
                Blackboard.Set(string.Format(NpcEffectKeyFormat, npcId), effect);
            var (acting, played) = (target, effect);
            Manager?.Holds.Take(("act", npcId), static () => { }, () => StopSequenceNPCImpl.Stop(acting, played));
        }
        else
            StopSequenceNPCImpl.Stop(target, effect);
        (target, effect) = (null, null);
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内役/シーケンスを止める"), Desc("案内役のシーケンスを止めます。")]
public sealed class StopSequenceNPC : TutorialBase
{
    [Slot("NpcId")] public int NpcId;

    public override IUniversalAction Derive() => new StopSequenceNPCImpl();
}

public sealed class StopSequenceNPCImpl : InstantTutorialImpl<StopSequenceNPC>
{
    ParameterBinding<int> m_NpcId = "NpcId";

    protected override void Act()
    {
        var id = m_NpcId.Resolve(this);
        if (Manager?.Holds.Has(("act", id)) == true)
            Manager.Holds.Release(("act", id));
        else
            Stop(Charas?.GetUniqueNPCById(id, needError: true), Blackboard.Get<ParticleEffect>(string.Format(NpcEffectKeyFormat, id)));
    }

    public static void Stop(UniqueNPC? npc, ParticleEffect? effect)
    {
        if (effect.IsAlive())
            EffectManager.ReturnEffect(effect);
        npc.OrNull()?.Director?.Stop();
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内役/立つ場所"), Desc("案内役をマスに立たせるか、自由にします。")]
public sealed class PutUniqueNPC : TutorialBase
{
    [Slot("IsBind")] public bool IsBind;
    [Slot("NpcId")] public int NpcId;
    [Slot("ParkId")] public int ParkId;
    [Slot("Position")] public Vector2Int Position;

    public override IUniversalAction Derive() => new PutUniqueNPCImpl();
}

public sealed class PutUniqueNPCImpl : InstantTutorialImpl<PutUniqueNPC>
{
    ParameterBinding<bool> m_IsBind = "IsBind";
    ParameterBinding<int> m_NpcId = "NpcId", m_ParkId = "ParkId";
    ParameterBinding<Vector2Int> m_Position = "Position";

    protected override void Act()
    {
        if (Charas?.GetUniqueNPCById(m_NpcId.Resolve(this), needError: true) is not { } npc)
            return;
        if (!m_IsBind.Resolve(this))
        {
            Manager?.Holds.Release(npc);
            LetGo(npc);
            return;
        }
        IDisposable? claim = null;
        Manager?.Holds.Take(npc, () => claim = Bind(npc), () =>
        {
            claim!.Dispose();
            LetGo(npc);
        });
        if (FieldManager.Here?.GetPark(m_ParkId.Resolve(this))?.Grid.Get(m_Position.Resolve(this)) is { } cell)
            npc.CachedTransform.Position = cell.WorldPos;
    }

    static IDisposable Bind(UniqueNPC npc)
    {
        npc.AIRunner.IsAutoRun = false;
        npc.MoveControl.MoveStop(isComplete: false);
        npc.SetMovePoint(null, isLockNextMovePoint: true);
        return npc.Claims.Take();
    }

    static void LetGo(UniqueNPC npc)
    {
        if (!npc.IsAlive())
            return;
        npc.AIRunner.IsAutoRun = true;
        npc.SetMovePoint(
            FieldManager.I.Path.GetNearFreePoint(npc.CachedTransform.Position, isPassThrough: false), isLockNextMovePoint: true);
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内役/待機モーション"), Desc("案内役の待機モーションを変えます。")]
public sealed class ChangeNPCLoopSequence : TutorialBase
{
    [Slot("NpcId")] public int NpcId;
    [Slot("LoopAnimation"), Desc("なければ元に戻す")] public AnimationClip? LoopAnimation;

    public override IUniversalAction Derive() => new ChangeNPCLoopSequenceImpl();
}

public sealed class ChangeNPCLoopSequenceImpl : InstantTutorialImpl<ChangeNPCLoopSequence>
{
    ParameterBinding<int> m_NpcId = "NpcId";
    ParameterBinding<AnimationClip> m_LoopAnimation = "LoopAnimation";

    protected override void Act()
    {
        if (Charas?.GetUniqueNPCById(m_NpcId.Resolve(this), needError: true) is not { } npc)
            return;
        if (m_LoopAnimation.Resolve(this) is { } loopAnimation)
            npc.ChangeIdleClip(loopAnimation);
        else
            npc.ResetIdleClip();
    }
}

[UniversalAction(PathPrefix.Tutorial + "案内役/フラグ"), Desc("案内役のAIにフラグを書きます。")]
public sealed class WriteBoolNPC : WaitActionBase
{
    [Slot("NpcId")] public int NpcId;
    [Slot("BlackboardKey")] public string BlackboardKey = "";
    [Slot("Value")] public bool Value;

    public override IUniversalAction Derive() => new WriteBoolNPCImpl();
}

public sealed class WriteBoolNPCImpl : InstantTutorialImpl<WriteBoolNPC>
{
    ParameterBinding<int> m_NpcId = "NpcId";
    ParameterBinding<string> m_BlackboardKey = "BlackboardKey";
    ParameterBinding<bool> m_Value = "Value";

    protected override void Act() => Charas?.GetUniqueNPCById(
        m_NpcId.Resolve(this), needError: true)?.Blackboard?.Set(m_BlackboardKey.Resolve(this) ?? "", m_Value.Resolve(this));
}
