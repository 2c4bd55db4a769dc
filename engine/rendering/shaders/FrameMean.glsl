// Shows the mean of one round of frames, each seen past the pixels' middles by another bit, wherever nothing has moved for
// a round. The frames' alpha tells where something has, since the frame before them that looked at the same points.
keywords COMPARE
uniform sampler2D _MainTex;
uniform sampler2D _OneTex;
uniform sampler2D _TwoTex;
uniform sampler2D _ThreeTex;

// How far this frame's picture is shifted, and 1 while nothing is known to stand still.
uniform vec4 _Shift = vec4(0.0);

[picture]
vec3 change(ivec2 at)
{
    at = clamp(at, ivec2(0), textureSize(_MainTex, 0) - 1);
    return abs(texelFetch(_MainTex, at, 0).rgb - texelFetch(_OneTex, at, 0).rgb);
}

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 now = texelFetch(_MainTex, at, 0);
#ifdef COMPARE
    // An edge may move on unseen between the points: its neighbours tell.
    ivec2 other = ivec2(1, -1);
    vec3 most = max(change(at), max(max(change(at + 1), change(at - 1)), max(change(at + other), change(at - other))));
    outColor = vec4(now.rgb, smoothstep(0.03, 0.12, max(most.r, max(most.g, most.b))));
#else
    vec4 one = texelFetch(_OneTex, at, 0), two = texelFetch(_TwoTex, at, 0), three = texelFetch(_ThreeTex, at, 0);
    vec3 mean = 0.25 * (now + one + two + three).rgb;
    float moved = max(_Shift.z, max(max(now.a, one.a), max(two.a, three.a)));
    if (moved > 0.0)
        mean = mix(mean, texture(_MainTex, uv + _Shift.xy).rgb, moved);
    outColor = vec4(mean, 1.0);
#endif
}
