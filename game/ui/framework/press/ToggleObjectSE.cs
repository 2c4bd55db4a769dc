using Engine.UI;

namespace Mewkin2;

/// <summary>One sound for on, another for off; 0 is silence.</summary>
public sealed class ToggleObjectSE : Component
{
    public int ON_SE_ID;
    public int OFF_SE_ID;

    protected override void OnCreate()
    {
        foreach (var id in new[] { ON_SE_ID, OFF_SE_ID })
            if (id > 0)
                SoundEffects.Prepare(id);
        Get<Toggle>()?.Changed.Add(OnValueChanged);
    }

    protected override void OnDestroy() => Get<Toggle>()?.Changed.Remove(OnValueChanged);

    public void OnValueChanged(bool on)
    {
        var id = on ? ON_SE_ID : OFF_SE_ID;
        if (id > 0)
            SoundEffects.Play(id);
    }
}
