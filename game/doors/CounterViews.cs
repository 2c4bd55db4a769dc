namespace Mewkin2;

// The camera in front of somebody who keeps a counter. The folder of the camera's states adds what it does there.

/// <summary>In front of the shopkeeper.</summary>
public partial class CameraControlStateShopView
{
    public class Param(MewkinBase? target) : CameraControlStateBase.ParamBase
    {
        public MewkinBase? Target = target;
    }
}

/// <summary>In front of the keeper of the lottery.</summary>
public partial class CameraControlStateLotteryView
{
    public class Param(MewkinBase? target) : CameraControlStateBase.ParamBase
    {
        public MewkinBase? Target = target;
    }
}

/// <summary>In front of whoever tells what is to be repaired.</summary>
public partial class CameraControlStateMissionListView
{
    public class Param(MewkinBase? target) : CameraControlStateBase.ParamBase
    {
        public MewkinBase? Target = target;
    }
}
