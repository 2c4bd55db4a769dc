using Engine.UI;

namespace Mewkin2;

public class UIMapViewObjectParam
{
    /// <summary>What it belongs to, on the map.</summary>
    public Vector3 TargetPos;
}

/// <summary>Lies over a place of the map and goes with it.</summary>
public abstract class UIMapViewObject<TParam> : Component where TParam : UIMapViewObjectParam
{
    public CanvasGroup canvasGroup = null!;

    [field: NotSaved] protected TParam Shown { get; private set; } = null!;

    static Engine.Rendering.Camera Camera => MapViewUIManager.I.Camera;

    public virtual void Setup(TParam param)
    {
        Shown = param;
        UpdatePosition();
    }

    public virtual void UpdatePosition()
    {
        var isSeen = Camera.WorldToScreen(Shown.TargetPos).Z >= 0f;
        (canvasGroup.Alpha, canvasGroup.BlocksTouches) = (isSeen ? 1f : 0f, isSeen);
        Put(Transform, Shown.TargetPos);
    }

    /// <summary>Called for the nearest first: it lies on top in the end.</summary>
    public void Tick() => Transform.SiblingIndex = 0;

    public void LateTick() => UpdatePosition();

    /// <summary>Where the player sees a place of the map, in the canvas.</summary>
    protected Vector3 OnCanvas(Vector3 place)
    {
        var seen = Camera.WorldToScreen(place);
        return new Vector3(Canvas.FromScreen(Transform, new Vector2(seen.X, seen.Y)), 0f);
    }

    protected void Put(Transform part, Vector3 place) => part.Position = OnCanvas(place);
}
