/*
 * Lays a dry brook bed from a spring to the sea, puts a boulder on the spring, and sets up the
 * scene in which a worker splits it. Declare hands models, sounds and the site template from
 * MakeSite to the content list. Open dresses an island: it lays the bed, prepares water and murmur
 * switched off, and passes the murmur and a wet soil to AddRock, which wires the removal. Spring
 * and Bed are the shared coordinates: Line rounds Bed for Ribbon and Covers, while Banks blocks
 * walking along its straight stretches.
 */
using Authoring.Behaviours;
using Authoring.Behaviours.Building;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Building;
using Authoring.Models.Islands;
using Authoring.Models.Wild;
using Authoring.Sounds;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Engine.Sound;
using Mewkin2.Sequences.Timeline;
using Vorneth.Sequences;
using Clip = Engine.Animation.Clip;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring.Areas;

/// <summary>In the south-west a brook once ran down to the sea. A great rock lies on its spring.</summary>
sealed class BrookPlace : IContent
{
    const int Rock = 130101;
    const uint Murmur = 20300013, Crash = 20300014;

    static readonly Vector2 Spring = new(-12f, -8.6f);

    /// <summary>From the spring into the sea.</summary>
    static readonly Vector2[] Bed =
    [
        new(-12f, -8.5f), new(-12.7f, -9.8f), new(-12.2f, -11f), new(-13f, -12.2f), new(-13.6f, -13.2f), new(-14.4f, -14.3f),
        new(-15.4f, -15.7f),
    ];

    /// <summary>
    /// Half the water's width. The soil reaches 0.42 further on either side, and Banks blocks 2 ×
    /// 0.52 + 0.2 = 1.24, so a change here moves soil and walking limits too.
    /// </summary>
    const float HalfWidth = 0.52f;

    public void Declare(ContentList list)
    {
        // GreatRock, Headwater and WorkBoard are fetched by package path in AddRock, Open and
        // MakeSite, so they have to be listed here.
        list.Model(new GreatRock());
        list.Model(new Headwater());
        list.Model(new WorkBoard());
        list.Model(new Crate());
        list.Add($"facility/fct_{Rock:D6}", MakeSite);
        list.Add(
            FacilityAIHolder.GetAssetPath(Rock),
            static () => new FacilityAIHolder { WorkerAIBySlots = [new() { DefaultAI = Builders.OfRepairs() }] });
        SoundEffects.Declare(list, Murmur, MakeMurmur, 0.28, reach: 16);
        SoundEffects.Declare(
            list, Crash,
            static () => new Cue().Puff(180, 90, 0.5, 0, 0.8).Puff(700, 240, 0.35, 0.05, 0.5).Puff(2400, 900, 0.6, 0.25, 0.2),
            0.5);
    }

    /// <summary>
    /// Layers about sixty puffs, 0.12 apart, with 26 glides strewn over seven seconds. The seed is
    /// fixed, so the same sound comes out each time. The glides draw from the same Random after the
    /// puffs, so changing the first loop alters them as well.
    /// </summary>
    static Cue MakeMurmur()
    {
        var (cue, chance) = (new Cue(), new Random(13));
        for (var at = 0.0; at < 7.2; at += 0.12)
            cue.Puff(900 + chance.Next(900), 1300 + chance.Next(1100), 0.34, at, 0.12 + 0.1 * chance.NextDouble());
        for (var i = 0; i < 26; i++)
            cue.Glide(420 + chance.Next(300), 700 + chance.Next(500), 0.05, chance.NextDouble() * 7, 0.1);
        return cue.Until(6.6);
    }

