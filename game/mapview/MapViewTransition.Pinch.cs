using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// Up to the map by two fingers: they draw the clouds together, and may still part them.
public sealed partial class MapViewTransition
{
    /// <summary>The clouds close below the fingers.</summary>
    [field: NotSaved] public bool IsShowCloud { get; private set; }

    /// <summary>They part again.</summary>
    [field: NotSaved] public bool IsHideCloud { get; private set; }

    bool IsUnderway => IsMapView || IsPlayingMapAnimation || IsEndTransitionCloud;

    /// <summary>Nothing else goes on, and no lesson leads the player elsewhere.</summary>
    static bool IsIslandFree => GameManager.I.IsGameTop && !CommonUI.I.Shield.IsFilled
        && ServiceLocator<ITutorials>.Instance is null or { IsTutorial: false, IsFeatureTutorial: false };

    public void ShowCloudByPinchIn()
    {
        if (!IsUnderway && !IsShowCloud && IsIslandFree)
            ShowCloudByPinchInImpl().Forget();
    }

    async Task ShowCloudByPinchInImpl()
    {
        IsShowCloud = true;
        try
        {
            Top.ChangeVisible(TransitionAnchor.Header);
            SoundEffects.Play(SE_ID.UI_ShowCloud);
            await Cloud.ShowCloud();
        }
        finally
        {
            IsShowCloud = false;
        }
        // Meanwhile a finger may have opened something, or let the clouds part.
        if (InGameScene.IsLeft || Cloud.transitionAnim.CurrentState != UITransitionState.Show)
            return;
        if (GameManager.I.IsInGameScene && GameUI.I.Stacker.IsEmpty)
            await StartMapViewByShowCloudImpl();
        else
            await HideCloudByQuitPinchInImpl();
    }

    /// <summary>Below clouds that are closed already.</summary>
    public void StartMapViewByShowCloud() => StartMapViewByShowCloudImpl().Forget();

    async Task StartMapViewByShowCloudImpl()
    {
        try
        {
            await StartImpl(null, skipCloud: true, DestroyToken);
        }
        finally
        {
            if (!InGameScene.IsLeft)
                await Cloud.HideCloud();
        }
    }

    /// <summary>The fingers have parted before the clouds were closed.</summary>
    public void HideCloudByQuitPinchIn()
    {
        if (!IsUnderway && !IsHideCloud)
            HideCloudByQuitPinchInImpl().Forget();
    }

    async Task HideCloudByQuitPinchInImpl()
    {
        IsHideCloud = true;
        try
        {
            await Cloud.HideCloud();
        }
        finally
        {
            IsHideCloud = false;
            Top.ChangeVisible(TransitionAnchor.All);
        }
    }
}
