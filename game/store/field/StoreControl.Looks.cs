/*
 * Switches the store between its model on the field and the one for its inside, and governs when
 * each may fade. OnOpenUI and OnCloseUI make the switch, along with the camera and the worker.
 * isUpdateVanish is the shared brake: while it is false, IsUpdateVanish is false too, and a forced
 * show or hide leaves it so until ChangeUpdateVanish(true) is called. The inside model has a fade
 * of its own, through the alpha of its materials.
 */
using Engine.Particles;
using Engine.Rendering;
using Multilingual;

namespace Mewkin2;

// From outside, and from inside.
public sealed partial class StoreControl
{
    const string DitherKeyword = "ENABLE_DITHER", MatName = "mat";

    Renderer[] uiInRoomRenderers = [];
    Tween? uiInRoomTween;
    float uiInRoomVanishAlpha = 1f;

    protected override bool IsEditable => true;
    protected override bool CanEditStart => false;
    protected override bool IsUpdateVanish => base.IsUpdateVanish && isUpdateVanish;

    void InitInRoomModel()
    {
        // Found once, with inactive objects included, since parts of the inside model may be off
        // at this time. Particles and renderers on objects named mat are kept out of the fade.
        uiInRoomRenderers = [.. uiInRoomModel.FindAll<Renderer>(inactive: true)
            .Where(static renderer => renderer.Get<ParticleSystem>() is null && renderer.Owner.Name != MatName)];
        ChangeModel(isInterior: false);
    }

    public void OnOpenUI()
    {
        isUpdateVanish = false;
        Hide(isImmediate: true);
        Playable?.OnOpenUI();
        ChangeModel(isInterior: true);
        ShowInside(true);
        ChangeWorkerMode(isInterior: true);
    }

    public void OnCloseUI()
    {
        Playable?.OnCloseUI();
        UnBlockStoreArea();
        Show(isImmediate: true);
        Customers?.ResetField();
        ChangeModel(isInterior: false);
        ShowInside(false);
        ChangeWorkerMode(isInterior: false);
    }

    void ShowInside(bool isSeen) => CameraManager.GetInstance()?.LookInto(this, isSeen);

    /// <summary>Nobody else walks through the picture.</summary>
    public void BlockStoreArea()
    {
        // The same key is used for releasing, so UnBlockStoreArea frees these points without
        // knowing the area.
        if (Playable?.AreaData?.BlockArea is { } area)
            Path?.ReservePointByBoxClider(area, Key_PathBlock);
    }

    public void UnBlockStoreArea() => Path?.ReleasePointByBoxClider(Key_PathBlock);

    void ChangeModel(bool isInterior)
    {
        fieldModel.SetActiveCheck(!isInterior);
        uiInRoomModel.SetActiveCheck(isInterior);
        ChangeUIModelAlpha(1f);
    }

    public void ChangeVisibleUIModel(bool isVisible, bool isImmediate)
    {
        var alpha = isVisible ? 1f : 0f;
        // The new fade begins at the alpha reached so far: stopped at 0.4 on the way out, it runs
        // back from 0.4 to 1 without a jump.
        uiInRoomTween?.Kill();
        if (isImmediate)
            ChangeUIModelAlpha(alpha);
        else
            uiInRoomTween = Tweens.FromTo(uiInRoomVanishAlpha, alpha, VanishDuration, ChangeUIModelAlpha).EndWith(this);
    }

    void ChangeUIModelAlpha(float alpha)
    {
        foreach (var renderer in uiInRoomRenderers)
            foreach (var material in renderer.Materials)
            {
                if (material is null)
                    continue;
                // Dithering is on only below full opacity. The colour set next keeps its red,
                // green and blue.
                material.Switch(DitherKeyword, alpha < 1f);
                if (material.Has(ShaderPropertyId._Color))
                    material.Set(ShaderPropertyId._Color, material.GetColor(ShaderPropertyId._Color) with { A = alpha });
            }
        uiInRoomVanishAlpha = alpha;
    }

    public void ChangeForceVisible(bool isVisible)
    {
        // Switched off first, or a later vanish update could undo what is forced here.
        ChangeUpdateVanish(false);
        if (isVisible)
            Show(isImmediate: true);
        else
            Hide(isImmediate: true);
    }

    public void ChangeUpdateVanish(bool isUpdate) => isUpdateVanish = isUpdate;

    protected override void OnBeginStartVanish()
    {
        base.OnBeginStartVanish();
        // While the player looks in, the worker doesn't follow the store's vanishing.
        if (!IsScreenOpen && WorkerMewkin is { IsShow: true } worker)
            worker.Hide();
    }

    protected override void OnBeginEndVanish(bool isImmediate)
    {
        base.OnBeginEndVanish(isImmediate);
        if (!IsScreenOpen && WorkerMewkin is { IsShow: false } worker)
            worker.Show();
    }

    public override void OnChangeHideMode(bool isHideMode) => SetEnableRenderer(!isHideMode);
    public override void OnChangeFloorMode(bool isFloorMode) => UpdateReach();

    /// <summary>It can't be moved; the player hears why.</summary>
    public override void StartEditMode(EditModeParam? data)
        => TellThatItStays(Category.StoreUI, static () => Text(TextIdStoreUI.Error_Move)).Forget();
}
