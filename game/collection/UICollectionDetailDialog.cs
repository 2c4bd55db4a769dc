using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>
/// One thing of the book: what it is, where it comes from, how often the player had it. What that has earned comes at once.
/// </summary>
public sealed class UICollectionDetailDialog : AppStackableUIBase<UICollectionDetailDialog.Param>
{
    public const string AssetPath = "UI/Collection/CollectionDetailDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserResearch UserResearch = null!;
        public Action? OnCellRefresh;

        /// <summary>The player has just met it.</summary>
        public bool IsNew;
        public Action? OnClose;

        public static Param Create() => new() { IsDialog = true };
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Image itemIcon = null!;
    public UIAddColor itemAddColor = null!;

    /// <summary>In place of the icon of what nobody may see yet.</summary>
    public SceneObject unknownIcon = null!;

    /// <summary>Around the icon of what has nothing left to reward.</summary>
    public SceneObject iconFrameComplete = null!;

    public Label itemInfo = null!;

    public Label recordTitle = null!;
    public Label recordCount = null!;

    // Where it comes from, or what comes out of it. The page has one of these.
    public UICollectionDetailInfoItem infoItem = null!;
    public UICollectionDetailInfoFacility infoFacility = null!;
    public UICollectionDetailInfoTreasure infoTreasure = null!;

    public SceneObject newIcon = null!;
    public Button recordInfoBtn = null!;

    /// <summary>A touch anywhere skips what is shown.</summary>
    public SceneObject buttonHandler = null!;

    /// <summary>A star for each step that was rewarded, and below it what the step takes.</summary>
    public UIFacilityLevelGauge recordCrown = null!;

    public UICollectionDetailProgressBar progressBar = null!;

    /// <summary>Seconds before the first pip lights, and between two.</summary>
    public float rewardStartDelay = 0.4f, recordAnimDelay = 0.35f;

    Param param = null!;
    bool isSkipped;

    UserResearch Record => param.UserResearch;

    public override UITransitionBase? GetTransition() => transition;

    public static async Task Open(UIStacker stacker, UserResearch research, Action onRefresh)
    {
        var param = Param.Create();
        (param.UserResearch, param.OnCellRefresh) = (research, onRefresh);
        await stacker.Open<UICollectionDetailDialog>(AssetPath, param);
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        var (page, isKnown) = (Record.Research!, Record.Status == UserResearchStatus.Acquired);
        window.Setup(isKnown ? page.Name : Text(TextIdCollectionUI.Detail_ItemName_None), null, null, () => OnEscape(null));
        var isSought = page.Category == ResearchCategory.Treasure && !isKnown;
        itemInfo.Text = isKnown ? page.Description : isSought ? "" : Text(TextIdCollectionUI.Detail_Info_None);
        recordTitle.Text = Text(page.Category switch
        {
            ResearchCategory.Fish => TextIdCollectionUI.Detail_Record_Fish01,
            ResearchCategory.Treasure => TextIdCollectionUI.Detail_Record_Treasure,
            ResearchCategory.Facility => TextIdCollectionUI.Detail_Record_Facility,
            _ => TextIdCollectionUI.Detail_Record_Creation,
        });
        recordCount.Text = isKnown ? CountOf(page).ToString() : Text(TextIdCollectionUI.Detail_Info_None);
        ShowInfo(page, isSought);
        newIcon.SetActive(this.param.IsNew);
        recordInfoBtn.Owner.SetActive(!this.param.IsNew && !isSought);
        recordInfoBtn.Interactable = Record.Status != UserResearchStatus.Acquirable;
        ShowIcon(page);
        progressBar.Owner.SetActive(page.ShowsSteps);
        if (!page.ShowsSteps)
            window.Owner.RectTransform.SizeDelta -= new Vector2(0, progressBar.Owner.RectTransform.Size.Y);
        recordCrown.Setup(Record.GetStepCompleteCount());
        ShowComplete(Record.IsComplete);
        buttonHandler.SetActive(false);
        if (Record.Achieved)
            ReceiveAchieved().Forget();
        return null;
    }

    void ShowComplete(bool isComplete)
    {
        iconFrameComplete.SetActive(isComplete);
        progressBar.Setup(Record.Research!, isComplete);
    }

