/*
 * Turns a mission's state into what the player sees of it. SetMissionData only stores what a part
 * needs, and UpdateData then applies it to objects, labels or images, so new data shows only after
 * both have run in that order. Some parts switch objects on and off, while those built on
 * MissionLookPart share one choice between looks and differ only in what they put on the image.
 */
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

// Parts whose look tells how far a mission is.

public sealed class UIMissionContentPartBackground : UIMissionContentPartsBase
{
    public SceneObject m_normalBGObj = null!, m_achievementBGObj = null!;

    UserMissionStatus status;
    bool m_isClearDataCast;

    public override void SetMissionData(UserMission mission, bool isClearDataCast)
        => (status, m_isClearDataCast) = (mission.Status, isClearDataCast);

    public override void UpdateData()
    {
        // The flag wins over the status: with it even a running mission gets the achieved
        // background. Without it a received one goes back to the normal background.
        var isAchieved = m_isClearDataCast || status == UserMissionStatus.Achieved;
        m_normalBGObj.SetActive(!isAchieved);
        m_achievementBGObj.SetActive(isAchieved);
    }
}

/// <summary>Some things show while the mission runs, others once it doesn't.</summary>
public sealed class UIMissionContentPartOnStatus : UIMissionContentPartsBase
{
    public SceneObject[] completeElements = [], progressElements = [];

    UserMissionStatus status;

    /// <summary>
    /// The flag lifts only a running mission to achieved; one already received stays received.
    /// </summary>
    public override void SetMissionData(UserMission mission, bool isClearDataCast)
        => status = isClearDataCast && mission.Status == UserMissionStatus.InProgress ? UserMissionStatus.Achieved : mission.Status;

    public override void UpdateData()
    {
        var isRunning = status == UserMissionStatus.InProgress;
        Utility.SetActiveAllSceneObject(completeElements, !isRunning);
        Utility.SetActiveAllSceneObject(progressElements, isRunning);
    }
}

public sealed class UIMissionContentPartCategory : UIMissionContentPartsBase
{
    const string Header = "てつだい";

    public Label? m_headerText;
    public SceneObject? m_eventIconObj;

    MissionCategory category;
    SceneObject? activeIcon;

    public override void SetMissionData(UserMission mission, bool isClearDataCast) => category = mission.Category;

    public override void UpdateData()
    {
        if (m_headerText is not null)
            m_headerText.Text = Header;
        if (category == MissionCategory.Event)
            activeIcon = m_eventIconObj;
        activeIcon.SetActiveCheck(true);
    }

    public void HideIcon()
    {
        activeIcon.SetActiveCheck(false);
        // Otherwise a later UpdateData for another category, which leaves this field as it is,
        // would switch the icon on again.
        activeIcon = null;
    }
}

/// <summary>The main missions look different from the others; a look for done ones can replace either.</summary>
public abstract class MissionLookPart : UIMissionContentPartsBase
{
    public Image image = null!;

    UserMission mission = new();

    /// <summary>
    /// The clear flag isn't used here, so a running mission keeps its running look even when the
    /// flag is set.
    /// </summary>
    public override void SetMissionData(UserMission mission, bool isClearDataCast) => this.mission = mission;

    /// <summary>
    /// Null for achieved or finished means no look of its own: a received Fixed mission without a
    /// finished look gets main.
    /// </summary>
    protected T Choose<T>(T main, T normal, T? achieved, T? finished)
    {
        var look = mission.Category == MissionCategory.Fixed ? main : normal;
        return mission.Status switch
        {
            UserMissionStatus.Received => finished ?? look,
            UserMissionStatus.Achieved => achieved ?? look,
            _ => look,
        };
    }
}

public sealed class UIMissionContentPartColor : MissionLookPart
{
    public Color colorMain = Color.White, colorNormal = Color.White, colorAchieved = Color.White, colorFinished = Color.White;
    public bool IsDefaultColorAchieved = true, IsDefaultColorFinished = true;

    /// <summary>
    /// T is Color? because an unconstrained T? on plain Color couldn't be null. Main and normal
    /// always hold a colour, so Value is there.
    /// </summary>
    public override void UpdateData()
        => image.Color = Choose<Color?>(
            colorMain, colorNormal, IsDefaultColorAchieved ? null : colorAchieved,
            IsDefaultColorFinished ? null : colorFinished)!.Value;
}

public sealed class UIMissionContentPartSprite : MissionLookPart
{
    public Sprite? spriteMain, spriteNormal, spriteAchieved, spriteFinished;
    public bool IsDefaultSpriteAchieved = true, IsDefaultSpriteFinished = true;

    /// <summary>
    /// Even with its default flag off, a sprite left null falls back to main or normal.
    /// </summary>
    public override void UpdateData()
        => image.Sprite = Choose(
            spriteMain, spriteNormal, IsDefaultSpriteAchieved ? null : spriteAchieved,
            IsDefaultSpriteFinished ? null : spriteFinished);
}
