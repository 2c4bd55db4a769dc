/*
 * Turns a pressed key into a change of the text, the cursor or the selection. OnKey offers it to
 * TakeShortcut first and to TakeKey only if that declines, so Shift+Delete cuts before plain
 * Delete can erase. Moves go through MoveTo, which takes the anchor along unless Shift extends the
 * selection, and Show follows once text and cursor are settled.
 */
using Engine.Input;
using Engine.Text;

namespace Engine.UI;

// What keys do in a text.
public partial class InputField
{
    public void OnKey(Key key)
    {
        // While an input method is at work, the keys are its own.
        if (unfinished.Length > 0)
            return;
        var (control, shift) = (PlayerInput.IsHeld(Key.Control) || PlayerInput.IsHeld(Key.Command), PlayerInput.IsHeld(Key.Shift));
        if (!TakeShortcut(key, control, shift))
            TakeKey(key, control, shift);
    }

    bool TakeShortcut(Key key, bool control, bool shift)
    {
        switch (key)
        {
            case Key.A when control: SelectAll(); return true;
            case Key.V when control:
            case Key.Insert when shift: OnText(Clipboard.Read()); return true;
            case Key.C when control:
            case Key.Insert when control: Copy(); return true;
            case Key.X when control:
            case Key.Delete when shift:
                // Erases only what reached the clipboard, so a secret text stays whole; the key
                // counts as taken either way.
                if (Copy())
                    Erase(First, Last);
                return true;
            case Key.Z when control && !shift: Go(history.Undo(text, cursor)); return true;
            case Key.Z or Key.Y when control: Go(history.Redo(text, cursor)); return true;
            default: return false;
        }
    }

    /// <summary>What shows as dots stays where it is.</summary>
    bool Copy()
    {
        if (!HasSelection || IsSecret)
            return false;
        Clipboard.Copy(SelectedText);
        return true;
    }

    void Go((string Text, int Cursor)? then)
    {
        if (then is not { } state)
            return;
        // The cursor belongs to the restored text, so the text goes in first. Null means there is
        // no state to go to.
        Set(state.Text, tell: true);
        MoveTo(state.Cursor, selecting: false);
        Show();
    }

    void TakeKey(Key key, bool byWord, bool selecting)
    {
        // A secret text counts as a single word, so jumps by word go to its ends and don't show
        // where its words lie.
        var (left, right) = !byWord ? (Before(cursor), After(cursor))
            : IsSecret ? (0, text.Length)
            : (Words.StartBefore(text, cursor), Words.EndAfter(text, cursor));
        switch (key)
        {
            case Key.Backspace or Key.Delete when HasSelection: Erase(First, Last); break;
            case Key.Backspace: Erase(left, cursor, byWord ? 0 : -1); break;
            case Key.Delete: Erase(cursor, right); break;
            // Without Shift, an arrow first drops the selection at its own side: with 2 to 5
            // selected, Left goes to 2 and Right to 5, even by word.
            case Key.Left: MoveTo(HasSelection && !selecting ? First : left, selecting); break;
            case Key.Right: MoveTo(HasSelection && !selecting ? Last : right, selecting); break;
            case Key.Up when Multiline: MoveTo(Beside(0, 1), selecting); break;
            case Key.Down when Multiline: MoveTo(Beside(0, -1), selecting); break;
            case Key.Home: MoveTo(Multiline && !byWord ? Beside(-1, 0) : 0, selecting); break;
            case Key.End: MoveTo(Multiline && !byWord ? Beside(1, 0) : text.Length, selecting); break;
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
        // This field stays even if it isn't usable, since the next is counted from its index. As
        // the last of three, it leads to (2 + 1) % 3, the first.
        fields.RemoveAll(field => field != this && !field.IsUsable);
        var next = fields[(fields.IndexOf(this) + 1) % fields.Count];
        EndEditing();
        next.BeginEditing();
    }

    // Characters beyond the first plane take two places and are passed as one.
    int Before(int at) => Math.Max(0, at - (at > 1 && char.IsLowSurrogate(text[at - 1]) ? 2 : 1));
    /// <summary>
    /// With a pair at 1 and 2, After(1) is 3 and Before(3) is 1. At the ends of the text both stay
    /// where they are.
    /// </summary>
    int After(int at) => Math.Min(text.Length, at + (at < text.Length && char.IsHighSurrogate(text[at]) ? 2 : 1));
}
