namespace Mewkin2;

public partial class DecoManager
{
    /// <summary>Where a placed object faces, in quarter turns.</summary>
    public enum DirectionType
    {
        Forward = 0,
        Right = 1,
        Backward = 2,
        Left = 3,
        Max = 4,
    }
}
