namespace Mewkin2;

public static class UtilityExtentionMethods
{
    /// <summary>Null in place of what was destroyed.</summary>
    public static T? J2N<T>(this T? target) where T : class, IMortal => target.OrNull();

    public static T ThrowIfJunk<T>([NotNull] this T? target, string message) where T : class, IMortal
        => target.IsAlive() ? target : throw new MissingReferenceException(message);
}

/// <summary>Something that should be there is missing or was destroyed.</summary>
public sealed class MissingReferenceException(string message) : Exception(message);
