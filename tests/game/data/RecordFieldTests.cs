using Mewkin2.Net;
using Vorneth.MessagePack;
using Vorneth.Net;

namespace Game.Tests;

public class RecordFieldTests
{
    /// <summary>A cache that a record keeps in a field would go out with it, and could never be read back.</summary>
    [Fact]
    public void Only_what_can_be_read_again_travels()
    {
        var context = ApiOptions.MakeDefaultSerializer().Context;
        var records = new HashSet<Type>();
        var waiting = new Stack<Type>(typeof(AppResponse).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(AppResponse))));
        var strays = new SortedSet<string>();
        while (waiting.TryPop(out var type))
        {
            if (type.Namespace != typeof(AppResponse).Namespace || type.IsEnum || !records.Add(type))
                continue;
            foreach (var entry in new MapDefinition(type, context).FieldInfos.Values)
            {
                if (!entry.IsPublic || !char.IsUpper(entry.Name[0]))
                    strays.Add($"{type.Name}.{entry.Name}");
                waiting.Push(entry.FieldType.GetElementType() ?? entry.FieldType);
            }
        }

        Assert.Empty(strays);
        Assert.Contains(typeof(UserFishingActivity), records);
    }
}
