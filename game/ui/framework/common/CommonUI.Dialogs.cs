using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

public partial class CommonUI
{
    /// <summary>Seconds for which a dialog that finds another one opening tries again.</summary>
    const float PushPatience = 1f;

    Task? comingSoonNotice, storageNotice;

    /// <summary>
    /// Asks above everything, with the rest dimmed. Null while another system
    /// screen opens, so that a second tap opens nothing.
    /// </summary>
    public IFuture<UIDialog>? OpenDialog(UIDialog.Param param)
    {
        (param.enableFader, param.canHideAnimation) = (true, false);
        return Stacker.Push<UIDialog>(UIDialog.AssetPath, param);
    }

    /// <summary>Asks as soon as its turn comes, and ends with the player's answer once the dialog has closed.</summary>
    public async Task<UIDialog.Result> OpenDialogAsync(
        UIDialog.Type type, string? title, string? body, string? yesButtonText = null, string? noButtonText = null,
        CancellationToken token = default, UIDialog.OpenSE sound = UIDialog.OpenSE.Default)
    {
        using var raised = AskAboveShield();
        var closed = Future.PromisedBy<UIDialog.Result>(this);
        var param = UIDialog.Param.Create(type, title, body, yesButtonText, noButtonText);
        (param.enableFader, param.canHideAnimation, param.OpenSE) = (true, false, sound);
        param.OnClosed += result =>
        {
            if (token.IsCancellationRequested)
                closed.Fail(new OperationCanceledException(token));
            else
                closed.Success(result);
        };
        await Stacker.Open<UIDialog>(UIDialog.AssetPath, param);
        return await closed;
    }

    /// <summary>For what the island doesn't have yet.</summary>
    public Task TellComingSoon() => TellOnce(ref comingSoonNotice, Text(TextIdEmbedded.CheckDialogTitle), Text(TextIdCommon.ComingSoon));

    /// <summary>How fine the picture is, which the game has chosen by itself.</summary>
    public static string QualityNews => string.Format(
        TextHolder.I.Get(TextIdEmbedded.QualityCheck_Body) ?? "{0}", Text(TextIdEmbedded.BQ + (int)QualityManager.Mode));

    public Task TellOfQuality()
    {
        QualityManager.IsTold = true;
        return OpenDialogAsync(
            UIDialog.Type.OK, Text(TextIdEmbedded.QualityCheck_Title), QualityNews, Text(TextIdEmbedded.QualityCheck_OK));
    }

    /// <summary>Whoever wants to tell the same meanwhile, for another file or an impatient finger, waits for the same answer.</summary>
    Task TellOnce(ref Task? notice, string? title, string? body)
    {
        if (notice is null or { IsCompleted: true })
            notice = OpenDialogAsync(UIDialog.Type.OK, title, body);
        return notice;
    }

    /// <summary>Tries for a moment when another system screen opens just now; after that there is no dialog.</summary>
    /// <param name="onPush">Only called when the dialog could open at once.</param>
    public void OpenDialogWait(UIDialog.Param param, Action<IFuture<UIDialog>>? onPush = null)
    {
        if (Stacker.Push<UIDialog>(UIDialog.AssetPath, param) is { } push)
            onPush?.Invoke(push);
        else
            PushLater<UIDialog>(UIDialog.AssetPath, param, null).Forget();
    }

    /// <summary>Tells why a name was refused; afterwards the player is back in the name's field.</summary>
    /// <param name="onClosed">Always comes, also if the alert could not open.</param>
    public void OpenUserNameAlertDialog(string direction, Action? onClosed = null)
    {
        var param = new UIUserNameAlertDialog.Param
        {
            Direction = direction,
            OnClosed = () =>
            {
                onClosed?.Invoke();
                OnClosedUserNameAlertDialog?.Invoke();
            },
            enableFader = true,
            canHideAnimation = false,
        };
        if (Stacker.Push<UIUserNameAlertDialog>(UIUserNameAlertDialog.AssetPath, param) is null)
            PushLater<UIUserNameAlertDialog>(UIUserNameAlertDialog.AssetPath, param, onClosed).Forget();
    }

    public event Action? OnClosedUserNameAlertDialog;

    async Task PushLater<T>(string assetPath, UIStacker.DefaultParam param, Action? onDropped) where T : class
    {
        for (var patience = PushPatience; patience > 0f;)
        {
            patience -= Clock.UnscaledDelta;
            await Wait.NextFrame(DestroyToken);
            if (Stacker.Push<T>(assetPath, param) is not null)
                return;
        }
        onDropped?.Invoke();
    }
}
