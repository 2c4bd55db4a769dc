/*
 * Shows one decoration in a scroll view cell, either from Data with amount, marks and selection,
 * or through SetupThumbnail with picture and name alone. Data copies what it needs from the user's
 * record when it is made and also serves as the key for sorting. UpdateData carries it into the
 * cell, including the click action that OnClick later calls with the cell itself.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A decoration with its marks, and how many can still be put up.</summary>
public sealed class UIThumbnailDeco : ScrollViewItemBase<UIThumbnailDeco.Data>
{
    public sealed class Data(UserDeco userDeco, UIParkDecoMenu? parent, Action<UIThumbnailDeco>? onClick) : ISortableData, ISortableDecoData
    {
        /// <summary>
        /// The record must have a Deco: the marks and the theme are read from it while the object
        /// is being made, so null would throw.
        /// </summary>
        public Deco Deco { get; } = userDeco.Deco!;
        public UIParkDecoMenu? Parent { get; } = parent;
        public Action<UIThumbnailDeco>? OnClick { get; } = onClick;

        /// <summary>As it was when the list was made.</summary>
        public int UsableAmount { get; } = userDeco.UsableAmount;

        public DecoMark[]? Marks { get; } = userDeco.Deco!.GetMarks();
        public UserDeco? FilterUserDecoInfo { get; } = userDeco;
        public DecoTheme? SortTheme { get; } = userDeco.Deco!.GetTheme();
        public DateTime SortLastUseTime { get; } = userDeco.LastPutAt;
        public DateTime SortDate { get; } = userDeco.LastObtainedAt;
        public bool CanSetDeco => UsableAmount > 0;

        public int SortId => Deco.DecoId;
        public int SortNum => UsableAmount;
        /// <summary>
        /// Name, rarity and parameters are the same for each entry, so sorting by them tells no two
        /// decorations apart.
        /// </summary>
        public string SortName => "";
        public int SortRarity => 0;
        public int SortParamTotal => 0;
        public int SortParam(int id) => 0;
    }

    public UIThumbnailBase icon = null!;
    public Button button = null!;

    /// <summary>Says that none is left.</summary>
    public Label? unselectableLabel;

    public UIDecoMarkIconList? decoMarkIconList;
    public Image selectFrame = null!;
    public Label usableAmountLabel = null!;
    public UIButtonInteractableGroup? btnInteractableGroup;
    public SceneObject amountObj = null!;
    public Label? decoName;

    Action<UIThumbnailDeco>? onClick;

    public Deco? DecoInfo { get; private set; }

    public bool IsSelected
    {
        get => selectFrame.Enabled;
        set => selectFrame.Enabled = value;
    }

    protected override void OnCreate() => selectFrame.Enabled = false;

    /// <summary>
    /// Lasts only until the next UpdateData, which replaces it with the action from the data.
    /// </summary>
    public void SetOnClick(Action<UIThumbnailDeco>? onClick) => this.onClick = onClick;
    public void OnClick() => onClick?.Invoke(this);

    public override bool UpdateData(Data? data)
    {
        // Without data the cell keeps what it showed before.
        if (data is null)
            return false;
        (onClick, DecoInfo) = (data.OnClick, data.Deco);
        icon.SetIcon(data.Deco);
        decoMarkIconList?.Setup(data.Marks);
        usableAmountLabel.Text = $"{data.UsableAmount}";
        Owner.SetActiveCheck(true);
        button.Interactable = data.CanSetDeco;
        btnInteractableGroup?.Reload();
        unselectableLabel?.Owner.SetActiveCheck(!data.CanSetDeco);
        // The frame is set here only when some are left, the data has a parent menu and that menu
        // has a chosen decoration. If decoration 7 is chosen, a cell for 7 with 2 left is framed
        // and a cell for 8 is not.
        if (data is { CanSetDeco: true, Parent.CurrentItemDeco: { } chosen })
            IsSelected = chosen.DecoId == data.Deco.DecoId;
        return false;
    }

    /// <summary>Only what it is.</summary>
    public void SetupThumbnail(Deco deco)
    {
        // Works without Data, so DecoInfo and the click action stay as they were.
        icon.SetIcon(deco);
        decoName?.Text = deco.Name;
        // The amount and the marks are hidden rather than filled, since a bare Deco does not tell
        // how many the player has left.
        amountObj.SetActiveCheck(false);
        decoMarkIconList?.Owner.SetActiveCheck(false);
        IsSelected = false;
        Owner.SetActiveCheck(true);
    }
}
