namespace Mewkin2;

// What those who talk do. Places count from the one with whom the player talks.

[ADVCmd("CharIn")]
public sealed class CmdCharIn : CmdBase
{
    public enum CharaType
    {
        PlayerMewkin = 0,
        UniqueNPC = 1,
        Manekin = 2,
    }

    public CharaType charaType;
    public int charaId;
    public string charaKey = "";
    public Vector3 position;
    public float rotationY;

    /// <summary>It stays where it stands when the talk is over.</summary>
    public bool isStayEnd;

    public override int CommandCode => (int)CmdCode.CharIn;
    public bool IsStayEnd => isStayEnd;

    /// <summary>None when nobody like that is on the field.</summary>
    public MewkinBase? GetMewkin()
    {
        var charas = ServiceLocator<ICharaManager>.Instance;
        return charaType switch
        {
            CharaType.PlayerMewkin => Array.Find(charas.GetAllPlayerMewkin(), mewkin => mewkin.Data.CharaId == charaId),
            CharaType.UniqueNPC => charas.GetUniqueNPCById(charaId),
            CharaType.Manekin => Array.Find(charas.GetAllManekins(), manekin => manekin.Owner.Name == charaKey),
            _ => null,
        };
    }

    public Vector3 GetPos(Vector3 basePosition) => basePosition + position;
    public Vector3 GetRot() => new(0, rotationY, 0);
}

[ADVCmd("CharOut")]
public sealed class CmdCharOut : CmdBase
{
    public override int CommandCode => (int)CmdCode.CharOut;
}

/// <summary>Whoever stands in the slot stands for this Mewkin of the field, which is found there afterwards.</summary>
[ADVCmd("BindFieldMewkin")]
public sealed class CmdBindFieldMewkin : CmdBase
{
    public enum CharaType
    {
        PlayerMewkin = 0,
        UniqueNPC = 1,
        Manekin = 2,
    }

    public CharaType type;
    public int charaId;
    public string charaKey = "";

    public override int CommandCode => (int)CmdCode.BindFieldMewkin;
    public bool IsPlayer => type == CharaType.PlayerMewkin;
    public bool IsUniqueNPC => type == CharaType.UniqueNPC;
    public bool IsManekin => type == CharaType.Manekin;
    public int PlayerCharaId => charaId;
    public int UniqueNPCId => charaId;
    public string ManekinKey => charaKey;
}

[ADVCmd("move")]
public sealed class CmdMove : WaitableCmdBase
{
    public enum MoveType
    {
        NormalTime = 0,
        NormalSpeed = 1,

        /// <summary>Turns on the spot.</summary>
        Direction = 2,
    }

    public MoveType moveType;
    public Vector3 position, offset, euler;
    public float time, unitPerSecond;

    /// <summary>It walks; otherwise it runs.</summary>
    public bool isForceWalk;

    public override int CommandCode => (int)CmdCode.Move;
    public bool IsUpdateRot => moveType == MoveType.Direction;
    public bool IsForceWalk => isForceWalk;

    public Vector3 GetPos(Vector3 basePosition, Vector3 current) => IsUpdateRot ? current : basePosition + position;
    public Quaternion GetRot(Quaternion current) => IsUpdateRot ? Angles.FromEuler(Angles.ToEuler(current) with { Y = euler.Y }) : current;
    public float GetDuration(Vector3 start, Vector3 end)
        => moveType == MoveType.NormalSpeed ? Vector3.Distance(start, end) / unitPerSecond : time;
}

[ADVCmd("animation")]
public sealed class CmdAnimation : WaitableCmdBase
{
    public string key = "";
    public bool isLoop;

    public override int CommandCode => (int)CmdCode.Animation;
    public string Key => key;
    public bool IsLoop => isLoop;
}

/// <summary>One of several gestures, by chance.</summary>
[ADVCmd("RandomAnimation")]
public sealed class CmdRandomAnimation : WaitableCmdBase
{
    public string fileName = "";

    public override int CommandCode => (int)CmdCode.RandomAnimation;
    public string FileName => fileName;
}

[ADVCmd("emotion")]
public sealed class CmdEmotion : WaitableCmdBase
{
    public EmotionID emotionID;

    /// <summary>False ends the one that shows.</summary>
    public bool isDisplay = true;

    public override int CommandCode => (int)CmdCode.Emotion;
    public EmotionID EmotionId => emotionID;
    public bool IsDisplay => isDisplay;
}

[ADVCmd("WaitEmotion")]
public sealed class CmdWaitEmotion : CmdBase
{
    public override int CommandCode => (int)CmdCode.WaitEmotion;
}

/// <summary>Keeps a face; switched off, the face moves by itself again.</summary>
[ADVCmd("SetFace")]
public sealed class CmdSetFace : CmdBase
{
    public bool isEnable = true;
    public EyeFacialExpression eyeType = EyeFacialExpression.No01_Default;
    public MouthFacialExpression mouthType = MouthFacialExpression.No1_Default;

    public override int CommandCode => (int)CmdCode.SetFace;
    public bool IsEnable => isEnable;
    public EyeFacialExpression EyeType => eyeType;
    public MouthFacialExpression MouthType => mouthType;
}

[ADVCmd("LookCamera")]
public sealed class CmdLookCamera : WaitableCmdBase
{
    public bool flag = true;
    public float time;

    public override int CommandCode => (int)CmdCode.LookCamera;
    public bool Flag => flag;
    public float Time => time;
}

[ADVCmd("LookMewkin")]
public sealed class CmdLookMewkin : WaitableCmdBase
{
    public int targetSlotId;
    public bool flag = true;
    public float time;

    public override int CommandCode => (int)CmdCode.LookMewkin;
    public int TargetSlotId => targetSlotId;
    public bool Flag => flag;
    public float Time => time;
}
