using System.Collections;

namespace Mewkin2.Puzzle;

public class UILayer : Component, IUILayer
{
    public UIResources? _resources;
    public Transform _root = null!;

    readonly List<CanvasUIBase> _stacks = [];

    /// <summary>1 for the first.</summary>
    public int LayerIndex { get; set; }

    protected override void OnCreate() => UIManager.I.AddLayer(this);

    protected override void OnDestroy()
    {
        if (UIManager.IsValid)
            UIManager.I.RemoveLayer(this);
    }

    /// <summary>The part is there at once, but hears what it is for a frame later.</summary>
    public T? Push<T>(object? param) where T : CanvasUIBase
    {
        if (_resources?.Find<T>() is not { } template)
            return null;
        var part = template.Instantiate<T>(_root);
        StartRoutine(Open(part, param));
        _stacks.Add(part);
        return part;
    }

    protected virtual IEnumerator Open(IUIBase ui, object? param)
    {
        yield return null;
        yield return ui.Open(this, param);
    }

    public void LatestPop()
    {
        if (_stacks.Count > 0)
            Remove(_stacks.Count - 1);
    }

    public void Pop(Type type)
    {
        if (_stacks.FindIndex(part => part.GetType() == type) is >= 0 and var index)
            Remove(index);
    }

    public void PopAll()
    {
        for (int i = 0, count = _stacks.Count; i < count; i++)
            Remove(i);
    }

    public void Remove(int index) => StartRoutine(RemoveImpl(_stacks[index]));

    /// <summary>Closing takes a frame at least, so that those which leave together don't move each other's places.</summary>
    IEnumerator RemoveImpl(CanvasUIBase part)
    {
        yield return ((IUIBase)part).Close();
        part.Owner.Destroy();
        _stacks.Remove(part);
    }

    /// <summary>The oldest of exactly this class.</summary>
    public bool TryGet<T>([NotNullWhen(true)] out T? findUI) where T : CanvasUIBase
    {
        foreach (var part in _stacks)
            if (part.GetType() == typeof(T))
            {
                findUI = (T)part;
                return true;
            }
        findUI = null;
        return false;
    }
}
