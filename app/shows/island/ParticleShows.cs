using System.Numerics;
using Engine.Particles;
using Engine.Rendering;
using Engine.UI;

namespace App.Shows;

/// <summary>The shared effects where they belong: on the grass, around a Mewkin, above a house, on the sea.</summary>
static class ParticleShows
{
    [Show("effect/tap")]
    static void Tap() => OnGrass("tap");

    [Show("effect/sparkle")]
    static void Sparkle() => OnGrass("sparkle");

    [Show("effect/coins")]
    static void Coins() => OnGrass("coins");

    [Show("effect/experience")]
    static void Experience() => WithMewkin("experience");

    [Show("effect/hearts")]
    static void Hearts() => WithMewkin("hearts");

    [Show("effect/sleep")]
    static void Sleep() => WithMewkin("sleep");

    [Show("effect/music")]
    static void Music() => WithMewkin("music");

    [Show("effect/levelup")]
    static void LevelUp() => WithMewkin("levelup");

    [Show("effect/confetti")]
    static void Confetti() => WithMewkin("confetti");

    [Show("effect/petals")]
    static void Petals() => WithMewkin("petals");

    [Show("effect/leaves")]
    static void Leaves() => WithMewkin("leaves");

    [Show("effect/building")]
    static void Building()
    {
        OnGrass("building");
        Step(back: 1.6f);
    }

    [Show("effect/smoke")]
    static void Smoke()
    {
        var smoke = OnGrass("smoke");
        var house = Assets.Load<Template>("model/bakery").Instantiate().Transform;
        house.Euler = new Vector3(0, 160, 0);
        smoke.Transform.Position = house.TransformPoint(new Vector3(-0.95f, 3.2f, -0.45f));
        Step(back: 2.4f);
    }

    [Show("effect/splash")]
    static void Splash()
    {
        OnGrass("splash");
        World.Current.FindByName("Ground")!.Transform.Position = new Vector3(0, 0, -18);
    }

    /// <summary>Behind and before the images of a window.</summary>
    [Show("effect/window")]
    static void InWindow()
    {
        LocalContent.Mount();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        Assets.Load<Template>("effect/ef_00000375").Instantiate(canvas.Transform);
        var panel = Page.Box<Image>("Panel", canvas.Transform, new Vector2(0.5f), Vector2.Zero, new Vector2(760, 520));
        Page.Dress(panel, Page.Skin("panel"));
        Page.Write("Text", panel.Transform, "しまレベル 12", 84, Page.Ink);
        Assets.Load<Template>("effect/ef_00000033").Instantiate(canvas.Transform);
    }

    /// <summary>A cry of joy, again and again.</summary>
    [Show("effect/text")]
    static void Cheer()
    {
        LocalContent.Mount();
        var canvas = SceneObject.Rect("Canvas").Add<Canvas>();
        Page.Box<Image>("Sky", canvas.Transform, new Vector2(0.5f), Vector2.Zero, new Vector2(4000)).Color = Color.Hex("#BFE8F5");
        var draft = SceneObject.DraftRect("Cheer");
        var (particles, cheer) = (draft.Add<ParticleSystem>(), draft.Add<Mewkin2.TextParticleSystem>());
        draft.Add<ParticleRenderer>();
        (particles.Loop, particles.Emitter) = (true, new Emitter
        {
            Rate = 2.5f, Shape = EmitterShape.Cone(28), Lifetime = 2.4f, Speed = (500, 800), Gravity = 420, Size = (0.7f, 1.2f),
            Angle = (-14, 14), Spin = (-20, 20),
            Colors = [Color.White, Color.Hex("#FFE27A"), Color.Hex("#FFC2D4")], SizeOverLife = Curve.Linear(0, 0.4f, 0.15f, 1),
            AlphaOverLife = Curve.Linear(0.7f, 1, 1, 0),
        });
        var word = SceneObject.Rect("Text", draft.Transform).Add<Label>();
        (word.Text, word.Style, word.Rect.SizeDelta) = ("やったニャ！", new Engine.Text.TextStyle
        {
            Size = 110,
            Weight = Engine.Text.FontWeight.ExtraBold,
            Outline = 8,
            OutlineColor = Page.Ink,
            Align = Engine.Text.TextAlign.Center,
            Place = Engine.Text.TextPlace.Middle,
        }, new Vector2(800, 200));
        (cheer.text, cheer.particle) = (word, particles);
        Template.From(draft).Instantiate(canvas.Transform);
    }

