/*
 * Finds the token of a type in its paid or free form.
 */
namespace Mewkin2.Net;

public partial class Token
{
    /// <summary>
    /// Throws instead of returning null, so callers can use the result unchecked.
    /// </summary>
    public static Token GetByTokenType(TokenType type, bool isPaid) =>
        ServerDataManager.I.Token.Find(token => token.Type == type && token.IsPaid == isPaid)
        ?? throw new KeyNotFoundException($"There is no {(isPaid ? "paid" : "free")} token of type {type}.");
}
