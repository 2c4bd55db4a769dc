using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>What has been done in this area, the latest first, page by page.</summary>
public sealed class UIMissionHistoryDialog : AppStackableUIBase<AppUIStackerDefaultParam>
{
    public const string AssetPath = "UI/Mission/UI_Mission_History";
    const int Cells = 10;

    public int amountPerPage = 20;
    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public ScrollView scrollView = null!;
    public UIMissionListItem rowTemplate = null!;
    public UIPaging paging = null!;
    public Label titleText = null!;
    public SceneObject emptyObj = null!;

    readonly List<UIMissionListItem.Param> dataList = [];
    int currentPage = 1;

    public int GetMaxPageFromDataList => Math.Max(1, (dataList.Count + amountPerPage - 1) / amountPerPage);

    public IEnumerable<UIMissionListItem.Param> DataListOnCurrentPage
        => dataList.Skip((currentPage - 1) * amountPerPage).Take(amountPerPage);

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(AppUIStackerDefaultParam? param)
    {
        window.Setup(null, () => OnEscape(null));
        var area = FieldManager.Here?.AreaId;
        var received = ServerDataManager.I.UserMission.GetAllByList().Where(
            mission => mission is { Category: MissionCategory.Fixed, Status: UserMissionStatus.Received }
                && mission.AreaId == area).ToList();
        dataList.AddRange(new SortUserData().Sort(received, new SortUserData.Param(SortUserData.Type.Get, IsAscending: false))
            .Select(static mission => new UIMissionListItem.Param(UIMissionList.GroupType.History, mission)));
        if (dataList.Count > 0)
            (dataList[0].IsFirstItem, dataList[^1].IsLastItem) = (true, true);
        scrollView.Build(DataListOnCurrentPage, rowTemplate.Owner, Cells);
        emptyObj.SetActive(dataList.Count == 0);
        paging.Setup(currentPage, GetMaxPageFromDataList, OnChangePage);
        titleText.Text = Text(TextIdMissionUI.MissionTitleHistory);
        return null;
    }

    public void OnChangePage(int page)
    {
        currentPage = page;
        scrollView.Rebuild(DataListOnCurrentPage);
    }
}
