namespace Mewkin2.Net;

/// <summary>
/// The base of every response: beside its own fields it carries the records that the action changed
/// and the pop-ups that it earned.
/// </summary>
[Serializable]
public class AppResponse
{
    public MasterStorage? MasterStorage;
    public UserStorage? UserStorage;
    public GeneralPurposePopup[]? GeneralPurposePopups;
}
