/*
 * Clears away one small wasteland, from the opened screen to its gains. OnOpenUIScene calls a
 * worker, and OnCloseUIScene sends it back if the job wasn't completed. RequestRemovalApi has to
 * run before PlayItemCatchAndRemoval, since it leaves the response, hasExp and the holds that
 * ShowGains uses up. Removal plays the show, hands out the reward once and stocks the object; it
 * can also be called with other callbacks. OnRelease gives back what is still held.
 */
using Mewkin2.Net;

namespace Mewkin2;

// From the opened screen to the bare ground: who works there, what the server says, and what there is to gain.
public partial class DecoWasteland
{
    const string Path_WorkerSequenceGroup = "ui/wasteland/seqg_ui_wasteland_small_worker";
    const int Index_Sequence_Appear = 0, Index_Sequence_Loop = 1, Index_Sequence_Disappear = 2;

    /// <summary>Seconds before the end of its farewell that the worker is gone.</summary>
    const float ReturnEarly = 0.05f;

    /// <summary>Where the worker stands.</summary>
    public Transform? workerPos;

    Template? removalTemplate;
    WastelandRemoveResponse? apiResponse;
    bool hasExp;
    UniqueNPC? uniqueNPC;
    /// <summary>
    /// Shows others that this wasteland has the worker; SendHome leaves the worker where it is
    /// while any claim stands.
    /// </summary>
    IDisposable? claim;
    SequenceGroup? npcSequenceGroup;
    /// <summary>
    /// Lets RentWorker break off a farewell that is still playing.
    /// </summary>
    CancellationTokenSource? returnCancellation;
    Holds.Hold? rewardHold;
    LateCoins? coins;

    protected virtual bool NeedUniqueNPC => true;

    protected virtual void OnStartRemovalDirection() { }
    protected virtual void OnEndRemovalDireciton() { }

    static UserArea? Area => ServerDataManager.I.UserArea.GetByAreaId(PlayerArea.Id);

    /// <summary>Without its show it simply goes.</summary>
    public async Task PreloadRemovalTemplate()
        => removalTemplate ??= await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>($"deco/{Owner.Name}_removal");

    /// <summary>
    /// Null until PreloadRemovalTemplate has found a template.
    /// </summary>
    protected T? FindShow<T>() where T : WastelandRemovalDirection => removalTemplate?.Root.Get<T>();

    public void OnOpenUIScene()
    {
        StartBlinkColor(BlinkType.Dark);
        RentWorker().Forget();
    }

    public void OnCloseUIScene(bool isComplete)
    {
        // After a completed job the removal itself ends the blinking and sends the worker off.
        if (isComplete)
            return;
        EndBlinkColor();
        ReturnWorker(isAtOnce: false).Forget();
    }

    /// <summary>Somebody comes to see what there is to do.</summary>
    async Task RentWorker()
    {
        if (!NeedUniqueNPC || ServiceLocator<ICharaManager>.Instance is not { } charas)
            return;
        returnCancellation?.Cancel();
        if (await charas.GetUniqueNPCAndCreateIfNotExists(NPCID.DAIKU_ID, DestroyToken) is not { } npc)
            return;
        // IsGone is part of the wait, or a worker destroyed during its setup would keep it
        // waiting.
        await Wait.Until(() => npc.IsGone || npc.IsEndSetup, DestroyToken);
        npcSequenceGroup ??= await ServiceLocator<IContentLoader>.Instance.FindAsync<SequenceGroup>(Path_WorkerSequenceGroup);
        // During the waits the worker may have gone, the removal begun, or the screen closed or
        // turned to another wasteland. uniqueNPC is set only past this check, so until then
        // ReturnWorker has nobody to send home.
        if (npc.IsGone || isStartRemoval || GameUI.I.Stacker.Peek is not UIWasteland screen || !ReferenceEquals(screen.Target, this))
            return;
        uniqueNPC = npc;
        npc.ForceFree();
        claim?.Dispose();
        claim = npc.Claims.Take();
        npc.ShowToTransform(PlaceForWorker());
        npc.Show(isImmediate: true);
        if (npcSequenceGroup?.GetData(Index_Sequence_Appear).Sequence is { } appear
            && npcSequenceGroup.GetData(Index_Sequence_Loop).Sequence is { } loop)
            npc.StartAndLoopSequence(appear, loop, null);
    }

    /// <summary>Beside it, facing the player.</summary>
    Transform PlaceForWorker()
    {
        if (workerPos is null)
        {
            workerPos = new SceneObject("WorkerPos", CachedTransform).Transform;
            workerPos.LocalPosition = Vector3.UnitX;
        }
        // Set anew at each call, as the camera may have turned. Only its Y counts: a camera at 30
        // degrees turns the worker to 210.
        workerPos.Euler = new Vector3(0, CameraManager.I.Control.CachedTransform.Euler.Y + 180f, 0);
        return workerPos;
    }

    async Task ReturnWorker(bool isAtOnce)
    {
        if (uniqueNPC.OrNull() is not { } npc)
            return;
        // When it must be quick, or without a farewell sequence, the worker goes home straight
        // away.
        if (!isAtOnce && npcSequenceGroup?.GetData(Index_Sequence_Disappear).Sequence is { } disappear)
        {
            var cancellation = returnCancellation = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
            npc.StopSequence();
            await npc.PlaySequence(disappear, ReturnEarly, token: cancellation.Token);
        }
        SendHome(npc);
    }

