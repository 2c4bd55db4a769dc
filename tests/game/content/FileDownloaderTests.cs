using System.Text;
using Vorneth;
using Vorneth.FileDownload;

namespace Game.Tests.Content;

public sealed class FileDownloaderTests : ContentFixture
{
    readonly FileDownloaderConfig config = FileDownloaderConfig.CreateDefault();
    FileDownloader? downloader;

    public FileDownloaderTests()
    {
        config.RootDirectory = Folder;
        Server.Answer = context => Send(context, Encoding.UTF8.GetBytes(context.Request.Path + context.Request.QueryString));
    }

    FileDownloader Downloader => downloader ??= new FileDownloader(config);

    DownloadRequestContext Ask(string path, string version = "1", Priority priority = Priority.Normal)
        => Downloader.Request($"{Server.Uri}{path}?v={version}", path, version, (int)priority);

    string[] Cached => [.. Directory.GetFiles(Downloader.cacheDirectoryPath, "*", SearchOption.AllDirectories)
        .Select(f => Path.GetRelativePath(Downloader.cacheDirectoryPath, f)).Where(f => f is not (".nomedia" or "CACHEDIR.TAG"))
        .Order(StringComparer.Ordinal)];

    [Fact]
    public void A_file_is_fetched_once_and_its_new_version_replaces_it()
    {
        var (first, second) = (Ask("ui/common.ab"), Ask("ui/common.ab"));
        var progress = 0f;
        first.Progress += value => progress = value;
        Finish(first);
        Assert.True(second.IsSucceeded);
        Assert.Equal("/ui/common.ab?v=1", File.ReadAllText(first.Value));
        Assert.Equal(1, progress);

        Assert.True(Ask("ui/common.ab").IsSucceeded);
        Assert.Single(Server.Requests);

        Finish(Ask("ui/common.abc"));
        Finish(Ask("ui/common.ab", "2"));
        Assert.Equal(["ui/common.ab.2", "ui/common.abc.1"], Cached);
    }

    [Fact]
    public void What_came_with_the_program_is_taken_from_its_folder()
    {
        var file = Path.Combine(Folder, "brought along.ab");
        File.WriteAllText(file, "here");
        Assert.Equal("here", File.ReadAllText(Finish(Downloader.Request(new Uri(file).AbsoluteUri, "a.ab", "1", 0)).Value));
        Assert.IsType<WebRequestException>(Finish(Downloader.Request(new Uri(file + "x").AbsoluteUri, "b.ab", "1", 0)).Error);
    }

    [Fact]
    public void A_file_that_is_taken_as_a_whole_arrives_or_tells_why_not()
    {
        config.Method = DownloadMethod.WWWCacheFileDownload;
        Assert.Equal("/a.ab?v=1", File.ReadAllText(Finish(Ask("a.ab")).Value));
        Server.Answer = static context =>
        {
            context.Response.StatusCode = 404;
            return Task.CompletedTask;
        };
        Assert.True(Finish(Ask("b.ab")).Error is WWWException { IsRetryable: true, SubErrorCode: 404, RelativeFilePath: "b.ab" });
        Assert.Equal(["a.ab.1"], Cached);
    }

    [Fact]
    public void Two_versions_at_once_are_not_taken_for_each_other()
    {
        var (old, fresh) = (Ask("a.ab", "1"), Ask("a.ab", "2"));
        Finish(old);
        Finish(fresh);
        Assert.EndsWith("a.ab.2", fresh.Value);
        Assert.Equal("/a.ab?v=2", File.ReadAllText(fresh.Value));
    }

    [Fact]
    public void Urgent_requests_go_first_even_if_they_become_urgent_later()
    {
        config.Concurrency = 1;
        DownloadRequestContext[] all =
        [
            Ask("low", priority: Priority.Low),
            Ask("normal"),
            Ask("raised", priority: Priority.Low),
            Ask("high", priority: Priority.High),
            Ask("raised", priority: Priority.High),
        ];
        Until(() => all.All(c => c.IsCompleted));
        Assert.Equal(["/raised", "/high", "/normal", "/low"], Server.Requests.Select(r => r.Path));
    }

    [Fact]
    public void A_forced_cancel_stops_the_transfer_only_when_nobody_else_waits()
    {
        var held = new TaskCompletionSource();
        Server.Answer = async context =>
        {
            context.Response.ContentLength = 8;
            await context.Response.Body.WriteAsync("half"u8.ToArray());
            await held.Task.WaitAsync(context.RequestAborted);
            await context.Response.Body.WriteAsync("full"u8.ToArray());
        };
        var (shared, other, alone) = (Ask("shared"), Ask("shared"), Ask("alone"));
        Until(() => Cached.Length == 2);
        shared.Completed += (_, _) => Assert.Fail("a cancelled request tells nothing");
        shared.Cancel(force: true);
        alone.Cancel(force: true);
        Until(() => Cached.Length == 1);
        held.SetResult();
        Assert.Equal("halffull", File.ReadAllText(Finish(other).Value));
        Assert.False(alone.IsCompleted);
        Assert.Equal("halffull", File.ReadAllText(Finish(Ask("alone")).Value));
    }

