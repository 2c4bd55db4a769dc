using System.Security.Cryptography.X509Certificates;
using Vorneth.Net;

namespace Mewkin2.Net;

/// <summary>
/// Where the game's servers are and by which key the client knows them. <c>MEWKIN_SERVER=host[:port]</c> with
/// <c>MEWKIN_SERVER_KEY</c> name another server; otherwise the program names the one it brings.
/// </summary>
public static class ServerHosts
{
    public static string Api { get; set; } = AppSettings.Get("SERVER", "localhost");
    public static string FixedData { get; set; } = AppSettings.Get("FIXED_DATA_SERVER", Api);
    public static string Tool { get; set; } = AppSettings.Get("TOOL_SERVER", Api);
    public static string StaticContent { get; set; } = AppSettings.Get("CONTENT_SERVER", Api);

    /// <summary>An RSA public key in DER form, as upper-case hexadecimal digits. Without one no server is trusted.</summary>
    public static string PublicKey { get; set; } = AppSettings.Get("SERVER_KEY", "");

    /// <summary>Ends as soon as the server can be asked: the program's own one takes a moment to start. Each call tries anew.</summary>
    public static Func<Task> Open { get; set; } = static () => Task.CompletedTask;

    /// <summary>Takes one server for everything, whose certificate this authority issued.</summary>
    public static void Use(string host, X509Certificate2 authority)
    {
        Api = FixedData = Tool = StaticContent = host;
        PublicKey = Convert.ToHexString(authority.GetPublicKey());
        if (!WebRequestMessenger.TrustedAuthorities.Contains(authority))
            WebRequestMessenger.TrustedAuthorities.Add(authority);
    }
}
