/*
 * Lesson steps that light up something on the screen and hold the lesson until the player has
 * dealt with it. Each step is a pair: a param class with the slots an author fills in, and the
 * Impl that its Derive makes, which does the work. The button, area, recipe and pallet steps look
 * for their target in OnUpdate, call Show once it exists and then poll until they can call
 * Terminate. The icon step looks just once, in OnInitialize. The overlay in ui is shared with
 * other steps, so a setting made there stays until somebody changes it.
 */
using Engine.UI;
using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

[UniversalAction(PathPrefix.Tutorial + "スポットライト/ボタン"), Desc("ボタンを照らし、押されるまで待ちます。")]
public sealed class SpotlightButton : SpotlightMarker
{
    [Slot("TapCount"), Desc("押す回数")] public int tapCount = 1;
    [Slot("AllowInput"), Desc("ほかのものも操作できる")] public bool allowInput;
    [Slot("Delay"), Desc("出るまでの秒数")] public float delay;
    [Slot("ReverseArrow"), Desc("矢印を左右反転する")] public bool ReverseArrow;

    public override IUniversalAction Derive() => new SpotlightButtonImpl();
}

public sealed class SpotlightButtonImpl : SpotlightMarkerImpl<SpotlightButton>
{
    /// <summary>
    /// The strings have to equal the Slot names on SpotlightButton. The compiler doesn't compare
    /// them, so rename both together.
    /// </summary>
    ParameterBinding<bool> m_AllowInput = "AllowInput", m_ReverseArrow = "ReverseArrow";
    ParameterBinding<int> m_TapCount = "TapCount";
    ParameterBinding<float> m_Delay = "Delay";
    Button? button;
    bool allowInput;
    int endCount, tapCount;
    float delay;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        button = null;
        allowInput = m_AllowInput.Resolve(this);
        endCount = m_TapCount.Resolve(this);
        tapCount = 0;
        delay = m_Delay.Resolve(this);
        SetTutorialUIRaycastTarget(!allowInput);
    }

    protected override void OnUpdate()
    {
        if (ui is { IsPlayingMessage: true })
            return;
        // Runs only once the message is over. The update that uses up the delay still returns:
        // with 0.05 seconds and frames of 0.02 it goes 0.03, 0.01, -0.01, and the fourth update
        // goes on to look for the button.
        if (delay > 0)
        {
            delay -= Time.deltaTime;
            return;
        }
        base.OnUpdate();
        // Also true when a button found earlier has been destroyed, for example with its screen.
        // Begin then lights its successor, and the taps counted so far stay valid.
        if (button.OrNull() is null)
        {
            Begin();
            return;
        }
        // Taps arrive through OnTap between updates, so the end is noticed here one update later
        // at the latest. A count of 0 ends the step on the update after the button was found.
        if (tapCount < endCount)
        {
            LetBack();
            return;
        }
        StopListening();
        Terminate();
    }

    /// <summary>A tap in the moment in which the lesson went on may have led into a house. The player has to leave it first.</summary>
    void LetBack()
    {
        // With no screen open this is false, so a button that belongs to the island itself counts
        // as within reach. Away means that another screen lies on top, in which the button isn't.
        var isAway = GameUI.I.Stacker.Peek is Component top && !button!.Transform.IsChildOf(top.Transform);
        // While the player is away the overlay lets all touches through, or the screen on top
        // couldn't be closed. With allowInput it is open anyway and is left alone.
        if (!allowInput)
            SetTutorialUIRaycastTarget(!isAway);
        if (withArrow)
            ui.OrNull()?.ArrowParent.SetActiveCheck(button!.Owner.Active && !isAway);
    }

    void Begin()
    {
        // Until the marker is there and carries a button nothing is kept, so OnUpdate comes back
        // here with its next call.
        if (marker is not ButtonMarker { Button: { } found } target)
            return;
        button = found;
        Show(target, !allowInput, padding, m_ReverseArrow.Resolve(this));
        found.Click.Add(OnTap);
    }

    void OnTap() => tapCount++;

    void StopListening()
    {
        if (button.IsAlive())
            button.Click.Remove(OnTap);
    }

    protected override void OnTerminate()
    {
        // Needs the button, so it has to come before the field is emptied. It also covers a state
        // that is left before the taps are complete; a handler left behind would go on counting
        // for a finished step.
        StopListening();
        button = null;
        base.OnTerminate();
        SetTutorialUIRaycastTarget(true);
    }
}

[UniversalAction(PathPrefix.Tutorial + "スポットライト/場所"), Desc("画面の一部を照らし、タップされるまで待ちます。")]
public sealed class SpotlightRectTransform : SpotlightMarker
{
    [Slot("IsImmidiate"), Desc("待たずに進む")] public bool isImmidiate;

    public override IUniversalAction Derive() => new SpotlightRectTransformImpl();
}

public sealed class SpotlightRectTransformImpl : SpotlightMarkerImpl<SpotlightRectTransform>
{
    ParameterBinding<bool> m_IsImmidiate = "IsImmidiate";
    bool isShow;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        isShow = false;
    }

    /// <summary>
    /// Show is called once, before the check for the end, so the area is lit even by a step that
    /// doesn't wait for a tap.
    /// </summary>
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (marker is not RectTransformMarker target)
            return;
        if (!isShow)
            Show(target, isRaycastUnmask: false, padding);
        isShow = true;
        // True for a click, but also when there is no ui at all: nobody could report a tap then,
        // and the lesson would stand still.
        if (ui is not { IsClicked: false } || m_IsImmidiate.Resolve(this))
            Terminate();
    }
}

