using Mewkin2.Net;

namespace Mewkin2;

// Little scripts that run beside a mission.
public sealed partial class MissionController
{
    public const string BlackboardKey_UserMissionId = "UserMissionId";

    readonly List<MissionAssetPlayer> missionAssetPlayers = [];
    Transform? missionStateMachineParent;

    public void Init(Transform owner) => missionStateMachineParent ??= new SceneObject("MissionAssetRoot", owner).Transform;

    /// <summary>The script runs until the mission is over, or it has told everything.</summary>
    public async Task PlayTutorialStateMachine(string assetName, UserMission mission)
    {
        var player = new SceneObject($"Mission_{mission.UserMissionId}", missionStateMachineParent).Add<MissionAssetPlayer>();
        try
        {
            await player.Setup(assetName, mission);
        }
        catch
        {
            player.Owner.Destroy();
            throw;
        }
        missionAssetPlayers.Add(player);
    }

    /// <summary>Once a frame, also while the field stands still.</summary>
    public void Update()
    {
        UpdateCall();
        for (var i = missionAssetPlayers.Count - 1; i >= 0; i--)
            if (missionAssetPlayers[i] is var player && (player.IsGone || player.UpdateAssets()))
            {
                missionAssetPlayers.RemoveAt(i);
                if (player.IsAlive())
                    player.Owner.Destroy();
            }
    }
}
