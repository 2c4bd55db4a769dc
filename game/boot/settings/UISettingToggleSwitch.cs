namespace Mewkin2;

/// <summary>On or off.</summary>
public sealed class UISettingToggleSwitch : Component
{
    public SceneObject switchOff = null!;
    public SceneObject switchON = null!;

    Action<bool>? onChangeToggle;

    public bool IsON { get; private set; }

    protected override void OnCreate() => ChangeSwitch(IsON);

    public void Init(bool isOn, Action<bool>? onChange)
    {
        onChangeToggle = onChange;
        ChangeSwitch(isOn);
    }

    public void ChangeSwitch(bool isOn)
    {
        IsON = isOn;
        switchON.SetActive(isOn);
        switchOff.SetActive(!isOn);
    }

    public void OnClick()
    {
        ChangeSwitch(!IsON);
        onChangeToggle?.Invoke(IsON);
    }
}
