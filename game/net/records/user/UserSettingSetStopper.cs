/*
 * Sends the stopper flag; the answer adds no fields here.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class UserSettingSetStopperRequest
{
    public bool Stopper;
}

[Serializable]
public partial class UserSettingSetStopperResponse : AppResponse;
