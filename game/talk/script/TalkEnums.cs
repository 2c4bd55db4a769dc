namespace Mewkin2;

// What the steps of talks are made of. The numbers stand in the scripts.

public enum CmdCategory
{
    Comment = 0,
    Label = 1,
    Command = 2,
    Detail = 3,
}

/// <summary>Steps that the player of scripts carries out itself.</summary>
public enum ReservedCmdCode
{
    Goto = 60000,
    Select = 60001,
    Label = 60002,
    If = 60003,
    Exit = int.MaxValue,
}

public enum CmdCode
{
    Animation = 1,
    Emotion = 2,
    SelectItem = 3,
    Move = 4,
    CharIn = 5,
    CharOut = 6,
    MessageN = 7,
    Narration = 8,
    HideMessage = 9,
    ImageIcon = 10,
    ImageBG = 11,
    SoundSE = 12,
    SoundBGM = 13,
    Delay = 14,
    LookCamera = 15,
    MoveCamera = 16,
    AnimationCamera = 17,
    Fade = 18,
    MoveRotateCamera = 19,
    LookMewkin = 20,
    CameraReset = 21,
    BindFieldMewkin = 22,
    WaitEmotion = 23,
    OrderMissionSetting = 24,
    OrderMission = 25,
    AchievedMission = 26,
    SetFace = 27,
    RandomAnimation = 28,
    Rename = 29,
    WriteValue = 30,
    ShowInfo = 31,
    MissionReward = 32,
}

/// <summary>When the talk goes on.</summary>
public enum WaitType
{
    /// <summary>The effect is over.</summary>
    Complete = 0,
    Immediate = 1,
    Time = 2,
}

public enum BalloonID
{
    None = -1,
    NORMAL = 0,
    CLOUD = 1,
    SHOUT = 2,
    MYSELF = 3,
    L = 4,
    R = 5,
}

public enum ImageBgType
{
    Null = 0,
    Path = 1,
}

public enum ImageIconType
{
    Null = 0,
    Chara = 1,
    Item = 2,
    Coin = 3,
    Recipe = 4,
    BluePrint = 5,
    Path = 6,
}
