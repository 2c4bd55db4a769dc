passed vec2 uv;

[vertex]
void vertex()
{
    uv = overPicture();
}

[fragment]
