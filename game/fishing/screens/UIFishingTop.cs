using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>The screen of the fishing bridge: the player takes a lure from the tray and drops it beside whoever sits there.</summary>
public sealed partial class UIFishingTop : UITrayScreen
{
    public const string AssetPath = "UI/Assign/Fishing/FishingTop";
    const string PalletInfoTypeKeyFormat = "PalletInfoType_Fishing_{0}", LureDetailDialogStateKey = "FishingTop_LureDetailDialogState";
    const float Margin = 24f;

    /// <summary>Tells what each lure brings, and the button that brings it back.</summary>
    public UILureDetailDialog uiLureDetailDialog = null!;
    public UITransitionBase lureDetailDialogShowBtnTransition = null!;

    /// <summary>Holds the lures, beside the spot that they are for.</summary>
    public RectTransform palletRoot = null!;

    /// <summary>From the spot to the top of the lures, as the camera sees it.</summary>
    public Vector3 palletOffset = new(0f, -1.1f, 0f);

    /// <summary>How far above the middle the spot lies in windows wider than high, where the lures would cover those further out.</summary>
    public float wideRise = 1.1f;

    bool isShowLureDetailDialog = true, isShowLureDetailDialogOrButton;

    FishingControl fishingControl => (FishingControl)target;
    protected override string CreatePalletInfoTypeKey() => string.Format(PalletInfoTypeKeyFormat, Facility.FacilityId);
    protected override int CardCount => ServerDataManager.I.Lure.GetKnown().Count;
    protected override void SetupPallet(UIProductionPallet pallet) => pallet.Setup(fishingControl, this, TellShortage);
    protected override void UpdateWarning() => uiWarningInfo.Setup(new UIAssignWarningInfo.Param());
    protected override void ReleaseIdle() => fishingControl.ReleaseIdle();

    /// <summary>From the spot towards the bridge, so that those on its other side are in view, too.</summary>
    public override Vector2 BaseOffset => new(
        Vector3.Dot(
            fishingControl.GetSelectCellPosition() - fishingControl.CachedTransform.Position,
            CameraManager.I.Control.CachedTransform.Right) < 0f
            ? -baseOffset.X
            : baseOffset.X,
        Display.IsWide ? -wideRise : baseOffset.Y);

    protected override UIProductionPallet.InfoType[] InfoTypes
        =>
        [
            UIProductionPallet.InfoType.None, UIProductionPallet.InfoType.Name, UIProductionPallet.InfoType.UseTime,
            UIProductionPallet.InfoType.Fish,
        ];

    protected override IEnumerator? OnOpenImpl()
    {
        base.OnOpenImpl();
        LoadLureDetailDialogState();
        fishingControl.CollectCreationAll();
        InitLevelUpState();
        return null;
    }

    /// <summary>One is enough: each fishes alone.</summary>
    protected override bool HasWorkers()
    {
        var free = fishingControl.Spots.Where(static spot => spot is { Owner.Active: true, IsWaiting: true }).ToArray();
        if (free.Length == 0 || Array.Exists(free, static spot => spot.IsAssigned))
            return true;
        OpenAlertDialog(
            IsWorkingEnableByAssignMewkin(1) ? UIAssignAlertDialog.Type.MewkinAssign : UIAssignAlertDialog.Type.MewkinNeed,
            ResetPallet);
        return false;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!target.IsAlive() || uiProductionPallet is null || !CameraManager.IsValid)
            return;
        // Nobody is to sit behind them.
        var (spots, place) = (fishingControl.Spots, ToScreen(fishingControl.GetSelectCellPosition()));
        for (var i = 0; i < spots.Count; i++)
            if (spots[i].Owner.Active)
                place.Y = Math.Min(place.Y, ToScreen(spots[i].Transform.Position).Y);
        palletRoot.Position = GameUI.I.Canvas.ScreenToWorldPosition(place);
        KeepInView(uiProductionPallet.Owner.RectTransform.Rect.Size);
    }

    Vector2 ToScreen(Vector3 spot)
        => CameraManager.I.Main.OnScreen(spot + Vector3.Transform(palletOffset, CameraManager.I.Control.CachedTransform.Rotation));

    void KeepInView(Vector2 size)
    {
        var view = ((RectTransform)palletRoot.Parent!).Rect.Size / 2f - new Vector2(Margin);
        var (x, y) = (palletRoot.AnchoredPosition.X, palletRoot.AnchoredPosition.Y);
        palletRoot.AnchoredPosition = new Vector2(
            Math.Max(size.X / 2f - view.X, Math.Min(x, view.X - size.X / 2f)), Math.Max(size.Y - view.Y, Math.Min(y, view.Y)));
    }

    public override void OpenPallet()
    {
        base.OpenPallet();
        ShowLureDetailDialogOrButton();
    }

    public override void ClosePallet()
    {
        base.ClosePallet();
        HideLureDetailDialogOrButton();
    }

    /// <summary>Ships bring lures. Whoever doesn't want to go there goes back to the island.</summary>
    public override void TellShortage(Recipe recipe)
    {
        var isLeaving = false;
        OpenAlertDialog(UIItemLackDialog.Type.Normal, recipe.MaterialIds[0], isMadeHere: false, onClickMove: way =>
        {
            isLeaving = true;
            way.NeedCount = recipe.RecipeMaterial![0].UseCount;
            LeaveFor(way).Forget();
        }, onClose: () =>
        {
            if (!isLeaving)
                OnEscape(null);
        });
    }

    async Task LeaveFor(UIItemLackDialog.TransitionParam way)
    {
        using var quiet = GameManager.KeepPopupsOff();
        way.ReturnTransitionParam = new UIItemCollecting.ReturnTransitionParam(
            UIItemCollecting.ReturnTransitionParam.TransitionType.Wasteland, target);
        using (CommonUI.KeepTouchesOff())
        {
            await Wait.For(Close);
        }
        UIOpen.OpenUIFromLackDialog(way);
    }

    void ShowLureDetailDialogOrButton()
    {
        if (isShowLureDetailDialogOrButton)
            return;
        isShowLureDetailDialogOrButton = true;
        if (isShowLureDetailDialog)
            uiLureDetailDialog.Show();
        else
            lureDetailDialogShowBtnTransition.Show();
    }

    void HideLureDetailDialogOrButton()
    {
        if (!isShowLureDetailDialogOrButton)
            return;
        isShowLureDetailDialogOrButton = false;
        if (isShowLureDetailDialog)
            uiLureDetailDialog.Hide();
        else
            lureDetailDialogShowBtnTransition.Hide();
    }

    /// <summary>Who never decided about it sees it.</summary>
    void LoadLureDetailDialogState()
        => isShowLureDetailDialog = !SaveData.HasData(LureDetailDialogStateKey) || SaveData.LoadFlag(LureDetailDialogStateKey);
    void SaveLureDetailDialogState() => SaveData.Save(LureDetailDialogStateKey, isShowLureDetailDialog);

    public void OnClickLureDetailDialogHideButton() => Switch(isShown: false);
    public void OnClickLureDetailDialogShowButton() => Switch(isShown: true);

    void Switch(bool isShown)
    {
        HideLureDetailDialogOrButton();
        isShowLureDetailDialog = isShown;
        SaveLureDetailDialogState();
        ShowLureDetailDialogOrButton();
    }
}
