/*
 * Hands a text and an optional icon on to insertText, which shows them.
 */
using Engine.Rendering;

namespace Mewkin2;

public sealed class UIPuzzleRecipeListCellLabel : Component
{
    public sealed class Param
    {
        public Sprite? Icon;
        public string Text = "";
    }

    public UITextInsertIcon insertText = null!;

    public void Setup(Param param) => insertText.Setup(param.Text, param.Icon);
}
