// FIRST shrinks a picture and keeps what is bright enough; without it the picture is smeared along a step.
keywords FIRST
uniform sampler2D _MainTex;
uniform vec4 _Step = vec4(0.0);
uniform float _Threshold = 0.0;

// How many looks across and down the first pass takes at what becomes one pixel.
uniform float _Looks = 4.0;

[picture]
void main()
{
    vec3 sum = vec3(0.0);
#ifdef FIRST
    for (float y = 0.5; y < _Looks; y++)
        for (float x = 0.5; x < _Looks; x++)
            sum += texture(_MainTex, uv + (vec2(x, y) / _Looks - 0.5) * _Step.xy).rgb;
    sum /= _Looks * _Looks;
    if (_Threshold > 0.0)
        sum *= smoothstep(_Threshold, _Threshold + 0.4, sum.r + sum.g + sum.b);
#else
    sum = texture(_MainTex, uv).rgb * 0.227;
    sum += (texture(_MainTex, uv + 1.385 * _Step.xy).rgb + texture(_MainTex, uv - 1.385 * _Step.xy).rgb) * 0.316;
    sum += (texture(_MainTex, uv + 3.231 * _Step.xy).rgb + texture(_MainTex, uv - 3.231 * _Step.xy).rgb) * 0.0705;
#endif
    outColor = vec4(sum, 1.0);
}
