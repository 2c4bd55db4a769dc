using Engine.Rendering;
using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// The lottery's drum, rolled onto the field for one draw. The player turns it by its handle; then its script and that of
/// the one beside it perform what the server has chosen, until the bell rings or the player has seen enough.
/// </summary>
public sealed partial class LotteryExecControl : FacilityControlBase
{
    /// <summary>The numbers by which the scripts know what the server names.</summary>
    [Serializable]
    public sealed class AssetNameKey
    {
        public string Key = "";
        public int EventId, ResultId, EndBallEffectPlayableIndex;

        /// <summary>Something rare is to come.</summary>
        public bool HaveBell;
    }

    /// <summary>A colour of balls.</summary>
    [Serializable]
    public sealed class BallMaterialRefernce
    {
        public string key = "";
        public Material material = null!;

        /// <summary>Shown around the ball; 0 for none.</summary>
        public int effectId;
    }

    /// <summary>The sound of up to so many balls.</summary>
    [Serializable]
    public sealed class BallDropSoundTable
    {
        public int Count, Sound;
    }

    // What the drum and the scripts tell each other.
    public const string Key_Lottery_End_Open = "Lottery_End_Open", Key_Lottery_Garapon_Start = "Lottery_Garanpon_Start";
    public const string Key_Lottery_Exec_Count = "Lottery_Exec_Count", Key_Lottery_Exec_Performance = "Lottery_Exec_Performance";
    public const string Key_Lottery_Event_Animation = "Lottery_Event_Animation",
        Key_Lottery_Garapon_Effect_Id = "Garapon_Playable_EffectId",
        Key_Lottery_Event_End = "Lottery_Event_End",
        Key_Lottery_End_Exec = "Lottery_End_Exec";
    public const string Key_Lottery_PlayBallsEffect = "Lottery_PlayBallsEffect", Key_Lottery_StopBallsEffect = "Lottery_StopBallsEffect";
    public const string Key_Lottery_Start_Bell_Animation = "Lottery_Start_Bell_Animation",
        Key_Lottery_End_Bell_Animation = "Lottery_End_Bell_Animation",
        Key_Lottery_Result_Animation_Id = "Lottery_Result_Animation_Id";
    public const string Key_Performance_RareStartIndex = "Lottery_Performance_RareStartIndex",
        Key_EndBallEffectPlayableIndex = "Lottery_BallEffectPlayableIndex";

    /// <summary>So far to either side, nothing comes between it and the camera.</summary>
    const float StageWidth = 2f;

    public PerformingMewkin mewkin = null!;
    public float bellTime = 1.5f;

    /// <summary>The camera goes along with it.</summary>
    public Transform cameraTrans = null!;

    public MeshRenderer[] ballRenderers = [];
    public Material defaultBallMaterial = null!;
    public BallDropSoundTable[] ballDropSounds = [];
    public BallMaterialRefernce[] ballMaterials = [];
    public AssetNameKey[] assetNameKeys = [];

    readonly List<ParticleEffect> rentBallEffects = [];
    readonly Blackboard blackboard = new();
    ParticleEffect? standLight;
    FreeSight? sight;
    LotteryPerformance performance = new();
    Action? onStartGarapon;
    bool isStarted, isCheckPlayBallEffect, isCheckStopBallEffect, isStartWaitEndAnimation, isSkip;

    public override FacilityType Type => FacilityType.Lottery;
    protected override bool IsVanish => false;

    [field: NotSaved] public LotteryPlayable Playable { get; private set; } = null!;

    bool IsOver => isSkip || blackboard.Get<bool>(Key_Lottery_End_Bell_Animation);

