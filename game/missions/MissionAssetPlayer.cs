using Mewkin2.Net;
using Vorneth.StateMachineAssets;

namespace Mewkin2;

/// <summary>Runs a little script beside a mission, until the script or the mission is over.</summary>
public sealed class MissionAssetPlayer : Component, IStateMachineInstanceProvider
{
    public static readonly string AssetPathFormat = "mission/{0}";

    /// <summary>Their scripts go on after the reward, to their own end.</summary>
    public static readonly string[] IgnoreEndMissionStateIds = ["1000180", "1000190"];

    StateMachineEvaluator? evaluator;
    string targetMissionId = "";
    bool isIgnoreEndMission;

    public static string GetPath(string assetName) => string.Format(AssetPathFormat, assetName);

    /// <summary>A script that can't be loaded is over at once.</summary>
    public async Task Setup(string assetName, UserMission mission)
    {
        targetMissionId = mission.UserMissionId;
        isIgnoreEndMission = IgnoreEndMissionStateIds.Contains(targetMissionId);
        var script = await ServiceLocator<IContentLoader>.Instance.LoadAsync<TutorialStateMachine>(GetPath(assetName));
        if (script is null || IsGone)
            return;
        evaluator = new StateMachineEvaluator(script);
        evaluator.Blackboard.Set(MissionController.BlackboardKey_UserMissionId, targetMissionId);
    }

    bool IsMissionOver
        => !isIgnoreEndMission && ServerDataManager.I.UserMission.Get(targetMissionId) is null or { Status: UserMissionStatus.Received };

    /// <returns>True when there is nothing more to come.</returns>
    public bool UpdateAssets()
    {
        if (evaluator is null || IsMissionOver)
            return true;
        evaluator.Tick();
        return evaluator.Finished;
    }

    public IEnumerable<StateMachineInstance> GetInstances()
    {
        if (evaluator is not null)
            yield return new StateMachineInstance(evaluator, evaluator.StateMachine);
    }

    protected override void OnDestroy()
    {
        evaluator?.Dispose();
        evaluator = null;
    }
}
