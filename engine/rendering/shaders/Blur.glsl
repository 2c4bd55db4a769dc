// FIRST shrinks a picture and keeps what is bright enough; without it the picture is smeared along a step.
keywords FIRST
uniform sampler2D _MainTex;
uniform vec4 _Step = vec4(0.0);
uniform float _Threshold = 0.0;

[picture]
void main()
{
    vec3 sum = vec3(0.0);
#ifdef FIRST
    for (int y = 0; y < 4; y++)
        for (int x = 0; x < 4; x++)
            sum += texture(_MainTex, uv + (vec2(x, y) - 1.5) * 0.25 * _Step.xy).rgb;
    sum *= 0.0625;
    if (_Threshold > 0.0)
        sum *= smoothstep(_Threshold, _Threshold + 0.4, sum.r + sum.g + sum.b);
#else
    sum = texture(_MainTex, uv).rgb * 0.227;
    sum += (texture(_MainTex, uv + 1.385 * _Step.xy).rgb + texture(_MainTex, uv - 1.385 * _Step.xy).rgb) * 0.316;
    sum += (texture(_MainTex, uv + 3.231 * _Step.xy).rgb + texture(_MainTex, uv - 3.231 * _Step.xy).rgb) * 0.0705;
#endif
    outColor = vec4(sum, 1.0);
}