    /// <summary>Where the player pays for it. What is seen there is the scenery's.</summary>
    static Template MakeSite()
    {
        var root = SceneObject.Draft($"fct_{Rock:D6}");
        root.Transform.LocalPosition = Island.First.Place(Spring.X, Spring.Y);
        var site = root.Add<Wasteland>();
        var touch = root.Add<BoxCollider>();
        (touch.Center, touch.Size) = (new Vector3(0.1f, 0.75f, 0), new Vector3(2.3f, 1.5f, 1.9f));
        site.carryObject = Sites.AddCrate(root, new Vector3(-1.95f, 0, -0.75f));
        Sites.AddPlace<FacilityPlayable>(root, new Vector3(-1.75f, 0, 0.05f)).ActionTransforms[0]!.LocalEuler = new Vector3(0, 180, 0);
        site.boardObject = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new WorkBoard())), root.Transform);
        site.boardObject.Transform.LocalPosition = new Vector3(0.9f, 0, -1.25f);
        site.boardObject.Transform.LocalEuler = new Vector3(0, 164, 0);
        // Has to spell the names given in Open and AddRock: "WastelandRoot" below the island's
        // root, then "large_rock", which carries the WastelandRemovalDirection.
        site.removalDirectionPath = "WastelandRoot/large_rock";
        site.isAlwaysChangeColor = true;
        site.delayNextUpdateBuildingMewkin = 0.5f;
        // The rock is larger than a building site.
        site.cameraOffset = new Vector3(1.2f, 0, 4.5f);
        site.effectRoot = new SceneObject("effect", root.Transform).Transform;
        site.effectRoot.LocalPosition = new Vector3(0, 1.2f, 0);
        return Template.From(root);
    }

    /// <returns>What nobody walks through.</returns>
    public static IEnumerable<WalkGraph.Obstacle> Open(Transform root, Island plan)
    {
        // The terrain is looked up by name, so it must already stand below root when Open is
        // called.
        var ground = root.Owner.FindPath($"Terrain/{ContentList.NameOf(IslandContent.Terrain)}")!.Transform;
        // The dry soil is laid at once; the wet one is merely handed on to LargeRock as its
        // changeFieldMaterials.
        var (dry, wet) = (Soil("mat_ter_0101_soil02", "#E6CDA0"), Soil("mat_ter_0101_soil02_wet", "#B99E79"));
        // With ends at 0.2 the soil fades out just inland, whereas the water's -2 carries it into
        // the sea. The water lies 0.075 − 0.035 = 0.04 higher, which keeps the two surfaces apart.
        Workshop.Add("brook_bed", Ribbon(plan, HalfWidth + 0.42f, 0.035f, ends: 0.2f), dry, ground, far: false).CastsShadow = false;
        var river = new SceneObject("river_set", new SceneObject("ef_ter_0101_rever_set", ground.Parent!).Transform).Transform;
        // The sea washes over its mouth.
        Workshop.Add(
            "water", Ribbon(plan, HalfWidth, 0.075f, ends: -2f),
            new Material("Sea") { Name = "Brook", Queue = RenderQueue.Water - 1 }, river, far: false).CastsShadow = false;
        Living.Spray(river, plan.Place(Spring.X, Spring.Y) + new Vector3(0, 0.1f, -0.2f), 0.3f, LifeSounds.Fountain);
        var stones = Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new Headwater())), river).Transform;
        (stones.LocalPosition, stones.LocalEuler) = (plan.Place(Spring.X, Spring.Y - 0.05f), new Vector3(0, 12, 0));
        // Has to come after water, spray and stones were put under river, since a later child
        // would stay visible. The murmur hangs from river's parent, out of this loop's reach, and
        // is switched off separately.
        foreach (var water in river.Children)
            water.Owner.SetActive(false);
        var sound = Surroundings.Put(river.Parent!, Murmur, Bed[3].X, Bed[3].Y);
        sound.SetActive(false);
        AddRock(new SceneObject("WastelandRoot", root).Transform, plan, wet, sound);
        return Banks(plan);
    }

    /// <summary>Lies over the ground like a stain, beneath all water.</summary>
    static Material Soil(string name, string color)
    {
        var soil = new Material("Toon") { Name = name, State = DrawState.Transparent, Queue = RenderQueue.Water - 10 };
        soil.Set(Shader.Id("_Color"), Color.Hex(color));
        return soil;
    }

    /// <summary>
    /// LargeRock receives the wet soil and the murmur, WastelandRemovalDirection the worker and the
    /// sequence. The sequence knows its actors by name, so a name such as "place" or "gush" must be
    /// the same there and in the closing Bind.
    /// </summary>
    static void AddRock(Transform wild, Island plan, Material wet, SceneObject sound)
    {
        // The rock breaks at 2.6, and worker, sound, spring and both halves are timed from that.
        // The latest offset is breaks + 0.8 = 3.4, which must stay below length to keep the keys
        // in order.
        const float length = 4f, breaks = 2.6f;
        var rock = new SceneObject("large_rock", wild);
        rock.Transform.LocalPosition = plan.Place(Spring.X, Spring.Y);
        var scenery = rock.Add<LargeRock>();
        scenery.removalWastelandId = Rock;
        scenery.changeFieldMaterials = [wet];
        scenery.riverSoundObject = sound;
        scenery.riverSoundPlayers = [sound.Get<AmbiencePlayer>()!];
        var stage = new SceneObject("stage", rock.Transform);
        Workshop.Place(ContentBuild.Get<Template>(ModelPackages.PathOf(new GreatRock())), stage.Transform).Name = WildThings.Thing;
        stage.Add<Animator>();
        scenery.modelRoot = stage.Transform;

        var show = rock.Add<WastelandRemovalDirection>();
        (show.modelRoot, show.rotationDuration) = (stage.Transform, 0.4f);
        show.mewkin = WildThings.AddWorker(rock.Transform, new Vector3(-1.8f, 0, -0.2f), 84);
        // Hidden until the "place" switch at time 0, which is why the search for its Animator
        // below includes inactive objects.
        show.mewkin.Owner.SetActive(false);
        // Two small jolts come first, mirrored by way. After the break the right half tips to
        // -46°, settles at -40° and drifts 0.9 aside; the left one, with falls at 0.2, tips to
        // 9.2°, settles at 8° and shifts 0.18. Both end 1.7 lower.
        var split = Clip.Make("rock_splits", length);
        // Beside the left half stands the worker: it sinks more than it falls.
        foreach (var (part, way, falls) in ((string, float, float)[])[(GreatRock.Left, -1, 0.2f), (GreatRock.Right, 1, 1)])
            split.Bone(part)
                .Roll(
                    (0, 0), (0.55f, 0), (0.6f, -1.5f * way), (0.7f, 0), (1.45f, 0), (1.5f, -2f * way), (1.6f, 0),
                    (breaks - 0.1f, 0), (breaks + 0.5f, -46 * way * falls), (breaks + 0.8f, -40 * way * falls),
                    (length, -40 * way * falls))
                .Move(
                    (0, 0, 0, 0),
                    (breaks - 0.1f, 0, 0, 0),
                    (breaks + 0.4f, 0.75f * way * falls, 0.5f * falls - 0.4f, 0),
                    (length, 0.9f * way * falls, -1.7f, 0));
        var worker = show.mewkin.Owner.Find<Animator>(inactive: true)!.Owner;
        // Complete is called at 2.8, shortly after the crash and 1.2 before the end, so what it
        // sets off overlaps the falling halves and the worker's joy.
        show.sequence = Act.OfScene("seq_large_rock", length)
            .Let(WildThings.Thing, (0, split))
            .Let(WildThings.Worker, (0, Acts.Motion("hammer")), (breaks, Acts.Motion("surprise")), (breaks + 0.7f, Acts.Motion("joy")))
            .Switch("place", (0, new TimelineActiveKey { Name = "comes" }))
            .Emit("chips", 0.5f, breaks - 0.2f)
            .By(
                new UniversalTimelineActionTrack { SceneObjectBinding = new Binding("", WildThings.Show) }, breaks,
                new Mewkin2.VisualScripting.Playable.Object.PlayEffect { Name = "the spring", gameObjectBinding = new Binding("", "gush") })
            .Tell(WildThings.Show, (breaks, WildThings.Sound(Crash, "crash")), (breaks + 0.2f, WildThings.Call("Complete")));
        var gush = Living.Bits(rock.Transform, new(0, 0.9f, 0), "drop", [Color.White], 36, 0.34f);
        gush.Add<ParticleEffect>();
        WildThings.Bind(
            rock, [show.sequence], (WildThings.Thing, stage), (WildThings.Worker, worker), ("place", show.mewkin.Owner),
            ("gush", gush),
            ("chips", Living.Bits(rock.Transform, new(-1.1f, 0.6f, -0.2f), "dot", [Palette.Stone, Color.White], 14, 0.16f, goesOn: true)));
    }

    /// <summary>
    /// Direction of the brook at a point, taken between its two neighbours so that the ribbon turns
    /// gradually in a bend. At either end the index is clamped and the point itself stands in for
    /// the missing neighbour.
    /// </summary>
    static Vector2 Way(int i) => Vector2.Normalize(Line[Math.Min(i + 1, Line.Length - 1)] - Line[Math.Max(i - 1, 0)]);

    /// <summary>The bed, with its bends rounded off.</summary>
    static readonly Vector2[] Line =
    [
        .. Enumerable.Range(0, Bed.Length - 1).SelectMany(static i => Enumerable.Range(0, 8).Select(step => Curve(i, step / 8f))),
        Bed[^1],
    ];

    /// <summary>
    /// Takes i from 0 to 5, as Bed[i + 1] is not clamped; Line therefore appends the last point
    /// itself and has 6 × 8 + 1 = 49 points. Static fields are initialised in textual order, so Bed
    /// must stay declared above Line.
    /// </summary>
    static Vector2 Curve(int i, float t)
        => Soft.Bend(Bed[Math.Max(i - 1, 0)], Bed[i], Bed[i + 1], Bed[Math.Min(i + 2, Bed.Length - 1)], t);

    /// <summary>
    /// Lies on the ground along the bed. It fades towards its banks and both ends: by its colours as soil does, and by the first
    /// texture coordinate, which tells water the distance from the bank.
    /// </summary>
    /// <param name="ends">So far inland; below 0, out in the sea.</param>
    static Mesh Ribbon(Island plan, float half, float above, float ends)
    {
        // Nine points across, closer together near the banks, where the fading happens.
        float[] across = [-1f, -0.8f, -0.6f, -0.3f, 0f, 0.3f, 0.6f, 0.8f, 1f];
        var positions = new List<Vector3>();
        var uvs = new List<Vector2>();
        var colors = new List<uint>();
        var triangles = new List<int>();
        for (var i = 0; i < Line.Length; i++)
        {
            var side = new Vector2(Way(i).Y, -Way(i).X);
            foreach (var share in across)
            {
                // No two steps along it are of one width.
                var p = Line[i] + side * (share * half * (1f + 0.08f * MathF.Sin(i * 1.1f + share)));
                // bank is 0 at the edge and 1 in the middle. end multiplies a ramp over the first
                // rows at the spring by one over 0.7 of inland distance, so it drops at both ends.
                var (bank, end) = (1f - MathF.Abs(share), Soft.Step(-1f, 2f, i) * Soft.Step(ends, ends + 0.7f, plan.Inland(p)));
                // Follows the ground, but not below 0, or -0.2 for water running out to sea, so
                // that the ribbon does not dive with the seabed. The map's Y becomes the world's
                // Z.
                positions.Add(new Vector3(p.X, MathF.Max(plan.Height(p), ends < 0f ? -0.2f : 0f) + above, p.Y));
                // With end at 1 this runs from 0.05 at the bank to 1.75 in the middle. With end at
                // 0 the middle falls to -1.15, below the bank's value, so the water gives out
                // there too.
                uvs.Add(new Vector2(0.05f + 1.7f * (1f - share * share) - 2.9f * (1f - end), i * 0.7f));
                colors.Add(Color.White.WithAlpha(Soft.Step(0f, 0.6f, bank) * end).Packed());
            }
            // The first row has none before it, so quads begin at i = 1. Its first one is 0, 9, 1
            // and 1, 9, 10; another order of corners would turn the faces over.
            for (var k = 0; i > 0 && k < across.Length - 1; k++)
            {
                var (at, before) = (i * across.Length + k, (i - 1) * across.Length + k);
                triangles.AddRange([before, at, before + 1, before + 1, at, at + 1]);
            }
        }
        var mesh = new Mesh
        {
            Name = $"brook_{above}",
            Positions = [.. positions],
            Uvs = [.. uvs],
            Colors = [.. colors],
            Normals = [.. positions.Select(static _ => Vector3.UnitY)],
            Triangles = Mesh.Pack(triangles),
        };
        mesh.Changed();
        return mesh;
    }

    /// <summary>
    /// Runs when the result of Open is enumerated, not when Open returns. The first box covers the
    /// spring; one box for each stretch of Bed follows.
    /// </summary>
    static IEnumerable<WalkGraph.Obstacle> Banks(Island plan)
    {
        yield return new WalkGraph.Obstacle(plan.Place(Spring.X, Spring.Y), 0, Bounds.Around(Vector3.Zero, new Vector3(2.6f, 2, 2)));
        for (var i = 1; i < Bed.Length; i++)
        {
            // The angle is measured from the Z axis, and the stretch's length is the box's Z size.
            // The first stretch, (-0.7, -1.3), gives about -152° and 1.48.
            var (middle, way) = ((Bed[i] + Bed[i - 1]) / 2f, Bed[i] - Bed[i - 1]);
            yield return new WalkGraph.Obstacle(
                plan.Place(middle.X, middle.Y), MathF.Atan2(way.X, way.Y) * 180f / MathF.PI,
                Bounds.Around(Vector3.Zero, new Vector3(2f * HalfWidth + 0.2f, 2, way.Length())));
        }
    }

    /// <summary>Nothing grows in the bed, nor where one works at the rock.</summary>
    public static bool Covers(Vector2 p)
        => Array.Exists(Line, point => Vector2.Distance(point, p) < 1.15f) || Vector2.Distance(p, Spring) < 2.4f;
}
