namespace Mewkin2;

// All of this comes from the folder of the characters.
public abstract partial class CharaBase : Component
{
    public enum JointType
    {
        RightGrip = 0,
        LeftGrip = 1,
        MoveJoint = 2,
    }

    public void RestoreHoldingObject(JointType joint) { }
}

public abstract partial class MewkinBase : CharaBase;
