/*
 * Plays the queue's movements and holds the list back while products fly in or the first one is
 * boxed. AddReserve counts each flight in directionCount, and CompleteDirection sets
 * isPlayingCompleteDirection until the box has closed. UpdateReserve marks the list as outdated
 * meanwhile, and whichever of the two ends last calls RefreshList. InitBox has to run before the
 * box moves, because it reads the box's resting place.
 */
using Engine.UI;

namespace Mewkin2;

// What moves in the queue: products that come in, and the one that is done.
public sealed partial class UICreateReserve
{
    /// <summary>Comes up from behind the queue when a product is done.</summary>
    [Serializable]
    public sealed class Box
    {
        public const int ParticleId = 21;
        public const float HidePositionY = -280f, ShowDuration = 0.5f, HideDuration = 0.5f;

        public RectTransform BoxRoot = null!;
        public SceneObject OpenRoot = null!, CloseRoot = null!;

        [NotSaved] public Vector2 DefaultPos;

        public Vector2 HiddenPos => DefaultPos + new Vector2(0f, HidePositionY);

        public void Open(bool isOpen)
        {
            OpenRoot.SetActive(isOpen);
            CloseRoot.SetActive(!isOpen);
        }

        public Tween MoveTo(Vector2 place, float seconds)
            => Tweens.To(() => BoxRoot.AnchoredPosition, at => BoxRoot.AnchoredPosition = at, place, seconds).Ease(Ease.OutQuad)
                .EndWith(BoxRoot);
    }

    public Box box = new();

    int directionCount;
    bool isPlayingCompleteDirection;

    /// <summary>Products are on their way into the queue.</summary>
    public bool IsDirection => directionCount > 0;

    void InitBox()
    {
        UIEffects.Preload(Box.ParticleId);
        // Read before the box is moved, since HiddenPos is derived from it: a resting height of
        // 100 gives a hidden one of -180.
        box.DefaultPos = box.BoxRoot.AnchoredPosition;
        box.BoxRoot.AnchoredPosition = box.HiddenPos;
    }

    /// <summary>Shows an order that the player has just given; the server hears of it later.</summary>
    public void AddReserve(UICreateListItem from)
    {
        // With no empty place in sight nothing flies.
        if (Shown.FirstOrDefault(static item => item.CurrentStatus == UICreateReserveItem.Status.Empty) is { } place)
            Add(place, from).Forget();
    }

    async Task Add(UICreateReserveItem place, UICreateListItem from)
    {
        // Counted before the first await, so IsDirection holds as soon as AddReserve returns. The
        // finally below takes it back even if the flight fails, or the list would stay held back.
        directionCount++;
        try
        {
            await place.AddSequence(from);
        }
        finally
        {
            directionCount--;
            // Only the last flight refreshes, and not while the box plays, which then does it
            // itself. The queue may have died during the await.
            if (isListOutdated && !isPlayingCompleteDirection && !IsDirection && this.IsAlive())
                RefreshList();
        }
    }

    /// <summary>The first product is done: it hops into a box that takes it away.</summary>
    public void CompleteDirection()
    {
        if (!isPlayingCompleteDirection)
            PlayComplete().Forget();
    }

    async Task PlayComplete()
    {
        // Set before the first await: UpdateReserve reads it right after CompleteDirection and
        // leaves the list alone. It also hides the time saving button.
        isPlayingCompleteDirection = true;
        UpdateTimeSavingBtnVisible();
        try
        {
            box.Open(true);
            await box.MoveTo(box.DefaultPos, Box.ShowDuration);
            await createReserveItems[0].CompleteSequence(box.BoxRoot.Position);
            await CloseBox();
        }
        finally
        {
            // Cleared before RefreshList, which decides by it whether the button shows again.
            isPlayingCompleteDirection = false;
            // Products still in flight leave the refresh to the last of them.
            isListOutdated = IsDirection;
            if (!IsDirection && this.IsAlive())
                RefreshList();
        }
        // The list is already up to date here and doesn't wait for the box to sink.
        await box.MoveTo(box.HiddenPos, Box.HideDuration);
    }

    /// <summary>The house has risen: the last place that is open now is new.</summary>
    public async Task PlayAddReserveSequence()
    {
        // Setup must have run for the new level first, as it sets openCount. With 3 open places,
        // the one at index 2 swells and settles.
        if (openCount < 1 || openCount > createReserveItems.Length)
            return;
        var place = createReserveItems[openCount - 1].Transform;
        PlayReserveAddEffectBackground(place.Position);
        PlayReserveAddEffect(place);
        await new TweenSequence()
            .Append(place.ScaleTo(1.5f, 0.2f).Ease(Ease.OutQuad))
            .Append(place.ScaleTo(1f, 0.3f).Ease(Ease.OutBack))
            .EndWith(this);
    }

    void PlayReserveAddEffectBackground(Vector3 position)
        => UIEffects.Play(EffectId.Reserve_Add_BackGround, Transform, position)?.Transform.SetAsFirstSibling();

    static void PlayReserveAddEffect(Transform place) => UIEffects.Play(EffectId.Reserve_Add, place, place.Position);

    async Task CloseBox()
    {
        box.Open(false);
        // The closed box jumps 80 up at one and a half times its size, without a tween, and drops
        // back after 0.3 seconds to where the way down begins.
        box.BoxRoot.AnchoredPosition = box.DefaultPos + new Vector2(0f, 80f);
        box.BoxRoot.LocalScale = new Vector3(1.5f);
        UIEffects.Play(Box.ParticleId, box.BoxRoot, box.BoxRoot.Position);
        await Wait.Seconds(0.3f, DestroyToken);
        box.BoxRoot.AnchoredPosition = box.DefaultPos;
        box.BoxRoot.LocalScale = Vector3.One;
    }
}
