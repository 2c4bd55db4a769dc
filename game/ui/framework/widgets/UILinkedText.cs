using Engine.UI;

namespace Mewkin2;

/// <summary>Tells which link of a text was touched.</summary>
public sealed class UILinkedText : Component, IPointerClick
{
    public event Action<string>? onClickLink;

    public void OnPointerClick(PointerEvent e)
    {
        if (Get<Label>()?.LinkAt(e.Position) is { } link)
            onClickLink?.Invoke(link);
    }
}
