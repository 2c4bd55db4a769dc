using Multilingual;
using Vorneth.CanvasUIExtension;
using SortFilterInfo = Mewkin2.UISortFilterDialog_Old.SortFilterInfo;

namespace Mewkin2;

/// <summary>
/// Which Mewkins a list shows, and in which order, as its button tells it: all of them,
/// the latest friends first, until the player wants it otherwise.
/// </summary>
sealed class MewkinOrder : IDisposable
{
    static readonly Category[] texts = [Category.SortFilter];

    readonly SortUserData sortUserData = new();
    readonly FilterUserData filterUserData = new();
    SortFilterInfo currentFilterInfo;

    public SortFilterInfo currentSortInfo { get; private set; }
    public bool isSortAscending { get; private set; }

    /// <param name="button">Changes both.</param>
    /// <param name="stacker">Where the choice opens.</param>
    /// <param name="onChanged">The list is to be put in order again.</param>
    /// <param name="info">What to begin with; none for the usual order.</param>
    /// <param name="isAscending">The same for the direction.</param>
    public async Task Setup(
        UISortButtonOld button, UIStacker stacker, Action onChanged, SortFilterInfo? info = null, bool isAscending = false)
    {
        await TextHolder.I.LoadAwaitable(texts);
        var (sortInfoList, filterInfoList) = UISortFilterDialog_Old.GetSortFilterTemplete(UISortFilterDialog_Old.ViewType.Chara);
        (currentSortInfo, isSortAscending) = (info ?? sortInfoList[0], isAscending);
        var param = new UISortFilterDialog_Old.Param
        {
            enableFader = true,
            SortInfos = [.. sortInfoList],
            FilterInfos = [.. filterInfoList],
            SortSelectedInfo = currentSortInfo,
            FilterSelectedInfo = filterInfoList[0],
        };
        param.OnClose = (chosen, wanted) =>
        {
            currentFilterInfo = wanted;
            Change(chosen, isSortAscending);
        };
        button.Setup(stacker, param, ascending => Change(currentSortInfo, ascending), isAscending);

        void Change(SortFilterInfo chosen, bool ascending)
        {
            (currentSortInfo, isSortAscending) = (chosen, ascending);
            onChanged();
        }
    }

    public List<IMewkinData> SortFilterMewkinList(IEnumerable<IMewkinData> mewkins) => filterUserData.Filter(
        sortUserData.Sort(mewkins.ToList(), currentSortInfo.SortType, currentSortInfo.SubType, isSortAscending),
        currentFilterInfo.FilterType);

    public void Dispose() => TextHolder.I.Unload(texts);
}
