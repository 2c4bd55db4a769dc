namespace Vorneth.Net;

/// <summary>Texts that are unique, not secret.</summary>
public static class RandomString
{
    const string chars = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public static string Generate(int size) => Random.Shared.GetString(chars, size);
}
