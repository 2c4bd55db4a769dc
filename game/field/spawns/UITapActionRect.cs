using System.Collections;
using Engine.UI;

namespace Mewkin2;

/// <summary>Lets something on the field be touched more easily than its own shape would.</summary>
public sealed class UITapActionRect : WorldSpaceUIBase
{
    public sealed class Param(Transform target, Vector2 size)
    {
        public readonly Transform Target = target;
        public readonly Vector2 Size = size;
        public Vector2 ScreenOffset;
        public Func<bool>? CanVisible;
        public Action? OnTap;
    }

    /// <summary>What is touched.</summary>
    public RectTransform rect = null!;

    Param? param;

    protected override IEnumerator? OnOpen(object? param)
    {
        this.param = (Param)param!;
        rect.Size = this.param.Size;
        return null;
    }

    public void OnTap() => param?.OnTap?.Invoke();

    protected override bool CanVisible() => param?.CanVisible?.Invoke() ?? true;
    protected override Vector2 GetScreenOffset() => param?.ScreenOffset ?? default;

    protected override Vector3 GetWorldPosition()
    {
        if (param?.Target.IsAlive() == true)
            return param.Target.Position;
        Close();
        return Vector3.Zero;
    }
}
