namespace Mewkin2;

/// <summary>One thing at the bottom of a full-screen frame.</summary>
public abstract class UIFullScreenFooterContentBase : Component
{
    /// <summary>What such a thing needs to know; each kind has its own.</summary>
    public abstract class DefaultParam;

    public int Priority { get; private set; }

    public void OnInitialize(DefaultParam? param, int priority)
    {
        Priority = priority;
        OnInitialize(param);
    }

    protected abstract void OnInitialize(DefaultParam? param);
}

/// <inheritdoc/>
public abstract class UIFullScreenFooterContentBase<T> : UIFullScreenFooterContentBase where T : UIFullScreenFooterContentBase.DefaultParam
{
    /// <summary>What belongs to another kind is ignored.</summary>
    protected sealed override void OnInitialize(DefaultParam? param)
    {
        if (param is T own)
            OnInitialize(own);
    }

    protected abstract void OnInitialize(T param);
}
