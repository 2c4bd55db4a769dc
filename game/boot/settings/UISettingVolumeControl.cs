using Engine.UI;

namespace Mewkin2;

/// <summary>A knob on a track, heard while it is moved.</summary>
public sealed class UISettingVolumeControl : Component, IBeginDrag, IDrag, IEndDrag
{
    public UISlider slider = null!;

    /// <summary>The knob; its place counts from the middle of the track.</summary>
    public SceneObject button = null!;

    public RectTransform gaugeBase = null!;

    float minPositionX, maxPositionX, currentDragX;
    Action<float>? onChangeVolume;

    public void Init(float volume, Action<float> onChange)
    {
        onChangeVolume = onChange;
        (minPositionX, maxPositionX) = (-gaugeBase.Rect.Width / 2, gaugeBase.Rect.Width / 2);
        SetupVolume(volume);
    }

    public void SetupVolume(float volume)
    {
        volume = Math.Clamp(volume, 0, 1);
        slider.SetFillRate(volume, isImmediate: true);
        PlaceKnob(float.Lerp(minPositionX, maxPositionX, volume));
    }

    void PlaceKnob(float x) => button.RectTransform.AnchoredPosition = button.RectTransform.AnchoredPosition with { X = x };

    public void OnBeginDrag(PointerEvent e) => currentDragX = LocalX(e);

    public void OnDrag(PointerEvent e)
    {
        var x = Math.Clamp(button.RectTransform.AnchoredPosition.X + LocalX(e) - currentDragX, minPositionX, maxPositionX);
        var volume = minPositionX == maxPositionX ? 0 : (x - minPositionX) / (maxPositionX - minPositionX);
        SetupVolume(volume);
        onChangeVolume?.Invoke(volume);
        SoundEffects.Play(SE_ID.UI_ValueSlider);
        currentDragX = LocalX(e);
    }

    public void OnEndDrag(PointerEvent e) => SoundManager.I.SaveVolume();

    /// <summary>Where the finger is along the track, whatever the size of the window.</summary>
    float LocalX(PointerEvent e) => gaugeBase.InverseTransformPoint(new(e.Position, 0)).X;
}
