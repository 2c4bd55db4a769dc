keywords ENABLE_DITHER
ahead ENABLE_DITHER?
uniform sampler2D _MainTex;
uniform float _MostTop = 0.0;
instance vec4 _Color = vec4(1.0);
instance vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);

[vertex]
out vec2 uv;
out vec4 tint;

void vertex()
{
    vec3 position, normal;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position, 1.0);
    uv = inUv * _MainTex_ST.xy + _MainTex_ST.zw;
    tint = inColor * _Color;
}

[fragment]
in vec2 uv;
in vec4 tint;

void main()
{
    vec4 color = texture(_MainTex, uv) * tint;
#ifdef ENABLE_DITHER
    dither(color.a);
#endif
    outColor = vec4(color.rgb * passBright, color.a);
}
