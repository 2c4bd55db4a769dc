/// <summary>Names a piece of work for a profiler. None is attached to the game at present.</summary>
public readonly struct ProfilingSampleScope : IDisposable
{
    public ProfilingSampleScope(string name) { }
    public ProfilingSampleScope(string name, object? target) { }
    public void Dispose() { }
}
