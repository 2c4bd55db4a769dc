using Vorneth.CanvasUIExtension;

namespace Mewkin2;

// Up to the map by two fingers: they draw the clouds together, and the player may still let go.
public sealed partial class MapViewTransition
{
    /// <summary>The clouds close below the fingers.</summary>
    [field: NotSaved] public bool IsShowCloud { get; private set; }

    /// <summary>They part again.</summary>
    [field: NotSaved] public bool IsHideCloud { get; private set; }

    bool IsUnderway => IsMapView || IsPlayingMapAnimation || IsEndTransitionCloud;

    public void ShowCloudByPinchIn()
    {
        if (!IsUnderway && !IsShowCloud && GameManager.I.IsGameTop)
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
        if (Cloud.transitionAnim.CurrentState == UITransitionState.Show)
            await StartMapViewByShowCloudImpl();
    }

    /// <summary>Below clouds that are closed already.</summary>
    public void StartMapViewByShowCloud() => StartMapViewByShowCloudImpl().Forget();

    async Task StartMapViewByShowCloudImpl()
    {
        try
        {
            await StartImpl(null, skipCloud: true);
        }
        finally
        {
            await Cloud.HideCloud();
        }
    }

    /// <summary>The player has let go before the clouds were closed.</summary>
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
