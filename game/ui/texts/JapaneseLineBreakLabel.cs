/*
 * Feeds the label on the same owner with text that Core has already broken to the label's width.
 * SetText keeps the unbroken text, and each reshape formats it afresh, so that old breaks don't
 * pile up.
 */
using Engine.Text;
using Engine.UI;

namespace JapaneseLineBreak;

/// <summary>Breaks the lines of the label beside it, anew whenever its rectangle changes.</summary>
public sealed class JapaneseLineBreakLabel : Component, IReshaped
{
    [Saved] string text = "";
    Label? label;

    Label Label => label ??= Owner.Get<Label>() ?? throw new InvalidOperationException($"{Owner.Path} has no label");

    public float textWidth
    {
        get => Label.Rect.Size.X;
        set => ((RectTransform)Transform).Size = new Vector2(value, Label.Rect.Size.Y);
    }

    public float fontSize
    {
        get => Label.FontSize;
        set => Label.FontSize = value;
    }

    public void SetText(string newText)
    {
        text = newText;
        UpdateText();
    }

    public void UpdateText() => UpdateText(text);

    /// <summary>Shows another text until the next change.</summary>
    public void UpdateText(string shown)
    {
        // The label's own wrapping is off, or it could add breaks to those from Core.
        Label.Style = Label.Style with { Wrap = false, Overflow = TextOverflow.Show };
        Label.Text = Core.GetFormattedText(textWidth, Label.Style, shown);
    }

    /// <summary>
    /// Returns to the kept text, so one shown through UpdateText(string) is replaced here.
    /// </summary>
    void IReshaped.OnReshaped() => UpdateText();
}
