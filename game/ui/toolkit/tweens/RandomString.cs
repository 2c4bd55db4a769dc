/*
 * Draws each character at random from 62 letters and digits, with repeats allowed.
 */
namespace UI.TweenAnimation;

public static class RandomString
{
    const string chars = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>From any thread.</summary>
    public static string Generate(int size) => Random.Shared.GetString(chars, size);
}
