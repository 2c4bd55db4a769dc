namespace Mewkin2;

/// <summary>The island's camera, as those who drag things across the screen see it.</summary>
public interface IDragCamera
{
    /// <summary>Pans while the finger is near an edge of the screen.</summary>
    void MoveCameraOnDrag(Vector2 touchPosition);
}
