namespace Mewkin2;

// Where things face on the cells.
public sealed partial class DecoManager
{
    /// <summary>In quarter turns.</summary>
    public enum DirectionType
    {
        /// <summary>Towards higher rows.</summary>
        Forward = 0,

        /// <summary>Towards higher columns.</summary>
        Right = 1,

        Backward = 2,
        Left = 3,
        Max = 4,
    }

    // In degrees: a full turn, and the eighths of it at which the nearest quarter changes.
    const int Round = 360, CutRoundIntoEights = 45, CutRoundThreePieces = 135, CutRoundFivePieces = 225, CutRoundSevenPieces = 315;

    /// <summary>The steps to the four neighbours of a cell.</summary>
    public static readonly Vector2Int[] DirVec = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    /// <summary>The nearest quarter turn.</summary>
    public static DirectionType GetGridDirectionType(float eulerAnglesY) => (((int)eulerAnglesY % Round + Round) % Round) switch
    {
        > CutRoundIntoEights and <= CutRoundThreePieces => DirectionType.Right,
        > CutRoundThreePieces and <= CutRoundFivePieces => DirectionType.Backward,
        > CutRoundFivePieces and <= CutRoundSevenPieces => DirectionType.Left,
        _ => DirectionType.Forward,
    };

    /// <summary>The cell in front.</summary>
    public static Vector2Int GetStep(DirectionType direction) => DirVec[((int)direction + 3) % 4];
}
