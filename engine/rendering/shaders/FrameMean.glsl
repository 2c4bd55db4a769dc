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
float change(vec3 now, vec3 before)
{
    vec3 by = abs(now - before);
    return max(by.r, max(by.g, by.b));
}

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    vec4 now = texelFetch(_MainTex, at, 0);
#ifdef COMPARE
    // An edge may move on unseen between the points: its neighbours tell. Four pixels are worked out together, and ask each
    // other. Each of them looks outwards once.
    ivec2 side = (at & 1) * 2 - 1;
    ivec2 beside = clamp(at + side, ivec2(0), textureSize(_MainTex, 0) - 1);
    float most = max(change(now.rgb, texelFetch(_OneTex, at, 0).rgb), change(texelFetch(_MainTex, beside, 0).rgb, texelFetch(_OneTex, beside, 0).rgb));
    most = max(most, most - float(side.x) * dFdx(most));
    most = max(most, most - float(side.y) * dFdy(most));
    outColor = vec4(now.rgb, smoothstep(0.03, 0.12, most));
#else
    vec4 one = texelFetch(_OneTex, at, 0), two = texelFetch(_TwoTex, at, 0), three = texelFetch(_ThreeTex, at, 0);
    vec3 mean = 0.25 * (now + one + two + three).rgb;
    float moved = max(_Shift.z, max(max(now.a, one.a), max(two.a, three.a)));
    if (moved > 0.0)
        mean = mix(mean, texture(_MainTex, uv + _Shift.xy).rgb, moved);
    outColor = vec4(mean, 1.0);
#endif
}
