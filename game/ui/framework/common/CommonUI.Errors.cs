using Mewkin2.Net;
using Multilingual;
using Vorneth.FileDownload;
using static Multilingual.TextIdEmbedded;

namespace Mewkin2;

/// <summary>Tells the player of failed calls to the server, one after the other, and asks what to do.</summary>
public partial class CommonUI
{
    /// <summary>What the server answers to a name that can't be.</summary>
    static readonly int[] UserNameErrorCodeList = [1115, 1116, 1117, 1118];

    /// <summary>Set while a dialog about an error is open; the next one waits.</summary>
    CancellationTokenSource? apiErrorCts;

    /// <summary>Set by an open screen that has words of its own for some failures. True when it has told the player.</summary>
    [NotSaved] public Func<ErrorType, int, Task<bool>>? OwnAPIErrors;

    /// <summary>What the player may choose when the file of a move to another computer stands in the way.</summary>
    [NotSaved] public Func<Task> GiveUpMove = static () => Task.CompletedTask;

    /// <summary>True sends the call again.</summary>
    /// <exception cref="NetworkManager.NotifyException">The player knows; the game goes on where it is.</exception>
    public async Task<bool> OnAPIError(ErrorType errorType, string? errorMessage, int errorCode)
    {
        if (OwnAPIErrors is { } own && await own(errorType, errorCode))
            throw new NetworkManager.NotifyException();
        if (errorType == ErrorType.Notification && UserNameErrorCodeList.Contains(errorCode))
        {
            await TellOfName(GetAlertMessage(errorMessage) ?? errorMessage);
            throw new NetworkManager.NotifyException();
        }
        if (!TakeGate())
            await Wait.Until(TakeGate, DestroyToken);
        var isMoveInTheWay = errorCode == AccountAuthDeleteMigrationNumberApi.IsInTheWay;
        try
        {
            if (!isMoveInTheWay)
                return await Ask(errorType, errorMessage);
            isMoveInTheWay = await Open(
                UIDialog.Type.YesNo, ErrorDialogTitle, errorMessage, Text(StayHere), Text(Retry)) == UIDialog.Result.YES;
        }
        finally
        {
            apiErrorCts = null;
        }
        if (isMoveInTheWay)
            await GiveUpMove();
        return true;
    }

    /// <summary>The readable sentence of a message whose other parts are "[Code …]" and the like.</summary>
    public static string? GetAlertMessage(string? message)
        => message?.Split("] ").FirstOrDefault(static piece => !piece.Contains("Code", StringComparison.Ordinal));

    /// <summary>Tells what the game can't go on without. The player may try again, or end the game to set the device right.</summary>
    public async Task AskForRetry(Exception? error)
    {
        var (cause, file) = Describe(error);
        if (file is null)
            await OpenDialogAsync(UIDialog.Type.Yes, Text(ErrorDialogTitle), Text(cause), Text(Retry));
        else if (await OpenDialogAsync(
            UIDialog.Type.YesNo, Text(ErrorDialogTitle), Text(cause, file), Text(Retry), Text(EndGame)) == UIDialog.Result.NO)
            AppLife.QuitWanted = true;
    }

    public Task TellOfStorage() => TellOnce(ref storageNotice, Text(ErrorDialogTitle), Text(StorageFull));

    /// <summary>The outermost cause that a player can do something about, and the file that it is about.</summary>
    static (TextIdEmbedded Cause, string? File) Describe(Exception? error) => error switch
    {
        null => (StartFailed, null),
        StorageException storage => (storage.IsFull ? StorageFull : StorageBlocked, storage.Name),
        FileDownloaderIOException download => (download.IsDiskFull ? StorageFull : StorageBlocked, download.RelativeFilePath),
        FileDownloaderException or NetworkManager.NetworkException => (ConnectionErrorMessage, null),
        IOException or UnauthorizedAccessException => (
            StorageException.IsNoSpace(error) ? StorageFull : StorageBlocked, Path.GetFileName(AppFolders.Data)),
        _ => Describe(error.InnerException),
    };

    bool TakeGate()
    {
        if (apiErrorCts is not null)
            return false;
        apiErrorCts = new CancellationTokenSource();
        return true;
    }

    async Task<bool> Ask(ErrorType type, string? message)
    {
        var body = type == ErrorType.Retryable ? Text(ConnectionErrorMessage)
            : string.IsNullOrWhiteSpace(message) ? Text(UnreadableAnswer) : message;
        switch (type)
        {
            case ErrorType.Default:
                await Tell(DefaultDialogTitle, body, ClosingText());
                return false;
            case ErrorType.Notification:
                await Open(UIDialog.Type.OK, DefaultDialogTitle, body);
                throw new NetworkManager.NotifyException();
            case ErrorType.Retryable:
                return await Open(
                    UIDialog.Type.YesNo, ErrorDialogTitle, body, Text(Retry), Text(GoToTitleButtonText)) == UIDialog.Result.YES;
            case ErrorType.OutdatedVersion:
                // There is no way back into this version: the player may go to the store as often as needed.
                while (true)
                {
                    await Tell(AppUpdateTitle, body, Text(GoToStore));
                    VornethNative.NativeUtil.LaunchMyselfMarket();
                }
            case ErrorType.OutdatedFixedData:
                await Tell(ErrorDialogTitle, body, ClosingText());
                return false;
            case ErrorType.Expired:
                await Tell(CheckDialogTitle, body, ClosingText());
                return false;
            default:
                throw new NotImplementedException(type.ToString());
        }
    }

    Task<UIDialog.Result> Tell(TextIdEmbedded title, string? body, string? button) => Open(UIDialog.Type.Yes, title, body, button);

    Task<UIDialog.Result> Open(UIDialog.Type type, TextIdEmbedded title, string? body, string? yes = null, string? no = null)
        => OpenDialogAsync(type, Text(title), body, yes, no, apiErrorCts!.Token);

    async Task TellOfName(string? message)
    {
        using var raised = AskAboveShield();
        var closed = Future.PromisedBy<bool>(this);
        OpenUserNameAlertDialog(message ?? "", () => closed.Success(true));
        await closed;
    }

    /// <summary>On the title there is nowhere to go back to.</summary>
    static string? ClosingText() => Text(AppGameSceneManager.Instance?.IsStacked<TitleScene>() == true ? OK : GoToTitle);
}
