namespace Mewkin2.Puzzle;

/// <summary>Holds parts of the puzzle's screen above each other.</summary>
public interface IUILayer
{
    int LayerIndex { get; set; }
    T? Push<T>(object? param) where T : CanvasUIBase;
    void LatestPop();
    void Pop(Type type);
    void PopAll();
    bool TryGet<T>([NotNullWhen(true)] out T? findUI) where T : CanvasUIBase;
}
