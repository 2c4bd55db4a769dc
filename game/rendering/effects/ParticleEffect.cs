using System.Collections;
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
    Action? onStopedAction;
    Routine? watch;
    bool isInitialized, isNeedWaitUIParticle, isWaitDelay;

    public int Id => Owner.Id;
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
    public void Play(Action? onStoped) => Play(onStoped, Watch());

    /// <summary>Stops by itself after some seconds of the game's time; 0 leaves that to the particles.</summary>
    public void Play(float lifetime, Action? onStoped) => Play(onStoped, lifetime > 0 ? WaitAndStop(lifetime) : Watch());

    void Play(Action? onStoped, IEnumerator end)
    {
        onStopedAction = onStoped;
        Play();
        watch?.Stop();
        // It ends also when whoever holds the effect switches it off.
        watch = (EffectManager.IsValid ? (Component)EffectManager.I : this).StartRoutine(end);
    }

    IEnumerator Watch()
    {
        if (isNeedWaitUIParticle)
        {
            // Emitters within a canvas need their first layout before they show that they play.
            isWaitDelay = true;
            yield return null;
            yield return null;
            isNeedWaitUIParticle = isWaitDelay = false;
        }
        while (!IsGone && IsPlaying)
            yield return null;
        if (!IsGone)
            Stop();
    }

    IEnumerator WaitAndStop(float seconds)
    {
        yield return new WaitSeconds(seconds);
        if (!IsGone)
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
        watch?.Stop();
        watch = null;
        isWaitDelay = false;
        Clean();
        Owner.SetActive(false);
    }
}
