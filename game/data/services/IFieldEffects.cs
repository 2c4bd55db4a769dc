namespace Mewkin2;

/// <summary>Plays effects by their numbers; without it there are none.</summary>
public interface IFieldEffects
{
    public const int MewkinWarp = 1;
    public const int Greeting = 400;

    void PlayOneShot(int effectId, Vector3 position);
    void PlayOneShot(int effectId, Transform on);
}
