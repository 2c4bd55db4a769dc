namespace Mewkin2;

public static class TweenHandleExtensions
{
    /// <summary>Says at the call that nobody waits for this tween.</summary>
    public static void Forget(this Tween tween) { }
}
