namespace Engine.Sound;

/// <summary>Where the player's ears are. The one enabled last counts.</summary>
public sealed class SoundListener : Component
{
    static readonly List<SoundListener> Listeners = [];

    public static SoundListener? Current => Listeners.Count > 0 ? Listeners[^1] : null;

    protected override void OnEnable() => Listeners.Add(this);

    protected override void OnDisable() => Listeners.Remove(this);
}
