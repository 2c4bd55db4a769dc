using System.Globalization;
using Authoring.Models;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Clay;

/// <summary>
/// A window with a sun, a camera and a sheet that fills up with pictures, for whoever shapes things or makes them move.
/// The words are names, then options: `NAME... [--to FILE] [--size WIDTHxHEIGHT] ...`.
/// </summary>
sealed class Studio : IDisposable
{
    readonly string[] words;
    readonly Window window;
    readonly GameLoop loop;
    readonly SKBitmap sheet;
    readonly int width, height;

    public Studio(string[] words, string size, int columns, int rows)
    {
        this.words = words;
        var sides = Option(words, "--size", size).Split('x').Select(int.Parse).ToArray();
        (width, height) = (sides[0], sides[^1]);
        window = new Window("Studio", width, height);
        loop = new GameLoop(window);
        var sun = new SceneObject("Sun");
        sun.Transform.Rotation = Light.UsualRotation;
        sun.Add<Light>();
        sheet = new SKBitmap(new SKImageInfo(width * columns, height * rows, SKColorType.Rgba8888, SKAlphaType.Opaque));
    }

    public static string[] Names(string[] words) => [.. words.TakeWhile(word => !word.StartsWith("--"))];

    public static string Option(string[] words, string name, string otherwise)
        => Array.IndexOf(words, name) is >= 0 and var at && at + 1 < words.Length ? words[at + 1] : otherwise;

    public float Number(string name, float otherwise)
        => Option(words, name, "") is { Length: > 0 } text ? float.Parse(text, CultureInfo.InvariantCulture) : otherwise;

    public void AddCamera(Vector3 focus, float pitch, float distance)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.FieldOfView = 26;
        camera.Transform.Rotation = Angles.FromEuler(Number("--pitch", pitch), 0, 0);
        camera.Transform.Position = focus - camera.Transform.Forward * distance;
    }

    public static void AddMeadow(float size, Transform? parent = null)
    {
        var mesh = new Mesh
        {
            Name = "meadow", Positions = [new(-size, 0, -size), new(-size, 0, size), new(size, 0, size), new(size, 0, -size)],
            Normals = [.. Enumerable.Repeat(Vector3.UnitY, 4)], Colors = [.. Enumerable.Repeat(Palette.Grass.Packed(), 4)],
            Triangles = [0, 1, 2, 0, 2, 3],
        };
        mesh.Changed();
        var meadow = new SceneObject("Meadow", parent).Add<MeshRenderer>();
        (meadow.Mesh, meadow.SharedMaterial) = (mesh, Workshop.Plain());
    }

    /// <summary>Puts the present moment into a field of the sheet.</summary>
    public void Shoot(int column, int row = 0)
    {
        // A picture at rest gets its last touch over a few frames.
        for (var frame = 0; frame < 5; frame++)
            loop.Frame(1 / 30f);
        var picture = loop.Picture();
        var target = sheet.GetPixelSpan();
        for (var y = 0; y < picture.Height; y++)
            picture.Pixels.AsSpan(y * picture.Width * 4, picture.Width * 4)
                .CopyTo(target[((row * height + y) * sheet.RowBytes + column * width * 4)..]);
    }

    public void Save(string otherwise)
    {
        var file = Path.GetFullPath(Option(words, "--to", otherwise));
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
        Console.WriteLine(file);
    }

    public void Dispose()
    {
        sheet.Dispose();
        window.Dispose();
    }
}
