namespace Mewkin2;

/// <summary>A visitor who walks in, looks around and leaves.</summary>
public partial class NPCMewkin : MewkinBase
{
    public enum State
    {
        Enter = 0,
        Idle = 1,
        Exit = 2,
    }

    public new State CurrentState { get; set; }

    public override CharaFlag Flag => base.Flag | CharaFlag.NPCMewkin;
}
