using Engine.UI;

namespace Mewkin2;

/// <summary>A text that becomes a field to write in when it is tapped.</summary>
public sealed class UIInputText : Component, IPointerClick
{
    public InputField form = null!;

    /// <summary>What stands in the field; long texts move along while somebody writes.</summary>
    public Label text = null!;

    [NotSaved] public Action<InputField, string>? OnCallbackValueInput;
    [NotSaved] public Action<InputField, string>? OnCallbackEndEdit;

    public string InputText { get; private set; } = "";
    public string Placeholder { get; private set; } = "";

    protected override void OnStart()
    {
        form.Filter = OnValueInput;
        form.Ended.Add(_ => OnEndEdit());
        Placeholder = text.Text;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!form.Enabled)
            OnClickEdit();
    }

    public void OnClickEdit()
    {
        form.Enabled = true;
        form.BeginEditing();
    }

    char OnValueInput(string text, int charIndex, char addedChar)
    {
        OnCallbackValueInput?.Invoke(form, addedChar.ToString());
        return addedChar;
    }

    public void OnEndEdit()
    {
        form.Enabled = false;
        InputText = form.Text;
        text.Transform.LocalPosition = Vector3.Zero;
        OnCallbackEndEdit?.Invoke(form, InputText);
    }
}
