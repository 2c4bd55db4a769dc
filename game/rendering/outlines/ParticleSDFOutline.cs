/*
 * Gives the particle renderer a material of its own with outline values while enabled, and the
 * plain one back afterwards. It changes nothing unless the object has a renderer and a system
 * whose emitter has a sprite.
 */
using Engine.Particles;
using Engine.Rendering;

namespace Mewkin2;

/// <summary>The line around each particle of the system on the same object, on the field as between images.</summary>
public sealed class ParticleSDFOutline : SDFOutlineBase
{
    ParticleRenderer? m_ParticleRenderer;
    Material? plain, m_ReplaceMaterial;

    protected override void OnEnable()
    {
        m_ParticleRenderer = Get<ParticleRenderer>();
        if (m_ParticleRenderer is null || Get<ParticleSystem>()?.Emitter is not { Sprites: [var sprite, ..] } emitter)
            return;
        plain = m_ParticleRenderer.SharedMaterial ?? emitter.Material;
        // Copied at the first enabling and kept for later ones, so that the plain material itself
        // is never altered.
        m_ReplaceMaterial ??= plain is null ? new Material("Particle") : new Material(plain);
        if (!m_ReplaceMaterial.Shader.Knows(Keyword))
            Faults.Warn($"shader is not compatible keyword {Keyword} ({m_ReplaceMaterial.Shader.Name})");
        ApplyShaderProperties(m_ReplaceMaterial, GetTextureFromMpbOrDefault(m_ParticleRenderer, sprite.Texture));
        m_ParticleRenderer.SharedMaterial = m_ReplaceMaterial;
    }

    /// <summary>
    /// A texture set on the renderer itself wins over the one of the first sprite.
    /// </summary>
    static Texture GetTextureFromMpbOrDefault(ParticleRenderer renderer, Texture usual)
        => renderer.Values.GetTexture(ShaderPropertyId._MainTex) ?? usual;

    protected override void OnDisable()
    {
        // A material that somebody else has set in the meantime is left alone.
        if (m_ParticleRenderer.IsAlive() && m_ParticleRenderer.SharedMaterial == m_ReplaceMaterial)
            m_ParticleRenderer.SharedMaterial = plain;
    }
}
