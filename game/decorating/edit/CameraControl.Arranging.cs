namespace Mewkin2;

// Ways of looking at the parks while the player arranges them.
public sealed partial class CameraControl
{
    const float SearchStep = 0.5f;

    /// <summary>What is nearer to an edge than this share of the screen can't be moved about well.</summary>
    const float ViewMargin = 0.15f;

    const float LookDuration = 0.4f;

    public CameraView View => new(LookAtPosition, distance, Pitch);

    /// <summary>Frames an object that the player has taken up. For the next one the camera moves only if it has to.</summary>
    /// <inheritdoc cref="BringIntoView"/>
    public void StartEditMode(IGridObject target, IGridObject? last)
    {
        CurrentEvent = Event.ToEditMode;
        if (CurrentState is CameraControlStateEditMode editing)
        {
            editing.UpdateTarget(target);
            BringIntoView(target, last);
        }
        else
            Request(Event.ToEditMode, new CameraControlStateEditMode.Param { Target = target }, EditModeProfile);
    }

    /// <param name="target">What the player has in hand.</param>
    /// <param name="last">
    /// The copy after which it comes. The view goes along, so that the finger that has put that one down finds the same button again.
    /// </param>
    public void BringIntoView(IGridObject target, IGridObject? last = null)
    {
        if (last is not null && !IsControlStop && !IsOverlooked(last))
            GoAlong(target.CachedTransform.Position - last.CachedTransform.Position);
        else if (IsOverlooked(target))
            MoveLookAt(target.CachedTransform.Position, LookDuration);
    }

    /// <summary>How far the view still has to go until it shows the next copy where it has shown the last one.</summary>
    public Vector3 WayLeft { get; private set; }

    /// <summary>The player may move the view meanwhile, or put down the next copy already.</summary>
    void GoAlong(Vector3 way)
    {
        WayLeft += way;
        var left = way;
        Tweens.FromTo(way, Vector3.Zero, LookDuration, next =>
        {
            var step = left - next;
            left = next;
            WayLeft -= step;
            MoveLookAt(step);
        }).Ease(Ease.OutQuad).EndWith(CachedTransform);
    }

    /// <summary>The nearest free place for something new may lie outside the picture. What a finger holds is where the finger is.</summary>
    public static bool IsOverlooked(IGridObject target)
    {
        if (InputManager.IsTouching)
            return false;
        var foot = target.CachedTransform.Position;
        return !IsInView(foot) || CameraManager.I.Main.OnScreen(foot + Vector3.UnitY * target.GetFullBounds().Size.Y).Y > WorkingView.Max.Y;
    }

    /// <summary>Things can be moved about there.</summary>
    public static bool IsInView(Vector3 place) => WorkingView.Contains(CameraManager.I.Main.OnScreen(place));

    static Rect WorkingView => Rect.FromMinMax(Display.Size * ViewMargin, Display.Size * (1 - ViewMargin));

    public void StartMultipleEditMode(Vector3? startPos = null)
    {
        CurrentEvent = Event.ToMultipleEditMode;
        Request(Event.ToMultipleEditMode, new CameraControlStateMultipleEditMode.Param { StartPos = startPos }, MultipleEditModeProfile);
    }

    public void StartAssignMapview(CameraControlStateAssignMap.Param? param = null)
        => Request(Event.ToAssignMap, param ?? new CameraControlStateAssignMap.Param(), assignMapViewProfile);

    /// <summary>The player waits meanwhile.</summary>
    /// <param name="step">Gets the share of the way, from 0 to 1.</param>
    public Tween MoveView(CameraView to, float duration, Action<float> step, Action? onComplete = null)
    {
        var from = View;
        return Travel(duration, Ease.OutQuad, StopControl(), onComplete, t =>
        {
            var view = CameraView.Lerp(from, to, t);
            CachedTransform.LocalEuler = CachedTransform.LocalEuler with { X = view.RotationX };
            (Distance, LookAtPosition) = (view.Distance, view.LookAt);
            CachedTransform.LocalPosition = CalcPosition(false, false);
            step(t);
        });
    }

    /// <summary>The free view of a place, from as far as possible. None where it can't be looked at.</summary>
    public CameraView? FindMainView(Vector3 lookAt, float farthest)
    {
        var (profile, distance) = (MainProfile!, GetZoomOutDistanece(lookAt, farthest));
        if (distance < 0)
            return null;
        var rate = profile.RateOf(distance);
        return new CameraView(GetLandHeightCorrect(lookAt, profile, rate), distance, profile.EvaluateRotationX(rate));
    }

    /// <returns>-1 where the place can't be looked at.</returns>
    float GetZoomOutDistanece(Vector3 lookAt, float distance)
    {
        var profile = MainProfile!;
        for (distance = Math.Max(distance, profile.MinDistance); ; distance = Math.Max(distance - SearchStep, profile.MinDistance))
        {
            var rate = profile.RateOf(distance);
            var place = GetLandHeightCorrect(lookAt, profile, rate);
            if (Vector3.DistanceSquared(place, GetLookAtBoundsClampPosition(place, Event.ToMain, rate)) < 1e-6f)
                return distance;
            if (distance <= profile.MinDistance)
                return -1;
        }
    }
}
