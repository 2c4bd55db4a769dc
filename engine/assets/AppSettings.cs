namespace Engine;

/// <summary>What whoever starts the program may set: <c>MEWKIN_NAME=value</c> in the environment.</summary>
public static class AppSettings
{
    public static string Get(string name, string standard)
        => Environment.GetEnvironmentVariable("MEWKIN_" + name) is { Length: > 0 } value ? value : standard;
}
