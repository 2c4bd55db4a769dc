using Engine.UI;
using Vorneth.CanvasUIExtension;
using Vorneth.VisualScripting;
using Ease = Engine.Ease;

namespace Mewkin2;

/// <summary>A Mewkin that could come to work. Dragged upwards, it hangs from the finger until it is dropped.</summary>
public sealed class UIPlacementMewkinItem : UIPickListItemBase
{
    public new sealed class Data : UIPickListItemBase.Data
    {
        public PlayerMewkin mewkin = null!;

        /// <summary>The house that it would leave.</summary>
        public string? busyPlace;

        /// <summary>Knows the places.</summary>
        public UIPlacementMewkin Deck = null!;
    }

    const string Path_AI = "bht/assign/stm_ui_assign_deck", Key_Stop = "Stop", Key_Appeal = "Appeal", Key_Wanted = "Effective";
    const string Path_ThrowSequence = "chara/seq_mk_assign_fail";

    /// <summary>Its way into a place. Both curves go from 0 to 1.</summary>
    [Serializable]
    public sealed class AssignAnimParam
    {
        public float Duration = 0.66f;

        /// <summary>How large it is, and how much higher than on a straight line, in heights of the card.</summary>
        public Curve ScaleCurve = Curve.Flat(1f), FallCurveY = Curve.Flat(0f);
    }

    /// <summary>Its way back into the deck.</summary>
    [Serializable]
    public sealed class MoveToStageParam
    {
        /// <summary>Units of the layout a second, and the shortest way in seconds.</summary>
        public float moveSpeed = 3200f, minDuration = 0.3f;

        public float CalcDuration(float distance) => Math.Max(minDuration, distance / moveSpeed);
    }

    public UIMewkinManekin face = null!;
    public Label nameText = null!;
    public SceneObject busyRoot = null!;
    public Label busyText = null!;

    /// <summary>It has found something while playing.</summary>
    public SceneObject decoBonusRoot = null!;

    public AssignAnimParam assignAnimParam = new();
    public MoveToStageParam moveToStageParam = new();

    Blackboard? blackboard;
    Vorneth.Sequences.Sequence? dropMewkinAnimation;
    Transform home = null!;
    Vector3 defaultMewkinCaptureLocalPosition;
    int prevOnDrgSlotId = -1;

    /// <summary>Behind it while it is over a place whose work it is good at.</summary>
    ParticleEffect? shine;

    /// <summary>Out of the deck, in the player's hand or on its way from there.</summary>
    [field: NotSaved] public bool IsInTheAir { get; private set; }

    Data? Card => data as Data;

    protected override SceneObject DragTarget => face.Owner;

    /// <summary>To the top of its head: the finger is right below its feet and hides nothing of it.</summary>
    protected override Vector2 DragOffset => new(0f, 212f);

    /// <summary>It has found something and must hand that over first.</summary>
    public bool HasBonus => Card?.mewkin.OrNull() is { IsPlayingDecoBonus: true };

    protected override void OnCreate()
    {
        base.OnCreate();
        (home, defaultMewkinCaptureLocalPosition) = (face.Transform.Parent!, face.Transform.LocalPosition);
    }

    protected override bool UpdateDataImpl(UIPickListItemBase.Data? data)
    {
        if (Card is not { mewkin.IsGone: false } card)
            return false;
        face.Transform.LocalScale = Vector3.One;
        face.Setup(card.mewkin, SetupMewkinImage);
        nameText.Text = card.mewkin.Data.Name;
        busyRoot.SetActive(card.busyPlace is not null);
        busyText.Text = card.busyPlace ?? "";
        decoBonusRoot.SetActive(HasBonus);
        return false;
    }

    /// <summary>Nobody is shown, until the next one comes.</summary>
    public void ReleaseMewkin()
    {
        data = null;
        SetActiveRoot(false);
    }

    public void SetActiveRoot(bool isActive) => Owner.SetActive(isActive);

