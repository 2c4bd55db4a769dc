using System.Numerics;

namespace Engine.Rendering;

/// <summary>The one sun of a scene. It shines along its forward axis.</summary>
public sealed class Light : Component
{
    /// <summary>The light on faces turned towards it, in linear space; parts may exceed 1.</summary>
    public Vector3 Sun = new(1.08f, 1.02f, 0.90f);

    /// <summary>The light on faces turned away, and in shadows.</summary>
    public Vector3 Shade = new(0.50f, 0.46f, 0.74f);

    /// <summary>The thin light along upper edges; its last part is its strength.</summary>
    public Color Rim = new(1f, 0.93f, 0.76f, 0.35f);

    /// <summary>Tints the light of the sun.</summary>
    public Color Color = Color.White;
    public float Intensity = 1f;
    public ShadowSettings Shadows = new();

    /// <summary>From the upper left front, as seen by a camera that looks along Z.</summary>
    public static readonly Quaternion UsualRotation = Angles.LookAlong(new Vector3(0.45f, -0.8f, 0.42f));

    /// <summary>The sun that was switched on last.</summary>
    public static Light? Main => RenderWorld.Current.Lights is { Count: > 0 } lights ? lights[^1] : null;

    protected override void OnEnable() => RenderWorld.Current.Lights.Add(this);
    protected override void OnDisable() => RenderWorld.Current.Lights.Remove(this);
}

/// <summary>How shadows are drawn. Each camera's picture starts with the light's settings, and hooks may change them for it.</summary>
public struct ShadowSettings()
{
    public bool On = true;

    /// <summary>Pixels along each side of the shadow map.</summary>
    public int MapSize = 1024;

    /// <summary>How far from the camera shadows reach.</summary>
    public float Distance = 40f;

    /// <summary>
    /// How far behind the far side of things, along the light, their shadow begins. A little before it, no light seeps in
    /// where one thing rests on another; much before it, thin things shade themselves.
    /// </summary>
    public float Bias = -0.015f;

    /// <summary>0 is no shadow, 1 the full shade.</summary>
    public float Strength = 1f;
}
