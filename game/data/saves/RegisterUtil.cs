using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Keeps the token of this device's player. Who has one is registered.</summary>
public static class RegisterUtil
{
    public enum PrefsKey
    {
        Token = 0,
        Server = 1,
        Server_Img = 2,
    }

    static FileSaveData TokenFile => FileSaveData.Create(nameof(PrefsKey.Token));

    /// <summary>Once more, beside the island itself: whoever loses all saves still gets in.</summary>
    static string SparePath => Path.Combine(AppFolders.Server, "player.key");

    public static void RegisterUserToken(string authToken)
    {
        TokenFile.Save(authToken);
        KeepSpare(authToken);
    }

    public static void DeleteRegisteredUserToken()
    {
        if (File.Exists(SparePath))
            AtomicFile.Delete(SparePath);
        TokenFile.Delete();
    }

    public static string GetRegisteredUserToken() => TokenFile.GetData();
    public static bool IsRegisterd() => !string.IsNullOrEmpty(GetRegisteredUserToken());

    /// <summary>There was a player here, whose token can't be read any more. Nobody may be registered anew without being asked.</summary>
    public static bool IsTokenDamaged() => TokenFile.IsDamaged;

    /// <exception cref="StorageException">There may be a player whose token can't be read at present.</exception>
    public static void CheckToken()
    {
        TokenFile.Check();
        var token = GetRegisteredUserToken();
        try
        {
            var spare = StorageException.Guard(SparePath, static () => File.Exists(SparePath) ? File.ReadAllText(SparePath) : "");
            if (token.Length == 0 && spare.Length > 0)
                TokenFile.Save(spare);
            else if (token != spare)
                KeepSpare(token);
        }
        catch (StorageException) when (token.Length > 0)
        {
            // The player gets in without it.
        }
    }

    /// <summary>Without it they can play, too.</summary>
    static void KeepSpare(string token)
    {
        try
        {
            AppFolders.MakeForOwner(AppFolders.Server);
            AtomicFile.WriteForOwner(SparePath, token);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Faults.Warn($"the player's key has no copy beside the island: {error.Message}");
        }
    }

    // There is one kind of server, so there is no choice to keep.
    public static (ServerSettings.HostType Host, string? ImageHost) GetSelectServer() => (ServerSettings.HostType.Production, null);
    public static void SaveSelectServer(ServerSettings.HostType hostType, string? img) { }
    public static bool IsSelectServer() => true;
}
