using Engine.UI;

namespace Mewkin2;

// The finger on the handle. The drum follows it, and begins to turn by itself when it is let go on its way round.
public sealed partial class LotteryExecControl
{
    /// <summary>The drum turns about its own z axis.</summary>
    public Transform garaponMoveTrans = null!;

    /// <summary>The middle of the handle's circle.</summary>
    public Transform handleRootTrans = null!;

    /// <summary>Where the player is shown what to do.</summary>
    public Transform execInstructionsEffectTransform = null!;

    /// <summary>So many frames of a phone the player has to find out alone.</summary>
    public int waitFrameExecInstructionsEffect = 18;

    /// <summary>Degrees a second after it was let go.</summary>
    public Curve autoRotationCurve = Curve.Flat(0f);

    public int tapSound, startDragSound;

    /// <summary>One of these, after each such angle.</summary>
    public int[] garaponTapRotateAudioSet = [];
    public float garaponRotateSEAngle = 90f;

    ParticleEffect? execInstructionsEffect;
    bool isStartRotate, isStartDirecting, isCorrectRotation;
    float garaponRotZ, rotateSEInvokeAngle, directingTime;
    Vector2 prevGaraponHandleVec;

    void ListenTo(UILotteryTapEventDetection touches)
    {
        touches.Init();
        touches.onPointerDown += _ => OnPointerDown();
        touches.onPointerUp += _ => OnPointerUp();
        touches.onPointerClick += _ => OnClick();
        touches.onBeginDrag += OnBeginDrag;
        touches.onDrag += OnDrag;
        touches.onEndDrag += _ => OnEndDrag();
    }

    async Task ShowHintSoon()
    {
        await Wait.Seconds((waitFrameExecInstructionsEffect + 1f) * Constant.GameFramePerSecond, DestroyToken);
        ShowHint();
    }

    void ShowHint()
    {
        if (!isStarted || isStartDirecting || IsOver || execInstructionsEffect.IsAlive()
            || !EffectManager.I.IsLoaded(EffectId.Lottery_Exec_Instructions))
            return;
        EffectManager.StartEffect(ref execInstructionsEffect, EffectId.Lottery_Exec_Instructions, execInstructionsEffectTransform);
    }

    void StopHint()
    {
        if (execInstructionsEffect.IsAlive())
            EffectManager.ReturnEffect(execInstructionsEffect);
        execInstructionsEffect = null;
    }

    void OnPointerDown()
    {
        if (IsOver || !isStarted)
            return;
        blackboard.Set(Key_Lottery_Garapon_Start, true);
        if (execInstructionsEffect is null)
            return;
        StopHint();
        SoundEffects.Play(tapSound);
    }

    void OnPointerUp()
    {
        if (execInstructionsEffect is null)
            ShowHint();
    }

    /// <summary>Whoever has seen it before goes on at once.</summary>
    void OnClick()
    {
        if (isStartDirecting)
            OnSkip();
    }

    void OnBeginDrag(PointerEvent e)
    {
        if (IsOver || !isStarted || isStartDirecting)
            return;
        isStartRotate = true;
        UpdateGaraponRot(e.Position, checksDirection: false);
        rotateSEInvokeAngle = garaponRotZ;
        SoundEffects.Play(startDragSound);
    }

    void OnDrag(PointerEvent e)
    {
        if (isStartRotate && !IsOver)
            UpdateGaraponRot(e.Position, checksDirection: true);
    }

    void UpdateGaraponRot(Vector2 finger, bool checksDirection)
    {
        if (isStartDirecting)
            return;
        var way = finger - CameraManager.I.Main.OnScreen(handleRootTrans.Position);
        way = way.Length() > 0.00001f ? Vector2.Normalize(way) : Vector2.Zero;
        // To the right of where it was: with the clock.
        isCorrectRotation = !checksDirection || prevGaraponHandleVec.X * way.Y - prevGaraponHandleVec.Y * way.X < 0f;
        garaponRotZ = -(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 90f);
        prevGaraponHandleVec = way;
    }

    void OnEndDrag()
    {
        if (IsOver || !isStartRotate || isStartDirecting || !isCorrectRotation)
            return;
        isStartDirecting = true;
        StopHint();
        onStartGarapon?.Invoke();
        blackboard.Set(Key_Lottery_Exec_Count, performance.BallPerformances?.Length ?? 0);
        blackboard.Set(Key_Lottery_Exec_Performance, PerformanceCode);
        PlayPromotions().Forget();
    }

    void TurnDrum()
    {
        if (!isStartRotate)
            return;
        if (isStartDirecting)
        {
            if (directingTime > autoRotationCurve.Duration)
                return;
            directingTime += Time.deltaTime;
            garaponRotZ += Time.deltaTime * autoRotationCurve.Evaluate(directingTime);
        }
        garaponMoveTrans.LocalEuler = garaponMoveTrans.LocalEuler with { Z = garaponRotZ };
        if (MathF.Abs(rotateSEInvokeAngle - garaponRotZ) <= garaponRotateSEAngle)
            return;
        rotateSEInvokeAngle = garaponRotZ;
        if (garaponTapRotateAudioSet.Length > 0)
            SoundEffects.Play(garaponTapRotateAudioSet[GlobalRandom.Range(0, garaponTapRotateAudioSet.Length)]);
    }
}
