using Mewkin2.Net;

namespace Mewkin2;

/// <summary>The screens of the gifts for coming back each day.</summary>
public interface ILoginBonusScreens
{
    /// <summary>Blurs the field; ends when that is done.</summary>
    Task Open();

    /// <summary>Ends when the player has closed it.</summary>
    Task Show(UserLoginBonusPopup popup, bool existNext);

    Task Close();
}
