using System.Collections;

namespace Vorneth.SceneManagement;

/// <summary>
/// Takes part in every transition at fixed points. The next scene is the one on top when the transition ends; the last
/// ones are those that leave the top.
/// </summary>
public abstract class GameSceneManagerComponent
{
    /// <summary>The scene was just created; its transition has not begun.</summary>
    public virtual void OnPrepareScene(GameScene scene) { }

    public virtual IEnumerator? OnStartPushTransition(GameScene nextScene, GameScene? lastScene) => null;
    public virtual IEnumerator? OnFinishPushTransition(GameScene nextScene, GameScene? lastScene) => null;
    public virtual IEnumerator? OnStartChangeTransition(GameScene nextScene, IReadOnlyList<GameScene> lastScenes) => null;
    public virtual IEnumerator? OnFinishChangeTransition(GameScene nextScene, IReadOnlyList<GameScene> lastScenes) => null;
    public virtual IEnumerator? OnStartExitTransition(GameScene? nextScene, IReadOnlyList<GameScene> lastScenes) => null;
    public virtual IEnumerator? OnFinishExitTransition(GameScene? nextScene, IReadOnlyList<GameScene> lastScenes) => null;

    /// <summary>The old scenes are gone or paused, the new one is still to come.</summary>
    public virtual IEnumerator? OnMiddleOfTransition(GameScene? nextScene) => null;
}