    /// <summary>Gets everything ready for this draw.</summary>
    /// <param name="draw">What will come out.</param>
    /// <param name="touches">Where the player's finger is heard.</param>
    public async Task InitDirection(LotteryDrawResponse draw, UILotteryTapEventDetection touches)
    {
        performance = draw.Performance ?? new LotteryPerformance();
        Init();
        Playable = Owner.Find<LotteryPlayable>(inactive: true)!;
        await TaskSteps.Await(this, Playable.Preload(this));
        foreach (var effect in ballMaterials.Select(static ball => ball.effectId)
            .Concat([EffectId.Lottery_Exec_Instructions, EffectId.Lottery_Exec_Stand]).Where(static id => id > 0))
            await EffectManager.I.Preload(effect, DestroyToken);
        Playable.StartPlayable(this);
        ColorBalls();
        SetupMewkinAI();
        ListenTo(touches);
        sight = FieldManager.Here is { } area ? new FreeSight(area, StageWidth) : null;
    }

    BallMaterialRefernce? LookOf(LotteryBallPerformance ball) => Array.Find(ballMaterials, look => look.key == ball.AssetName);

    /// <summary>More balls than the tray holds are seen on the screen that follows.</summary>
    void ColorBalls()
    {
        var balls = performance.BallPerformances ?? [];
        for (var i = 0; i < ballRenderers.Length; i++)
        {
            ballRenderers[i].Owner.SetActive(i < balls.Length);
            if (i < balls.Length)
                ballRenderers[i].SharedMaterial = LookOf(balls[i])?.material ?? defaultBallMaterial;
        }
    }

    /// <summary>A name that this drum doesn't know is performed like the first one.</summary>
    AssetNameKey ResultKey => Array.Find(assetNameKeys, key => key.Key == performance.ResultAssetName) ?? assetNameKeys[0];

    AssetNameKey[] Promotions =>
    [
        .. (performance.PromotionAssetNames ?? []).Select(name => Array.Find(assetNameKeys, key => key.Key == name)).OfType<AssetNameKey>(),
    ];

    void SetupMewkinAI()
    {
        blackboard.Set<ObjectBase>(BlackboardKey.Facility, this);
        blackboard.Set<IPlayableHolder>(BlackboardKey.PlayableHolder, Playable);
        foreach (var flag in (string[])[
            Key_Lottery_End_Exec, Key_Lottery_End_Open, Key_Lottery_Event_End, Key_Lottery_Garapon_Start,
            Key_Lottery_Start_Bell_Animation, Key_Lottery_End_Bell_Animation,
        ])
            blackboard.Set(flag, false);
        foreach (var number in (string[])[
            Key_Lottery_Exec_Count, Key_Lottery_Exec_Performance, Key_Lottery_Event_Animation, Key_Lottery_Garapon_Effect_Id,
        ])
            blackboard.Set(number, 0);
        blackboard.Set(Key_Lottery_Result_Animation_Id, ResultKey.ResultId);
        blackboard.Set(Key_Performance_RareStartIndex, Array.FindIndex(Promotions, static key => key.HaveBell));
        blackboard.Set(Key_EndBallEffectPlayableIndex, ResultKey.EndBallEffectPlayableIndex);
        mewkin.Perform(Playable.AIHolder!.MewkinAI!, blackboard);
    }

    /// <summary>Lasts as long as the performance.</summary>
    /// <param name="onStartGarapon">The player has turned the drum.</param>
    public async Task StartDirection(Action onStartGarapon)
    {
        this.onStartGarapon = onStartGarapon;
        isStarted = true;
        blackboard.Set(Key_Lottery_End_Open, true);
        ShowHintSoon().Forget();
        EffectManager.StartEffect(ref standLight, EffectId.Lottery_Exec_Stand, Transform);
        try
        {
            await Wait.Until(() => IsOver, DestroyToken);
        }
        finally
        {
            isStarted = false;
            StopHint();
            ReturnBallEffects();
            ReturnStandLight();
            mewkin.OrNull()?.EndPerformance();
            Silence();
        }
    }

    /// <summary>What the scripts let sound on ends with the performance, also with one that is cut short.</summary>
    void Silence()
    {
        foreach (var key in blackboard.GetKeys().ToArray())
            blackboard.Get<AudioHandler>(key)?.Release(isImmidiate: false);
    }

