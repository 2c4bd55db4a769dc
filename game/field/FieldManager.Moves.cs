namespace Mewkin2;

// From one area to another.
public sealed partial class FieldManager
{
    const float MixerDuration = 1f;

    /// <summary>Ends when the player leaves for the title.</summary>
    readonly CancellationTokenSource stay = new();

    /// <summary>From the end of the old area to the life in the new one.</summary>
    public bool IsMoveArea { get; private set; }

    /// <summary>The camera flies up, to look down on another area later.</summary>
    public void ChangeAreaCamera(int nextAreaId)
    {
        MovingAreaId = nextAreaId;
        ServiceLocator<IFieldCamera>.Instance?.StartFarMode();
    }

    /// <summary>Where nobody can land, the player is back at home; if there is no way back either, at the title.</summary>
    public async Task MoveArea(int areaId, CancellationToken token = default)
    {
        using var way = CancellationTokenSource.CreateLinkedTokenSource(token, stay.Token);
        var home = CurrentArea?.AreaId;
        try
        {
            await Travel(areaId, way.Token);
        }
        catch (Exception error) when (home is not null && home != areaId && !way.IsCancellationRequested)
        {
            error.Report($"area {areaId} can't be reached");
            await TravelOrStartAgain(home.Value, way.Token);
        }
    }

    /// <summary>The player returns to the title. Whoever is on the way to another area arrives nowhere.</summary>
    public Task Leave()
    {
        stay.Cancel();
        return UnloadArea();
    }

    async Task TravelOrStartAgain(int areaId, CancellationToken token)
    {
        try
        {
            await Travel(areaId, token);
        }
        catch (Exception error) when (this.IsAlive() && !token.IsCancellationRequested)
        {
            await AppGameScene.StartAgain(error);
            throw;
        }
    }

    /// <summary>Whatever goes wrong on the way, the game goes on afterwards.</summary>
    async Task Travel(int areaId, CancellationToken token)
    {
        var (game, screens) = (ServiceLocator<IGameSession>.Instance, ServiceLocator<IGameHud>.Instance);
        ChangeAreaCamera(areaId);
        screens?.SetItemInventoryVisible(false);
        using var cover = screens?.ShowMoveArea(areaId);
        try
        {
            if (ServiceLocator<ICharaManager>.Instance is { } charas)
            {
                charas.RemoveAllPlayerMewkin();
                charas.ResetAllMewkin(false);
            }
            await Wait.NextFrame(token);
            game?.Pause();
            AssetBundleResources.ForceSync = true;
            OnStartMoveArea();
            await UnloadArea(token);
            Assets.DropUnused();
            await CreateArea(areaId, changeBGM: false, token);
            await OnEndMoveArea(token);
            // Behind the clouds there is time for it, and loading leaves as much as it brings.
            Assets.CollectGarbage();
        }
        finally
        {
            AssetBundleResources.ForceSync = IsMoveArea = false;
            game?.Resume();
            screens?.SetItemInventoryVisible(true);
        }
        ReloadAreaIds();
    }

    public void OnStartMoveArea()
    {
        IsMoveArea = true;
        SpawnObjectController?.OnStartMoveArea();
        ServiceLocator<IFacilityManager>.Instance?.RemoveAllFacility();
    }

    public async Task OnEndMoveArea(CancellationToken token = default)
    {
        var (area, facilities) = (CurrentArea!, ServiceLocator<IFacilityManager>.Instance);
        if (facilities is not null)
            await facilities.CreateCurrentAreaFacilities(token);
        if (ServiceLocator<ICharaManager>.Instance is { } charas)
        {
            await TaskSteps.Await(this, charas.ReloadUserChara(), token);
            charas.RestartAllMewkin();
        }
        if (facilities is not null)
            await facilities.PrepareWork(token);
        if (SoundManager.IsValid)
        {
            SoundManager.I.MixerControl.TransitionTo(AudioMixerControl.MixerType.InGame, MixerDuration);
            area.StartRoutine(area.ChangeBGM(false));
            SoundManager.I.AmbienceList.SetupAndUnpauseAll();
        }
        area.OnMovedArea();
        area.UpdateAllMewkinWaitPoints(true);
        SpawnObjectController?.OnEndMoveArea();
        IsMoveArea = false;
        facilities?.UpdatePlacementAssignAlertIconAll();
        facilities?.UpdateCanBuildingIconAll();
        ServiceLocator<IGameHud>.Instance?.ReloadNoticeBar();
        ServiceLocator<ICharaManager>.Instance?.ChatControl?.ReselectChatMewkin();
    }
}
