namespace Vorneth;

/// <summary>Binds a service's interface to whoever provides it at present.</summary>
public static class ServiceLocator<T> where T : class
{
    static ServiceLocator() => World.Ended += Unbind;

    /// <summary>Null while nobody provides the service.</summary>
    public static T Instance { get; private set; } = null!;

    public static void Bind(T provider) => Instance = provider;

    /// <summary>Does nothing when somebody else provides the service by now.</summary>
    public static void Unbind(T provider)
    {
        if (ReferenceEquals(Instance, provider))
            Unbind();
    }

    public static void Unbind() => Instance = null!;

    /// <summary>Binds the component for as long as its object, or the given host's, exists.</summary>
    public static void Provide<TProvider>(TProvider component, Component? host = null) where TProvider : Component, T
    {
        var binder = (host ?? component).Owner.Add<ServiceBinder>();
        Bind(component);
        binder.Setup(() => Unbind(component));
    }
}
