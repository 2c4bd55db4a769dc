/*
 * Plays a single sequence through TweenPlays, which knows it by index 0. Setup happens in OnCreate
 * or in the first Play, whichever comes first, and both check IsInit so that it isn't done twice.
 * Stop, Skip and Reset go straight on without that check.
 */
namespace UI.TweenAnimation;

/// <summary>Plays one sequence on its own object.</summary>
public sealed class TweenAnimationPlayer : Component, ITweenAnimationPlayer
{
    public TweenDataSequence? sequenceData;

    public TweenAnimationPlayer() => Plays = new TweenPlays(this) { IsSingle = true };

    public TweenPlays Plays { get; }
    public TweenDataSequence?[] Data => [sequenceData];
    public Transform Root => Transform;
    public bool IsInit => Plays.IsInitialized;

    protected override void OnCreate()
    {
        // An earlier Play may have set the plays up already.
        if (!IsInit)
            Init();
    }

    protected override void OnDestroy() => Plays.Destroy();

    public void Init()
    {
        if (sequenceData is null)
            Faults.Report($"SequenceDataがnullです : {Owner.Name}");
        Plays.Init(sequenceData);
    }

    /// <summary>On an inactive object nothing plays, but the end is told.</summary>
    public void Play(TweenAnimationPlayParameter? parameter = null)
    {
        if (!IsInit)
            Init();
        // Checked only after the setup, so a Play on a hidden object still leaves the player
        // initialised for the next one.
        if (Owner.Active)
            Plays.Play(parameter);
        else
            parameter?.onEnd?.Invoke();
    }

    public void Stop() => Plays.Stop();
    public void Skip() => Plays.Skip();
    public void Reset(int index = 0) => Plays.Find(index)?.Reset();
    public void UpdateBasePosition() => Plays.Find(0)?.UpdateBasePosition();
    public TweenSequence? CreateSequence(int index = 0, CreateSequenceParameter? parameter = null)
        => Plays.CreateSequence(index, parameter);
}
