/*
 * Lets each find jump from a Mewkin on the island to its place in a row on the screen. OnOpen
 * hides all cards, then ExpeditionScene calls OpenBoxes, which first gives each card its find and
 * bearer and then starts the jumps one by one. A card turns its bearer's position in the world
 * into a point on the canvas only when its own jump begins, so it starts from where the bearer
 * stands by then.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Welcomes those who come home. While they unpack, everybody holds up what it has found.</summary>
public sealed class UIExpeditionResult : AppStackableUIBase<UIExpeditionResult.Param>
{
    public sealed class Param : AppUIStackerDefaultParam;

    public const string AssetPath = "UI/Expedition/Expedition_Result";
    const float Between = 0.3f;

    public UITransitionBase transition = null!;
    public UIExpeditionResultRewardItem[] rewardItems = [];

    public override UITransitionBase GetTransition() => transition;

    public override IEnumerator? OnOpen(Param? param)
    {
        foreach (var item in rewardItems)
            item.Setup(null, null);
        return null;
    }

    /// <summary>One after the other.</summary>
    /// <param name="finds">What was brought.</param>
    /// <param name="bearers">By whom, in this order.</param>
    public async Task OpenBoxes(Reward[] finds, IReadOnlyList<MewkinBase> bearers)
    {
        // Bearers take turns: with five finds and two bearers the order is 0, 1, 0, 1, 0. Without
        // bearers the remainder would divide by zero, so the card gets null. Cards beyond the
        // finds get null too and stay hidden.
        for (var i = 0; i < rewardItems.Length; i++)
            rewardItems[i].Setup(finds.ElementAtOrDefault(i), bearers.Count > 0 ? bearers[i % bearers.Count].CachedTransform : null);
        // Finds beyond the number of cards aren't shown. For the shift below, take five places at
        // 0, 100, 200, 300 and 400 and three finds: (400 - 200) / 2 is 100, so they land at 100,
        // 200 and 300.
        var count = Math.Min(finds.Length, rewardItems.Length);
        // Fewer than there is room for lie in the middle.
        var aside = count > 0 ? (rewardItems[^1].Place - rewardItems[count - 1].Place) / 2f : default;
        for (var i = 0; i < count; i++)
        {
            rewardItems[i].OpenBox(rewardItems[i].Place + aside);
            // Also waits after the last card, but for less than JumpTime, so that card is still on
            // its way when the task ends.
            await Wait.Seconds(Between, DestroyToken);
        }
    }
}

/// <summary>A find. It jumps from whoever carries it to its place on the screen.</summary>
public sealed class UIExpeditionResultRewardItem : Component
{
    const float JumpTime = 0.45f, HeadHeight = 1.1f;

    public UIThumbnailReward icon = null!;
    public UIItemAmount amount = null!;

    Transform? rewardTransform;

    /// <summary>Where it lies in a full row.</summary>
    [field: NotSaved] public Vector2 Place { get; private set; }

    /// <summary>
    /// Read before any jump moves the card. OpenBoxes reckons with these places, so they must not
    /// follow the card about.
    /// </summary>
    protected override void OnCreate() => Place = Owner.RectTransform.AnchoredPosition;

    public void Setup(Reward? rewardItem, Transform? rewardTransform)
    {
        this.rewardTransform = rewardTransform;
        Owner.SetActive(rewardItem is not null);
        if (rewardItem is null)
            return;
        icon.Setup(rewardItem);
        // Stays hidden until OpenBox, or the find would be seen before its turn.
        icon.Owner.SetActive(false);
        amount.Owner.SetActive(rewardItem.Amount > 1);
        amount.UpdateData(rewardItem.Amount, 0, 0f);
    }

    public void OpenBox(Vector2 place)
    {
        // Has to come before the anchored position is read below, because that position is the
        // start of the jump.
        SyncRewardPosition();
        icon.Owner.SetActive(true);
        SoundEffects.Play(SE_ID.UI_RaiseAndLower);
        var (card, from) = (Owner.RectTransform, Owner.RectTransform.AnchoredPosition);
        Tweens.FromTo(
            0f, 1f, JumpTime,
            way => (card.AnchoredPosition, card.LocalScale) = (Vector2.Lerp(from, place, way), new Vector3(float.Lerp(0.3f, 1f, way))))
            .Ease(Engine.Ease.OutBack).EndWith(this);
    }

    void SyncRewardPosition()
    {
        // If the bearer is missing or gone, the card isn't moved and sets out from where it lies.
        if (rewardTransform.IsAlive())
            Transform.Position = CalcScreenPoint(rewardTransform.Position + new Vector3(0, HeadHeight, 0));
    }

    Vector3 CalcScreenPoint(Vector3 position) => Canvas.FromScreen(Transform, CameraManager.I.Main.OnScreen(position)).ToVector3();
}
