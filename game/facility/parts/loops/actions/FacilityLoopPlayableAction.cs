namespace Mewkin2;

/// <summary>Switches another prop of the house on or off.</summary>
public sealed class FacilityLoopPlayableAction : FacilityLoopSimpleAction
{
    public int playableId;
    public bool isRun;
    public float delay;

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        if (line.Owner.FindInParents<PlayableHolder>(inactive: true)?.GetPlayableObject(playableId) is { } target)
            line.After(delay, () =>
            {
                if (!target.IsAlive())
                    return;
                if (isRun)
                    target.OnRun();
                else
                    target.OnStop();
            });
    }
}
