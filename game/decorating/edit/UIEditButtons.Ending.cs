using Mewkin2.Net;
using Multilingual;

namespace Mewkin2;

// The ways in which an edit ends.
public sealed partial class UIEditButtons
{
    /// <summary>An answer is being waited for.</summary>
    bool isDeciding;

    /// <summary>Ends as soon as the server has answered about what was put down last.</summary>
    public Task Saving { get; private set; } = Task.CompletedTask;

    public void OnClickApply() => Decide(Apply);
    public void OnClickCancel() => Cancel(ignorePrevState: false);

    public void OnClickStock()
    {
        if (HasTargettingObj)
            Stock();
    }

    /// <summary>Whoever taps the tick twice puts down one copy: the next one waits until the buttons have come up.</summary>
    void Decide(Func<IGridObject, Task> decision)
    {
        if (!isDeciding && (IsShow || continuousCount == 0) && TargetObj is { } target)
            Run(target, decision).Forget();
    }

    async Task Run(IGridObject target, Func<IGridObject, Task> decision)
    {
        isDeciding = true;
        try
        {
            await decision(target);
        }
        finally
        {
            isDeciding = false;
        }
    }

    async Task Apply(IGridObject target)
    {
        if (!IsAvailableMovePos || Package is { } wanted && !await AgreeToPay(wanted) || !await MakeRoom(target)
            || Package is { } agreed && !await Buy(target, agreed))
            return;
        var param = EditModeParam!;
        if (param.Flag.IsNewPlacement())
            cacheBuildableCount--;
        var isContinuous = IsContinuousEdit(target, param.Flag);
        Hide(false);
        if (Mover.MoveEnd(isApply: true, isContinuous) is not { } place)
            return;
        MakeWay(target);
        var saved = target.SavePosition(place);
        Saving = saved;
        if (!isContinuous)
            Exit();
        if (!await saved && isContinuous)
            Exit();
        else if (isContinuous)
            CallEditMode(target, param);
    }

    /// <summary>Whoever strolls over the ground that it stands on now hops aside.</summary>
    static void MakeWay(IGridObject target)
    {
        if (!target.IsFloor)
            ServiceLocator<ICharaManager>.Instance?.WarpMewkinOnGridObject(target);
    }

    /// <summary>The next copy follows.</summary>
    bool IsContinuousEdit(IGridObject target, EditModeFlag flag)
        => ComesInNumbers(target)
            && (Package is { } bought
                ? IsMoreToBuy(bought)
                : flag.IsNewPlacement() && flag.IsContinuousArrangement() && cacheBuildableCount > 0);

    void CallEditMode(IGridObject last, EditModeParam param)
    {
        continuousCount++;
        // Wherever the last one was offered: where the player has put it, the row goes on.
        if (lastCopy is { } before && ParkControl.SideOf(before, last.EditParam!.Park, last.EditParam.Point) is var way
            && way != default && way.X * way.Y == 0)
            continuousDirection = way;
        lastCopy = last;
        continuousDirection = last.PlaceNextCopy(continuousDirection, param, Exit);
    }

    /// <summary>Asks before other things go into storage, and before somebody's work there is stopped.</summary>
    async Task<bool> MakeRoom(IGridObject target)
    {
        if (Mover.GetStockOverrideObject() is not { Count: > 0 } covered)
            return true;
        var question = target is UniqueNPC
            ? TextIdGame.Dialog_StockNPCOverrideObjectConfilm_Body
            : TextIdGame.Dialog_StockOverrideObjectConfilm_Body;
        var body = Text(question, target.DisplayName);
        if (await CommonUI.I.OpenDialogAsync(UIDialog.Type.YesNo, Text(TextIdCommon.CommonDialogTitle), body, "OK") != UIDialog.Result.YES)
            return false;
        if (!await CheckFacilityCancelOperation(covered) || !await DecoMoveControl.StockObjects(covered))
            return false;
        // Things of the same kind may have come back into storage.
        cacheBuildableCount = target.UsableAmount;
        return true;
    }

    /// <summary>Whoever works in one of them has to be asked.</summary>
    static async Task<bool> CheckFacilityCancelOperation(IEnumerable<IGridObject> covered)
    {
        foreach (var other in covered)
            if (!await other.AskBeforeStorage())
                return false;
        return true;
    }

    Task LeaveRest(IGridObject copy)
    {
        Cancel(ignorePrevState: true);
        return Task.CompletedTask;
    }

    /// <summary>What stood on the field goes back to its place; what is new goes back into storage.</summary>
    public void Cancel(bool ignorePrevState)
    {
        if (TargetObj is not { } target)
            return;
        Hide(false);
        var wanted = ignorePrevState ? null : Package;
        if (EditModeParam!.Flag.IsNewPlacement())
            Mover.BackToStock(target);
        else
        {
            Mover.MoveEnd(isApply: false, isContinuous: false);
            MakeWay(target);
        }
        if (wanted is null)
            Exit();
        else
            ReturnToShop(wanted).Forget();
    }

    /// <summary>Not before the camera is back from the thing: it turns to the shopkeeper from there.</summary>
    async Task ReturnToShop(ShopItemPackage package)
    {
        // A new level is celebrated when the player is back on the island, not below the shop.
        using var quiet = GameManager.KeepPopupsOff();
        Exit();
        using (CommonUI.KeepTouchesOff())
            await CameraManager.I.Control.ComeBack();
        if (package.SeriesId > 0)
            UIOpen.OpenShop(package.Category, package.SeriesId, isDecoSeries: true);
        else
            UIOpen.OpenShop(package.Category);
        await Wait.Until(static () => AppGameSceneManager.Instance is not { IsBusy: true });
    }

    public void Stock() => Decide(Store);

    async Task Store(IGridObject target)
    {
        // Whoever stops here sees the object back in its place.
        if (EditModeParam!.Flag.IsNewPlacement() || !await target.AskBeforeStorage())
        {
            Cancel(ignorePrevState: false);
            return;
        }
        Hide(false);
        Mover.MoveEnd(isApply: false, isContinuous: false);
        await DecoMoveControl.StockObjects([target]);
        Exit();
    }
}
