/*
 * Casts a ray from the camera through the tapped point and reports the piece it hits to the
 * listeners of PointerClick, with a short pause between hits.
 */
using Engine.Physics;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2.Puzzle;

/// <summary>Finds the piece that a finger meets in the world, for boards that stand there.</summary>
public sealed class PuzzleTapHandler : Component, IPointerClick, IInGameSeq
{
    const float Pause = 0.5f, Reach = 1000f;

    public Camera _camera = null!;

    Hit _cacheRaycastHit;
    float _wait;

    public event Action<CanvasUIPuzzleCell>? PointerClick;

    public void OnPointerClick(PointerEvent e)
    {
        if (_wait > 0 || !Cast.Ray(_camera.ScreenRay(e.Position), Reach, out _cacheRaycastHit))
            return;
        // Anything hit starts the pause, even without a piece; a ray that meets nothing doesn't.
        _wait = Pause;
        if (_cacheRaycastHit.Collider.Get<CanvasUIPuzzleCell>() is { } cell)
            PointerClick?.Invoke(cell);
    }

    protected override void OnUpdate()
    {
        if (_wait > 0)
            _wait -= Time.deltaTime;
    }

    void IInGameSeq.Reset() => PointerClick = null;
}
