/*
 * Lets code await a tween; GetResult throws nothing, so a killed tween resumes normally.
 */
using System.Runtime.CompilerServices;

namespace Engine;

public readonly struct TweenAwaiter(Tween tween) : INotifyCompletion
{
    public bool IsCompleted => !tween.IsActive;
    public void OnCompleted(Action continuation) => tween.ResumeAtEnd(continuation);
    public void GetResult() { }
}
