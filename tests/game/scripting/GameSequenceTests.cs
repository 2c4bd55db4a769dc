using Engine.Animation;
using Engine.Sound;
using Mewkin2.Sequences;
using Mewkin2.Sequences.Chara;
using Mewkin2.Sequences.Timeline;
using Mewkin2.VisualScripting;
using Vorneth.Sequences;
using Vorneth.VisualScripting;
using Clip = Vorneth.Sequences.Clip;

namespace Game.Tests.Scripting;

[UniversalAction("test/glance")]
sealed class Glance : UniversalActionParam
{
    public Glance() { }
    public Glance(string name) => Name = name;
    public override IUniversalAction Derive() => new GlanceImpl();
}

sealed class GlanceImpl : UniversalAction<Glance>, ISequenceStopExecutable
{
    public void OnFire() => Blackboard.Set("seen", Blackboard.Get<string>("seen") + Param.Name);
    protected override void OnUpdate() => OnFire();
}

/// <summary>Animates whoever is there when its sequence is taken up.</summary>
sealed class GuestTrack : PlayableAnimationTrackBase
{
    [NotSaved] public static Animator? Guest;

    protected override Animator? InitAndGetAnimator() => Guest;
}

public sealed class GameSequenceTests
{
    readonly World world = new();
    readonly CharaDirector director = new SceneObject("Stage").Add<CharaDirector>();
    readonly Context context = new();

    public GameSequenceTests()
    {
        Diary.Lines.Clear();
        director.UserData = context;
        world.Step(0f);
        director.Stop();
    }

    [Fact]
    public void Steps_that_must_happen_do_so_once_by_the_stop_at_the_latest()
    {
        static Key At(int frame, string name) => new(frame, new UniversalActionKey(new Glance(name)));
        director.Play(new Sequence(
            30, new CharaSequence(), new Track(new UniversalSelfActionTrack(), [], [At(20, "c"), At(3, "a"), At(10, "b")])));
        world.Step(0.2f);
        Assert.Equal("a", context.Blackboard.Get<string>("seen"));
        var ended = 0;
        director.AddListnerOnEndSequence(() => director.AddListnerOnEndSequence(() => ended++));
        director.Stop();
        director.Stop();
        Assert.Equal("abc", context.Blackboard.Get<string>("seen"));
        world.Step(0.1f);
        Assert.Equal(0, ended);
        world.Step(0.1f);
        world.Step(0.1f);
        Assert.Equal(1, ended);
    }

    static AnimationClip Held(float height) => Engine.Animation.Clip.Make("held", 1f).Bone("Body").Lift((0, height)).Loop();

    Animator AddBody()
    {
        var animator = new SceneObject("Body").Add<Animator>();
        animator.Controller = new ControllerMaker("own").Float("ForceAnimatorRate").Layer("Base Layer").State("Idle", Held(1f));
        var holder = animator.Owner.Add<BindingHolder>();
        holder.entries = [new() { key = "body", components = [animator] }];
        director.BindingResolver.Set("cat", holder);
        return animator;
    }

    [Fact]
    public void A_looping_animation_allocates_nothing()
    {
        AddBody();
        var track = new Track(
            new TimelineAnimationTrack { AnimatorBinding = new Binding("cat", "body") },
            [new(0, 15, new TimelineAnimationClip { AnimationClip = Held(3f) })], []);
        director.UpdateMode = DirectorUpdateMode.Manual;
        director.Play(new Sequence(15, new TimelineSequence(), track), PlayerMode.Loop);
        director.UpdateManually(2f);
        Assert.Equal(0, Timing.BytesOf(100, () => director.UpdateManually(0.1f)));
    }

    [Fact]
    public void Sequences_that_take_turns_allocate_nothing_and_animate_whoever_is_there_now()
    {
        static Sequence Lift(float height) => new(
            15, new CharaSequence(),
            new Track(new GuestTrack(), [new(0, 15, new TimelineAnimationClip { AnimationClip = Held(height) })], []));
        var (host, guest) = (AddBody(), AddBody());
        Sequence[] shows = [Lift(3f), Lift(5f)];
        void Play()
        {
            foreach (var show in shows)
            {
                director.Prepare(show, clear: true);
                director.Play(show);
                world.Step(0.2f);
            }
        }

        GuestTrack.Guest = host;
        Assert.Equal(0, Timing.BytesOf(100, Play));
        GuestTrack.Guest = guest;
        Play();
        Assert.Equal((1f, 5f), (host.Transform.LocalPosition.Y, guest.Transform.LocalPosition.Y));
    }

    [Fact]
    public void Steps_of_a_forgotten_sequence_run_for_whoever_takes_it_up()
    {
        var show = new Sequence(
            30, new CharaSequence(),
            new Track(new UniversalSelfActionTrack(), [], [new(10, new UniversalActionKey(new Glance("a")))]));
        Context[] players = [context, new(), new()];
        var other = new SceneObject("Another stage").Add<CharaDirector>();
        foreach (var (stage, player) in ((CharaDirector, Context)[])[(director, players[0]), (director, players[1]), (other, players[2])])
        {
            stage.UserData = player;
            stage.Play(show);
            stage.Play(new Sequence());
            stage.ClearContexts();
        }
        Assert.Equal(["a", "a", "a"], players.Select(static player => player.Blackboard.Get<string>("seen")));
    }

    [Fact]
    public void An_animation_fades_in_over_what_the_animator_plays_and_gives_way_to_its_own_rate()
    {
        var animator = AddBody();
        Clip[] clips = [new(0, 30, new PlayableAnimatorBlendClip()), new(15, 60, new TimelineAnimationClip { AnimationClip = Held(3f) })];
        director.Play(new Sequence(
            60, new TimelineSequence(),
            new Track(new TimelineAnimationTrack { AnimatorBinding = new Binding("cat", "body") }, clips, [])));
        float HeightAfter(float seconds)
        {
            for (var time = 0f; time < seconds - 0.01f; time += 0.05f)
                world.Step(0.05f);
            return animator.Transform.LocalPosition.Y;
        }

        Assert.Equal(1f, HeightAfter(0.4f), 0.01f);
        Assert.Equal(2f, HeightAfter(0.35f), 0.01f);
        Assert.Equal(3f, HeightAfter(0.35f), 0.01f);
        animator.SetFloat("ForceAnimatorRate", 1f);
        Assert.Equal(1f, HeightAfter(0.1f), 0.01f);
        animator.SetFloat("ForceAnimatorRate", 0f);
        Assert.Equal(1f, HeightAfter(1f), 0.01f);
        Assert.False(director.IsPlaying);
    }

    [Fact]
    public void A_loop_without_a_sound_ends_the_one_before_it()
    {
        var sounds = new SceneObject("SoundManager").Add<SoundManager>();
        try
        {
            Context.Current = context;
            var sound = new AudioData { clip = new SoundClip(new short[SoundClip.Rate], 1) };
            Run(new PlayLoopSystemSE { AudioData = sound, AudioHandlerKey = "purr" });
            var handler = context.Blackboard.Get<AudioHandler>("purr")!;
            Assert.True(handler.IsPlaying && handler.IsLoop);
            Run(new PlayLoopSystemSE { AudioHandlerKey = "purr" });
            Assert.False(handler.IsPlaying);
            Assert.False(context.Blackboard.Contains("purr"));
        }
        finally
        {
            SoundManager.Release();
        }
    }

    static void Run(UniversalActionParam param)
    {
        var action = param.CallDerive();
        action.OnInitialize();
        action.OnUpdate();
        Assert.True(action.Terminated);
        action.OnTerminate();
    }
}
