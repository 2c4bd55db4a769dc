using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>
/// Makes the sounds of a Mewkin or an animal as loud as it is big, and indoors as loud as the house is open. Ends them
/// all when its owner starts over.
/// </summary>
public sealed class AudioObjectControl
{
    const int AudioHandlerKeyCapacity = 2;

    readonly List<string> AudioHandlerKeys = new(AudioHandlerKeyCapacity);
    Component owner = null!;
    Blackboard? blackboard;
    AudioObjectBinder audioObjectBinder = null!;

    public AudioObjectControl(Component owner, Blackboard? blackboard) => Setup(owner, blackboard);

    /// <summary>The owner's own loudness.</summary>
    public float MasterVolumeRate { get; set; } = 1f;

    /// <summary>The loudness in this frame.</summary>
    public float VolumeRate { get; set; }

    public void Setup(Component owner, Blackboard? blackboard)
    {
        (this.owner, this.blackboard) = (owner, blackboard);
        audioObjectBinder = owner.Owner.AddComponentIfNotExists<AudioObjectBinder>()!;
    }

    /// <summary>Remembers where the handle of a sound is kept.</summary>
    public void AddAudioHandlerKey(string key)
    {
        if (!AudioHandlerKeys.Contains(key))
            AudioHandlerKeys.Add(key);
    }

    public void RemoveAudioHandlerKey(string key) => AudioHandlerKeys.Remove(key);

    public void AudioStopAll()
    {
        if (audioObjectBinder.IsAlive())
            audioObjectBinder.StopAndRemoveAudioAll();
        // A Mewkin keeps them in whatever script it lives by at the moment.
        var memory = blackboard ?? (owner as MewkinBase)?.Blackboard;
        foreach (var key in AudioHandlerKeys)
            memory?.Remove(key);
        AudioHandlerKeys.Clear();
    }

    /// <summary>Begins the frame's loudness with the owner's size.</summary>
    public void PreLateExecute() => VolumeRate = MasterVolumeRate * Math.Clamp(owner.Transform.LossyScale.X, 0f, 1f);

    /// <param name="openRate">How far the house is open.</param>
    public void LateUpdateAudioInFacility(bool isIndoor, float openRate)
    {
        if (isIndoor)
            VolumeRate *= openRate;
    }

    public void PostLateExecute()
    {
        audioObjectBinder.SetMaxDistanceRatio(VolumeRate);
        audioObjectBinder.SetVolumeRatio(VolumeRate);
    }
}
