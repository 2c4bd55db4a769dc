using Vorneth.VisualScripting;

namespace Mewkin2;

public abstract partial class MewkinBase
{
    const string AimTargetName = "AimTarget";

    RandomWalkBase? randomWalk;
    Transform? aimTargetObj;

    /// <summary>A point of its own that its head can be turned to.</summary>
    public Transform AimTargetObj
        => aimTargetObj.IsAlive() ? aimTargetObj : aimTargetObj = new SceneObject(AimTargetName, CachedTransform).Transform;

    public bool IsRandomWalk => randomWalk is { IsExecute: true };

    public void StartRandomWalk(RandomWalkBase.Param param)
    {
        if (randomWalk is not CharaRandomWalk)
            InitRandomWalk();
        randomWalk!.Start(param);
    }

    /// <summary>The vehicle walks, and the Mewkin on it.</summary>
    public void StartVehicleRandomWalk(RandomWalkBase.Param param, CharaMoveControl.IMover vehicle)
    {
        StopRandomWalk();
        randomWalk = new VehicleRandomWalk(vehicle, this);
        randomWalk.Start(param);
    }

    public void StopRandomWalk() => randomWalk?.Stop();

    void InitRandomWalk()
    {
        StopRandomWalk();
        if (randomWalk is not CharaRandomWalk)
            randomWalk = new CharaRandomWalk(MoveControl, this);
    }

    /// <summary>Sequences run in this context from now on; those of the behaviour are ready at once.</summary>
    internal void PrepareSequences(Context context, IRootAI behaviour)
    {
        if (Director is not { } director)
            return;
        director.UserData = context;
        director.ClearContexts();
        foreach (var sequence in behaviour.SequenceList)
            if (sequence.IsAlive())
                director.Prepare(sequence);
    }
}
