/// <summary>The device stands in another part of the world until this is disposed.</summary>
sealed class DeviceZone : IDisposable
{
    const string Variable = "TZ";

    readonly string? before = Environment.GetEnvironmentVariable(Variable);

    public DeviceZone(string name) => Set(name);

    static void Set(string? name)
    {
        Environment.SetEnvironmentVariable(Variable, name);
        TimeZoneInfo.ClearCachedData();
    }

    public void Dispose() => Set(before);
}
