using Engine.Rendering;

namespace Mewkin2;

/// <summary>The game's name in the lower right corner of pictures. Lengths are fractions of the picture's height.</summary>
[Serializable]
public sealed class WaterMark
{
    static readonly int _OffsetScale = Shader.Id("_OffsetScale");

    static readonly Lazy<Material> WaterMarkMaterial = new(static () => new Material(new Shader("draw_water_mark", """
        uniform sampler2D _MainTex;

        // The way from the corner, and the size, in fractions of the picture.
        uniform vec4 _OffsetScale = vec4(0.0, 0.0, 1.0, 1.0);

        [picture]
        void main()
        {
            vec2 place = vec2(uv.x - 1.0 + _OffsetScale.x + _OffsetScale.z, uv.y - _OffsetScale.y) / _OffsetScale.zw;
            outColor = texture(_MainTex, place);
            if (place != clamp(place, 0.0, 1.0))
                discard;
        }
        """, DrawState.Overlay, RenderQueue.Overlay)));

    public Sprite? texture;
    public float margin = 0.02f, height = 0.125f;

    public void Draw(RenderTexture target)
    {
        if (texture is not { Texture: var picture })
            return;
        var across = (float)target.Height / target.Width;
        var material = WaterMarkMaterial.Value;
        material.MainTexture = picture;
        material.Set(_OffsetScale, new Vector4(margin * across, margin, height * picture.Width / picture.Height * across, height));
        var drawing = new CommandList();
        drawing.SetTarget(target);
        drawing.Fill(material);
        drawing.Run();
    }
}
