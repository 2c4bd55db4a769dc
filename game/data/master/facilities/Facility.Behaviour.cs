namespace Mewkin2.Net;

public partial class Facility
{
    /// <summary>A place where a Mewkin works.</summary>
    public class SlotInfo(CharaParam paramType)
    {
        public int idx = -1;
        public readonly CharaParam ParamType = paramType;
    }
}
