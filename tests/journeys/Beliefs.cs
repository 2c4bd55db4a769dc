using System.Collections;
using System.Reflection;

namespace Journeys.Tests;

/// <summary>
/// Whenever the program ends, the client knows what it would be told if the player came back at that moment. All that the
/// player's records fill is compared, whatever that may be by then.
/// </summary>
static class Beliefs
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What may differ, and why.</summary>
    static readonly (string Difference, string Reason)[] onPurpose =
    [
        ("UserFacility.Slots.UserCharaId", "Who comes by itself, while the player looks in, is told with the first order."),
        ("UserMission.IsPlayedAchievedPopup", "The client notes here what it has announced."),
        ("only the server has UserExpedition", "The client forgets a trip as soon as everybody has rested."),
    ];

    static readonly FieldInfo[] Told = typeof(Mewkin2.Net.UserStorage).GetFields();

    static readonly FieldInfo[] Known = typeof(ServerDataManager).GetFields(Own);

    /// <summary>The world has ended.</summary>
    /// <param name="truth">What the player would be told now.</param>
    public static void Compare(ServerDataManager client, Mewkin2.Net.UserStorage truth)
    {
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
        => store is null || store is { IsGenericType: true } && store.GetGenericTypeDefinition() == typeof(ServerDataModel<,>)
            ? store?.GenericTypeArguments[0]
            : KindOf(store.BaseType);

    static void Compare(string what, object? believed, object? real)
    {
        if (AreSame(believed, real))
            return;
        if (KindOf((believed ?? real)!.GetType()) is not null || believed is Array || real is Array)
        {
            var left = Records(real);
            foreach (var (key, record) in Records(believed))
                if (left.Remove(key, out var twin))
                    Compare(what, record, twin);
                else
                    Tell($"only the client has {what} {key}");
            foreach (var key in left.Keys)
                Tell($"only the server has {what} {key}");
        }
        else if (believed is not null && real is not null && believed.GetType() is { IsPrimitive: false, IsEnum: false } type
            && type.Assembly == typeof(GameManager).Assembly)
        {
            foreach (var field in type.GetFields().Where(
                static field => !field.IsStatic && !field.IsDefined(typeof(NonSerializedAttribute))))
                Compare($"{what}.{field.Name}", field.GetValue(believed), field.GetValue(real));
        }
        else
        {
            Tell($"{what} is {believed ?? "nothing"} for the client and {real ?? "nothing"} for the server");
        }
    }

    static void Tell(string difference)
    {
        if (!Array.Exists(onPurpose, known => difference.StartsWith(known.Difference, StringComparison.Ordinal)))
            Reports.Add(difference);
    }

    static bool AreSame(object? believed, object? real) => (believed, real) switch
    {
        (string or null, string or null) => (believed ?? "").Equals(real ?? ""),
        (DateTime one, DateTime other) => (one.ToUniversalTime() - other.ToUniversalTime()).Duration() < TimeSpan.FromSeconds(3),
        _ => Equals(believed, real),
    };

    static Dictionary<object, object> Records(object? all)
    {
        var records = all as Array
            ?? (all is null ? Array.Empty<object>() : (Array)all.GetType().GetMethod("GetAll", [])!.Invoke(all, null)!);
        var found = new Dictionary<object, object>();
        foreach (var record in records)
            if (KeyOf(record) is not { } key || !found.TryAdd(key, record))
                found.Add($"number {found.Count}", record);
        return found;
    }

    /// <summary>None for what only its place tells apart.</summary>
    static object? KeyOf(object record)
        => record.GetType() is var type
            && Array.Find(
                type.GetInterfaces(),
                static face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(IServerData<>)) is { } face
            ? face.GetMethod("GetKey")!.Invoke(record, null)
            : type.GetField($"{type.Name}Id")?.GetValue(record);
}
