using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>A tab with one look while it is selected and another while it can be.</summary>
public sealed class UITabItem : Component
{
    public Button button = null!;
    public SceneObject activeRoot = null!;
    public SceneObject inactiveRoot = null!;
    public Label[] texts = [];
    public Image[] icons = [];

    public void SetText(string text)
    {
        foreach (var label in texts)
            label.Text = text;
    }

    public void SetIcon(Sprite sprite)
    {
        foreach (var icon in icons)
            icon.Sprite = sprite;
    }

    /// <summary>The selected tab can't be pressed.</summary>
    public void SetTabInteractable(bool interactable, bool canChangeSibling)
    {
        button.Interactable = interactable;
        inactiveRoot.SetActiveCheck(interactable);
        activeRoot.SetActiveCheck(!interactable);
        if (!interactable && canChangeSibling)
            Transform.SetAsFirstSibling();
    }
}
