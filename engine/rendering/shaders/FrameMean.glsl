// Keeps a frame, and shows the mean of one round of frames, each seen past the pixels' middles by another bit, wherever
// nothing has moved for a round. The frames' alpha tells where something has, since the frame before them that looked at
// the same points.
ahead
uniform sampler2D _MainTex;
uniform sampler2D _OneTex;
uniform sampler2D _TwoTex;
uniform sampler2D _ThreeTex;
uniform sampler2D _FourTex;

// By how much of a pixel this frame's picture is shifted, and 1 while nothing is known to stand still.
uniform vec4 _Shift = vec4(0.0);

flat passed vec2 shift;
flat passed ivec2 shiftSide;
flat passed float leastMoved;

[vertex]
void vertex()
{
    overPicture();
    shift = abs(_Shift.xy);
    shiftSide = ivec2(sign(_Shift.xy));
    leastMoved = handOn(_Shift).z;
}

[fragment]
layout(location = 1) out vec4 outMean;

float change(vec3 now, vec3 before)
{
    vec3 by = abs(now - before);
    return max(by.r, max(by.g, by.b));
}

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy), last = textureSize(_MainTex, 0) - 1;
    vec3 now = texelFetch(_MainTex, at, 0).rgb;

    // An edge may move on unseen between the points: its neighbours tell. Four pixels are worked out together, and ask each
    // other. Each of them looks outwards once.
    ivec2 side = (at & 1) * 2 - 1, beside = clamp(at + side, ivec2(0), last);
    float most = max(change(now, texelFetch(_FourTex, at, 0).rgb), change(texelFetch(_MainTex, beside, 0).rgb, texelFetch(_FourTex, beside, 0).rgb));
    most = max(most, most - float(side.x) * dFdx(most));
    most = max(most, most - float(side.y) * dFdy(most));
    outColor = vec4(now, rise(0.03, 0.12, most));

    vec4 one = texelFetch(_OneTex, at, 0), two = texelFetch(_TwoTex, at, 0), three = texelFetch(_ThreeTex, at, 0);
    float moved = max(max(leastMoved, outColor.a), max(one.a, max(two.a, three.a)));
    ivec2 next = clamp(at + shiftSide, ivec2(0), last);
    vec3 unshifted = now + shift.x * (texelFetch(_MainTex, ivec2(next.x, at.y), 0).rgb - now) + shift.y * (texelFetch(_MainTex, ivec2(at.x, next.y), 0).rgb - now);
    outMean = vec4(mix(0.25 * (now + one.rgb + two.rgb + three.rgb), unshifted, moved), 1.0);
}
