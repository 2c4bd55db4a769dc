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

    public static void RegisterUserToken(string authToken) => TokenFile.Save(authToken);
    public static void DeleteRegisteredUserToken() => TokenFile.Delete();
    public static string GetRegisteredUserToken() => TokenFile.GetData();
    public static bool IsRegisterd() => !string.IsNullOrEmpty(GetRegisteredUserToken());

    /// <summary>There was a player here, whose token can't be read any more. Nobody may be registered anew without being asked.</summary>
    public static bool IsTokenDamaged() => TokenFile.IsDamaged;

    /// <exception cref="StorageException">There may be a player whose token can't be read at present.</exception>
    public static void CheckToken() => TokenFile.Check();

    // There is one kind of server, so there is no choice to keep.
    public static (ServerSettings.HostType Host, string? ImageHost) GetSelectServer() => (ServerSettings.HostType.Production, null);
    public static void SaveSelectServer(ServerSettings.HostType hostType, string? img) { }
    public static bool IsSelectServer() => true;
}
