using Engine.Sound;
using Vorneth;

namespace Game.Tests.Audio;

public sealed class SoundManagerTests : IDisposable
{
    sealed class Shelf : IContentLoader
    {
        public readonly List<string> Asked = [];
        public readonly List<(Future<AudioData> Future, string Path)> Waiting = [];

        public IFuture<T> LoadAsync<T>(string path) where T : Asset
        {
            Asked.Add(path);
            var future = new Future<AudioData>();
            Waiting.Add((future, path));
            return (IFuture<T>)future;
        }

        public void Deliver()
        {
            foreach (var (future, path) in Waiting.ToArray())
                future.Success(Sound(uint.Parse(path[(path.LastIndexOf('_') + 1)..])));
            Waiting.Clear();
        }
    }

    const float Frame = 1f / 30f;

    readonly World world = new();
    readonly Shelf shelf = new();
    readonly SoundManager sounds;

    public SoundManagerTests()
    {
        ServiceLocator<IContentLoader>.Bind(shelf);
        Preferences.DeleteAll();
        sounds = new SceneObject("SoundManager").Add<SoundManager>();
    }

    public void Dispose()
    {
        SoundManager.Release();
        Run(0.2f);
        ServiceLocator<IContentLoader>.Unbind();
    }

    static AudioData Sound(uint id, float seconds = 5f, Action<AudioData>? with = null)
    {
        var data = new AudioData { id = id, clip = new SoundClip(new short[(int)(SoundClip.Rate * seconds)], 1) };
        with?.Invoke(data);
        return data;
    }

    void Run(float seconds)
    {
        var block = new float[(int)(SoundClip.Rate * Frame) * 2];
        for (var time = 0f; time < seconds; time += Frame)
        {
            world.Step(Frame);
            SoundMixer.Mix(block);
        }
    }

    void PushMusic(int id, AudioBGMController.Option? option = null)
    {
        sounds.BGM.PlayOnLoaded(id, option: option);
        shelf.Deliver();
        Run(0.1f);
    }

    [Theory]
    [InlineData(1f, 0f)]
    [InlineData(0.5f, -6.02f)]
    [InlineData(0f, -80f)]
    public void Volumes_are_heard_in_decibels(float volume, float level)
        => Assert.Equal(level, SoundManager.VolumeToDecibel(volume), 2);

    [Fact]
    public void The_players_levels_are_there_again_next_time()
    {
        sounds.SetVolume(SoundManager.VolumeType.BGM, 0.3f);
        sounds.SaveVolume();
        sounds.InitVolume();
        Assert.Equal(0.3f, sounds.GetVolume(SoundManager.VolumeType.BGM));
        Assert.Equal(1f, sounds.GetVolume(SoundManager.VolumeType.SE));
    }

    [Fact]
    public void What_is_gathered_in_a_row_climbs_and_begins_anew_after_a_pause()
    {
        var data = Sound(9, 0.01f, static d => d.climbs = true);
        var steps = Enumerable.Range(0, 7).Select(_ => data.NextStep()).ToArray();
        Assert.Equal(steps[..5].Order(), steps[..5]);
        Assert.Equal([steps[3], steps[4]], steps[5..]);
        Run(1f);
        Assert.Equal(1f, data.NextStep());
    }

    /// <summary>A story clears the road.</summary>
    [Fact]
    public void A_cart_is_silent_as_long_as_it_is_out_of_sight()
    {
        var model = SceneObject.Draft("cart");
        var round = new SceneObject("round", model.Transform).Transform;
        _ = new SceneObject("stop", round);
        var car = model.Add<Car>();
        (car.pathRoot, car.runningSE) = (round, Sound(12));
        var cart = Template.From(model).Instantiate();
        Run(0.3f);
        var wheels = cart.Get<AudioObjectBinder>()!.LatestAudioHandler!;
        Assert.Equal(1f, wheels.Volume);
        cart.SetActive(false);
        Assert.Equal(0f, wheels.Volume);
        cart.SetActive(true);
        Assert.Equal(1f, wheels.Volume);
    }

    [Fact]
    public void The_music_steps_back_for_a_jingle_and_comes_back()
    {
        PushMusic(1);
        var full = Music().MasterVolume;
        sounds.SE.Play(Sound(10, 0.5f, static d => d.isJingle = true));
        Run(0.3f);
        Assert.Equal(0.35f * full, Music().Volume, 2);
        Run(2f);
        Assert.Equal(full, Music().Volume, 2);

        AudioHandler Music() => sounds.BGM.Current!;
    }

    [Fact]
    public void An_ended_sound_frees_its_voice_and_empties_its_handle()
    {
        var handler = sounds.SE.Play(Sound(7, 0.2f))!;
        Run(0.1f);
        Assert.True(handler.IsPlaying && handler.Id == 7);
        Run(0.3f);
        Assert.False(handler.IsValid);
        Assert.Equal(0, AudioObjectPool.RentedCount);
    }

    [Fact]
    public void A_clip_sounds_no_more_often_at_once_than_it_may()
    {
        var data = Sound(8, with: d => d.limitNum = 2);
        var handlers = Enumerable.Range(0, 3).Select(_ => sounds.SE.Play(data)!).ToArray();
        Assert.Equal([true, true, false], handlers.Select(h => h.IsPlaying));
        Run(0.1f);
        Assert.False(handlers[2].IsValid);
    }

