/*
 * Takes a wasteland from the server's consent to free land. RequestRemovalApi comes first: it
 * keeps the response and its coins and starts loading the show. Removal, called when the screen
 * closes as complete, then starts RemovalDirection, which plays the show, frees the cells, waits
 * for the scenery's news, hands out the rewards and has the area look again at what can be
 * cleared. The two halves meet in the fields template, apiResponse, gains and coins; OnRelease
 * disposes the last two if RemovalDirection hasn't taken them over.
 */
using Mewkin2.Net;

namespace Mewkin2;

// The builder has everything: the server hears of it, and it goes.
public partial class Wasteland
{
    /// <summary>Its removal leads to the lesson about what belongs to the island.</summary>
    public const int LessonObjectId = 10108;

    const float RemovalDuration = 0.3f, Pause = 0.5f;

    /// <summary>Seconds until others may come to their turn.</summary>
    public float delayNextUpdateBuildingMewkin;

    /// <summary>Where in the area its show stands; loaded for it when there is none.</summary>
    public string removalDirectionPath = "";

    Task<Template?>? template;
    WastelandDismantlingResponse? apiResponse;
    Holds.Hold? gains;
    LateCoins? coins;

    public async Task<AppResponse> RequestRemovalApi(CancellationToken token)
    {
        // Set before the wait, so that OnTapAction and OpenBuildView turn the player away while
        // the request is under way.
        isStartDirection = true;
        try
        {
            apiResponse = await ServiceLocator<INetworkManager>.Instance.RequestAwaitable(
                new WastelandDismantlingApi { Param = { AreaId = PlayerArea.Id, PositionInfo = DismantlingObject!.PositionInfo } },
                isSheild: true);
        }
        finally
        {
            // Refused, it can be tried again.
            isStartDirection = apiResponse is not null;
        }
        coins = new LateCoins(apiResponse.Reward);
        // Its show comes while the screen closes.
        template = LoadShow();
        // Touches are held from here until RemovalDirection has shown the rewards or has to wait
        // for news, so nothing comes between.
        if (apiResponse.HasRewards)
            gains ??= CommonUI.KeepTouchesOff();
        return apiResponse;
    }

    public void Removal()
    {
        // Lets the removal run once only; the flag also turns NeedExecute and CanBuilding off.
        if (isStartRemoval)
            return;
        isStartRemoval = true;
        RemoveNewBadge(this);
        CloseCanBuildingIcon(isImmediate: true);
        RemovalDirection(DestroyToken).Forget();
    }

    async Task RemovalDirection(CancellationToken token)
    {
        var (area, place) = (FieldManager.I.CurrentArea, effectRoot!.Position);
        using var quiet = GameManager.KeepPopupsOff();
        // Compared with false on purpose: without a tutorial service the result is null, and there
        // is no lesson.
        var hasLesson = DismantlingObject?.DismantlingObjectId == LessonObjectId
            && ServiceLocator<ITutorials>.Instance?.IsReadFeatureTutorial(FeatureTutorialType.FixedFacility) == false;
        using (hasLesson ? CommonUI.KeepTouchesOff() : null)
        {
            var show = await FindShow();
            show?.Init(effectRoot);
            await Wait.Seconds(RemovalDuration, token);
            Hide(isImmediate: true);
            boardObject?.SetActive(false);
            Builder.Dismiss();
            RemoveFence();
            // The three run side by side and the longest decides. The cells are freed after 0.5
            // seconds, while the show may still play; the experience takes at least 1 second with
            // its two pauses.
            await Task.WhenAll(show?.StartDirection(token) ?? Task.CompletedTask, ShowExp(), Leave());
        }
        if (hasLesson)
            ServiceLocator<ITutorials>.Instance?.IfNeedPlayFeatureTutorial(FeatureTutorialType.FixedFacility);
        var rewards = apiResponse;
        var news = uniqueWasteland?.News;
        // Moved into locals and cleared before Stock, because OnRelease disposes whatever these
        // fields still hold, and the rewards below need both for longer.
        var hold = gains;
        var paid = coins;
        (gains, coins) = (null, null);
        Stock(null, isForceOpenPath: true);
        if (news is { IsCompleted: false })
        {
            // It needs the player's hands, and may fail.
            hold?.Dispose();
            // WhenAny ends when the news ends, but doesn't throw if it failed, so the rewards are
            // still shown.
            await Task.WhenAny(news);
        }
        quiet?.Dispose();
        paid?.Dispose();
        using (hold)
            if (rewards is { HasRewards: true })
                await ShowRewards(rewards, place);
        // Waits without the token, since this object is stocked by now and the rest concerns the
        // area, which may itself be gone afterwards.
        await Wait.Seconds(delayNextUpdateBuildingMewkin);
        if (!area.IsAlive())
            return;
        area.UpdateWastelandsDismantling();
        FacilityManager.GetInstance()?.UpdateFixedAreaFacilityPlanningState();

        async Task ShowExp()
        {
            await Wait.Seconds(Pause, token);
            await WastelandGains.ShowExp(place, token);
            await Wait.Seconds(Pause, token);
            // Scenery that goes along may have something to say before the player's new level does.
            if (uniqueWasteland.OrNull() is not { IsControlLevelup: true })
                quiet?.Dispose();
        }

        async Task Leave()
        {
            await Wait.Seconds(Pause, token);
            area?.RemoveWasteland(this);
            OpenGrid();
        }
    }

    /// <summary>Without one it simply goes.</summary>
    async Task<WastelandRemovalDirection?> FindShow()
    {
        // A path that is set wins over the loaded template. If nothing is found there, the result
        // is null and the wasteland goes without a show.
        if (removalDirectionPath != "")
            return FieldManager.I.CurrentArea?.Owner.FindPath(removalDirectionPath)?.Get<WastelandRemovalDirection>();
        return template is not null && await template is { } show ? WastelandRemovalDirection.Begin(show, CachedTransform) : null;
    }

    async Task<Template?> LoadShow()
    {
        // Failures end here, because FindShow awaits this task in the middle of the removal and
        // would otherwise break it off.
        try
        {
            return await ServiceLocator<IContentLoader>.Instance.FindAsync<Template>($"facility/{Owner.Name}_removal");
        }
        catch (Exception error)
        {
            Faults.Warn($"{Owner.Name} goes without its show: {error.Message}");
            return null;
        }
    }

    static Task ShowRewards(WastelandDismantlingResponse response, Vector3 place)
        => response.RewardDialogRequired
            ? WastelandGains.Present(CommonUI.I.Stacker, response.Reward!)
            : WastelandGains.Throw(response.Reward!, place);
}
