// The mesh tells the distance from the shore in its first texture coordinate and the way along it in the second.
keywords CLOUDS LQ_MWWATER IMAGE_IN_WATER
ahead CLOUDS IMAGE_IN_WATER? LQ_MWWATER?
uniform vec4 _Shallow = vec4(0.561, 0.867, 0.847, 1.0);
uniform vec4 _Deep = vec4(0.247, 0.655, 0.788, 1.0);
uniform vec4 _Foam = vec4(1.0, 0.995, 0.97, 1.0);
uniform float _Breadth = 9.0;

// What lies in the water, seen from above.
#ifdef IMAGE_IN_WATER
uniform mat4 _StaticImageInWater_ViewProjMatrix;
uniform mat4 _StaticImageInWater_InvViewProjMatrix;
uniform sampler2D _StaticImageInWater_Color;
uniform sampler2D _StaticImageInWater_Depth;
#endif

passed vec2 spot;
passed vec2 shore;
passed vec4 shadow;
flat passed float time;
flat passed vec3 shallow, foamColor, hazeColor;

// The last part is how steeply the ground falls.
flat passed vec4 deep;

// How far the second and the third line of foam are from the shore just now.
flat passed vec2 foamLines;
passed vec2 clouds;
flat passed vec3 underClouds;

// The way to the eye, and how much haze lies on it.
passed vec4 toEye;

// The place in the pictures of what lies in the water; then how far above the surface their nearest depth lies, and what the
// farthest adds to that.
passed vec4 inPictures;

// What a unit eastwards and northwards adds to the place.
flat passed vec4 picturesAxes;

[vertex]
void vertex()
{
    vec3 position, normal;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position, 1.0);
    spot = position.xz;
    shore = inUv;
    shadow = vec4(toShadowMap(position, vec3(0.0, 1.0, 0.0)), Sun.w);
    toEye = vec4(towardsEye(position), hazeAt(position));
#ifdef LQ_MWWATER
    time = 0.0;
#else
    time = CameraPlace.w;
#endif
    shallow = handOn(_Shallow).rgb;
    deep = vec4(handOn(_Deep).rgb, 1.0 / _Breadth);
    foamColor = handOn(_Foam).rgb;
    hazeColor = Haze.rgb;
    foamLines = vec2(1.0 + 0.25 * sin(time * 0.45 + 1.0), 2.1 + 0.3 * sin(time * 0.4 + 2.2));
#ifdef CLOUDS
    clouds = beneathClouds(position);
    underClouds = 0.4 * cloudShade();
#endif
#ifdef IMAGE_IN_WATER
    mat4 there = _StaticImageInWater_ViewProjMatrix, back = _StaticImageInWater_InvViewProjMatrix;
    inPictures = vec4((there * vec4(position, 1.0)).xy * 0.5 + 0.5, back[3].y - back[2].y - position.y, 2.0 * back[2].y);
    picturesAxes = 0.5 * vec4(there[0].xy, there[2].xy);
#endif
}

[fragment]
// Near enough to a sine for waves, at a third of its price.
#define SWELL(type) type swell(type at) { type part = fract(at * 0.15915494) - 0.5; type bow = part * (16.0 * abs(part) - 8.0); return bow * (0.775 + 0.225 * abs(bow)); }
SWELL(float)
SWELL(vec2)

float line(float distance, float width)
{
    return 1.0 - rise(width * 0.35, width, abs(distance));
}

// A few pale glints that drift and come and go.
float dashes()
{
    vec2 cell = vec2(spot.x * 0.32 + time * 0.025, spot.y * 0.7);
    float row = floor(cell.y);
    cell.x += fract(row * 0.618) * 7.0;
    float seed = fract(sin(dot(vec2(floor(cell.x), row), vec2(12.9898, 78.233))) * 43758.5453);
    vec2 inside = fract(cell) - vec2(0.5, 0.5 + 0.3 * (seed - 0.5));
    inside.y += inside.x * (fract(seed * 7.0) - 0.5) * 0.3;
    float life = rise(0.3, 0.8, swell(time * 0.5 + seed * 40.0));
    float reach = 0.14 + 0.24 * fract(seed * 13.0);
    return (1.0 - rise(0.8, 1.0, length(inside / vec2(reach, 0.075 + 0.04 * seed)))) * life * step(0.42, seed);
}

