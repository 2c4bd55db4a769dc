/*
 * Lets the player pick a profile icon from the ids that the server lists. OnOpen starts LoadIcons
 * without waiting for it, and RefreshList turns the ids into rows for the scroll view. Each
 * UIEditProfileIconItem passes its click to OnClickListItem and asks this dialog whether its icon
 * is selected or in use, so the selection is kept in one place, selectedItemId. OnApply sends the
 * selection to the server, hands the icon to the callback and closes.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The player chooses a picture among those that are there.</summary>
public sealed class UIEditProfileIcon : AppStackableUIBase<UIEditProfileIcon.Param>
{
    public const string AssetPath = "UI/Profile/Profile_IconSet_Dialog";
    const int ListPool = 28, Nothing = -1;

    public sealed class Param : AppUIStackerDefaultParam
    {
        public Action<ProfileIcon?>? onChangeProfileIcon;

        /// <summary>The one in use.</summary>
        public ProfileIcon? userSettingIcon;
    }

    public UIWindow window = null!;
    public UITransitionBase transition = null!;
    public Button applyButton = null!;
    public SceneObject sortAscending = null!;
    public SceneObject sortDescending = null!;
    public ScrollView scrollView = null!;
    public Template listItem = null!;
    public bool isSortAscending;

    /// <summary>
    /// Starts as an empty Param, so that IsInUse and OnApply also work when the dialog is opened
    /// with null.
    /// </summary>
    Param param = new();
    int[] profileIconIds = [];
    int selectedItemId = Nothing;

    static INetworkManager Network => ServiceLocator<INetworkManager>.Instance;

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        window.Setup(() => OnApply().Forget(), () => OnEscape(null));
        applyButton.Interactable = false;
        ShowOrder();
        LoadIcons().Forget();
        return null;
    }

    async Task LoadIcons()
    {
        profileIconIds = (await Network.RequestAwaitable(new UserProfileIconListApi(), isSheild: true)).ProfileIconIds ?? [];
        // The dialog may have been closed while the request ran. An empty answer builds no list.
        if (this.IsAlive() && profileIconIds.Length > 0)
            RefreshList();
    }

    void RefreshList()
    {
        var ids = isSortAscending ? profileIconIds.OrderDescending() : profileIconIds.Order();
        // OfType drops the nulls, so an id without an entry in ProfileIcon gets no row.
        var rows = ids.Select(static id => ServerDataManager.I.ProfileIcon.Get(id))
            .OfType<ProfileIcon>().Select(icon => new UIEditProfileIconItem.Data(icon, this));
        // The view is built with its pool the first time; later calls, such as after a change of
        // order, only exchange the rows.
        if (scrollView.IsInitialized)
            scrollView.Rebuild(rows);
        else
            scrollView.Build(rows, listItem.Root, ListPool);
    }

    public void OnClickedSortOrder()
    {
        isSortAscending = !isSortAscending;
        RefreshList();
        ShowOrder();
    }

    void ShowOrder()
    {
        sortAscending.SetActive(isSortAscending);
        sortDescending.SetActive(!isSortAscending);
    }

    public bool IsSelectedItem(ProfileIcon icon) => icon.ProfileIconId == selectedItemId;
    public bool IsInUse(ProfileIcon icon) => icon.ProfileIconId == param.userSettingIcon?.ProfileIconId;

    public void OnClickListItem(ProfileIcon icon)
    {
        // A second tap takes the choice back: with 7 selected, tapping 7 gives Nothing and turns
        // the apply button off, while tapping 9 selects 9.
        selectedItemId = IsSelectedItem(icon) ? Nothing : icon.ProfileIconId;
        applyButton.Interactable = selectedItemId != Nothing;
        // Updates the cells that are there now; a cell given other data later sets its frame in
        // UpdateData.
        foreach (var cell in scrollView.Owner.FindAll<UIEditProfileIconItem>())
            cell.ShowSelection();
    }

    async Task OnApply()
    {
        if (selectedItemId == Nothing)
            return;
        // The callback and the closing wait for the server. If the request throws, neither happens
        // and the selection stays.
        await Network.RequestAwaitable(new UserChangeProfileIconApi { Param = { ProfileIconId = selectedItemId } }, isSheild: true);
        param.onChangeProfileIcon?.Invoke(ServerDataManager.I.ProfileIcon.Get(selectedItemId));
        OnEscape(null);
    }
}

/// <summary>
/// One cell of the icon list. It keeps no selection of its own but asks the dialog in its Data, so
/// a cell reused for another icon shows that icon's state.
/// </summary>
public sealed class UIEditProfileIconItem : ScrollViewItemBase<UIEditProfileIconItem.Data>
{
    public sealed record Data(ProfileIcon ProfileIcon, UIEditProfileIcon Parent);

    public UIProfileIcon icon = null!;
    public SceneObject selectFrame = null!;

    /// <summary>Lies over the one in use.</summary>
    public SceneObject unselectable = null!;

    public Button iconButton = null!;

    Data? data;

    public override bool UpdateData(Data? data)
    {
        // Stored before the null check, so that an emptied cell forgets its former icon and
        // OnClick does nothing.
        this.data = data;
        if (data is null)
            return false;
        // The button stays off until ChangeIcon calls back, so an icon cannot be chosen through it
        // before then.
        iconButton.Interactable = false;
        icon.ChangeIcon(data.ProfileIcon, () => iconButton.Interactable = true);
        unselectable.SetActive(data.Parent.IsInUse(data.ProfileIcon));
        ShowSelection();
        return false;
    }

    public void ShowSelection() => selectFrame.SetActive(data is not null && data.Parent.IsSelectedItem(data.ProfileIcon));

    public void OnClick() => data?.Parent.OnClickListItem(data.ProfileIcon);
}
