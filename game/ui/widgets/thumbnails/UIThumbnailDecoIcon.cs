/*
 * Draws one decoration in a scrolling list: picture, name, amount, selection frame and the badge
 * for what is new. UpdateData takes the Data, resets what the last one left behind and asks latest
 * for the picture, which is shown once loaded. UpdateData and RefreshAmount both write the number
 * through ShowAmount, but from different counts. Presses, clicks and selection go to the callbacks
 * in the current Data.
 */
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>A decoration in a list, marked until the player has seen it once.</summary>
public sealed class UIThumbnailDecoIcon : ScrollViewItemBase<UIThumbnailDecoIcon.Data>
{
    public sealed class Data : ISortableData, ISortableDecoData
    {
        public Deco? Deco { get; set; }
        public UserDeco? UserDeco { get; set; }
        public bool IsHideAmount { get; set; }
        public Action<UIThumbnailDecoIcon>? OnClick { get; set; }
        public Action<UIThumbnailDecoIcon>? OnSelectedItem { get; set; }
        public Action<UIThumbnailDecoIcon>? OnPointerDown { get; set; }
        public Action<UIThumbnailDecoIcon>? OnPointerUp { get; set; }

        public int SortId => Deco?.DecoId ?? 0;
        public string SortName => "";
        public int SortNum => UserDeco?.UsableAmount ?? 0;
        public DateTime SortDate => UserDeco?.LastObtainedAt ?? default;
        public int SortRarity => 0;
        public int SortParamTotal => 0;
        public int SortParam(int id) => 0;
        /// <summary>
        /// Sorting by last use goes by the time the decoration was last obtained.
        /// </summary>
        public DateTime SortLastUseTime => SortDate;
        public UserDeco? FilterUserDecoInfo => UserDeco;
    }

    public Image iconImage = null!;
    public Button btn = null!;
    public ButtonHandler? buttonHandler;
    public Label? itemName;
    public bool isHideName;
    public UIItemAmount uiItemAmount = null!;
    public bool isHideAmount;
    public Image? selectFrame;
    public SceneObject newBadge = null!;

    readonly LatestIcon latest = new();
    bool isSelected;

    public Image IconImage => iconImage;
    public Data? CurrentData { get; private set; }
    public Deco? DecoInfo => CurrentData?.Deco;

    bool isHideItemAmount => isHideAmount || CurrentData is { IsHideAmount: true };

    public bool IsSelected
    {
        get => isSelected;
        set
        {
            // The callback runs before the field and the frame change, so inside it IsSelected
            // still gives the old value. Setting true twice calls it twice; false calls nothing.
            if (value)
                CurrentData?.OnSelectedItem?.Invoke(this);
            isSelected = value;
            if (selectFrame is not null)
                selectFrame.Enabled = value;
        }
    }

    protected override void OnCreate()
    {
        IsSelected = false;
        if (buttonHandler is null)
            return;
        // The handlers look up CurrentData at the moment of the press, so hooking them up once
        // serves whatever Data comes later.
        buttonHandler.OnPointerDownAction += _ => CurrentData?.OnPointerDown?.Invoke(this);
        buttonHandler.OnPointerUpAction += _ => CurrentData?.OnPointerUp?.Invoke(this);
    }

    public override bool UpdateData(Data? data)
    {
        CurrentData = data;
        // A reused cell must not inherit the selection. False calls no callback, so the new data
        // hears nothing of it.
        IsSelected = false;
        // The old picture goes out first, or it would stand beside the new name while the new one
        // loads.
        iconImage.Enabled = false;
        btn.Interactable = DecoInfo is not null;
        if (itemName is not null)
            (itemName.Text, itemName.Enabled) = (isHideName ? "" : DecoInfo?.Name ?? "", !isHideName && DecoInfo is not null);
        latest.Load(DecoInfo, iconImage.ShowLoaded);
        // Only turns the cell on; an empty one keeps the active state it had.
        if (DecoInfo is not null)
            Owner.SetActive(true);
        // A decoration without a UserDeco counts as 0, and that 0 is shown.
        ShowAmount(data?.UserDeco?.UsableAmount ?? 0);
        // Once seen, it stays new until the list is closed.
        SetEnableNewBadge(DecoInfo is { } deco && DecoUtil.See(deco.DecoId));
        return false;
    }

    /// <summary>
    /// An empty cell hides its number, as do the switches on the cell and in its data; a hidden
    /// number isn't written at all.
    /// </summary>
    void ShowAmount(int amount)
    {
        var isShown = DecoInfo is not null && !isHideItemAmount;
        uiItemAmount.Owner.SetActive(isShown);
        if (isShown)
            uiItemAmount.UpdateData(amount, 0, 0f);
    }

    public void SetEnableNewBadge(bool flag) => newBadge.SetActive(flag);

    /// <summary>Shows all that the player has, those in use included.</summary>
    public void RefreshAmount() => ShowAmount(CurrentData?.UserDeco?.Amount ?? 0);

    public void OnClick() => CurrentData?.OnClick?.Invoke(this);
}
