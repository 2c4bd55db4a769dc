using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A facility in which each plot, animal or fishing spot makes something of its own, all at the same time.</summary>
public abstract partial class FacilityProductionControl : FacilityControl
{
    /// <summary>A lesson wants a cell left alone.</summary>
    protected bool isLockPlant, isLockCollect;

    /// <summary>The finger that lies on a ready cell takes others along its way.</summary>
    protected bool isCollectMode;

    /// <summary>Something was begun since the player looked in.</summary>
    protected bool isStartSeed;

    /// <summary>Whose progress was shown last, or where something is to be begun.</summary>
    protected FacilityProductionCellBase? selectCell;

    public bool IsTapOpenDisable { get; set; }
    public abstract IReadOnlyList<FacilityProductionCellBase> ProductionCells { get; }

    protected sealed override bool CanShowSleepingEffect => false;
    public override bool CanPutFloor => false;
    protected override bool IsEnableBalloon => false;

    /// <summary>Nothing grows here, and nothing waits for the basket.</summary>
    public override bool CanStorage => base.CanStorage && ProductionCells.All(static cell => cell.IsWaiting);

    /// <summary>Puts an order together with others that are about to be sent.</summary>
    public abstract void AddCreationReserve(
        int recipeId, IReadOnlyList<PlayerMewkin?> deck, Action? onSuccess, int gridNo, string userAreaPositionId);

    /// <summary>The server has taken an order: its cell learns what it is working on.</summary>
    public abstract void OnSuccessAddCreationRequest();

    /// <summary>The work begins in sight, before the server knows of it.</summary>
    public abstract void GrowStart(FacilityProductionCellBase cell, Recipe recipe);

    public virtual void OnOpenAssignGrid() { }
    public virtual void OnCloseAssignGrid() => CloseProgressUI();

    /// <param name="recipe">What the player has taken from the tray; none when the hand is free again.</param>
    public virtual void OnOffer(Recipe? recipe) { }

    /// <summary>What is needed to show what grows here.</summary>
    public virtual Task LoadTemplates() => Task.CompletedTask;

    public virtual bool IsCreatingItem(int itemId) => Array.Exists(Data?.Creation ?? [], creation => creation.GetItem()?.ItemId == itemId);

    /// <summary>The first thing goes where the player has chosen, if it can be begun there.</summary>
    public virtual bool CheckEnableSeed(FacilityProductionCellBase cell)
        => isStartSeed || selectCell is not { IsGone: false, CanRequestProduct: true } || selectCell == cell;

    public virtual FacilityProductionCellBase? GetBlankCell()
        => ProductionCells.FirstOrDefault(static cell => cell is { IsWaiting: true, IsProductRequested: false });
    public void LockPlant(bool isLocked) => isLockPlant = isLocked;
    public void LockCollect(bool isLocked) => isLockCollect = isLocked;

    protected override bool IsEndWork(long now)
    {
        var cells = ProductionCells;
        for (var i = 0; i < cells.Count; i++)
            if (cells[i].IsGrowth)
                return false;
        return true;
    }

    /// <summary>Each run ends by itself.</summary>
    protected override void UpdateCreateItem(long now, bool isAddItemBox)
    {
        foreach (var creation in Data!.Creation)
            if (creation.CreationEndAt < now && !creation.IsCreationEnd)
                EndCreationOne(creation);
    }

    /// <summary>A cell has seen its time pass.</summary>
    public virtual void RequestCreationEnd(string userCreationId)
    {
        if (Data?.GetCreation(userCreationId) is { IsCreationEnd: false } creation)
            EndCreationOne(creation);
    }

    /// <summary>Half the size of what the camera frames.</summary>
    public virtual Vector3 ViewExtents => Extents;

    public override async Task OpenWorkScreen(object? cell, int? openRecipeId)
        => await GameUI.I.Stacker.Open<UIAssign_Grid>(UIAssign_Grid.AssetPath, new UIAssignBase.Param
        {
            TargetFacility = this,
            Cell = cell ?? GetBlankCell() ?? ProductionCells.FirstOrDefault(),
            OpenRecipeId = openRecipeId,
        });

    public override void StartCameraView(Action onFinish) => CameraManager.I.Control.StartFarmlandMode(this, onFinish: onFinish);

    protected override void OnCreate()
    {
        base.OnCreate();
        InputManager.OnTapDownGlobal += OnTapDownScreen;
        InputManager.OnTapUpGlobal += OnTapUpScreen;
        InputManager.OnEndDragGlobal += OnTouchUpImpl;
    }

    protected override void OnRelease()
    {
        InputManager.OnTapDownGlobal -= OnTapDownScreen;
        InputManager.OnTapUpGlobal -= OnTapUpScreen;
        InputManager.OnEndDragGlobal -= OnTouchUpImpl;
        CloseProgressUI();
        base.OnRelease();
    }

    void OnTapUpScreen(Vector2 position, SceneObject? touched) => OnTouchUpImpl(position);

    /// <summary>The finger has left the screen.</summary>
    protected virtual void OnTouchUpImpl(Vector2 position) { }
}
