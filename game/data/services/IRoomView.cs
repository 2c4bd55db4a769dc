namespace Mewkin2;

/// <summary>The room in which the player looks at one Mewkin.</summary>
public interface IRoomView
{
    Transform CameraLookTarget { get; }
}
