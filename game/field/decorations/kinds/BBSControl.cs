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
    protected override bool IsFixture => true;
    protected override bool AnswersTaps => true;
    protected override bool IsUseMewkinWaitPoints => false;

    public void OnPrepareArea(AreaControl area)
    {
        DecoManager.I.SetBBSControl(this);
        UpdateMissionNotification();
    }

    // It stands beside the parks, where there are no cells.
    protected override void OnOpenPath() { }
    protected override void OnClosePath() { }

    protected override void OnTapAction()
    {
        if (TapLog.Refuses(!GameUI.I.Stacker.IsEmpty) || TapLog.Refuses(!GameManager.I.IsInGameScene))
            return;
        SoundEffects.Play(SE_ID.UI_FacilityTap);
        UIOpen.OpenMission();
    }

    /// <summary>Something has changed about the player's missions.</summary>
    public void UpdateMissionNotification()
    {
        var missions = ServiceLocator<IMissions>.Instance;
        var isAchieved = missions?.IsExistAchievedMission(isObjective: false) is true;
        var state = isAchieved
            ? NotificationType.Achieved
            : missions?.IsExistNewMission is true ? NotificationType.New : NotificationType.Normal;
        UpdateNotificationObject(state);
        if (!isAchieved)
            ReturnMissionIcon();
        else if (missionIcon is null && GameUI.IsValid)
            OpenMissionCompleteIcon();
    }

    void UpdateNotificationObject(NotificationType state)
    {
        foreach (var shown in notificationObjectParams)
            shown.Object.SetActiveCheck(shown.Type == state);
    }

    void OpenMissionCompleteIcon()
    {
        missionIcon = (UIMissionCompleteIconForObject)GameUI.I.WorldSpaceUI.Open(
            WorldSpaceUIType.MissionCompleteIconForObject, new UIMissionCompleteIconForObject.Param(this, UIOpen.OpenMission));
        missionIcon.AddReturnedAction(() => missionIcon = null);
    }

    void ReturnMissionIcon() => missionIcon?.Close();

    public override void OnChangeHideMode(bool isHideMode)
    {
        foreach (var renderer in Renderers)
            renderer.Enabled = !isHideMode;
    }

    public override void OnChangeFloorMode(bool isFloorMode) => UpdateReach();
}
