keywords ENABLE_SDF_OUTLINE
ahead ENABLE_SDF_OUTLINE?
uniform sampler2D _MainTex;
uniform float _MostTop = 0.0;
instance vec4 _Color = vec4(1.0);
instance vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
instance vec4 _EndColor = vec4(1.0);

// How much larger than its picture an outlined particle is drawn.
uniform float _SDFScale = 1.5;

[vertex]
out vec2 uv;
out vec4 tint;
out vec4 places;

// The rows hold no matrix but a strip: its lower edge from one point to another, and the way up at both ends. Sprites and
// the pieces of ribbons are the same to it.
void vertex()
{
    vec2 at = inPosition.xy;
#ifdef ENABLE_SDF_OUTLINE
    places.xy = at;
    at = (at - 0.5) * _SDFScale + 0.5;
    places.zw = at;
#endif
    vec3 up = mix(inRow2.xyz, vec3(inRow0.w, inRow1.w, inRow2.w), at.x);
    vec3 position = mix(inRow0.xyz, inRow1.xyz, at.x) + up * at.y;
    gl_Position = ViewProjection * vec4(position, 1.0);
    passBright = max(SunDirection.w, inExtra.y);
#ifdef ENABLE_SDF_OUTLINE
    uv = at * _MainTex_ST.xy + _MainTex_ST.zw;
#else
    uv = inUv * _MainTex_ST.xy + _MainTex_ST.zw;
#endif
    tint = mix(_Color, _EndColor, inPosition.x);
}

[fragment]
in vec2 uv;
in vec4 tint;
in vec4 places;

// The tint comes premultiplied, with less alpha where particles shine.
void main()
{
    vec4 color = texture(_MainTex, uv);
#ifdef ENABLE_SDF_OUTLINE
    color = outlined(color, places.xy, places.zw);
#endif
    outColor = vec4(color.rgb * (color.a * passBright), color.a) * tint;
}
