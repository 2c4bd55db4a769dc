using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Shows the pop-ups that the server asks for.</summary>
public interface IPopupPresenter
{
    /// <summary>Nothing blocks input and no change of area covers the screen.</summary>
    bool IsReady { get; }

    /// <summary>Ends when the player has closed the pop-up.</summary>
    Task Show(GeneralPurposePopup popup);
}
