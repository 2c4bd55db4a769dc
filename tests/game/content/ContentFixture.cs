using System.Diagnostics;
using Game.Tests.Net;
using Mewkin2.Net;
using Microsoft.AspNetCore.Http;
using Vorneth;

namespace Game.Tests.Content;

/// <summary>A content server of its own and a world whose frames the test runs.</summary>
public abstract class ContentFixture : IDisposable
{
    protected readonly World World = new();
    protected readonly LoopbackServer Server = new();
    protected readonly string Folder = Directory.CreateTempSubdirectory("content").FullName;

    protected ContentFixture() => ServerHosts.Use(Server.Host, LoopbackServer.Authority);

    /// <summary>Runs frames until it is so; fails after a minute.</summary>
    /// <param name="frames">Receives the milliseconds that the main thread worked on each of them.</param>
    /// <param name="time">What each of them lasts in the game: usually hardly more than on the machine, so that nothing times out by chance; with 0 nothing does.</param>
    protected void Until(Func<bool> condition, List<double>? frames = null, float time = 1 / 1000f)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (watch.Elapsed.TotalMinutes > 1)
                throw new TimeoutException("it never came true");
            var start = ThreadTime.Used;
            World.Step(time);
            frames?.Add((ThreadTime.Used - start).TotalMilliseconds);
        }
    }

    protected T Finish<T>(T future, float time = 1 / 1000f) where T : IFuture
    {
        Until(() => future.Completed, time: time);
        return future;
    }

    public static Task Send(HttpContext context, byte[] body)
    {
        context.Response.ContentLength = body.Length;
        return context.Response.Body.WriteAsync(body).AsTask();
    }

    public virtual void Dispose()
    {
        World.End();
        Server.Dispose();
        TestFolder.Remove(Folder);
        GC.SuppressFinalize(this);
    }
}
