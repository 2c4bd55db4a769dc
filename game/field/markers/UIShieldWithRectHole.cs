using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>Leaves the player one thing to tap: everything around a hole is dimmed and can't be touched.</summary>
public sealed class UIShieldWithRectHole : AppStackableUIBase<UIShieldWithRectHole.Param>, IBackKeyScreen
{
    public const string AssetPath = "Common/UI/Shield/ShieldWithRectHole";

    public sealed class Param : AppUIStackerDefaultParam
    {
        /// <summary>Something on the field; the hole follows it.</summary>
        public ObjectBase? HoleTargetObject;

        /// <summary>Something of the interface.</summary>
        public RectTransform? HoleTarget;

        /// <summary>A place on the screen, in pixels, when there is no target.</summary>
        public Vector2? HoleScreenPosiiton;

        public Vector2 HoleSize;

        /// <summary>How much wider and higher than its target the hole is, on each side.</summary>
        public Vector2 HoleOffset;

        /// <summary>Called once.</summary>
        public Action? OnTap;
    }

    public TargetRectFitter Fitter = null!;

    Param? param;

    RectTransform Hole => Fitter.Owner.RectTransform;

    bool IBackKeyScreen.TakesBackKey(bool isTutorial) => false;

    public override IEnumerator? OnOpen(Param? param)
    {
        (this.param, IsPlayCancelSE) = (param, false);
        if (param is null)
            return null;
        var offset = param.HoleOffset;
        Fitter.Padding = new Vector4(offset.X, offset.X, offset.Y, offset.Y);
        if (param.HoleTarget.IsAlive())
            Fitter.FitTo(param.HoleTarget);
        else if (param.HoleScreenPosiiton is { } place)
            Fitter.FitTo(ToLocal(Rect.FromMinMax(place - param.HoleSize / 2, place + param.HoleSize / 2)));
        return null;
    }

    protected override void OnLateUpdate()
    {
        if (param?.HoleTargetObject.OrNull() is { } target && CameraManager.IsValid)
            Fitter.FitTo(ToLocal(OnScreen(target.GetFullBounds())));
    }

    static Rect OnScreen(Bounds box)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var corner = 0; corner < 8; corner++)
        {
            var side = new Vector3((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
            var seen = CameraManager.I.Main.OnScreen(box.Center + side * box.Size / 2);
            (min, max) = (Vector2.Min(min, seen), Vector2.Max(max, seen));
        }
        return Rect.FromMinMax(min, max);
    }

    Rect ToLocal(Rect screen) => Rect.FromMinMax(ToLocal(screen.Min), ToLocal(screen.Max));

    Vector2 ToLocal(Vector2 screen)
    {
        var parent = Hole.Parent!;
        var place = parent.InverseTransformPoint(new Vector3(Canvas.FromScreen(parent, screen), parent.Position.Z));
        return new Vector2(place.X, place.Y);
    }

    /// <summary>The hole was tapped.</summary>
    public void OnTap()
    {
        var tapped = param?.OnTap;
        if (param is not null)
            param.OnTap = null;
        tapped?.Invoke();
    }
}
