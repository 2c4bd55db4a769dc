using Game.Tests.Data;
using Mewkin2.Native;
using Mewkin2.Net;

namespace Game.Tests.Photo;

public sealed class ReminderTests : IDisposable
{
    readonly GameData data = new();
    readonly Action<string, string> before = NativeNotification.Presenter;
    readonly NotificationManager manager = new SceneObject("reminders").Add<NotificationManager>();
    readonly Action<DateTimeOffset, string, string> plannedBefore = LaterNotification.Planner;
    readonly List<DateTimeOffset> planned = [];
    int reminders;

    public ReminderTests()
    {
        NativeNotification.Presenter = (_, _) => reminders++;
        LaterNotification.Planner = (time, _, _) => planned.Add(time);
        AppLife.IsInFront = false;
    }

    public void Dispose()
    {
        NativeNotification.Presenter = before;
        AppLife.IsInFront = true;
        RegisterUtil.DeleteRegisteredUserToken();
        data.Dispose();
        LaterNotification.Planner = plannedBefore;
    }

    /// <summary>The ship is back at that second of the server's clock, as far as it is known at that time.</summary>
    void Look(int now, int shipBack)
    {
        data.Manager.Time.SetServerTime(DateTime.UnixEpoch.AddSeconds(now + 0.1));
        data.Manager.UserShipping.Save([new UserShipping { UserShippingId = "ship", FinishAt = DateTime.UnixEpoch.AddSeconds(shipBack) }]);
        manager.CheckAndReRegisterAllProducts();
    }

    [Fact]
    public void The_end_of_all_work_is_told_once_and_never_after_it_was_hurried()
    {
        Look(now: 1000, shipBack: 1600);
        Look(now: 1200, shipBack: 1600);
        Assert.Equal(0, reminders);
        Look(now: 1600, shipBack: 1600);
        Look(now: 1601, shipBack: 1600);
        Assert.Equal(1, reminders);

        // Hurried; the next trip ends before the hurried one would have.
        Look(now: 2000, shipBack: 9000);
        Look(now: 2001, shipBack: 2001);
        Look(now: 2010, shipBack: 2100);
        Assert.Equal(1, reminders);
        Look(now: 2101, shipBack: 2100);
        Assert.Equal(2, reminders);
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Who_leaves_while_work_goes_on_is_reminded_later(bool isWanted, bool hasIsland)
    {
        if (hasIsland)
            RegisterUtil.RegisterUserToken("a token");
        SettingUtil.SetNotificationEnable(SettingUtil.NotificationType.Product, isWanted);
        var before = DateTimeOffset.UtcNow;
        Look(now: 1000, shipBack: 1600);
        AppLife.Quit();
        Assert.Equal(isWanted && hasIsland ? 1 : 0, planned.Count);
        Assert.All(planned, time => Assert.InRange(time, before.AddSeconds(599), DateTimeOffset.UtcNow.AddSeconds(601)));
    }

    /// <param name="isCancelled">Somebody has started the game again.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_message_comes_without_the_game(bool isCancelled)
    {
        var (path, told) = (Environment.GetEnvironmentVariable("PATH"), Path.Combine(AppFolders.Data, "told"));
        var program = Path.Combine(AppFolders.Data, "notify-send");
        File.WriteAllText(program, $"#!/bin/sh\necho \"$4\" > '{told}'\n");
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        LaterNotification.Planner = plannedBefore;
        try
        {
            Environment.SetEnvironmentVariable("PATH", $"{AppFolders.Data}:{path}");
            LaterNotification.Plan(TimeSpan.FromSeconds(isCancelled ? 3600 : 0), "title", "it's $(done)");
            if (isCancelled)
                LaterNotification.Cancel();
            Assert.Equal(!isCancelled, SpinWait.SpinUntil(
                () => File.Exists(told) && File.ReadAllText(told) == "it's $(done)\n",
                TimeSpan.FromSeconds(isCancelled ? 0 : 60)));
            Assert.Empty(Directory.GetFiles(AppFolders.Data, "reminder-*"));
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
        }
    }

    [Fact]
    public void Nobody_is_reminded_who_sees_the_island_or_does_not_want_to_be()
    {
        AppLife.IsInFront = true;
        Look(now: 1000, shipBack: 1600);
        Look(now: 1600, shipBack: 1600);
        AppLife.IsInFront = false;
        SettingUtil.SetNotificationEnable(SettingUtil.NotificationType.Product, false);
        Look(now: 2000, shipBack: 2600);
        Look(now: 2600, shipBack: 2600);
        Assert.Equal(0, reminders);
    }
}
