using Engine.Rendering;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Every screen of the game: the back key closes it, and it can ask, show the shared header, and close everything.</summary>
public abstract class AppStackableUIBase<TParam> : StackableUIBase<TParam> where TParam : class
{
    UIHeaderFooter? defaultHeaderFooter;

    /// <summary>A sound tells that the player closed the screen.</summary>
    public bool IsPlayCancelSE { get; set; } = true;

    /// <summary>Whether the screen wants the header in a full-screen frame.</summary>
    public virtual bool UseHeader => true;

    /// <summary>Whether screens come or go right now.</summary>
    public static bool IsUIStackProcessing
        => GameUI.IsValid && GameUI.I.Stacker.IsProcessing || CommonUI.IsValid && CommonUI.I.Stacker.IsProcessing;

    /// <summary>Asked when the player wants to leave. False keeps the screen open, also when it is leaving already.</summary>
    protected virtual bool TryLeave() => true;

    public override void OnEscape(Action? onComplete)
    {
        if (!Stacker.IsAlive() || ServiceLocator<IGameSession>.Instance is { IsIgnoredEscape: true } || !TryLeave())
        {
            // The next back key waits for this answer.
            onComplete?.Invoke();
            return;
        }
        if (IsPlayCancelSE)
            PlayCancelSE();
        if (Stacker.IsEmpty)
            onComplete?.Invoke();
        else
            Stacker.Pop(this).ObserveComplete(onComplete);
    }

    protected static void PlayCancelSE()
    {
        if (!ButtonSE.IsHeard)
            SoundEffects.Play(SE_ID.UI_Cancel);
    }

    /// <summary>Goes back to the island and closes all screens of this one's stacker.</summary>
    public void CloseAllSceneAndAllUI(Action? onClose = null)
    {
        if (IsPlayCancelSE)
            PlayCancelSE();
        AppGameScene.PopToInGameScene().Forget();
        if (Stacker.IsAlive())
            Stacker.PopAll(new UIStacker.PopToParam(isParallel: true, isTargetHide: false)).ObserveComplete(onClose);
        else
            onClose?.Invoke();
    }

    /// <summary>Asks above this screen, which stays in view, dimmed.</summary>
    public void OpenDialog(UIDialog.Param param)
    {
        param.IsDialog = true;
        Stacker.OrNull()?.Open<UIDialog>(UIDialog.AssetPath, param).Forget();
    }

    /// <summary>The same with a picture beside the text.</summary>
    public void OpenDialog(Sprite icon, UIDialog.Param param)
    {
        if (!Stacker.IsAlive())
            return;
        var content = Assets.Load<Template>(DialogContentIcon.AssetPath).Instantiate<DialogContentIcon>();
        content.Set(icon, param.Title ?? "", param.Body ?? "");
        var (title, tell) = (param.Title, param.OnClosed);
        (param.Title, param.BodyRect) = (null, content.Owner.RectTransform);
        param.OnClosed = result =>
        {
            content.Owner.Destroy();
            // The caller may ask the same again.
            (param.Title, param.BodyRect, param.OnClosed) = (title, null, tell);
            tell?.Invoke(result);
        };
        OpenDialog(param);
    }

    /// <summary>Shows the bar that lies beside the screens, with this title.</summary>
    protected void ShowHeaderFooter(string title, bool isImmediate = false)
    {
        if (FindHeaderFooter() is not { } bar)
            return;
        bar.Owner.SetActive(true);
        bar.ChangeTitleImmidiate(title);
        bar.Show(isImmediate);
    }

    protected void HideHeaderFooter()
    {
        if (FindHeaderFooter() is { } bar)
            bar.Hide(onComplete: () => bar.Owner.SetActive(false));
    }

    UIHeaderFooter? FindHeaderFooter() => defaultHeaderFooter ??= Transform.Parent?.Owner.Find<UIHeaderFooter>(inactive: true);
}
