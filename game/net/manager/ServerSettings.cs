/*
 * Holds the chosen kind of server and builds the base addresses from the host names in
 * ServerHosts. The constructor takes the stored choice from RegisterUtil, and SetHost stores each
 * change there. Addresses are put together on every read, so a changed host name shows at once,
 * though handlers already made keep their old address.
 */
namespace Mewkin2.Net;

/// <summary>The base addresses of the chosen kind of server.</summary>
public class ServerSettings
{
    public enum HostType
    {
        Production = 0,
    }

    public ServerSettings()
    {
        var (host, imageHost) = RegisterUtil.GetSelectServer();
        // Also writes the choice just read back to RegisterUtil.
        SetHost(host, imageHost);
    }

    public HostType Host { get; private set; }

    /// <summary>Where content comes from instead of its usual place; mostly empty.</summary>
    public string ImageHost { get; private set; } = "";

    public string ApiBaseUri => Of(ServerHosts.Api);
    public string FixedDataBaseUri => Of(ServerHosts.FixedData) + "/";
    public string ToolUri => Of(ServerHosts.Tool);
    public string AssetBaseUri => Of(ServerHosts.StaticContent) + "/release";

    public bool IsProduction => Host == HostType.Production;
    public bool IsValid => ApiBaseUri.Length > 0;

    public void SetHost(HostType type, string? imageHost)
    {
        RegisterUtil.SaveSelectServer(type, imageHost);
        Host = type;
        ImageHost = imageHost ?? "";
    }

    /// <summary>
    /// A kind other than Production has no address, so reading one throws.
    /// </summary>
    string Of(string host) => IsProduction ? "https://" + host : throw new ArgumentOutOfRangeException(Host.ToString());
}
