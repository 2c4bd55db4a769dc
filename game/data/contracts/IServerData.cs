namespace Mewkin2.Net;

/// <summary>
/// A record that a keyed store can hold. The fields of a record travel and are cached on the device; what it keeps for
/// the client alone (links, icons, parsed values) stands in properties.
/// </summary>
public interface IServerData<K>
{
    K GetKey();
}

/// <summary>Marks master records that come with the fixed-data load and are cached on the device.</summary>
public interface IFixedData;