    /// <summary>It passes the time as its temper is.</summary>
    void SetupMewkinImage(ManekinMewkin manekin)
    {
        if (blackboard is not null || ServiceLocator<IContentLoader>.Instance is not { } content)
            return;
        blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, manekin);
        Begin(content, manekin).Forget();
    }

    async Task Begin(IContentLoader content, ManekinMewkin manekin)
    {
        var idle = await content.LoadAsync<CommonRootStateMachine>(Path_AI);
        dropMewkinAnimation = await content.LoadAsync<Vorneth.Sequences.Sequence>(Path_ThrowSequence);
        if (!manekin.IsAlive() || IsGone)
            return;
        var script = manekin.AIRunner.Push(idle, blackboard);
        manekin.AIRunner.IsAutoRun = true;
        manekin.Director?.UserData = script.Context;
    }

    /// <summary>Shows the player what it can do.</summary>
    public void PlayAppeal()
    {
        if (!IsInTheAir)
            blackboard?.Set(Key_Appeal, true);
    }

    protected override bool CanPickUpImpl(Vector2 position)
    {
        if (IsInTheAir && !isPickupNow)
            return false;
        if (!HasBonus)
            return true;
        Card!.Deck.TellDecoBonus(Card.mewkin);
        return false;
    }

    protected override void OnPickImpl(PointerEvent e)
    {
        IsInTheAir = true;
        prevOnDrgSlotId = -1;
        SoundEffects.Play(GlobalRandom.Range(0, 2) == 0 ? SE_ID.Placement_Mewkin_Pick_Girl : SE_ID.Placement_Mewkin_Pick_Boy);
        Hang(true);
    }

    void StartRandomAppeal() => blackboard?.Set(Key_Stop, false);
    void EndRandomAppeal() => blackboard?.Set(Key_Stop, true);

    void Hang(bool isHanging)
    {
        if (isHanging)
            EndRandomAppeal();
        else
            StartRandomAppeal();
        StopEnterSlotAnimation();
        face.SetFlattenShadow(!isHanging);
        if (face.Mewkin.OrNull() is not { } manekin)
            return;
        manekin.StopSequence();
        if (isHanging)
            manekin.Model.IgnoreAim(0f);
        else
            manekin.Model.ObeyAim(0f);
        manekin.Animator?.SetBool(CharaBase.APH_Assign, isHanging);
        manekin.Animator?.SetFloat(CharaBase.APH_Shake, 0.5f);
    }

    protected override void OnPickDragImpl(PointerEvent e)
    {
        Card!.Deck.Hover(Card.mewkin, e.Position);
        var slot = Card.Deck.IsWanted(Card.mewkin) ? Card.Deck.GetFacilitySlot(e.Position) : -1;
        if (slot == prevOnDrgSlotId)
            return;
        if (prevOnDrgSlotId >= 0)
            Card.Deck.OnDragExitAssignableSlot(prevOnDrgSlotId);
        if (slot >= 0)
            Card.Deck.OnDragEnterAssignableSlot(Card.mewkin, slot);
        prevOnDrgSlotId = slot;
        StopEnterSlotAnimation();
        if (slot >= 0)
            PlayEnterSlotAnimation(slot);
    }

    /// <summary>It would like to go there, and even more so where it is good at the work.</summary>
    void PlayEnterSlotAnimation(int slot)
    {
        blackboard?.Set(Key_Wanted, true);
        if (Card!.Deck.House is not { } house || !WorkplaceLights.IsGoodAt(Card.mewkin, house, slot))
            return;
        shine = WorkplaceLights.Start(EffectId.PlacementMewkin_UIMewkin_Skill, face.Transform);
        shine?.Transform.LocalPosition = new Vector3(face.Owner.RectTransform.Rect.Center, 0);
        shine?.Transform.SetAsFirstSibling();
    }

    void StopEnterSlotAnimation()
    {
        blackboard?.Set(Key_Wanted, false);
        WorkplaceLights.Stop(ref shine);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!isPickupNow)
            return;
        UpdateMewkinShake(dragSpeedX, dragSpeedMaxX);
        dragSpeedX *= PhoneFrames.Kept(0.5f);
    }

    void UpdateMewkinShake(float speedX, float speedMaxX)
        => face.Mewkin.OrNull()?.Animator?.SetFloat(CharaBase.APH_Shake, (speedMaxX - speedX) * 0.5f / speedMaxX);

    protected override void OnDropImpl(PointerEvent e) => Drop(e.IsLost ? null : e.Position).Forget();

    /// <summary>Into its place, or back into the deck; however it goes, the next one can be taken then.</summary>
    async Task Drop(Vector2? finger)
    {
        var card = Card!;
        using var landing = card.Deck.BeginDrop();
        try
        {
            if (finger is not { } place || !await card.Deck.TryPlaceMewkin(card.mewkin, place, PlayPlacedMotion))
                await MoveToStage();
        }
        finally
        {
            IsInTheAir = false;
            if (!IsGone)
                ResetIcon();
        }
    }

    public override void ResetIcon()
    {
        if (!face.IsAlive())
            return;
        base.ResetIcon();
        Hang(false);
    }

    /// <param name="goal">On the screen.</param>
    async Task PlayPlacedMotion(Vector2 goal)
    {
        TurnSomersault().Forget();
        var (icon, start, end) = (face.Transform, face.Transform.Position, Canvas.FromScreen(face.Transform, goal).ToVector3());
        var height = Owner.RectTransform.Size.Y * Transform.LossyScale.Y;
        await Tweens.FromTo(0f, 1f, assignAnimParam.Duration, way =>
        {
            icon.Position = Vector3.Lerp(start, end, Math.Clamp(way, 0f, 1f))
                + new Vector3(0, assignAnimParam.FallCurveY.Evaluate(way) * height, 0);
            icon.LocalScale = new Vector3(assignAnimParam.ScaleCurve.Evaluate(way));
        }).Ease(Ease.Linear).EndWith(face).EndWith(DestroyToken);
        // Until the deck is dealt anew.
        if (face.IsAlive())
            icon.LocalScale = new Vector3(0.001f);
    }

    async Task TurnSomersault()
    {
        StopEnterSlotAnimation();
        // Its script gives up first what it shows above a place.
        await Wait.NextFrame();
        if (face.OrNull()?.Mewkin.OrNull() is not { } manekin || dropMewkinAnimation is null)
            return;
        manekin.Animator?.SetBool(CharaBase.APH_Assign, false);
        manekin.Director?.Play(dropMewkinAnimation);
    }

    /// <summary>The deck may still be on its way up.</summary>
    async Task MoveToStage()
    {
        var (icon, start) = (face.Transform, face.Transform.Position);
        var (unit, way) = (Canvas.ScaleAt(icon), home.TransformPoint(defaultMewkinCaptureLocalPosition) - start);
        var (fastest, duration) = (dragSpeedMaxX * unit, moveToStageParam.CalcDuration(way.Length() / unit));
        var before = start.X;
        await Tweens.FromTo(0f, 1f, duration, share =>
        {
            icon.Position = Vector3.Lerp(start, home.TransformPoint(defaultMewkinCaptureLocalPosition), share);
            UpdateMewkinShake(Math.Clamp(icon.Position.X - before, -fastest, fastest), fastest);
            before = icon.Position.X;
        }).Ease(Ease.OutQuart).EndWith(face).EndWith(DestroyToken);
    }

    /// <summary>What was lifted out of the deck goes with it.</summary>
    protected override void OnDestroy()
    {
        if (IsInTheAir && face.IsAlive())
            face.Owner.Destroy();
    }
}
