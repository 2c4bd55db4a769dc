/*
 * Poses arrows for TutorialUI. TutorialArrowSet switches on the one of its four sides that is
 * asked for and shifts, turns or mirrors what lies below it, which keeps that pose until Reset.
 * TutorialUIArrow joins such a set to a rectangle or a point, and is what the pool of TutorialUI
 * hands out. Its Setup places first and then poses; its Reset makes it ready for the next use.
 */
using Engine.UI;
using static Mewkin2.TutorialUI;

namespace Mewkin2;

/// <summary>An arrow for each side of something. The first thing below each is what moves, and holds the picture.</summary>
public sealed class TutorialArrowSet : Component
{
    /// <summary>The picture points down by itself.</summary>
    const float Up = 180, Down = 0, Left = -90, Right = 90;

    /// <summary>
    /// Each needs a child, since Body takes the first one.
    /// </summary>
    public RectTransform arrowUp = null!, arrowDown = null!, arrowLeft = null!, arrowRight = null!;

    IEnumerable<(RectTransform Arrow, ArrowDirection Direction, float Degrees)> All =>
        [
            (arrowUp, ArrowDirection.Up, Up),
            (arrowDown, ArrowDirection.Down, Down),
            (arrowLeft, ArrowDirection.Left, Left),
            (arrowRight, ArrowDirection.Right, Right),
        ];

    static RectTransform Body(RectTransform arrow) => (RectTransform)arrow.Children[0];

    /// <summary>That one alone; none for <see cref="ArrowDirection.Auto"/>.</summary>
    public void Show(ArrowDirection shown, ArrowData data)
    {
        foreach (var (arrow, direction, degrees) in All)
        {
            arrow.Owner.SetActiveCheck(direction == shown);
            if (direction != shown)
                continue;
            var body = Body(arrow);
            if (data.OffsetPosition is { } offset)
                body.AnchoredPosition = new Vector2(offset.X, offset.Y);
            // Added to the side's own angle: Right with 15 gives 90 + 15 = 105.
            if (data.Degree != 0)
                body.LocalEuler = new Vector3(0, 0, degrees + data.Degree);
            if (data.IsReverse)
                Mirror(body, -1);
        }
    }

    public void Hide()
    {
        foreach (var (arrow, _, _) in All)
            arrow.Owner.SetActiveCheck(false);
    }

    /// <summary>
    /// Covers the hidden sides too, as any of them may be shown next, and doesn't change which one
    /// is on show.
    /// </summary>
    public void Reset()
    {
        foreach (var (arrow, _, degrees) in All)
        {
            var body = Body(arrow);
            (body.AnchoredPosition, body.LocalEuler) = (Vector2.Zero, new Vector3(0, 0, degrees));
            Mirror(body, 1);
        }
    }

    /// <summary>Draws the eye once more.</summary>
    public void Wink()
    {
        // Scales the arrow and not its picture, whose X scale holds the mirroring.
        foreach (var (arrow, _, _) in All)
            new TweenSequence()
                .Append(arrow.ScaleTo(1.5f, 0.12f).Ease(Engine.Ease.OutQuad))
                .Append(arrow.ScaleTo(1f, 0.3f).Ease(Engine.Ease.OutBack))
                .EndWith(arrow);
    }

    static void Mirror(RectTransform body, float side)
    {
        // Sets X instead of flipping it, so mirroring twice is the same as once. Inactive pictures
        // count, because Reset also reaches sides that are switched off.
        if (body.Owner.Find<Image>(inactive: true) is { } picture)
            picture.Transform.LocalScale = picture.Transform.LocalScale with { X = side };
    }
}

/// <summary>One of several arrows that are shown at once.</summary>
public sealed class TutorialUIArrow : Component
{
    public TutorialArrowSet arrows = null!;
    public TargetRectFitter targetRectFitter = null!;

    public void Setup(ArrowData data, Rect place)
    {
        UpdateRect(place);
        SetupArrow(data);
    }

    public void Setup(ArrowData data, Vector2 point)
    {
        UpdatePosition(point);
        SetupArrow(data);
    }

    /// <summary>
    /// Auto isn't settled here as it is in ShowArrow, so it shows no side.
    /// </summary>
    public void SetupArrow(ArrowData data) => arrows.Show(data.ArrowDirection, data);

    public void UpdateRect(Rect place) => targetRectFitter.FitTo(place);

    public void UpdatePosition(Vector2 anchoredPosition) => Owner.RectTransform.AnchoredPosition = anchoredPosition;

    /// <summary>
    /// The owner stays active and keeps its place; only the sides go.
    /// </summary>
    public void Reset()
    {
        arrows.Hide();
        ResetArrow();
    }

    public void ResetArrow() => arrows.Reset();
}
