/*
 * Builds a request from the query of an address by matching public fields to names and converting
 * their texts.
 */
using System.Globalization;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Requests that come in an address instead of a body. They hold numbers and texts only.</summary>
static class Query
{
    public static T Read<T>(IQueryCollection query) where T : new()
    {
        // Kept as object so that a struct stays in one box; otherwise SetValue would fill a copy.
        object request = new T();
        foreach (var field in typeof(T).GetFields())
        {
            // The field UserId is read from "userId"; a missing one keeps its default.
            if (!query.TryGetValue(char.ToLowerInvariant(field.Name[0]) + field.Name[1..], out var text))
                continue;
            try
            {
                field.SetValue(request, Convert.ChangeType(text.ToString(), field.FieldType, CultureInfo.InvariantCulture));
            }
            catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
            {
                throw Refusal.Malformed();
            }
        }
        return (T)request;
    }
}
