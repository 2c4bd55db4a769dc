using Engine;
using Engine.Input;
using Mewkin2;
using Mewkin2.Net;
using Multilingual;

namespace App.Shows;

/// <summary>What the common interface says when something goes wrong or takes long.</summary>
static class CommonShows
{
    static void Open()
    {
        InterfaceShows.OpenCanvases();
        TextHolder.I.Load([Category.Embedded]);
    }

    [Show("error")]
    static void LostConnection()
    {
        Open();
        CommonUI.I.OnAPIError(ErrorType.Retryable, null, 0).Forget();
    }

    /// <summary>Every failure that a call to the server can end in, answered by a finger.</summary>
    [Show("errors")]
    static void Errors()
    {
        Open();
        CommonUI.I.OnBeginAPIRequest(isIgnoreError: false, isShield: true);
        AnswerErrors().Forget();
    }

    static async Task AnswerErrors()
    {
        foreach (var (type, code) in new[] { (ErrorType.Retryable, 0), (ErrorType.Default, 0), (ErrorType.Notification, 1116), (ErrorType.Notification, 1200), (ErrorType.Expired, 0), (ErrorType.OutdatedVersion, 0) })
        {
            var answer = CommonUI.I.OnAPIError(type, type == ErrorType.Default ? null : "[Code 12] コインが たりません。", code);
            while (!answer.IsCompleted)
            {
                await Wait.UnscaledSeconds(0.8f);
                new Hand().Tap(type == ErrorType.Notification ? "Ok" : "Yes");
            }
        }
    }

    [Show("busy")]
    static void Busy()
    {
        Open();
        CommonUI.I.OnBeginAPIRequest(isIgnoreError: false, isShield: true);
        for (var i = 0; i < 3; i++)
            CommonUI.I.DataDownloading.AddShowCount();
        CommonUI.I.DataDownloading.SubShowCount();
    }

    [Show("name-alert")]
    static void NameAlert()
    {
        Open();
        CommonUI.I.OpenUserNameAlertDialog("なまえは 8もじまでです。");
    }
}
