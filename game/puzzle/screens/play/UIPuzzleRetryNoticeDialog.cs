using System.Collections;
using Engine.UI;
using Multilingual;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>Says what a retry costs, and lets the player see the balance go down.</summary>
public sealed class UIPuzzleRetryNoticeDialog : UIPuzzleRetryDialogBase
{
    public const string AssetPath = "UI/Puzzle/Dialog/Dialog_PuzzleRetryNotice";
    const float PayTime = 0.3f, PauseTime = 0.1f;

    public Label textGoldCount = null!;
    public SimpleTweenSequencePlayer goldTransition = null!;

    int userGoldNum;

    protected override string Title => Text(TextIdCommon.CommonDialogTitle);
    protected override string Body => Text(TextIdPuzzleUI.Dialog_Retry_Notice_Body, Text(TextIdCommon.GoldName), Problem.RubyForRetry);

    public override IEnumerator? OnOpen(Param? param)
    {
        base.OnOpen(param);
        ShowBalance(userGoldNum = ServerDataManager.I.UserGold?.Sum ?? 0);
        if (param!.NeedGoldAnimation)
            goldTransition.Play(0);
        return null;
    }

    void ShowBalance(int rubies) => textGoldCount.Text = rubies.ToString();

    protected override void Retry() => Pay().Forget();

    async Task Pay()
    {
        using (CommonUI.KeepTouchesOff())
        {
            await Tweens.FromTo(userGoldNum, userGoldNum - Problem.RubyForRetry, PayTime, ShowBalance).EndWith(this);
            await Wait.Seconds(PauseTime, DestroyToken);
        }
        base.Retry();
    }
}
