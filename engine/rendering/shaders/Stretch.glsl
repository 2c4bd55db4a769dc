ahead
uniform sampler2D _MainTex;

[picture]
void main()
{
    outColor = texture(_MainTex, uv);
}
