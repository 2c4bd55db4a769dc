using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A screen that is opened for its answer.</summary>
public interface IQuestion<TAnswer>
{
    /// <summary>Cancelled when the screen goes without an answer.</summary>
    Task<TAnswer> Answered { get; }
}

/// <summary>
/// A dialog that answers once: the first answer counts, and closes it. Whoever asks writes
/// <c>await stacker.Ask&lt;Dialog, Answer&gt;(path, param)</c>.
/// </summary>
public abstract class UIQuestion<TParam, TAnswer> : AppStackableUIBase<TParam>, IQuestion<TAnswer> where TParam : class
{
    /// <summary>Who asked goes on with the next frame: the dialog closes itself first.</summary>
    readonly TaskCompletionSource<TAnswer> answer = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public Task<TAnswer> Answered
    {
        get
        {
            DestroyToken.Register(() => answer.TrySetCanceled());
            return answer.Task;
        }
    }

    protected bool IsAnswered => answer.Task.IsCompleted;

    /// <summary>Below another screen nothing is answered.</summary>
    protected virtual bool CanAnswer => !IsAnswered && Stacker.IsAlive() && ReferenceEquals(Stacker.Peek, this);

    protected void Answer(TAnswer given) => Answer(given, null);

    void Answer(TAnswer given, Action? onClosed)
    {
        if (!CanAnswer)
        {
            onClosed?.Invoke();
            return;
        }
        answer.SetResult(given);
        OnAnswered(given);
        Stacker!.Pop(this).ObserveComplete(onClosed);
    }

    /// <summary>For those who want to hear it at once.</summary>
    protected virtual void OnAnswered(TAnswer given)
    {
    }

    /// <summary>What the back key answers: no, or nothing at all. False where the player has to choose.</summary>
    protected virtual bool TryDecline(out TAnswer answer)
    {
        answer = default!;
        return true;
    }

    public override void OnEscape(Action? onComplete)
    {
        if (!CanAnswer || ServiceLocator<IGameSession>.Instance is { IsIgnoredEscape: true } || !TryDecline(out var no))
        {
            onComplete?.Invoke();
            return;
        }
        if (IsPlayCancelSE)
            PlayCancelSE();
        Answer(no, onComplete);
    }
}

public static class Questions
{
    /// <summary>Opens the dialog as soon as it is its turn, and ends with its answer; cancelled if something else closes it.</summary>
    public static async Task<TAnswer> Ask<TDialog, TAnswer>(this UIStacker stacker, string assetPath, UIStacker.DefaultParam? param = null)
        where TDialog : class, IQuestion<TAnswer>
        => await (await stacker.Open<TDialog>(assetPath, param)).Answered;

    /// <summary>The same for what is only looked at: ends when it has gone.</summary>
    public static async Task Show<TDialog>(
        this UIStacker stacker, string assetPath, UIStacker.DefaultParam? param = null) where TDialog : Component
    {
        var dialog = await stacker.Open<TDialog>(assetPath, param);
        await Wait.Until(() => !dialog.IsAlive());
    }
}
