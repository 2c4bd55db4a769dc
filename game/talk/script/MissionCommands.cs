namespace Mewkin2;

// What a talk does about its mission, and the player's name.

/// <summary>Somebody reads the mission out.</summary>
[ADVCmd("OrderMissionSetting")]
public sealed class CmdOrderMissionSetting : WaitableCmdBase
{
    public override int CommandCode => (int)CmdCode.OrderMissionSetting;
}

[ADVCmd("OrderMission")]
public sealed class CmdOrderMission : WaitableCmdBase
{
    public override int CommandCode => (int)CmdCode.OrderMission;
}

[ADVCmd("AchievedMission")]
public sealed class CmdAchievedMission : CmdBase
{
    public override int CommandCode => (int)CmdCode.AchievedMission;
}

/// <summary>The rewards fly to the player.</summary>
[ADVCmd("MissionReward")]
public sealed class CmdMissionReward : WaitableCmdBase
{
    /// <summary>The gesture that goes with it.</summary>
    public string key = "";
    public bool isLoop;

    public override int CommandCode => (int)CmdCode.MissionReward;
    public string Key => key;
    public bool IsLoop => isLoop;
}

[ADVCmd("Rename")]
public sealed class CmdRename : CmdBase
{
    public override int CommandCode => (int)CmdCode.Rename;
}

/// <summary>A panel about the mission beside the answers.</summary>
[ADVCmd("ShowInfo")]
public sealed class CmdShowInfo : CmdBase
{
    public enum ShowInfoType
    {
        Mission = 0,
        MissionDelivery = 1,
    }

    public ShowInfoType type;
    public bool isShow = true;

    public override int CommandCode => (int)CmdCode.ShowInfo;
    public ShowInfoType Type => type;
    public bool IsShow => isShow;
}
