/*
 * Shows the rewards of several missions as one summed, scrolling list, with the main screen's
 * parts hidden meanwhile. OnOpen hides them, loads the texts, has Sum merge equal rewards, shrinks
 * the window with FitTo and builds the list, in which each UIMissionRewardMultiDialogCell draws
 * one sum. OK and escape take the same way out. OnClose restores the main screen from the state
 * that HiddenHud took in OnOpen, so the two belong together as a pair.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Shows what several missions have brought together.</summary>
public sealed class UIMissionRewardMultiDialog : AppStackableUIBase<UIMissionRewardMultiDialog.Param>, INoticeScreen
{
    public const string AssetPath = "UI/Mission/UI_Mission_RewardDialog_Multiple";
    const int Cells = 10;
    /// <summary>
    /// Both enter only FitTo's reckoning of the height; changing them doesn't move the rows
    /// themselves.
    /// </summary>
    const float RowSpacing = 16, ListMargin = 48;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public readonly UserMission[] UserMissions;
        public readonly Action? OnOpen, OnClosed;

        public Param(UserMission[] missions, Action? onOpen = null, Action? onClosed = null)
        {
            UserMissions = missions;
            OnOpen = onOpen;
            OnClosed = onClosed;
            canHideAnimation = false;
            enableFader = true;
        }

        /// <summary>
        /// Wraps each reward in a nameless mission of its own, so that loose rewards take the same
        /// path through Sum; equal ones are still merged.
        /// </summary>
        public static Param Create(Reward[] rewards, Action? onOpen = null, Action? onClosed = null)
            => new([.. rewards.Select(static reward => new UserMission { Name = "", Rewards = [reward] })], onOpen, onClosed);
    }

    public UITransitionBase m_Transition = null!;
    public UIWindow window = null!;
    public Label textTitle = null!;
    public ScrollView scrollView = null!;
    public UIMissionRewardMultiDialogCell cellTemplate = null!;

    Param? param;
    readonly HiddenHud hud = new();

    public override UITransitionBase? GetTransition() => m_Transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param;
        hud.Hide();
        yield return TaskSteps.Run(MissionScreenTexts.Load);
        // Merges by kind and then by id: 10 coins, one of item 5 and 20 coins with the same id as
        // the first become two cells, 30 coins and one of item 5. Missions without rewards add
        // nothing.
        var cells = Sum(param!.UserMissions);
        // Counts the merged cells, not the missions or the single rewards.
        textTitle.Text = Text(TextIdMissionUI.DialogRewardMulti_Title, cells.Length);
        FitTo(cells.Length);
        scrollView.Build(cells, cellTemplate.Owner, Cells);
        window.Setup(Text(TextIdCommon.CommonDialogTitle), null, OnClickOK, OnClickOK);
        SoundEffects.Play(SE_ID.UI_ReceivingRewardOpenDialog);
        param.OnOpen?.Invoke();
    }

    /// <summary>A few rows leave no empty paper below them.</summary>
    void FitTo(int rows)
    {
        // With a cell 84 high a row takes 100. Three rows need 348 with the margin, so a view of
        // 600 has 252 to spare.
        var rowHeight = cellTemplate.Owner.RectTransform.Size.Y + RowSpacing;
        var spare = scrollView.Owner.RectTransform.Size.Y - (rows * rowHeight + ListMargin);
        // Only ever shrinks the window. Six such rows need 648, more than the 600 there are, so
        // the size stays and the list scrolls.
        if (spare > 0)
            window.Owner.RectTransform.SizeDelta -= new Vector2(0, spare);
    }

    /// <summary>The same things come together, in the order in which their kinds were met first.</summary>
    public static UIMissionRewardMultiDialogCell.Param[] Sum(UserMission[] missions)
        => [.. missions
            .SelectMany(static mission => mission.Rewards ?? [])
            .GroupBy(static reward => reward.Type)
            .SelectMany(static kind => kind.GroupBy(static reward => reward.Id))
            .Select(static same => new Reward
            {
                Type = same.First().Type,
                Id = same.Key,
                Amount = same.Sum(static reward => reward.Amount),
            })
            .Select(static sum => new UIMissionRewardMultiDialogCell.Param(sum, sum.GetName() ?? "", sum.Amount))];

    public void OnClickOK() => OnEscape(null);

    public override IEnumerator? OnClose()
    {
        // Done before OnClosed, so the callback finds the main screen as it was and may change it
        // without being overwritten here.
        hud.Restore(isImmediate: true);
        param?.OnClosed?.Invoke();
        return null;
    }
}

/// <summary>
/// One row of the summed list, filled anew from its Param each time the list hands it one.
/// </summary>
public sealed class UIMissionRewardMultiDialogCell : ScrollViewItemBase<UIMissionRewardMultiDialogCell.Param>
{
    /// <summary>
    /// Amount is the number that is written; Reward supplies the picture and the kind that decides
    /// its format.
    /// </summary>
    public sealed record Param(Reward Reward, string Name, int Amount);

    public UIThumbnailReward thumbnailReward = null!;
    public Label itemText = null!, countText = null!;

    public override bool UpdateData(Param? param)
    {
        // An empty cell keeps its former picture and texts.
        if (param is null)
            return false;
        thumbnailReward.Setup(param.Reward);
        itemText.Text = param.Name;
        // Coins go through FormatNumber; other kinds are written as plain digits.
        countText.Text = param.Reward.Type == ItemCategory.Coin ? Utility.FormatNumber(param.Amount) : param.Amount.ToString();
        return false;
    }
}
