using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>
/// A tap on a Mewkin leads to its dressing room, and a long one to all about
/// it; in farewell mode it marks those who are to go.
/// </summary>
public sealed class UIMewkinManekinList_MewkinShelf : Component
{
    const string NormalTitle = "みゅーきん一覧", FarewellModeTitle = "まとめておわかれ";

    public enum Mode
    {
        Normal = 0,
        Farewell = 1,
    }

    /// <summary>The screen around it, whose title tells the mode.</summary>
    public UIMewkinManekinList owner = null!;

    public UIMewkinManekinGrid grid = null!;

    /// <summary>Begins to say farewell.</summary>
    public Button farewellModeButton = null!;

    /// <summary>Says it to all who are marked.</summary>
    public Button farewellButton = null!;

    /// <summary>The ways to other screens.</summary>
    public SceneObject[] ways = [];

    Mode currentMode;

    public string Title => currentMode == Mode.Farewell ? FarewellModeTitle : NormalTitle;

    IEnumerable<IMewkinData> selectMewkinDatas => grid.DataList.Where(static row => row.isSelected).Select(static row => row.mewkinData);

    /// <summary>Whoever was in the dressing room may look different.</summary>
    public void UpdateList() => ChangeMode(currentMode);

    public void OnFarewellMode() => ChangeMode(Mode.Farewell);
    void OnNormalMode() => ChangeMode(Mode.Normal);

    /// <returns>False when the player was in no mode that could end.</returns>
    public bool EndFarewellMode()
    {
        if (currentMode == Mode.Normal)
            return false;
        OnNormalMode();
        return true;
    }

    /// <summary>Marks last as long as the mode: the player may have looked at somebody more closely.</summary>
    void ChangeMode(Mode mode)
    {
        var marked = mode == currentMode ? selectMewkinDatas.Select(static mewkin => mewkin.UniqueCharaId).ToHashSet() : [];
        currentMode = mode;
        owner.headerFooter.ChangeTitleImmidiate(Title);
        grid.Show(UIMewkinManekinGrid.GetAreaMewkins(), OnClickListItem, GrayOutCheck, OnLongTapListItem);
        farewellModeButton.Owner.SetActive(mode == Mode.Normal);
        foreach (var way in ways)
            way.SetActive(mode == Mode.Normal);
        farewellButton.Owner.SetActive(mode == Mode.Farewell);
        foreach (var row in grid.DataList)
            row.isSelected = !row.isGrayOut && marked.Contains(row.mewkinData.UniqueCharaId);
        ShowMarks();
    }

    void ShowMarks()
    {
        farewellButton.Interactable = selectMewkinDatas.Any();
        grid.Refresh();
    }

    bool GrayOutCheck(IMewkinData mewkin)
        => currentMode == Mode.Farewell
            && (mewkin is UserChara { IsLock: true } || ServiceLocator<ICharaManager>.Instance?.IsAtWork(mewkin) == true);

    void OnClickListItem(UIMewkinListItemBase.Data row)
    {
        if (currentMode == Mode.Normal)
            OnSelectMewkin(row);
        else if (!row.isGrayOut)
            OnSelectFarewellMewkin(row);
    }

    static void OnSelectMewkin(UIMewkinListItemBase.Data row)
        => UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = row.mewkinData });

    void OnSelectFarewellMewkin(UIMewkinListItemBase.Data row)
    {
        row.isSelected = !row.isSelected;
        ShowMarks();
    }

    void OnLongTapListItem(UIMewkinListItemBase.Data row)
        => UIOtherMewkinDetail.Open(owner.Stacker!, row.mewkinData, [.. grid.DataList.Select(static other => other.mewkinData)]);

    public void OnClickFarewell()
        => ServiceLocator<ICharaManager>.Instance.CreateDeleteCharasConfirmationDialog([.. selectMewkinDatas], owner.OpenDialog, () =>
        {
            if (this.IsAlive())
                OnNormalMode();
        });
}
