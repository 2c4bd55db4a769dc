using Engine.Animation;

namespace Mewkin2;

/// <summary>A sound of an animal, and when it makes it.</summary>
public abstract class AnimalAudioActionBase : DataAsset
{
    /// <summary>What one animal has to remember of it.</summary>
    public abstract class AudioActionDataBase
    {
        /// <summary>Once a frame.</summary>
        public abstract void Tick();
    }

    public AudioData? audioData;

    /// <returns>None when the animal can't make it.</returns>
    public abstract AudioActionDataBase? Begin(AnimalBase animal);

    protected AudioObjectBinder? Play(SceneObject from) => SoundManager.IsValid ? SoundManager.I.SE.Play(audioData, from) : null;
}

/// <summary>Now and then: a cluck, a moo.</summary>
public sealed class AnimalAudioActionIntervalPlay : AnimalAudioActionBase
{
    sealed class Data(AnimalAudioActionIntervalPlay action, AnimalBase animal) : AudioActionDataBase
    {
        float silentFor;

        public override void Tick()
        {
            if (action.enableWorking && animal.IsWaiting)
                return;
            silentFor -= Time.deltaTime;
            if (silentFor > 0f)
                return;
            silentFor = action.audioInterval + GlobalRandom.Range(0f, action.audioRandomInterval);
            action.Play(animal.Owner);
        }
    }

    /// <summary>Seconds from one to the next, and so many more at most. The first one comes soon.</summary>
    public float audioInterval = 8f, audioRandomInterval = 14f;

    /// <summary>Asleep, it says nothing.</summary>
    public bool enableWorking = true;

    public override AudioActionDataBase Begin(AnimalBase animal) => new Data(this, animal);
}

/// <summary>Whenever a motion comes to a certain moment: a bite, a step.</summary>
public sealed class AnimalAudioActionSyncAnimator : AnimalAudioActionBase
{
    sealed class Data(AnimalAudioActionSyncAnimator action, Animator targetAnimator) : AudioActionDataBase
    {
        readonly int state = Animator.Hash(action.targetStateName);
        AudioObjectBinder? audioBinder;
        float prebTime;

        public override void Tick()
        {
            var now = targetAnimator.State();
            if (now.Hash != state)
            {
                audioBinder.OrNull()?.StopAndRemoveAudioAll();
                audioBinder = null;
                return;
            }
            var time = now.NormalizedTime % 1f * now.Length;
            if (prebTime < action.targetDelay && action.targetDelay <= time)
                audioBinder = action.Play(targetAnimator.Owner);
            prebTime = time;
        }
    }

    public string targetAnimationControllerName = "", targetStateName = "";

    /// <summary>Seconds from the beginning of the motion.</summary>
    public float targetDelay;

    public override AudioActionDataBase? Begin(AnimalBase animal)
        => animal.Owner.FindAll<Animator>(inactive: true)
            .FirstOrDefault(animator => animator.Controller?.Name == targetAnimationControllerName) is { } animator
            ? new Data(this, animator)
            : null;
}