    void ShowInfo(Research page, bool isSought)
    {
        infoItem.Owner.SetActive(page.Category is ResearchCategory.Recipe or ResearchCategory.Fish);
        infoFacility.Owner.SetActive(page.Category == ResearchCategory.Facility);
        infoTreasure.Owner.SetActive(page.Category == ResearchCategory.Treasure);
        if (infoItem.Owner.ActiveSelf)
            infoItem.Setup(page);
        else if (infoFacility.Owner.ActiveSelf)
            infoFacility.Setup(page);
        else
            infoTreasure.Setup(page, isSought);
    }

    void ShowIcon(Research page)
    {
        unknownIcon.SetActive(Record.IsSecret);
        itemIcon.SetSilhouette(itemAddColor, Record.Status != UserResearchStatus.Acquired);
        if (!Record.IsSecret)
            page.LoadIcon(sprite =>
            {
                if (this.IsAlive())
                    (itemIcon.Sprite, itemIcon.Enabled) = (sprite, sprite is not null);
            });
    }

    /// <summary>Of a house, how much was made of all that comes out of it.</summary>
    int CountOf(Research page) => page.Category == ResearchCategory.Facility
        ? ServerDataManager.I.UserResearch.GetAllByList()
            .Where(made => made.Research is { Category: ResearchCategory.Recipe, ObjectId: var thing }
                && page.GetFacility()?.CanCreate(thing) == true)
            .Sum(static made => made.Count)
        : Record.Count;

    async Task ReceiveAchieved()
    {
        buttonHandler.SetActive(true);
        try
        {
            var (from, till) = (Record.GetStepCompleteCount(), Record.GetStepCompleteCountByNotReceived());
            var receiveResponse = await RequestAchievedAPI();
            await Pause(rewardStartDelay);
            if (progressBar.Owner.Active)
                await PlayAchievedAnim(from, till);
            EndReceiveAchieved(receiveResponse);
        }
        finally
        {
            if (this.IsAlive())
                buttonHandler.SetActive(false);
        }
    }

    IFuture<ResearchReceiveResponse> RequestAchievedAPI() => ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
        new ResearchReceiveApi { Param = { ResearchId = Record.ResearchId } }, isSheild: true);

    /// <summary>One star after the other.</summary>
    async Task PlayAchievedAnim(int from, int till)
    {
        for (var step = from + 1; step <= till; step++)
        {
            var isLast = step == Record.Research!.Steps.Length;
            recordCrown.Setup(step);
            if (isLast)
                ShowComplete(true);
            if (!isSkipped)
                recordCrown.Flash(step, isLayoutSetOnFinish: true, null);
            // Who skips them hears the last one only.
            if (!isSkipped || step == till)
                SoundEffects.Play(isLast ? SE_ID.Collection_Achievement_High : SE_ID.Collection_Achievement_Low);
            await Pause(recordAnimDelay);
        }
    }

    void EndReceiveAchieved(ResearchReceiveResponse response)
    {
        (Record.Achieved, Record.ReceivedCount) = (false, Record.Count);
        OpenAchievedDialog(response.Rewards ?? []);
    }

    async Task Pause(float seconds)
    {
        var end = Clock.Now + seconds;
        await Wait.Until(() => isSkipped || Clock.Now >= end, DestroyToken);
    }

    public void OnTapReceiveAchieved() => isSkipped = true;

    /// <summary>Nobody leaves before seeing what was earned: the back key skips like a touch.</summary>
    protected override bool TryLeave()
    {
        isSkipped = true;
        return !buttonHandler.ActiveSelf;
    }

    void OpenAchievedDialog(Reward[] rewards)
    {
        if (rewards.Length == 0)
            param.OnCellRefresh?.Invoke();
        else
            Stacker!.Open<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.AssetPath, new UITreasureBoxRewardDialog.Param
            {
                rewards = rewards, onClose = param.OnCellRefresh, IsDialog = true,
            }).Forget();
    }

    public void OnClickRecordInfo()
    {
        if (Record.Research is { Category: ResearchCategory.Treasure, Steps: [var only] })
            Stacker!.Open<UICollectionRewardTreasureDialog>(
                UICollectionRewardTreasureDialog.AssetPath,
                UICollectionRewardTreasureDialog.Param.Create(only.Rewards[0])).Forget();
        else
            Stacker!.Open<UICollectionRewardDialog>(
                UICollectionRewardDialog.AssetPath, UICollectionRewardDialog.Param.Create(Record)).Forget();
    }

    public override IEnumerator? OnClose()
    {
        param.OnClose?.Invoke();
        return null;
    }
}
