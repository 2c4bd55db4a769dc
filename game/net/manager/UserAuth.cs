namespace Mewkin2.Net;

/// <summary>
/// The token by which the server knows the player. An account that is linked to nothing else is lost with it, so a
/// refusal never deletes it: only the player does, by moving to another account or deleting this one.
/// </summary>
public class UserAuth
{
    public const string BearerKey = "Bearer ";

    const int FinalRefusals = 2;

    static int refusalsInARow;

    string? authToken;
    bool wasRefused;

    public UserAuth()
    {
        if (RegisterUtil.IsRegisterd())
            authToken = RegisterUtil.GetRegisteredUserToken();
    }

    public string? AuthToken
    {
        get => authToken;
        set
        {
            authToken = value;
            refusalsInARow = 0;
            if (string.IsNullOrEmpty(value))
                RegisterUtil.DeleteRegisteredUserToken();
            else
                RegisterUtil.RegisterUserToken(value);
        }
    }

    /// <summary>
    /// The server refused the token again after a fresh start. Starting once more would not help: the title stays, tells
    /// the player and waits.
    /// </summary>
    public static bool IsRefusedForGood => refusalsInARow >= FinalRefusals;

    /// <summary>Several calls that are refused together count once.</summary>
    public void OnRefused()
    {
        if (!wasRefused && !string.IsNullOrEmpty(authToken))
            refusalsInARow++;
        wasRefused = true;
    }

    public void OnAccepted()
    {
        wasRefused = false;
        refusalsInARow = 0;
    }
}
