namespace Mewkin2;

// Little scripts that run beside a mission.
public sealed partial class MissionController
{
    Transform? missionStateMachineParent;

    public void Init(Transform owner) => missionStateMachineParent ??= new SceneObject("MissionAssetRoot", owner).Transform;

    /// <summary>Once a frame, also while the field stands still.</summary>
    public void Update() { }
}
