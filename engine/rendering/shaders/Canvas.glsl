keywords MASKED SPRITE_MASK MORE_MASKS SOFT BACKDROP MODELS PUSHED ENABLE_SDF_OUTLINE HOLO
// The title needs the first of these.
ahead SOFT? PUSHED?
ahead SOFT? HOLO
ahead SOFT? MODELS
ahead BACKDROP
ahead ENABLE_SDF_OUTLINE
ahead MASKED MORE_MASKS?
uniform sampler2D _MainTex;
uniform vec4 _AddColor = vec4(0.0);

// How much larger than its picture an outlined image is drawn.
uniform float _SDFScale = 1.5;

// Above 0 it covers what lies beneath with a blurred copy: where it is more than faintly visible, or everywhere from 255 on.
uniform float _Depth = 0.0;
uniform sampler2D _BackdropTex;

// Where the eye and the light are, as the player tilts foil.
uniform vec4 _UIHolo_CameraPositionCVS = vec4(0.0, 0.0, -1.0, 0.0);
uniform vec4 _UIHolo_LightPositionCVS = vec4(0.0, 500.0, -866.0, 0.0);

// A dent like a finger's in felt: where the finger is, the thing's middle and half its size, its part of the texture.
uniform vec4 _TouchPos = vec4(0.0);
uniform vec4 _BaseRect = vec4(0.0);
uniform vec4 _UVRect = vec4(0.0, 0.0, 1.0, 1.0);
uniform float _Power = 0.0;

// Fade-out at the edges of a clip: the visible rectangle, and one over the width of the fade.
uniform vec4 _SoftArea = vec4(0.0);
uniform vec4 _SoftWidth = vec4(0.0);

// Up to four shapes: two rows from the world to the shape's own space around its centre, then half its size,
// its corner radius, and its kind (1 shape, 2 sprite; negative when it hides what it covers), and a sprite with its place;
// between its borders the sprite stretches: that part of the shape, and of the texture.
uniform vec4 _Mask0X = vec4(0.0);
uniform vec4 _Mask0Y = vec4(0.0);
uniform vec4 _Mask0Shape = vec4(0.0);
uniform vec4 _Mask0Uv = vec4(0.0);
uniform vec4 _InnerVert0 = vec4(0.0);
uniform vec4 _InnerUV0 = vec4(0.0);
uniform sampler2D _AlphaMaskTex0;
uniform vec4 _Mask1X = vec4(0.0);
uniform vec4 _Mask1Y = vec4(0.0);
uniform vec4 _Mask1Shape = vec4(0.0);
uniform vec4 _Mask1Uv = vec4(0.0);
uniform vec4 _InnerVert1 = vec4(0.0);
uniform vec4 _InnerUV1 = vec4(0.0);
uniform sampler2D _AlphaMaskTex1;
uniform vec4 _Mask2X = vec4(0.0);
uniform vec4 _Mask2Y = vec4(0.0);
uniform vec4 _Mask2Shape = vec4(0.0);
uniform vec4 _Mask2Uv = vec4(0.0);
uniform vec4 _InnerVert2 = vec4(0.0);
uniform vec4 _InnerUV2 = vec4(0.0);
uniform sampler2D _AlphaMaskTex2;
uniform vec4 _Mask3X = vec4(0.0);
uniform vec4 _Mask3Y = vec4(0.0);
uniform vec4 _Mask3Shape = vec4(0.0);
uniform vec4 _Mask3Uv = vec4(0.0);
uniform vec4 _InnerVert3 = vec4(0.0);
uniform vec4 _InnerUV3 = vec4(0.0);
uniform sampler2D _AlphaMaskTex3;

passed vec2 uv;
passed vec4 tint;
passed vec2 world;
flat passed vec3 added;

// How far inside the fade's lower and upper edges this is, in its widths.
passed vec4 inSoftArea;
flat passed vec2 pixel;

// Mostly there is one mask only.
passed vec2 inMask;
flat passed vec4 maskShape, maskUv, maskInner, maskInnerUv;

[vertex]
void vertex()
{
    vec3 position, normal;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position, 1.0);
    uv = inUv;
    tint = inColor;
    world = position.xy;
    added = handOn(_AddColor).rgb;
    inSoftArea = vec4(world - _SoftArea.xy, _SoftArea.zw - world) * _SoftWidth.xyxy;
    pixel = PictureSize.zw;
    inMask = vec2(dot(_Mask0X.xy, world) + _Mask0X.z, dot(_Mask0Y.xy, world) + _Mask0Y.z);
    maskShape = handOn(_Mask0Shape);
    maskUv = handOn(_Mask0Uv);
    maskInner = handOn(_InnerVert0);
    maskInnerUv = handOn(_InnerUV0);
}

[fragment]
#ifdef MASKED
// Where the texture is read, with borders that keep their size.
float sliced(float at, float end, float from, float to, vec4 uv)
{
    if (at < from)
        return mix(uv.x, uv.y, (at + end) / max(from + end, 1e-4));
    if (at > to)
        return mix(uv.z, uv.w, (at - to) / max(end - to, 1e-4));
    return mix(uv.y, uv.z, (at - from) / max(to - from, 1e-4));
}

float inShape(vec2 at, vec4 shape)
{
    vec2 corner = abs(at) - shape.xy + shape.z;
    float outside = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - shape.z;
    return clamp(0.5 - outside / max(length(vec2(dFdx(at.x), dFdy(at.x))), 1e-4), 0.0, 1.0);
}

float inSprite(vec2 at, vec4 shape, vec4 uv, vec4 inner, vec4 innerUv, sampler2D sprite)
{
    return texture(sprite, vec2(
        sliced(at.x, shape.x, inner.x, inner.z, vec4(uv.x, innerUv.xz, uv.z)), sliced(at.y, shape.y, inner.y, inner.w, vec4(uv.y, innerUv.yw, uv.w)))).a;
}