    static void Step(float back) => Camera.Main!.Transform.Position *= back;

    /// <summary>
    /// Every effect at eight moments side by side, a row each. <c>MEWKIN_EFFECTS</c> names or numbers the ones to show,
    /// <c>MEWKIN_SECONDS</c> the last moment.
    /// </summary>
    [Show("effect-strips")]
    static void Strips()
    {
        LocalContent.Mount();
        IslandShow.AddSun();
        var names = AppSettings.Get("EFFECTS", "tap coins experience hearts building confetti levelup").Split(' ');
        var seconds = float.Parse(AppSettings.Get("SECONDS", "1.4"));
        IslandShow.Place("Grass", Plane(Color.Hex("#A5D66B")), new Material("Toon"), default);
        var camera = IslandShow.AddCamera(new Vector3(0, 60, -104), Vector3.Zero);
        camera.Orthographic = true;
        camera.OrthographicSize = names.Length * 1.5f;
        camera.Far = 300;
        camera.Clear = ClearRule.Color;
        for (var row = 0; row < names.Length; row++)
            for (var column = 0; column < 8; column++)
            {
                var path = int.TryParse(names[row], out var id) ? Mewkin2.EffectManager.CreateAssetPath(id) : "effect/shared/" + names[row];
                var effect = Assets.Load<Template>(path).Instantiate();
                // Those for the screen are as large as its pixels.
                effect.Transform.LocalScale /= Math.Max(1, effect.Transform.Child(0).LocalScale.X);
                effect.Transform.Position = new Vector3((column - 3.5f) * 2.6f, 0, (names.Length / 2f - row) * 6 - 5);
                foreach (var system in effect.FindAll<ParticleSystem>())
                {
                    system.Stop();
                    system.Clear();
                    system.Simulate(seconds * (column + 0.5f) / 8, withChildren: false);
                }
            }
    }

    /// <summary>2,000 living particles that turn, shrink and drift, in ten systems.</summary>
    [Show("bench-particles")]
    static void Crowd()
    {
        OnGrass("confetti").Destroy();
        var emitter = new Emitter
        {
            Rate = 200, Most = 200, Shape = EmitterShape.Cone(30, 0.5f), Lifetime = 1, Speed = (1, 2), Gravity = 1, Drag = 0.4f,
            Breeze = new(0.4f),
            Size = 0.06f, Spin = 90, SizeOverLife = Curve.Linear(0, 1, 1, 0), AlphaOverLife = Curve.Linear(0, 1, 1, 0),
        };
        for (var i = 0; i < 10; i++)
        {
            var system = new SceneObject("Particles").Add<ParticleSystem>();
            system.Transform.Position = new Vector3(i % 5 - 2, 0, i / 5);
            (system.Emitter, system.Loop) = (emitter, true);
            system.Owner.Add<ParticleRenderer>();
            system.Play();
        }
    }

    static SceneObject OnGrass(string name)
    {
        LocalContent.Mount();
        IslandShow.AddSun();
        IslandShow.AddCamera(new Vector3(0, 3.4f, -6.4f), new Vector3(0, 0.95f, 0)).FieldOfView = 34;
        var ground = Assets.Load<Template>("terrain/mdl_ter_0101").Instantiate();
        (ground.Name, ground.Transform.Position) = ("Ground", new Vector3(3.1f, -1.15f, -1));
        var effect = Assets.Load<Template>("effect/shared/" + name).Instantiate();
        effect.Add<Again>();
        return effect;
    }

    static void WithMewkin(string name)
    {
        OnGrass(name);
        MewkinShow.Add(name.Length, new Vector3(0, 0, 0.2f), 180);
    }

    static Mesh Plane(Color color)
    {
        var builder = new Shapes.MeshBuilder();
        for (var z = 0; z <= 20; z++)
            for (var x = 0; x <= 20; x++)
                builder.Add(new Vector3(x - 10, 0, 10 - z) * 6, color);
        builder.Grid(21, 21);
        return builder.Build("Plane");
    }

    /// <summary>Plays it again a moment after it has ended.</summary>
    sealed class Again : Component
    {
        float rest;

        protected override void OnUpdate()
        {
            if (Owner.FindAll<ParticleSystem>().Exists(s => s.IsPlaying))
                rest = 0.6f;
            else if ((rest -= Clock.Delta) <= 0)
                foreach (var each in Owner.FindAll<ParticleSystem>())
                    each.Play();
        }
    }
}
