using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One page of the book: its picture, or the shadow of it, and a star for each step that was rewarded.</summary>
public class UICollectionListCell : ScrollViewItemBase<UICollectionListCell.Param>
{
    /// <param name="IconHeadFrame">Behind the number; none where the island has no such picture.</param>
    public sealed record Param(Sprite? IconHeadFrame, UserResearch UserResearch, Action<Vector2> OnTapUnknown, Action OnRefresh);

    static readonly Vector2 HintOffset = new(0, 120);

    public Label idText = null!;
    public SceneObject iconCompleteBg = null!;
    public Image cellHeadFrame = null!;
    public Image itemIcon = null!;
    public UIAddColor itemAddColor = null!;
    public SceneObject unknownIconRoot = null!;

    /// <summary>What kind of secret it is: one for each category.</summary>
    public SceneObject[] unknownIcons = [];

    public SceneObject checkIcon = null!;

    /// <summary>A star for each step, lit once it was rewarded. Treasures have none.</summary>
    public UIFacilityLevelGauge? rewardIcon;

    Param? param;

    public override bool UpdateData(Param? data)
    {
        param = data;
        if (data?.UserResearch is not { Research: { } page } research)
            return false;
        SetId(page);
        (cellHeadFrame.Sprite, cellHeadFrame.Enabled) = (data.IconHeadFrame, data.IconHeadFrame is not null);
        unknownIconRoot.SetActive(research.IsSecret);
        for (var i = 0; i < unknownIcons.Length; i++)
            unknownIcons[i].SetActive(i == UICollection.TabOf(page.Category));
        itemIcon.Enabled = false;
        if (!research.IsSecret)
            page.LoadIcon(sprite => ShowIcon(research, sprite));
        Get<ButtonSE>()?.ChangeButtonClickSE(CanOpen(research) ? ButtonSE.SEType.ApplyClick : ButtonSE.SEType.Error);
        SetReward();
        return false;
    }

    void SetId(Research page) => idText.Text = $"{page.Number:D3}";

    /// <summary>By now the cell may show something else.</summary>
    void ShowIcon(UserResearch research, Sprite? sprite)
    {
        if (!this.IsAlive() || param?.UserResearch != research || sprite is null)
            return;
        (itemIcon.Sprite, itemIcon.Enabled) = (sprite, true);
        itemIcon.SetSilhouette(itemAddColor, research.Status != UserResearchStatus.Acquired);
    }

    /// <summary>What it has earned may have been received.</summary>
    public void SetReward()
    {
        if (param?.UserResearch is not { } research)
            return;
        rewardIcon?.Setup(research.GetStepCompleteCount());
        checkIcon.SetActive(research.Achieved);
        iconCompleteBg.SetActive(research.IsComplete);
    }

    public void OnClick()
    {
        if (param is null || CommonUI.I.Shield.IsFilled)
            return;
        if (CanOpen(param.UserResearch))
            UICollectionDetailDialog.Open(GameUI.I.Stacker, param.UserResearch, param.OnRefresh).Forget();
        else
            param.OnTapUnknown(new Vector2(Transform.Position.X, Transform.Position.Y) + HintOffset * Canvas.ScaleAt(Transform));
    }

    /// <summary>Of what the player has never met, there is nothing to tell.</summary>
    protected virtual bool CanOpen(UserResearch research) => research.Status != UserResearchStatus.Unknown;
}

/// <summary>A treasure has no steps to show, and its page tells where to look for it.</summary>
public sealed class UICollectionListCellTreasure : UICollectionListCell
{
    protected override bool CanOpen(UserResearch research) => true;
}

/// <summary>How many things of this part of the book are known, and how many steps were rewarded.</summary>
public sealed class UICollectionFooter : Component
{
    public Label collectCount = null!;
    public SceneObject crownRoot = null!;
    public Label rewardCount = null!;

    /// <summary>One for each category.</summary>
    public SceneObject[] categoryIcons = [];

    public void Setup(ResearchCategory category, IReadOnlyList<UserResearch> researches)
    {
        for (var i = 0; i < categoryIcons.Length; i++)
            categoryIcons[i].SetActive(i == UICollection.TabOf(category));
        collectCount.Text = $"{researches.Count(static research => research.Status == UserResearchStatus.Acquired)} / {researches.Count}";
        crownRoot.SetActive(researches.Any(static research => research.Research?.ShowsSteps == true));
        rewardCount.Text = $"{researches.Sum(static research => research.GetStepCompleteCount())} / {researches.Sum(static research => research.Research?.Steps.Length ?? 0)}";
    }
}
