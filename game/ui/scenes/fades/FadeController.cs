using System.Collections;

namespace Vorneth.SceneManagement;

/// <summary>
/// Covers the screen at the start of every transition and uncovers it at the end. The scenes say how long that takes
/// and how it looks; a subclass draws it.
/// </summary>
public abstract class FadeController<T> : GameSceneManagerComponent
{
    /// <summary>When only one side asks for a fade, the other lasts the default time: what was covered must be uncovered.</summary>
    readonly record struct FadeInOut(float m_In, float m_Out)
    {
        public float GetIn(float otherwise) => m_In == 0 && m_Out > 0 ? otherwise : m_In;
        public float GetOut(float otherwise) => m_Out == 0 && m_In > 0 ? otherwise : m_Out;
    }

    protected abstract IEnumerator? OnRequestFadeIn(float length, T arg);
    protected abstract IEnumerator? OnRequestFadeOut(float length, T arg);
    protected abstract float GetDefaultFadeDuration();
    protected virtual FadeConfig GetDefaultFadeConfig() => FadeConfig.NONE;
    protected virtual T GetDefaultFadeArgument() => default!;
    protected virtual T ResolveArgument(T arg, IReadOnlyList<T> lastArgs) => arg;

    /// <summary>A fade out still covers the screen: then it fades in, even if no scene asks for that.</summary>
    protected virtual bool IsCovered => false;

    public IEnumerator? RequestFadeIn(float length, T arg) => length > 0 || IsCovered ? OnRequestFadeIn(length, arg) : null;
    public IEnumerator? RequestFadeOut(float length, T arg) => length > 0 ? OnRequestFadeOut(length, arg) : null;

    public FadeConfig GetFadeConfig(GameScene? scene) => (scene as IHasFadeConfig)?.GetFadeConfig() ?? GetDefaultFadeConfig();

    public T GetFadeArgument(GameScene? scene)
        => scene is IHasFadeArgument<T> chooser ? chooser.GetFadeArgument() : GetDefaultFadeArgument();

    public T ResolveArgumentByScene(GameScene? next, params IReadOnlyList<GameScene?> lasts)
        => ResolveArgument(GetFadeArgument(next), [.. lasts.Select(GetFadeArgument)]);

    FadeInOut FadeOnPush(GameScene next, GameScene? last) => new(GetFadeConfig(next).start, GetFadeConfig(last).pause);
    FadeInOut FadeOnChange(GameScene next, IReadOnlyList<GameScene> lasts) => new(GetFadeConfig(next).start, OutOnCollection(lasts));
    FadeInOut FadeOnExit(GameScene? next, IReadOnlyList<GameScene> lasts) => new(GetFadeConfig(next).resume, OutOnCollection(lasts));

    float OutOnCollection(IReadOnlyList<GameScene> lasts)
        => lasts.Aggregate(0f, (longest, scene) => Math.Max(longest, GetFadeConfig(scene).finish));

    IEnumerator? Out(FadeInOut fade, T arg) => RequestFadeOut(fade.GetOut(GetDefaultFadeDuration()), arg);
    IEnumerator? In(FadeInOut fade, T arg) => RequestFadeIn(fade.GetIn(GetDefaultFadeDuration()), arg);

    public override IEnumerator? OnStartPushTransition(GameScene nextScene, GameScene? lastScene)
        => Out(FadeOnPush(nextScene, lastScene), ResolveArgumentByScene(nextScene, lastScene));

    public override IEnumerator? OnFinishPushTransition(GameScene nextScene, GameScene? lastScene)
        => In(FadeOnPush(nextScene, lastScene), ResolveArgumentByScene(nextScene, lastScene));

    public override IEnumerator? OnStartChangeTransition(GameScene nextScene, IReadOnlyList<GameScene> lastScenes)
        => Out(FadeOnChange(nextScene, lastScenes), ResolveArgumentByScene(nextScene, lastScenes));

    public override IEnumerator? OnFinishChangeTransition(GameScene nextScene, IReadOnlyList<GameScene> lastScenes)
        => In(FadeOnChange(nextScene, lastScenes), ResolveArgumentByScene(nextScene, lastScenes));

    public override IEnumerator? OnStartExitTransition(GameScene? nextScene, IReadOnlyList<GameScene> lastScenes)
        => Out(FadeOnExit(nextScene, lastScenes), ResolveArgumentByScene(nextScene, lastScenes));

    public override IEnumerator? OnFinishExitTransition(GameScene? nextScene, IReadOnlyList<GameScene> lastScenes)
        => In(FadeOnExit(nextScene, lastScenes), ResolveArgumentByScene(nextScene, lastScenes));
}

/// <summary>For fades without a choice of looks.</summary>
public abstract class FadeController : FadeController<object?>;
