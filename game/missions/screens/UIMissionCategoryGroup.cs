using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All missions of one kind below its sign, for lists that show several kinds at once.</summary>
public sealed class UIMissionCategoryGroup : ScrollViewItemBase<UIMissionCategoryGroup.Param>
{
    public const string AssetPath = "UI/Mission/MissionCategoryGroup";

    /// <param name="groupType">Their kind.</param>
    /// <param name="missionList">In any order.</param>
    public sealed class Param(UIMissionList.GroupType groupType, List<UserMission> missionList)
    {
        public readonly UIMissionList.GroupType GroupType = groupType;
        public readonly List<UserMission> MissionList = missionList;
        public Action? RebuildImpl, OnClickAchieved;
        public Action<UIMissionList.GroupType>? OnUpdateData;
    }

    public Image icon = null!;
    public Sprite? spriteMain, spriteDaily, spriteEvent, spriteHistory;

    /// <summary>Below the sign; as high as its rows.</summary>
    public RectTransform listParent = null!;

    public UIMissionListItem rowTemplate = null!;
    public SceneObject emptyTemplate = null!;

    /// <summary>Between two rows.</summary>
    public float spacing = 14f;

    readonly List<SceneObject> displayMissionList = [];

    public override bool UpdateData(Param? data)
    {
        if (data is null)
            return false;
        data.OnUpdateData?.Invoke(data.GroupType);
        icon.Sprite = data.GroupType switch
        {
            UIMissionList.GroupType.Main => spriteMain,
            UIMissionList.GroupType.Daily => spriteDaily,
            UIMissionList.GroupType.Event => spriteEvent,
            UIMissionList.GroupType.History => spriteHistory,
            _ => icon.Sprite,
        };
        foreach (var row in displayMissionList)
            row.Destroy();
        displayMissionList.Clear();
        foreach (var mission in data.MissionList.OrderByDescending(static mission => mission.Status == UserMissionStatus.Achieved)
            .ThenByDescending(static mission => mission.DisplayPriority)
            .ThenBy(static mission => mission.UserMissionId, StringComparer.Ordinal))
            Add(rowTemplate.Owner).Get<UIMissionListItem>()!.UpdateData(
                new UIMissionListItem.Param(data.GroupType, mission, data.RebuildImpl, data.OnClickAchieved));
        if (displayMissionList.Count == 0)
            Add(emptyTemplate);
        return Resize();
    }

    SceneObject Add(SceneObject template)
    {
        var row = Utility.InstantiateSceneObject(template, listParent)!;
        row.SetActive(true);
        var place = row.RectTransform;
        place.AnchoredPosition = place.AnchoredPosition with { Y = -displayMissionList.Count * (place.Size.Y + spacing) };
        displayMissionList.Add(row);
        return row;
    }

    /// <returns>Whether the list has to make room.</returns>
    bool Resize()
    {
        var (own, before) = (Owner.RectTransform, Owner.RectTransform.Size.Y);
        own.SetSize(1, -listParent.AnchoredPosition.Y + displayMissionList.Count * (displayMissionList[0].RectTransform.Size.Y + spacing));
        return own.Size.Y != before;
    }
}
