namespace Vorneth;

/// <summary>The waiting copies of one template; the one that came last goes first.</summary>
public sealed class PoolStack<T>(SceneObject template) where T : Component, IPoolBehaviour
{
    readonly Stack<T> m_Stack = new();

    /// <summary>How many copies were ever made.</summary>
    public int PoolCount { get; private set; }

    public int Count => m_Stack.Count;
    public SceneObject Template { get; } = template;

    public T Pop() => m_Stack.Pop();
    public void Push(T copy) => m_Stack.Push(copy);

    /// <summary>Makes up to <paramref name="count"/> copies; false when the maximum allows none.</summary>
    public bool PushOnCreated(int count, int maximum, Transform? parent)
    {
        count = Math.Min(count, maximum - PoolCount);
        if (count < 1)
            return false;
        PoolCount += count;
        m_Stack.EnsureCapacity(PoolCount);
        for (var i = 0; i < count; i++)
        {
            var copy = Template.Copy(parent);
            copy.SetActive(false);
            var component = copy.GetOrAdd<T>();
            component.OnCreate();
            Push(component);
        }
        return true;
    }

    public void RemoveOnece() => Pop().Owner.Destroy();

    public void RemoveAll()
    {
        while (Count > 0)
            RemoveOnece();
    }
}
