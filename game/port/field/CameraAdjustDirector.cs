using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>A little film on the field: the camera rides along on one of its parts, and the player watches.</summary>
public sealed class CameraAdjustDirector : Component, ITimelineCallFunction
{
    /// <summary>The first moment is seen from where the player looked.</summary>
    const float FirstMoment = 0.1f;
    const float WayBack = 0.8f;

    /// <summary>Without it, the camera stays where it is.</summary>
    public SceneObject? cameraPosition;

    public Director director = null!;
    public Sequence sequence = null!;

    /// <summary>While there is one, the camera follows once it has run down.</summary>
    float? cameraAdjustDelay;

    IDisposable? touches;

    /// <summary>Told what the film calls out, with two numbers.</summary>
    [field: NotSaved] public Action<string, int, int>? OnTimelineCallFunctionCallback { get; set; }

    SceneObject ITimelineCallFunction.gameObject => Owner;
    public void CallFunctionFromTimeline(string key, int value, int subValue)
        => OnTimelineCallFunctionCallback?.Invoke(key, value, subValue);

    /// <summary>Ends with the film.</summary>
    public async Task Play()
    {
        Owner.SetActive(true);
        touches = CommonUI.KeepTouchesOff();
        var markers = GameUI.IsValid ? GameUI.I.WorldSpaceUI.OrNull() : null;
        markers?.IsForceIgnore = true;
        try
        {
            if (cameraPosition.IsAlive())
            {
                cameraAdjustDelay = FirstMoment;
                CameraAdjust().Forget();
            }
            director.Prepare(sequence);
            director.Play(sequence);
            await Wait.Until(() => !director.IsPlaying, DestroyToken);
        }
        finally
        {
            cameraAdjustDelay = null;
            markers.OrNull()?.IsForceIgnore = false;
            LetTouch();
        }
    }

    /// <summary>The film goes on, but something in it wants to be touched.</summary>
    public void LetTouch()
    {
        touches?.Dispose();
        touches = null;
    }

    /// <summary>Follows the film, and goes back to where the player was.</summary>
    async Task CameraAdjust()
    {
        var control = CameraManager.I.Control;
        var (eye, lookAt, distance) = (control.CachedTransform, control.LookAtPosition, control.Distance);
        var before = eye.LocalEuler;
        using (control.StopControl())
            while (cameraAdjustDelay is { } delay && !IsGone)
            {
                if (delay > 0f)
                    cameraAdjustDelay = delay - Clock.Delta;
                else
                    (eye.Position, eye.Rotation) = (cameraPosition!.Transform.Position, cameraPosition.Transform.Rotation);
                await Wait.NextFrame();
            }
        if (!eye.IsAlive())
            return;
        var now = eye.LocalEuler;
        if (control.MoveLookAtAndDistanceAndRotate(
            eye.Position + Vector3.Transform(Vector3.UnitZ, eye.Rotation) * distance, distance, now.X, now.Y, lookAt, distance,
            before.X, before.Y, WayBack, Ease.InOutQuad) is { } wayBack)
            await wayBack;
    }

    protected override void OnDestroy()
    {
        cameraAdjustDelay = null;
        LetTouch();
        cameraPosition.OrNull()?.Destroy();
    }
}
