using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Makes a ticket better, by one grade or by several at once.</summary>
public sealed class UIPuzzleGradeUpDialog : AppStackableUIBase<UIPuzzleGradeUpDialog.Param>
{
    public const string AssetPath = "UI/Puzzle/Top/PuzzleGradeUpDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserPuzzlePass selectedPass = null!;
        public Action<UserPuzzlePass>? onGradeUp;
    }

    static readonly Dictionary<PuzzlePassRarity, TextIdPuzzleUI> RarityTexts = new()
    {
        [PuzzlePassRarity.Normal] = TextIdPuzzleUI.NormalTicket,
        [PuzzlePassRarity.Silver] = TextIdPuzzleUI.SilverTicket,
        [PuzzlePassRarity.Gold] = TextIdPuzzleUI.GoldTicket,
        [PuzzlePassRarity.Rainbow] = TextIdPuzzleUI.RainbowTicket,
    };

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Button gradeUpButton = null!;
    public Button gradeDownButton = null!;
    public UIPuzzleTicket ownedTicket = null!;
    public UIPuzzleTicket upgradeTicket = null!;
    public Label upgradeCostText = null!;
    public Label upgradeRarityText = null!;
    public Label beforeTokenAmountText = null!;
    public Label afterTokenAmountText = null!;
    public Button okButton = null!;

    readonly CancellationTokenManager ctm = new();

    /// <summary>From the ticket that is held up to the one that is wished for; every step up to the last is paid.</summary>
    readonly List<PuzzlePass> steps = [];

    Param param = null!;
    int cachedTokenAmount;

    PuzzlePass upgradePass => steps[^1];
    bool CanUpgrade => !upgradePass.IsMaxRarity;
    bool CanDowngrade => steps.Count > 2;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(Text(TextIdPuzzleUI.GradeUpDialog_Title), null, OnClickOK, () => OnEscape(null));
        cachedTokenAmount = ServerDataManager.I.UserToken.GetTokenCount(TokenType.AreaOpenToken, isPaid: false);
        beforeTokenAmountText.Text = cachedTokenAmount.ToString();
        ownedTicket.Setup(param!.selectedPass.PuzzlePass);
        steps.Add(param.selectedPass.PuzzlePass!);
        OnClickGradeUp();
        gradeUpButton.Owner.SetActive(CanUpgrade);
        gradeDownButton.Owner.SetActive(CanUpgrade);
        return null;
    }

    public void OnClickGradeUp()
    {
        if (upgradePass.GetUpgradePuzzlePass() is not { } better)
            return;
        steps.Add(better);
        OnChangeGradePass();
    }

    public void OnClickGradeDown()
    {
        if (!CanDowngrade)
            return;
        steps.RemoveAt(steps.Count - 1);
        OnChangeGradePass();
    }

    void OnChangeGradePass()
    {
        upgradeTicket.Setup(upgradePass);
        (gradeUpButton.Interactable, gradeDownButton.Interactable) = (CanUpgrade, CanDowngrade);
        upgradeRarityText.Text = Text(RarityTexts[upgradePass.Rarity]);
        var cost = steps.SkipLast(1).Sum(static step => step.UpgradeCosts.FirstOrDefault()?.Amount ?? 0);
        var rest = cachedTokenAmount - cost;
        upgradeCostText.Text = cost.ToString();
        afterTokenAmountText.Text = rest < 0 ? Text(TextIdGame.Dialog_Not_Enough) : rest.ToString();
        okButton.Interactable = rest >= 0;
    }

    public void OnClickOK() => Send(ctm.CreateToken()).Forget();

    async Task Send(CancellationToken token)
    {
        using var hold = CommonUI.KeepTouchesOff();
        var api = new PuzzleUpgradePassApi
        {
            Param = { UserPuzzlePassId = param.selectedPass.UserPuzzlePassId, TargetPuzzlePassId = upgradePass.PuzzlePassId },
        };
        var answer = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(api, isSheild: true);
        GameUI.I.Top?.Header.UpdateTokenNum(true);
        token.ThrowIfCancellationRequested();
        if (ServerDataManager.I.UserPuzzlePass.Get(answer.UpgradedUserPuzzlePassId) is { } better)
            param.onGradeUp?.Invoke(better);
        IsPlayCancelSE = false;
        OnEscape(null);
    }

    public override void OnEscape(Action? onComplete)
    {
        ctm.Cancel();
        base.OnEscape(onComplete);
    }
}
