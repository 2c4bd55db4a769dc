namespace Mewkin2;

// Where it is on the screen: it stays with its character, and gives way to others of its kind.
public abstract partial class UICharaBalloonBase
{
    const float TailRoom = 70f;

    /// <summary>The paper around the words.</summary>
    static readonly Vector2 Border = new(40f, 20f);

    bool givesWay;

    public override Rect Room
    {
        get
        {
            var corner = paper.AnchoredPosition - paper.Size * paper.Pivot;
            return new Rect(corner.X, corner.Y, paper.Size.X, paper.Size.Y);
        }
    }

    protected internal override bool Walks => true;
    protected override bool IsFaded => givesWay;

    /// <summary>It leaves the screen with its character.</summary>
    protected virtual bool StaysWithTarget => true;

    public override void ApplyPosition()
    {
        base.ApplyPosition();
        // What comes after it over the same head would lie on its last words.
        if (isFading && Target.OrNull()?.GetShowingBalloon()?.opening > opening)
            Alpha = 0f;
        givesWay = StaysWithTarget && IsSeen && !IsHeld && (IsCut() || IsCovered() || IsUnderMainScreen() || IsUnderMarker());
        // It grows out of its tail. Unseen it has the size for which its words are drawn.
        CachedTransform.LocalScale = new Vector3(Alpha <= 0f ? 1f : 0.7f + 0.3f * Ease.OutBack.At(Alpha));
        if (StaysWithTarget && Target.IsAlive())
            KeepInSight();
    }

    /// <summary>
    /// Of two in one place only one can be read: the answer to a tap, then a call
    /// that a tap answers, and among equals the newer one.
    /// </summary>
    bool IsCovered()
    {
        foreach (var marker in Manager.Rented)
            if (marker != this && marker is UICharaBalloonBase { IsSeen: true, givesWay: false } other
                && (other.Weight == Weight ? other.opening > opening : other.Weight > Weight) && Overlaps(other))
                return true;
        return false;
    }

    /// <summary>Half a word at the edge of the screen, from somebody who isn't there, says nothing.</summary>
    bool IsCut()
    {
        var (scale, middle) = (GrownScale, Middle);
        var (away, readable) = (Vector2.Abs(middle - Display.Size / 2f), Display.Size / 2f + (Border - paper.Size / 2f) * scale);
        return away.X > readable.X || away.Y > readable.Y;
    }

    /// <summary>Words under a counter or a button can't be read.</summary>
    bool IsUnderMainScreen()
    {
        var words = Words;
        foreach (var part in Manager.MainScreen)
            if (part.Overlaps(words))
                return true;
        return false;
    }

    /// <summary>Nor those under a gift. What the player has asked for, or may tap, shows all the same.</summary>
    bool IsUnderMarker()
    {
        if (Weight > 0)
            return false;
        var words = Words;
        foreach (var marker in Manager.Rented)
            if (marker is { IsSeen: true, MovesAside: true } && marker.CoveredRoom.Overlaps(words))
                return true;
        return false;
    }

    Rect Words
    {
        get
        {
            var (middle, half) = (Middle, (paper.Size / 2f - Border) * GrownScale);
            return Rect.FromMinMax(middle - half, middle + half);
        }
    }

    int Weight => IsAnswer ? 2 : button.IsAlive() ? 1 : 0;

    bool IsAnswer => Target is { IsGone: false, IsTapState: true };

    /// <summary>A touch of two edges covers no words.</summary>
    bool Overlaps(UICharaBalloonBase other)
    {
        const float edge = 20f;
        var between = Middle - other.Middle;
        var room = ((paper.Size + other.paper.Size) / 2f - new Vector2(edge)) * GrownScale;
        return MathF.Abs(between.X) < room.X && MathF.Abs(between.Y) < room.Y;
    }

    /// <summary>Whoever gives way must not come back for having shrunk.</summary>
    float GrownScale => Transform.Parent!.LossyScale.X;

    Vector2 Middle
    {
        get
        {
            var place = Transform.Position;
            return new Vector2(place.X, place.Y) + (paper.AnchoredPosition + new Vector2(0, paper.Size.Y / 2f)) * GrownScale;
        }
    }

    /// <summary>At an edge of the screen it gives way as far as its tail allows; then it leaves with its character.</summary>
    void KeepInSight()
    {
        var (tip, scale) = (Transform.Position, Transform.LossyScale.X);
        var (half, height) = (paper.Size.X / 2f * scale, (paper.AnchoredPosition.Y + paper.Size.Y) * scale);
        var down = Math.Clamp(tip.Y + height - Display.Size.Y, 0f, height);
        var (room, center) = (Math.Max(half - TailRoom * scale, 0f), Math.Clamp(tip.X, half, Math.Max(half, Display.Size.X - half)));
        Transform.Position = new Vector3(tip.X, tip.Y - down, 0f);
        paper.AnchoredPosition = paper.AnchoredPosition with { X = Math.Clamp(center - tip.X, -room, room) / scale };
    }
}
