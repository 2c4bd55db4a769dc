uniform vec4 _Top = vec4(0.53, 0.80, 0.93, 1.0);
uniform vec4 _Horizon = vec4(0.83, 0.94, 0.95, 1.0);

[vertex]
out float height;

void vertex()
{
    gl_Position = vec4(inPosition.xy, 1.0, 1.0);
    height = inPosition.y * 0.5 + 0.5;
    passBright = SunDirection.w;
}

[fragment]
in float height;

void main()
{
    outColor = vec4(mix(_Horizon.rgb, _Top.rgb, smoothstep(0.3, 1.0, height)) * passBright, 1.0);
}
