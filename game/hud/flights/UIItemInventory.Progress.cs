namespace Mewkin2;

// Whoever has the player gather something may have every arrival told.
public sealed partial class UIItemInventory
{
    bool enableProgress, isCollectProgressTrail;
    int maxProgressValue;
    string progressText = "";
    UIItemCollectIcon.TrailType progressTrailType;

    /// <param name="maxValue">When the player has so much, it has been told for the last time.</param>
    /// <param name="text">What it is about.</param>
    /// <param name="trailType">Of what flies.</param>
    public void SetupProgress(int maxValue, string text, UIItemCollectIcon.TrailType trailType)
    {
        maxProgressValue = maxValue;
        progressText = text;
        progressTrailType = trailType;
        enableProgress = true;
    }

    public void ShowProgress()
    {
        if (!enableProgress)
            return;
        var current = progressTrailType == UIItemCollectIcon.TrailType.Coin ? ServerDataManager.I.User?.Coin ?? 0 : 0;
        GameUI.I.PopupController.ShowProgressNotification(current, maxProgressValue, progressText);
        enableProgress = current < maxProgressValue;
    }
}
