// The mean of four frames, each seen past the pixels' middles by another bit, wherever nothing has moved since the frame
// that looked at the same points as this one.
uniform sampler2D _MainTex;
uniform sampler2D _OneTex;
uniform sampler2D _TwoTex;
uniform sampler2D _ThreeTex;
uniform sampler2D _BeforeTex;

[picture]
void main()
{
    vec3 now = texture(_MainTex, uv).rgb;
    vec3 mean = 0.25 * (now + texture(_OneTex, uv).rgb + texture(_TwoTex, uv).rgb + texture(_ThreeTex, uv).rgb);
    vec3 change = abs(now - texture(_BeforeTex, uv).rgb);
    outColor = vec4(mix(mean, now, smoothstep(0.03, 0.12, max(change.r, max(change.g, change.b)))), 1.0);
}
