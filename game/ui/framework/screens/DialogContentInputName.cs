using Engine.UI;

namespace Mewkin2;

/// <summary>A field for a name, to be shown in a dialog.</summary>
public sealed class DialogContentInputName : Component
{
    public const string AssetPath = "Common/UI/DialogContentInputName";

    public InputField inputField = null!;

    /// <summary>Lets whoever knows the game go on without lessons.</summary>
    public Toggle? isTutorialSkip;

    protected override void OnCreate() => inputField.Filter = ValidateInput;

    public string SetDefaultText(string text) => inputField.Text = text;
    public string GetSubmitText() => inputField.Text;
    public bool GetTutorialSkipFlag() => isTutorialSkip is { IsOn: true };

    /// <summary>Names have no spaces, and nothing that takes two places, such as many small pictures.</summary>
    public static char ValidateInput(string text, int charIndex, char addedChar)
        => addedChar == ' ' || char.IsSurrogate(addedChar) ? '\0' : addedChar;
}
