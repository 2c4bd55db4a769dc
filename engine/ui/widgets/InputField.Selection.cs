using System.Numerics;
using Engine.Input;
using Engine.Text;

namespace Engine.UI;

// The cursor, what is selected, and the part of a long text that shows.
public partial class InputField : IWheel
{
    /// <summary>Where the selection began; without one it is where the cursor is.</summary>
    int anchor;

    /// <summary>Seconds between two clicks that belong together.</summary>
    const float DoubleClick = 0.4f;

    /// <summary>How far apart they may be, in pixels of a phone.</summary>
    const float SamePlace = 16f;

    double clickedAt = double.NegativeInfinity;
    Vector2 clicked;
    float? coverAlpha;

    /// <summary>How far the label has moved aside.</summary>
    float moved;

    /// <summary>
    /// Lies behind what is selected, and underlines what an input method has not
    /// finished; a graphic below the label's object, as the caret.
    /// </summary>
    public Graphic? Highlight;

    public string SelectedText => text[First..Last];

    int First => Math.Min(cursor, anchor);
    int Last => Math.Max(cursor, anchor);
    bool HasSelection => cursor != anchor;

    public void SelectAll()
    {
        (anchor, cursor) = (0, text.Length);
        Show();
    }

    void MoveTo(int place, bool selecting)
    {
        cursor = place;
        if (!selecting)
            anchor = place;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!IsEditing)
            BeginEditing();
        else if (e.IsDragging)
            return;
        else if (Clock.UnscaledNow - clickedAt < DoubleClick && Vector2.Distance(e.Position, clicked) < SamePlace * Display.PhonePixel)
            SelectWord(e.Position);
        else
            Point(e.Position, selecting: PlayerInput.IsHeld(Key.Shift));
        (clickedAt, clicked) = (Clock.UnscaledNow, e.Position);
    }

    void SelectWord(Vector2 screen)
    {
        Point(screen, selecting: false);
        if (unfinished.Length > 0 || !Label.IsAlive())
            return;
        // The nearest gap may lie on either side of the character that was meant.
        var isBefore = Label.Rect.ToLocal(Canvas.FromScreen(Label.Rect, screen)).X < Label.PlaceOf(cursor).X;
        (anchor, cursor) = IsSecret ? (0, text.Length) : Words.Around(text, isBefore ? cursor - 1 : cursor);
        Show();
    }

    /// <summary>
    /// A field that nobody edits leaves the drag to the list in which it may lie; so
    /// does the wheel, whose fingers have numbers below 0.
    /// </summary>
    public void OnBeginDrag(PointerEvent e)
    {
        if (IsEditing && e.Id >= 0)
        {
            Point(e.PressPosition, selecting: false);
            return;
        }
        for (var t = Transform.Parent; t is not null; t = t.Parent)
            if (t.Owner.Get<IDrag>() is not null)
            {
                e.Dragged = t.Owner;
                t.Owner.Get<IBeginDrag>()?.OnBeginDrag(e);
                return;
            }
    }

    public void OnDrag(PointerEvent e)
    {
        if (IsEditing && e.Id >= 0)
            Point(e.Position, selecting: true);
    }

    public void OnEndDrag(PointerEvent e) { }

    /// <summary>Many lines that are edited turn with the wheel; otherwise it is for the list around them.</summary>
    public void OnWheel(PointerEvent e)
    {
        if (IsEditing && Multiline && Label.IsAlive() && Room() is var (least, most) && least != most)
        {
            MoveLabel(Math.Clamp(moved + e.Wheel.Y * LineHeight, least, most));
            ShowMarks();
            return;
        }
        for (var t = Transform.Parent; t is not null; t = t.Parent)
            if (t.Owner.Get<IWheel>() is Component { ActiveAndEnabled: true } list)
            {
                ((IWheel)list).OnWheel(e);
                return;
            }
    }

    void Point(Vector2 screen, bool selecting)
    {
        if (unfinished.Length > 0 || !Label.IsAlive())
            return;
        MoveTo(CharacterAt(Label.Rect.ToLocal(Canvas.FromScreen(Label.Rect, screen))), selecting);
        Show();
    }

    /// <summary>The place between two characters that is nearest to a point, first by line, then along it.</summary>
    int CharacterAt(Vector2 point)
    {
        var (nearest, least) = (0, float.MaxValue);
        for (var i = 0; i <= text.Length; i = i == text.Length ? i + 1 : After(i))
        {
            var away = Vector2.Abs(Label!.PlaceOf(i) - point);
            var distance = MathF.Round(away.Y / Label.FontSize) * 1_000_000 + away.X;
            if (distance < least)
                (nearest, least) = (i, distance);
        }
        return nearest;
    }

    /// <summary>The place a line above or below the cursor, or at an end of its line.</summary>
    int Beside(int end, int lines)
    {
        const float farAway = 100_000;
        return Label.IsAlive() ? CharacterAt(Label.PlaceOf(cursor) + new Vector2(end * farAway, lines * LineHeight)) : cursor;
    }

    void ShowCursor()
    {
        KeepInSight(CursorPlace);
        ShowMarks();
    }

    void ShowMarks()
    {
        if (Caret.IsAlive())
        {
            Caret.Enabled = IsEditing;
            // As high as the letters: an input method shows its choices below the caret.
            Caret.Rect.Size = Caret.Rect.Size with { Y = Label!.FontSize * 1.2f };
            Place(Caret, CursorPlace);
        }
        if (!Highlight.IsAlive())
            return;
        Highlight.Enabled = IsEditing && (HasSelection || unfinished.Length > 0);
        coverAlpha ??= Highlight.Color.A;
        Highlight.Color = Highlight.Color.WithAlpha(coverAlpha.Value);
        if (unfinished.Length > 0)
            Underline(Label!.PlaceOf(cursor), Label.PlaceOf(cursor + unfinished.Length));
        else if (HasSelection)
            Cover(Label!.PlaceOf(First), Label.PlaceOf(Last));
    }

    void Underline(Vector2 from, Vector2 to)
    {
        if (from.Y - to.Y > LineHeight / 2)
        {
            Cover(from, to);
            return;
        }
        // A thin line has to be stronger than an area behind the letters.
        Highlight!.Color = Highlight.Color.WithAlpha(1);
        var half = Label!.FontSize * 0.55f;
        Highlight.Rect.Size = new Vector2(Math.Max(to.X - from.X, 0), Label.FontSize * 0.08f);
        Place(Highlight, (from + to) / 2 - new Vector2(0, half));
    }

    void Cover(Vector2 from, Vector2 to)
    {
        // Over several lines it takes their whole width.
        if (from.Y - to.Y > LineHeight / 2)
            (from.X, to.X) = (Label!.Rect.Rect.X, Label.Rect.Rect.Right);
        Highlight!.Rect.Size = new Vector2(to.X - from.X, from.Y - to.Y + LineHeight);
        Place(Highlight, (from + to) / 2);
    }

    void Place(Graphic mark, Vector2 at)
        => mark.Rect.LocalPosition = new Vector3(mark.Transform.Parent == Label!.Transform ? at : at + Label.Rect.AnchoredPosition, 0);

    float LineHeight => Label!.FontSize * Label.Style.LineHeight;

    Vector2 CursorPlace => Label!.PlaceOf(IsEditing ? cursor + unfinishedCursor * Math.Sign(unfinished.Length) : 0);

    /// <summary>A text longer than the field moves as far as the cursor needs.</summary>
    void KeepInSight(Vector2 cursor)
    {
        var ((from, to, half), at) = (Window(), Along(cursor));
        var (least, most) = Room();
        MoveLabel(Math.Clamp(Math.Min(Math.Max(moved, from - at + half), to - at - half), least, most));
    }

    void MoveLabel(float wanted)
    {
        Label!.Rect.AnchoredPosition += Way * (wanted - moved);
        moved = wanted;
    }

    /// <summary>How far a long text may move, with no gap at its ends.</summary>
    (float Least, float Most) Room()
    {
        var (from, to, half) = Window();
        var (start, end) = (Along(Label!.PlaceOf(0)) - half, Along(Label.PlaceOf(Label.Text.Length)) + half);
        return end - start > to - from ? (to - end, from - start) : (0, 0);
    }

    /// <summary>One line moves to the side, many lines upwards.</summary>
    Vector2 Way => Multiline ? -Vector2.UnitY : Vector2.UnitX;

    float Along(Vector2 place) => Vector2.Dot(place, Way);

    /// <summary>Where the text shows, along its way, and how far a line reaches to both sides of its places.</summary>
    (float From, float To, float Half) Window()
    {
        var area = Label!.Rect.Rect;
        var (from, to) = (Along(new(area.X, area.Top)), Along(new(area.Right, area.Y)));
        return (from, to, Multiline ? Math.Min(LineHeight, to - from) / 2 : 0);
    }
}
