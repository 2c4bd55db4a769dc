using Authoring.Areas;
using Authoring.Art;
using Authoring.Behaviours.Work;
using Authoring.Clay;
using Authoring.Models.Farm;
using Authoring.Models.Houses;
using Authoring.Models.Islands;
using Authoring.Sounds;
using Engine.Animation;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring;

/// <summary>The barn of friends: a pen, three animals that walk about in it, and a hive.</summary>
sealed class Barns : IContent, IWorkplace
{
    /// <summary>At rest they look at the player.</summary>
    static readonly (Vector3 Place, float Yaw)[] spots =
    [
        (new(-0.7f, 0.04f, 0.45f), 30),
        (new(0.7f, 0.04f, 0.35f), 330),
        (new(0, 0.04f, -0.5f), 10),
        (new(1.3f, 0.04f, -1.35f), 0),
    ];

    /// <summary>Around it there is room for whoever takes care of them.</summary>
    static readonly Vector2 Pasture = new(0.75f, 0.7f);

    /// <summary>The numbers after it are what the animals say.</summary>
    const uint Voice = 20110000, Bite = Voice + 9;

    public int Number => 1013;
    public int Places => new Ranching().Starts.Count;

    public void Declare(ContentList list)
    {
        var (pen, name) = (list.Model(new Pen()), $"fct_{Number}00");
        list.Add($"facility/{name}", () => MakeBarn(name, pen));
        list.Add(
            $"{PlacedHouse.Icons}{Number}00",
            () => Icons.Make($"icn_{name}", canvas => ModelPicture.Draw(canvas, ContentBuild.Get<Template>(pen))));
        list.Add(FacilityAIHolder.GetAssetPath(Number), static () => HouseScripts.Make(new Ranching()));
        SoundEffects.Declare(list, Voice + 1, static () => new Cue().Mew(0.1, [620, 540], [0.6, 0.3])
            .Mew(0.09, [600, 520], [0.6, 0.3], 0.16).Mew(0.26, [640, 900, 700], [0.5, 0.8, 0.4], 0.32), 0.26, 0.1, reach: 22);
        SoundEffects.Declare(
            list, Voice + 2, static () => new Cue().Mew(0.7, [430, 400, 440, 396, 436, 390], [0.1, 0.55, 0.6, 0.55, 0.6, 0.5]),
            0.28, 0.1, reach: 22);
        SoundEffects.Declare(
            list, Voice + 3, static () => new Cue().Mew(1.1, [150, 190, 196, 170, 140], [0, 0.7, 0.95, 0.95, 0.6]), 0.34, 0.15,
            reach: 26);
        SoundEffects.Declare(
            list, Bite, static () => new Cue().Puff(1500, 700, 0.05, 0, 0.5).Puff(900, 500, 0.07, 0.08, 0.4), 0.16, 0.05,
            reach: 14);
        foreach (var (number, kind, height) in ((int, string, float)[])[(1, "hen", 0.6f), (2, "sheep", 0.8f), (3, "cow", 0.9f)])
        {
            var (animal, model, voice) = ($"fct_animal_{number:D3}", list.Model(new FarmAnimal(kind)), Voice + (uint)number);
            list.Add(
                $"facility/{animal}_voice",
                () => new AnimalAudioActionIntervalPlay { audioData = ContentBuild.Get<AudioData>(SoundEffects.PathOf(voice)) });
            list.Add($"facility/{animal}_bite", () => new AnimalAudioActionSyncAnimator
            {
                audioData = ContentBuild.Get<AudioData>(SoundEffects.PathOf(Bite)), targetAnimationControllerName = animal,
                targetStateName = "Eat", targetDelay = 0.4f,
            });
            list.Add($"facility/{animal}", () => MakeAnimal(animal, model, height));
        }
        var (hive, jar, bee) = (list.Model(new Hive()), list.Model(new HoneyJar()), list.Model(new Bee()));
        list.Add("facility/fct_animal_004", () => MakeHive("fct_animal_004", hive, jar, bee));
    }

    Template MakeBarn(string name, string pen)
    {
        var root = SceneObject.Draft(name);
        var barn = root.Add<AnimalFarm>();
        var model = IslandContent.PlaceMoving(pen, root.Transform);
        PlacedThings.Finish(root, model);
        barn.curb = model.FindByName(Pen.Curb);
        barn.animalInitPositionRoot = new SceneObject("animals", root.Transform).Transform;
        for (var count = 1; count <= spots.Length; count++)
            LayOut(new SceneObject($"for{count}", barn.animalInitPositionRoot).Transform, count);
        HouseInsides.Furnish(Number, root, model, new Ranching());
        return Template.From(root);
    }

