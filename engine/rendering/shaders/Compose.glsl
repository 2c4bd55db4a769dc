// Brings the world's picture onto the display and smooths its edges.
keywords SMOOTH SHARPEN TILTSHIFT GRADE
uniform sampler2D _MainTex;
uniform sampler2D _BlurTex;

// The height that stays sharp, where the blur begins, one over the way to its full strength, and that strength.
uniform vec4 _TiltShift = vec4(0.0);

// Saturation, contrast, brightness, warmth.
uniform vec4 _Grade = vec4(1.0, 1.0, 1.0, 0.0);

[picture]
float brightness(int x, int y)
{
    return dot(texelFetch(_MainTex, ivec2(x, y), 0).rgb, vec3(0.3, 0.59, 0.11));
}

void main()
{
    vec3 color = texture(_MainTex, uv).rgb;
#ifdef SMOOTH
    // Where the world is drawn coarser than the display, each of its pixels is smoothed as a whole.
    vec2 pixel = PictureSize.zw;
    ivec2 at = ivec2(uv * PictureSize.xy), low = max(at - 1, 0), high = min(at + 1, ivec2(PictureSize.xy) - 1);
    // What each corner of the pixel shows: the mean of the four that meet there.
    float middle = brightness(at.x, at.y), left = brightness(low.x, at.y), right = brightness(high.x, at.y), below = brightness(at.x, low.y), above = brightness(at.x, high.y);
    float nw = 0.25 * (middle + left + above + brightness(low.x, high.y)), ne = 0.25 * (middle + right + above + brightness(high.x, high.y));
    float sw = 0.25 * (middle + left + below + brightness(low.x, low.y)), se = 0.25 * (middle + right + below + brightness(high.x, low.y));
    // Along the edge: across the steepest change.
    vec2 along = vec2(sw + se - nw - ne, nw + sw - ne - se);
    float contrast = max(max(nw, ne), max(sw, se)) - min(min(nw, ne), min(sw, se));
    along *= 1.0 / (min(abs(along.x), abs(along.y)) + 0.03);
    along = clamp(along, -4.0, 4.0) * pixel;
    vec3 smoothed = 0.5 * (texture(_MainTex, uv - along * 0.25).rgb + texture(_MainTex, uv + along * 0.25).rgb);
    color = mix(color, smoothed, smoothstep(0.02, 0.08, contrast));
#ifdef SHARPEN
    // What drawing coarser took from eyes, leaves and patterns; the grain of soft shadows stays as faint as it is.
    float detail = dot(color, vec3(0.3, 0.59, 0.11)) - 0.25 * (nw + ne + sw + se);
    color += 0.5 * clamp(detail, -0.12, 0.12) * smoothstep(0.01, 0.04, abs(detail));
#endif
#endif
#ifdef TILTSHIFT
    float blur = clamp((abs(uv.y - _TiltShift.x) - _TiltShift.y) * _TiltShift.z, 0.0, 1.0) * _TiltShift.w;
    color = mix(color, texture(_BlurTex, uv).rgb, blur);
#endif
#ifdef GRADE
    color = mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, _Grade.x);
    color = ((color - 0.5) * _Grade.y + 0.5) * _Grade.z * vec3(1.0 + 0.15 * _Grade.w, 1.0, 1.0 - 0.15 * _Grade.w);
#endif
    outColor = vec4(color, 1.0);
}
