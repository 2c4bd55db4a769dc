using System.Numerics;
using System.Reflection;
using Authoring.Models;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Clay;

/// <summary>
/// Pictures of single models from several sides, for whoever shapes them:
/// `clay NAME... [--to FILE] [--size PIXELS] [--pitch DEGREES] [--yaw DEGREES,...]`, `clay` alone lists the names.
/// </summary>
public static class Gallery
{
    public static int Run(string[] words)
    {
        var names = words.TakeWhile(word => !word.StartsWith("--")).ToArray();
        if (names.Length == 0)
        {
            Console.WriteLine(string.Join('\n', Models().Select(type => type.Name).Append("Mewkins").Order()));
            return 0;
        }
        string Option(string name, string otherwise) => Array.IndexOf(words, name) is >= 0 and var at && at + 1 < words.Length ? words[at + 1] : otherwise;
        var yaws = Option("--yaw", "0,40,90,180").Split(',').Select(float.Parse).ToArray();
        var file = Option("--to", "clay.png");
        Save(file, Line(names), int.Parse(Option("--size", "600")), float.Parse(Option("--pitch", "12")), float.Parse(Option("--zoom", "1")), yaws);
        Console.WriteLine(Path.GetFullPath(file));
        return 0;
    }

    static IEnumerable<Type> Models() => typeof(Gallery).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(ClayModel)) && !type.IsAbstract);

    /// <summary>Everything side by side, from the left as seen from the front.</summary>
    static List<Exhibit> Line(string[] names)
    {
        var line = new List<Exhibit>();
        var x = 0f;
        foreach (var name in names)
        {
            var things = Find(name).ToArray();
            var bounds = things.Aggregate(Engine.Bounds.Empty, (all, thing) => all.With(thing.Mesh.Bounds.Transformed(thing.Place)));
            line.AddRange(things.Select(thing => thing with { Place = thing.Place * Matrix4x4.CreateTranslation(x - bounds.Max.X, 0, 0) }));
            x -= bounds.Size.X * 1.15f;
        }
        return line;
    }

    static IEnumerable<Exhibit> Find(string name)
    {
        if (name == "Mewkins" || MewkinFur.All.Any(fur => fur.Name == name))
        {
            var wardrobe = new MewkinWardrobe();
            var furs = MewkinFur.All.Where(fur => name == "Mewkins" || fur.Name == name).ToArray();
            return furs.SelectMany((fur, i) => wardrobe.Show(fur, new Vector3(((furs.Length - 1) / 2f - i) * 0.75f, 0, 0)));
        }
        var type = Models().FirstOrDefault(type => type.Name == name) ?? throw new ArgumentException($"no model is called '{name}'");
        var constructor = type.GetConstructors().OrderByDescending(c => c.GetParameters().Length).First();
        var defaults = constructor.GetParameters().Select(_ => Type.Missing).ToArray();
        return Show((ClayModel)constructor.Invoke(BindingFlags.OptionalParamBinding, null, defaults, null));
    }

    static IEnumerable<Exhibit> Show(ClayModel model)
    {
        foreach (var part in Kiln.Fire(model))
        {
            Console.WriteLine($"{model.GetType().Name} {part.Name}: {part.Mesh.Triangles.Length / 3} triangles");
            yield return new Exhibit(part.Mesh, Matrix4x4.CreateTranslation(part.Part.Pivot));
        }
    }

    static void Save(string file, IReadOnlyList<Exhibit> exhibits, int size, float pitch, float zoom, float[] yaws)
    {
        using var sheet = new SKBitmap(size * yaws.Length, size);
        using var canvas = new SKCanvas(sheet);
        var table = new Turntable(size, size);
        for (var i = 0; i < yaws.Length; i++)
        {
            using var picture = table.Draw(exhibits, yaws[i], pitch, zoom);
            canvas.DrawBitmap(picture, size * i, 0, SKSamplingOptions.Default);
        }
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
