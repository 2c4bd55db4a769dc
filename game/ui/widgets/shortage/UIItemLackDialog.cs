/*
 * Opens on a Param, shows the shortage and passes the chosen way back to the caller. OnCreate
 * hides the ways, then OnOpen stores the Param, looks for a puzzle that yields the missing thing,
 * binds the buttons and lets ShowContent reveal those that fit. A press ends in OnClickOK, which
 * packs the way into a TransitionParam for param.OnClickOK. For a recipe the search runs over its
 * missing materials instead of the thing to be made.
 */
using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Multilingual;
using Vorneth.CanvasUIExtension;
using static Multilingual.TextIdGame;

namespace Mewkin2;

/// <summary>Tells what the player lacks, and offers the ways to where it can be had. It leads nowhere by itself.</summary>
public partial class UIItemLackDialog : AppStackableUIBase<UIItemLackDialog.Param>
{
    public const string AssetPath = "UI/Common/Dialog/Dialog_Explanation/Dialog_ItemLack";

    public UIWindow window = null!;
    public UITransitionBase transition = null!;

    public UIThumbnailBase[] itemThumbnails = [];
    public UIThumbnailReward? rewardThumbnail;
    public SceneObject? mewkinRootObj;
    public UIMewkinManekin? mewkinThumbnail;
    public Label bodyLabel = null!;

    public Button? okButton;
    public Button? closeButton;

    // The ways: a layout has those that it can show.
    public SceneObject? transitionButtonRoot;
    public Button? shopButton;
    public Label? shopButtonText;
    public Button? puzzleButton;
    public Label? puzzleButtonText;
    public SceneObject? puzzleRecommendBadge;
    public SceneObject? lackTicketBadge;
    public Button? storeButton;
    public Label? storeButtonText;
    public SceneObject? storeRecommendBadge;
    public Button? buyTokenButton;
    public Label? buyTokenButtonText;

    protected Param param = new();
    /// <summary>
    /// Sent as the Id of the way. It stays -1, for no certain facility, unless the hint dialog
    /// finds one.
    /// </summary>
    protected int transitionTargetId = -1;

    protected static ServerDataManager Data => ServerDataManager.I;

    public override UITransitionBase? GetTransition() => transition;

    protected override void OnCreate()
    {
        foreach (var way in transitionButtonRoot?.Transform.Children ?? [])
            way.Owner.SetActive(false);
    }

    public override IEnumerator? OnOpen(Param? param)
    {
        // Has to come first, as all the steps below read the field. Opening with null keeps the
        // Param already there.
        this.param = param ?? this.param;
        window.Setup(Text(TextIdEmbedded.CheckDialogTitle), null, Leave, Leave);
        SetupButtons(FindPuzzlePass());
        ShowContent();
        ExplainShop();
        return null;
    }

    void Leave() => OnEscape(null);

    /// <summary>
    /// For a recipe the first missing material with a pass decides. If A and B are missing and only
    /// B has one, B's pass is found, and FindMaterialFor later names B for the puzzle way too.
    /// </summary>
    PuzzlePass? FindPuzzlePass() => param.Type == Type.NotEnoghMaterial
        ? MaterialCheck.GetMissing(param.ItemId)
            .Select(static material => MaterialCheck.GetPuzzlePass(ItemCategory.Item, material.ItemId))
            .FirstOrDefault(static pass => pass is not null)
        : MaterialCheck.GetPuzzlePass(param.ItemCategory, param.ItemId);

    void SetupButtons(PuzzlePass? pass)
    {
        Bind(shopButton, shopButtonText, Dialog_Lack_Item_ToShop_Button_Short, ButtonType.Shop);
        Bind(puzzleButton, puzzleButtonText, Dialog_Lack_Item_ToPuzzle_Button, ButtonType.Puzzle);
        Bind(storeButton, storeButtonText, Dialog_Lack_Item_ToStore_Button, ButtonType.Store);
        Bind(buyTokenButton, buyTokenButtonText, Dialog_Lack_Item_ToTokenShop_Button, ButtonType.Token);
        // Without a pass the button can't be pressed but isn't hidden here; the ticket badge then
        // takes the place of the recommendation.
        if (puzzleButton is not null)
            puzzleButton.Interactable = pass is not null;
        puzzleRecommendBadge.SetActiveCheck(pass is not null);
        lackTicketBadge.SetActiveCheck(pass is null);
        // The store is recommended only for coins, and only while no puzzle yields them.
        storeRecommendBadge.SetActiveCheck(param.ItemCategory == ItemCategory.Coin && pass is null);
    }

    void Bind(Button? button, Label? label, TextIdGame text, ButtonType type)
    {
        button?.Click.Add(() => OnClickOK(type));
        if (label is not null)
            label.Text = Text(text);
    }

    /// <summary>The first shortage on a building site is a good moment to explain the shop.</summary>
    void ExplainShop()
    {
        // IsValid is asked before GameUI.I is touched, and without a tutorial service nothing
        // happens.
        if (param.ItemCategory == ItemCategory.Item && GameUI.IsValid
            && GameUI.I.Stacker.GetUppermost<IBuildingScreen>() is { IsBuilding: true })
            ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.BuildingToShop);
    }

    public override IEnumerator? OnShow()
    {
        SoundEffects.Play(SE_ID.UI_DefaultOpenDialog);
        return null;
    }

    public override IEnumerator? OnClose()
    {
        param.OnClose?.Invoke();
        return null;
    }

    /// <summary>The player chose a way; the dialog stays until its owner closes it.</summary>
    public void OnClickOK(ButtonType type)
    {
        // Set before the callback, because the callback may close the dialog.
        IsPlayCancelSE = false;
        var way = new TransitionParam(type, transitionTargetId, param.ItemId, param.ItemCategory, param.NeedCount);
        // A way for a recipe must name what to fetch, not what is to be made. If no material fits,
        // the id of the thing to be made stays; NeedCount is that of the Param in both cases.
        if (param.Type == Type.NotEnoghMaterial && FindMaterialFor(type) is { } material)
            way.ItemId = material.ItemId;
        param.OnClickOK?.Invoke(way);
    }

    /// <summary>The material to begin with; in the puzzle only one that a puzzle yields.</summary>
    RecipeMaterial? FindMaterialFor(ButtonType type) => MaterialCheck.GetMissing(param.ItemId)
        .FirstOrDefault(
            material => type != ButtonType.Puzzle || MaterialCheck.GetPuzzlePass(ItemCategory.Item, material.ItemId) is not null);
}
