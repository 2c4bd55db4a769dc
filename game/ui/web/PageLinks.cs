using Engine.UI;

namespace Mewkin2;

/// <summary>Lets the links of a page's text be touched.</summary>
public sealed class PageLinks : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (Get<Label>()?.LinkAt(e.Position) is not { } link)
            return;
        SoundEffects.Play(SE_ID.UI_ApplyClick);
        Owner.FindInParents<PageView>(inactive: true)?.Follow(link);
    }
}
