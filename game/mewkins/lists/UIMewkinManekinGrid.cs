using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A grid of the player's Mewkins, the latest friends first. The screen around it says what a tap means.</summary>
public sealed class UIMewkinManekinGrid : Component
{
    const int DefaultListPool = 24;

    public ScrollView m_ScrollView = null!;
    public Template listCell = null!;
    public Label countText = null!;
    public SceneObject emptyBg = null!;

    public List<UIMewkinListItemBase.Data> DataList { get; } = [];

    /// <summary>Everybody who lives here.</summary>
    public static List<IMewkinData> GetAreaMewkins()
        => new SortUserData()
            .Sort(ServerDataManager.I.UserChara.GetAllCurrentArea().ToList<IMewkinData>(), SortUserData.Type.Get, -1, isAscending: false);

    /// <param name="mewkins">In this order.</param>
    /// <param name="onClick">Told whose cell was tapped, whether or not it can be chosen.</param>
    /// <param name="grayOutCheck">Who can't be chosen.</param>
    /// <param name="onLongTap">Told whose cell was held.</param>
    /// <param name="isScrollPositionHold">The player goes on where the list stood; otherwise it begins anew.</param>
    public void Show(
        IEnumerable<IMewkinData> mewkins, Action<UIMewkinListItemBase.Data> onClick, Predicate<IMewkinData>? grayOutCheck = null,
        Action<UIMewkinListItemBase.Data>? onLongTap = null, bool isScrollPositionHold = true)
    {
        ReloadDataList(mewkins.Select(mewkin => new UIMewkinListItemBase.Data(mewkin, onClick)
        {
            isGrayOut = grayOutCheck?.Invoke(mewkin) == true,
            onLongTap = onLongTap,
        }));
        emptyBg.SetActive(DataList.Count == 0);
        countText.Text = DataList.Count.ToString();
        m_ScrollView.Build(
            DataList, listCell.Root, Math.Min(DefaultListPool, Math.Max(1, DataList.Count)),
            isScrollPositionHold ? null : ScrollView.DefaultScrollPosition);
    }

    void ReloadDataList(IEnumerable<UIMewkinListItemBase.Data> rows)
    {
        DataList.Clear();
        DataList.AddRange(rows);
    }

    /// <summary>Rows were changed.</summary>
    public void Refresh()
    {
        foreach (var cell in m_ScrollView.Owner.FindAll<UIMewkinListItemBase>())
            cell.Refresh();
    }

    public void CheckGrayOut(Predicate<IMewkinData>? grayOutCheck)
    {
        foreach (var row in DataList)
            (row.isGrayOut, row.isSelected) = (grayOutCheck?.Invoke(row.mewkinData) == true, false);
        Refresh();
    }
}
