namespace Mewkin2.Net;

/// <summary>What the server wants the client to make of a refusal.</summary>
public enum ErrorType
{
    Default = 0,
    Notification = 1,
    Retryable = 2,
    IgnoreError = 4,
    OutdatedVersion = 1000,
    OutdatedFixedData = 1001,
    Expired = 1002,
}
