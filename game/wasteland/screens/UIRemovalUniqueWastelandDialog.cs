using System.Collections;
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Something great has come of what was removed.</summary>
public sealed class UIRemovalUniqueWastelandDialog : AppStackableUIBase<UIRemovalUniqueWastelandDialog.Param>
{
    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? OnOpened, OnClosed;

        public Param() => (enableFader, canHideAnimation) = (true, false);
    }

    public enum AnimType { In = 0, Out = 1 }

    public Button closeButton = null!;
    public SimpleTweenSequencePlayer mainTransition = null!;

    Param param = new();

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        Arrive().Forget();
        return null;
    }

    async Task Arrive()
    {
        closeButton.Interactable = false;
        await Play(AnimType.In);
        closeButton.Interactable = true;
        param.OnOpened?.Invoke();
    }

    Task Play(AnimType way)
        => mainTransition.PlayAsync(new TweenAnimationPlayParameter { targetDataIndex = (int)way }, token: DestroyToken);

    public void OnClickClose() => OnEscape(null);

    public override void OnEscape(Action? onComplete) => Leave(onComplete).Forget();

    async Task Leave(Action? onComplete)
    {
        if (closeButton.Interactable)
        {
            closeButton.Interactable = false;
            await Play(AnimType.Out);
        }
        base.OnEscape(() =>
        {
            param.OnClosed?.Invoke();
            onComplete?.Invoke();
        });
    }
}
