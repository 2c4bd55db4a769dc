using System.Numerics;
using Engine.Input;

namespace Engine.UI;

// The cursor, what is selected, and the part of a long text that shows.
public partial class InputField
{
    /// <summary>Where the selection began; without one it is where the cursor is.</summary>
    int anchor;

    /// <summary>How far the label has moved aside.</summary>
    float moved;

    /// <summary>Lies behind what is selected, and underlines what an input method has not finished; a graphic below the label's object, as the caret.</summary>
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

    void TakeShortcut(Key key)
    {
        switch (key)
        {
            case Key.A: SelectAll(); break;
            case Key.V: OnText(Clipboard.Read()); break;
            // What shows as dots stays where it is.
            case Key.C or Key.X when HasSelection && !IsSecret:
                Clipboard.Copy(SelectedText);
                if (key == Key.X)
                    Erase(First, Last);
                break;
        }
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!IsEditing)
            BeginEditing();
        else if (!e.IsDragging)
            Point(e.Position, selecting: PlayerInput.IsHeld(Key.Shift));
    }

    /// <summary>A field that nobody edits leaves the drag to the list in which it may lie; so does the wheel, whose fingers have numbers below 0.</summary>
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
        return Label.IsAlive() ? CharacterAt(Label.PlaceOf(cursor) + new Vector2(end * farAway, lines * Label.FontSize * Label.Style.LineHeight)) : cursor;
    }

    void ShowCursor()
    {
        var at = Label!.PlaceOf(IsEditing ? cursor + unfinishedCursor * Math.Sign(unfinished.Length) : 0);
        KeepInSight(at);
        if (Caret.IsAlive())
        {
            Caret.Enabled = IsEditing;
            Place(Caret, at);
        }
        if (!Highlight.IsAlive())
            return;
        Highlight.Enabled = IsEditing && (HasSelection || unfinished.Length > 0);
        if (unfinished.Length > 0)
            Underline(Label.PlaceOf(cursor), Label.PlaceOf(cursor + unfinished.Length));
        else if (HasSelection)
            Cover(Label.PlaceOf(First), Label.PlaceOf(Last));
    }

    void Underline(Vector2 from, Vector2 to)
    {
        var half = Label!.FontSize * 0.55f;
        Highlight!.Rect.Size = new Vector2(Math.Max(to.X - from.X, 0), Label.FontSize * 0.08f);
        Place(Highlight, (from + to) / 2 - new Vector2(0, half));
    }

    void Cover(Vector2 from, Vector2 to)
    {
        var (area, line) = (Label!.Rect.Rect, Label.FontSize * Label.Style.LineHeight);
        // Over several lines it takes their whole width.
        if (from.Y - to.Y > line / 2)
            (from.X, to.X) = (area.X, area.Right);
        Highlight!.Rect.Size = new Vector2(to.X - from.X, from.Y - to.Y + line);
        Place(Highlight, (from + to) / 2);
    }

    void Place(Graphic mark, Vector2 at)
        => mark.Rect.LocalPosition = new Vector3(mark.Transform.Parent == Label!.Transform ? at : at + Label.Rect.AnchoredPosition, 0);

    /// <summary>A text longer than the field moves as far as the cursor needs, and leaves no gap at its ends: one line to the side, many lines upwards.</summary>
    void KeepInSight(Vector2 cursor)
    {
        var (area, way) = (Label!.Rect.Rect, Multiline ? -Vector2.UnitY : Vector2.UnitX);
        float Along(Vector2 place) => Vector2.Dot(place, way);
        var (from, to) = (Along(new(area.X, area.Top)), Along(new(area.Right, area.Y)));
        // Places are on the middle of their lines.
        var half = Multiline ? Math.Min(Label.FontSize * Label.Style.LineHeight, to - from) / 2 : 0;
        var (start, end, at) = (Along(Label.PlaceOf(0)) - half, Along(Label.PlaceOf(Label.Text.Length)) + half, Along(cursor));
        var wanted = 0f;
        if (end - start > to - from)
            wanted = Math.Clamp(Math.Min(Math.Max(moved, from - at + half), to - at - half), to - end, from - start);
        Label.Rect.AnchoredPosition += way * (wanted - moved);
        moved = wanted;
    }
}
