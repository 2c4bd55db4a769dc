keywords ENABLE_DITHER TEXTURED GLOW CLOUDS _RECEIVE_SHADOWS_OFF DISABLE_SHADOW_FOR_INWATER
// Among a screen's images, in rooms, houses that shine, in water, and all else on an island.
ahead _RECEIVE_SHADOWS_OFF TEXTURED? SKINNED?
ahead TEXTURED? SKINNED?
ahead CLOUDS GLOW TEXTURED? ENABLE_DITHER?
ahead DISABLE_SHADOW_FOR_INWATER TEXTURED?
ahead CLOUDS TEXTURED? SKINNED? ENABLE_DITHER?
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform float _Receive_Shadows = 1.0;
uniform float _MostTop = 0.0;

// A glow around the whole body: how sharply it keeps to the edges, and how much of it covers the rest.
uniform vec4 _RimColor = vec4(0.0);
uniform float _RimFresnelPower = 3.0;
uniform float _RimLift = 0.0;
instance vec4 _Color = vec4(1.0);
uniform vec4 _AddColor_ForHightlight = vec4(0.0);

#if !defined(_RECEIVE_SHADOWS_OFF) && !defined(DISABLE_SHADOW_FOR_INWATER)
#define SHADOWED
#endif
#if defined(CLOUDS) && !defined(DISABLE_SHADOW_FOR_INWATER)
#define CLOUDED
#endif

// Each of these costs time for every triangle, so they hold as much as can be worked out beforehand.
passed vec4 tint;
passed vec3 normal;

// How much the surface faces the sun, and the eye.
passed vec2 facing;

// The lights, less what haze, clouds and a spotlight take of them, and what haze and a highlight add.
passed vec3 shade, sun, rim, glow, added;
flat passed vec2 glowShape;

// The place in the shadow map, and how strong shadows are.
passed vec4 shadow;
passed vec2 uv;

// Ground has a texture, and triangles too large to ask for the clouds at their corners alone.
passed vec2 clouds;
flat passed vec3 underClouds;

[vertex]
void vertex()
{
    vec3 position;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position, 1.0);
    tint = inColor * _Color;
    facing = vec2(dot(normal, SunDirection.xyz), dot(normal, normalize(towardsEye(position))));
    shadow = vec4(toShadowMap(position, normal), Sun.w * _Receive_Shadows);
    uv = inUv * _MainTex_ST.xy + _MainTex_ST.zw;

    float haze = hazeAt(position);
    added = mix(_AddColor_ForHightlight.rgb * _AddColor_ForHightlight.a, Haze.rgb, haze) * passBright;
    vec3 left = vec3((1.0 - haze) * passBright);
#if defined(CLOUDED) && defined(TEXTURED)
    clouds = beneathClouds(position);
    underClouds = cloudShade();
#elif defined(CLOUDED)
    left *= 1.0 - cloudShade() * textureLod(_CloudTex, beneathClouds(position), 0.0).r;
#endif
    shade = Shade.rgb * left;
    sun = Sun.rgb * left;
    rim = Rim.rgb * Rim.a * left;
#if defined(CLOUDED) && defined(TEXTURED) && !defined(SKINNED)
    // Steps in the ground are seen at flat angles, where all of this light would make them glow.
    rim *= 0.25;
#endif
    glow = _RimColor.rgb * _RimColor.a * left;
    glowShape = handOn(vec4(_RimFresnelPower, _RimLift, 0.0, 0.0)).xy;
}

[fragment]
void main()
{
    vec4 albedo = tint;
#ifdef TEXTURED
    albedo *= texture(_MainTex, uv);
#endif
    // After the texture: a card chooses how finely to read it by the neighbours, which may be gone then.
#ifdef ENABLE_DITHER
    dither(tint.a);
#endif
    vec3 turned = vec3(facing, normal.y) * inversesqrt(dot(normal, normal));
    float edge = 1.0 - turned.y, up = turned.z;

    // The sun comes in two soft steps.
    float lit = 0.68 * rise(-0.05, 0.12, turned.x) + 0.32 * rise(0.45, 0.65, turned.x);
#ifdef SHADOWED
    lit *= 1.0 - shadow.w * shadowAt(shadow.xyz);
#endif
    vec3 color = albedo.rgb * mix(shade, sun, lit);

    // Sides turned away cast the shadow that begins on them: it must not show there as a pattern.
    float sunny = min(1.0, lit * 1.5);
    color += shade * (0.03 - 0.03 * sunny);

    // A band of warm light along edges that face the sky.
    float upwards = clamp(up + 0.15, 0.0, 1.0) * (1.0 - rise(0.6, 0.95, up));
    color *= 1.0 - vec3(0.2, 0.3, 0.2) * (rise(0.6, 1.0, edge) * (1.0 - rise(0.3, 0.8, up)));
    color += rim * (rise(0.55, 0.85, edge) * upwards * (0.35 + 0.65 * sunny));

#ifdef GLOW
    color += glow * clamp(pow(max(edge, 0.001), glowShape.x) + glowShape.y, 0.0, 1.0);
#endif
#if defined(CLOUDED) && defined(TEXTURED)
    color *= 1.0 - underClouds * textureLod(_CloudTex, clouds, 0.0).r;
#endif
    outColor = vec4(color + added, albedo.a);
}
