using Vorneth.MessagePack;
using Vorneth.Net;

namespace Mewkin2;

/// <summary>Logs the game's requests, and keeps them for developers who want to look at them while the game runs.</summary>
public sealed class NetworkLogManager : ApiLogger
{
    public enum NetworkLogType { Post = 0, Response = 1 }

    public readonly record struct NetworkLog(NetworkLogType type, string url, string? data);

    public sealed class DummyLogger : ApiLogger
    {
        public override void LogRequest(ApiRequest request, MessagePackFormatter dataSerializer) { }
        public override void LogResponse(ApiResponse response, MessagePackFormatter dataSerializer) { }
    }

    static readonly List<NetworkLog> networkLogs = [];

    public static IReadOnlyList<NetworkLog> Logs => networkLogs;

    /// <summary>The list only ever grows, so it is kept on request alone.</summary>
    public static bool IsRecording { get; set; } = AppSettings.Get("LOG_REQUESTS", "") != "";

    public static void ClearLogs() => networkLogs.Clear();

    public override void LogRequest(ApiRequest request, MessagePackFormatter dataSerializer)
    {
        base.LogRequest(request, dataSerializer);
        if (IsRecording)
            networkLogs.Add(new NetworkLog(NetworkLogType.Post, ReadableUri(request), dataSerializer.AsJson(request.RawData)));
    }

    public override void LogResponse(ApiResponse response, MessagePackFormatter dataSerializer)
    {
        base.LogResponse(response, dataSerializer);
        if (IsRecording)
            networkLogs.Add(new NetworkLog(NetworkLogType.Response, ReadableUri(response.Request), ReadableBody(response, dataSerializer)));
    }
}
