namespace Mewkin2.Net;

[Serializable]
public partial class CameraCaptureRequest
{
    public MediaType MediaType;
}

[Serializable]
public partial class CameraCaptureResponse : AppResponse
{
    /// <summary>Goes with the picture or the film when it is shared.</summary>
    public string? ShareMessage;
}