#ifdef IMAGE_IN_WATER
vec2 acrossPictures(vec2 way)
{
    return way.x * picturesAxes.xy + way.y * picturesAxes.zw;
}

// The colour of the ground below, bent by the waves, and how much water lies over it.
vec4 below(vec3 towards)
{
    vec2 bend = swell(spot.yx * vec2(2.3, 2.1) + time * vec2(0.9, -0.8)) + 0.6 * swell(spot * vec2(3.7, 4.1) + time * vec2(-1.3, 1.1));
    // Whoever looks across the water sees ground that lies behind.
    vec2 at = inPictures.xy + acrossPictures(bend * 0.045 - towards.xz * (0.5 / max(towards.y, 0.35)));
    float depth = texture(_StaticImageInWater_Depth, at).r;
    return vec4(texture(_StaticImageInWater_Color, at).rgb, depth < 1.0 ? max(-inPictures.z - inPictures.w * depth, 0.0) : 100.0);
}

// What stands out of the water, upside down on its surface: the look of the eye goes on upwards from there, until it
// meets the ground. Far from all ground nothing is asked.
vec4 mirrored(vec3 towards, float reach)
{
    vec3 onwards = towards * vec3(-1.0, 1.0, -1.0) / max(length(towards.xz), 0.3);
    vec2 from = inPictures.xy + acrossPictures(0.06 * swell(spot.yx * vec2(7.0, 3.0) + vec2(time, -time))), along = acrossPictures(onwards.xz);
    float way = 0.12;
    while (way < reach && inPictures.z + inPictures.w * textureLod(_StaticImageInWater_Depth, from + along * way, 0.0).r <= onwards.y * way)
        way += 0.17;
    return vec4(texture(_StaticImageInWater_Color, from + along * way).rgb, way < reach ? 1.0 - way / reach : 0.0);
}

// Light that the waves gather on the ground: a fine net that wanders.
float caustics()
{
    vec2 q = spot * 1.9 + 0.5 * swell(spot.yx * vec2(1.3, 1.5) + time * vec2(0.6, -0.5));
    vec2 net = abs(swell(q + 0.8 * swell(q.yx * 1.3 + time * 0.4)));
    return (1.0 - rise(0.0, 0.16, min(net.x, net.y))) * (0.4 + 0.6 * max(net.x, net.y));
}
#endif

void main()
{
    float d = shore.x;
    float wave = swell(shore.y * 0.9 + time * 0.35) * 0.16 + swell(shore.y * 2.3 - time * 0.5) * 0.07;
    float lap = 0.12 * swell(time * 0.7 + shore.y * 0.2);

    vec3 color = mix(shallow, deep.rgb, rise(0.0, 1.0, d * deep.a));
#ifdef IMAGE_IN_WATER
    vec3 towards = normalize(toEye.xyz);
    vec4 ground = below(towards);
    ground.rgb += 0.16 * caustics() * rise(0.05, 0.5, ground.w);
    color = mix(color, ground.rgb * mix(vec3(1.0), shallow * 1.06, rise(0.0, 0.7, ground.w)), 0.85 * exp(-1.25 * ground.w));
#endif
#if defined(IMAGE_IN_WATER) && !defined(LQ_MWWATER)
    vec4 mirror = mirrored(towards, d < 2.6 ? 1.3 : 0.0);
    color = mix(color, mirror.rgb * 0.82, 0.5 * mirror.a * rise(0.0, 0.4, d));
#endif
    color = mix(color, vec3(0.86, 0.95, 0.96), 0.4 * dashes() * rise(1.5, 4.0, d) * (1.0 - toEye.w));
    color *= 1.0 - vec3(0.2, 0.18, 0.08) * (shadow.w * shadowAt(shadow.xyz));

#ifdef CLOUDS
    color *= 1.0 - underClouds * texture(_CloudTex, clouds).r;
#endif

    // The first line is where the water ends; two more wander towards it.
    float edge = d + 0.3 - lap - wave * 0.5;
    float foam = min(line(edge, 0.13) + 0.8 * line(d - foamLines.x - wave, 0.09) + 0.45 * line(d - foamLines.y - wave * 1.6, 0.06), 1.0);
    color = mix(color, foamColor, foam);

    // Sand shows through where it is shallow.
    float cover = max(foam, rise(-0.1, 0.2, edge) * rise(-0.6, 1.3, d));
    outColor = vec4(mix(color, hazeColor, toEye.w) * passBright, cover);
}
