using Engine.Input;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Lets a control give way like felt: its pictures dent under the finger and follow it, the whole gets a little smaller,
/// and everything springs back when it lets go.
/// </summary>
public abstract class SelectableReactionBase : Component, IPointerDown, IPointerExit, IPointerClick
{
    const float MaxPower = 0.5f, PressTime = 0.1f, ReleaseTime = 0.3f;

    static readonly int touchPos = Shader.Id("_TouchPos"),
        baseRect = Shader.Id("_BaseRect"),
        uvRect = Shader.Id("_UVRect"),
        power = Shader.Id("_Power");

    /// <summary>From the dent over a small bulge back to rest.</summary>
    static readonly BezierCurve feltCurve = new([new Vector3(MaxPower), Vector3.Zero, new Vector3(-0.25f), Vector3.Zero]);

    sealed record Dent(Image Image, Material? Before, Material Felt);

    /// <summary>By default the one on the same object.</summary>
    public Selectable? selectable;

    /// <summary>From the middle of the first picture to the middle of what gives way.</summary>
    public Vector2 feltPositionOffset;

    /// <summary>How far within the picture's edges the cloth is sewn on.</summary>
    public Vector2 feltSizeOffset = new(10);

    readonly List<Dent> dents = [];
    Vector3 baseInitScale;
    Tween? tween, scaleTween;
    bool downed;

    protected override void OnCreate()
    {
        selectable ??= Get<Selectable>();
        baseInitScale = Transform.LocalScale;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (selectable is { IsUsable: false })
            return;
        downed = true;
        tween?.Kill();
        if (dents.Count == 0)
            WearFelt();
        Follow(e.Position);
        tween = Tweens.FromTo(0f, MaxPower, PressTime, SetPower).Unscaled();
        if (CommonUI.IsValid)
            ScaleTo(CommonUI.I.ButtonTapDownScale, CommonUI.I.ButtonTapDownTime, CommonUI.I.ButtonTapDownAnimationCurve);
    }

    public void OnPointerExit(PointerEvent e) => ExitImpl();
    public void OnPointerClick(PointerEvent e) => ExitImpl();

    protected override void OnUpdate()
    {
        if (!downed)
            return;
        if (PlayerInput.Touches is { Count: > 0 } touches)
            Follow(touches[0].Position);
        else
            ExitImpl();
    }

    /// <summary>Lets go, wherever the finger is.</summary>
    public void ExitImpl()
    {
        if (!downed)
            return;
        downed = false;
        tween?.Kill();
        tween = Tweens.FromTo(0f, 1f, ReleaseTime, t => SetPower(feltCurve.Evaluate(t).X)).Ease(Ease.OutBack)
            .Unscaled().OnComplete(TakeFeltOff);
        if (CommonUI.IsValid)
            ScaleTo(CommonUI.I.ButtonTapUpScale, CommonUI.I.ButtonTapUpTime, CommonUI.I.ButtonTapUpAnimationCurve);
    }

    protected override void OnDisable()
    {
        downed = false;
        tween?.Kill();
        scaleTween?.Kill();
        Transform.LocalScale = baseInitScale;
        TakeFeltOff();
    }

    void ScaleTo(Vector3 scale, float seconds, Curve? curve)
    {
        scaleTween?.Kill();
        scaleTween = Transform.ScaleTo(scale * baseInitScale, seconds).Unscaled();
        if (curve is not null)
            scaleTween.Ease(curve);
    }

    void WearFelt()
    {
        var images = Owner.FindAll<Image>().Where(
            static image => image is { Sprite: not null, Rect.Size: { X: > 0, Y: > 0 } }
                && image.Get<IgnoreButtonReaction>() is null).ToArray();
        if (images.Length == 0)
            return;
        var rect = CalcBaseImageRect(images[0]);
        foreach (var image in images)
        {
            var felt = image.Material is { } own ? new Material(own) : new Material("Canvas");
            felt.Enable("PUSHED");
            felt.Set(baseRect, rect);
            var (texture, part) = (image.Sprite!.Texture, image.Sprite.Area);
            var size = new Vector2(texture.Width, texture.Height);
            felt.Set(uvRect, new Vector4(part.Min / size, part.Max.X / size.X, part.Max.Y / size.Y));
            dents.Add(new Dent(image, image.Material, felt));
            image.Material = felt;
        }
    }

    /// <summary>The middle and half the size of what gives way.</summary>
    Vector4 CalcBaseImageRect(Image image)
    {
        var (area, scale) = (image.Rect.WorldRect, Canvas.ScaleAt(Transform));
        var half = Vector2.Max(area.Size / 2 - feltSizeOffset * scale, Vector2.Zero);
        return new Vector4(area.Center + feltPositionOffset * scale, half.X, half.Y);
    }

    void TakeFeltOff()
    {
        foreach (var (image, before, _) in dents)
            if (image.IsAlive())
                image.Material = before;
        dents.Clear();
    }

    void Follow(Vector2 finger)
    {
        var place = new Vector4(Canvas.FromScreen(Transform, finger), 0f, 0f);
        foreach (var dent in dents)
            dent.Felt.Set(touchPos, place);
    }

    void SetPower(float value)
    {
        foreach (var dent in dents)
            dent.Felt.Set(power, value);
    }
}

public sealed class ButtonReaction : SelectableReactionBase;

public sealed class ToggleReaction : SelectableReactionBase;

/// <summary>An image that keeps its shape while its button is pressed.</summary>
public sealed class IgnoreButtonReaction : Component;
