keywords ENABLE_DITHER TEXTURED GLOW CLOUDS _RECEIVE_SHADOWS_OFF DISABLE_SHADOW_FOR_INWATER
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

[vertex]
// Each of these costs time for every triangle, so they are few and full. The last one tells the place in the texture
// and beneath the clouds.
out vec4 tint;
out vec3 normal;
out vec4 shadowHaze;
out vec4 places;

void vertex()
{
    vec3 position;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position, 1.0);
    tint = inColor * _Color;
    shadowHaze = vec4(toShadowMap(position), hazeAt(position));
    places = vec4(inUv * _MainTex_ST.xy + _MainTex_ST.zw, position.xz);
}

[fragment]
in vec4 tint;
in vec3 normal;
in vec4 shadowHaze;
in vec4 places;

void main()
{
    vec4 albedo = tint;
#ifdef TEXTURED
    albedo *= texture(_MainTex, places.xy);
#endif
    // After the texture: a card chooses how finely to read it by the neighbours, which may be gone then.
#ifdef ENABLE_DITHER
    dither(tint.a);
#endif
    vec3 n = normalize(normal);
    float lit = facingSun(n);
#if !defined(_RECEIVE_SHADOWS_OFF) && !defined(DISABLE_SHADOW_FOR_INWATER)
    lit *= max(sunAt(shadowHaze.xyz), 1.0 - _Receive_Shadows);
#endif
    vec3 color = albedo.rgb * mix(Shade.rgb, Sun.rgb, lit);

    // Sides turned away cast the shadow that begins on them: it must not show there as a pattern.
    float sun = min(1.0, lit * 1.5);
    color += Shade.rgb * (0.03 - 0.03 * sun);

    // A band of warm light along edges that face the sky.
    float edge = 1.0 - dot(n, towardsEye());
    float upwards = clamp(n.y + 0.15, 0.0, 1.0) * (1.0 - smoothstep(0.6, 0.95, n.y));
    color *= mix(vec3(1.0), vec3(0.80, 0.70, 0.80), smoothstep(0.6, 1.0, edge) * (1.0 - smoothstep(0.3, 0.8, n.y)));
    color += Rim.rgb * (Rim.a * smoothstep(0.55, 0.85, edge) * upwards * (0.35 + 0.65 * sun));

#ifdef GLOW
    color += _RimColor.rgb * _RimColor.a * clamp(pow(max(edge, 0.001), _RimFresnelPower) + _RimLift, 0.0, 1.0);
#endif
#if defined(CLOUDS) && !defined(DISABLE_SHADOW_FOR_INWATER)
    color *= cloudsOver(places.zw);
#endif

    color += _AddColor_ForHightlight.rgb * _AddColor_ForHightlight.a;
    color = mix(color, Haze.rgb, shadowHaze.w) * passBright;
    outColor = vec4(color, albedo.a);
}
