/*
 * Finds the concrete Api types of one assembly by reflection and checks that their paths differ
 * and that their records survive a round trip. Each record type gets made-up values from Fill, is
 * packed, unpacked and packed again, and the two byte arrays must match. Comparing bytes means the
 * records need no equality of their own. Fill walks the formatter's own field map, so a new
 * endpoint or field is covered without a change here.
 */
using System.Collections;
using System.Reflection;
using Mewkin2.Net;
using Vorneth.MessagePack;
using Vorneth.Net;

namespace Game.Tests.Net;

public class EndpointTests
{
    static readonly Type[] endpoints = typeof(UserTopApi).Assembly.GetTypes().Where(
        type => type.IsSubclassOf(typeof(Api)) && !type.IsAbstract).ToArray();

    /// <summary>Both ends use these records, so what one end packs must reach the other whole.</summary>
    [Fact]
    public void Every_endpoint_has_its_own_address_and_its_records_travel_whole()
    {
        var context = Formatters.Api.Context;
        foreach (var endpoint in endpoints)
        {
            var api = (Api)Activator.CreateInstance(endpoint)!;
            // The records are the type arguments of the direct base class, so an endpoint must
            // derive straight from the generic Api to have them checked.
            foreach (var record in endpoint.BaseType!.GetGenericArguments())
            {
                byte[] sent = Formatters.Api.Serialize(record, Fill(record, context, 0));
                byte[] back = Formatters.Api.Serialize(record, Formatters.Api.Deserialize(record, sent));
                Assert.True(sent.SequenceEqual(back), $"{record.Name} of {api.Path} changes on the way");
            }
        }
        Assert.Equal(endpoints.Length, endpoints.Select(endpoint => ((Api)Activator.CreateInstance(endpoint)!).Path).Distinct().Count());
    }

    static object? Fill(Type type, SerializationContext context, int depth)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return "ねこ";
        if (type == typeof(DateTime))
            return new DateTime(2026, 5, 4, 3, 2, 1, DateTimeKind.Local);
        // GetValues sorts by unsigned value, so the last one differs from the default unless zero
        // is the only member.
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(Enum.GetValues(type).Length - 1);
        if (type.IsPrimitive)
            return Convert.ChangeType(1, type);
        // Ends records that contain themselves. With a list of its own kind, the record is at
        // depth 0, the list at 1, the next record at 2, and the record at depth 6 becomes null.
        if (depth > 5)
            return null;
        if (type.IsArray)
        {
            var array = Array.CreateInstance(type.GetElementType()!, 1);
            array.SetValue(Fill(type.GetElementType()!, context, depth + 1), 0);
            return array;
        }
        object value = Activator.CreateInstance(type, nonPublic: true)!;
        // Arrays are IList too but cannot grow, which is why they are handled earlier.
        if (value is IList list)
            list.Add(Fill(type.GetGenericArguments()[0], context, depth + 1));
        else if (value is IDictionary map)
            map.Add(Fill(type.GetGenericArguments()[0], context, depth)!, Fill(type.GetGenericArguments()[1], context, depth));
        else
        {
            foreach (FieldInfo field in context.TypeHandlers.GetLazyMapDefinition(type).Value.FieldInfos.Values)
                field.SetValue(value, Fill(field.FieldType, context, depth + 1));
        }
        return value;
    }
}
