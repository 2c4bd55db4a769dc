using Engine.UI;
using Mewkin2.Net;
using Vorneth.Sequences;

namespace Mewkin2;

// Who stands in the room: a double of the Mewkin, which tries everything on.
public sealed partial class UIMewkinDetail
{
    const string Path_AI = "bht/mewkindetail/stm_mk_ui_mewkindetail";

    /// <summary>The yaw with which it faces the player.</summary>
    const float Facing = 180f;

    /// <summary>Degrees for each unit of the layout that the finger moves.</summary>
    public float dragRotateValue = 0.6f;

    /// <summary>Turned away by no more degrees than this, it looks the player in the eye.</summary>
    public float dragAimStopValue = 50f;

    /// <summary>Seconds in which it begins to look, or no longer does.</summary>
    public float aimStopDuration = 0.3f;

    ManekinMewkin? manekin;
    float? prevDragPoint;
    bool isAiming;
    (CharaModelSet Clothes, int SkinId)? wish;
    Task dressing = Task.CompletedTask;

    public ManekinMewkin GetManekin => manekin!;

    async Task SetMewkin(PlayerMewkin mewkin)
    {
        var (characters, data) = (ServiceLocator<ICharaManager>.Instance, mewkin.Data);
        ManekinMewkin? made = null;
        await TaskSteps.Await(
            (Component)characters,
            characters.CreateManekin(data.Chara!, null, double_ => made = double_, data.SkinId, data.MergedCharaModelSet));
        manekin = made;
        if (!this.IsAlive())
        {
            RemoveManekin();
            return;
        }
        made!.Owner.SetLayerRecursively(LayerDefine.MewkinDetail);
        ResetRotation();
        made.Show(isImmediate: true);
        made.Model.StartUIMode();
        made.Model.AimLerpOff = true;
        SetAim(true, 0f);
        made.Enliven(Path_AI, data.CharaUniqueProfile?.PersonalityId ?? 0).Forget();
    }

    void ResetRotation()
    {
        var place = manekin!.CachedTransform;
        (place.LocalPosition, place.LocalRotation) = InRoomUIManager.I.MewkinPosition;
    }

    void RemoveManekin()
    {
        ServiceLocator<ICharaManager>.Instance?.RemoveManekinModel(manekin.OrNull());
        manekin = null;
    }

    /// <summary>Tries it on. Of several wishes in a row only the last one counts.</summary>
    public Task Dress(CharaModelSet clothes, int skinId)
    {
        wish = (UserChara.WithFace(clothes), skinId);
        return dressing.IsCompleted ? dressing = DressAsWished() : dressing;
    }

    async Task DressAsWished()
    {
        var characters = ServiceLocator<ICharaManager>.Instance;
        while (wish is { } next && manekin.IsAlive())
        {
            wish = null;
            await TaskSteps.Await((Component)characters, characters.ChangeCharaModel(manekin, next.Clothes, next.SkinId));
        }
    }

    /// <summary>Shows off, once what it tries on is its own.</summary>
    public void React(Sequence? reaction)
    {
        if (reaction is not null && manekin.IsAlive())
            manekin.Director?.Play(reaction);
    }

    /// <summary>It shows what it can do.</summary>
    public void OnClickMewkin() => manekin.OrNull()?.ShowOff().Forget();

    public void OnBeginDrag(PointerEvent e) => prevDragPoint = e.Position.X;

    public void OnDrag(PointerEvent e)
    {
        if (prevDragPoint is not { } before || !manekin.IsAlive())
            return;
        prevDragPoint = e.Position.X;
        var (place, way) = (manekin.CachedTransform, (e.Position.X - before) / Canvas.ScaleAt(Transform));
        place.LocalEuler = place.LocalEuler with { Y = place.LocalEuler.Y - way * dragRotateValue };
        if (NeedAim(place) != isAiming)
            SetAim(!isAiming, aimStopDuration);
    }

    public void OnEndDrag(PointerEvent e) => prevDragPoint = null;

    bool NeedAim(Transform mewkin) => MathF.Abs(MathF.IEEERemainder(mewkin.LocalEuler.Y - Facing, 360f)) < dragAimStopValue;

    void SetAim(bool on, float duration)
    {
        isAiming = on;
        if (on)
            manekin!.Model.AimStart(InRoomUIManager.I.CameraLookTarget, duration);
        else
            manekin!.Model.AimEnd(duration);
    }
}
