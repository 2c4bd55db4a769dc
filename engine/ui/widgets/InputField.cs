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
    readonly TextHistory history = new();

    /// <summary>
    /// Shows the text. In a field of one line it moves aside to keep the cursor in sight: a clip around it hides the rest.
    /// </summary>
    public Label? Label;

    /// <summary>Shows while there is no text.</summary>
    public Graphic? Placeholder;

    /// <summary>Shows while there is something to erase.</summary>
    public SceneObject? Eraser;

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

    public string Text { get => text; set => Replace(value, tell: true); }

    /// <summary>With what an input method has not finished yet: what the player sees, unless it is secret.</summary>
    public string ShownText => text.Insert(cursor, unfinished);

    public void SetWithoutEvent(string value) => Replace(value, tell: false);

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

    void Replace(string value, bool tell)
    {
        value ??= "";
        if (value == text)
            return;
        history.Clear();
        Set(value, tell);
    }

    void Set(string value, bool tell)
    {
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
        var (result, at) = (text.Remove(First, Last - First), First);
        foreach (var typed in entered)
        {
            var c = Filter is null ? typed : Filter(result, at, typed);
            if (c == '\0' || c < ' ' && !(Multiline && c == '\n') || MaxLength > 0 && result.Length >= MaxLength)
                continue;
            result = result.Insert(at++, c.ToString());
        }
        Edit(result, at, entered.Length == 1 && !HasSelection ? 1 : 0);
        Show();
    }

    public void OnComposition(string composed, int at)
    {
        if (composed.Length > 0 && HasSelection)
            Erase(First, Last);
        (unfinished, unfinishedCursor) = (composed, Math.Clamp(at, 0, composed.Length));
        Show();
    }

    void Erase(int from, int to, int way = 0) => Edit(text.Remove(from, to - from), from, way);

    void Edit(string edited, int place, int way)
    {
        if (edited != text)
            history.Keep(text, cursor, way);
        MoveTo(place, selecting: false);
        Set(edited, tell: true);
    }

    void Show()
    {
        var isEmpty = text.Length == 0 && unfinished.Length == 0;
        if (Placeholder.IsAlive())
            Placeholder.Enabled = isEmpty;
        if (Eraser.IsAlive())
            Eraser.SetActive(!isEmpty);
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
            var max = Canvas.ToScreen(Transform, new Vector3(area.Max, Transform.Position.Z));
            // The line under what is unfinished stays in sight.
            return Rect.FromMinMax(min - new Vector2(0, (max.Y - min.Y) * 0.15f), max);
        }
    }
}