    static void LayOut(Transform layout, int count)
    {
        foreach (var (place, yaw) in spots.Take(count))
        {
            var spot = new SceneObject("spot", layout).Transform;
            (spot.LocalPosition, spot.LocalEuler) = (place, new Vector3(0, yaw, 0));
        }
    }

    static Template MakeAnimal(string name, string model, float height)
    {
        var root = SceneObject.Draft(name);
        var animal = root.Add<MoveAnimal>();
        var body = Workshop.Place(ContentBuild.Get<Template>(model), root.Transform);
        animal.animator = body.Add<Animator>();
        animal.animator.Controller = Life(name);
        (animal.height, animal.range, animal.headJoint) = (height, Pasture, body.FindByName("head")!.Transform);
        animal.audioActions =
        [
            .. ((string[])["voice", "bite"]).Select(sound => ContentBuild.Get<AnimalAudioActionBase>($"facility/{name}_{sound}")),
        ];
        animal.animalAddAnimClip = HopIn(name, body.Name);
        return Template.From(root);
    }

    static AnimationController Life(string name)
        => new ControllerMaker(name).Bool("IsMove").Bool("IsEat").Bool("IsSleep", true).Layer("Base Layer")
            .State("Sleep", Nod("sleep", 3f, 26, 30, 2)).Unless("IsSleep").Go("Stand", 0.4f)
            .State("Stand", Nod("stand", 2.4f, -3, 4, 0)).When("IsSleep").Go("Sleep", 0.6f).When("IsEat").Go("Eat", 0.4f)
            .When("IsMove").Go("Walk", 0.25f)
            .State("Eat", Nod("eat", 0.8f, 34, 48, 3)).Unless("IsEat").Go("Stand", 0.4f)
            .State("Walk", Nod("walk", 0.6f, -4, 5, 5)).Unless("IsMove").Go("Stand", 0.25f);

    /// <summary>Over the fence, and it lands on all fours.</summary>
    static AnimationClip HopIn(string name, string body)
    {
        var clip = Clip.Make($"{name}_add", 0.9f);
        clip.Bone(body).Lift((0, 1.7f), (0.34f, 0), (0.5f, 0.2f), (0.66f, 0), (0.9f, 0))
            .Stretch((0, 1.12f), (0.32f, 1.08f), (0.4f, 0.74f), (0.52f, 1.08f), (0.68f, 0.92f), (0.9f, 1));
        return clip;
    }

    /// <summary>The head goes up and down, and the body rocks along.</summary>
    static AnimationClip Nod(string name, float seconds, float up, float down, float rock)
    {
        var clip = Clip.Make(name, seconds);
        clip.Bone("head").Rotate((0, up, 0, 0), (seconds / 2, down, 0, 0), (seconds, up, 0, 0));
        clip.Bone("body").Rotate((0, 0, 0, -rock), (seconds / 2, 0, 0, rock), (seconds, 0, 0, -rock));
        return clip;
    }

    static Template MakeHive(string name, string hive, string jar, string bee)
    {
        var root = SceneObject.Draft(name);
        var home = root.Add<GrowAnimal>();
        Workshop.Place(ContentBuild.Get<Template>(hive), root.Transform);
        home.levels = [.. new[] { -0.24f, 0f, 0.24f }.Select(x =>
        {
            var filled = Workshop.Place(ContentBuild.Get<Template>(jar), root.Transform);
            filled.Transform.LocalPosition = new Vector3(x, 0.02f, 0.45f);
            return filled;
        })];
        var swarm = home.growEffect = new SceneObject("swarm", root.Transform);
        foreach (var (height, radius, yaw) in ((float, float, float)[])[(0.5f, 0.42f, 0), (0.72f, 0.34f, 180), (0.36f, 0.55f, 0)])
        {
            var way = new SceneObject("way", swarm.Transform);
            way.Transform.LocalPosition = new Vector3(0, height, 0);
            var one = Workshop.Place(ContentBuild.Get<Template>(bee), way.Transform);
            (one.Transform.LocalPosition, one.Transform.LocalEuler) = (new Vector3(radius, 0, 0), new Vector3(0, yaw, 0));
        }
        (home.height, home.headJoint) = (0.9f, new SceneObject("sleep", root.Transform).Transform);
        home.headJoint.LocalPosition = new Vector3(0, 0.7f, 0);
        return Template.From(root);
    }
}
