using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The order of a list of Mewkins, as its button tells it: the latest friends first, until the player wants another one.</summary>
sealed class MewkinOrder : IDisposable
{
    static readonly Category[] texts = [Category.SortFilter];

    readonly SortUserData sorter = new();

    public UISortDialog.SortInfo Info { get; private set; }
    public bool IsAscending { get; private set; }

    /// <param name="button">Changes the order.</param>
    /// <param name="stacker">Where the choice opens.</param>
    /// <param name="onChanged">The list is to be put in order again.</param>
    /// <param name="info">What to begin with; none for the usual order.</param>
    /// <param name="isAscending">The same for the direction.</param>
    public async Task Setup(UISortButtonOld button, UIStacker stacker, Action onChanged, UISortDialog.SortInfo? info = null, bool isAscending = false)
    {
        await TextHolder.I.LoadAwaitable(texts);
        var infos = UISortDialog.GetSortTemplete(UISortDialog.ViewType.Chara);
        (Info, IsAscending) = (info ?? infos[0], isAscending);
        var param = new UISortDialog.Param { enableFader = true, SortInfos = [.. infos], SelectedInfo = Info };
        param.OnClose = chosen => Change(chosen, IsAscending);
        button.Setup(stacker, param, ascending => Change(Info, ascending), isAscending);

        void Change(UISortDialog.SortInfo chosen, bool ascending)
        {
            (Info, IsAscending) = (chosen, ascending);
            onChanged();
        }
    }

    public List<IMewkinData> Sort(IEnumerable<IMewkinData> mewkins) => sorter.Sort(mewkins.ToList(), Info.Type, Info.SubType, IsAscending);

    public void Dispose() => TextHolder.I.Unload(texts);
}
