/*
 * Loads small templates as scenes and follows what stays in the world when one is unloaded and
 * when all are replaced.
 */
using Xunit;

namespace Engine.Tests;

public sealed class SceneTests
{
    readonly World world = new();

    static Template Template(string name, params string[] objects)
    {
        var top = SceneObject.Draft(name);
        foreach (var child in objects)
            new SceneObject(child, top.Transform);
        return Engine.Template.From(top);
    }

    [Fact]
    public void Scenes_stand_side_by_side_and_leave_only_what_keeps()
    {
        var loaded = new List<string>();
        void Hear(Scene scene) => loaded.Add(scene.Name);
        Scene.OnLoaded += Hear;
        var park = Scene.Load(Template("park", "tree", "radio"));
        var harbour = Scene.Load(Template("harbour", "boat"));
        // OnLoaded is static, so a handler left on it would outlive the test.
        Scene.OnLoaded -= Hear;
        Assert.Equal(["park", "harbour"], loaded);
        Assert.Equal(["tree", "radio"], park.Objects.Select(t => t.Owner.Name));

        var radio = world.FindByName("radio")!;
        // The radio is a child of park, so unloading must move it to the root instead of
        // destroying it.
        radio.KeepAcrossScenes = true;
        park.Unload();
        Assert.Equal((false, true), (park.IsLoaded, harbour.IsLoaded));
        Assert.Null(world.FindByName("tree", inactive: true));
        Assert.True(radio.IsAlive() && radio.Transform.Parent is null);

        // This object comes from no template, yet Change must remove it along with harbour.
        new SceneObject("stray");
        var next = Scene.Change(Template("sea", "fish"));
        Assert.Equal(["radio", "sea"], world.Roots.Select(t => t.Owner.Name));
        Assert.Equal([next], Scene.Loaded);
    }
}
