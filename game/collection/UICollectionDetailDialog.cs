using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One thing of the book: what it is, where it comes from, how often the player had it. What that has earned comes at once.</summary>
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

    public Label itemInfo = null!;

    /// <summary>What a treasure brings, for as long as nobody has found one; then it has words of its own.</summary>
    public SceneObject infoRewardRoot = null!;

    public UIThumbnailReward infoRewardItem = null!;
    public Label infoRewardAmount = null!;

    public Label recordTitle = null!;
    public Label recordCount = null!;

    /// <summary>Says what follows: who makes it, what catches it, what comes out of it.</summary>
    public Label creationTitle = null!;

    /// <summary>The house or lure from which it comes.</summary>
    public SceneObject creationRoot = null!;

    public UIThumbnailBase creationIcon = null!;
    public Label creationName = null!;

    /// <summary>For what comes from neither.</summary>
    public Label creationInfo = null!;

    /// <summary>What a house makes.</summary>
    public UIFacilityDetail_ListItem[] recipes = [];

    public SceneObject newIcon = null!;
    public Button recordInfoBtn = null!;

    /// <summary>A touch anywhere skips what is shown.</summary>
    public SceneObject buttonHandler = null!;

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
        infoRewardRoot.SetActive(isSought);
        if (isSought)
            ShowReward(page.Steps[0].Rewards[0]);
        recordTitle.Text = Text(page.Category switch
        {
            ResearchCategory.Fish => TextIdCollectionUI.Detail_Record_Fish01,
            ResearchCategory.Treasure => TextIdCollectionUI.Detail_Record_Treasure,
            ResearchCategory.Facility => TextIdCollectionUI.Detail_Record_Facility,
            _ => TextIdCollectionUI.Detail_Record_Creation,
        });
        recordCount.Text = isKnown ? CountOf(page).ToString() : Text(TextIdCollectionUI.Detail_Info_None);
        ShowOrigin(page);
        newIcon.SetActive(this.param.IsNew);
        recordInfoBtn.Owner.SetActive(!this.param.IsNew && !isSought);
        recordInfoBtn.Interactable = Record.Status != UserResearchStatus.Acquirable;
        ShowIcon(page);
        progressBar.Owner.SetActive(page.ShowsSteps);
        if (!page.ShowsSteps)
            window.Owner.RectTransform.SizeDelta -= new Vector2(0, progressBar.Owner.RectTransform.Size.Y);
        progressBar.Setup(Record);
        buttonHandler.SetActive(false);
        if (Record.Achieved)
            ReceiveAchieved().Forget();
        return null;
    }

    void ShowReward(Reward reward)
    {
        infoRewardItem.Setup(reward);
        infoRewardAmount.Text = $"×{reward.Amount}";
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

    /// <summary>Of a house, how many were built; the first ones stood there before anybody counted.</summary>
    int CountOf(Research page) => page.Category == ResearchCategory.Facility ? Math.Max(1, ServerDataManager.I.UserFacilityPossession.Get(page.ObjectId)?.CreatedCount ?? 0) : Record.Count;

    void ShowOrigin(Research page)
    {
        creationTitle.Text = Text(page.Category switch
        {
            ResearchCategory.Fish => TextIdCollectionUI.Detail_Place_Title_Fish,
            ResearchCategory.Treasure => TextIdCollectionUI.Detail_Place_Title_Treasure,
            ResearchCategory.Facility => TextIdCollectionUI.Detail_Place_Title_Facility,
            _ => TextIdCollectionUI.Detail_Place_Title_Creation,
        });
        var (name, icon) = page.Category is ResearchCategory.Recipe or ResearchCategory.Fish ? FindMaker(page) : default;
        creationRoot.SetActive(icon is not null);
        creationIcon.SetIcon(icon);
        creationName.Text = name ?? "";
        creationInfo.Text = icon is not null || page.Category == ResearchCategory.Facility ? "" : page.Category == ResearchCategory.Treasure ? Text(TextIdCollectionUI.Detail_Place_Info_Treasure) : page.Description;
        UIFacilityDetail_ListItem.MakeRecipeList(recipes, page.Category == ResearchCategory.Facility ? page.GetFacility()?.Recipes ?? [] : []);
    }

    static (string? Name, IIconRecord? Icon) FindMaker(Research page)
    {
        var data = ServerDataManager.I;
        if ((page.GetItem()?.GetCreateFacilityIds() ?? []) is [var house, ..] && data.Facility.Get((TypeOfIFacility.Facility, house)) is { } maker)
            return (maker.Name, maker);
        return data.Lure.GetListByItemId(page.ObjectId).FirstOrDefault() is { } lure ? (lure.Name, lure.Item) : default;
    }

    async Task ReceiveAchieved()
    {
        buttonHandler.SetActive(true);
        try
        {
            var (from, till) = (Record.GetStepCompleteCount(), Record.GetStepCompleteCountByNotReceived());
            var response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ResearchReceiveApi { Param = { ResearchId = Record.ResearchId } }, isSheild: true);
            await Pause(rewardStartDelay);
            for (var step = from + 1; step <= till && progressBar.Owner.Active; step++)
            {
                progressBar.Light(step);
                SoundEffects.Play(step == progressBar.Count ? SE_ID.Collection_Achievement_High : SE_ID.Collection_Achievement_Low);
                await Pause(recordAnimDelay);
            }
            (Record.Achieved, Record.ReceivedCount) = (false, Record.Count);
            OpenAchievedDialog(response.Rewards ?? []);
        }
        finally
        {
            if (this.IsAlive())
                buttonHandler.SetActive(false);
        }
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
            Stacker!.Open<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.AssetPath, new UITreasureBoxRewardDialog.Param { rewards = rewards, onClose = param.OnCellRefresh, IsDialog = true }).Forget();
    }

    public void OnClickRecordInfo()
    {
        if (Record.Research is { Category: ResearchCategory.Treasure } treasure)
            Stacker!.Open<UICollectionRewardTreasureDialog>(UICollectionRewardTreasureDialog.AssetPath, UICollectionRewardTreasureDialog.Param.Create(treasure.Steps[0].Rewards[0])).Forget();
        else
            Stacker!.Open<UICollectionRewardDialog>(UICollectionRewardDialog.AssetPath, UICollectionRewardDialog.Param.Create(Record)).Forget();
    }

    public override IEnumerator? OnClose()
    {
        param.OnClose?.Invoke();
        return null;
    }
}
