using System.Numerics;
using Engine.Rendering;
using Xunit;

namespace Engine.Tests.Rendering;

public sealed class MaterialTests
{
    [Fact]
    public void Own_copies_leave_the_shared_material_alone()
    {
        var shared = new Material("Toon") { Name = "fur" };
        var (a, b) = (new SceneObject().Add<MeshRenderer>(), new SceneObject().Add<MeshRenderer>());
        (a.SharedMaterial, b.SharedMaterial) = (shared, shared);
        a.Material!.Color = Color.Black;
        Assert.Equal((Color.White, Color.White), (shared.Color, b.SharedMaterial!.Color));
        Assert.Same(a.Material, a.SharedMaterial);
        Assert.Equal("fur", a.Material!.Name);
        a.SharedMaterial = shared;
        Assert.NotSame(shared, a.Material);
    }

    [Fact]
    public void A_shader_tells_its_values_and_their_defaults()
    {
        var shader = new Shader("test", """
            keywords GLITTER
            uniform float _Depth = 0.5;
            uniform vec4 _Area = vec4(1.0, 2.0, 3.0, 4.0);
            instance vec4 _Tone = vec4(1.0);
            [vertex] void vertex() { }
            [fragment] void main() { }
            """);
        var material = new Material(shader);
        Assert.Equal(
            (0.5f, new Vector4(1, 2, 3, 4), Vector4.One),
            (material.GetFloat("_Depth"), material.GetVector("_Area"), material.GetVector("_Tone")));
        Assert.True(material.Has("_Depth") && material.Has("_Spotlight"));
        Assert.False(material.Has("_Color"));
    }

    [Theory]
    [InlineData("void main() { }", "needs one part [vertex]")]
    [InlineData("uniform dvec2 _Odd; [vertex] [fragment]", "_Odd has the type dvec2")]
    [InlineData("instance vec4 a; instance vec4 b; instance vec4 c; instance vec4 d; [vertex] [fragment]", "more than 3 values")]
    public void A_faulty_shader_is_named(string source, string complaint)
    {
        var error = Assert.Throws<ShaderException>(() => new Shader("broken", source.Replace("; ", ";\n")));
        Assert.Contains("'broken'", error.Message);
        Assert.Contains(complaint, error.Message);
    }
}
