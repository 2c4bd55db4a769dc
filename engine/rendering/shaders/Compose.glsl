// Smooths the edges of the world's picture, and lays the effects over it.
keywords SHARPEN STRETCHED TILTSHIFT GRADE
ahead SHARPEN? STRETCHED? TILTSHIFT? GRADE?
uniform sampler2D _MainTex;
uniform sampler2D _BlurTex;

// The height that stays sharp, where the blur begins, one over the way to its full strength, and that strength.
uniform vec4 _TiltShift = vec4(0.0);

// Saturation, contrast, brightness, warmth.
uniform vec4 _Grade = vec4(1.0, 1.0, 1.0, 0.0);

passed vec2 uv;

// How far from the sharp height this is, and how far from it the blur begins, both in the blur's way; and its strength.
passed float offFocus;
flat passed vec2 blurring;

// Grading as a whole: what colour and grey are multiplied with, and what is added.
flat passed vec3 ofColor, ofGrey, lift;

[vertex]
void vertex()
{
    uv = overPicture();
    offFocus = (uv.y - _TiltShift.x) * _TiltShift.z;
    blurring = vec2(_TiltShift.y * _TiltShift.z, handOn(_TiltShift).w);
    vec3 tone = _Grade.z * vec3(1.0 + 0.15 * _Grade.w, 1.0, 1.0 - 0.15 * _Grade.w);
    ofColor = _Grade.x * _Grade.y * tone;
    ofGrey = (1.0 - _Grade.x) * _Grade.y * tone;
    lift = 0.5 * (1.0 - _Grade.y) * tone;
}

[fragment]
// Stretching takes some of it away again.
#ifdef STRETCHED
const float Sharpening = 0.85;
#else
const float Sharpening = 0.5;
#endif

float brightness(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
}

vec3 pixel(int x, int y)
{
    return texelFetch(_MainTex, ivec2(x, y), 0).rgb;
}

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy), low = max(at - 1, 0), high = min(at + 1, textureSize(_MainTex, 0) - 1);
    vec3 middle = pixel(at.x, at.y), w = pixel(low.x, at.y), e = pixel(high.x, at.y), s = pixel(at.x, low.y), n = pixel(at.x, high.y);
    vec3 nw = pixel(low.x, high.y), ne = pixel(high.x, high.y), sw = pixel(low.x, low.y), se = pixel(high.x, low.y);
    // What each corner of the pixel shows: the mean of the four that meet there.
    float left = brightness(w), right = brightness(e), below = brightness(s), above = brightness(n);
    vec4 corners = 0.25 * (brightness(middle) + vec4(left + above + brightness(nw), right + above + brightness(ne), left + below + brightness(sw), right + below + brightness(se)));
    float contrast = max(max(corners.x, corners.y), max(corners.z, corners.w)) - min(min(corners.x, corners.y), min(corners.z, corners.w));
    // Along the edge: across the steepest change.
    vec2 along = vec2(corners.z + corners.w - corners.x - corners.y, corners.x + corners.z - corners.y - corners.w);
    vec2 reach = min(abs(along) * (0.25 / (min(abs(along.x), abs(along.y)) + 0.03)), 1.0);
    // The mean of two looks, so far along it to either side.
    vec3 aslant = along.x * along.y > 0.0 ? ne + sw : nw + se;
    vec3 smoothed = 0.5 * mix(mix(2.0 * middle, w + e, reach.x), mix(s + n, aslant, reach.x), reach.y);
    vec3 color = mix(middle, smoothed, rise(0.02, 0.08, contrast));
#ifdef SHARPEN
    // What drawing coarser took from eyes, leaves and patterns; the grain of soft shadows stays as faint as it is.
    float detail = brightness(color) - dot(corners, vec4(0.25));
    color += Sharpening * clamp(detail, -0.12, 0.12) * rise(0.01, 0.04, abs(detail));
#endif
#ifdef TILTSHIFT
    color = mix(color, texture(_BlurTex, uv).rgb, clamp(abs(offFocus) - blurring.x, 0.0, 1.0) * blurring.y);
#endif
#ifdef GRADE
    color = color * ofColor + brightness(color) * ofGrey + lift;
#endif
    outColor = vec4(color, 1.0);
}
