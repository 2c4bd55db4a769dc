// Draws the faces that the sun does not see: what it shines on then never shades itself.
ahead SKINNED?
[vertex]
void vertex()
{
    vec3 position, normal;
    place(position, normal);
    gl_Position = ViewProjection * vec4(position, 1.0);
}

[fragment]
void main()
{
}
