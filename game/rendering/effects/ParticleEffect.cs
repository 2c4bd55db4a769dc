using Engine.Particles;

namespace Mewkin2;

/// <summary>The root of every effect: plays its particle systems together and tells when the last particle is gone.</summary>
public sealed class ParticleEffect : Component, IPoolBehaviour
{
    /// <summary>An effect that belongs to a screen or a scene plays by itself.</summary>
    public bool isInitialPlay;

    public Vector3 showOffsetPosition;

    ParticleSystem[] particles = [];
    Vector3[] defaultLocalScale = [];
    readonly Action goHome;
    Action? onStopedAction;
    bool isInitialized, isNeedWaitUIParticle, isWaitDelay;

    public ParticleEffect() => goHome = () => EffectManager.ReturnEffect(this);

    public int Id => Owner.Id;

    /// <summary>Another number for each play, and for the rest after it.</summary>
    internal int Plays { get; private set; }

    public Vector3 ShowOffsetPosition => showOffsetPosition;
    public Transform CachedTransform => Transform;

    public bool IsPlaying
    {
        get
        {
            if (isWaitDelay)
                return true;
            foreach (var system in particles)
                if (system is { IsGone: false, IsPlaying: true })
                    return true;
            return false;
        }
    }

    protected override void OnCreate() => Initialize();
    protected override void OnDestroy() => EffectManager.GetInstance()?.Forget(this);

    public void Initialize()
    {
        if (isInitialized)
            return;
        (isInitialized, isNeedWaitUIParticle) = (true, true);
        particles = [.. Owner.FindAll<ParticleSystem>(inactive: true)];
        defaultLocalScale = [.. particles.Select(static system => system.Transform.LocalScale)];
        if (isInitialPlay)
            Play();
        else
            Stop();
        Owner.SetActive(isInitialPlay);
    }

    public void Play()
    {
        Owner.SetActive(true);
        foreach (var system in particles)
            if (system.IsAlive())
                system.Play(withChildren: false);
    }

    /// <summary>Calls back once when its particles have run out, or when somebody stops it before.</summary>
    public void Play(Action? onStoped) => Play(0f, onStoped);

    /// <summary>Once; then it goes back to where it was rented.</summary>
    public void PlayOnce() => Play(goHome);

    /// <summary>Stops by itself after some seconds of the game's time; 0 leaves that to the particles.</summary>
    public void Play(float lifetime, Action? onStoped)
    {
        onStopedAction = onStoped;
        Play();
        StopAfter(lifetime).Forget();
    }

    /// <summary>It ends also when whoever holds the effect switches it off.</summary>
    async FrameTask StopAfter(float lifetime)
    {
        var watch = ++Plays;
        isWaitDelay = false;
        if (lifetime > 0f)
        {
            await Wait.Seconds(lifetime);
        }
        else
        {
            if (isNeedWaitUIParticle)
            {
                // Emitters within a canvas need their first layout before they show that they play.
                isWaitDelay = true;
                await Wait.NextFrame();
                await Wait.NextFrame();
                if (watch != Plays)
                    return;
                isNeedWaitUIParticle = isWaitDelay = false;
            }
            while (watch == Plays && !IsGone && IsPlaying)
                await Wait.NextFrame();
        }
        if (watch == Plays && !IsGone)
            Stop();
    }

    /// <summary>What flies already runs out by itself.</summary>
    public void Stop()
    {
        foreach (var system in particles)
            if (system.IsAlive())
                system.Stop(withChildren: false);
        var stopped = onStopedAction;
        onStopedAction = null;
        stopped?.Invoke();
    }

    /// <summary>All particles vanish at once.</summary>
    public void Clean()
    {
        foreach (var system in particles)
        {
            if (!system.IsAlive())
                continue;
            system.Stop(withChildren: false);
            system.Clear(withChildren: false);
        }
        ResetScale();
    }

    public void SetScale(Vector3 scale)
    {
        foreach (var system in particles)
            if (system.IsAlive())
                system.Transform.LocalScale = scale;
    }

    public void ResetScale()
    {
        for (var i = 0; i < particles.Length; i++)
            if (particles[i].IsAlive())
                particles[i].Transform.LocalScale = defaultLocalScale[i];
    }

    public void SetSpeed(float speed)
    {
        foreach (var system in particles)
            if (system.IsAlive())
                system.Speed = speed;
    }

    void IPoolBehaviour.OnCreate()
    {
        Initialize();
        Stop();
        Owner.SetActive(false);
    }

    void IPoolBehaviour.OnRent() { }

    void IPoolBehaviour.OnReturned()
    {
        Plays++;
        isWaitDelay = false;
        Clean();
        Owner.SetActive(false);
    }
}
