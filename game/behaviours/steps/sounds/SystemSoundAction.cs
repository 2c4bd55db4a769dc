using Vorneth.VisualScripting;

namespace Mewkin2.VisualScripting;

/// <summary>A step that does something to a sound of the interface. It keeps the sound's handle under a key, as it is written.</summary>
public abstract class SystemSoundAction<T> : UniversalAction<T>, ISequenceAction where T : UniversalActionParam
{
    protected static readonly AudioControlGroup.Option Loop = AudioSEController.DefaultOption with { isLoop = true };
    protected static readonly AudioControlGroup.Option PreparedLoop = Loop with { isRegist = true };
    protected static readonly AudioControlGroup.Option Prepared = AudioSEController.DefaultOption with { isRegist = true };

    protected abstract string AudioHandlerKey { get; }
    protected bool HasKey => !string.IsNullOrEmpty(AudioHandlerKey);
    protected AudioHandler? Handler => HasKey ? Blackboard.Get<AudioHandler>(AudioHandlerKey) : null;

    void ISequenceAction.OnFire() => OnUpdate();

    protected sealed override void OnUpdate()
    {
        Act();
        Terminate();
    }

    protected abstract void Act();

    /// <summary>Null when nothing could be played.</summary>
    protected AudioHandler? Play(AudioData data, in AudioControlGroup.Option option)
    {
        var handler = SoundManager.IsValid ? SoundManager.I.SE.Play(data, option) : null;
        if (handler is not null && HasKey)
            Blackboard.Set(AudioHandlerKey, handler);
        return handler;
    }

    /// <summary>Ends the sound under the key, and forgets it.</summary>
    protected void Drop(bool isImmidiate)
    {
        Handler?.Release(isImmidiate);
        Blackboard.Remove(AudioHandlerKey);
    }
}
