// The mesh as a flat shadow on a level plane, cast by the sun.
uniform vec4 _PlanePosition = vec4(0.0);
uniform vec4 _ShadowColor = vec4(0.48, 0.43, 0.66, 0.45);

[vertex]
void vertex()
{
    vec3 position, normal;
    place(position, normal);
    float height = max(position.y - _PlanePosition.y, 0.0);
    position -= SunDirection.xyz * (height / max(SunDirection.y, 0.2));
    position.y = _PlanePosition.y + 0.01;
    gl_Position = ViewProjection * vec4(position, 1.0);
}

[fragment]
void main()
{
    outColor = vec4(_ShadowColor.rgb * passBright, _ShadowColor.a);
}
