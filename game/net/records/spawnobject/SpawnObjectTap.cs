namespace Mewkin2.Net;

[Serializable]
public partial class SpawnObjectTapRequest
{
    /// <summary>The object on the field; its kind is the other id.</summary>
    public string SpawnObjectInstanceId;

    public int SpawnObjectId;

    /// <summary>The taps since the last report.</summary>
    public int TapCount;

    public DateTime StartTapAt;
    public DateTime EndTapAt;
    public int RewardAmount;
}

[Serializable]
public partial class SpawnObjectTapResponse : AppResponse;
