using Mewkin2.Net;

namespace Mewkin2;

/// <summary>A barn with its animals. Each makes one thing at a time, from what it likes to eat.</summary>
public sealed class AnimalFarm : FacilityProductionControl
{
    /// <summary>Each child is a layout for as many animals as it has children.</summary>
    public Transform animalInitPositionRoot = null!;

    /// <summary>Seen on the islands that want it.</summary>
    public SceneObject? curb;

    public Vector3 zoomInOffset;

    readonly List<AnimalBase> animals = [];
    bool isReloading, isOffering;

    /// <summary>What the player holds over them.</summary>
    Recipe? heldFeed;

    /// <summary>The finger lies on it.</summary>
    AnimalBase? held;

    public IReadOnlyList<AnimalBase> Animals => animals;
    public AnimalBase? GetAnimal(int index) => index >= 0 && index < animals.Count ? animals[index] : null;
    public override IReadOnlyList<FacilityProductionCellBase> ProductionCells => animals;
    public override float OffsetHeight => 0.01f;
    protected override bool IsEnableBalloon => true;

    public static string GetAnimalTemplatePath(int animalId) => $"facility/fct_animal_{animalId:D3}";

    /// <summary>Whoever likes it gets it.</summary>
    public override bool CheckEnableSeed(FacilityProductionCellBase cell) => true;

    public override void StartCameraView(Action onFinish) => CameraManager.I.Control.StartAnimalFarmMode(this, zoomInOffset, onFinish);

    protected override void OnInit()
    {
        base.OnInit();
        curb?.SetActive(FieldManager.Here is { IsShowCurb: true });
    }

    public override async Task Preload(CancellationToken token)
    {
        await base.Preload(token);
        await ReloadAnimal(isImmediate: true);
    }

    /// <summary>Shows as many as the player has.</summary>
    /// <param name="isImmediate">New ones are there as if they had always been.</param>
    public async Task ReloadAnimal(bool isImmediate)
    {
        if (isReloading || Data is null)
            return;
        var before = animals.Count;
        isReloading = true;
        try
        {
            while (animals.Count < Data.CreationCount && this.IsAlive())
                await CreateAnimal(animals.Count + 1, isImmediate);
        }
        finally
        {
            isReloading = false;
        }
        if (animals.Count > before)
            ResetAnimalPosition();
        ReloadAnimalState();
        foreach (var animal in animals.OfType<MoveAnimal>())
            animal.IfNeedPlayAddAnimation(DestroyToken).Forget();
    }

    async Task CreateAnimal(int number, bool isImmediate)
    {
        var kinds = ServerDataManager.I.FacilityAnimal.GetAll().Where(animal => animal.FacilityId == Data!.FacilityId)
            .OrderBy(static animal => animal.FacilityAnimalId);
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(
            GetAnimalTemplatePath(kinds.ElementAtOrDefault(number - 1)?.FacilitAnimalType?.AssetPrefixId ?? number));
        if (!this.IsAlive())
            return;
        var animal = template.Instantiate(CachedTransform).Get<AnimalBase>()!;
        animal.Init(number, this);
        animal.UserAreaPositionId = PositionInfo?.UserAreaPositionId ?? "";
        animal.SetupRenderer();
        (animal as MoveAnimal)?.IsNeedAppearAnimation = !isImmediate;
        // The player may look at something else by now, and the barn be out of sight.
        animal.Owner.SetActive(!IsApplyVanish);
        animals.Add(animal);
    }

    /// <summary>Everybody is where the barn wants them.</summary>
    public void ResetAnimalPosition()
    {
        if (animalInitPositionRoot.Children.FirstOrDefault(layout => layout.Children.Count == animals.Count) is not { } places)
            return;
        for (var i = 0; i < animals.Count; i++)
            (animals[i].Transform.LocalPosition, animals[i].Transform.LocalEuler) =
                (places.Children[i].LocalPosition, places.Children[i].LocalEuler);
    }

