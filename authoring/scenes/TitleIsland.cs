/*
 * Builds the title scene as one template that is registered as built in. Make puts actors, island,
 * light, camera and petals together; heights come from the plan of the first island and not from
 * the placed ground, so the actors can stand before the land is laid. Models pass through a
 * Takeaway, which swaps their meshes and materials for copies that belong to this scene. The clips
 * for the actors come from TitleMotions, while camera path, hearts and petals are made here.
 */
using Authoring.Art;
using Authoring.Clay;
using Authoring.Effects;
using Authoring.Models;
using Authoring.Models.Costumes;
using Authoring.Models.Decorations;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Authoring.Models.Plants;
using Engine.Animation;
using Engine.Particles;
using Engine.Rendering;

namespace Authoring.Scenes;

/// <summary>The island in the morning, as the title shows it: a village on its hill, and a Mewkin that looks up.</summary>
sealed class TitleIsland : IContent
{
    /// <summary>The camera, from the ground below it, and the Mewkins before it.</summary>
    static readonly Vector3 Eye = new(-1.5f, 0.78f, -14.2f);
    /// <summary>
    /// The second number is Z on the land, not a height; Island.First.Place adds the height of the
    /// ground.
    /// </summary>
    static readonly Vector2 Seat = new(-1.53f, -11.1f), Friend = new(-0.42f, -8.4f);

    /// <summary>Closer together than on the real island, so that a narrow picture holds the village on its hill.</summary>
    static readonly (ClayModel Model, float X, float Z, float Yaw)[] Village =
    [
        (new Bakery(), -4.3f, -5.6f, 158),
        (new FlowerShop(), 2.5f, -0.4f, 205),
        (new Windmill(), 1.8f, 11.4f, 190),
        (new Cafe(), -3.4f, 3.2f, 165),
        (new RoundTree(RoundTree.Blossom), 1.9f, -5.6f, 40),
        (new RoundTree(RoundTree.Blossom, 0.85f), -1.9f, 8.6f, 10),
        (new RoundTree(), -3.4f, 9.6f, 0),
        (new RoundTree(RoundTree.Autumn, 0.9f), 4.6f, 8.4f, 30),
        (new Fir(), -0.6f, 13.6f, 20),
        (new Fir("#6DB583"), 4.2f, 12.4f, 60),
        (new Poplar(), -1.9f, 13f, 0),
        (new Lamp(), 1.15f, -7.6f, 250),
        (new Mailbox(), -2.35f, -8.7f, 170),
        (new FlowerBed(), -1.6f, -6.3f, 90),
        (new Bush("#86C765", "#FFF6E0"), 1.2f, -9.6f, 50),
        (new Tulips(), -2.26f, -10.9f, 0),
        (new Tulips("#FFC93C"), -2.5f, -10.2f, 60),
        (new Tulips("#FF9BC0"), -2.1f, -9.9f, 20),
        (new Tulips("#FFF6E0"), -1.02f, -9.5f, 100),
        (new Sunflower(), -2.75f, -8.6f, 170),
        (new Grass(), -2.3f, -10.6f, 0),
        (new Grass("#A2D468"), -0.72f, -10.4f, 40),
        (new Grass(), -1.2f, -9.9f, 90),
        (new Grass("#A2D468"), -0.95f, -8.9f, 30),
    ];

    /// <summary>
    /// The factory turns the finished draft into a template, so everything in Make has to be
    /// attached below the scene object by then.
    /// </summary>
    public void Declare(ContentList list) => list.BuiltIn(TitleScene.ScenePath, static () => Template.From(Make()));

    /// <summary>
    /// The model root is never moved, so positions below it and below the scene count from the same
    /// origin. AddCamera relies on this.
    /// </summary>
    static SceneObject Make()
    {
        var scene = SceneObject.Draft("Title");
        var model = new SceneObject("mdl_ter_title", scene.Transform);
        // The houses may take longer to be made.
        AddActors(new SceneObject("anm_root", model.Transform));
        LayIsland(new SceneObject("island", model.Transform).Transform);
        AddMorning(scene.Transform);
        AddCamera(scene.Transform, model.Transform);
        AddPetals(new SceneObject("eff_visb", model.Transform));
        return scene;
    }

