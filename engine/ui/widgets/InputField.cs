using System.Numerics;
using Engine.Input;

namespace Engine.UI;

/// <summary>A line or more of text that the player can edit, also through an input method.</summary>
public sealed partial class InputField : Selectable, IPointerClick, IBeginDrag, IDrag, IEndDrag, IFocus, ITextReceiver
{
    [Saved] string text = "";
    string unfinished = "";
    int unfinishedCursor;
    int cursor;

    /// <summary>Shows the text. In a field of one line it moves aside to keep the cursor in sight: a clip around it hides the rest.</summary>
    public Label? Label;

    /// <summary>Shows while there is no text.</summary>
    public Graphic? Placeholder;

    /// <summary>Marks the place of the next character; a graphic below the label's object.</summary>
    public Graphic? Caret;

    /// <summary>0 for no limit.</summary>
    public int MaxLength;

    /// <summary>Enter begins a new line instead of ending the editing.</summary>
    public bool Multiline;

    /// <summary>Shows dots.</summary>
    public bool IsSecret;

    /// <summary>Gets the text, the place and the new character; gives the character to insert, or '\0' for none.</summary>
    [NotSaved] public Func<string, int, char, char>? Filter;

    public SavedEvent<string> Changed = new();

    /// <summary>The player is done: by Enter, or by touching something else, which hears of its touch only after this.</summary>
    public SavedEvent<string> Ended = new();

    public bool IsEditing { get; private set; }

    public string Text { get => text; set => Set(value, tell: true); }

    public void SetWithoutEvent(string value) => Set(value, tell: false);

    public void BeginEditing()
    {
        if (IsEditing || !IsUsable)
            return;
        IsEditing = true;
        MoveTo(text.Length, selecting: false);
        Focus.Give(this);
        TextEntry.Receiver = this;
        Show();
    }

    public void EndEditing()
    {
        if (Focus.Current == this)
            Focus.Give(null);
    }

    void IFocus.OnFocusLost()
    {
        // What the player sees is what they meant, also before the input method has been told so.
        if (unfinished.Length > 0)
            OnText(unfinished);
        IsEditing = false;
        if (TextEntry.Receiver == this)
            TextEntry.Receiver = null;
        Show();
        Ended.Invoke(text);
    }

    protected override void OnStart() => Show();

    protected override void OnDisable()
    {
        EndEditing();
        base.OnDisable();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsEditing && Caret.IsAlive())
            Caret.Enabled = Clock.UnscaledNow % 1 < 0.6;
    }

    void Set(string value, bool tell)
    {
        value ??= "";
        if (MaxLength > 0 && value.Length > MaxLength)
            value = value[..MaxLength];
        if (value == text)
            return;
        text = value;
        MoveTo(Math.Min(cursor, text.Length), selecting: false);
        Show();
        if (tell)
            Changed.Invoke(text);
    }

    public void OnText(string entered)
    {
        unfinished = "";
        var result = text.Remove(First, Last - First);
        cursor = First;
        foreach (var typed in entered)
        {
            var c = Filter is null ? typed : Filter(result, cursor, typed);
            if (c == '\0' || c < ' ' && !(Multiline && c == '\n') || MaxLength > 0 && result.Length >= MaxLength)
                continue;
            result = result.Insert(cursor++, c.ToString());
        }
        Set(result, tell: true);
        Show();
    }

    public void OnComposition(string composed, int at)
    {
        (unfinished, unfinishedCursor) = (composed, Math.Clamp(at, 0, composed.Length));
        Show();
    }

    public void OnKey(Key key)
    {
        // While an input method is at work, the keys are its own.
        if (unfinished.Length > 0)
            return;
        if (PlayerInput.IsHeld(Key.Control) || PlayerInput.IsHeld(Key.Command))
            TakeShortcut(key);
        else
            TakeKey(key);
    }

    void TakeKey(Key key)
    {
        var selecting = PlayerInput.IsHeld(Key.Shift);
        switch (key)
        {
            case Key.Backspace or Key.Delete when HasSelection: Erase(First, Last); break;
            case Key.Backspace: Erase(Before(cursor), cursor); break;
            case Key.Delete: Erase(cursor, After(cursor)); break;
            case Key.Left: MoveTo(HasSelection && !selecting ? First : Before(cursor), selecting); break;
            case Key.Right: MoveTo(HasSelection && !selecting ? Last : After(cursor), selecting); break;
            case Key.Up when Multiline: MoveTo(Beside(0, 1), selecting); break;
            case Key.Down when Multiline: MoveTo(Beside(0, -1), selecting); break;
            case Key.Home: MoveTo(Multiline ? Beside(-1, 0) : 0, selecting); break;
            case Key.End: MoveTo(Multiline ? Beside(1, 0) : text.Length, selecting); break;
            case Key.Tab: EditNext(); return;
            case Key.Enter when Multiline: OnText("\n"); break;
            case Key.Enter or Key.Escape: EndEditing(); return;
        }
        Show();
    }

    /// <summary>To the next field of the same screen, and after the last one to the first.</summary>
    void EditNext()
    {
        var fields = (Owner.FindInParents<Canvas>()?.Owner ?? Owner).FindAll<InputField>();
        fields.RemoveAll(field => field != this && !field.IsUsable);
        var next = fields[(fields.IndexOf(this) + 1) % fields.Count];
        EndEditing();
        next.BeginEditing();
    }

    void Erase(int from, int to)
    {
        cursor = from;
        Set(text.Remove(from, to - from), tell: true);
    }

    // Characters beyond the first plane take two places and are passed as one.
    int Before(int at) => Math.Max(0, at - (at > 1 && char.IsLowSurrogate(text[at - 1]) ? 2 : 1));
    int After(int at) => Math.Min(text.Length, at + (at < text.Length && char.IsHighSurrogate(text[at]) ? 2 : 1));

    void Show()
    {
        if (Placeholder.IsAlive())
            Placeholder.Enabled = text.Length == 0 && unfinished.Length == 0;
        if (!Label.IsAlive())
            return;
        Label.Style = Label.Style with { RichText = false, Wrap = Multiline };
        var shown = IsSecret ? new string('●', text.Length) : text;
        Label.Text = shown.Insert(Math.Min(cursor, shown.Length), unfinished);
        ShowCursor();
    }

    Rect ITextReceiver.Cursor
    {
        get
        {
            var area = ((Caret.OrNull() ?? Label)?.Rect ?? Owner.RectTransform).WorldRect;
            var min = Canvas.ToScreen(Transform, new Vector3(area.Min, Transform.Position.Z));
            return new Rect(min.X, min.Y, area.Width, area.Height);
        }
    }
}
