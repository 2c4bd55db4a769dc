using System.Collections;
using System.Reflection;
using Server;

namespace Journeys.Tests;

/// <summary>
/// Whenever the program ends, the client knows what it would be told if the player came back at that moment. All that a
/// player's records fill is compared, whatever that may be by then.
/// </summary>
public sealed partial class PlayedGame
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What may differ, and why.</summary>
    static readonly Dictionary<string, string> OnPurpose = new()
    {
        ["UserPuzzle"] = "comes with the puzzle's first screen, and is gone with the next answer",
        ["UserFacility.Slots.UserCharaId"] = "who comes by itself, while the player looks in, is told with the first order",
        ["UserMission.IsPlayedAchievedPopup"] = "the client notes here what it has announced",
    };

    static readonly FieldInfo[] Told = typeof(Mewkin2.Net.UserStorage).GetFields();

    static readonly FieldInfo[] Known = typeof(ServerDataManager).GetFields(Own);

    /// <summary>The world has ended, and nobody asks the server for anything.</summary>
    void CompareBeliefs(ServerDataManager client)
    {
        var copy = Directory.CreateTempSubdirectory("mewkin-players").FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(data, "server"), "players.db*"))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        using (var database = new Database(Path.Combine(copy, "players.db")))
            CompareBeliefs(client, database);
        TestFolder.Remove(copy);
    }

    void CompareBeliefs(ServerDataManager client, Database database)
    {
        var player = new Player(1, database, new Island(new GameTables(), clock, new Random(1)));
        if (player.UserId != client.User!.Id)
            return;
        var truth = player.Everything();
        // Goods come with the shop.
        if (client.UserShopItemPackages.Count > 0)
            truth.UserShopItemPackages = new Shop(player).Shelves();
        _ = new World();
        var newcomer = ServerDataManager.Create(new SceneObject("Newcomer").Transform);
        foreach (var field in Known.Where(static field => !IsPlayers(field)))
            field.SetValue(newcomer, field.GetValue(client));
        newcomer.ApplyUserStorage(truth);
        foreach (var field in Known.Where(IsPlayers))
            Compare(NameOf(field), field.GetValue(client), field.GetValue(newcomer));
        World.End();
    }

    /// <summary>What the player's records fill.</summary>
    static bool IsPlayers(FieldInfo field) => KindOf(field.FieldType) is { } kind
        ? Array.Exists(Told, told => kind.IsAssignableFrom(told.FieldType.GetElementType()))
        : Array.Exists(Told, told => told.Name == NameOf(field));

    static string NameOf(FieldInfo field) => field.Name.Split('<', '>') is [_, var property, _] ? property : field.Name;

    /// <summary>Of the records that a store keeps.</summary>
    static Type? KindOf(Type? store)
        => store is null || store is { IsGenericType: true } && store.GetGenericTypeDefinition() == typeof(ServerDataModel<,>) ? store?.GenericTypeArguments[0] : KindOf(store.BaseType);

    static void Compare(string what, object? believed, object? real)
    {
        if (OnPurpose.ContainsKey(what) || AreSame(believed, real))
            return;
        if (KindOf((believed ?? real)!.GetType()) is not null || believed is Array || real is Array)
        {
            var left = Records(real);
            foreach (var (key, record) in Records(believed))
                if (left.Remove(key, out var twin))
                    Compare(what, record, twin);
                else
                    Reports.Add($"only the client has {what} {key}");
            foreach (var key in left.Keys)
                Reports.Add($"only the server has {what} {key}");
        }
        else if (believed is not null && real is not null && believed.GetType() is { IsPrimitive: false, IsEnum: false } type && type.Assembly == typeof(GameManager).Assembly)
        {
            foreach (var field in type.GetFields().Where(static field => !field.IsStatic && !field.IsDefined(typeof(NonSerializedAttribute))))
                Compare($"{what}.{field.Name}", field.GetValue(believed), field.GetValue(real));
        }
        else
        {
            Reports.Add($"{what} is {believed ?? "nothing"} for the client and {real ?? "nothing"} for the server");
        }
    }

    static bool AreSame(object? believed, object? real) => (believed, real) switch
    {
        (string or null, string or null) => (believed ?? "").Equals(real ?? ""),
        (DateTime one, DateTime other) => (one.ToUniversalTime() - other.ToUniversalTime()).Duration() < TimeSpan.FromSeconds(3),
        _ => Equals(believed, real),
    };

    static Dictionary<object, object> Records(object? all)
    {
        var records = all as Array ?? (all is null ? Array.Empty<object>() : (Array)all.GetType().GetMethod("GetAll", [])!.Invoke(all, null)!);
        var found = new Dictionary<object, object>();
        foreach (var record in records)
            found.Add(KeyOf(record) ?? found.Count, record);
        return found;
    }

    static object? KeyOf(object record)
        => Array.Find(record.GetType().GetInterfaces(), static face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IServerData<>))?.GetMethod("GetKey")!.Invoke(record, null);
}
