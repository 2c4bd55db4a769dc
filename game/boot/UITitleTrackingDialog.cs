using System.Collections;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>
/// Explains why the system asks whether the player may be recognised in other
/// programs. Where no system asks, nobody opens it.
/// </summary>
public sealed class UITitleTrackingDialog : AppStackableUIBase<UITitleTrackingDialog.Param>
{
    public const string AssetPath = "UI/Title/TrackingDialog";
    const int SequeceID_Show = 0, SequeceID_Close = 1;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action? OnComplete { get; set; }
    }

    public SimpleTweenSequencePlayer sequencePlayer = null!;

    Param? param;

    public static void Open(Action? onComplete)
        => CommonUI.I.Stacker.Open<UITitleTrackingDialog>(AssetPath, new Param { OnComplete = onComplete }).Forget();

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        sequencePlayer.Play(SequeceID_Show);
        return null;
    }

    public void OnClickOK()
    {
        sequencePlayer.Play(SequeceID_Close);
        OnEscape(param?.OnComplete);
    }
}
