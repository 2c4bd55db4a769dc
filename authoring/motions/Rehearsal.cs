using Authoring.Clay;
using Authoring.Models;
using Engine.Animation;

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
        var names = Studio.Names(words);
        if (names.Length == 0)
        {
            Console.WriteLine(string.Join('\n', all.Keys));
            return 0;
        }
        var moments = int.Parse(Studio.Option(words, "--moments", "8"));
        using var studio = new Studio(words, "200", moments, names.Length);
        studio.AddCamera(new Vector3(0, 0.6f, 0), 10, 2.9f);
        Studio.AddMeadow(6f);
        var actor = Call(studio.Number("--yaw", 25));
        for (var row = 0; row < names.Length; row++)
        {
            if (!all.TryGetValue(names[row], out var clip))
                throw new ArgumentException($"no motion is called '{names[row]}'");
            actor.Controller = new ControllerMaker(clip.Name).Layer("Stage").State("Clip", clip, speed: 0f);
            for (var i = 0; i < moments; i++)
            {
                actor.Play("Clip", 0, (float)i / (clip.Loops ? moments : moments - 1));
                studio.Shoot(i, row);
            }
        }
        studio.Save("motion.png");
        return 0;
    }

    static Animator Call(float yaw)
    {
        var wardrobe = new MewkinWardrobe();
        var cat = wardrobe.Build(wardrobe.Skin(MewkinFur.Tabby));
        cat.Transform.Euler = new Vector3(0, 180 + yaw, 0);
        cat.Add<FaceFollower>();
        return cat.Add<Animator>();
    }
}
