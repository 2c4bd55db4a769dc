namespace Mewkin2;

public static class FutureExtensions
{
    /// <summary>Says at the call that nobody awaits this future; its failure is dropped.</summary>
    public static void Forget(this IFuture future) { }
}
