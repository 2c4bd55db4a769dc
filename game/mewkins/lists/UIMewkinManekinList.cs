using System.Collections;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>All who live on this island stand side by side.</summary>
public sealed class UIMewkinManekinList : AppStackableUIBase<UIMewkinManekinList.Param>
{
    public const string AssetPath = "UI/WorkerList/MewkinMenu/MewkinMenu";

    public sealed class Param : AppUIStackerDefaultParam
    {
        public bool IsFromMenu;
    }

    public UIHeaderFooter headerFooter = null!;
    public UITransitionBase transition = null!;
    public UIMewkinManekinList_MewkinShelf mewkinShelf = null!;

    /// <summary>The way to the clothes bears it as long as some of them are new.</summary>
    public SceneObject clothesBadge = null!;

    /// <summary>Hidden while another scene covers the list.</summary>
    public SceneObject bg = null!;

    readonly HiddenHud hud = new();

    /// <summary>Told true when another scene covers the list, and false when it is back.</summary>
    public Action<bool>? OnPauseOrResume { get; private set; }

    public override UITransitionBase? GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        OnPauseOrResume = isPaused => bg.OrNull()?.SetActive(!isPaused);
        hud.Hide();
        headerFooter.Show();
        return null;
    }

    public override IEnumerator? OnShow()
    {
        mewkinShelf.UpdateList();
        clothesBadge.SetActive(ServerDataManager.I.UserCharaModel.NeedNoticeBadge());
        return null;
    }

    /// <summary>To everything that they can wear.</summary>
    public void OnClickClothes() => UIOpen.OpenMewkinClothesList();

    /// <summary>To the same Mewkins in small pictures, which can be put in order.</summary>
    public void OnClickList() => Stacker!.Push<UIMewkinList>(UIMewkinList.AssetPath, new AppUIStackerDefaultParam());

    public override void OnEscape(Action? onComplete)
    {
        if (!mewkinShelf.EndFarewellMode())
        {
            base.OnEscape(onComplete);
            return;
        }
        PlayCancelSE();
        onComplete?.Invoke();
    }

    public override IEnumerator? OnClose()
    {
        hud.Restore(isImmediate: false);
        return null;
    }
}
