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
vec3 change(vec2 place)
{
    return abs(texture(_MainTex, place).rgb - texture(_OneTex, place).rgb);
}

void main()
{
    vec4 now = texture(_MainTex, uv);
#ifdef COMPARE
    // An edge may move on unseen between the points: its neighbours tell.
    vec2 corner = 0.5 / vec2(textureSize(_MainTex, 0)), other = vec2(corner.x, -corner.y);
    vec3 most = max(change(uv), max(max(change(uv + corner), change(uv - corner)), max(change(uv + other), change(uv - other))));
    outColor = vec4(now.rgb, smoothstep(0.03, 0.12, max(most.r, max(most.g, most.b))));
#else
    vec4 one = texture(_OneTex, uv), two = texture(_TwoTex, uv), three = texture(_ThreeTex, uv);
    float moved = max(_Shift.z, max(max(now.a, one.a), max(two.a, three.a)));
    outColor = vec4(mix(0.25 * (now + one + two + three).rgb, texture(_MainTex, uv + _Shift.xy).rgb, moved), 1.0);
#endif
}
