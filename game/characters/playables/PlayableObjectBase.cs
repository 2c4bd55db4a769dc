namespace Mewkin2;

/// <summary>Something in a house or a decoration that starts and stops with the life there.</summary>
public abstract class PlayableObjectBase : Component
{
    /// <summary>Only a script starts it.</summary>
    public bool isBootFromAI;

    /// <summary>Only a script stops it.</summary>
    public bool isStopFromAI;

    /// <summary>Each frame, while there is life around it.</summary>
    public virtual void OnExecute() { }

    public virtual void OnInit(ObjectBase owner) { }
    public virtual void OnRun() { }
    public virtual void OnStop() { }

    public void StartPlayable(ObjectBase owner)
    {
        OnInit(owner);
        if (!isBootFromAI)
            OnRun();
    }

    public void EndPlayable()
    {
        if (!isStopFromAI)
            OnStop();
    }
}

/// <summary>A prop that changes while the player looks into the house.</summary>
public interface IPlayableObjectViewModeEvent
{
    void OnStartViewMode();
    void OnEndViewMode();
}
