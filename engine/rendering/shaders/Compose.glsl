// Brings the world's picture onto the display and smooths its edges.
keywords SMOOTH TILTSHIFT GRADE
uniform sampler2D _MainTex;
uniform sampler2D _BlurTex;

// The height that stays sharp, where the blur begins, one over the way to its full strength, and that strength.
uniform vec4 _TiltShift = vec4(0.0);

// Saturation, contrast, brightness, warmth.
uniform vec4 _Grade = vec4(1.0, 1.0, 1.0, 0.0);

[picture]
float brightness(vec2 place)
{
    return dot(texture(_MainTex, place).rgb, vec3(0.3, 0.59, 0.11));
}

void main()
{
    vec3 color = texture(_MainTex, uv).rgb;
#ifdef SMOOTH
    // Where the world is drawn coarser than the display, each of its pixels is smoothed as a whole.
    vec2 pixel = PictureSize.zw;
    vec2 at = (floor(uv * PictureSize.xy) + 0.5) * pixel;
    float nw = brightness(at + vec2(-0.5, 0.5) * pixel), ne = brightness(at + vec2(0.5, 0.5) * pixel);
    float sw = brightness(at + vec2(-0.5, -0.5) * pixel), se = brightness(at + vec2(0.5, -0.5) * pixel);
    // Along the edge: across the steepest change.
    vec2 along = vec2(sw + se - nw - ne, nw + sw - ne - se);
    float contrast = max(max(nw, ne), max(sw, se)) - min(min(nw, ne), min(sw, se));
    along *= 1.0 / (min(abs(along.x), abs(along.y)) + 0.03);
    along = clamp(along, -4.0, 4.0) * pixel;
    // Most of a picture has no edges.
    if (contrast > 0.02)
        color = mix(color, 0.5 * (textureLod(_MainTex, uv - along * 0.25, 0.0).rgb + textureLod(_MainTex, uv + along * 0.25, 0.0).rgb), smoothstep(0.02, 0.08, contrast));
    // What drawing coarser took from eyes, leaves and patterns.
    color += 0.5 * clamp(dot(color, vec3(0.3, 0.59, 0.11)) - 0.25 * (nw + ne + sw + se), -0.12, 0.12);
#endif
#ifdef TILTSHIFT
    float blur = clamp((abs(uv.y - _TiltShift.x) - _TiltShift.y) * _TiltShift.z, 0.0, 1.0) * _TiltShift.w;
    if (blur > 0.0)
        color = mix(color, textureLod(_BlurTex, uv, 0.0).rgb, blur);
#endif
#ifdef GRADE
    color = mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, _Grade.x);
    color = ((color - 0.5) * _Grade.y + 0.5) * _Grade.z * vec3(1.0 + 0.15 * _Grade.w, 1.0, 1.0 - 0.15 * _Grade.w);
#endif
    outColor = vec4(color, 1.0);
}