    [Fact]
    public void An_overwriting_clip_begins_anew_only_after_its_interval_and_fades_the_old_one()
    {
        var data = Sound(9, with: d => (d.cullingType, d.intervalLimit, d.releaseDuration) = (AudioData.CullingType.OverWrite, 0.2f, 0.1f));
        var first = sounds.SE.Play(data)!;
        Run(0.1f);
        Assert.False(sounds.SE.Play(data)!.IsPlaying);
        Run(0.2f);
        var second = sounds.SE.Play(data)!;
        Run(0.4f);
        Assert.False(first.IsValid);
        Assert.True(second.IsPlaying);
    }

    [Fact]
    public void Every_newcomer_makes_the_others_quieter_whatever_loops_beside_them()
    {
        var data = Sound(10, with: d => (d.cullingType, d.averagingMagnification) = (AudioData.CullingType.Averaging, 0.5f));
        sounds.SE.Play(data, AudioSEController.DefaultOption with { isLoop = true });
        AudioHandler[] voices = [sounds.SE.Play(data)!, sounds.SE.Play(data)!];
        Run(0.1f);
        Assert.All(voices, voice => Assert.Equal(0.75f, voice.MasterVolume, 3));
        voices = [.. voices, sounds.SE.Play(data)!];
        Run(0.1f);
        Assert.All(voices, voice => Assert.Equal(0.667f, voice.MasterVolume, 3));
    }

    [Fact]
    public void Whoever_talks_in_a_shop_hears_the_island_again_afterwards()
    {
        var mix = new SoundMix();
        foreach (var (name, level) in ((string, float)[])[("InGame", -1f), ("FullScreenUI", -2f), ("Talk", -3f)])
            mix.AddSnapshot(name, ("Master", level));
        Assets.Provide(AudioMixerControl.MixerPath, mix);
        var control = new AudioMixerControl();
        control.Initalize();
        control.TransitionTo(AudioMixerControl.MixerType.InGame, 0f);
        control.TransitionTo(AudioMixerControl.MixerType.FullScreenUI, 0f);
        control.TransitionTo(AudioMixerControl.MixerType.Talk, 0f);
        var heard = new List<float>();
        for (var back = 0; back < 3; back++)
        {
            control.TransitionToPrev(0f);
            heard.Add(control.MasterGroup!.Level);
        }
        Assert.Equal([-2f, -1f, -1f], heard);
    }

    [Fact]
    public void Music_below_waits_where_it_was_left()
    {
        PushMusic(1);
        Run(1f);
        PushMusic(2);
        Assert.Equal(2, sounds.BGM.GetCurrentID());
        Run(1f);
        PushMusic(2);
        sounds.BGM.Pop(popBGMId: 1);
        Assert.Equal(2, sounds.BGM.GetCurrentID());
        sounds.BGM.Pop();
        Run(1f);
        Assert.Equal(1, sounds.BGM.GetCurrentID());
        Assert.False(sounds.BGM.IsStacked(2));
        sounds.BGM.Pop();
        Assert.Equal(1, sounds.BGM.GetCurrentID());
        PushMusic(2);
        Assert.Equal(["bgm/bgm_0001", "bgm/bgm_0002", "bgm/bgm_0002"], shelf.Asked);
    }

    /// <summary>All screens may be taken away at once, in any order, and before their music is there.</summary>
    [Fact]
    public void Music_that_somebody_has_brought_along_goes_with_them()
    {
        PushMusic(1);
        var (stall, drum, late) = (Bring(2), Bring(3), Bring(4, isHere: false));
        stall.Owner.DestroyNow();
        Run(0.1f);
        Assert.Equal(3, sounds.BGM.GetCurrentID());
        late.Owner.DestroyNow();
        drum.Owner.DestroyNow();
        shelf.Deliver();
        Run(1f);
        Assert.Equal((1, false), (sounds.BGM.GetCurrentID(), sounds.BGM.IsStacked(2)));

        Component Bring(int id, bool isHere = true)
        {
            var owner = new SceneObject($"{id}").Add<AudioObjectBinder>();
            sounds.BGM.Bring(id).EndWith(owner);
            if (isHere)
                shelf.Deliver();
            Run(0.1f);
            return owner;
        }
    }

    [Fact]
    public void A_preload_ends_though_a_sound_is_missing_or_unloaded_on_its_way()
    {
        var loading = sounds.SE.Preload([1, 2, 3], TestContext.Current.CancellationToken);
        sounds.SE.Unload(3);
        shelf.Waiting[0].Future.Fail(new FileNotFoundException());
        shelf.Waiting[1].Future.Success(Sound(2));
        Run(0.1f);
        Assert.True(loading.IsCompletedSuccessfully);
        Assert.True(!sounds.SE.IsLoaded(1) && sounds.SE.IsLoaded(2));
    }

    [Fact]
    public void Sounds_of_an_object_end_with_it()
    {
        var cat = new SceneObject("cat");
        cat.Transform.Position = new(3, 0, 0);
        var handler = sounds.SE.Play(Sound(5, with: d => d.isSpatial = true), cat)!.LatestAudioHandler!;
        Run(0.1f);
        Assert.True(handler.IsPlaying);
        cat.Destroy();
        Run(0.1f);
        Assert.False(handler.IsValid);
    }

    /// <summary>
    /// Its voice doesn't come from the pool. Were it never free, each journey would leave all brooks of an island behind.
    /// </summary>
    [Fact]
    public void A_brook_is_silent_and_forgotten_with_its_island()
    {
        var brook = new SceneObject("Brook");
        brook.Add<SoundSource>();
        var player = brook.Add<AmbiencePlayer>();
        player.audioData = Sound(3, with: static data => data.isSpatial = true);
        Run(0.2f);
        Assert.True(player.IsValid);
        brook.DestroyNow();
        Assert.False(player.IsValid);
    }
}
