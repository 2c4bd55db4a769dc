namespace Engine;

/// <summary>Something loaded from a package or made at run time, shared by reference and known by its name.</summary>
public abstract class Asset : IMortal
{
    public string Name { get; set; } = "";
    public bool IsGone { get; private set; }

    /// <summary>Where other packages find it; null for what was made at run time.</summary>
    internal AssetAddress? Address { get; set; }

    /// <summary>Reads as gone from now on; whoever holds parts of it outside of memory lets them go.</summary>
    public void Destroy()
    {
        if (IsGone)
            return;
        IsGone = true;
        OnDestroy();
    }

    protected virtual void OnDestroy() { }

    public override string ToString() => $"{GetType().Name} {Name}";
}

readonly record struct AssetAddress(string Package, string Path);
