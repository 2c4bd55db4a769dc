using Engine.UI;

namespace Mewkin2;

public abstract partial class UIPickListItemBase
{
    /// <summary>What a cell shows, and who wants to know what the player does with it.</summary>
    public class Data
    {
        /// <summary>How far the finger moves before the icon leaves the list, in units of the layout.</summary>
        public float PickUpStartThreshold;

        /// <summary>Holds the icon while it is dragged.</summary>
        public Transform? DraggedIconParent;

        /// <summary>May refuse a drag.</summary>
        public Func<bool>? CanBeginDrag;

        public Action<PointerEvent, UIPickListItemBase>? OnBeginDrag;
        public Action<PointerEvent>? OnDrag;
        public Action<PointerEvent>? OnEndDrag;
        public Action<UIPickListItemBase>? OnPointerDown;

        /// <summary>Seconds.</summary>
        public float LongPressedTime = 0.3f;

        public Action<UIPickListItemBase>? OnPointerLongDown;
        public Action<UIPickListItemBase>? OnPointerClick;
        public Action<UIPickListItemBase>? OnPointerUp;
        public Action<UIPickListItemBase, PointerEvent>? OnPick;
        public Action<UIPickListItemBase>? OnDrop;

        /// <summary>The icon follows the finger.</summary>
        public bool isEnableTargetDrag = true;

        /// <summary>The camera pans while the icon is near an edge of the screen.</summary>
        public bool IsMoveCameraOnDrag;
    }
}