    void ReloadAnimalState()
    {
        foreach (var animal in animals)
            if (Data!.GetCreation(animal.GridNo) is { IsCollecting: false } creation)
            {
                if (animal.IsWaiting)
                    animal.StartWork();
                animal.Bind(creation);
            }
            else if (!animal.IsWaiting && !animal.IsProductRequested)
                animal.EndWork();
    }

    /// <summary>Into a new barn they come once it stands.</summary>
    protected override async Task OnPrepareWork()
    {
        if (IsInParcel)
            await Wait.Until(() => !IsInParcel, DestroyToken);
        await ReloadAnimal(isImmediate: false);
    }

    public override void GrowStart(FacilityProductionCellBase cell, Recipe recipe) => ((AnimalBase)cell).StartWork();

    public override void AddCreationReserve(
        int recipeId, IReadOnlyList<PlayerMewkin?> deck, Action? onSuccess, int gridNo, string userAreaPositionId)
    {
        isStartSeed = true;
        AddCreationReserve(new CreateData(recipeId, gridNo), deck, onSuccess);
    }

    public override void OnSuccessAddCreationRequest() => ReloadAnimalState();

    protected override Func<Task> RefusalDialog => static () => CommonUI.I.OpenDialogAsync(UIDialog.Type.OK, "エラー", "アイテムが足りないよ！");

    protected override void OnErrorFacilityAddStockApi()
    {
        base.OnErrorFacilityAddStockApi();
        foreach (var animal in animals)
            if (Data!.GetCreation(animal.GridNo) is null)
                animal.EndWork();
    }

    protected override void OnCompleteCancelCreation()
    {
        base.OnCompleteCancelCreation();
        ReloadAnimalState();
    }

    protected override (Transform Part, Vector3 Scale) Pressed
        => held.OrNull() is { } animal ? (animal.Transform, Vector3.One) : base.Pressed;

    protected override Vector3 PressedTop
        => held.OrNull() is { } animal ? animal.Transform.Position + new Vector3(0, animal.Height, 0) : base.PressedTop;

    protected override void OnTapDown()
    {
        held = GetAnimalAt(InputManager.I.TapPos);
        base.OnTapDown();
    }

    protected override void TintPressed()
    {
        if (held is null)
            base.TintPressed();
        else
            held.SetColor(TapDownColor);
    }

    protected override void OnTapAction()
    {
        if (!IsEnableOnTap)
            return;
        UpdateReceivableItemCount();
        if (CheckCollectMadeItem || HasFloatingProducts)
            CollectCreationAll();
        else if (GetAnimalAt(InputManager.I.TapPos) is { } animal)
            OnTapUpWithCell(animal, isPlaySE: true);
        else
            OpenBlankOrShortestCell(isPlaySE: true);
    }

    /// <summary>Whoever is under the finger, and not only near it.</summary>
    AnimalBase? GetAnimalAt(Vector2 finger)
        => animals.Where(animal => animal.IsUnder(finger)).MinBy(animal => Vector2.Distance(animal.ScreenMiddle, finger));

    public override void OnOpenAssignGrid() => isOffering = true;
    public override void OnOffer(Recipe? recipe) => heldFeed = recipe;

    public override void OnCloseAssignGrid()
    {
        base.OnCloseAssignGrid();
        (isOffering, heldFeed) = (false, null);
        HideRestIcons();
    }

    void HideRestIcons() => animals.ForEach(static animal => animal.HideRestIcon());

    protected override void OnExecute()
    {
        base.OnExecute();
        foreach (var animal in animals)
        {
            animal.Tick();
            if (!isOffering || !animal.IsWaiting)
                continue;
            // Each likes something else: only those who do ask for it.
            if (heldFeed is null || animal.Accepts(heldFeed))
                animal.ShowRestIcon();
            else
                animal.HideRestIcon();
        }
    }

    protected override void OnSetEnableRenderer(bool val) => animals.ForEach(animal => animal.SetEnableRenderer(val));

    /// <summary>Animals come and go with their barn.</summary>
    protected override void OnChangeVanish(float val) => animals.ForEach(animal =>
    {
        animal.UpdateVanish(val);
        animal.Owner.SetActive(val > 0f);
    });
}
