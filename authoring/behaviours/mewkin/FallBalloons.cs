using Authoring.Clay;
using Engine.Animation;
using Engine.Physics;
using static Authoring.Clay.Forms;

namespace Authoring.Behaviours;

/// <summary>The bunch of balloons that carries a newcomer down. Let go, they rise out of sight.</summary>
sealed class FallBalloons : IContent
{
    const string Path = "event/evn_0003_fall_balloon";

    static readonly (string Color, float Side, float Ahead, float Height)[] Bunch =
    [
        ("#FF7C8F", 0, -0.06f, 1.02f),
        ("#FFC93C", -0.3f, 0.06f, 0.78f),
        ("#6FC3DF", 0.3f, 0.08f, 0.72f),
    ];

    public static int Count => Bunch.Length;

    sealed record Balloon(string Color, Vector3 At) : ClayModel
    {
        public override IEnumerable<Part> Parts() =>
        [
            new("balloon", Egg(At, new(0.24f, 0.29f, 0.24f))
                .Join(Egg(At - new Vector3(0, 0.29f, 0), new(0.04f, 0.035f, 0.04f)), 0.03f).In(Engine.Color.Hex(Color)),
                Egg(At + new Vector3(-0.1f, 0.12f, 0.17f), new(0.045f, 0.06f, 0.03f)).In(Engine.Color.Hex("#FFFBF0"))) { Triangles = 1100 },
            new("string", Limb(new(0, -0.62f, -0.2f), At - new Vector3(0, 0.3f, 0), 0.009f).In(Engine.Color.Hex("#FFF6E0")))
            {
                Triangles = 120, Cell = 0.008f,
            },
        ];
    }

    public void Declare(ContentList list) => list.Add(Path, Make);

    static Template Make()
    {
        var root = SceneObject.Draft("evn_0003_fall_balloon");
        var touch = root.Add<BoxCollider>();
        (touch.IsTrigger, touch.Center, touch.Size) = (true, new(0, 0.75f, 0), new(1.3f, 1.5f, 0.9f));
        root.Add<TapEventReceiver>();
        for (var i = 0; i < Bunch.Length; i++)
            Add(root.Transform, i);
        return Template.From(root);
    }

    static void Add(Transform root, int number)
    {
        var (color, side, ahead, height) = Bunch[number];
        var balloon = new SceneObject($"balloon_{number}", root);
        // The string's end, and three more joints up to the balloon itself, where it bursts.
        var joint = balloon.Transform;
        for (var i = 1; i <= 4; i++)
        {
            joint = new SceneObject($"joint{i}", joint).Transform;
            if (i > 1)
                joint.LocalPosition = new Vector3(side, height, ahead) / 3f;
        }
        foreach (var (part, mesh) in Kiln.Fire(new Balloon(color, new Vector3(side, height, ahead))))
            Workshop.Add(part.Name, mesh, Workshop.Plain(), balloon.FindByName("joint1")!.Transform);
        balloon.Add<Animator>().Controller = new ControllerMaker($"ctl_balloon_{number}").Bool("IsEnd").Layer("Base Layer")
            .State("Sway", Sway(number)).When("IsEnd").Go("Rise", 0.1f)
            .State("Rise", Rise(number));
    }

    static AnimationClip Sway(int number)
    {
        var clip = Clip.Make($"balloon_sway_{number}", 2.6f + number * 0.3f).Loop();
        clip.Bone("joint1").Swing(x: 4, z: 7, late: number * 0.3f);
        return clip;
    }

    static AnimationClip Rise(int number)
    {
        var clip = Clip.Make($"balloon_rise_{number}", 1.9f);
        clip.Bone("joint1").Lift((0, 0), (0.5f, 0.5f + number * 0.2f), (1.8f, 6.5f), (1.9f, 6.5f)).Swing(z: 9, times: 2);
        return clip;
    }
}