    static void LayIsland(Transform island)
    {
        // One Takeaway for land and village: a mesh, material or texture that several of them
        // share is copied once and stays shared. The land must contain a "seabed", since the
        // search below is used without a check for null.
        var models = new Takeaway();
        // Nobody looks into the water from there.
        models.Place(ContentBuild.Get<Template>(IslandContent.Terrain), island).FindByName("seabed")!.DestroyNow();
        foreach (var (thing, x, z, yaw) in Village)
        {
            // Place returns the point on the ground at x and z, so each thing stands on the slope
            // of the hill without a height in the table.
            var placed = models.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(thing)), island);
            (placed.Transform.LocalPosition, placed.Transform.LocalEuler) = (Island.First.Place(x, z), new Vector3(0, yaw, 0));
            Wind.Blow(placed);
        }
    }

    /// <summary>A low, warm sun from the left.</summary>
    static void AddMorning(Transform scene)
    {
        // The light travels to the right, down and away from the camera, which looks along Z: it
        // falls from behind the left shoulder, about 36 degrees above the horizon.
        var sun = new SceneObject("Sun", scene).Add<Light>();
        sun.Transform.Rotation = Angles.LookAlong(new Vector3(0.56f, -0.6f, 0.62f));
        (sun.Sun, sun.Shade) = (new Vector3(1.14f, 1.02f, 0.8f), new Vector3(0.56f, 0.5f, 0.76f));
        sun.Shadows.Distance = 14;
        // Unlike the volumes in Looks, this one is given no weight or priority and keeps the
        // defaults of EffectVolume.
        var look = new SceneObject("Look", scene).Add<EffectVolume>();
        look.Profile = new EffectProfile { Name = "look-morning", Warmth = 0.08f, Saturation = 1.04f };
    }

    static void AddCamera(Transform scene, Transform model)
    {
        // Eye.Y is a height above the ground, so the height of the land at that spot is added:
        // moving Eye over the hill keeps the camera 0.78 above it.
        var start = Eye with { Y = Eye.Y + Island.First.Place(Eye.X, Eye.Z).Y };
        var camera = new SceneObject("TitleCamera", scene).Add<Camera>();
        // Nothing is drawn behind the splash; the title opens its eye.
        camera.Enabled = false;
        camera.Transform.LocalPosition = start;
        camera.Transform.LocalEuler = new Vector3(-0.5f, 0, 0);
        (camera.FieldOfView, camera.Far, camera.Near) = (50, 260, 0.1f);
        // A second object at the same spot carries the flight. The clip moves only this one; the
        // camera is no child of it and has to be led along by other code.
        var place = new SceneObject("camera_pos", model);
        place.Transform.LocalPosition = start;
        var way = place.Add<ClipPlayer>();
        way.PlayOnEnable = false;
        // Leans back by 0.3 first, then climbs over the village. It ends 4.4 above and 7 beyond
        // the start, at Z -7.2, past both Mewkins' end of the street.
        way.Add(Clip.Make("In", 1.8f).On<Transform>().Set(t => t.LocalPosition,
            (0, start),
            (0.35f, start + new Vector3(0, 0.05f, -0.3f)),
            (1.1f, start + new Vector3(0.3f, 1.6f, 1.4f)),
            (1.8f, start + new Vector3(0.2f, 4.4f, 7))));
    }

    /// <summary>One looks up at the player; its friend comes down the path.</summary>
    static void AddActors(SceneObject root)
    {
        // The wardrobe is built from copied meshes, and the face holder takes eyes and mouth from
        // that wardrobe, so the faces that the clips swap in also belong to this scene.
        var models = new Takeaway();
        var wardrobe = new MewkinWardrobe(
            models.Take(ContentBuild.Get<Mesh>(MewkinContent.HeadMesh)),
            models.Take(ContentBuild.Get<Mesh>(MewkinContent.BodyMesh)));
        var faces = new CharaFaceMeshHolder(wardrobe.Eye, wardrobe.Mouth);
        // The player's Mewkin gets three clips on one player, the friend a single one.
        var player = Stand(root, MewkinFur.Tabby, new SailorSuit(), Seat, 190);
        player.Add(TitleMotions.LookUp(faces));
        player.Add(TitleMotions.Welcome(faces));
        player.Add(TitleMotions.Purr(faces));
        AddHearts(root);
        // The friend gets an object beside the actor's root, not below it, so the clips of one
        // don't reach the eyes and mouth of the other, which have the same names.
        Stand(new SceneObject("friend", root.Transform.Parent), MewkinFur.Socks, new Raincoat(), Friend, 196)
            .Add(TitleMotions.Greet(faces));

        // Returns the clip player of the root and not of the Mewkin, so clips search from the root
        // downward. Both Mewkins come from the one wardrobe, and only fur, costume and place
        // differ.
        ClipPlayer Stand(SceneObject root, MewkinFur fur, Costume costume, Vector2 place, float yaw)
        {
            var mewkin = wardrobe.Build(models.Take(ContentBuild.Get<Material>(MewkinContent.SkinPath(fur))), root.Transform);
            MewkinWardrobe.Dress(mewkin.Transform, costume);
            (mewkin.Transform.LocalPosition, mewkin.Transform.LocalEuler) = (Island.First.Place(place.X, place.Y), new Vector3(0, yaw, 0));
            return root.Add<ClipPlayer>();
        }
    }

    /// <summary>They rise when the player's hand is welcome.</summary>
    static void AddHearts(SceneObject actor)
    {
        var hearts = new SceneObject(TitleScene.PetEffect, actor.Transform);
        // Starts from Seat like the Mewkin itself, 0.82 above the ground there, so the hearts
        // follow when the seat is moved.
        hearts.Transform.LocalPosition = Island.First.Place(Seat.X, Seat.Y) + new Vector3(0, 0.82f, 0);
        // Waits to be started. New hearts come only within 0.6 seconds, though the last may float
        // for up to 1.5 more.
        var system = hearts.Add<ParticleSystem>();
        (system.PlayOnEnable, system.Duration) = (false, 0.6f);
        system.Emitter = new Emitter
        {
            Sprites = [Painter.Draw(128, 128, Signs.Heart)], Bursts = [new(3), new(1, 0.15f, 3, 0.14f)],
            Shape = EmitterShape.Cone(34, 0.2f), Breeze = new(0.5f, 0.8f),
            Lifetime = (1.1f, 1.5f), Speed = (0.5f, 0.9f), Drag = 0.6f, Size = (0.1f, 0.18f), Angle = (-18, 18),
            Spin = (-25, 25), SizeOverLife = Over.Pop,
        };
        hearts.Add<ParticleRenderer>();
    }

    /// <summary>Blossoms on their way down the street.</summary>
    static void AddPetals(SceneObject root)
    {
        // The title shows them as soon as they are above the ground.
        root.Transform.LocalPosition = new Vector3(-0.9f, 3.4f, -9f);
        // StartsFull lets the air be full of petals from the first moment instead of filling
        // slowly. At a rate of 5 and lives of 5 to 6.5 seconds, about 25 to 33 are in the air at
        // once.
        var system = root.Add<ParticleSystem>();
        (system.Loop, system.StartsFull, system.Duration) = (true, true, 4);
        system.Emitter = new Emitter
        {
            Sprites = [Painter.Draw(40, 40, static canvas => canvas.Fill(
                "M20 36 Q2 24 8 10 Q14 2 20 9 Q26 2 32 10 Q38 24 20 36 Z", Color.Hex("#FFC2D4")))], Facing = Facing.Tumbling,
            Rate = 5, Shape = EmitterShape.Box(4, 1.2f, 4), Lifetime = (5, 6.5f), Gravity = 0.5f, Drag = 1,
            Force = new(0.3f, 0, 0), Breeze = new(0.5f, 0.8f, 0.3f), Size = (0.09f, 0.15f), Angle = (0, 360), Spin = (50, 160),
        };
        root.Add<ParticleRenderer>();
    }
}
