/*
 * Makes the receiving Mewkin react to a drag, and looks after the bar's effects. StartAiming
 * begins the aiming loop, the turn of the head and the open mouth; FollowWithEyes moves the point
 * that is looked at; ResetMewkinAim takes it all back when the drag ends. The sequences come from
 * the paths in param, so LoadSequence needs Setup to have stored it. Without a receiver the
 * animations and the aiming are left out.
 */
using Vorneth.Sequences;

namespace Mewkin2;

// Whoever is to get it can't take their eyes off it. And its small effects.
public partial class UIDropItem
{
    public const int AimOrder_Table = 0, AimOrder_Item = 10;

    const string AimTargetName = "AimTarget";
    const float AimDuration = 0.3f;

    /// <summary>From a point of the screen to where the Mewkin looks, in front of the camera.</summary>
    public Vector3 aimTargetPosOffset = new(0, 0, 2);

    /// <summary>
    /// Made at the first drag that aims and used again for later ones. OnDestroy removes it.
    /// </summary>
    Transform? aimTargetTrans;

    /// <summary>The Mewkin turns its head to what is dragged.</summary>
    [field: NotSaved] public bool IsAim { get; set; } = true;

    protected MewkinBase? Receiver => param?.Mewkin.OrNull();

    public void ChangeMewkin(MewkinBase? mewkin)
    {
        // Must come before the exchange, because Receiver then already gives the new Mewkin and
        // the old one would go on staring.
        Receiver?.Model.ForceAllAimEnd(AimDuration);
        if (param is not null)
            param.Mewkin = mewkin;
    }

    void StartAiming(UIDropItemCell cell)
    {
        if (Receiver is not { } mewkin)
            return;
        // The loop and the face don't depend on IsAim; only the turn of the head does.
        PlayAnimation(aimingSeq, isLoop: true);
        if (IsAim)
        {
            aimTargetTrans = aimTargetTrans.OrNull() ?? CreateAimTarget(mewkin);
            mewkin.Model.AimStart(new LookAtFeature.Data(aimTargetTrans), AimDuration, AimOrder_Item);
        }
        if (mewkin is PlayerMewkin player)
            SetFace(cell.ItemId, player);
    }

    static Transform CreateAimTarget(MewkinBase mewkin)
    {
        var target = new SceneObject(AimTargetName).Transform;
        target.SetParent(ServiceLocator<ICharaManager>.Instance?.CachedTransform);
        // Two units straight ahead, so that the first look is forward until OnDrag moves the
        // target.
        target.Position = mewkin.CachedTransform.Position + 2f * mewkin.CachedTransform.Forward;
        return target;
    }

    void FollowWithEyes(Vector3 position)
    {
        if (IsAim && Receiver is not null && aimTargetTrans is { IsGone: false } target)
            target.Position = GetAimPosition(position);
    }

    /// <summary>
    /// The offset's Z gives the depth: a touch at (300, 500, 0) is converted as (300, 500, 2).
    /// </summary>
    protected virtual Vector3 GetAimPosition(Vector3 screen) => CameraManager.I.Main.ScreenToWorldPoint(screen + aimTargetPosOffset);

    public virtual void ResetMewkinAim()
    {
        // ResetDraggingState may be called before the first Setup, when there is nobody to calm
        // down.
        if (param is null)
            return;
        // The same order as in AimStart, so that only the aim of the drag is ended.
        Receiver?.Model.AimEnd(AimDuration, AimOrder_Item);
        if (lookatSeq is not null)
            PlayAnimation(lookatSeq, isLoop: true);
        ResetFace();
    }

    /// <summary>It can't help opening its mouth a little.</summary>
    protected static void SetFace(int itemId, PlayerMewkin mewkin)
    {
        // Motion updates stay off as long as this face is held. ResetFace turns them on again, so
        // it has to follow.
        mewkin.Model.SetEnableMotionUpdate(false);
        mewkin.Model.SetEye(EyeFacialExpression.No01_Default);
        mewkin.Model.SetMouth(MouthFacialExpression.No2_OpenSmall);
    }

    protected virtual void ResetFace()
    {
        if (Receiver?.Model is not { } model)
            return;
        model.SetEye(EyeFacialExpression.No01_Default);
        model.SetMouth(MouthFacialExpression.No1_Default);
        model.SetEnableMotionUpdate(true);
    }

    async Task LoadSequence(CancellationToken token)
    {
        // Task.WhenAll keeps the order of the paths, which is why the indices below fit. An empty
        // path gives null, and that animation is simply not played.
        var sequences = await Task.WhenAll(new[]
        {
            param!.LookAtStartSequencePath, param.LookAtSequencePath, param.LookAtEndSequencePath, param.AimingSequencePath,
        }.Select(Load));
        // Checked before the fields are set, so that a cancelled set-up doesn't replace the
        // sequences in use.
        token.ThrowIfCancellationRequested();
        lookatStartSeq = sequences[0];
        lookatSeq = sequences[1];
        lookatEndSeq = sequences[2];
        aimingSeq = sequences[3];

        static async Task<Sequence?> Load(string? path)
            => string.IsNullOrEmpty(path) ? null : await ServiceLocator<IContentLoader>.Instance.FindAsync<Sequence>(path);
    }

    public void PlayAnimation(Sequence? sequence, bool isLoop)
    {
        if (sequence is not null)
            Receiver?.Director?.Play(sequence, isLoop ? PlayerMode.Loop : PlayerMode.None);
    }

    /// <summary>
    /// Without a start the loop begins at once; a start without a loop plays nothing.
    /// </summary>
    public void PlayAnimation(Sequence? start, Sequence? loop)
    {
        if (start is null)
            PlayAnimation(loop, isLoop: true);
        else if (loop is not null)
            Receiver?.StartAndLoopSequence(start, loop, null);
    }

    public void StopAnimation() => Receiver?.Director?.Stop();

    public Effect? GetEffect(string label) => Array.Find(effects, effect => effect.Label == label);

    /// <summary>
    /// Has to be done before an effect is wanted, because Effect.Play rents only what is loaded.
    /// </summary>
    public Task LoadEffects() => Task.WhenAll(effects.Select(static effect => effect.Load()));

    public void AllEffectsDispose()
    {
        // Disposing also sets EffectId to -1, so the effects can't be loaded again through this
        // bar afterwards.
        foreach (var effect in effects)
            effect.Dispose();
    }
}
