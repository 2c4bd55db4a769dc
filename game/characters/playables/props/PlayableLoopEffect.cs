namespace Mewkin2;

/// <summary>Steam, sparks or whatever else flies while there is life.</summary>
public class PlayableLoopEffect : PlayableObjectBase
{
    [Saved] ParticleEffect? effect;

    public ParticleEffect? Effect { get => effect; set => effect = value; }

    public override void OnRun() => effect.OrNull()?.Play();
    public override void OnStop() => effect.OrNull()?.Stop();
}

/// <summary>Seen only from outside the house.</summary>
public sealed class FacilityOutOnlyEffect : PlayableLoopEffect, IPlayableObjectViewModeEvent
{
    public void OnStartViewMode() => OnStop();
    public void OnEndViewMode() => OnRun();
}
