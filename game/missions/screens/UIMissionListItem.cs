/*
 * Fills one reusable row of the mission list and keeps its parts in step with the mission's
 * status. UpdateData stores the param, branches to SetupFinished for a received mission or to
 * SetupActive for any other, and then sets the lines that depend on tab and position. SetupActive
 * may start the stamp and reward sequence by itself through PlayReceiveDirector. Separately,
 * UpdateFollowObject moves the followObjectParams parts out of the row and OnBuildScrollView
 * brings them back, both relying on the parents that OnCreate recorded.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>One mission of a list, with the button that takes its reward.</summary>
public sealed partial class UIMissionListItem : ScrollViewItemBase<UIMissionListItem.Param>
{
    /// <param name="groupType">The tab that it belongs to.</param>
    /// <param name="mission">What it shows.</param>
    /// <param name="rebuildImpl">Makes the rows of its list anew.</param>
    /// <param name="onClickAchieved">The player takes the reward.</param>
    /// <param name="onUpdateProgress">Runs after the stamp.</param>
    /// <param name="onRewardReceived">Runs when the reward's dialog has closed.</param>
    /// <param name="effectRoot">The stamp comes down in it.</param>
    /// <param name="followObjectRoot">Parts that reach beyond the list lie in it.</param>
    public sealed class Param(
        UIMissionList.GroupType groupType, UserMission mission, Action? rebuildImpl = null, Action? onClickAchieved = null,
        Func<UIMissionList.MissionProgressParam, Task>? onUpdateProgress = null, Func<Task>? onRewardReceived = null,
        RectTransform? effectRoot = null, RectTransform? followObjectRoot = null)
    {
        public readonly UIMissionList.GroupType GroupType = groupType;
        public UserMission Mission = mission;
        public readonly Action? RebuildImpl = rebuildImpl, OnClickAchieved = onClickAchieved;
        public readonly Func<UIMissionList.MissionProgressParam, Task>? OnUpdateProgress = onUpdateProgress;
        public readonly Func<Task>? OnRewardReceived = onRewardReceived;
        public readonly RectTransform? EffectRoot = effectRoot, FollowObjectRoot = followObjectRoot;
        /// <summary>
        /// IsNew is taken from the mission once, at construction; putting another mission into
        /// Mission later doesn't change it.
        /// </summary>
        public bool IsNew = mission.IsNewAndInProgress, IsFirstItem, IsLastItem;
    }

    /// <summary>A part that is lifted out of the row, so that the list's edge doesn't cut it.</summary>
    [Serializable]
    public sealed class FollowObjectParam
    {
        /// <summary>
        /// Target only gives the position; FollowObject is the part that changes its parent.
        /// </summary>
        public RectTransform Target = null!, FollowObject = null!;
        /// <summary>
        /// Filled in OnCreate at run time. While it is null, the part is neither lifted nor brought
        /// back.
        /// </summary>
        [NotSaved] public Transform? defaultParent;
    }

    public SceneObject achievedBG = null!;
    public Label missionTitleLabel = null!;
    public SceneObject newIcon = null!;
    public Button achievedButton = null!;
    public ClearStamp clearStamp = null!;
    public UIMissionContent missionContent = null!;
    public SceneObject? topLine, underLine, latestText;
    public Button? hintButton;
    /// <summary>
    /// Decides whether a received mission shows blackObj; SetupActive hides that object whatever
    /// this says.
    /// </summary>
    public bool isChangeColor = true;
    public SceneObject? blackObj;
    public FollowObjectParam[] followObjectParams = [];

    /// <summary>
    /// Null for an empty row. Readers have to allow for that, save ClearDirection, which requires a
    /// value.
    /// </summary>
    public Param? MissionParam { get; private set; }

    protected override void OnCreate()
    {
        // Has to happen before the first lift, or the foreign root would be recorded as the part's
        // home.
        foreach (var part in followObjectParams)
            part.defaultParent = part.FollowObject.Parent;
    }

    public override bool UpdateData(Param? param)
    {
        // Stored before the setup because UpdateNewIcon and the reward sequence read MissionParam,
        // not the argument. A null param ends here and leaves the row's parts as they were.
        if ((MissionParam = param) is null)
            return false;
        missionTitleLabel.Text = param!.Mission.GetMissionText(isMultiLine: true);
        if (param.Mission.Status == UserMissionStatus.Received)
            SetupFinished(param.Mission);
        else
            SetupActive(param);
        var isDaily = param.GroupType == UIMissionList.GroupType.Daily;
        // Daily rows have lines only between them: three rows show two underlines and no top line.
        // In any other tab three rows show a top line on the first and an underline on all three.
        topLine.SetActiveCheck(param.IsFirstItem && !isDaily);
        underLine.SetActiveCheck(!(param.IsLastItem && isDaily));
        latestText.SetActiveCheck(param.IsLastItem && param.GroupType == UIMissionList.GroupType.History);
        return false;
    }

    void SetupFinished(UserMission mission)
    {
        // Each part that SetupActive can change is set here too, since a reused row still carries
        // the look of its last mission.
        ShowAchieved(false);
        clearStamp.SetActiveImage(true);
        missionContent.Show(mission);
        newIcon.SetActiveCheck(false);
        hintButton?.Owner.SetActiveCheck(false);
        blackObj.SetActiveCheck(isChangeColor);
    }

    void SetupActive(Param param)
    {
        ShowAchieved(param.Mission.Status == UserMissionStatus.Achieved);
        clearStamp.SetActiveImage(false);
        blackObj.SetActiveCheck(false);
        // A mission with a popup plays the whole reward sequence as soon as its row is filled,
        // with no progress to report. Its content is then drawn by the stamp's callback in
        // ClearDirection instead of the branch below. In the history tab it is shown like any
        // other mission, without the sequence.
        if (param.Mission.MissionPopup is not null && param.GroupType != UIMissionList.GroupType.History)
            PlayReceiveDirector(null);
        else
        {
            missionContent.Show(param.Mission);
            UpdateNewIcon();
        }
        hintButton?.Owner.SetActiveCheck(param.Mission is { Status: UserMissionStatus.InProgress, Hint: not null });
    }

    void ShowAchieved(bool isAchieved)
    {
        achievedButton.Owner.SetActiveCheck(isAchieved);
        achievedBG.SetActiveCheck(isAchieved);
    }

    /// <summary>
    /// The flag alone isn't enough: status is read afresh, so a mission achieved in the meantime
    /// loses the icon even while IsNew is still true. An empty row hides it.
    /// </summary>
    void UpdateNewIcon() => newIcon.SetActiveCheck(MissionParam is { IsNew: true, Mission.Status: UserMissionStatus.InProgress });

    public void OnClickHintButton()
    {
        if (MissionParam is { } row)
            GameUI.I.Stacker.Push<UIDialogMissionHint>(UIDialogMissionHint.AssetPath, new UIDialogMissionHint.Param(row.Mission));
    }

    public void OnClickOrderDetailButton() { }

    /// <summary>Every frame, from the list.</summary>
    public void UpdateFollowObject()
    {
        // Without a root in the param the parts stay inside the row.
        if (MissionParam?.FollowObjectRoot is not { } root)
            return;
        foreach (var part in followObjectParams)
        {
            if (part.defaultParent is null)
                continue;
            // A lifted part no longer lies under the row, so it wouldn't vanish with it and has to
            // be hidden separately.
            if (!Owner.Active)
                part.FollowObject.Owner.SetActiveCheck(false);
            if (!part.FollowObject.Owner.ActiveSelf)
                continue;
            // Needed only once per lift; afterwards each call just copies the position.
            if (part.FollowObject.Parent != root)
                part.FollowObject.SetParent(root, keepWorld: false);
            // Set after the change of parent, so that the move can't disturb the final place.
            part.FollowObject.Position = part.Target.Position;
        }
    }

    /// <summary>The parts that were lifted out come back.</summary>
    public void OnBuildScrollView()
    {
        // Parts already at home, or without a recorded one, are skipped.
        foreach (var part in followObjectParams)
            if (part.defaultParent is { } home && part.FollowObject.Parent != home)
                part.FollowObject.SetParent(home, keepWorld: false);
    }
}
