using System.Collections;

namespace Mewkin2;

/// <summary>
/// The music as a stack: the top piece plays, those below wait where they were left. Who has music of its own brings it
/// along as an <see cref="Interlude"/>.
/// </summary>
public sealed class AudioBGMController : Component
{
    public sealed class BGMCacheController() : AudioCacheController("music")
    {
        protected override string CreateAssetPath(int id) => PathOf(id);
    }

    public sealed class Option
    {
        /// <summary>Handed on to the new piece, which starts at full level anyway.</summary>
        public bool isPlayImmidiate;

        /// <summary>The piece that is left ends at once, without its fade.</summary>
        public bool isEndImmidiate;

        /// <summary>Seconds to wait before the next piece is heard, whatever the game's speed.</summary>
        public float delay;

        /// <summary>Off: the next piece waits until the one before has faded.</summary>
        public bool isCrossFade = true;
    }

    static readonly Option DefaultOption = new();

    /// <summary>A breath between two pieces, whose keys and paces differ.</summary>
    public static readonly Option OneAfterTheOther = new() { isCrossFade = false, delay = 0.3f };

    readonly BGMCacheController m_CacheController = new();
    readonly List<AudioHandler> m_Stack = [];
    AudioPlayer m_Player = null!;
    Tween? pushDelayTween, popDelayTween, stepBackTween;

    public float Volume => m_Player.Volume;
    public void SetVolume(float volume) => m_Player.SetVolume(volume);

    public void Initialize(AudioMixerControl mixer)
    {
        m_Player = new AudioPlayer(mixer, mixer.BgmGroup, AudioMixerControl.ParamLabelConfigBGMVolume);
        m_CacheController.Watch();
    }

    public static string PathOf(int id) => $"bgm/bgm_{id:0000}";

    public void PlayOnLoaded(int id, Action<AudioHandler>? onPlayStart = null, Action<Exception>? onError = null, Option? option = null)
        => StartRoutine(PlayOnLoadedWait(id, onPlayStart, onError, option));

    public IEnumerator PlayOnLoadedWait(int id, Action<AudioHandler>? onPlayStart, Action<Exception>? onError, Option? option)
    {
        yield return LoadWait(id, onError);
        yield return PushWait(id, onPlayStart, option);
    }

    /// <summary>Makes a piece ready to follow another one without a pause.</summary>
    public IEnumerator LoadWait(int id, Action<Exception>? onError = null)
    {
        var isOver = false;
        m_CacheController.LoadASync(id, _ => isOver = true, error =>
        {
            isOver = true;
            onError?.Invoke(error);
        });
        while (!isOver)
            yield return null;
    }

    /// <summary>Plays as soon as it is there, if it is still wanted then.</summary>
    public Interlude Bring(int id, Option? option = null)
    {
        var interlude = new Interlude(this);
        StartRoutine(interlude.Play(id, option));
        return interlude;
    }

    public IEnumerator PushWait(int id, Action<AudioHandler>? onPlayStart, Option? option) => Put(id, onPlayStart, option, null);

    /// <param name="onPut">Comes before it is heard, and not at all if the piece plays already.</param>
    internal IEnumerator Put(int id, Action<AudioHandler>? onPlayStart, Option? option, Action<AudioHandler>? onPut)
    {
        if (m_CacheController.LoadFromCache(id) is not { } data)
            yield break;
        option ??= DefaultOption;
        var previous = Current;
        if (previous is not null)
        {
            if (previous.Id == id)
                yield break;
            KillDelayTween();
            previous.Pause(option.isEndImmidiate);
        }
        // Without a free voice the piece below goes on.
        if (m_Player.Play(data, new AudioControlGroup.Option(true, 1f, option.isPlayImmidiate, true, false, null)) is not { } handler)
        {
            previous?.UnPause(-1f, isImmidiate: false);
            yield break;
        }
        m_Stack.Add(handler);
        onPut?.Invoke(handler);
        while (!option.isCrossFade && previous is { IsFading: true })
            yield return null;
        if (option.delay > 0f)
            pushDelayTween = Tweens.Call(option.delay, Begin).Unscaled().EndWith(this);
        else
            Begin();

        void Begin()
        {
            if (Current != handler)
                return;
            handler.UnPause(-1f, isImmidiate: true);
            onPlayStart?.Invoke(handler);
        }
    }

    /// <param name="popBGMId">The piece to end, if it is on top; 0 for whatever is.</param>
    /// <param name="forceTime">Where the piece below goes on, in seconds; below 0 where it was left.</param>
    /// <param name="option">How the two change places.</param>
    public void Pop(int popBGMId = 0, float forceTime = -1f, Option? option = null) => StartRoutine(PopWait(popBGMId, forceTime, option));

    public IEnumerator PopWait(int popBGMId, float forceTime, Option? option)
    {
        if (m_Stack.Count < 2)
            yield break;
        option ??= DefaultOption;
        if (Current is { } popped && (popBGMId == 0 || popBGMId == popped.Id))
        {
            KillDelayTween();
            End(popped, option.isEndImmidiate);
            while (!option.isCrossFade && popped.IsFading)
                yield return null;
        }
        if (Current is not { } next)
            yield break;
        if (option.delay > 0f)
            popDelayTween = Tweens.Call(option.delay, Resume).Unscaled().EndWith(this);
        else
            Resume();

        void Resume()
        {
            if (Current == next)
                next.UnPause(forceTime, option.isEndImmidiate);
        }
    }

    /// <summary>Whatever lies above it goes on.</summary>
    internal void TakeAway(AudioHandler piece, float forceTime)
    {
        if (piece == Current)
            Pop(forceTime: forceTime);
        else if (m_Stack.Contains(piece))
            End(piece, isImmediate: true);
    }

    void End(AudioHandler piece, bool isImmediate)
    {
        m_Stack.Remove(piece);
        var id = piece.Id;
        piece.AddListener(() =>
        {
            if (!IsStacked(id))
                m_CacheController.Unload(id);
        });
        piece.Release(isImmediate);
    }

    /// <summary>Makes room for something that sings over the music, for so many seconds.</summary>
    public void StepBack(float seconds)
    {
        if (Current is not { IsFading: false, IsPaused: false } top)
            return;
        stepBackTween?.Kill();
        stepBackTween = new TweenSequence().Append(VolumeTo(0.35f, 0.1f)).Interval(seconds).Append(VolumeTo(1f, 1.2f))
            .Unscaled().EndWith(this);

        Tween VolumeTo(float part, float duration)
            => Tweens.To(() => top.Volume, volume => top.Volume = volume, part * top.MasterVolume, duration);
    }

    public bool IsStacked(int id) => m_Stack.Any(handler => handler.Id == id);

    /// <summary>What is heard.</summary>
    public AudioHandler? Current => m_Stack is [.., var top] ? top : null;

    /// <summary>0 when there is no music.</summary>
    public int GetCurrentID() => Current?.Id ?? 0;

    /// <summary>Another piece may begin now without cutting a phrase.</summary>
    public bool IsResting => Current?.IsResting ?? true;

    public void UnloadAll()
    {
        var top = Current;
        foreach (var piece in m_Stack)
            piece.Stop(isImmidiate: piece != top);
        m_Stack.Clear();
        m_CacheController.UnloadAll();
    }

    public void KillDelayTween()
    {
        pushDelayTween?.Kill();
        popDelayTween?.Kill();
        stepBackTween?.Kill();
    }
}
