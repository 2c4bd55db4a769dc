using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>One of the answers that the player may give.</summary>
public class UISelectButton : Component
{
    const int In = 0, NotSelected = 1;

    public CanvasGroup canvasGroup = null!;
    public RectTransform rectTransform = null!;
    public Label selectText = null!;

    /// <summary>Pops it up, and takes it away when another answer is chosen.</summary>
    public SimpleTweenSequencePlayer tweenInOut = null!;

    public SimpleTweenSequencePlayer transitionSelected = null!;
    public bool isTapPossible;

    Action<CmdSelect.SelectorInfo?>? onTapButtonCallBack;

    public CmdSelect.SelectorInfo SelectInfo { get; private set; }

    public void Setup(CmdSelect.SelectorInfo info, Action<CmdSelect.SelectorInfo?> callback)
    {
        selectText.Text = info.Text;
        (SelectInfo, onTapButtonCallBack) = (info, callback);
        PrepareAnim();
        OnSetup();
    }

    protected virtual void OnSetup() { }

    /// <summary>Can't be seen until it pops up.</summary>
    public void PrepareAnim() => rectTransform.LocalScale = Vector3.Zero;

    public void OnTapButton()
    {
        if (isTapPossible)
            onTapButtonCallBack?.Invoke(SelectInfo);
    }

    public void SetTapEnable(bool isTapEnable) => isTapPossible = isTapEnable;

    public async Task PlayPopAnim(float startDelay, CancellationToken cancellation)
    {
        if (startDelay > 0)
            await Wait.Seconds(startDelay, cancellation);
        await Play(tweenInOut, In, cancellation);
    }

    public Task PlaySelectedAnim(CancellationToken cancellation) => Play(transitionSelected, 0, cancellation);
    public Task PlayNotSelectedAnim(CancellationToken cancellation) => Play(tweenInOut, NotSelected, cancellation);

    static async Task Play(SimpleTweenSequencePlayer player, int index, CancellationToken cancellation)
    {
        await Wait.For(done => player.Play(new TweenAnimationPlayParameter { targetDataIndex = index, onEnd = done }), cancellation);
    }
}

/// <summary>An answer that is about a mission, with the time that is left for it.</summary>
public sealed class UISelectMissionButton : UISelectButton
{
    public UIMissionContentPartRemainingTime? remainingTime;
}
