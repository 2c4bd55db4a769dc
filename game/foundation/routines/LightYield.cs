namespace Vorneth;

/// <summary>
/// What a long routine yields where it could pause. It does so only under <see cref="IEnumeratorExtensions.TimeSlice"/>,
/// once the frame's time is spent.
/// </summary>
public sealed class LightYield : IPoll
{
    public static readonly LightYield Instance = new();

    LightYield() { }

    public bool Done => true;
}
