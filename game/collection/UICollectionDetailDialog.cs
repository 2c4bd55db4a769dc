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

    const int NamesInLine = 3;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public UserResearch UserResearch = null!;
        public Action? OnCellRefresh;

        /// <summary>The player has just met it.</summary>
        public bool IsNew;
        public Action? OnClose;

        public static Param Create() => new() { enableFader = true, changeBGSibling = true, canHideAnimation = false, canHideCallback = false };
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Image itemIcon = null!;
    public Label itemInfo = null!;
    public Label recordTitle = null!;
    public Label recordCount = null!;
    public Label creationName = null!;
    public SceneObject newIcon = null!;
    public Button recordInfoBtn = null!;

    /// <summary>A touch anywhere skips what is shown.</summary>
    public SceneObject buttonHandler = null!;

    /// <summary>One for each step: what it takes, and a mark once it is reached.</summary>
    public Label[] stepCounts = [];
    public SceneObject[] stepMarks = [];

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

    /// <summary>What the player hasn't had yet is a shadow.</summary>
    internal static Color ShadeOf(UserResearch research) => research.Status == UserResearchStatus.Acquired ? Color.White : new Color(0.36f, 0.28f, 0.34f, 0.75f);

    static string Text(TextIdCollectionUI id) => TextHolder.I.Get(Category.CollectionUI, id) ?? "";

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param!;
        var (page, isKnown) = (Record.Research!, Record.Status == UserResearchStatus.Acquired);
        window.Setup(isKnown ? page.Name : Text(TextIdCollectionUI.Detail_ItemName_None), null, null, () => OnEscape(null));
        itemInfo.Text = isKnown ? page.Description : Text(TextIdCollectionUI.Detail_Info_None);
        recordTitle.Text = Text(page.Category switch
        {
            ResearchCategory.Fish => TextIdCollectionUI.Detail_Record_Fish01,
            ResearchCategory.Treasure => TextIdCollectionUI.Detail_Record_Treasure,
            ResearchCategory.Facility => TextIdCollectionUI.Detail_GradeUp_Title,
            _ => TextIdCollectionUI.Detail_Record_Creation,
        });
        recordCount.Text = isKnown ? Record.Count.ToString() : Text(TextIdCollectionUI.Detail_Info_None);
        creationName.Text = OriginOf(page);
        newIcon.SetActive(this.param.IsNew);
        recordInfoBtn.Owner.SetActive(!this.param.IsNew);
        itemIcon.Color = ShadeOf(Record);
        page.LoadIcon(sprite =>
        {
            if (this.IsAlive())
                (itemIcon.Sprite, itemIcon.Enabled) = (sprite, sprite is not null);
        });
        for (var i = 0; i < stepCounts.Length; i++)
            stepCounts[i].Text = page.Steps[i].Count.ToString();
        Light(Record.GetStepCompleteCount());
        buttonHandler.SetActive(false);
        if (Record.Achieved)
            ReceiveAchieved().Forget();
        return null;
    }

    /// <summary>Where it comes from, or for a house what comes out of it.</summary>
    static string OriginOf(Research page)
    {
        if (page.Category == ResearchCategory.Treasure)
            return Text(TextIdCollectionUI.Detail_Place_Info_Treasure);
        if (page.Category == ResearchCategory.Facility)
        {
            string[] made = [.. ServerDataManager.I.Recipe.GetAllByList().Where(recipe => recipe.FacilityId == page.ObjectId && recipe.IsLevelEnoughMake).OrderBy(static recipe => recipe.OpenUserLevel).Select(static recipe => recipe.SortName)];
            return string.Join("、", made.Take(NamesInLine)) + (made.Length > NamesInLine ? " など" : "");
        }
        var makers = (page.GetItem()?.GetCreateFacilityIds() ?? []).Select(static id => ServerDataManager.I.Facility.Get((TypeOfIFacility.Facility, id))?.Name);
        return makers.FirstOrDefault() ?? ServerDataManager.I.Lure.GetListByItemId(page.ObjectId).FirstOrDefault()?.Name ?? "";
    }

    void Light(int steps)
    {
        for (var i = 0; i < stepMarks.Length; i++)
            stepMarks[i].SetActive(i < steps);
    }

    async Task ReceiveAchieved()
    {
        buttonHandler.SetActive(true);
        try
        {
            var (from, till) = (Record.GetStepCompleteCount(), Record.GetStepCompleteCountByNotReceived());
            var response = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(new ResearchReceiveApi { Param = { ResearchId = Record.ResearchId } }, isSheild: true);
            await Pause(rewardStartDelay);
            for (var step = from + 1; step <= till; step++)
            {
                Light(step);
                SoundEffects.Play(step == stepMarks.Length ? SE_ID.Collection_Achievement_High : SE_ID.Collection_Achievement_Low);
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
            Stacker!.Open<UITreasureBoxRewardDialog>(UITreasureBoxRewardDialog.AssetPath, new UITreasureBoxRewardDialog.Param { rewards = rewards, onClose = param.OnCellRefresh, enableFader = true, canHideAnimation = false, canHideCallback = false }).Forget();
    }

    public void OnClickRecordInfo() => Stacker!.Open<UICollectionRewardDialog>(UICollectionRewardDialog.AssetPath, UICollectionRewardDialog.Param.Create(Record)).Forget();

    public override IEnumerator? OnClose()
    {
        param.OnClose?.Invoke();
        return null;
    }
}
