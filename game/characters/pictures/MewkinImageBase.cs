using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Shows its piece of the picture that <see cref="MewkinUIManager"/> takes, and puts before the camera what belongs there.
/// </summary>
public abstract class MewkinImageBase : Component
{
    /// <summary>From the camera; there is room for a tail.</summary>
    protected const float OffsetZ = 50f;

    [Saved] protected Vector2 offset;
    [Saved] protected Vector3 rotation;
    [Saved] protected Vector3 scale = Vector3.One;
    [Saved] protected int renderTextureId;

    Tween? scaleTween, rotationTween;

    protected RawImage RawImage { get; private set; } = null!;

    public Vector2 Offset => offset;
    public Vector3 Rotation => rotation;
    public Vector3 Scale => scale;
    public int RenderTextureId => renderTextureId;

    /// <summary>Called after each placement.</summary>
    public Action? OnUpdatePosition { get; set; }

    /// <summary>Somebody could see it.</summary>
    internal bool IsShown => RawImage.Enabled && RawImage.Source is not null;

    /// <summary>Of the picture that it shares with others.</summary>
    internal Rect Piece => RawImage.UvRect;

    protected override void OnCreate()
    {
        RawImage = Get<RawImage>()!;
        // Until there is a picture, it is no white field.
        RawImage.Enabled = false;
        AwakeImpl();
    }

    protected virtual void AwakeImpl() { }

    protected override void OnStart() => StartRoutine(Register());

    IEnumerator Register()
    {
        while (!MewkinUIManager.IsValid)
            yield return null;
        RawImage.Source = MewkinUIManager.I.GetRenderTexture(renderTextureId);
        RawImage.Enabled = !isHidden;
        MewkinUIManager.I.Add(this);
    }

    bool isHidden;

    protected override void OnUpdate()
    {
        if (RawImage.Material is not null)
            RawImage.Material = null;
    }

    protected override void OnDestroy()
    {
        if (MewkinUIManager.IsValid)
            MewkinUIManager.I.Remove(this);
    }

    public abstract void UpdatePosition();

    /// <summary>For whoever lays out the screen.</summary>
    public void Aim(int renderTextureId, Vector2 offset, Vector3 rotation, float scale)
        => (this.renderTextureId, this.offset, this.rotation, this.scale) = (renderTextureId, offset, rotation, new Vector3(scale));

    public void SetOffset(Vector2 offset) => this.offset = offset;

    /// <param name="value">How large a Mewkin of 1 becomes, in units of the camera.</param>
    /// <param name="duration">In seconds; 0 or less for at once.</param>
    public void SetScale(Vector3 value, float duration)
        => Change(ref scaleTween, scale, value, duration, (from, to, t) => scale = Vector3.Lerp(from, to, Math.Clamp(t, 0f, 1f)));

    public void SetRotation(Vector3 value, float duration)
        => Change(ref rotationTween, rotation, value, duration, (from, to, t) => rotation = Arc(from, to, t));

    void Change(ref Tween? running, Vector3 from, Vector3 to, float duration, Action<Vector3, Vector3, float> apply)
    {
        running?.Kill();
        running = null;
        if (duration <= 0f)
            apply(from, to, 1f);
        else
            running = Tweens.FromTo(0f, 1f, duration, t => apply(from, to, t)).EndWith(this);
    }

    /// <summary>Along the arc between two directions, while the length changes evenly.</summary>
    static Vector3 Arc(Vector3 from, Vector3 to, float t)
    {
        var (lengthFrom, lengthTo) = (from.Length(), to.Length());
        if (lengthFrom < 1e-5f || lengthTo < 1e-5f)
            return Vector3.Lerp(from, to, t);
        var (a, b) = (from / lengthFrom, to / lengthTo);
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(a, b), -1f, 1f));
        if (angle < 1e-3f || angle > MathF.PI - 1e-3f)
            return Vector3.Lerp(from, to, t);
        return (a * MathF.Sin((1f - t) * angle) + b * MathF.Sin(t * angle)) / MathF.Sin(angle) * float.Lerp(lengthFrom, lengthTo, t);
    }

    public void Show() => SetHidden(false);
    public void Hide() => SetHidden(true);

    void SetHidden(bool hidden)
    {
        isHidden = hidden;
        RawImage.Enabled = !hidden && RawImage.Source is not null;
    }

    /// <summary>The piece of the picture that lies behind a part of the display: the display is its middle half.</summary>
    public static Rect CalcurateViewport(RectTransform rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var (topLeft, bottomRight, screen) = (corners[1], corners[3], Display.Size);
        var (x, y) = (topLeft.X / screen.X, bottomRight.Y / screen.Y);
        return new Rect(x * 0.5f + 0.25f, y, (bottomRight.X / screen.X - x) * 0.5f, topLeft.Y / screen.Y - y);
    }
}
