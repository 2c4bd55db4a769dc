uniform sampler2D _MainTex;
instance vec4 _Color = vec4(1.0);
instance vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
instance vec4 _EndColor = vec4(1.0);

[vertex]
out vec2 uv;
out vec4 tint;

// The rows hold no matrix but a strip: its lower edge from one point to another, and the way up at both ends. Sprites and
// the pieces of ribbons are the same to it.
void vertex()
{
    vec3 up = mix(inRow2.xyz, vec3(inRow0.w, inRow1.w, inRow2.w), inPosition.x);
    vec3 position = mix(inRow0.xyz, inRow1.xyz, inPosition.x) + up * inPosition.y;
    gl_Position = ViewProjection * vec4(position, 1.0);
    passBright = max(SunDirection.w, inExtra.y);
    uv = inUv * _MainTex_ST.xy + _MainTex_ST.zw;
    tint = mix(_Color, _EndColor, inPosition.x);
}

[fragment]
in vec2 uv;
in vec4 tint;

// The tint comes premultiplied, with less alpha where particles shine.
void main()
{
    vec4 color = texture(_MainTex, uv);
    outColor = vec4(color.rgb * (color.a * passBright), color.a) * tint;
}
