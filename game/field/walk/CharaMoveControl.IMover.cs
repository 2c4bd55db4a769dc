using Engine.Animation;

namespace Mewkin2;

public sealed partial class CharaMoveControl
{
    /// <summary>What moves on the walk graph: a character, or a vehicle.</summary>
    public interface IMover
    {
        Transform CachedTransform { get; }

        /// <summary>Told of walking, for characters only.</summary>
        Animator? Animator { get; }

        /// <summary>The tightest and the widest curve, for routes.</summary>
        float MinRadius { get; }
        float MaxRadius { get; }

        /// <summary>On its way to a transform it turns as that one is turned, and does not look where it goes.</summary>
        bool IsRotateByTransform { get; }

        /// <summary>Where it stands, or where its next step leads.</summary>
        MovePoint? MovePoint { get; }

        /// <summary>Crosses points that others stand on, and objects that one can pass.</summary>
        bool IsPassThrough { get; }

        void SetMovePoint(MovePoint? movePoint, bool isLockNextMovePoint);
        CharaMoveControl MoveControl { get; }
    }

    public enum MoveType
    {
        Stop = 0,
        RandomWalk = 1,
        Jump = 2,
        Path = 3,
        Straight = 4,
        Transform = 5,
        Curve = 6,
    }

    /// <summary>On the walk graph's map, whose top is where yaw 0 looks.</summary>
    public enum Direction
    {
        Up = 0,
        Right = 1,
        Down = 2,
        Left = 3,
    }
}
