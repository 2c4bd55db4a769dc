/*
 * Fills the dialog with the island's name, its islanders and the island that comes before it, and
 * hands the films to the other half of the class. OnOpen stores param first, because the helpers
 * read it from the field, and only lays out the film pages. OnShow starts the current film; OnHide
 * and OnClose stop it and cancel a pending start.
 */
using System.Collections;
using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Introduces an island that isn't open to the player yet: what comes first, who lives there, and films of it.</summary>
public sealed partial class UIMapViewPurchaseConfirmDialog : AppStackableUIBase<UIMapViewPurchaseConfirmDialog.Param>
{
    public const string AssetPath = "UI/MapView/MapView_PurchaseConfirmDialog";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public int AreaId, PrevAreaId;
        public string ButtonText = "";
        public Sprite[] MewkinSprites = [];
        public AreaMovie[] MovieData = [];

        public Param() => isForegroundTopUI = true;
    }

    public UITransitionBase transition = null!;
    public Label titleText = null!;
    public SceneObject prevAreaRoot = null!;
    public Label prevAreaDiscriptionText = null!;
    public Image prevAreaIcon = null!;
    public Image[] mewkinImages = [];

    Param param = new();

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        this.param = param ?? this.param;
        titleText.Text = ServerDataManager.I.Area.Get(this.param.AreaId)?.Name ?? "";
        // Pairs end with the shorter list, so surplus images keep the picture they have.
        // ShowIslanders may replace these sprites later.
        foreach (var (image, sprite) in mewkinImages.Zip(this.param.MewkinSprites))
            image.Sprite = sprite;
        ShowIslanders();
        var previous = ServerDataManager.I.Area.Get(this.param.PrevAreaId);
        prevAreaRoot.SetActive(previous is not null);
        // Opening waits here for the icon and text of the previous island; the film pages are laid
        // out afterwards.
        if (previous is not null)
            yield return TaskSteps.Run(() => ShowPrevious(previous));
        OpenFilms();
    }

    /// <summary>Those who live there, as soon as there are pictures of them.</summary>
    void ShowIslanders()
    {
        foreach (var (image, islander) in mewkinImages.Zip(ServerDataManager.I.Chara.GetAll().Where(chara => chara.AreaId == param.AreaId)))
            ServiceLocator<ICharaManager>.Instance?.IconCache.Get(islander, picture =>
            {
                // The picture may arrive after the dialog has been destroyed.
                if (image.IsAlive())
                    image.Sprite = picture;
            });
    }

    async Task ShowPrevious(Area previous)
    {
        prevAreaIcon.Sprite = await previous.LoadIconAsync();
        // If the text is missing, the bare "{0}" leaves just the island's name.
        prevAreaDiscriptionText.Text = string.Format(
            TextHolder.I.Get(TextIdGame.Dialog_PurchaseMapConfirmDialog_Discription_NotBuyable) ?? "{0}", previous.Name);
    }

    public void OnClickClose() => OnEscape(null);

    /// <summary>Whoever comes back to the dialog sees the same film again.</summary>
    public override IEnumerator? OnShow()
    {
        ShowFilm();
        return null;
    }

    public override IEnumerator? OnHide()
    {
        StopFilms();
        return null;
    }

    public override IEnumerator? OnClose()
    {
        // Also cancels the wait for a film still loading, so it can't start in a closed dialog.
        StopFilms();
        return null;
    }
}
