namespace Mewkin2.VisualScripting;

/// <summary>An action that can happen at a moment of a sequence.</summary>
public interface ISequenceAction
{
    void OnFire();
}

/// <summary>The same on a timeline, with the object that its track means.</summary>
public interface ITimelineAction
{
    void OnFire(SceneObject? target);
}

/// <summary>An action that must happen even when the sequence stops before its moment.</summary>
public interface ISequenceStopExecutable : ISequenceAction;
