using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>An item in a round frame; it gives way under the finger.</summary>
public sealed class ItemLinkIcon : Component, IPointerDown, IPointerUp
{
    public static readonly Color Color_Default = new(1f, 0.9137f, 0.6588f),
        Color_Default_Assign = Color.White,
        Color_Blank = new(0.9f, 0.8482f, 0.693f);

    public Image itemIcon = null!;
    public Image? itemIconFrameCircle;

    /// <summary>Lies on the paper of a work screen, where a white frame stands out.</summary>
    public bool IsAssign;

    Tween? press;

    /// <summary>Null while the frame is empty.</summary>
    public Item? ItemInfo { get; private set; }

    public void SetItemLink(Item? item) => SetItem(item, IsAssign ? Color_Default_Assign : Color_Default);
    public void SetItemLink(Item? item, Color frameColor) => SetItem(item, frameColor);

    public void SetItem(Item? item, Color frameColor)
    {
        ItemInfo = item;
        if (item is null)
        {
            SetBlank();
            return;
        }
        itemIcon.Enabled = false;
        itemIconFrameCircle?.Color = frameColor;
        item.LoadIcon(icon =>
        {
            if (this.IsAlive() && ItemInfo == item)
                Utility.DrawSprite(itemIcon, icon);
        });
    }

    public void SetBlank()
    {
        ItemInfo = null;
        itemIcon.Enabled = false;
        itemIconFrameCircle?.Color = Color_Blank;
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => React(0.75f, 0.15f);
    void IPointerUp.OnPointerUp(PointerEvent e) => React(1f, 0.3f);

    void React(float scale, float seconds)
    {
        press?.Kill();
        press = itemIcon.Transform.ScaleTo(scale, seconds);
    }
}
