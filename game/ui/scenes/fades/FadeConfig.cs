namespace Vorneth.SceneManagement;

/// <summary>How many seconds a scene's fades last; 0 for none.</summary>
/// <param name="start">In, when the scene opens.</param>
/// <param name="finish">Out, when it ends.</param>
/// <param name="pause">Out, when another one covers it.</param>
/// <param name="resume">In, when that one is gone.</param>
public readonly struct FadeConfig(float start, float finish, float pause, float resume)
{
    public static readonly FadeConfig NONE = default;

    public readonly float start = start;
    public readonly float finish = finish;
    public readonly float pause = pause;
    public readonly float resume = resume;

    public FadeConfig Start(float x) => new(x, finish, pause, resume);
    public FadeConfig Finish(float x) => new(start, x, pause, resume);
    public FadeConfig Pause(float x) => new(start, finish, x, resume);
    public FadeConfig Resume(float x) => new(start, finish, pause, x);
}

public interface IHasFadeConfig
{
    FadeConfig GetFadeConfig();
}

/// <summary>A scene that chooses how its fades look.</summary>
public interface IHasFadeArgument<T>
{
    T GetFadeArgument();
}
