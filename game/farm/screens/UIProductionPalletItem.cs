using Engine.UI;
using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

/// <summary>
/// A card of the tray. Its icon is dragged over the cells, and everything free that it
/// passes gets some; if nothing got any, the first free one does.
/// </summary>
public sealed class UIProductionPalletItem : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    /// <param name="Recipe">What is begun with it.</param>
    /// <param name="TargetCells">Where, in this order.</param>
    /// <param name="Pallet">Where the card lies.</param>
    /// <param name="Screen">Decides on each drop.</param>
    /// <param name="IsShowMaterial">The card shows what is used, not what becomes of it.</param>
    /// <param name="UseTime">Seconds.</param>
    /// <param name="OnEmptyDrag">Told when there is none of it; without it the card tells the player itself.</param>
    /// <param name="HintText">What the player has heard of it, who never had any.</param>
    public sealed record Param(
        Recipe Recipe, IReadOnlyList<FacilityProductionCellBase> TargetCells, UIProductionPallet Pallet,
        IProductionScreen Screen, bool IsShowMaterial, int UseTime,
        Action<Recipe>? OnEmptyDrag = null, string? HintText = null)
    {
        public Item? CreationItem => IsShowMaterial ? Recipe.GetMaterials().FirstOrDefault() : Recipe.GetCreateItem();
    }

    const float PressScale = 1.3f, PressDuration = 0.2f, HopDuration = 0.4f;

    static readonly Color silhouetteColor = new(0.36f, 0.28f, 0.34f, 0.75f);

    public Image icn = null!;

    /// <summary>Moves with the finger.</summary>
    public RectTransform iconRoot = null!;

    public UIItemAmount uiItemAmount = null!;
    public SceneObject infoRoot = null!;
    public Label nameText = null!, useTimeText = null!;

    /// <summary>What it may bring; only lures tell.</summary>
    public Label? fishText;

    /// <summary>From the finger to the icon, so that it can be seen.</summary>
    public Vector2 DraggingOffset = new(0f, 90f);

    Param? param;
    int storageAmount;
    bool isEmptyDrag, isDragging;
    UIHintWindow? hintUI;

    /// <summary>Where the icon comes from while it is dragged.</summary>
    Transform? parentPallet;

    public Recipe? CreationRecipe => param?.Recipe;
    bool IsUnknown => param is { HintText: not null };

    /// <summary>Something was begun since the finger came down.</summary>
    public bool IsTapupClose { get; private set; }

    public void Setup(Param? param)
    {
        this.param = param;
        Owner.SetActive(param?.CreationItem is not null);
        if (param?.CreationItem is not { } item)
            return;
        icn.Enabled = false;
        item.LoadIconOrNone(cache: true).HandTo(icon => Utility.DrawSprite(icn, icon));
        icn.Color = IsUnknown ? silhouetteColor : Color.White;
        uiItemAmount.Owner.SetActive(!IsUnknown);
        (nameText.Text, useTimeText.Text) = (item.Name, Utility.GetTimeTextWithSecondMarkOffColon(param.UseTime));
        fishText?.Text = Text(TextIdFacilityAndExpedition.Pallet_FishName_Format, param.Recipe.GetCreateItem()?.Name ?? "");
        ResetItem();
        UpdateUserItemAmount();
    }

    public void UpdateUserItemAmount()
    {
        if (param?.CreationItem is not { } item)
            return;
        storageAmount = ServerDataManager.I.UserItem.Get(item.ItemId)?.UsableAmount ?? 0;
        uiItemAmount.UpdateData(storageAmount, UseCount, 0f);
    }

    public void ChangeInfoType(UIProductionPallet.InfoType type)
    {
        infoRoot.SetActive(type != UIProductionPallet.InfoType.None && !IsUnknown);
        nameText.Owner.SetActive(type == UIProductionPallet.InfoType.Name);
        useTimeText.Owner.SetActive(type == UIProductionPallet.InfoType.UseTime);
        fishText?.Owner.SetActive(type == UIProductionPallet.InfoType.Fish);
    }

    bool IsBusy => param is null || CommonUI.I.Shield.IsFilled || param.Screen.IsOpenAlertDialog;

    /// <summary>The player has it, and somewhere it would be welcome.</summary>
    public bool IsWanted => param is not null && storageAmount >= UseCount && param.TargetCells.Any(CanTake);

    bool CanTake(FacilityProductionCellBase cell) => cell.CanRequestProduct && cell.Accepts(param!.Recipe);

    /// <summary>Hops if it is something for this cell.</summary>
    public void AnswerFor(FacilityProductionCellBase cell)
    {
        if (param is not null && cell.Accepts(param.Recipe))
            Tweens.FromTo(0f, 1f, HopDuration, t => iconRoot.LocalScale = new Vector3(1f + (PressScale - 1f) * MathF.Sin(t * MathF.PI)))
                .EndWith(this);
    }

    /// <summary>How many of it one planting takes.</summary>
    int UseCount => param!.Recipe.RecipeMaterial is [var first, ..] ? Math.Max(1, first.UseCount) : 0;

    public void OnPointerDown(PointerEvent e)
    {
        if (IsBusy)
            return;
        (IsTapupClose, isEmptyDrag) = (false, IsUnknown || storageAmount < UseCount);
        if (isEmptyDrag)
        {
            TellEmpty();
            return;
        }
        param!.Pallet.IsPalletDragging = true;
        iconRoot.ScaleTo(new Vector3(PressScale), PressDuration).Ease(Engine.Ease.InOutQuad).EndWith(this);
    }

    void TellEmpty()
    {
        if (!IsUnknown && param!.OnEmptyDrag is { } tell)
        {
            tell(param.Recipe);
            return;
        }
        OpenAlertWindow(
            param!.HintText ?? Text(TextIdFacilityAndExpedition.Pallet_Empty_Popup, param.CreationItem!.Name, UseCount - storageAmount));
    }

    void OpenAlertWindow(string text)
    {
        if (hintUI.IsAlive())
            return;
        var place = Canvas.ToScreen(iconRoot, iconRoot.Position) + new Vector2(0, iconRoot.Size.Y / 2f * Canvas.ScaleAt(iconRoot));
        hintUI = GameUI.I.FrontUI.Open(
            FrontUIType.HintWindow, new UIHintWindow.HintParam(text, place, () => hintUI = null)) as UIHintWindow;
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (IsBusy)
            return;
        if (isEmptyDrag)
        {
            if (IsUnknown)
                param!.OnEmptyDrag?.Invoke(param.Recipe);
            return;
        }
        isDragging = true;
        SoundEffects.Play(SE_ID.UI_ProductionBeginDrag);
        // The tray makes room meanwhile.
        parentPallet = iconRoot.Parent;
        iconRoot.SetParent(param!.Pallet.Transform.Parent);
        param.Screen.OnDragBeginPalletItem(param.Recipe);
        OnDrag(e);
    }

    public void OnDrag(PointerEvent e)
    {
        if (!isDragging || IsBusy)
            return;
        iconRoot.Position = new Vector3(
            Canvas.FromScreen(iconRoot, e.Position) + DraggingOffset * Canvas.ScaleAt(iconRoot), iconRoot.Position.Z);
        foreach (var cell in param!.TargetCells)
            if (cell.IsOfferedBy(e.Position))
                Seed(cell);
    }

    public void OnEndDrag(PointerEvent e) => isDragging = false;

    void Seed(FacilityProductionCellBase cell)
    {
        if (!CanTake(cell))
            return;
        var isShort = storageAmount < UseCount;
        param!.Screen.OnCollisionCellAndPallet(
            new FacilityProductionCellBase.ProductionRequestParam(param.Recipe.RecipeId, cell, isShort, () =>
            {
                IsTapupClose = true;
                storageAmount -= UseCount;
                uiItemAmount.UpdateData(storageAmount, UseCount, 0f);
            }));
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (param is null)
            return;
        var isUsed = param.Pallet.IsPalletDragging;
        param.Pallet.IsPalletDragging = false;
        if (isUsed && e.CanClick && !IsBusy && !IsTapupClose)
        {
            if (param.TargetCells.FirstOrDefault(
                cell => CanTake(cell) && (param.Pallet.Facility?.CheckEnableSeed(cell) ?? true)) is { } free)
                Seed(free);
            else if (param.TargetCells.Any(static cell => cell is AnimalBase))
                OpenAlertWindow(Text(TextIdFacilityAndExpedition.Pallet_Unwanted, param.CreationItem!.Name));
        }
        (isDragging, isEmptyDrag) = (false, false);
        ResetItem();
        param.Screen.OnReleasePalletItem(isUsed);
    }

    /// <summary>Back on its card.</summary>
    public void ResetItem()
    {
        if (parentPallet is not null)
            iconRoot.SetParent(parentPallet);
        parentPallet = null;
        iconRoot.AnchoredPosition = Vector2.Zero;
        iconRoot.ScaleTo(Vector3.One, PressDuration).EndWith(this);
    }
}
