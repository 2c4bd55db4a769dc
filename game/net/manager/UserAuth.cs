namespace Mewkin2.Net;

/// <summary>
/// The token by which the server knows the player. An account that is linked to nothing else is lost with it, so a
/// refusal never deletes it: only the player does, by moving to another account or deleting this one.
/// </summary>
public class UserAuth
{
    public const string BearerKey = "Bearer ";

    string? authToken;

    static UserAuth() => World.Ended += static () => IsRefused = false;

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
            IsRefused = false;
            if (string.IsNullOrEmpty(value))
                RegisterUtil.DeleteRegisteredUserToken();
            else
                RegisterUtil.RegisterUserToken(value);
        }
    }

    /// <summary>The server doesn't know the token any more. The title asks the player what to do.</summary>
    public static bool IsRefused { get; private set; }

    public void OnRefused() => IsRefused = !string.IsNullOrEmpty(authToken);

    public void OnAccepted() => IsRefused = false;
}
