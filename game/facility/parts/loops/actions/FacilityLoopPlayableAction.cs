namespace Mewkin2;

/// <summary>Switches another prop of the house on or off.</summary>
public sealed class FacilityLoopPlayableAction : FacilityLoopSimpleAction
{
    public int playableId;
    public bool isRun;
    public float delay;

    readonly Action<FacilityLoopCreateObject.Product> act;
    PlayableObjectBase? target;

    public FacilityLoopPlayableAction() => act = _ => Switch();

    protected override void Act(FacilityLoopCreateObject.Product product, FacilityLoopCreateObject line)
    {
        target = line.Owner.FindInParents<PlayableHolder>(inactive: true)?.GetPlayableObject(playableId);
        if (target is not null)
            line.After(delay, product, act);
    }

    void Switch()
    {
        if (!target.IsAlive())
            return;
        if (isRun)
            target.OnRun();
        else
            target.OnStop();
    }
}
