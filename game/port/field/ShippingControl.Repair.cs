namespace Mewkin2;

// A port that was broken opens with a little film: the ship comes home, for the first time in years.
public sealed partial class ShippingControl
{
    /// <summary>The film plays below it; ports that were always whole have none.</summary>
    public const string Name_RepairDirectorRoot = "RepairDirectorRoot";
    public const string Path_RepairDirector = "facility/repair_director_{0:D4}", Call_ShowTutorial = "ShowTutorial";

    SceneObject? RepairDirectorRoot => Owner.FindByName(Name_RepairDirectorRoot);
    protected override bool HasRepairDirector => RepairDirectorRoot is not null;
    protected override bool HasSeenRepair => ServiceLocator<ITutorials>.Instance?.IsReadFeatureTutorial(FeatureTutorialType.Shipping) != false;

    protected override async Task PlayRepairDirector()
    {
        var template = await ServiceLocator<IContentLoader>.Instance.LoadAsync<Template>(
            string.Format(System.Globalization.CultureInfo.InvariantCulture, Path_RepairDirector, Shipping!.ShippingId));
        DestroyToken.ThrowIfCancellationRequested();
        var film = template.Instantiate<CameraAdjustDirector>(RepairDirectorRoot!.Transform);
        film.Owner.SetActive(false);
        // The player may be busy elsewhere by now, and the star of the repair flies to the main screen first.
        await Wait.Until(
            static () => GameManager.I.IsPlayerFree && !CommonUI.I.Shield.IsFilled && !GameUI.I.Top.ItemInventory.HasMovingCollectIcon,
            DestroyToken);
        var hud = ServiceLocator<IGameHud>.Instance;
        var isTaught = false;
        film.OnTimelineCallFunctionCallback = (call, _, _) =>
        {
            if (call != Call_ShowTutorial || !TutorialManager.IsValid
                || !TutorialManager.I.IfNeedPlayFeatureTutorial(
                    FeatureTutorialType.Shipping, () => hud?.ChangeVisible(TransitionAnchor.All)))
                return;
            isTaught = true;
            film.LetTouch();
        };
        hud?.ChangeVisible(TransitionAnchor.None);
        // The film gives the camera back to where it was, and what is said then is about the ship.
        var camera = CameraManager.I.Control;
        camera.LookAtPosition = CameraCenterObject.Position with { Y = camera.LookAtPosition.Y };
        try
        {
            await film.Play();
        }
        finally
        {
            film.Owner.Destroy();
            // After the lesson it is back by itself.
            if (!isTaught)
                hud?.ChangeVisible(TransitionAnchor.All);
        }
    }
}

/// <summary>The port before somebody has mended it.</summary>
public sealed class ShippingBroken : FixedAreaFacilityPlaningBase
{
    public override FacilityType Type => FacilityType.Shipping;
}
