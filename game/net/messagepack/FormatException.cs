/*
 * Signals unreadable input, and can also be caught as System.FormatException, from which it
 * derives.
 */
namespace Vorneth.MessagePack;

/// <summary>The input is no MessagePack, or not what the reader expected.</summary>
public sealed class FormatException : System.FormatException
{
    public FormatException() { }

    public FormatException(string message) : base(message) { }

    /// <summary>
    /// The reader has already taken the format byte, so the position is the one behind it.
    /// </summary>
    public FormatException(ITypeHandler handler, Format format, FormatReader reader)
        : base($"{NameOf(handler)}: Undefined Format {format} at position {reader.Position}") { }

    public FormatException(Format format, FormatReader reader)
        : base($"Undefined Format {format} at Position: {reader.Position}") { }

    /// <summary>
    /// The name of a generic type ends in a backtick and its number of parameters, which is cut
    /// off.
    /// </summary>
    static string NameOf(ITypeHandler handler) => handler.GetType().Name.Split('`')[0];
}
