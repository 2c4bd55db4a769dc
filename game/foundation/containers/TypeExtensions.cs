/*
 * Reads a type's attributes by reflection and turns a failure into an empty result, so that
 * callers can loop over it unguarded.
 */
namespace Vorneth;

public static class TypeExtensions
{
    static readonly object[] EmptyObjects = [];

    /// <summary>The marks of a class; none when they can't be read.</summary>
    public static object[] GetCustomAttributesSafe(this Type type, bool inherit)
        => type.GetCustomAttributesSafe(typeof(Attribute), inherit);

    public static object[] GetCustomAttributesSafe(this Type type, Type markType, bool inherit)
    {
        try
        {
            // Within the try, even a null type ends in the empty array.
            return type.GetCustomAttributes(markType, inherit);
        }
        catch (Exception)
        {
            return EmptyObjects;
        }
    }
}
