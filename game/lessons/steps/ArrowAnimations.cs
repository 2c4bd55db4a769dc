/*
 * Shows a hand that repeats a gesture on the screen, such as a sweep over field cells or a card
 * dragged to them. PlayArrowAnimation holds the settings, and Derive gives the object that runs
 * them. That one waits out the start delay, lets Make build a TweenSequence for the chosen type
 * and hands it to ui to be looped. It ends its step right after that without stopping the loop,
 * which is what StopArrowAnimation is for.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.VisualScripting;
using static Mewkin2.MarkerName;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "矢印/手の動き"), Desc("なぞり方やはこび方を、手の絵で見せます。")]
public sealed class PlayArrowAnimation : TutorialBase
{
    public enum ArrowAnimation
    {
        CollectFarmland = 0,
        PlantFarmland = 1,
        Assign = 2,
        RemovalUI = 3,
        Store = 4,
        FeedAnimalFarm = 5,
    }

    [Slot("AnimationType")] public ArrowAnimation animationType;
    [Slot("SettingFacilityType_FacilityId")] public int settingFacilityType_FacilityId = -1;
    [Slot("Offset")] public Vector2 offset;
    [Slot("RecipeId")] public int recipeId;
    [Slot("SpeedScale"), Desc("大きいほどゆっくり")] public float SpeedScale = 1;
    [Slot("EndDuration"), Desc("消えるまでの秒数")] public float EndDuration = 0.6f;
    [Slot("EndDelay"), Desc("くりかえすまでの秒数")] public float EndDelay = 0.3f;
    [Slot("StartDelay")] public float StartDelay;

    public override IUniversalAction Derive() => new PlayArrowAnimationImpl();
}

public sealed class PlayArrowAnimationImpl : TutorialBaseImpl<PlayArrowAnimation>
{
    const float HandAngle = 50, StepTime = 2, ThrowTime = 0.5f;

    /// <summary>
    /// The strings repeat the Slot names of PlayArrowAnimation, so a slot renamed there has to be
    /// renamed here too.
    /// </summary>
    ParameterBinding<PlayArrowAnimation.ArrowAnimation> m_AnimationType = "AnimationType";
    ParameterBinding<int> m_FacilityId = "SettingFacilityType_FacilityId", m_RecipeId = "RecipeId";
    ParameterBinding<Vector2> m_Offset = "Offset";
    ParameterBinding<float> m_SpeedScale = "SpeedScale",
        m_EndDuration = "EndDuration",
        m_EndDelay = "EndDelay",
        m_StartDelay = "StartDelay";
    FacilityControl? targetFacility;
    Vector2 offset;
    float speed, startDelay;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        (speed, offset, startDelay) = (m_SpeedScale.Resolve(this), m_Offset.Resolve(this), m_StartDelay.Resolve(this));
        // Looked up once for the whole step. A facility that isn't there, or isn't a
        // FacilityControl, leaves null, and then neither farmland gesture matches in Make.
        targetFacility = TutorialManager.GetFacility(m_FacilityId.Resolve(this)) as FacilityControl;
        SetTutorialUIRaycastTarget(true);
        Manager?.AddTempFeatureLock(GameFeature.Carpenter);
    }

    protected override void OnUpdate()
    {
        // A delay of 0.5 with frames of 0.2 leaves 0.3, 0.1 and then -0.1, so the third update is
        // the first to get past. With a delay of 0 the first one does.
        if (startDelay > 0 && (startDelay -= Time.deltaTime) > 0)
            return;
        SetTutorialUIRaycastTarget(false);
        var type = m_AnimationType.Resolve(this);
        var gesture = ui.IsAlive() ? Make(type) : null;
        if (gesture is not null)
            ui!.PlayLoopTweenSequence(
                gesture.Interval(m_EndDelay.Resolve(this) * speed),
                type == PlayArrowAnimation.ArrowAnimation.Store ? static () => TopScreen is UIStoreTop { IsExitView: false } : null);
        // Store may find its screen not ready yet, so without a gesture it stays and asks Make
        // again at the next update. The other types end here even with nothing to show.
        if (gesture is not null || type != PlayArrowAnimation.ArrowAnimation.Store)
            Terminate();
    }

    /// <summary>
    /// Null means there is nothing to show now. TakeCard also shuts the other cards, so it stands
    /// last in its conditions and runs after the field or barn has matched. Assign can rely on
    /// Manager because Find gives a place just when there is one; its end time isn't multiplied by
    /// speed.
    /// </summary>
    TweenSequence? Make(PlayArrowAnimation.ArrowAnimation type) => type switch
    {
        PlayArrowAnimation.ArrowAnimation.CollectFarmland when targetFacility is GridManager field => Over([
            .. Cells(field, static _ => true),
        ]),
        PlayArrowAnimation.ArrowAnimation.PlantFarmland when targetFacility is GridManager field
            && TakeCard() is { } card => Over([card, .. Cells(field, static cell => cell.IsWaiting)]),
        PlayArrowAnimation.ArrowAnimation.FeedAnimalFarm when TopScreen is UIAssign_Grid { Target: AnimalFarm barn }
            && TakeCard() is { } card => Over([card, .. Cells(barn, static _ => true)]),
        PlayArrowAnimation.ArrowAnimation.Assign when Find(Placement_Mewkin_Item) is { } from
            && Find(Assign_Slot_Icon) is { } to => Manager!.GetArrowAnimation([from, to], null, m_EndDuration.Resolve(this)),
        PlayArrowAnimation.ArrowAnimation.Store when TopScreen is UIStoreTop { CompleteStartDirector: true } store
            && store.Owner.Find<UIDropItem>() is { } bar => Throw(bar, bar.dropTargetRect),
        PlayArrowAnimation.ArrowAnimation.RemovalUI when TopScreen is UIBuildTopBase site => Throw(site.dropItem, site.dropTargetRect),
        _ => null,
    };

    Vector2? Find(MarkerName name) => Manager?.GetMarker(name) is RectTransformMarker { RectTransform: { } place }
        ? TutorialManager.RectTransformToScreenPos(place)
        : null;

    /// <summary>From the left to the right, and away from the camera.</summary>
    IEnumerable<Vector2> Cells(FacilityProductionControl farm, Func<FacilityProductionCellBase, bool> isMeant)
        => farm.ProductionCells.Where(isMeant)
            .OrderBy(static cell => cell.Transform.Position.X)
            .ThenBy(static cell => cell.Transform.Position.Z)
            .Select(cell => TutorialManager.WorldObjectToScreenPos(cell.Transform.Position) + offset);

    /// <summary>Where the card of the recipe lies. No other one can be taken meanwhile.</summary>
    Vector2? TakeCard()
    {
        if (Manager?.GetMarker(Assign_ProductionPallet) is not ProductionPalletMarker { Pallet: { } pallet }
            || pallet.GetPalletItem(m_RecipeId.Resolve(this)) is not { } card)
            return null;
        foreach (var other in pallet.PalletItems)
            if (other != card)
            {
                var group = other.Owner.GetOrAdd<CanvasGroup>();
                // The first callback shuts the card and the second opens it again, with the group
                // as the key. The hold isn't released in this class, so it doesn't end with the
                // gesture.
                Manager.Holds.Take(group, () => group.BlocksTouches = false, () => group.BlocksTouches = true);
            }
        return TutorialManager.RectTransformToScreenPos(card.Owner.RectTransform);
    }

    /// <summary>
    /// Slides from each point to the next and fades out at the last. With SpeedScale 2, three
    /// points give two slides of 2 * 2 = 4 each. A card with no waiting cell is a single point and
    /// gets just the fade.
    /// </summary>
    TweenSequence? Over(Vector2[] way)
    {
        if (way.Length == 0)
            return null;
        var sequence = Begin(way[0]);
        for (var i = 1; i < way.Length; i++)
            sequence.Append(TutorialManager.Slide(ui!.MovableArrowRect, way[i - 1], way[i], StepTime * speed));
        return sequence.Append(FadeOut());
    }

    /// <summary>
    /// The reset is a Call inside the sequence because each round needs it: the round before left
    /// the hand at the end of its way with alpha 0.
    /// </summary>
    TweenSequence Begin(Vector2 place)
    {
        var (arrowImage, arrowRectTransform) = (ui!.MovableArrow, ui.MovableArrowRect);
        return new TweenSequence().Call(() => (arrowImage.Color, arrowRectTransform.AnchoredPosition, arrowRectTransform.LocalEuler) =
            (Color.White, place, new Vector3(0, 0, HandAngle)));
    }

    Tween FadeOut()
    {
        var arrowImage = ui!.MovableArrow;
        return Tweens.FromTo(1f, 0f, m_EndDuration.Resolve(this) * speed, alpha => arrowImage.Color = Color.White.WithAlpha(alpha))
            .Ease(Ease.Linear);
    }

    /// <summary>Each round begins at what is still to be handed over.</summary>
    TweenSequence? Throw(UIDropItem bar, RectTransform? goal)
    {
        if (goal is null || bar.NextCell is not { } first)
            return null;
        // The height is worked out once, but start is shared with the callbacks, and the second
        // Call renews it each round. If the bar is gone or has no next cell, the last place is
        // kept. X stays as it is: from Y 200 to 800 the hand is at 500 when part is 0.5.
        var (start, height) = (PlaceOf(first), TutorialManager.RectTransformToScreenPos(goal).Y + offset.Y);
        var arrowRectTransform = ui!.MovableArrowRect;
        return Begin(start)
            .Call(() => arrowRectTransform.AnchoredPosition = start = bar.OrNull()?.NextCell is { } next ? PlaceOf(next) : start)
            .Append(Tweens.FromTo(
                0f, 1f, ThrowTime * speed,
                part => arrowRectTransform.AnchoredPosition = start with { Y = float.Lerp(start.Y, height, part) }).Ease(Ease.Linear))
            .Append(FadeOut());

        Vector2 PlaceOf(UIDropItemCell cell) => TutorialManager.RectTransformToScreenPos(cell.Owner.RectTransform) + offset;
    }
}

[UniversalAction(PathPrefix.Tutorial + "矢印/手の動きを止める"), Desc("手の絵を消します。")]
public sealed class StopArrowAnimation : TutorialBase
{
    public override IUniversalAction Derive() => new StopArrowAnimationImpl();
}

public sealed class StopArrowAnimationImpl : InstantTutorialImpl<StopArrowAnimation>
{
    /// <summary>
    /// Needs no knowledge of which gesture is running, and does nothing when ui is gone.
    /// </summary>
    protected override void Act() => ui.OrNull()?.StopTweenSequence();
}
