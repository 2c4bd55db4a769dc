/*
 * Writes readable text for requests, delays and answers to the debug log. Bodies become JSON
 * through the given formatter, while addresses and headers are masked here by WithoutSecrets and
 * Readable. Masking works on copies, so what is sent or handed on keeps its real values.
 * Subclasses can replace single messages, or only Write to send the text elsewhere.
 */
using System.Text;
using System.Text.RegularExpressions;
using Vorneth.Logging;
using Vorneth.MessagePack;

namespace Vorneth.Net;

/// <summary>Shows requests and answers to developers. What would let somebody sign in never gets into the log.</summary>
public partial class ApiLogger
{
    /// <summary>
    /// MakeDefaultSerializer passes these on as hidden keys. They are in the camelCase of the wire,
    /// so a field ConfirmPassword is listed as confirmPassword; a new secret field needs its name
    /// added here.
    /// </summary>
    internal static readonly HashSet<string> Secrets =
        ["token", "userToken", "password", "confirmPassword", "migrationNumber", "migrationPassword", "snsInfo"];

    static readonly string[] secretHeaders = ["Authorization", "Cookie", "Set-Cookie"];

    /// <summary>
    /// Read once when the logger is made; changing IsDebugBuild later does not affect an existing
    /// logger.
    /// </summary>
    readonly bool enabled = AppInfo.IsDebugBuild;

    public virtual void LogRequest(ApiRequest request, MessagePackFormatter dataSerializer)
    {
        if (enabled)
            Write(
                $"[ApiRequest] {NameOf(request)} {ReadableUri(request)}\r\n{Readable(request.Headers)}\r\n\r\n{dataSerializer.AsJson(request.RawData)}\r\n");
    }

    public virtual void LogRequestDelay(ApiRequest request, int level, float seconds)
        => Write($"[ApiRequest] {ReadableUri(request)}\n Delay set at Level: {level} - delaying for {seconds} seconds");

    public virtual void LogResponse(ApiResponse response, MessagePackFormatter dataSerializer)
    {
        if (!enabled)
            return;
        var text = new StringBuilder();
        string mocked = response.IsMocked ? " (Mocked)" : "";
        text.Append($"[ApiResponse] {NameOf(response.Request)} {WithoutSecrets(response.Request.Uri.AbsoluteUri)}\r\n");
        text.Append(
            $"{response.StatusCode} {HttpStatusCode.ToPhrase(response.StatusCode)}{mocked}  ({response.ElapsedMilliseconds} ms)\r\n");
        text.Append($"{Readable(response.Headers, allowRepeatedNames: true)}\r\n\r\n");
        // A timeout brought no body worth showing.
        if (!response.IsTimeout)
            text.AppendLine(ReadableBody(response, dataSerializer));
        Write(text.ToString());
    }

    protected virtual void Write(string text) => Log.PutLog("net", LogLevel.Debug, text);

    /// <summary>An answer that claims to be MessagePack and is not must still reach the game, which reports it.</summary>
    protected static string? ReadableBody(ApiResponse response, MessagePackFormatter dataSerializer)
    {
        string type = response.Headers.GetFirstOrNull("Content-Type") ?? "";
        if (type.StartsWith("text/"))
            return Encoding.UTF8.GetString(response.RawData);
        // HandleResponse logs before it starts the response routine, so an exception from here
        // would keep the call from being finished. The text then gives only size and type, such as
        // (512 bytes of 'application/msgpack').
        try
        {
            return dataSerializer.AsJson(response.RawData);
        }
        catch (Exception)
        {
            return $"({response.RawData.Length} bytes of '{type}')";
        }
    }

    static string NameOf(ApiRequest request) => request.Method.ToString().ToUpperInvariant();
    protected static string ReadableUri(ApiRequest request) => WithoutSecrets(Uri.UnescapeDataString(request.Uri.AbsoluteUri));

    static string WithoutSecrets(string uri) => SecretQuery().Replace(uri, "$1=***");

    /// <summary>
    /// Matches a query name containing token or password, in any case, and its value up to the next
    /// &amp;: ?userToken=abc&amp;page=2 becomes ?userToken=***&amp;page=2.
    /// </summary>
    [GeneratedRegex("(?<=[?&])([^=&]*(?:token|password)[^=&]*)=[^&]*", RegexOptions.IgnoreCase)]
    private static partial Regex SecretQuery();

    /// <summary>
    /// Builds a second header set, so the stars never get into the request or the answer itself.
    /// </summary>
    static string Readable(HttpHeaders headers, bool allowRepeatedNames = false)
    {
        var shown = new HttpHeaders();
        foreach (var field in headers)
        {
            foreach (string value in field.Values)
                shown.Add(field.Key, secretHeaders.Contains(field.Key, StringComparer.OrdinalIgnoreCase) ? "***" : value);
        }
        return shown.ToString(allowRepeatedNames);
    }
}
