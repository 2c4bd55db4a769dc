using System.Diagnostics;
using System.Reflection;
using Authoring.Models;
using Authoring.Models.Costumes;
using Authoring.Models.Islands;
using Engine.Rendering;

namespace Authoring.Clay;

/// <summary>
/// Pictures of models from several sides, for whoever shapes them; needs a display, or Xvfb:
/// `clay NAME... [--to FILE] [--size WIDTHxHEIGHT] [--pitch DEGREES] [--zoom TIMES] [--yaw DEGREES,...]
/// [--turn JOINT=X,Y,Z/...]`. `clay` alone lists the names.
/// </summary>
public sealed class Gallery
{
    const string Island = "Island";

    readonly Studio studio;
    readonly Lazy<MewkinWardrobe> wardrobe = new(() => new MewkinWardrobe());

    Gallery(Studio studio) => this.studio = studio;

    public static int Run(string[] words)
    {
        var names = Studio.Names(words);
        if (names.Length == 0)
        {
            Console.WriteLine(string.Join(
                '\n', Models().Select(type => type.Name).Concat(Coats.All.Select(coat => coat.Fur.Name)).Append(Island).Order()));
            return 0;
        }
        var yaws = Studio.Option(words, "--yaw", "0,40,90,180").Split(',').Select(float.Parse).ToArray();
        using var studio = new Studio(words, "600x600", yaws.Length, 1);
        var gallery = new Gallery(studio);
        var stand = names is [Island] ? gallery.ShowIsland() : gallery.ShowModels(names);
        foreach (var turn in Studio.Option(words, "--turn", "").Split('/', StringSplitOptions.RemoveEmptyEntries))
            Turn(stand, turn.Split('='));
        for (var i = 0; i < yaws.Length; i++)
        {
            stand.Euler = new Vector3(0, yaws[i], 0);
            studio.Shoot(i);
        }
        studio.Save("clay.png");
        return 0;
    }

    static void Turn(Transform stand, string[] turn)
    {
        var degrees = turn[1].Split(',').Select(float.Parse).ToArray();
        foreach (var thing in stand.Children)
            if (thing.Owner.FindByName(turn[0]) is { } joint)
                joint.Transform.LocalEuler = new Vector3(degrees[0], degrees[1], degrees[2]);
    }

    Transform ShowIsland()
    {
        var stand = new SceneObject("Stand").Transform;
        var started = Stopwatch.GetTimestamp();
        IslandScene.First.Lay(stand);
        var fired = IslandScene.Models.AsParallel().Select(static model => (model, Kiln.Fire(model))).ToDictionary();
        IslandScene.First.Furnish(stand, (model, parent) => Workshop.Build(model.GetType().Name, fired[model], parent));
        IslandScene.Visit(stand, Dressed);
        Console.WriteLine($"made in {Stopwatch.GetElapsedTime(started).TotalSeconds:0.0} s");
        studio.AddCamera(new Vector3(studio.Number("--x", 0), 0.8f, studio.Number("--z", -2)), 32, studio.Number("--distance", 24));
        return stand;
    }

    SceneObject Dressed(MewkinFur fur, Costume? costume, Transform parent)
    {
        var mewkin = wardrobe.Value.Build(wardrobe.Value.Skin(fur), parent);
        if (costume is not null)
            MewkinWardrobe.Dress(mewkin.Transform, costume);
        return mewkin;
    }

    /// <summary>Everything side by side on a turning stand, facing the camera.</summary>
    Transform ShowModels(string[] names)
    {
        var stand = new SceneObject("Stand").Transform;
        var (bounds, x) = (Bounds.Empty, 0f);
        foreach (var name in names)
        {
            var thing = Build(name, stand).Transform;
            thing.LocalEuler = new Vector3(0, 180, 0);
            var renderers = new List<Renderer>();
            thing.Owner.FindAll(renderers);
            var own = renderers.Aggregate(
                Bounds.Empty,
                (all, r) => all.With(r is SkinnedMeshRenderer s ? s.Mesh!.Bounds.Transformed(thing.LocalToWorld) : r.Bounds));
            thing.LocalPosition = new Vector3(x - own.Min.X, 0, 0);
            x += own.Size.X * 1.15f;
            bounds = bounds.With(own.Min + thing.LocalPosition).With(own.Max + thing.LocalPosition);
        }
        foreach (var thing in stand.Children)
            thing.LocalPosition -= new Vector3(bounds.Center.X, 0, 0);
        Studio.AddMeadow(bounds.Size.Length() * 2f, stand);
        studio.AddCamera(new Vector3(0, bounds.Center.Y, 0), 14, bounds.Size.Length() * 2.1f / studio.Number("--zoom", 1));
        return stand;
    }

    static IEnumerable<Type> Models() => typeof(Gallery).Assembly.GetTypes().Where(
        type => type.IsSubclassOf(typeof(ClayModel)) && type is { IsAbstract: false, IsPublic: true });

    SceneObject Build(string name, Transform parent)
    {
        // "tabby+Raincoat" wears one; "tabby:7.2" shows the seventh eyes and the second mouth.
        var face = name.Split(':');
        var clothes = face[0].Split('+');
        if (Coats.All.FirstOrDefault(coat => coat.Fur.Name == clothes[0]).Fur is { } fur)
        {
            var mewkin = Dressed(fur, clothes.Length > 1 ? (Costume)Make(clothes[1]) : null, parent);
            if (face.Length > 1)
                SetFace(mewkin, [.. face[1].Split('.').Select(int.Parse)]);
            return mewkin;
        }
        var started = Stopwatch.GetTimestamp();
        var parts = Kiln.Fire(Make(name));
        var sizes = string.Join(", ", parts.Select(part => $"{part.Name} {part.Mesh.Triangles.Length / 3}"));
        Console.WriteLine($"{name}: {sizes} triangles in {Stopwatch.GetElapsedTime(started).TotalMilliseconds:0} ms");
        return Workshop.Build(name, parts, parent);
    }

    static void SetFace(SceneObject mewkin, int[] cells)
    {
        foreach (var (part, cell, rows) in ((string, int, int)[])[
            ("mesh_eye", cells[0] - 1, MewkinFace.EyeRows),
            ("mesh_mouth", cells[1] - 1, MewkinFace.MouthRows),
        ])
            mewkin.FindByName(part)!.Get<MeshRenderer>()!.Material!.SetTextureArea(
                "_MainTex", Vector2.One, new Vector2(cell / rows / 2f, -(float)(cell % rows) / rows));
    }

    /// <param name="name">"CatYard.Box" is one of a family.</param>
    static ClayModel Make(string name)
    {
        var words = name.Split('.');
        var type = Models().FirstOrDefault(type => type.Name == words[0])
            ?? throw new ArgumentException($"no model is called '{words[0]}'");
        var constructor = type.GetConstructors().OrderByDescending(c => c.GetParameters().Length).First();
        var defaults = constructor.GetParameters().Select(_ => Type.Missing).ToArray();
        if (words.Length > 1)
            defaults[0] = Enum.Parse(constructor.GetParameters()[0].ParameterType, words[1]);
        return (ClayModel)constructor.Invoke(BindingFlags.OptionalParamBinding, null, defaults, null);
    }
}
