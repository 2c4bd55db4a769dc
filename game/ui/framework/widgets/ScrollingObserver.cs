using Vorneth.CanvasUIExtension;

namespace Mewkin2;

/// <summary>Tells when a list begins to move and when it rests again.</summary>
public sealed class ScrollingObserver(ScrollView scrollView) : IDisposable
{
    CancellationTokenSource? cancelTokenSource;
    bool isScrolling;

    public event Action? OnBeginScrolling, OnEndScrolling;

    /// <summary>Units a second up to which the list counts as resting.</summary>
    public float ScrollMagnitudeThreshold { get; set; }

    bool IsMoving => scrollView.IsAutoScrolling || scrollView.Velocity.Length() > ScrollMagnitudeThreshold;

    /// <summary>Lasts until it is stopped or the list is gone.</summary>
    public async Task StartObserve()
    {
        if (cancelTokenSource is not null)
            return;
        var own = cancelTokenSource = new CancellationTokenSource();
        isScrolling = IsMoving;
        while (!own.IsCancellationRequested && scrollView.IsAlive())
        {
            if (isScrolling != IsMoving)
                ((isScrolling = !isScrolling) ? OnBeginScrolling : OnEndScrolling)?.Invoke();
            await Wait.NextFrame();
        }
    }

    public void StopObserve()
    {
        cancelTokenSource?.Cancel();
        cancelTokenSource = null;
    }

    public void Dispose()
    {
        (OnBeginScrolling, OnEndScrolling) = (null, null);
        StopObserve();
    }
}
