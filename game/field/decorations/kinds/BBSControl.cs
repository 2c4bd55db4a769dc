using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The bulletin board of an area. One sees from afar whether it has a new wish, or a reward.</summary>
public sealed class BBSControl : DecoControl, IAreaPart
{
    public enum NotificationType
    {
        Normal = 0,

        /// <summary>Something is done and not paid yet.</summary>
        Achieved = 1,

        New = 2,
    }

    /// <summary>What is seen on the board only then.</summary>
    [Serializable]
    public sealed class NotificationObjectParam
    {
        public NotificationType Type;
        public SceneObject Object = null!;
    }

    public NotificationObjectParam[] notificationObjectParams = [];

    UIMissionCompleteIconForObject? missionIcon;

    public override bool IsPassThrough => true;
    public override bool CanStorage => false;
    public override bool CanPutFloor => false;
    protected override bool IsEditable => false;
    protected override bool IsUseMewkinWaitPoints => false;

    public void OnPrepareArea(AreaControl area)
    {
        DecoManager.I.BBS = this;
        UpdateMissionNotification();
    }

    // It stands beside the parks, where there are no cells.
    protected override void OnOpenPath() { }
    protected override void OnClosePath() { }

    protected override void OnTapAction()
    {
        if (!GameUI.I.Stacker.IsEmpty || !GameManager.I.IsInGameScene)
            return;
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        UIOpen.OpenMission();
    }

    /// <summary>Something has changed about the player's missions.</summary>
    public void UpdateMissionNotification()
    {
        var isAchieved = Exists(static mission => mission is { Status: UserMissionStatus.Achieved } && !(mission.IsDaily && mission.EndAt < ServerDataManager.I.Time.Now));
        var state = isAchieved ? NotificationType.Achieved : Exists(static mission => mission.IsNewAndInProgress) ? NotificationType.New : NotificationType.Normal;
        foreach (var shown in notificationObjectParams)
            shown.Object.SetActiveCheck(shown.Type == state);
        if (!isAchieved)
            ReturnMissionIcon();
        else if (missionIcon is null && GameUI.IsValid)
            OpenMissionCompleteIcon();
    }

    static bool Exists(Predicate<UserMission> isOne) => ServerDataManager.I.UserMission.GetAllByList().Any(mission => IsForBoard(mission) && isOne(mission));

    static bool IsForBoard(UserMission mission)
        => mission.Category != MissionCategory.Objective && mission.IsForArea(PlayerArea.Id);

    void OpenMissionCompleteIcon()
    {
        missionIcon = (UIMissionCompleteIconForObject)GameUI.I.WorldSpaceUI.Open(WorldSpaceUIType.MissionCompleteIconForObject, new UIMissionCompleteIconForObject.Param(this, UIOpen.OpenMission));
        missionIcon.AddReturnedAction(() => missionIcon = null);
    }

    void ReturnMissionIcon() => missionIcon?.Close();

    public override void OnChangeMultipleEditModeType(MultipleEditModeUtility.EditModeType type)
    {
        base.OnChangeMultipleEditModeType(type);
        if (type == MultipleEditModeUtility.EditModeType.None)
            SetDefaultColor();
        else
            SetColor(TapDownColor);
    }

    public override void OnChangeHideMode(bool isHideMode)
    {
        foreach (var renderer in Renderers)
            renderer.Enabled = !isHideMode;
    }

    public override void OnChangeFloorMode(bool isFloorMode) => SetEnableCollider(!isFloorMode);
}
