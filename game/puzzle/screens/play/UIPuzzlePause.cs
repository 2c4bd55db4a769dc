using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What a game has brought so far, how far its score is, and a way to begin anew.</summary>
public sealed class UIPuzzlePause : AppStackableUIBase<UIPuzzlePause.Param>
{
    public const string AssetPath = "UI/Puzzle/Dialog/Dialog_PuzzlePause";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public IPuzzleRewardData[] CombinationDataList = [];
        public PuzzleScoreInfo[] ScoreInfo = [];
        public Action? OnReloadAction;
        public PuzzleBg? PuzzleBgs;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public UIPuzzlePauseListItem[] listItems = [];
    public UIPuzzlePauseScoreBonus scoreBonus = null!;
    public UIPuzzlePauseMewkinCell[] mewkinCells = [];
    public Image windowBg = null!;
    public SceneObject noItemsRoot = null!;

    Param param = null!;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        window.Setup(null, OnClickClose);
        Init();
        return null;
    }

    void Init()
    {
        SetUpListItem();
        scoreBonus.SetUp(param.ScoreInfo);
    }

    Reward[] GetCompleteRewardList() => [.. param.CombinationDataList.Select(static data => data.GetReward())];

    /// <summary>Each thing has one place.</summary>
    void SetUpListItem()
    {
        var (rewards, used) = (GetCompleteRewardList(), 0);
        noItemsRoot.SetActive(rewards.Length == 0);
        foreach (var slot in listItems)
            slot.Owner.SetActive(false);
        foreach (var reward in rewards)
            if (Array.Find(listItems[..used], slot => slot.Reward?.Id == reward.Id) is { } known)
                known.AddAmount(reward.Amount);
            else if (used < listItems.Length)
                listItems[used++].SetUp(reward);
    }

    public void OnClickClose() => OnEscape(null);
    public void OnClickReload() => param.OnReloadAction?.Invoke();
}
