using Mewkin2.Native;
using Multilingual;

namespace Mewkin2;

/// <summary>Tells players who are busy elsewhere that all work on the island is done, also those who have left the game.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    const float Span = 1f;
    const string Title = "おしらせニャ", Body = "すべての生産がかんりょうしたようニャ！みにいくニャ！";

    /// <summary>In Unix seconds: the end of the last work that is known; 0 when there is none.</summary>
    long lastNotificationSeconds;

    int unreadLetters;
    float sinceLook;

    public static bool IsDisableProductNotificationBySetting => !SettingUtil.NotificationEnable(SettingUtil.NotificationType.Product);

    protected override void Init()
    {
        LaterNotification.Cancel();
        unreadLetters = ServerDataManager.IsValid ? ServerDataManager.I.UserMessageSummary.UnreadCount : 0;
        AppLife.Quitting += Leave;
    }

    protected override void OnRelease()
    {
        AppLife.Quitting -= Leave;
        Leave();
    }

    /// <summary>Nobody looks any more, neither here nor on the title. Whoever has ended the account isn't called back.</summary>
    void Leave()
    {
        if (lastNotificationSeconds > 0 && RegisterUtil.IsRegisterd() && ServerDataManager.IsValid && !IsDisableProductNotificationBySetting
            && lastNotificationSeconds - ServerDataManager.I.Time.CurrentUnixTime is > 0 and var seconds)
            LaterNotification.Plan(TimeSpan.FromSeconds(seconds), Title, Body);
    }

    protected override void OnUpdate()
    {
        sinceLook += Clock.UnscaledDelta;
        if (sinceLook < Span)
            return;
        sinceLook = 0;
        CheckAndReRegisterAllProducts();
        CheckLetters();
    }

    /// <summary>Of those that were there before, the badges tell.</summary>
    void CheckLetters()
    {
        var unread = ServerDataManager.I.UserMessageSummary.UnreadCount;
        if (unread > unreadLetters && !AppLife.IsInFront && SettingUtil.NotificationEnable(SettingUtil.NotificationType.Admin))
            NativeNotification.Presenter(Title, Text(TextIdCommon.LocalNotification_Body_Letter));
        unreadLetters = unread;
    }

    /// <summary>Work may have been begun, hurried or cancelled meanwhile: what counts is when all of it ends as things stand.</summary>
    public void CheckAndReRegisterAllProducts()
    {
        var data = ServerDataManager.I;
        var now = data.Time.CurrentUnixTime;
        var last = Math.Max(
            FacilityManager.IsValid ? FacilityManager.I.GetLastCreationEndAt() : 0,
            Math.Max(data.UserExpedition.GetAllFinishAt(), data.UserShipping.GetAllFinishAt()));
        // Who paid for an early end was there.
        var isDone = last <= now && lastNotificationSeconds > 0 && lastNotificationSeconds <= now;
        lastNotificationSeconds = last > now ? last : 0;
        if (isDone && !AppLife.IsInFront && !IsDisableProductNotificationBySetting)
            NativeNotification.Presenter(Title, Body);
    }
}
