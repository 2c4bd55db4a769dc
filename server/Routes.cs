using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Who answers at which address. All addresses are known in full, but for those of the files below one folder.</summary>
public sealed class Routes
{
    readonly Dictionary<string, (string Method, RequestDelegate Answer)> known = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(PathString Folder, Func<HttpContext, string, Task> Answer)> folders = [];

    public void Add(string method, string path, RequestDelegate answer) => known.Add(path, (method, answer));

    /// <param name="address">Below that of all pages.</param>
    /// <param name="answer">Sends the page.</param>
    public void AddPage(string address, RequestDelegate answer) => Add(HttpMethods.Get, "/web/" + address, answer);

    /// <param name="folder">Without a stroke at its end.</param>
    /// <param name="answer">Is told the path below it.</param>
    public void AddFolder(string folder, Func<HttpContext, string, Task> answer) => folders.Add((folder, answer));

    public Task Answer(HttpContext context)
    {
        var request = context.Request;
        if (known.TryGetValue(request.Path.Value ?? "", out var route))
            return request.Method == route.Method ? route.Answer(context) : Refuse(context, StatusCodes.Status405MethodNotAllowed);
        foreach (var (folder, answer) in folders)
            if (HttpMethods.IsGet(request.Method) && request.Path.StartsWithSegments(folder, out var below)
                && below.Value is ['/', .. var path])
                return answer(context, path);
        return Refuse(context, StatusCodes.Status404NotFound);
    }

    public static Task Refuse(HttpContext context, int status)
    {
        context.Response.StatusCode = status;
        return Task.CompletedTask;
    }

    public static async Task Send(HttpResponse response, int status, string type, byte[] body)
    {
        (response.StatusCode, response.ContentType, response.ContentLength) = (status, type, body.Length);
        await response.Body.WriteAsync(body);
    }
}
