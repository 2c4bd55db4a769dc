/*
 * Holds a touch rectangle over a target on the field and passes its taps to the callback in Param.
 * That Param, given at opening, also sets the size, the offset and when the rectangle may be seen.
 */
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

    new Param? Given => base.Given as Param;

    private protected override void Appear(object? param)
    {
        rect.Size = Given!.Size;
        LeaveLesson();
    }

    private protected override void Leave() => GoBack();

    public void OnTap() => Given?.OnTap?.Invoke();

    /// <summary>
    /// Without a callback it may be seen.
    /// </summary>
    protected override bool CanVisible() => Given?.CanVisible?.Invoke() ?? true;
    protected override Vector2 GetScreenOffset() => Given?.ScreenOffset ?? default;

    protected override Vector3 GetWorldPosition()
    {
        if (Given?.Target.IsAlive() == true)
            return Given.Target.Position;
        // With its target gone there is nothing left to follow, so the rectangle closes itself and
        // the position no longer matters.
        Close();
        return Vector3.Zero;
    }
}
