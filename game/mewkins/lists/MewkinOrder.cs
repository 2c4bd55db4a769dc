using Multilingual;
using Vorneth.CanvasUIExtension;
using SortFilterInfo = Mewkin2.UISortFilterDialog_Old.SortFilterInfo;

namespace Mewkin2;

/// <summary>Which Mewkins a list shows, and in which order, as its button tells it: all of them, the latest friends first, until the player wants it otherwise.</summary>
sealed class MewkinOrder : IDisposable
{
    static readonly Category[] texts = [Category.SortFilter];

    readonly SortUserData sorter = new();
    readonly FilterUserData filter = new();
    FilterUserData.Type rank;

    public SortFilterInfo Info { get; private set; }
    public bool IsAscending { get; private set; }

    /// <param name="button">Changes both.</param>
    /// <param name="stacker">Where the choice opens.</param>
    /// <param name="onChanged">The list is to be put in order again.</param>
    /// <param name="info">What to begin with; none for the usual order.</param>
    /// <param name="isAscending">The same for the direction.</param>
    public async Task Setup(UISortButtonOld button, UIStacker stacker, Action onChanged, SortFilterInfo? info = null, bool isAscending = false)
    {
        await TextHolder.I.LoadAwaitable(texts);
        var (sorts, ranks) = UISortFilterDialog_Old.GetSortFilterTemplete(UISortFilterDialog_Old.ViewType.Chara);
        (Info, IsAscending) = (info ?? sorts[0], isAscending);
        var param = new UISortFilterDialog_Old.Param { enableFader = true, SortInfos = [.. sorts], FilterInfos = [.. ranks], SortSelectedInfo = Info, FilterSelectedInfo = ranks[0] };
        param.OnClose = (chosen, wanted) =>
        {
            rank = wanted.FilterType;
            Change(chosen, IsAscending);
        };
        button.Setup(stacker, param, ascending => Change(Info, ascending), isAscending);

        void Change(SortFilterInfo chosen, bool ascending)
        {
            (Info, IsAscending) = (chosen, ascending);
            onChanged();
        }
    }

    public List<IMewkinData> Sort(IEnumerable<IMewkinData> mewkins) => filter.Filter(sorter.Sort(mewkins.ToList(), Info.SortType, Info.SubType, IsAscending), rank);

    public void Dispose() => TextHolder.I.Unload(texts);
}