    void SendHome(UniqueNPC npc)
    {
        // Forgotten first, so that a later ReturnWorker or OnRelease doesn't send the same worker
        // home twice.
        uniqueNPC = null;
        // Its own claim has to go before Claims.Any is read, or it would count itself and the
        // worker would stay.
        claim?.Dispose();
        // The next one may have called already.
        if (!npc.IsAlive() || npc.Claims.Any)
            return;
        npc.StopSequence();
        npc.GoHome();
    }

    /// <summary>
    /// Needs WastelandInfo with a PositionInfo.
    /// </summary>
    public async Task<AppResponse> RequestRemovalApi(CancellationToken token)
    {
        var before = (Area?.Level, Area?.Exp);
        apiResponse = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
            new WastelandRemoveApi { Param = { AreaId = PlayerArea.Id, PositionInfo = WastelandInfo!.PositionInfo! } },
            isSheild: true);
        // Level and experience are compared together, so a rise from level 3 with 90 to level 4
        // with 90 still counts. Without an area both sides are null and nothing has changed.
        hasExp = before != (Area?.Level, Area?.Exp);
        coins = new LateCoins(apiResponse.Reward);
        if (apiResponse.HasRewards)
            rewardHold ??= CommonUI.KeepTouchesOff();
        return apiResponse;
    }

    protected void ReleaseRewards()
    {
        // Both fields are null afterwards, so it may be called again, as ShowGains and OnRelease
        // do.
        rewardHold?.Dispose();
        coins?.Dispose();
        (rewardHold, coins) = (null, null);
    }

    /// <summary>Everything was handed over: the worker pulls it out.</summary>
    public void PlayItemCatchAndRemoval()
    {
        EndBlinkColor();
        OpenPath(isForce: false);
        // Kept now, because the object may be gone by the time the gains are shown.
        var place = CachedTransform.Position;
        // A new level waits until the player has seen what came of it.
        var quiet = GameManager.KeepPopupsOff();
        // ShowGains takes over quiet and gives it back. As the reward callback runs even when the
        // show fails, the popups don't stay off.
        Removal(null, () => ShowGains(place, quiet).Forget());
    }

    /// <param name="onComplete">It is gone.</param>
    /// <param name="onReward">There is something to gain. Called once, whatever becomes of the show.</param>
    public void Removal(Action? onComplete, Action? onReward)
    {
        // Set before anything is awaited, so a RentWorker still waiting gives up when it sees it.
        isStartRemoval = true;
        RemovalDirection(onComplete, onReward).Forget();
    }

    async Task RemovalDirection(Action? onComplete, Action? onReward)
    {
        try
        {
            await PreloadRemovalTemplate();
            ReturnWorker(isAtOnce: true).Forget();
            OnStartRemovalDirection();
            var show = removalTemplate is { } template ? WastelandRemovalDirection.Begin(template, CachedTransform) : null;
            // Off the area's list before the show starts, so it is no longer ticked or shown with
            // the rest.
            FieldManager.Here?.RemoveWasteland(this);
            if (show is not null)
            {
                Align(show);
                // The show may hand out the reward at its own moment; the finally block makes up
                // for one that doesn't.
                show.GetRewardCallBack = Reward;
                this.CallWaitForOneFrame(() => Hide(isImmediate: true));
                await show.StartDirection(DestroyToken);
            }
        }
        finally
        {
            Reward();
            // One destroyed during the show isn't stocked any more, but its reward and
            // OnEndRemovalDireciton still have their turn.
            if (this.IsAlive())
                Stock(onComplete, isForceOpenPath: true);
            OnEndRemovalDireciton();
        }

        void Reward()
        {
            // Cleared before the call, so even a callback that leads back here can't run twice.
            var reward = onReward;
            onReward = null;
            reward?.Invoke();
        }
    }

    /// <summary>What was turned here is turned there.</summary>
    void Align(WastelandRemovalDirection show)
    {
        // Parts are matched by their path below the root, and one without a twin is skipped. Only
        // Y is copied; X and Z stay as the show has them.
        foreach (var part in rotateObjs)
            if (show.Owner.FindPath(Utility.GetRelativePath(CachedTransform, part.Transform)) is { } twin)
                twin.Transform.Euler = twin.Transform.Euler with { Y = part.Transform.Euler.Y };
    }

    async Task ShowGains(Vector3 place, IDisposable? quiet)
    {
        using var hold = quiet;
        try
        {
            var rewards = apiResponse?.Reward ?? [];
            // Touches have to be free again before the dialog opens, or the player couldn't answer
            // it.
            ReleaseRewards();
            // The dialog is awaited before the experience is shown, while thrown rewards fly
            // alongside it. Without any rewards, Throw gets an empty array.
            if (apiResponse is { RewardDialogRequired: true } && rewards is not [])
                await CommonUI.I.Stacker.Show<UITreasureBoxRewardDialog>(
                    UITreasureBoxRewardDialog.AssetPath, WastelandGains.Boxes(rewards));
            else
                WastelandGains.Throw(rewards, place).Forget();
            if (hasExp)
                await WastelandGains.ShowExp(place, default);
        }
        finally
        {
            ReleaseRewards();
        }
    }

    protected override void OnStock(Action onComplete)
    {
        // The grid is opened and the park left before onComplete, so the caller finds the place
        // free.
        OpenGrid();
        PlacementPark?.Remove(this);
        onComplete();
    }

    protected override void OnRelease()
    {
        // A wasteland released in the middle of a job may still keep touches off and hold the
        // worker; both are given back before the base lets go.
        ReleaseRewards();
        if (uniqueNPC is { } npc)
            SendHome(npc);
        base.OnRelease();
    }
}
