using System.Collections;
using Engine.UI;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A few words about presents.</summary>
public abstract class UIPresentBoxNotice : AppStackableUIBase<AppUIStackerDefaultParam>
{
    static readonly Category[] texts = [Category.PresentBox];

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Label messageLabel = null!;

    protected abstract TextIdPresentBox Message { get; }

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        yield return TaskSteps.Run(static () => TextHolder.I.LoadAwaitable(texts, static error => Faults.Warn(error.Message)));
        messageLabel.Text = Text(Message);
        window.Setup(Leave, Leave);
    }

    protected override void OnDestroy() => TextHolder.I.Unload(texts);

    void Leave() => OnEscape(null);
}

/// <summary>The player has no room for a present.</summary>
public sealed class UIPresentBoxCannotReceiveDialog : UIPresentBoxNotice, INoticeScreen
{
    public const string AssetPath = "UI/PresentBox/PresentBoxCannotReceiveDialog";

    protected override TextIdPresentBox Message => TextIdPresentBox.CannotReceive;
}

/// <summary>A present will soon be gone; every way out of here leads to it.</summary>
public sealed class UIPresentBoxExpireApproachingDialog : UIPresentBoxNotice
{
    public const string AssetPath = "UI/PresentBox/PresentBoxExpireAproachingDialog";

    protected override TextIdPresentBox Message => TextIdPresentBox.ExpireApproaching;

    public void MoveToPresentBox() => OnEscape(null);

    public override void OnEscape(Action? onComplete) => OpenBox(onComplete).Forget();

    /// <summary>News that is due as well comes after the presents, not over them.</summary>
    async Task OpenBox(Action? onClose)
    {
        using var quiet = GameManager.KeepPopupsOff();
        await Wait.For(base.OnEscape);
        onClose?.Invoke();
        UIOpen.OpenPresentBox();
        await Wait.Until(static () => !GameUI.I.Stacker.IsPushing, GameManager.I.DestroyToken);
    }
}
