[vertex]
out vec2 uv;

void vertex()
{
    gl_Position = vec4(inPosition.xy, 0.0, 1.0);
    uv = inPosition.xy * 0.5 + 0.5;
    passBright = 1.0;
}

[fragment]
in vec2 uv;
