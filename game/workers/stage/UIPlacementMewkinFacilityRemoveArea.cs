using Engine.UI;

namespace Mewkin2;

/// <summary>Beside the stage of a house: whoever is dropped there runs home.</summary>
public sealed class UIPlacementMewkinFacilityRemoveArea : Component
{
    public Image areaImage = null!;
    public float width = 220f;

    /// <summary>Steps aside while the area asks for attention.</summary>
    public RectTransform deckRectTransform = null!;

    public float moveAmount = 160f, duration = 0.3f;
    public Ease ease = Ease.OutQuad;

    /// <summary>Where somebody lands, and how far from its middle.</summary>
    public RectTransform dropGoal = null!;

    public float dropGoalOffsetX = 60f;
    public RectTransform runGoal = null!;

    Tween? sequence;
    RectTransform? targetMewkin;
    Transform? tmpParent;

    public float Width => width;
    public Vector3 AreaPosition => areaImage.Transform.Position;
    public SceneObject AreaSceneObject => areaImage.Owner;
    public bool IsAppeal { get; private set; }
    public bool CanEndAppeal => sequence is null && IsAppeal;

    public async Task StartAppeal()
    {
        if (IsAppeal || sequence is not null)
            return;
        IsAppeal = true;
        await SlideDeck(-moveAmount);
    }

    public async Task EndAppeal()
    {
        if (!CanEndAppeal)
            return;
        await SlideDeck(moveAmount);
        IsAppeal = false;
    }

    async Task SlideDeck(float way)
    {
        var from = deckRectTransform.LocalPosition.X;
        sequence = Tweens
            .FromTo(from, from + way, duration, x => deckRectTransform.LocalPosition = deckRectTransform.LocalPosition with { X = x })
            .Ease(ease).EndWith(this);
        await sequence;
        sequence = null;
    }

    /// <summary>How far whoever is held still has to go until it stands in the goal.</summary>
    public Vector2 CalcDiffToGoal()
    {
        if (targetMewkin is not { } image)
            return Vector2.Zero;
        var place = image.LocalPosition;
        return new Vector2(Math.Clamp(place.X, -dropGoalOffsetX, dropGoalOffsetX) - place.X, image.Size.Y * 0.5f - place.Y);
    }

    /// <summary>Holds a picture of a Mewkin over the goal. One at a time: whoever was there goes back.</summary>
    public void StoreMewkin(RectTransform image)
    {
        if (targetMewkin is { } former)
            RestoreMewkin(former);
        (targetMewkin, tmpParent) = (image, image.Parent);
        image.SetParent(dropGoal);
    }

    public void RestoreMewkin(RectTransform image)
    {
        if (targetMewkin is null)
            return;
        image.SetParent(tmpParent);
        (targetMewkin, tmpParent) = (null, null);
    }

    /// <summary>Runs off the screen.</summary>
    public Tween MoveToGoal(Transform captured, float pixelsPerSecond)
    {
        var (goal, from, way) = (dropGoal.LocalPosition, captured.LocalPosition.X, runGoal.Position.X - captured.Position.X);
        return Tweens
            .FromTo(from, from + way, Math.Abs(way) / pixelsPerSecond, x => captured.LocalPosition = captured.LocalPosition with { X = x })
            .Ease(Ease.Linear).EndWith(captured).OnComplete(() => dropGoal.LocalPosition = goal with { Z = 0f });
    }
}
