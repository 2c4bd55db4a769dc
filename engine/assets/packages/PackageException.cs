namespace Engine;

/// <summary>A package can't be read; the message names the file and says what is wrong with it.</summary>
public sealed class PackageException(string message, Exception? cause = null) : IOException(message, cause);
