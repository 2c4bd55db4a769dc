// The mesh tells the distance from the shore in its first texture coordinate and the way along it in the second.
keywords CLOUDS LQ_MWWATER
uniform vec4 _Shallow = vec4(0.561, 0.867, 0.847, 1.0);
uniform vec4 _Deep = vec4(0.247, 0.655, 0.788, 1.0);
uniform vec4 _Foam = vec4(1.0, 0.995, 0.97, 1.0);
uniform float _Breadth = 9.0;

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
    return smoothstep(width, width * 0.35, abs(distance));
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
    return smoothstep(1.0, 0.8, length(inside / vec2(reach, 0.075 + 0.04 * seed))) * life * step(0.42, seed);
}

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
