ahead
uniform vec4 _Top = vec4(0.47, 0.77, 0.93, 1.0);
uniform vec4 _Horizon = vec4(0.85, 0.95, 0.95, 1.0);
uniform vec4 _Cloud = vec4(1.0, 0.995, 0.98, 1.0);
uniform vec4 _CloudShade = vec4(0.80, 0.87, 0.96, 1.0);

passed vec3 toEye;
flat passed vec3 top, horizon, cloud, cloudShade;
flat passed float drift;

[vertex]
void vertex()
{
    vec2 pixel = (inPosition.xy * 0.5 + 0.5) * PictureSize.xy;
    toEye = EyeCorner.xyz + pixel.x * EyeRight.xyz + pixel.y * EyeUp.xyz;
    gl_Position = vec4(inPosition.xy, 1.0, 1.0);
    passBright = SunDirection.w;
    top = _Top.rgb * passBright;
    horizon = _Horizon.rgb * passBright;
    cloud = _Cloud.rgb * passBright;
    cloudShade = _CloudShade.rgb * passBright;
    drift = CameraPlace.w * 0.004;
}

[fragment]
// A ring of clouds around the island, each four balls on a flat bottom. Tells how much they cover, and how lit they are.
vec2 clouds(vec2 place, float count, float ring)
{
    float x = place.x * count + drift;
    float seed = fract(sin(mod(floor(x), count) * 12.9898 + ring * 78.233) * 43758.5453);
    vec2 p = vec2(fract(x) - 0.3 - 0.4 * seed, (place.y - 0.03 * seed) * count / 6.2832) / (0.75 + 0.4 * fract(seed * 7.0));
    float ball = max(max(0.085 - length(p - vec2(0.17, 0.05)), 0.075 - length(p + vec2(0.19, -0.045))),
        max(0.13 - length(p - vec2(0.045, 0.1)), 0.105 - length(p + vec2(0.09, -0.085))));
    float edge = min(ball, p.y + 0.005 * sin(p.x * 30.0));
    return vec2(rise(0.0, 0.008, edge), rise(0.02, 0.11, p.y - 0.25 * p.x));
}

void main()
{
    vec3 look = -normalize(toEye);
    vec3 color = mix(horizon, top, rise(0.0, 0.5, look.y));
    vec2 place = vec2(atan(look.x, look.z) / 6.2832 + 0.5, look.y);
    vec2 far = clouds(place - vec2(0.0, 0.05), 19.0, 1.0);
    vec2 near = clouds(place - vec2(0.0, 0.2), 11.0, 2.0);
    color = mix(color, mix(cloudShade, cloud, far.y), 0.7 * far.x);
    color = mix(color, mix(cloudShade, cloud, near.y), 0.9 * near.x);
    outColor = vec4(color, 1.0);
}
