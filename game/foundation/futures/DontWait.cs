namespace Vorneth;

/// <summary>A wait that is over at once.</summary>
public sealed class DontWait : IPoll
{
    public static readonly DontWait Instance = new();
    public bool Done => true;
}