[UniversalAction(PathPrefix.Tutorial + "スポットライト/リストの項目"), Desc("リストの項目を照らし、押されるまで待ちます。")]
public sealed class SpotlightScrollViewByInt : SpotlightScrollViewBase<int>
{
    public override IUniversalAction Derive() => new SpotlightScrollViewByIntImpl();
}

/// <summary>
/// Searching, lighting and waiting are inherited; only the key by which an item is found is settled
/// here, as an int.
/// </summary>
public sealed class SpotlightScrollViewByIntImpl : SpotlightScrollViewBaseImpl<SpotlightScrollViewByInt, int>;

[UniversalAction(PathPrefix.Tutorial + "スポットライト/レシピ"), Desc("施設の画面でレシピが選ばれるまで待ちます。")]
public sealed class SpotlightRecipe : SpotlightBase
{
    [Slot("RecipeId")] public int recipeId;

    public override IUniversalAction Derive() => new SpotlightRecipeImpl();
}

public sealed class SpotlightRecipeImpl : SpotlightBaseImpl<SpotlightRecipe>
{
    ParameterBinding<int> m_RecipeId = "RecipeId";
    CreateListMarker? marker;
    UIAssignBase? assign;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        marker = null;
    }

    protected override void OnUpdate()
    {
        // TryBegin runs only while no living list marker is held. If the list is closed and
        // destroyed, the search starts again with the next one, and assign is renewed along with
        // it.
        if (ui is { IsPlayingMessage: true } || marker.OrNull() is null && !TryBegin())
            return;
        // Without a screen the left side is null, which equals no recipe, so the step keeps
        // waiting.
        if (assign.OrNull()?.SelectedRecipeId != m_RecipeId.Resolve(this))
            return;
        ui?.OnClick();
        Terminate();
    }

    bool TryBegin()
    {
        if (Manager?.GetMarker(MarkerName.Assign_CreateList) is not CreateListMarker { CreationList: { } list } found)
            return false;
        (marker, assign) = (found, list.Owner.FindInParents<UIAssignBase>());
        // The hole lets touches through only if the target is a button; any other marker is just
        // lit.
        if (list.GetListItem(m_RecipeId.Resolve(this))?.Owner.RectTransform.GetMarker(ChildMarkerName.Assign_CreationButton) is { } target)
            Show(target, target is ChildButtonMarker);
        return true;
    }
}

[UniversalAction(PathPrefix.Tutorial + "スポットライト/パレット"), Desc("畑のパレットのたねがまかれるまで待ちます。")]
public sealed class SpotlightProductionPallet : SpotlightBase
{
    [Slot("RecipeId")] public int recipeId;

    public override IUniversalAction Derive() => new SpotlightProductionPalletImpl();
}

public sealed class SpotlightProductionPalletImpl : SpotlightBaseImpl<SpotlightProductionPallet>
{
    ParameterBinding<int> m_RecipeId = "RecipeId";
    UIProductionPalletItem? palletItem;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        palletItem = null;
    }

    protected override void OnUpdate()
    {
        // Repeated until the item exists, and again if it is destroyed. Show is therefore called
        // once for each item found, not on every update.
        if (palletItem.OrNull() is null)
        {
            palletItem = (Manager?.GetMarker(MarkerName.Assign_ProductionPallet) as ProductionPalletMarker)?.Pallet?.GetPalletItem(m_RecipeId.Resolve(this));
            if (palletItem?.Owner.RectTransform.GetMarker(ChildMarkerName.Assign_ProductionPalletItem) is { } target)
                Show(target, isRaycastUnmask: true);
        }
        if (palletItem is { IsTapupClose: true })
            Terminate();
    }
}

[UniversalAction(PathPrefix.Tutorial + "スポットライト/できたもの"), Desc("施設の上のものが受けとられるまで待ちます。")]
public sealed class SpotlightCollectItemIcon : SpotlightBase
{
    [Slot("FacilityId")] public int facilityId;
    [Slot("Padding")] public Vector4 padding;

    public override IUniversalAction Derive() => new SpotlightCollectItemIconImpl();
}

public sealed class SpotlightCollectItemIconImpl : SpotlightBaseImpl<SpotlightCollectItemIcon>
{
    ParameterBinding<int> m_FacilityId = "FacilityId";
    ParameterBinding<Vector4> m_Padding = "Padding";
    UICollectItemOnFacilityIcon? collectItemIcon;

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // Base has to come first, since it fetches the ui used below. Without the facility or its
        // icon nothing is lit, and the first OnUpdate ends the step.
        collectItemIcon = (TutorialManager.GetFacility(m_FacilityId.Resolve(this)) as FacilityControl)?.CollectIcon.OrNull();
        if (collectItemIcon is null)
            return;
        SetTutorialUIRaycastTarget(true);
        Show(collectItemIcon, isRaycastUnmask: true, m_Padding.Resolve(this));
        if (ui is not null)
            ui.FitOnLateUpdate = true;
    }

    protected override void OnUpdate()
    {
        // Ends when nothing is left to collect, and likewise when the icon has been destroyed.
        if (collectItemIcon.OrNull() is not { CreationCount: > 0 })
            Terminate();
    }

    protected override void OnTerminate()
    {
        // The flag sits on the shared overlay and would otherwise go on working for the steps that
        // follow.
        if (ui.IsAlive())
            ui.FitOnLateUpdate = false;
        base.OnTerminate();
    }
}

[UniversalAction(PathPrefix.Tutorial + "スポットライト/ミューキン"), Desc("何もしません。")]
public sealed class SpotlightMewkinAssign : SpotlightBase
{
    [Slot("Index")] public int index;

    public override IUniversalAction Derive() => new SpotlightMewkinAssignImpl();
}

public sealed class SpotlightMewkinAssignImpl : SpotlightBaseImpl<SpotlightMewkinAssign>
{
    protected override void OnUpdate() => Terminate();
}
