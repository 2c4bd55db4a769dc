layout(std140) uniform Frame
{
    mat4 ViewProjection;
    mat4 ShadowProjection;
    vec4 CameraPlace;
    vec4 SunDirection;
    vec4 Sun;
    vec4 Shade;
    vec4 Rim;
    vec4 Haze;
    vec4 Ranges;
    vec4 PictureSize;
    vec4 EyeCorner;
    vec4 EyeRight;
    vec4 EyeUp;
};
