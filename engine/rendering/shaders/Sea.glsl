// The mesh tells the distance from the shore in its first texture coordinate and the way along it in the second.
keywords CLOUDS LQ_MWWATER IMAGE_IN_WATER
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

[vertex]
out vec3 place3;
out vec3 shore;
out vec4 shadowHaze;

void vertex()
{
    vec3 position, normal;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position, 1.0);
    place3 = position;
    shore = vec3(inUv, 0.0);
    shadowHaze = vec4(toShadowMap(position), hazeAt(position));
}

[fragment]
in vec3 place3;
in vec3 shore;
in vec4 shadowHaze;

float line(float distance, float width)
{
    return 1.0 - smoothstep(width * 0.35, width, abs(distance));
}

// A few pale glints that drift and come and go.
float dashes(vec2 p, float time)
{
    vec2 cell = vec2(p.x * 0.32 + time * 0.025, p.y * 0.7);
    float row = floor(cell.y);
    cell.x += fract(row * 0.618) * 7.0;
    float seed = fract(sin(dot(vec2(floor(cell.x), row), vec2(12.9898, 78.233))) * 43758.5453);
    vec2 inside = fract(cell) - vec2(0.5, 0.5 + 0.3 * (seed - 0.5));
    inside.y += inside.x * (fract(seed * 7.0) - 0.5) * 0.3;
    float life = smoothstep(0.3, 0.8, sin(time * 0.5 + seed * 40.0));
    float reach = 0.14 + 0.24 * fract(seed * 13.0);
    return (1.0 - smoothstep(0.8, 1.0, length(inside / vec2(reach, 0.075 + 0.04 * seed)))) * life * step(0.42, seed);
}

#ifdef IMAGE_IN_WATER
// The colour of the ground below, bent by the waves, and how much water lies over it.
vec4 below(vec3 place, float time)
{
    vec2 bend = vec2(sin(place.z * 2.3 + time * 0.9) + 0.6 * sin(place.x * 3.7 - time * 1.3), sin(place.x * 2.1 - time * 0.8) + 0.6 * sin(place.z * 4.1 + time * 1.1));
    // Whoever looks across the water sees ground that lies behind.
    vec3 towards = towardsEye();
    vec3 seen = place + vec3(bend.x, 0.0, bend.y) * 0.045 - vec3(towards.x, 0.0, towards.z) / max(towards.y, 0.35) * 0.5;
    vec3 at = (_StaticImageInWater_ViewProjMatrix * vec4(seen, 1.0)).xyz * 0.5 + 0.5;
    float depth = texture(_StaticImageInWater_Depth, at.xy).r;
    float height = (_StaticImageInWater_InvViewProjMatrix * vec4(0.0, 0.0, depth * 2.0 - 1.0, 1.0)).y;
    return vec4(texture(_StaticImageInWater_Color, at.xy).rgb, depth < 1.0 ? max(place.y - height, 0.0) : 100.0);
}

// What stands out of the water, upside down on its surface: the look of the eye goes on upwards from there, until it
// meets the ground. Far from all ground nothing is asked.
vec4 mirrored(vec3 place, float reach, float time)
{
    vec3 onwards = towardsEye() * vec3(-1.0, 1.0, -1.0);
    onwards /= max(length(onwards.xz), 0.3);
    float low = (_StaticImageInWater_InvViewProjMatrix * vec4(0.0, 0.0, -1.0, 1.0)).y;
    float high = (_StaticImageInWater_InvViewProjMatrix * vec4(0.0, 0.0, 1.0, 1.0)).y;
    vec3 from = place + 0.06 * vec3(sin(place.z * 7.0 + time), 0.0, sin(place.x * 3.0 - time));
    vec4 found = vec4(0.0);
    for (float way = 0.12; way < reach; way += 0.17)
    {
        vec3 over = from + onwards * way;
        vec2 at = (_StaticImageInWater_ViewProjMatrix * vec4(over, 1.0)).xy * 0.5 + 0.5;
        if (mix(low, high, texture(_StaticImageInWater_Depth, at).r) > over.y)
        {
            found = vec4(texture(_StaticImageInWater_Color, at).rgb, 1.0 - way / reach);
            break;
        }
    }
    return found;
}

// Light that the waves gather on the ground: a fine net that wanders.
float caustics(vec2 p, float time)
{
    vec2 q = p * 1.9 + 0.5 * vec2(sin(p.y * 1.3 + time * 0.6), sin(p.x * 1.5 - time * 0.5));
    vec2 net = abs(sin(q + 0.8 * sin(q.yx * 1.3 + time * 0.4)));
    return (1.0 - smoothstep(0.0, 0.16, min(net.x, net.y))) * (0.4 + 0.6 * max(net.x, net.y));
}
#endif

void main()
{
#ifdef LQ_MWWATER
    float time = 0.0;
#else
    float time = CameraPlace.w;
#endif
    float d = shore.x;
    float wave = sin(shore.y * 0.9 + time * 0.35) * 0.16 + sin(shore.y * 2.3 - time * 0.5) * 0.07;
    float lap = 0.12 * sin(time * 0.7 + shore.y * 0.2);

    vec3 color = mix(_Shallow.rgb, _Deep.rgb, smoothstep(0.0, 1.0, d / _Breadth));
    float clear = 0.0;
#ifdef IMAGE_IN_WATER
    vec4 ground = below(place3, time);
    clear = exp(-1.25 * ground.w);
    ground.rgb += 0.16 * caustics(place3.xz, time) * smoothstep(0.05, 0.5, ground.w);
    color = mix(color, ground.rgb * mix(vec3(1.0), _Shallow.rgb * 1.06, smoothstep(0.0, 0.7, ground.w)), 0.85 * clear);
#endif
#if defined(IMAGE_IN_WATER) && !defined(LQ_MWWATER)
    vec4 mirror = mirrored(place3, d < 2.6 ? 1.3 : 0.0, time);
    color = mix(color, mirror.rgb * 0.82, 0.5 * mirror.a * smoothstep(0.0, 0.4, d));
#endif
    color = mix(color, vec3(0.86, 0.95, 0.96), 0.4 * dashes(place3.xz, time) * smoothstep(1.5, 4.0, d) * (1.0 - shadowHaze.w));
    color *= mix(vec3(0.80, 0.82, 0.92), vec3(1.0), sunAt(shadowHaze.xyz));

#ifdef CLOUDS
    color *= mix(vec3(1.0), cloudsOver(place3.xz), 0.4);
#endif

    // The first line is where the water ends; two more wander towards it.
    float edge = d + 0.3 - lap - wave * 0.5;
    float foam = line(edge, 0.13) + 0.8 * line(d - 1.0 - 0.25 * sin(time * 0.45 + 1.0) - wave, 0.09)
        + 0.45 * line(d - 2.1 - 0.3 * sin(time * 0.4 + 2.2) - wave * 1.6, 0.06);
    foam = clamp(foam, 0.0, 1.0);
    color = mix(color, _Foam.rgb, foam);

    // Sand shows through where it is shallow.
    float cover = max(foam, smoothstep(-0.1, 0.2, edge) * smoothstep(-0.6, 1.3, d));
    outColor = vec4(mix(color, Haze.rgb, shadowHaze.w) * passBright, cover);
}
