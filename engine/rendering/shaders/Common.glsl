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

#ifdef CLOUDS
uniform sampler2D _CloudTex;
uniform vec4 _CloudColor = vec4(0.73, 0.70, 0.87, 1.0);
uniform float _CloudScale = 0.03;
uniform float _CloudStrength = 0.0;
uniform float _CloudSpeed = 0.02;
#endif
