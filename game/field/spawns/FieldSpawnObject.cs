using Engine.Animation;
using Engine.Physics;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// Something that has turned up on the field: a dandelion, a bottle. Small ones are picked with a few taps; large ones
/// are tapped as often as one can before their time is over. Its script shows how it takes that, and ends it.
/// </summary>
public sealed partial class FieldSpawnObject : ObjectBase
{
    /// <summary>A sound that its script finds by name.</summary>
    [Serializable]
    public sealed class SEData
    {
        public string Key = "";
        public AudioData? Audio;
    }

    // What its script hears of.
    const string Key_Blackboard_IsEnd = "IsEnd";
    const string Key_Blackboard_IsHit = "IsHit";
    const string Key_Blackboard_IsHitEnd = "IsHitEnd";

    const string Key_TapExpTemp = "FieldSpawn_{0}_{1}";
    const string HashLetters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";
    const int HashLength = 16;

    /// <summary>Its last second belongs to its farewell.</summary>
    const double Farewell = 1;

    /// <summary>After so long without a tap, the server hears of those before.</summary>
    const float Delay_ApiThrowSecond = 1f;

    internal const int TapEffect = 243;

    /// <summary>In cells.</summary>
    public static readonly Vector2Int Size = new(2, 2);

    public Vector2 expShowOffset;
    public Vector2 tapRectSize = new(100f);

    // In seconds: how long it takes to appear and to fade, and how long it waits before that.
    public float durationAppearColor = 0.3f, durationDisappearColor = 0.3f, durationDisappearColorHitted = 0.3f;
    public float delayDisappearColor, delayDisappearColorHitted;

    public RootStateMachine? aiData;
    public BoxCollider? boxCollider;
    public SEData[] SEs = [];
    public Animator? animator;

    FieldSpawnObjectController controller = null!;
    readonly AIPlace will = new();
    AIRunner? aiRunner;
    UIFieldSpawnTapCount? tapCountIcon;
    UITapActionRect? uiTapActionRect;
    string? hash;
    Reward? reward;
    float tappingTime, tapDelay;
    int tapSeconds, lives;
    bool isEndStart, isTouchable;

    static FieldSpawnObject() => FrameTask.Expect(typeof(FieldSpawnObject));

    [field: NotSaved] public SpawnObject Data { get; private set; } = null!;
    [field: NotSaved] public PositionInfo PositionInfo { get; } = new();

    /// <summary>What it shows, once somebody wants to know. How much there is in it, the server decides.</summary>
    public Reward Reward => reward ??= LotReward();

    /// <summary>Tells it from all others. Most are never tapped, and need none.</summary>
    public string Hash => hash ??= string.Create(HashLength, HashLetters, static (text, letters) =>
    {
        foreach (ref var letter in text)
            letter = letters[GlobalRandom.Range(0, letters.Length)];
    });

    [field: NotSaved] public DateTime EndAt { get; private set; }
    [field: NotSaved] public DateTime? TapStartAt { get; private set; }
    [field: NotSaved] public DateTime TapEndAt { get; private set; }

    /// <summary>All taps, and those that the server was told of.</summary>
    [field: NotSaved] public int AddTapCount { get; private set; }

    /// <inheritdoc cref="AddTapCount"/>
    [field: NotSaved] public int TapCount { get; private set; }

    [field: NotSaved] public bool IsThrowedReward { get; set; }

    /// <summary>Somebody wants it to end.</summary>
    [field: NotSaved] public bool IsEnd { get; set; }

    public Vector2 ExpShowOffset => expShowOffset;

    protected override bool IsNeedMovePathClose => false;

    static DateTime Now => ServerDataManager.I.Time.Now;

    public static string KeyOf(string hash, int? tap = null) => string.Format(Key_TapExpTemp, hash, tap);

    /// <summary>What it needs only once, wherever it turns up. Until then it waits out of sight.</summary>
    public void Prepare(SpawnObject kind)
    {
        Data = kind;
        Init();
        SetUpRendering();
        SetUpPhysics();
        animator?.Evaluate(0f);
        EndBlinkColor();
        PrepareTapAction();
        aiRunner = Owner.GetOrAdd<AIRunner>();
        aiRunner.IsAutoRun = false;
        Owner.PutAside();
    }

