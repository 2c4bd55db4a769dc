using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>A picture with a title and a text, to be shown in a dialog.</summary>
public sealed class DialogContentIcon : Component
{
    public const string AssetPath = "Common/UI/DialogContentIcon";

    public Image icon = null!;
    public Label textTitle = null!;
    public Label textBody = null!;

    /// <summary>Below the picture, such as an amount.</summary>
    public Label? textIconSubText;

    public void Set(Sprite iconSprite, string title, string body)
        => (icon.Sprite, textTitle.Text, textBody.Text) = (iconSprite, title, body);
}