    void ReturnStandLight()
    {
        if (standLight is not null)
            EffectManager.ReturnEffect(standLight);
        standLight = null;
    }

    public void OnSkip() => isSkip = true;

    protected override void OnUpdate()
    {
        if (!isStarted || IsOver || GameManager.IsValid && GameManager.I.IsPause)
            return;
        Playable.UpdatePlayableObjects();
        UpdateAI();
    }

    /// <summary>The drum does what the scripts have asked for.</summary>
    void UpdateAI()
    {
        mewkin.Step();
        if (mewkin.AIRunner.IsEmpty || mewkin.AIRunner.Peek() is { IsFailed: true })
            OnSkip();
        if (!isCheckPlayBallEffect && blackboard.Get<bool>(Key_Lottery_PlayBallsEffect))
            PlayBallEffects();
        if (!isCheckStopBallEffect && blackboard.Get<bool>(Key_Lottery_StopBallsEffect))
            (isCheckStopBallEffect, _) = (true, ReturnBallEffects());
        if (!isStartWaitEndAnimation && blackboard.Get<bool>(Key_Lottery_Start_Bell_Animation))
            StartEndExecAnimation().Forget();
    }

    /// <summary>After the camera's own control, which keeps still meanwhile.</summary>
    protected override void OnLateUpdate()
    {
        if (Playable is null || !CameraManager.IsValid)
            return;
        var camera = CameraManager.I.Control.CachedTransform;
        (camera.Position, camera.Rotation) = (cameraTrans.Position, cameraTrans.Rotation);
        sight?.Look(camera.Position, Transform.Position);
        TurnDrum();
    }

    async Task StartEndExecAnimation()
    {
        isStartWaitEndAnimation = true;
        blackboard.Set(Key_Lottery_Start_Bell_Animation, false);
        await Wait.Seconds(bellTime, DestroyToken);
        blackboard.Set(Key_Lottery_End_Bell_Animation, true);
    }

    /// <summary>One act after the other; each tells when it is over.</summary>
    async Task PlayPromotions()
    {
        foreach (var key in Promotions)
        {
            blackboard.Set(Key_Lottery_Garapon_Effect_Id, key.ResultId + 1);
            blackboard.Set(Key_Lottery_Event_Animation, key.EventId);
            await Wait.Until(() => IsOver || blackboard.Get<bool>(Key_Lottery_Event_End), DestroyToken);
            if (IsOver)
                return;
            blackboard.Set(Key_Lottery_Event_End, false);
        }
        blackboard.Set(Key_Lottery_End_Exec, true);
    }

    /// <summary>The numbers of all acts, one digit each.</summary>
    int PerformanceCode => Promotions.Aggregate(0, static (code, key) => code * 10 + key.EventId);

    void PlayBallEffects()
    {
        isCheckPlayBallEffect = true;
        var balls = performance.BallPerformances ?? [];
        if (Array.Find(ballDropSounds, sound => sound.Count >= balls.Length) is { } drop)
            SoundEffects.Play(drop.Sound);
        foreach (var (ball, model) in balls.Zip(ballRenderers))
        {
            if (LookOf(ball) is not { effectId: > 0 and var id } || EffectManager.I.Rent(id) is not { } effect)
                continue;
            effect.Owner.SetActive(true);
            effect.Transform.SetParent(model.Transform);
            // It keeps its own size on a ball of any other.
            (effect.Transform.LocalPosition, effect.Transform.LocalRotation, effect.Transform.LocalScale) =
                (Vector3.Zero, Quaternion.Identity, Vector3.One / model.Transform.LocalScale);
            effect.Play();
            rentBallEffects.Add(effect);
        }
    }

    bool ReturnBallEffects()
    {
        foreach (var effect in rentBallEffects)
        {
            effect.OrNull()?.Stop();
            EffectManager.ReturnEffect(effect);
        }
        rentBallEffects.Clear();
        return true;
    }

    protected override void OnRelease()
    {
        StopHint();
        ReturnStandLight();
        ReturnBallEffects();
        sight?.Dispose();
        base.OnRelease();
    }
}
