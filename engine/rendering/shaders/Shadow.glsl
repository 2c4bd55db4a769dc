[vertex]
void vertex()
{
    vec3 position, normal;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position - normalize(normal) * Ranges.x, 1.0);
}

[fragment]
void main()
{
}
