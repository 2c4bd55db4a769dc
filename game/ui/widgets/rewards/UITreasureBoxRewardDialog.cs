using System.Collections;
using Mewkin2.Net;
using Multilingual;
using UI.TweenAnimation;
using Vorneth.CanvasUIExtension;
using Vorneth.CanvasUIExtension.Scroll;

namespace Mewkin2;

/// <summary>Presents what the player has just got, one box after the other. A tap shows the rest at once.</summary>
public sealed partial class UITreasureBoxRewardDialog : AppStackableUIBase<UITreasureBoxRewardDialog.Param>, INoticeScreen
{
    public const string AssetPath = "UI/Wasteland/TreasureBoxRewardDialog", ExpeditionAssetPath = "UI/Expedition/Expedition_Result_Dialog";

    /// <summary>The frame's arrival, for which the first box waits.</summary>
    const int InSequenceIndex = 0;

    const int DefaultListPool = 15;

    static readonly int[] loadSEIDs = [SE_ID.UI_OpenTreasureRewardDialog, SE_ID.JINGLE_LevelUpIcon];

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Reward[] rewards = [];

        /// <summary>Which of them come in a rare box.</summary>
        public bool[]? isRareRewards;
        public Action? onClose;
        public bool isShowEffect = true;

        /// <summary>The ids of what the player has got for the first time.</summary>
        public HashSet<int>? newRewardIdSet;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public SimpleTweenSequencePlayer? sequencePlayer;

    /// <summary>For more rewards than there are places.</summary>
    public ScrollView scrollView = null!;
    public SceneObject rewardItem = null!;

    /// <summary>Holds a place for each of a few rewards.</summary>
    public SceneObject? rewardItemRoot;

    /// <summary>So many places stand side by side, and so high is each row of them.</summary>
    public int columns = 1;
    public float rowHeight;

    public float rewardPopAnimationInterval = 0.15f;
    public SceneObject footer = null!;
    public Transform? effectBGParent;

    readonly List<UITreasureBoxRewardItem.Param> dataList = [];
    UITreasureBoxRewardItem[] rewardItemList = [];
    Param param = new();
    CancellationTokenSource? showRewardCTS;

    public override UITransitionBase? GetTransition() => transition;

    bool IsScrolling => scrollView.Owner.ActiveSelf;

    protected override void OnCreate()
        => rewardItemList = rewardItemRoot is null ? [] : [.. rewardItemRoot.FindAll<UITreasureBoxRewardItem>(inactive: true)];

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        footer.SetActive(false);
        PlayOpeningSound().Forget();
        yield return TaskSteps.Run(LoadEffects);
        window.Setup(Text(TextIdGame.MedalRewardListTitle), "", null, () => Stacker?.Pop(this).Forget());
        PlayEffects();
        ListRewards();
        showRewardCTS = new CancellationTokenSource();
        yield return ShowPlaces();
        ShowRewards(showRewardCTS.Token).Forget();
    }

    async Task PlayOpeningSound()
    {
        if (ServiceLocator<ISoundEffects>.Instance is not { } sounds)
            return;
        foreach (var id in loadSEIDs)
            sounds.Preload(id).Forget();
        await Wait.Until(static () => SoundEffects.IsLoaded(SE_ID.UI_OpenTreasureRewardDialog), DestroyToken);
        SoundEffects.Play(SE_ID.UI_OpenTreasureRewardDialog, 0.2f);
    }

    void ListRewards()
    {
        for (var i = 0; i < param.rewards.Length; i++)
            dataList.Add(new UITreasureBoxRewardItem.Param
            {
                reward = param.rewards[i],
                IsInitialHide = true,
                IsNew = param.newRewardIdSet?.Contains(param.rewards[i].Id) ?? false,
                IsRare = param.isRareRewards?[i] ?? false,
            });
    }

    /// <summary>A few rewards have their places; many go into a list that scrolls.</summary>
    IEnumerator? ShowPlaces()
    {
        var isMany = dataList.Count > rewardItemList.Length;
        rewardItemRoot.SetActiveCheck(!isMany);
        scrollView.Owner.SetActive(isMany);
        if (isMany)
        {
            scrollView.Build(dataList, rewardItem, Math.Min(dataList.Count, DefaultListPool));
            yield break;
        }
        window.Owner.RectTransform.Size -= new Vector2(0f, (rewardItemList.Length - Math.Max(dataList.Count, 1)) / columns * rowHeight);
        for (var i = 0; i < rewardItemList.Length; i++)
        {
            rewardItemList[i].Owner.SetActive(i < dataList.Count);
            if (i < dataList.Count)
                rewardItemList[i].UpdateData(dataList[i]);
        }
        yield return null;
    }

    async Task ShowRewards(CancellationToken token)
    {
        if (sequencePlayer?.list.ElementAtOrDefault(InSequenceIndex) is { } arrival)
            await Wait.Seconds(arrival.GetTotalSec(), token);
        var shown = 0;
        foreach (var data in dataList)
        {
            if (!this.IsAlive())
                return;
            if (data.item.OrNull() is not { Owner.Active: true } box)
            {
                // Out of view; whoever scrolls there finds it.
                data.IsInitialHide = false;
                continue;
            }
            box.Show();
            if (IsScrolling && ScrollStep > 0 && shown > 0 && shown % ScrollStep == 0)
                scrollView.ScrollTo(shown - ScrollStep, 0f);
            shown++;
            await Wait.Seconds(rewardPopAnimationInterval, token);
        }
        footer.SetActiveCheck(true);
    }

    /// <summary>The boxes of one line.</summary>
    int ScrollStep => scrollView.Get<ScrollViewLayoutHelper>()?.IndexShiftCount ?? 0;

    /// <summary>A tap on the dialog.</summary>
    public void SkipShowRewardAnimation()
    {
        if (showRewardCTS is null)
            return;
        showRewardCTS.Cancel();
        showRewardCTS = null;
        var shown = 0;
        foreach (var data in dataList)
            if (data.item.OrNull() is { Owner.Active: true } box)
            {
                box.ShowImmediately();
                shown++;
            }
            else
                data.IsInitialHide = false;
        if (IsScrolling && shown > 1)
            scrollView.ScrollTo(Math.Max(0, shown - 1 - ScrollStep), 0f);
        footer.SetActive(true);
    }

    public override IEnumerator? OnClose()
    {
        showRewardCTS?.Cancel();
        EndEffects();
        ServiceLocator<IGameHud>.Instance?.UpdateCoinNum(isAnimation: true, 1f);
        param.onClose?.Invoke();
        foreach (var id in loadSEIDs)
            SoundEffects.Unload(id);
        return null;
    }
}