    /// <summary>One that was taken begins anew as another one.</summary>
    /// <returns>False when its park is gone, and it with it.</returns>
    public bool Init(FieldSpawnObjectController controller, int parkId, Vector2Int cell, int tapSeconds, float nextIntervalTime)
    {
        lives++;
        Owner.BringBack();
        Owner.SetActive(true);
        StartOver();
        (this.controller, this.tapSeconds) = (controller, tapSeconds);
        (PositionInfo.ParkId, PositionInfo.PosX, PositionInfo.PosY) = (parkId, cell.X, cell.Y);
        (hash, reward, EndAt) = (null, null, Now.AddSeconds(nextIntervalTime));
        TapStartAt = null;
        TapEndAt = default;
        AddTapCount = 0;
        TapCount = 0;
        tappingTime = 0f;
        tapDelay = -1f;
        isEndStart = false;
        isTouchable = true;
        IsThrowedReward = false;
        IsEnd = false;
        if (FieldManager.Here?.GetPark(parkId) is not { } park)
        {
            Utility.DestroySceneObject(Owner, immediate: true);
            return false;
        }
        BeginScript();
        var place = park.Grid.Get(cell)!.WorldPos + Vector3.Transform(new Vector3(0.25f, 0, 0.25f), park.CachedTransform.Rotation);
        (CachedTransform.Position, CachedTransform.Rotation) = (place, Angles.FromEuler(0, GlobalRandom.Range(0, 360), 0));
        SetUpPhysicsAgain();
        if (!Data.IsLarge)
            InitTapAction();
        if (FieldSpawnObjectController.IsCovered)
            Hide(isImmediate: true);
        RegistOverrideVanishObject(Owner, 0f, 0f);
        RegistOverrideVanishObject(Owner, 1f, durationAppearColor);
        return true;
    }

    Reward LotReward() => new()
    {
        Type = Data.RewardObjectType,
        Id = Data.RewardObjectId,
        Amount = Utility.Random(Data.RewardAmountWeights)?.Value ?? 0,
    };

    void BeginScript()
    {
        will.Clear();
        will.Blackboard.Set<IPlayableHolder>(BlackboardKey.PlayableHolder, this);
        foreach (var sound in SEs)
            will.Blackboard.Set(sound.Key, sound.Audio);
        if (aiData is not null)
            will.Push(aiRunner!, aiData);
    }

    protected override void OnUpdate()
    {
        if (aiRunner is null)
            return;
        if (aiRunner.Tick())
        {
            Remove();
            return;
        }
        if (isEndStart)
            return;
        if (IsEnd)
            StartEnd(isHitEnd: true);
        else if (EndAt.AddSeconds(-Farewell) <= Now)
            StartEnd(isHitEnd: TapCount < AddTapCount);
        else if (Data.IsLarge && TapStartAt is not null)
            CountTappingTime();
    }

    void CountTappingTime()
    {
        tappingTime += Time.deltaTime;
        if (tapDelay >= 0f)
            tapDelay += Time.deltaTime;
        if (tappingTime >= tapSeconds)
        {
            End();
            will.Blackboard.Set(Key_Blackboard_IsEnd, true);
            FadeOut(isHitEnd: false).Forget();
        }
        else if (tapDelay > Delay_ApiThrowSecond)
        {
            tapDelay = -1f;
            RequestTapApi();
        }
    }

    void StartEnd(bool isHitEnd)
    {
        (isEndStart, isTouchable) = (true, false);
        will.Blackboard.Set(isHitEnd ? Key_Blackboard_IsHitEnd : Key_Blackboard_IsEnd, true);
        FadeOut(isHitEnd).Forget();
        RequestTapApi();
    }

    /// <summary>Enough taps, or no more time for them.</summary>
    void End()
    {
        (isEndStart, isTouchable, TapEndAt) = (true, false, Now);
        controller.RequestTapApi(this);
        EndTapAction();
    }

    async FrameTask FadeOut(bool isHitEnd)
    {
        var life = lives;
        await Wait.Seconds(isHitEnd ? delayDisappearColorHitted : delayDisappearColor);
        if (this.IsAlive() && life == lives)
            RegistOverrideVanishObject(Owner, 0f, isHitEnd ? durationDisappearColorHitted : durationDisappearColor);
    }

    public void Remove()
    {
        RequestTapApi();
        controller.Remove(this);
        controller.IfNeedThrowItem(this);
        aiRunner?.Pop();
        EndTapAction();
        Owner.PutAside();
    }
}
