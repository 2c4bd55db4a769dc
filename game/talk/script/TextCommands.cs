namespace Mewkin2;

// Words, questions, and where the talk goes on.

[ADVCmd("MessageN")]
public sealed class CmdMessageN : CmdBase
{
    /// <summary>Empty for the Mewkin's own name.</summary>
    public string speakerName = "";

    public string message = "", messageChild = "";
    public BalloonID balloonID;

    public override int CommandCode => (int)CmdCode.MessageN;

    public string? SpeakerName => ReplaceString(speakerName);
    public string? Message => ReplaceString(message);
    public string? MessageChild => ReplaceString(messageChild);
    public BalloonID BalloonId => balloonID;

    public void Setup(int slotId, string speakerName, string message, BalloonID balloonID)
        => (this.slotId, this.speakerName, this.message, this.balloonID) = (slotId, speakerName, message, balloonID);
}

/// <summary>Nobody says it.</summary>
[ADVCmd("Narration")]
public sealed class CmdNarration : CmdBase
{
    public string message = "", messageChild = "";
    public BalloonID balloonID;

    public override int CommandCode => (int)CmdCode.Narration;

    public string Message => message.TrimEnd('\n');
    public string MessageChild => messageChild.TrimEnd('\n');
    public BalloonID BalloonId => balloonID;
}

[ADVCmd("HideMessage")]
public sealed class CmdHideMessage : WaitableCmdBase
{
    public override int CommandCode => (int)CmdCode.HideMessage;
}

/// <summary>The player answers, and the talk goes on at the answer's label.</summary>
[ADVCmd("select")]
public sealed class CmdSelect : CmdBase
{
    [Serializable]
    public struct SelectorInfo
    {
        public string text;

        /// <summary>Which of the buttons shows it.</summary>
        public int iconType;
        public string label;
        public int index;

        public readonly string Text => text;
        public readonly int IconType => iconType;
        public readonly string Label => label;
        public readonly int Index => index;
    }

    public SelectorInfo[] selections = [];

    public override int CommandCode => (int)ReservedCmdCode.Select;

    public List<SelectorInfo> Selection => GetSelections();
    public List<SelectorInfo> GetSelections() => [.. selections];
}

[ADVCmd("selectItem")]
public sealed class CmdSelectItem : CmdBase
{
    public override int CommandCode => (int)CmdCode.SelectItem;
}

[ADVCmd("goto")]
public sealed class CmdGoto : CmdBase
{
    public string label = "";

    public override int CommandCode => (int)ReservedCmdCode.Goto;
    public string Label => label;

    public void Setup(string label) => this.label = label;
}

public sealed class CmdLabel : CmdBase
{
    public string label = "";

    public override CmdCategory Category => CmdCategory.Label;
    public override int CommandCode => (int)ReservedCmdCode.Label;
    public string Label => label;
}

[ADVCmd("If")]
public sealed class CmdIf : CmdBase
{
    public string labelThen = "", labelElse = "";

    /// <summary>Who knows the flag: "mission", or the name of a store of values.</summary>
    public string type = "";

    public string key = "";

    public override int CommandCode => (int)ReservedCmdCode.If;
    public string LabelThen => labelThen;
    public string LabelElse => labelElse;
    public string Type => type;
    public string Key => key;
}

[ADVCmd("exit")]
public sealed class CmdExit : CmdBase
{
    public override int CommandCode => (int)ReservedCmdCode.Exit;
}

/// <summary>Remembers something, for the running lesson or for the texts of this talk.</summary>
[ADVCmd("WriteValue")]
public sealed class CmdWriteValue : CmdBase
{
    public int valueType;
    public string key = "", value = "", writeTargetType = "";

    public override int CommandCode => (int)CmdCode.WriteValue;
    public int ValueType => valueType;
    public string Key => key;
    public string Value => value;
    public string WriteTargetType => writeTargetType;
}

[ADVCmd("Delay")]
public sealed class CmdDelay : CmdBase
{
    public float time;

    public override int CommandCode => (int)CmdCode.Delay;
    public float Time => time;
}
