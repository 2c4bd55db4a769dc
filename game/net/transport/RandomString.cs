using System.Security.Cryptography;

namespace Vorneth.Net;

/// <summary>
/// Texts that nobody else comes upon: a server may answer a repeated registration with the new player's token, and knows it
/// by such a text alone.
/// </summary>
public static class RandomString
{
    const string chars = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public static string Generate(int size) => RandomNumberGenerator.GetString(chars, size);
}
