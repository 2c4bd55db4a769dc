// 1 where everything shines, less where a spotlight darkens what is not marked.
flat in float passBright;
layout(location = 0) out vec4 outColor;

uniform sampler2DShadow ShadowMap;

// 1 in the sun, 0 in shadow, with a soft edge. Each look reads four neighbours at once.
float sunAt(vec3 place)
{
    if (Sun.w <= 0.0)
        return 1.0;
    vec2 d = vec2(1.04, 0.6) * Ranges.z;
    float sum = textureLod(ShadowMap, place + vec3(d.x, d.y, 0.0), 0.0) + textureLod(ShadowMap, place + vec3(-d.x, d.y, 0.0), 0.0)
        + textureLod(ShadowMap, place - vec3(0.0, 2.0 * d.y, 0.0), 0.0);
    return mix(1.0, sum / 3.0, Sun.w);
}

// The direction in which this pixel is looked at from.
vec3 towardsEye()
{
    return normalize(EyeCorner.xyz + gl_FragCoord.x * EyeRight.xyz + gl_FragCoord.y * EyeUp.xyz);
}

#ifdef CLOUDS
uniform sampler2D _CloudTex;
uniform vec4 _CloudColor = vec4(0.73, 0.70, 0.87, 1.0);
uniform float _CloudScale = 0.03;
uniform float _CloudStrength = 1.0;
uniform float _CloudSpeed = 0.02;

// The tint of the shadows that clouds draw over the island.
vec3 cloudsOver(vec2 place)
{
    float cloud = texture(_CloudTex, place * _CloudScale + vec2(1.0, 0.35) * CameraPlace.w * _CloudSpeed).r;
    return mix(vec3(1.0), _CloudColor.rgb, cloud * _CloudStrength);
}
#endif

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

// How much of the sun a surface takes that nothing shades: two soft steps.
float facingSun(vec3 normal)
{
    float facing = dot(normal, SunDirection.xyz);
    return 0.68 * smoothstep(-0.05, 0.12, facing) + 0.32 * smoothstep(0.45, 0.65, facing);
}

// Leaves out pixels in a fine pattern, the more the less opaque.
void dither(float alpha)
{
    vec2 p = floor(gl_FragCoord.xy);
    float pattern = fract(52.9829189 * fract(dot(p, vec2(0.06711056, 0.00583715))));
    if (alpha <= pattern)
        discard;
}
