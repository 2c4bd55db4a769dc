using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All who live on this island stand side by side. A tap leads to one's dressing room, and a long one to all about it; in farewell mode it marks those who are to go.</summary>
public sealed class UIMewkinManekinList : AppStackableUIBase<UIMewkinManekinList.Param>
{
    public const string AssetPath = "UI/WorkerList/MewkinMenu/MewkinMenu";
    const string NormalTitle = "みゅーきん一覧", FarewellModeTitle = "まとめておわかれ";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>The menu opens again when the player goes back.</summary>
        public bool IsFromMenu;
    }

    public enum Mode
    {
        Normal = 0,
        Farewell = 1,
    }

    public UIHeaderFooter headerFooter = null!;
    public UITransitionBase transition = null!;
    public UIMewkinManekinGrid grid = null!;

    /// <summary>Begins to say farewell.</summary>
    public Button farewellModeButton = null!;

    /// <summary>Leads to everything that they can wear.</summary>
    public Button clothesButton = null!;

    /// <summary>Leads to the same Mewkins in small pictures, which can be put in order.</summary>
    public Button listButton = null!;

    /// <summary>Says it to all who are marked.</summary>
    public Button farewellButton = null!;

    /// <summary>Hidden while another scene covers the list.</summary>
    public SceneObject bg = null!;

    readonly HiddenHud hud = new();
    Mode currentMode;

    /// <summary>Told true when another scene covers the list, and false when it is back.</summary>
    public Action<bool>? OnPauseOrResume { get; private set; }

    public string Title => currentMode == Mode.Farewell ? FarewellModeTitle : NormalTitle;
    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        OnPauseOrResume = isPaused => bg.OrNull()?.SetActive(!isPaused);
        hud.Hide();
        headerFooter.Show();
        return null;
    }

    /// <summary>Whoever was in the dressing room may look different.</summary>
    public override IEnumerator? OnShow()
    {
        ChangeMode(currentMode);
        return null;
    }

    IEnumerable<IMewkinData> Marked => grid.DataList.Where(static row => row.isSelected).Select(static row => row.mewkinData);

    public void OnClickClothes() => UIOpen.OpenMewkinClothesList();
    public void OnClickList() => Stacker!.Push<UIMewkinList>(UIMewkinList.AssetPath, new AppUIStackerDefaultParam());
    public void OnFarewellMode() => ChangeMode(Mode.Farewell);

    /// <summary>Marks last as long as the mode: the player may have looked at somebody more closely.</summary>
    void ChangeMode(Mode mode)
    {
        var marked = mode == currentMode ? Marked.Select(static mewkin => mewkin.UniqueCharaId).ToHashSet() : [];
        currentMode = mode;
        headerFooter.ChangeTitleImmidiate(Title);
        grid.Show(UIMewkinManekinGrid.GetAreaMewkins(), OnClickListItem, GrayOutCheck, OnLongTapListItem);
        farewellModeButton.Owner.SetActive(mode == Mode.Normal);
        clothesButton.Owner.SetActive(mode == Mode.Normal);
        listButton.Owner.SetActive(mode == Mode.Normal);
        farewellButton.Owner.SetActive(mode == Mode.Farewell);
        foreach (var row in grid.DataList)
            row.isSelected = !row.isGrayOut && marked.Contains(row.mewkinData.UniqueCharaId);
        ShowMarks();
    }

    void ShowMarks()
    {
        farewellButton.Interactable = Marked.Any();
        grid.Refresh();
    }

    bool GrayOutCheck(IMewkinData mewkin)
        => currentMode == Mode.Farewell && (mewkin is UserChara { IsLock: true } || ServiceLocator<ICharaManager>.Instance?.IsAtWork(mewkin) == true);

    void OnClickListItem(UIMewkinListItemBase.Data row)
    {
        if (currentMode == Mode.Normal)
            UIOpen.OpenMewkinDetail(new UIMewkinDetail.Param { mewkinData = row.mewkinData });
        else if (!row.isGrayOut)
        {
            row.isSelected = !row.isSelected;
            ShowMarks();
        }
    }

    void OnLongTapListItem(UIMewkinListItemBase.Data row) => UIOtherMewkinDetail.Open(Stacker!, row.mewkinData, [.. grid.DataList.Select(static other => other.mewkinData)]);

    public void OnClickFarewell()
        => ServiceLocator<ICharaManager>.Instance.CreateDeleteCharasConfirmationDialog([.. Marked], OpenDialog, () =>
        {
            if (this.IsAlive())
                ChangeMode(Mode.Normal);
        });

    /// <summary>Out of farewell mode first.</summary>
    public override void OnEscape(Action? onComplete)
    {
        if (currentMode == Mode.Normal)
        {
            base.OnEscape(onComplete);
            return;
        }
        PlayCancelSE();
        ChangeMode(Mode.Normal);
        onComplete?.Invoke();
    }

    public override IEnumerator? OnClose()
    {
        hud.Restore(isImmediate: false);
        return null;
    }
}
