using System.Numerics;
using Authoring.Clay;
using Authoring.Models;
using Engine;
using Engine.Animation;
using Engine.Rendering;
using SkiaSharp;

namespace Authoring.Motions;

/// <summary>
/// Strips of pictures of clips over time, a row each, for whoever makes them move; needs a display, or Xvfb:
/// `motion NAME... [--to FILE] [--moments COUNT] [--size PIXELS] [--yaw DEGREES] [--pitch DEGREES]`. `motion` alone lists the names.
/// </summary>
public static class Rehearsal
{
    public static int Run(string[] words)
    {
        var all = MewkinMotions.All();
        var names = words.TakeWhile(word => !word.StartsWith("--")).ToArray();
        if (names.Length == 0)
        {
            Console.WriteLine(string.Join('\n', all.Keys));
            return 0;
        }
        string Option(string name, string otherwise) => Array.IndexOf(words, name) is >= 0 and var at && at + 1 < words.Length ? words[at + 1] : otherwise;
        var (size, moments) = (int.Parse(Option("--size", "200")), int.Parse(Option("--moments", "8")));
        using var window = new Window("Motion", size, size);
        var loop = new GameLoop(window);
        var actor = SetStage(float.Parse(Option("--yaw", "25")), float.Parse(Option("--pitch", "10")));
        using var sheet = new SKBitmap(new SKImageInfo(size * moments, size * names.Length, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var row = 0; row < names.Length; row++)
        {
            AnimationClip clip = all[names[row]];
            actor.Controller = new ControllerMaker(clip.Name).Layer("Stage").State("Clip", clip, speed: 0f);
            for (var i = 0; i < moments; i++)
            {
                actor.Play("Clip", 0, (float)i / (clip.Loops ? moments : moments - 1));
                loop.Frame(1 / 30f);
                loop.Frame(1 / 30f);
                Paste(loop.Picture(), sheet, size * i, size * row);
            }
        }
        var file = Path.GetFullPath(Option("--to", "motion.png"));
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        using var stream = File.Create(file);
        data.SaveTo(stream);
        Console.WriteLine(file);
        return 0;
    }

    static Animator SetStage(float yaw, float pitch)
    {
        var sun = new SceneObject("Sun");
        sun.Transform.Rotation = Light.UsualRotation;
        sun.Add<Light>();
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.FieldOfView = 26;
        camera.Transform.Rotation = Angles.FromEuler(pitch, 0, 0);
        camera.Transform.Position = new Vector3(0, 0.6f, 0) - camera.Transform.Forward * 2.9f;
        var wardrobe = new MewkinWardrobe();
        var cat = wardrobe.Build(wardrobe.Skin(MewkinFur.Tabby));
        cat.Transform.Euler = new Vector3(0, 180 + yaw, 0);
        cat.Add<FaceFollower>();
        var actor = cat.Add<Animator>();
        var ground = new SceneObject("Ground").Add<MeshRenderer>();
        (ground.Mesh, ground.SharedMaterial) = (Square(6f), new Material("Toon"));
        return actor;
    }

    static Mesh Square(float size)
    {
        var mesh = new Mesh
        {
            Name = "meadow", Positions = [new(-size, 0, -size), new(-size, 0, size), new(size, 0, size), new(size, 0, -size)],
            Normals = [.. Enumerable.Repeat(Vector3.UnitY, 4)], Colors = [.. Enumerable.Repeat(Palette.Grass.Packed(), 4)], Triangles = [0, 1, 2, 0, 2, 3],
        };
        mesh.Changed();
        return mesh;
    }

    static void Paste(Texture picture, SKBitmap sheet, int x, int y)
    {
        var target = sheet.GetPixelSpan();
        for (var row = 0; row < picture.Height; row++)
            picture.Pixels.AsSpan(row * picture.Width * 4, picture.Width * 4).CopyTo(target[((y + row) * sheet.RowBytes + x * 4)..]);
    }
}
