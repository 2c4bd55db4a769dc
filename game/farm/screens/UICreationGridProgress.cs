using System.Collections;
using Engine.UI;
using Mewkin2.Net;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Floats over what grows: how long it still takes, and what can be done about it.</summary>
public sealed class UICreationGridProgress : WorldSpaceUIBase
{
    /// <param name="cell">What grows.</param>
    /// <param name="onClickCancel">Gets the order to cancel, or none for all.</param>
    /// <param name="offsetPositionY">How much higher than usual it floats.</param>
    public sealed record Param(FacilityProductionCellBase cell, Action<IUserFacilityCreation?> onClickCancel, float offsetPositionY);

    public UICreationGridProgressItem creationGridProgressItem = null!;
    public UITransitionBase transition = null!, cancelWindowTransition = null!;
    public Button cancelBtn = null!;

    /// <summary>What would be dug up, alone or in all of the house.</summary>
    public ImageWithLoading cancelProductionImg = null!, cancelFacilityImg = null!;

    public float worldOffsetY = 0.3f;

    static bool forceCanVisible;
    static CancellationTokenSource? endForceCanvisibleSource;

    IUserFacilityCreation? creation;

    new Param? Given => base.Given as Param;

    public bool IsClose { get; private set; }

    protected override bool StaysWhole => true;
    protected override bool IsAskedFor => true;
    public override bool GivesWay => true;

    public override Rect Room
    {
        get
        {
            var paper = transition.Owner.RectTransform;
            return Rect.FromMinMax(paper.Rect.Min + paper.LocalPosition.ToVector2(), paper.Rect.Max + paper.LocalPosition.ToVector2());
        }
    }

    protected override UITransitionBase GetTransition() => transition;
    protected override bool CanUpdatePosition() => Given?.cell.IsAlive() == true;
    protected override Vector3 GetWorldPosition()
        => Given!.cell.Transform.Position + new Vector3(0f, worldOffsetY + Given.offsetPositionY, 0f);

    protected override bool CanVisible()
        => IsInGameScene && (forceCanVisible || Manager.IsVisibleByUI) || GameManager.IsFacilityView && !IsElsewhere;

    /// <summary>The player looks into another house, and what grows here lies in the background.</summary>
    bool IsElsewhere => GameUI.I.Stacker.GetUppermost<UIAssignBase>() is { Target.Data: { } open } && creation?.Owner is { } own
        && own.UserFacilityId != open.UserFacilityId;

    /// <summary>A lesson points at it.</summary>
    public static void StartForceCanVisible()
    {
        endForceCanvisibleSource?.Cancel();
        forceCanVisible = true;
    }

    public static void EndForceCanVisible(float delay)
    {
        endForceCanvisibleSource?.Cancel();
        endForceCanvisibleSource = new CancellationTokenSource();
        Tweens.Call(delay, static () => forceCanVisible = false).EndWith(endForceCanvisibleSource.Token);
    }

    protected override IEnumerator? OnOpen(object? param)
    {
        (creation, IsClose) = (Given!.cell.Creation, false);
        creationGridProgressItem.Setup(creation);
        cancelBtn.Interactable = true;
        // What bites, bites.
        cancelBtn.Owner.SetActive(creation is not UserFishingActivity);
        cancelWindowTransition.Owner.SetActive(false);
        return null;
    }

    protected override IEnumerator? OnClose()
    {
        IsClose = true;
        return null;
    }

    protected override void OnUpdate()
    {
        if (!IsClose && Given is not null && NeedClose())
            Close();
    }

    bool NeedClose() => creation is null or { IsCreationEnd: true } || !Given!.cell.IsAlive();

    protected override void OnReturned() => creation = null;

    public void OnClickCancel()
    {
        cancelBtn.Interactable = false;
        cancelWindowTransition.Owner.SetActive(true);
        cancelProductionImg.LoadItemIcon(creation?.GetItem());
        cancelFacilityImg.LoadFacilityIcon(creation?.Owner?.Facility);
        cancelWindowTransition.Show();
    }

    public void OnClickCancelOne() => Given?.onClickCancel(creation);
    public void OnClickCancelAll() => Given?.onClickCancel(null);

    public void OnClickTimeSaving()
    {
        if (creation is null)
            return;
        GameUI.I.Stacker.Open<UITimeSaving>(UITimeSaving.AssetPath, new UITimeSaving.Param
        {
            userFacilityId = creation.UserFacilityId, creationList = GetCreationList(), IsDialog = true, isForegroundTopUI = true,
            onReduceTime = CloseUIAssignGrid, onAutoClosed = static () => GameManager.I.ForceBackToGameTop().Forget(),
        }).Forget();
    }

    /// <summary>What is ready waits on the field.</summary>
    static void CloseUIAssignGrid() => (GameUI.I.Stacker.Peek as UITrayScreen)?.Close(null);

    /// <summary>It, and whatever else of its kind grows there.</summary>
    public List<IUserFacilityCreation> GetCreationList()
        => creation is null
            ? []
            :
            [
                creation,
                .. (creation.Owner?.Creation ?? [])
                    .Where(other => !other.IsCreationEnd && IsSameKind(other)
                        && other.UserFacilityCreationId != creation.UserFacilityCreationId),
            ];

    /// <summary>Nobody knows yet which fish it will be: the lure counts.</summary>
    bool IsSameKind(IUserFacilityCreation other)
        => creation is UserFishingActivity ? other.GetDisplayItem() == creation.GetDisplayItem() : other.RecipeId == creation!.RecipeId;
}
