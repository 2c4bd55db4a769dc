using System.Collections;

namespace Mewkin2.Puzzle;

/// <summary>What a layer can open and close.</summary>
public interface IUIBase
{
    IEnumerator Close();
    IEnumerator Open(UILayer layer, object? param);
}

/// <summary>A part of the puzzle's screen. Opened by a layer, it first hears what it is for, and then arrives.</summary>
public abstract class CanvasUIBase : Component, IUIBase
{
    IUILayer? _layer;

    IEnumerator IUIBase.Open(UILayer layer, object? param)
    {
        Initialize(param);
        _layer = layer;
        yield return Open();
    }

    IEnumerator IUIBase.Close()
    {
        yield return Close();
    }

    protected virtual void Initialize(object? param) { }

    protected virtual IEnumerator Open()
    {
        yield return null;
    }

    protected virtual IEnumerator Close()
    {
        yield return null;
    }

    protected void Pop() => _layer?.Pop(GetType());
    protected T? Push<T>(object? param) where T : CanvasUIBase => _layer?.Push<T>(param);
}
