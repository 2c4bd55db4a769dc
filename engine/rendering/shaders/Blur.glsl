// FIRST shrinks a picture and keeps what is bright enough, FAR to less than a quarter; without both the picture is smeared along a step.
keywords FIRST FAR
ahead FIRST?
ahead FIRST FAR
uniform sampler2D _MainTex;
uniform vec4 _Step = vec4(0.0);
uniform float _Threshold = 0.0;

// How many looks across and down are taken at what becomes one pixel; each reads two pixels.
#ifdef FAR
const int Looks = 4;
#else
const int Looks = 2;
#endif

passed vec2 uv;
flat passed vec2 stride;

[vertex]
void vertex()
{
    uv = overPicture();
    stride = handOn(_Step).xy;
}

[fragment]
void main()
{
    vec3 sum = vec3(0.0);
#ifdef FIRST
    for (int y = 0; y < Looks; y++)
        for (int x = 0; x < Looks; x++)
            sum += texture(_MainTex, uv + ((vec2(x, y) + 0.5) / float(Looks) - 0.5) * stride).rgb;
    sum /= float(Looks * Looks);
    if (_Threshold > 0.0)
        sum *= smoothstep(_Threshold, _Threshold + 0.4, sum.r + sum.g + sum.b);
#else
    sum = texture(_MainTex, uv).rgb * 0.227;
    sum += (texture(_MainTex, uv + 1.385 * stride).rgb + texture(_MainTex, uv - 1.385 * stride).rgb) * 0.316;
    sum += (texture(_MainTex, uv + 3.231 * stride).rgb + texture(_MainTex, uv - 3.231 * stride).rgb) * 0.0705;
#endif
    outColor = vec4(sum, 1.0);
}
