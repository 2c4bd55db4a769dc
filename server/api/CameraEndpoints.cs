namespace Server;

/// <summary>What players photograph and film. The pictures stay on their machine.</summary>
static class CameraEndpoints
{
    public static void AddCamera(this ApiEndpoints api)
    {
        api.Do(new CameraCaptureApi(), static (_, request) => Check(request.MediaType));
        api.Do(new CameraShareApi(), static (_, request) => Check(request.MediaType));
    }

    static void Check(MediaType type)
    {
        if (!Enum.IsDefined(type))
            throw Refusal.NotPossible();
    }
}
