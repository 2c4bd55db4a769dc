using Vorneth.MessagePack;

namespace Vorneth.Net;

/// <summary>How a handler works; several handlers may share one.</summary>
public sealed class ApiOptions
{
    ApiLogger? logger;
    MessagePackFormatter? serializer, errorSerializer;

    public ApiLogger Logger { get => logger ??= new ApiLogger(); set => logger = value; }
    public MessagePackFormatter Serializer { get => serializer ??= MakeDefaultSerializer(); set => serializer = value; }
    public MessagePackFormatter ErrorSerializer { get => errorSerializer ??= MakeDefaultSerializer(); set => errorSerializer = value; }
    public RequestDelayHandler RequestDelayHandler { get; set; } = new();
    public AutoRetryHandler AutoRetryHandler { get; set; } = new();
    public TimeSpan ConnectTimeout { get; set; } = TimeSpan.FromSeconds(10);
    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(10);

    /// <summary>How many waiting calls the queue has room for before it grows.</summary>
    public int MaxRequests { get; set; } = 32;

    public int MaxRetryCount { get; set; } = 3;
    public Uri? Proxy { get; set; }
    public IDataSynchronizer? DataSynchronizer { get; set; }

    /// <summary>The wire format of the game's API, for both of its ends.</summary>
    public static MessagePackFormatter MakeDefaultSerializer() => new(new SerializationContext
    {
        MapOptions = { NamingStrategy = new CamelCaseNamingStrategy() },
        DateTimeOptions = { PackingFormat = DateTimePackingFormat.Epoch },
        JsonOptions = { PrettyPrint = true, HiddenKeys = ApiLogger.Secrets },
    });
}
