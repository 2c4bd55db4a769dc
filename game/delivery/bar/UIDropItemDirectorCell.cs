using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>An icon that flies along curves, one of a volley.</summary>
public sealed class UIDropItemDirectorCell : Component
{
    /// <summary>How one flies: across, above the straight way, and how large.</summary>
    public sealed record Flight(Curve X, Curve Y, Curve Scale);

    Image image = null!;
    Vector2 startPosition, endPosition;
    float time, dropItemAnimTime = 1f;
    Flight byTap = null!;
    Flight? byDrag;
    Curve? dropItemAnimCurveYBase;
    ICompleteAction<int, Sprite?>? onComplete;
    int itemId = -1;
    bool isClick;

    public RectTransform CachedTransform => Owner.RectTransform;
    public bool IsUse => itemId >= 0;

    /// <param name="flightTime">Seconds.</param>
    /// <param name="byTap">After a tap.</param>
    /// <param name="byDrag">After a drag.</param>
    /// <param name="onComplete">Hears of each landing.</param>
    public void Init(float flightTime, Flight byTap, Flight? byDrag, ICompleteAction<int, Sprite?>? onComplete)
    {
        (dropItemAnimTime, this.byTap, this.byDrag, this.onComplete) = (flightTime, byTap, byDrag, onComplete);
        image = Get<Image>()!;
        (image.Enabled, itemId) = (false, -1);
    }

    /// <summary>Things from the shop rise along a curve of their own; they are never dragged.</summary>
    public void InitForShop(float flightTime, Flight flight, Curve yBase, ICompleteAction<int, Sprite?>? onComplete)
    {
        dropItemAnimCurveYBase = yBase;
        Init(flightTime, flight, null, onComplete);
    }

    public void Use(UIDropItemCell from, Vector2 start, Vector2 end, Sprite? sprite, int itemId, bool isClick)
        => Use(from.IconImage.Owner.RectTransform, start, end, sprite, itemId, isClick);

    /// <param name="icon">As large as this one.</param>
    /// <param name="start">In the space around the volley, as the end.</param>
    /// <param name="end">Where it lands.</param>
    /// <param name="sprite">What flies.</param>
    /// <param name="itemId">What it stands for.</param>
    /// <param name="isClick">The player has tapped it.</param>
    public void Use(RectTransform icon, Vector2 start, Vector2 end, Sprite? sprite, int itemId, bool isClick)
    {
        (startPosition, endPosition, this.itemId, this.isClick, time) = (start, end, itemId, isClick, 0f);
        (image.Sprite, image.Enabled) = (sprite, true);
        CachedTransform.Size = icon.Size;
        (CachedTransform.AnchoredPosition, CachedTransform.LocalScale) = (start, Vector3.One);
        SoundEffects.Play(SE_ID.UI_Item_Pop);
    }

    public void UseEnd()
    {
        (time, itemId) = (0f, -1);
        (image.Enabled, image.Sprite) = (false, null);
    }

    protected override void OnUpdate()
    {
        if (!IsUse)
            return;
        var flight = isClick || byDrag is null ? byTap : byDrag;
        var share = Math.Clamp(dropItemAnimCurveYBase?.Evaluate(time) ?? time / dropItemAnimTime, 0f, 1f);
        CachedTransform.AnchoredPosition = new Vector2(
            float.Lerp(startPosition.X, endPosition.X, flight.X.Evaluate(time)),
            flight.Y.Evaluate(time) + float.Lerp(startPosition.Y, endPosition.Y, share));
        CachedTransform.LocalScale = new Vector3(flight.Scale.Evaluate(time));
        time += Time.deltaTime;
        if (time < dropItemAnimTime)
            return;
        var (landed, sprite) = (itemId, image.Sprite);
        UseEnd();
        onComplete?.OnComplete(landed, sprite);
        VibrationUtil.Impact(VibrationUtil.ImpactFeedback.Light);
    }
}
