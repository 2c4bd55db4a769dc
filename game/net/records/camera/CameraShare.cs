/*
 * Reports the kind of medium shared; the picture or film is not in the request.
 */
namespace Mewkin2.Net;

[Serializable]
public partial class CameraShareRequest
{
    public MediaType MediaType;
}

[Serializable]
public partial class CameraShareResponse : AppResponse;