    [Fact]
    public void A_cut_transfer_begins_anew_as_often_as_allowed()
    {
        config.AutoRetry = 1;
        var cuts = 1;
        Server.Answer = async context =>
        {
            if (Interlocked.Decrement(ref cuts) < 0)
            {
                await Send(context, "whole"u8.ToArray());
                return;
            }
            context.Response.ContentLength = 100;
            await context.Response.Body.WriteAsync("wh"u8.ToArray());
            context.Abort();
        };
        Assert.Equal("whole", File.ReadAllText(Finish(Ask("a")).Value));
        cuts = 2;
        var lost = Finish(Ask("b"));
        Assert.True(lost.Error is WebRequestException { IsRetryable: true, SubErrorCode: 0, RelativeFilePath: "b" });
        Assert.Equal(["a.1"], Cached);
    }

    [Fact]
    public void Only_a_transfer_without_progress_times_out()
    {
        var steps = new SemaphoreSlim(0);
        Server.Answer = async context =>
        {
            for (var i = 0; i < 100; i++)
            {
                await context.Response.Body.WriteAsync("."u8.ToArray());
                await steps.WaitAsync(context.RequestAborted);
            }
        };
        config.Timeout = 1;
        var received = Diagnostics.GetTotalDownloadBytes();
        var slow = Ask("slow");
        for (var i = 1; i < 5; i++)
        {
            Until(() => Diagnostics.GetTotalDownloadBytes() == received + i, time: 0);
            Pass(2);
            steps.Release();
        }
        Assert.False(slow.IsCompleted);
        Until(() => Diagnostics.GetTotalDownloadBytes() == received + 5, time: 0);
        Pass(5);
        Assert.IsType<DownloadTimeOutException>(slow.Error);

        void Pass(int thirds)
        {
            for (var i = 0; i < thirds; i++)
                World.Step(1 / 3f);
        }
    }

    [Fact]
    public void A_file_that_the_server_is_still_making_is_worth_any_wait_and_keeps_nobody_waiting()
    {
        var (made, answers) = (0, new SemaphoreSlim(0));
        Server.Answer = async context =>
        {
            await answers.WaitAsync(context.RequestAborted);
            context.Response.StatusCode = made < 3 ? 202 : 200;
            await Send(context, Encoding.UTF8.GetBytes(made < 3 ? $"{made + 1}" : "whole"));
        };
        (config.Concurrency, config.Timeout, config.StillMade) = (1, 1, now => made = now);
        var file = Ask("a");
        for (var i = 1; i <= 3; i++)
        {
            World.Step(1 / 3f);
            World.Step(1 / 3f);
            answers.Release();
            Until(() => made == i, time: 0);
        }
        answers.Release();
        Assert.Equal("whole", File.ReadAllText(Finish(file).Value));

        Server.Answer = context =>
        {
            context.Response.StatusCode = context.Request.Path == "/made" ? 202 : 200;
            return Send(context, "4"u8.ToArray());
        };
        var inTheMaking = Ask("made", priority: Priority.Low);
        Until(() => made == 4);
        Finish(Ask("urgent"));
        Assert.False(inTheMaking.IsCompleted);
    }

    [Theory]
    [InlineData("missing", 3, 404, true)]
    [InlineData("../../outside", 4, 11, false)]
    [InlineData("full", 4, 21, false)]
    public void Failures_say_what_went_wrong_and_leave_nothing_behind(string path, int code, int subCode, bool retryable)
    {
        var full = 0;
        config.DiskFull = () => full++;
        Server.Answer = context =>
        {
            context.Response.StatusCode = context.Request.Path == "/missing" ? 404 : 200;
            context.Response.ContentLength = path == "full" ? new DriveInfo(Folder).TotalSize : 0;
            return path == "full" ? context.Response.Body.WriteAsync(new byte[100]).AsTask() : Task.CompletedTask;
        };
        var failed = Finish(Ask(path));
        var error = Assert.IsAssignableFrom<FileDownloaderException>(failed.Error);
        Assert.Equal((code, subCode, retryable), (error.ErrorCode, error.SubErrorCode, error.IsRetryable));
        Assert.Equal(path == "full" ? 1 : 0, full);
        Assert.Empty(Cached);
    }

    [Fact]
    public void An_abort_ends_what_waits_and_what_runs()
    {
        config.Concurrency = 1;
        Server.Answer = async context =>
        {
            await context.Response.Body.WriteAsync("half"u8.ToArray());
            await Task.Delay(Timeout.Infinite, context.RequestAborted);
        };
        var (running, waiting) = (Ask("running"), Ask("waiting"));
        Until(() => Cached.Length == 1);
        Downloader.Abort();
        Assert.Empty(Cached);
        Assert.IsType<AbortRequestException>(waiting.Error);
        Assert.False(running.IsCompleted);
        Assert.Null(FileDownloadManager.Instance);
    }

    [Fact]
    public void A_version_written_into_the_file_is_recognised_there()
    {
        config.Caching = CachingStrategy.EmbeddedVersionToBody;
        var version = new string('a', 32);
        Assert.Equal($"{version}/a?v={version}", File.ReadAllText(Finish(Ask("a", version)).Value));
        Assert.True(Downloader.CheckCacheFileVersion("a", version));
        Assert.False(Downloader.CheckCacheFileVersion("a", new string('b', 32)));
    }
}
