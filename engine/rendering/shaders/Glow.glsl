uniform sampler2D _MainTex;
uniform float _Intensity = 1.0;

[picture]
void main()
{
    outColor = vec4(texture(_MainTex, uv).rgb * _Intensity, 1.0);
}
