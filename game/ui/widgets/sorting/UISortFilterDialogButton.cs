/*
 * Gives the dialog's buttons a common base that remembers what they stand for and reports taps.
 * Setup stores an order or a filter through Keep, and OnClick hands the button itself to the
 * handler, which reads back the one it expects. A tap doesn't change the look by itself; the
 * handler calls SetActive for that.
 */
using Engine.Rendering;
using Engine.UI;
using static Mewkin2.UISortFilterDialog;

namespace Mewkin2;

/// <summary>Stands for one way to sort, or for one filter.</summary>
public abstract class UISortFilterDialogButtonBase : Component
{
    Action<UISortFilterDialogButtonBase>? onClick;

    public SortInfo? SortInfo { get; private set; }
    public FilterInfo? FilterInfo { get; private set; }

    /// <summary>
    /// Sets both together, so a button that gets a filter forgets an order it had before.
    /// </summary>
    protected void Keep(SortInfo? sortInfo, FilterInfo? filterInfo, Action<UISortFilterDialogButtonBase> onClick)
        => (SortInfo, FilterInfo, this.onClick) = (sortInfo, filterInfo, onClick);

    public abstract void Setup(FilterInfo filterInfo, Action<UISortFilterDialogButtonBase> onClick);

    /// <summary>
    /// Switches between the chosen and the normal look. Whether the button appears at all depends
    /// on its Owner.
    /// </summary>
    public abstract void SetActive(bool active);

    public void OnClick() => onClick?.Invoke(this);
}

/// <summary>A button with words.</summary>
public sealed class UISortFilterDialogButton : UISortFilterDialogButtonBase
{
    public SceneObject activeRoot = null!;
    public SceneObject inactiveRoot = null!;
    public Label activeText = null!;
    public Label inactiveText = null!;

    public void Setup(SortInfo sortInfo, Action<UISortFilterDialogButtonBase> onClick)
    {
        // Both labels get the name, because SetActive only swaps the roots.
        Keep(sortInfo, null, onClick);
        (activeText.Text, inactiveText.Text) = (sortInfo.Name, sortInfo.Name);
    }

    public override void Setup(FilterInfo filterInfo, Action<UISortFilterDialogButtonBase> onClick)
    {
        Keep(null, filterInfo, onClick);
        (activeText.Text, inactiveText.Text) = (filterInfo.Name, filterInfo.Name);
    }

    public override void SetActive(bool active)
    {
        activeRoot.SetActive(active);
        inactiveRoot.SetActive(!active);
    }
}

/// <summary>A button with a colour.</summary>
public sealed class UISortFilterDialogButtonColor : UISortFilterDialogButtonBase
{
    [Serializable]
    public struct Data
    {
        /// <summary>
        /// Is compared with the FilterId, which GetColorFilterInfos takes from ColorVariationId.
        /// </summary>
        public int Id;
        public Sprite Sprite;
    }

    public SceneObject activeRoot = null!;
    public Image colorImage = null!;
    public Data[] dataList = [];

    public override void Setup(FilterInfo filterInfo, Action<UISortFilterDialogButtonBase> onClick)
    {
        Keep(null, filterInfo, onClick);
        // Data is a struct, so Find gives a default value and not null if no id matches, and the
        // image then gets the default Sprite.
        colorImage.Sprite = Array.Find(dataList, data => data.Id == filterInfo.FilterId).Sprite;
    }

    /// <summary>
    /// There is no second root to swap as in the button with words; only the mark goes on and off.
    /// </summary>
    public override void SetActive(bool active) => activeRoot.SetActive(active);
}
