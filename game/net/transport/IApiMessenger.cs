namespace Vorneth.Net;

/// <summary>Carries requests to the server. The callback comes once for each request, on the main thread.</summary>
public interface IApiMessenger
{
    void Send(ApiRequest request, Action<ApiResponse> callback);
}
