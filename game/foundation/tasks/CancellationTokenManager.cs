namespace Mewkin2;

/// <summary>Holds what cancels a screen's pending work.</summary>
public sealed class CancellationTokenManager
{
    CancellationTokenSource? cts;

    /// <summary>Work that runs under an earlier token goes on and can no longer be cancelled here.</summary>
    public CancellationToken CreateToken() => (cts = new CancellationTokenSource()).Token;

    public void Cancel()
    {
        var source = cts;
        cts = null;
        source?.Cancel();
    }

    public void Delete() => cts = null;
}
