namespace Server;

/// <summary>What players photograph and film. The pictures stay on their machine.</summary>
static class CameraEndpoints
{
    /// <summary>To go with a picture, each day others.</summary>
    static readonly string[] words =
    [
        "みゅーきんたちと くらしています！", "きょうも だれかが ねています。", "パンの においまで うつれば いいのに。", "島は いい 天気です。たぶん あしたも。",
        "みんな、カメラの ほうを むいてくれません。", "ふわふわが いっぱいです。",
    ];

    public static void AddCamera(this ApiEndpoints api)
    {
        api.Answer(new CameraCaptureApi(), static (player, request) =>
        {
            Check(request.MediaType);
            return new CameraCaptureResponse { ShareMessage = words[player.Clock.Today.DayNumber % words.Length] };
        });
        api.Do(new CameraShareApi(), static (_, request) => Check(request.MediaType));
    }

    static void Check(MediaType type)
    {
        if (!Enum.IsDefined(type))
            throw Refusal.NotPossible();
    }
}
