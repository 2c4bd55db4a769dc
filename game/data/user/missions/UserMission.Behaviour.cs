namespace Mewkin2.Net;

public partial class UserMission : ISortableData
{
    const string LineBreak = "<br>";

    /// <summary>The reactions that Mewkins play for a mission.</summary>
    public enum ReactionAssetType
    {
        Order = 0,
        Achieved = 1,
    }

    bool IsReceived => Status == UserMissionStatus.Received;

    public int SortId => 0;
    public string SortName => Name;
    public int SortNum => IsReceived ? -1 : (int)Status;
    public DateTime SortDate => IsReceived ? ReceivedAt : EndAt;
    public int SortRarity => DisplayPriority;
    public int SortParamTotal => New ? 1 : 0;
    public int SortParam(int id) => 0;

    public bool IsNewAndInProgress => New && Status == UserMissionStatus.InProgress;
    public bool IsDaily => Category == MissionCategory.Daily;

    /// <summary>
    /// It is for the area where the player is; those of a day or an event are for all of them.
    /// The others wait where they were wished for, with their thanks.
    /// </summary>
    public bool IsHere => Category is MissionCategory.Daily or MissionCategory.Event || !PlayerArea.IsOther(AreaId);

    /// <summary>Takes over what only the client knows of the mission.</summary>
    public void Overwrite(UserMission previous) => IsPlayedAchievedPopup = previous.IsPlayedAchievedPopup;

    public ItemCategory GetResourceType() => ItemCategory.Item;

    /// <summary>The player has with them what the mission is about.</summary>
    public bool CanBeHandedOver => Status == UserMissionStatus.InProgress && Asked is { } asked
        && (ServerDataManager.I.UserItem.Get(asked.Id)?.UsableAmount ?? 0) >= asked.Amount;

    public Reward? GetReward(int index) => index >= 0 && index < Rewards?.Length ? Rewards[index] : null;

    public string GetMissionText(bool isMultiLine, string separator = "") =>
        Name.Replace(LineBreak, isMultiLine ? Environment.NewLine : separator);

    /// <summary>Achieves a running mission on the client.</summary>
    public void ClearCast()
    {
        if (Status is not (UserMissionStatus.NotInProgress or UserMissionStatus.InProgress))
            return;
        Count = ClearCount;
        Status = UserMissionStatus.Achieved;
        ServerDataManager.I.UserMission.Save(this, single: true);
    }
}
