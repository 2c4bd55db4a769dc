using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using Authoring.Models;
using Engine;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Clay;

/// <summary>
/// Pictures of models from several sides, for whoever shapes them; needs a display, or Xvfb:
/// `clay NAME... [--to FILE] [--size PIXELS] [--pitch DEGREES] [--zoom TIMES] [--yaw DEGREES,...]`. `clay` alone lists the names.
/// </summary>
public static class Gallery
{
    public static int Run(string[] words)
    {
        var names = words.TakeWhile(word => !word.StartsWith("--")).ToArray();
        if (names.Length == 0)
        {
            Console.WriteLine(string.Join('\n', Models().Select(type => type.Name).Concat(MewkinFur.All.Select(fur => fur.Name)).Order()));
            return 0;
        }
        string Option(string name, string otherwise) => Array.IndexOf(words, name) is >= 0 and var at && at + 1 < words.Length ? words[at + 1] : otherwise;
        var size = int.Parse(Option("--size", "600"));
        var yaws = Option("--yaw", "0,40,90,180").Split(',').Select(float.Parse).ToArray();
        var file = Path.GetFullPath(Option("--to", "clay.png"));
        var line = Line(names);
        using var window = new Window("Clay", size, size);
        var loop = new GameLoop(window);
        var stand = SetUp(line, float.Parse(Option("--pitch", "14")), float.Parse(Option("--zoom", "1")));
        using var sheet = new SKBitmap(new SKImageInfo(size * yaws.Length, size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var i = 0; i < yaws.Length; i++)
        {
            stand.Euler = new Vector3(0, 180 + yaws[i], 0);
            loop.Frame(1 / 30f);
            loop.Frame(1 / 30f);
            Paste(loop.Picture(), sheet, size * i);
        }
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
        Console.WriteLine(file);
        return 0;
    }

    static void Paste(Texture picture, SKBitmap sheet, int x)
    {
        var target = sheet.GetPixelSpan();
        for (var y = 0; y < picture.Height; y++)
            picture.Pixels.AsSpan(y * picture.Width * 4, picture.Width * 4).CopyTo(target[(y * sheet.RowBytes + x * 4)..]);
    }

    /// <summary>Puts everything on a turning stand in the sun, and a camera before it.</summary>
    static Transform SetUp(List<Exhibit> line, float pitch, float zoom)
    {
        var bounds = line.Aggregate(Bounds.Empty, (all, thing) => all.With(thing.Bounds));
        var (middle, radius) = (bounds.Center, bounds.Size.Length() / 2f);
        var stand = new SceneObject("Stand").Transform;
        foreach (var (mesh, material, place) in line.Append(Meadow(radius * 3f)))
        {
            var thing = new SceneObject(mesh.Name, stand);
            thing.Transform.LocalPosition = place - new Vector3(middle.X, 0, middle.Z);
            if (mesh.IsSkinned)
            {
                Mewkin.Skeleton.Build(thing.Transform);
                var skinned = thing.Add<SkinnedMeshRenderer>();
                (skinned.Mesh, skinned.SharedMaterial, skinned.Skeleton) = (mesh, material, thing.Transform);
                continue;
            }
            var stiff = thing.Add<MeshRenderer>();
            (stiff.Mesh, stiff.SharedMaterial) = (mesh, material);
        }
        var sun = new SceneObject("Sun");
        sun.Transform.Rotation = Light.UsualRotation;
        sun.Add<Light>();
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.FieldOfView = 26;
        camera.Transform.Rotation = Angles.FromEuler(pitch, 0, 0);
        camera.Transform.Position = new Vector3(0, middle.Y, 0) - camera.Transform.Forward * (radius * 4.3f / zoom);
        return stand;
    }

    static Exhibit Meadow(float size)
    {
        var mesh = new Mesh
        {
            Name = "meadow", Positions = [new(-size, 0, -size), new(-size, 0, size), new(size, 0, size), new(size, 0, -size)],
            Normals = [.. Enumerable.Repeat(Vector3.UnitY, 4)], Colors = [.. Enumerable.Repeat(Palette.Grass.Packed(), 4)], Triangles = [0, 1, 2, 0, 2, 3],
        };
        mesh.Changed();
        return new Exhibit(mesh, new Material("Toon"), Vector3.Zero);
    }

    static IEnumerable<Type> Models() => typeof(Gallery).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ClayModel)) && type is { IsAbstract: false, IsPublic: true });

    /// <summary>Everything side by side, from the left as seen from the front.</summary>
    static List<Exhibit> Line(string[] names)
    {
        var line = new List<Exhibit>();
        var x = 0f;
        foreach (var name in names)
        {
            var things = Find(name).ToArray();
            var bounds = things.Aggregate(Bounds.Empty, (all, thing) => all.With(thing.Bounds));
            line.AddRange(things.Select(thing => thing with { Place = thing.Place + new Vector3(x - bounds.Max.X, 0, 0) }));
            x -= bounds.Size.X * 1.15f;
        }
        return line;
    }

    static readonly Lazy<MewkinWardrobe> Wardrobe = new(() => new MewkinWardrobe());

    static IEnumerable<Exhibit> Find(string name)
    {
        if (MewkinFur.All.FirstOrDefault(fur => fur.Name == name) is { } fur)
            return Wardrobe.Value.Show(fur);
        var type = Models().FirstOrDefault(type => type.Name == name) ?? throw new ArgumentException($"no model is called '{name}'");
        var constructor = type.GetConstructors().OrderByDescending(c => c.GetParameters().Length).First();
        var defaults = constructor.GetParameters().Select(_ => Type.Missing).ToArray();
        var model = (ClayModel)constructor.Invoke(BindingFlags.OptionalParamBinding, null, defaults, null);
        var started = Stopwatch.GetTimestamp();
        var parts = Kiln.Fire(model);
        var sizes = string.Join(", ", parts.Select(part => $"{part.Name} {part.Mesh.Triangles.Length / 3}"));
        Console.WriteLine($"{name}: {sizes} triangles in {Stopwatch.GetElapsedTime(started).TotalMilliseconds:0} ms");
        return parts.Select(Exhibit.Of);
    }
}
