namespace Mewkin2;

// Pictures, sounds and the camera.

/// <summary>A picture on one of the layers before the field; without a type the layer is empty.</summary>
[ADVCmd("ImageIcon")]
public sealed class CmdImageIcon : CmdBase
{
    public int layer;
    public ImageIconType type;

    /// <summary>An item's number, or a path.</summary>
    public string id = "";
    public Vector3 position;

    public override int CommandCode => (int)CmdCode.ImageIcon;
    public int Layer => layer;
    public ImageIconType Type => type;
    public string Id => id;
    public Vector3 Position => position;
}

[ADVCmd("ImageBG")]
public sealed class CmdImageBG : CmdBase
{
    public int layer;
    public ImageBgType type;
    public string path = "";
    public Vector3 position;

    public override int CommandCode => (int)CmdCode.ImageBG;
    public int Layer => layer;
    public ImageBgType Type => type;
    public string Path => path;
    public Vector3 Position => position;
}

[ADVCmd("SoundSE")]
public sealed class CmdSoundSE : CmdBase
{
    public int seId;

    public override int CommandCode => (int)CmdCode.SoundSE;
    public int SeId => seId;
}

[ADVCmd("SoundBGM")]
public sealed class CmdSoundBGM : CmdBase
{
    public int bgmId;

    public override int CommandCode => (int)CmdCode.SoundBGM;
    public int BgmId => bgmId;
}

/// <summary>"in" uncovers the screen, anything else covers it.</summary>
[ADVCmd("fade")]
public sealed class CmdFade : WaitableCmdBase
{
    public const string In = "in", Out = "out";

    public string fadeType = In;

    /// <summary>Seconds; below 0 as long as fades usually take.</summary>
    public float fadeTime = -1;

    public override int CommandCode => (int)CmdCode.Fade;
    public string FadeType => fadeType;
    public float FadeTime => fadeTime;
}

[ADVCmd("MoveCamera")]
public sealed class CmdMoveCamera : WaitableCmdBase
{
    public enum Type
    {
        RelativeMoveCamera = 0,
        AbsoluteMoveCamera = 1,
        RelativeTargetSlotCamera = 2,
    }

    public Type moveType;
    public Vector3 position;
    public float time, distance;

    public override int CommandCode => (int)CmdCode.MoveCamera;
    public float Time => time;
    public float Distance => distance;

    /// <summary>The camera turns to somebody; otherwise to a place.</summary>
    public bool IsTargetSlot => moveType == Type.RelativeTargetSlotCamera;

    public Vector3 GetLookAtPos(Vector3 current) => GetPosition(current);
    public Vector3 GetPosition(Vector3 current) => moveType == Type.AbsoluteMoveCamera ? position : current + position;
}

[ADVCmd("MoveRotateCamera")]
public sealed class CmdMoveRotateCamera : WaitableCmdBase
{
    public Vector3 offset, rotation;
    public float time;

    public override int CommandCode => (int)CmdCode.MoveRotateCamera;
    public float Time => time;
    public Vector3 GetPosition(Vector3 current) => current + offset;
    public Vector3 GetRotate(Vector3 current) => current + rotation;
}

/// <summary>Back to the two who talk.</summary>
[ADVCmd("CameraReset")]
public sealed class CmdCameraReset : WaitableCmdBase
{
    public Vector3 offset;
    public float time;

    public override int CommandCode => (int)CmdCode.CameraReset;
    public float Time => time;
    public Vector3 GetOffset => offset;
}

/// <summary>An authored flight.</summary>
[ADVCmd("AnimationCamera")]
public sealed class CmdAnimationCamera : WaitableCmdBase
{
    public string fileName = "";

    public override int CommandCode => (int)CmdCode.AnimationCamera;
    public string FileName => fileName;

    /// <summary>Set when the talk's things are loaded.</summary>
    [NotSaved] public Template? VirtualCamera;
}
