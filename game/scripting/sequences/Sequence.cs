namespace Vorneth.Sequences;

/// <summary>A short show for a character or an object, timed in frames.</summary>
public partial class Sequence : DataAsset
{
    [Saved] int duration = 30;
    [Saved] float frameRate = 30f;

    /// <summary>In seconds.</summary>
    public float Duration => duration / frameRate;
}
