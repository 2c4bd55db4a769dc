#define passed out

layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec3 inNormal;
layout(location = 2) in vec2 inUv;
layout(location = 3) in vec4 inColor;
layout(location = 4) in uvec4 inBones;
layout(location = 5) in vec4 inWeights;
layout(location = 6) in vec4 inRow0;
layout(location = 7) in vec4 inRow1;
layout(location = 8) in vec4 inRow2;
layout(location = 9) in vec4 inExtra;

flat out float passBright;

#ifdef SKINNED
uniform samplerBuffer Bones;

void addBone(uint bone, float weight, inout vec4 row0, inout vec4 row1, inout vec4 row2)
{
    int at = (int(inExtra.x) + int(bone)) * 3;
    row0 += weight * texelFetch(Bones, at);
    row1 += weight * texelFetch(Bones, at + 1);
    row2 += weight * texelFetch(Bones, at + 2);
}
#endif

// The vertex and its normal in the world.
void place(out vec3 position, out vec3 normal)
{
    vec4 row0 = inRow0, row1 = inRow1, row2 = inRow2;
#ifdef SKINNED
    row0 = row1 = row2 = vec4(0.0);
    addBone(inBones.x, inWeights.x, row0, row1, row2);
    addBone(inBones.y, inWeights.y, row0, row1, row2);
    addBone(inBones.z, inWeights.z, row0, row1, row2);
    addBone(inBones.w, inWeights.w, row0, row1, row2);
#endif
    vec4 p = vec4(inPosition, 1.0);
    position = vec3(dot(row0, p), dot(row1, p), dot(row2, p));
    normal = vec3(dot(row0.xyz, inNormal), dot(row1.xyz, inNormal), dot(row2.xyz, inNormal));
    passBright = max(SunDirection.w, inExtra.y);
}

// A uniform, to be passed. Given a bare one, drivers would have the fragments read it themselves after all.
vec4 handOn(vec4 value)
{
    return min(value, 1e30);
}

// For a rectangle that covers the whole picture: the vertex's place in it.
vec2 overPicture()
{
    gl_Position = vec4(inPosition.xy, 0.0, 1.0);
    passBright = 1.0;
    return inPosition.xy * 0.5 + 0.5;
}

// The place in the shadow map, looked up from a little above the surface: a pixel of the map is too coarse to tell where a
// slanting one ends, and thin things would shade themselves (normal offset bias).
vec3 toShadowMap(vec3 position, vec3 normal)
{
    return (ShadowProjection * vec4(position + normalize(normal) * Ranges.z, 1.0)).xyz;
}

float hazeAt(vec3 position)
{
    return clamp((distance(position, CameraPlace.xyz) - Ranges.x) * Ranges.y, 0.0, 1.0) * Haze.w;
}

// From a point to the eye; not of length 1.
vec3 towardsEye(vec3 position)
{
    return mix(EyeCorner.xyz, CameraPlace.xyz - position, EyeCorner.w);
}

#ifdef CLOUDS
// Where a point lies in the picture of the clouds.
vec2 beneathClouds(vec3 position)
{
    return position.xz * _CloudScale + vec2(1.0, 0.35) * CameraPlace.w * _CloudSpeed;
}

// What the thickest of them take of the light.
vec3 cloudShade()
{
    return (1.0 - _CloudColor.rgb) * _CloudStrength;
}
#endif
