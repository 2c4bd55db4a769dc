using System.Diagnostics;
using Engine;
using Game.Tests.Net;
using Microsoft.AspNetCore.Http;
using Mewkin2.Net;
using Vorneth;

namespace Game.Tests.Content;

/// <summary>A content server of its own and a world whose frames the test runs.</summary>
public abstract class ContentFixture : IDisposable
{
    protected readonly World World = new();
    protected readonly LoopbackServer Server = new();
    protected readonly string Folder = Directory.CreateTempSubdirectory("content").FullName;

    protected ContentFixture() => ServerHosts.Use(Server.Host, LoopbackServer.Authority);

    /// <summary>Runs frames until it is so; fails after ten seconds.</summary>
    /// <param name="frames">Receives the milliseconds that each of them took.</param>
    /// <param name="time">What each of them lasts in the game: with 0 nothing times out while a busy machine takes its time.</param>
    protected void Until(Func<bool> condition, List<double>? frames = null, float time = 1 / 30f)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            if (watch.Elapsed.TotalSeconds > 10)
                throw new TimeoutException("it never came true");
            var start = Stopwatch.GetTimestamp();
            World.Step(time);
            frames?.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }

    protected T Finish<T>(T future) where T : IFuture
    {
        Until(() => future.Completed);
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
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
