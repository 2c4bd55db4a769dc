#define passed in

// 1 where everything shines, less where a spotlight darkens what is not marked.
flat in float passBright;
layout(location = 0) out vec4 outColor;

uniform sampler2DShadow ShadowMap;

// 0 in the sun, 1 in shadow, with a soft edge. Each look reads four neighbours at once.
float shadowAt(vec3 place)
{
    vec2 d = vec2(1.04, 0.6) / float(textureSize(ShadowMap, 0).x);
    float sum = textureLod(ShadowMap, place + vec3(d.x, d.y, 0.0), 0.0) + textureLod(ShadowMap, place + vec3(-d.x, d.y, 0.0), 0.0)
        + textureLod(ShadowMap, place - vec3(0.0, 2.0 * d.y, 0.0), 0.0);
    return 1.0 - sum * (1.0 / 3.0);
}

// The same as smoothstep, without its division where the ends are known beforehand.
float rise(float from, float to, float at)
{
    float part = clamp(at * (1.0 / (to - from)) - from / (to - from), 0.0, 1.0);
    return part * part * (3.0 - 2.0 * part);
}

#ifdef ENABLE_SDF_OUTLINE
// 1 on the picture's shape, less with the distance from it.
uniform sampler2D _SDFMap;
uniform sampler2D _OutlineRampTex;
uniform float _OutlineRampTime = 0.0;
uniform float _Distance = 0.5;
uniform float _SDFMapScale = 1.0;

// A picture with a soft line around it, which takes its colours from the ramp: from the shape outwards, and over the time.
vec4 outlined(vec4 color, vec2 inMap, vec2 inPicture)
{
    float away = 1.0 - texture(_SDFMap, inMap).r, soft = 0.03 + 0.02 * min(_SDFMapScale, 1.0);
    vec4 around = texture(_OutlineRampTex, vec2(clamp(away / max(_Distance, 0.001), 0.0, 1.0), _OutlineRampTime));
    around.a *= 1.0 - smoothstep(_Distance - 2.0 * soft, _Distance, away);
    vec2 inside = step(vec2(0.0), inPicture) * step(inPicture, vec2(1.0));
    color.a *= inside.x * inside.y;
    float cover = color.a + around.a * (1.0 - color.a);
    return vec4((color.rgb * color.a + around.rgb * around.a * (1.0 - color.a)) / max(cover, 0.001), cover);
}
#endif

// Leaves out pixels in a fine pattern, the more the less opaque.
void dither(float alpha)
{
    vec2 p = floor(gl_FragCoord.xy);
    float pattern = fract(52.9829189 * fract(dot(p, vec2(0.06711056, 0.00583715))));
    if (alpha <= pattern)
        discard;
}
