using System.Collections;
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A short text that pops up above what was touched and goes by itself.</summary>
public sealed class UIHintWindow : FrontUIBase<UIHintWindow.HintParam>
{
    public sealed class HintParam : FrontUIParamBase
    {
        public HintParam() { }

        public HintParam(string text, Vector2 screenPosition, Action? onCompleteClose = null)
            => (Text, Position, OnCompleteClose) = (text, new Vector3(screenPosition, 0), onCompleteClose);

        public string Text { get; set; } = "";
    }

    const int OpenTweenIndex = 0;

    /// <summary>A longer text goes on in a second line.</summary>
    const float Widest = 840f;

    public Label text = null!;
    public Image bg = null!;

    /// <summary>Its first sequence is the hint's whole life.</summary>
    public SimpleTweenSequencePlayer transition = null!;

    /// <summary>Has the size of the balloon and keeps touches from what lies behind it.</summary>
    public RectTransform? depthBarrierTrans;

    CanvasGroup canvasGroup = null!;

    protected override void OnPooled() => canvasGroup = Owner.GetOrAdd<CanvasGroup>();

    protected override IEnumerator? OnOpen(HintParam param)
    {
        // One at a time: they would cover each other.
        foreach (var other in GameUI.I.FrontUI.GetRented(FrontUIType))
            if (other != this)
                other.Close();
        canvasGroup.Alpha = 0f;
        text.Text = param.Text;
        text.Owner.GetOrAdd<LayoutElement>().Preferred = new Vector2(text.PreferredWidth > Widest ? Widest : -1f, -1f);
        // The balloon takes the size of its text at the end of the frame.
        yield return null;
        GameUI.I.FrontUI.KeepOnScreen(bg.Rect);
        canvasGroup.Alpha = 1f;
        transition.Play(new TweenAnimationPlayParameter { targetDataIndex = OpenTweenIndex, onEnd = Close });
        if (depthBarrierTrans is not null)
            depthBarrierTrans.Size = bg.Rect.Size;
        SoundEffects.Play(SE_ID.UI_Error);
    }

    protected override IEnumerator? OnClose()
    {
        transition.Skip();
        return null;
    }

    public override void OnBeginStackerChange(bool isParentStacker) => Close();
}
