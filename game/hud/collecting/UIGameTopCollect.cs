using Engine.UI;
using UI.TweenAnimation;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>Somebody with a basket comes up when the player collects something, and leaves when nothing more comes.</summary>
public sealed class UIGameTopCollect : Component
{
    public enum State { Idle = 0, Start = 1, Loop = 2, End = 3, Shake = 4 }

    const int CollectCharaId = 1000;
    const string BoxPath = "chara/chr_20020_basket",
        StartPath = "chara/seq_mk_cmn_happyjump",
        LoopPath = "chara/seq_mk_clap",
        EndPath = "chara/seq_mk_wave";

    // How the panel moves.
    const int In = 0, Shaken = 1, Out = 2;

    /// <summary>Seconds that it stays after the last gain, and until it feels one.</summary>
    public float waitTime = 2f, delayShake = 0.5f;

    public SceneObject root = null!;
    public MewkinCaptureImage mewkinCapture = null!;
    public RectTransform effectRoot = null!;
    public SimpleTweenSequencePlayer animator = null!;

    readonly CancellationTokenManager ending = new();
    Task? preparation;
    ManekinMewkin? npc;
    Sequence start = null!, loop = null!, end = null!;
    float appearTimer;

    public State CurrentState { get; private set; }

    /// <summary>The hint's place is taken.</summary>
    public bool IsThere => CurrentState != State.Idle;

    static UIGameTopHint Hint => GameUI.I.Top.Hint;

    protected override void OnCreate() => root.SetActive(false);

    protected override void OnDestroy() => ending.Cancel();

    /// <summary>Makes everything ready without showing it.</summary>
    public Task Preload() => preparation ??= Prepare();

    async Task Prepare()
    {
        UIEffects.Preload(EffectId.ItemInventoryEffect);
        var (characters, content) = (ServiceLocator<ICharaManager>.Instance, ServiceLocator<IContentLoader>.Instance);
        start = await content.LoadAsync<Sequence>(StartPath);
        loop = await content.LoadAsync<Sequence>(LoopPath);
        end = await content.LoadAsync<Sequence>(EndPath);
        await TaskSteps.Await(
            (Component)characters,
            characters.CreateManekin(ServerDataManager.I.Chara.Get(CollectCharaId)!, null, made => npc = made), DestroyToken);
        var box = (await content.LoadAsync<Template>(BoxPath)).Instantiate().Get<HoldObject>()!;
        box.Init(isDuplicatedObject: false);
        npc!.HoldObject(box, CharaBase.JointType.RightGrip);
        npc.Owner.SetActive(false);
    }

    /// <summary>Something is on its way to the player.</summary>
    public void Play()
    {
        appearTimer = waitTime + delayShake;
        Hint.Hide();
        Feel().Forget();
        if (CurrentState is State.Start or State.Loop)
            return;
        ending.Cancel();
        Appear().Forget();
    }

    async Task Feel()
    {
        await Wait.Seconds(delayShake, DestroyToken);
        UIEffects.Play(EffectId.ItemInventoryEffect, effectRoot, effectRoot.Position);
        if (CurrentState is State.Start or State.Loop)
            animator.Play(Shaken);
    }

    async Task Appear()
    {
        CurrentState = State.Start;
        await Preload();
        if (CurrentState != State.Start)
            return;
        npc!.Owner.SetActive(true);
        root.SetActive(true);
        mewkinCapture.ChangeMewkin(npc);
        animator.Play(In);
        npc.StartAndLoopSequence(start, loop, () => CurrentState = CurrentState == State.Start ? State.Loop : CurrentState);
    }

    protected override void OnUpdate()
    {
        if (CurrentState == State.Loop && (appearTimer -= Time.deltaTime) <= 0f)
            End();
    }

    /// <summary>It says goodbye; whatever is collected meanwhile calls it back.</summary>
    public void End() => Leave(ending.CreateToken()).Forget();

    async Task Leave(CancellationToken token)
    {
        CurrentState = State.End;
        try
        {
            npc!.StopSequence();
            await npc.PlaySequence(end, token: token);
            await animator.PlayAsync(Out, token: token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        PutAway();
    }

    void PutAway()
    {
        CurrentState = State.Idle;
        if (!root.ActiveSelf)
            return;
        mewkinCapture.Release();
        npc!.Owner.SetActive(false);
        root.SetActive(false);
        Hint.Show();
    }

    /// <summary>A screen needs the room, and perhaps a Mewkin of its own.</summary>
    public void ChangeVisible(TransitionAnchor visible)
    {
        if (visible.HasFlag(TransitionAnchor.Left) || CurrentState == State.Idle)
            return;
        ending.Cancel();
        PutAway();
    }
}
