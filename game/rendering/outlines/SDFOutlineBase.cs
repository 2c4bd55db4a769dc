using System.Runtime.CompilerServices;
using Engine.Rendering;
using Engine.UI;

namespace Mewkin2;

/// <summary>
/// Draws a soft line around the opaque shape of a picture. How far each place lies from the shape is worked out once for
/// each picture and kept in a map, for as long as somebody draws with it.
/// </summary>
public abstract class SDFOutlineBase : Component
{
    [Serializable]
    public struct SDFConfig : IEquatable<SDFConfig>
    {
        /// <summary>Pixels along the longer side of the map.</summary>
        public enum POT { _64 = 64, _128 = 128, _256 = 256, _512 = 512, _1024 = 1024 }

        public POT POTResolution;
        [Saved] float m_Scale;

        public SDFConfig(POT resolution, float scale) => (POTResolution, m_Scale) = (resolution, scale);

        public readonly int Resolution => (int)POTResolution;

        /// <summary>How much larger than the picture all is drawn, so that there is room for the line.</summary>
        public float Scale
        {
            readonly get => MathF.Round(m_Scale, 1);
            set => m_Scale = value;
        }

        public readonly bool Equals(SDFConfig other) => POTResolution == other.POTResolution && m_Scale == other.m_Scale;
        public override readonly bool Equals(object? obj) => obj is SDFConfig other && Equals(other);
        public override readonly int GetHashCode() => HashCode.Combine(POTResolution, m_Scale);
    }

    public sealed record TextureData(Texture Original, Texture SDF);

    protected const string Keyword = "ENABLE_SDF_OUTLINE";

    static readonly int SDFMap = Shader.Id("_SDFMap"), SDFScale = Shader.Id("_SDFScale"), SDFMapScale = Shader.Id("_SDFMapScale");
    static readonly int Ramp = Shader.Id("_OutlineRampTex"), RampTimeId = Shader.Id("_OutlineRampTime"), Distance = Shader.Id("_Distance");

    static readonly ConditionalWeakTable<Texture, Dictionary<SDFConfig, WeakReference<TextureData>>> SDFCache = [];

    public SDFConfig m_SDFConfig = new(SDFConfig.POT._256, 1.5f);

    /// <summary>How far the line reaches; 1 is half the picture.</summary>
    public float m_Distance = 0.5f;

    /// <summary>The line's colours: from the shape outwards, and from bottom to top over the time.</summary>
    public Texture? m_RampTex;

    [Saved] float m_RampTime;

    /// <summary>Keeps the map alive.</summary>
    TextureData? m_SDFReference;

    /// <summary>Which of the ramp's colours the line has now, from 0 to 1.</summary>
    public float RampTime
    {
        get => m_RampTime;
        set
        {
            m_RampTime = value;
            Get<Graphic>()?.MarkMaterial();
        }
    }

    /// <summary>Makes room for the line.</summary>
    protected Vector3 ModifyPosition(Vector3 position) => position * new Vector3(m_SDFConfig.Scale, m_SDFConfig.Scale, 1f);

    /// <summary>Sets a material up to draw this texture with its line.</summary>
    protected void ApplyShaderProperties(Material material, Texture baseTexture)
    {
        m_SDFReference = MapOf(baseTexture, m_SDFConfig);
        material.Enable(Keyword);
        material.Set(SDFMap, m_SDFReference.SDF);
        material.Set(SDFScale, m_SDFConfig.Scale);
        material.Set(SDFMapScale, (float)m_SDFReference.SDF.Width / baseTexture.Width);
        material.Set(Ramp, m_RampTex);
        material.Set(RampTimeId, m_RampTime);
        material.Set(Distance, m_Distance);
    }

    /// <summary>The map of a texture, made anew only when nobody has it any more.</summary>
    public static TextureData MapOf(Texture texture, SDFConfig config)
    {
        var maps = SDFCache.GetOrCreateValue(texture);
        if (maps.TryGetValue(config, out var known) && known.TryGetTarget(out var data) && !data.SDF.IsGone)
            return data;
        data = new TextureData(texture, GenerateSDF(texture, config));
        maps[config] = new WeakReference<TextureData>(data);
        return data;
    }

    /// <summary>The picture lies in the map's middle. White is its shape, black what is half its size away.</summary>
    public static Texture GenerateSDF(Texture texture, SDFConfig config)
    {
        var (w, h, longest) = (texture.Width, texture.Height, config.Resolution);
        var (width, height) = h < w
            ? (longest, (int)MathF.Round((float)h * longest / w))
            : ((int)MathF.Round((float)w * longest / h), longest);
        var reach = MathF.Ceiling(longest / config.Scale / 2f);
        var picture = texture.Pixels;
        var away = DistanceField.Around(width, height, IsOpaque);
        var pixels = new byte[width * height * 4];
        for (var i = 0; i < away.Length; i++)
        {
            var near = (byte)MathF.Round(255f * Math.Clamp(1f - away[i] / reach, 0f, 1f));
            pixels.AsSpan(i * 4, 3).Fill(near);
            pixels[i * 4 + 3] = 255;
        }
        return new Texture(width, height, pixels) { Name = texture.Name + "_SDF" };

        bool IsOpaque(int x, int y)
        {
            var (atX, atY) = (((x + 0.5f) / width - 0.5f) * config.Scale + 0.5f, ((y + 0.5f) / height - 0.5f) * config.Scale + 0.5f);
            return atX is >= 0f and < 1f && atY is >= 0f and < 1f && picture[((int)(atY * h) * w + (int)(atX * w)) * 4 + 3] > 127;
        }
    }
}
