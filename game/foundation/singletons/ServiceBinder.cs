namespace Vorneth;

/// <summary>Ends a service's binding together with its scene object.</summary>
public sealed class ServiceBinder : Component
{
    Action? onDestroyed;

    public void Setup(Action action) => onDestroyed = action;

    protected override void OnDestroy()
    {
        onDestroyed?.Invoke();
        onDestroyed = null;
    }
}
