using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Something wild in an area that the player has cleared away.</summary>
public interface IWasteland
{
    /// <summary>False once it is being cleared.</summary>
    bool NeedExecute { get; }

    SceneObject Object { get; }

    /// <summary>What clearing it takes.</summary>
    IPlanningData? GetPlanningData();

    string GetDispName();

    /// <summary>Something that was in the way may have gone.</summary>
    void UpdateDismantling();

    /// <summary>Tells the server that everything was handed over. Fails when the server refuses.</summary>
    Task<AppResponse> RequestRemovalApi(CancellationToken token);

    void Execute();
    void Show(bool isImmediate, Action<ObjectBase>? onComplete = null);
    void Hide(bool isImmediate, Action? onTweenComplete = null);
}