float coveredByFirst()
{
    float cover = inShape(inMask, maskShape);
#ifdef SPRITE_MASK
    cover *= inSprite(inMask, maskShape, maskUv, maskInner, maskInnerUv, _AlphaMaskTex0);
#endif
    return maskShape.w < 0.0 ? 1.0 - cover : cover;
}

float covered(vec4 x, vec4 y, vec4 shape, vec4 uv, vec4 inner, vec4 innerUv, sampler2D sprite)
{
    float kind = abs(shape.w);
    if (kind < 0.5)
        return 1.0;
    vec2 at = vec2(dot(x.xy, world) + x.z, dot(y.xy, world) + y.z);
    float cover = inShape(at, shape);
    if (kind > 1.5)
        cover *= inSprite(at, shape, uv, inner, innerUv, sprite);
    return shape.w < 0.0 ? 1.0 - cover : cover;
}
#endif

#ifdef PUSHED
// How deep this point lies, and what the texture shows there: the cloth is drawn towards the finger, its edge stays.
float push(out vec2 at)
{
    float reach = max(min(_BaseRect.z, _BaseRect.w) * 1.2, 1.0);
    vec2 away = world - _TouchPos.xy, edge = clamp((_BaseRect.zw - abs(world - _BaseRect.xy)) / (reach * 0.4), 0.0, 1.0);
    float depth = exp(-dot(away, away) / (reach * reach)) * edge.x * edge.y * _Power;
    vec2 across = dFdx(uv) / dFdx(world.x), up = dFdy(uv) / dFdy(world.y);
    at = clamp(uv + (across * away.x + up * away.y) * depth * 0.6, _UVRect.xy, _UVRect.zw);
    return depth;
}
#endif

#ifdef MODELS
// The picture of the live models here, premultiplied, with its edges smoothed like the world's.
vec4 models()
{
    vec4 weight = vec4(0.2, 0.4, 0.1, 0.6);
    vec2 at = gl_FragCoord.xy * pixel;
    float nw = dot(texture(_MainTex, at + vec2(-0.5, 0.5) * pixel), weight), ne = dot(texture(_MainTex, at + vec2(0.5, 0.5) * pixel), weight);
    float sw = dot(texture(_MainTex, at + vec2(-0.5, -0.5) * pixel), weight), se = dot(texture(_MainTex, at + vec2(0.5, -0.5) * pixel), weight);
    // Between the models nothing is to be seen.
    if (nw + ne + sw + se <= 0.0)
        return vec4(0.0);
    vec2 along = vec2(sw + se - nw - ne, nw + sw - ne - se);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.03), -4.0, 4.0) * pixel;
    return 0.5 * (textureLod(_MainTex, at - along * 0.25, 0.0) + textureLod(_MainTex, at + along * 0.25, 0.0));
}
#endif

void main()
{
    float cover = 1.0;
#ifdef MASKED
    cover = coveredByFirst();
#endif
#ifdef MORE_MASKS
    cover *= covered(_Mask1X, _Mask1Y, _Mask1Shape, _Mask1Uv, _InnerVert1, _InnerUV1, _AlphaMaskTex1)
        * covered(_Mask2X, _Mask2Y, _Mask2Shape, _Mask2Uv, _InnerVert2, _InnerUV2, _AlphaMaskTex2) * covered(_Mask3X, _Mask3Y, _Mask3Shape, _Mask3Uv, _InnerVert3, _InnerUV3, _AlphaMaskTex3);
#endif
#ifdef SOFT
    vec2 inside = clamp(min(inSoftArea.xy, inSoftArea.zw), 0.0, 1.0);
    cover *= inside.x * inside.y;
#endif
#ifdef MODELS
    outColor = models() * (tint.a * cover);
#else
#ifdef PUSHED
    vec2 at;
    float depth = push(at);
    vec4 color = texture(_MainTex, at) * tint;
    color.rgb *= mix(vec3(1.0), vec3(0.74, 0.66, 0.90), min(depth, 1.0));
#elif defined(ENABLE_SDF_OUTLINE)
    vec2 inPicture = (uv - 0.5) * _SDFScale + 0.5;
    vec4 color = outlined(texture(_MainTex, inPicture) * vec4(tint.rgb, 1.0), uv, inPicture);
    color.a *= tint.a;
#else
    vec4 color = texture(_MainTex, uv) * tint;
#endif
#ifdef HOLO
    // Bands of colour that wander as the foil is tilted, and a gleam that runs across it.
    vec2 tilt = _UIHolo_CameraPositionCVS.xy + _UIHolo_LightPositionCVS.xy * 0.001;
    float along = dot(uv, vec2(0.8, 0.6)) + dot(tilt, vec2(1.3, 0.9));
    float gleam = smoothstep(0.9, 1.0, cos(6.2832 * (along * 0.5 - 0.3)));
    color.rgb = mix(0.5 + 0.5 * cos(6.2832 * (along * 1.6 + vec3(0.0, 0.33, 0.67))), vec3(1.0), 0.35 + 0.65 * gleam);
    color.a *= 0.2 + 0.45 * gleam;
#endif
    color.rgb += added;
#ifdef BACKDROP
    vec3 behind = texture(_BackdropTex, gl_FragCoord.xy * pixel).rgb;
    color = vec4(mix(behind, color.rgb, color.a), _Depth > 254.0 ? 1.0 : clamp(color.a * 8.0, 0.0, 1.0));
#endif
    outColor = vec4(color.rgb * passBright, color.a * cover);
#endif
}
