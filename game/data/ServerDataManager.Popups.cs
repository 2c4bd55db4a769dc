using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The pop-ups that responses ask for; they wait until the field can show them.</summary>
public partial class ServerDataManager
{
    public void SaveGeneralPopupInfo(GeneralPurposePopup[]? popups)
    {
        foreach (var popup in popups ?? [])
            GeneralPurposePopupQueue.Enqueue(popup);
    }

    /// <summary>
    /// Shows the pop-ups that wait now, one after the other. True when there was one; false also while the tutorial runs
    /// or something covers the field: then they go on waiting.
    /// </summary>
    public async Task<bool> TryShowGeneralPopup()
    {
        if (User is not { IsTutorialEnd: true } || ServiceLocator<IPopupPresenter>.Instance is not { IsReady: true } presenter)
            return false;
        var waiting = GeneralPurposePopupQueue.Count;
        // The island may ask again before the last one is read.
        for (var i = 0; i < waiting && GeneralPurposePopupQueue.TryDequeue(out var popup); i++)
            if (Enum.IsDefined(popup.Type))
                await presenter.Show(popup);
        return waiting > 0;
    }
}
