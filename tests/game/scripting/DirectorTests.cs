/*
 * Plays short sequences on a director that moves only when a test updates it, and compares the
 * diary with the expected calls. The track, clip and key behaviours write down each call they get,
 * and Go advances the time and returns what was written in that step. Times are in seconds and
 * positions in frames, 30 to the second. The last test leaves the director aside and checks how
 * bindings find their objects.
 */
using Vorneth.Sequences;

namespace Game.Tests.Scripting;

public sealed class DirectorTests
{
    sealed class TrackNote : TrackBehaviour
    {
        public override void OnCreate(BindingResolver resolver, SequenceBehaviour? sequence) => Diary.Lines.Add($"track for {UserData}");

        /// <summary>
        /// Writes "[a]" for one clip, "[]" for none and "[a 0.5 b 0.5]" while two overlap.
        /// </summary>
        public override void OnChangeClip(ClipBehaviour? fromClip, float fromWeight, ClipBehaviour? toClip, float toWeight)
            => Diary.Lines.Add(
                toClip is null ? $"[{fromClip?.Name}]" : $"[{fromClip!.Name} {fromWeight:0.0} {toClip.Name} {toWeight:0.0}]");

        public override void OnChangeWeight(float fromWeight, float toWeight) => Diary.Lines.Add($"{fromWeight:0.0}/{toWeight:0.0}");
    }

    sealed class ClipNote : ClipBehaviour
    {
        public override void OnBegin() => Diary.Lines.Add("+" + Name);
        public override void OnEnd() => Diary.Lines.Add("-" + Name);
        protected override void OnDestroy() => Diary.Lines.Add("x" + Name);
    }

    sealed class KeyNote : KeyBehaviour
    {
        /// <summary>
        /// Lets a test act from inside a key's call. It is static, so the constructor clears it, or
        /// it would reach into the next test.
        /// </summary>
        [NotSaved] public static Action? Fired;

        public override void OnFire()
        {
            Diary.Lines.Add(Name);
            Fired?.Invoke();
        }
    }

    /// <summary>
    /// Seconds, far beyond the end of the one-second show it is used on.
    /// </summary>
    const float Never = 1000f;

    readonly World world = new();
    readonly Director director = new SceneObject("Stage").Add<Director>();

    public DirectorTests()
    {
        KeyNote.Fired = null;
        (director.UpdateMode, director.UserData) = (DirectorUpdateMode.Manual, "Mia");
        world.Step(0f);
        director.Stop();
        // Comes last, so that nothing written during the setup shows up in a test.
        Diary.Lines.Clear();
    }

    static Clip Clip(string name, int start, int end) => new(start, end, new ClipNote { Name = name });
    static Key Key(string name, int frame) => new(frame, new KeyNote { Name = name });
    static Sequence Show(int frames, Clip[] clips, params Key[] keys) => new(frames, null, new Track(new TrackNote(), clips, keys));

    string Go(float seconds)
    {
        director.UpdateManually(seconds);
        return Diary.Read();
    }

    [Fact]
    public void Clips_begin_fade_over_and_end_with_their_frames()
    {
        director.Play(Show(90, [Clip("a", 0, 60), Clip("b", 30, 90)]));
        Assert.Equal("track for Mia +a [a]", Diary.Read());
        // The clips overlap from frame 30 to 60. At 1.5 s, frame 45, each weighs half; at 1.6 s,
        // frame 48, b has 18/30 = 0.6. Frame 63 is past a, and 3.1 s is past the whole show.
        Assert.Equal(["[a]", "+b [a 0.5 b 0.5]", "0.4/0.6", "-a [b]", "-b []"], [Go(0.9f), Go(0.6f), Go(0.1f), Go(0.5f), Go(1f)]);
        Assert.False(director.IsPlaying);
        director.ClearContexts();
        Assert.Equal("", Diary.Read());
        // Clearing the contexts wrote nothing; the clips are destroyed only together with the
        // object.
        director.Owner.DestroyNow();
        Assert.Equal("xa xb", Diary.Read());
    }

    [Fact]
    public void Keys_fire_in_the_step_that_contains_them_and_loops_cover_whole_passes()
    {
        director.Play(Show(30, [], Key("0.1", 3), Key("0.9", 27), Key("0.2", 6), Key("never", 30)), PlayerMode.Loop);
        Diary.Read();
        var loops = 0;
        director.OnLoop += () => loops++;
        // Stops at 0.89 s, just short of the key at frame 27.
        Assert.Equal("0.1 0.2", Go(0.9f - 0.01f));
        // From 0.89 to 3.14 s: the rest of the first pass, two whole passes and 0.14 s of a
        // fourth. Within a step keys fire in the order they are listed, so 0.9 comes before 0.2.
        // The key at frame 30 lies on the end and does not fire.
        Assert.Equal("0.9 [] 0.1 0.9 0.2 [] 0.1 0.9 0.2 [] 0.1", Go(2.25f));
        // Three passes ended, but in one update, and OnLoop is raised once for it.
        Assert.Equal(1, loops);
        Assert.Equal(0.14f, director.Time, 0.001f);
        director.Time = 0f;
        Assert.Equal("[] 0.1", Go(0.15f));
    }

    [Fact]
    public void A_show_that_begins_at_the_end_of_another_plays_on()
    {
        var next = Show(60, [Clip("next", 0, 60)]);
        director.Play(Show(30, [], Key("end", 29)));
        // Starts the next show from within the update that also passes the end of the first. That
        // end must not stop the new show, and the time left over is not passed on to it.
        KeyNote.Fired = () => director.Play(next);
        director.UpdateManually(1.5f);
        Assert.True(director.IsPlaying);
        Assert.Same(next, director.Sequence);
        Assert.Equal(0f, director.Time);
    }

    [Fact]
    public void A_behaviour_that_fails_loses_only_its_own_call()
    {
        Reports.Expect("as asked");
        director.Play(Show(30, [Clip("a", 0, 30)], Key("bad", 0), Key("good", 0)));
        // Both keys throw here. They sit at frame 0 but fire in the first update and not in Play,
        // so it is early enough to set this now.
        KeyNote.Fired = () => throw new InvalidOperationException("as asked");
        Diary.Read();
        Assert.Equal("bad good -a []", Go(Never));
    }

    [Fact]
    public void Bindings_count_objects_of_their_kind_and_code_comes_before_authors()
    {
        var (authored, own) = (new SceneObject("A").Add<BindingHolder>(), new SceneObject("B").Add<BindingHolder>());
        authored.entries =
        [
            new() { key = "seat", objects = [authored.Owner] },
            new() { key = "seat", components = [authored, authored.Transform] },
        ];
        own.entries = [new() { key = "seat", objects = [own.Owner] }];
        var resolver = new BindingResolver();
        resolver.Entries.Add(new BindingResolver.Entry { prefix = "", holder = authored });
        // Set from code under the same prefix as the authored entry, so its object is found first
        // until it is taken away again with null.
        resolver.Set("", own);
        Assert.Same(own.Owner, resolver.Resolve<SceneObject>(new Binding("", "seat")));
        // Only components are counted, across both entries for "seat": the holder is 0 and its
        // Transform is 1. The scene object in the first entry does not take up a number.
        Assert.Same(authored.Transform, resolver.Resolve<Component>(new Binding("", "seat", 1)));
        resolver.Set("", null);
        Assert.Same(authored.Owner, resolver.Resolve<SceneObject>(new Binding("", "seat")));
        Assert.Null(resolver.Resolve<SceneObject>(new Binding("", "seat", 1)));
    }
}
