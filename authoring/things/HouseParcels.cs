using Authoring.Behaviours;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Sounds;
using Engine.Rendering;
using Mewkin2.Sequences.Timeline;
using static Authoring.Clay.Forms;
using Clip = Engine.Animation.Clip;
using SoundEffects = Authoring.Sounds.Effects;

namespace Authoring;

/// <summary>In these come houses that the player never had before.</summary>
sealed class HouseParcels : IContent
{
    const uint Rattle = 20300024;
    const string Picture = "picture";

    /// <summary>When the lid can't hold the house any longer.</summary>
    const float Opens = 1.5f, Length = 2.4f;

    static readonly (string Path, float Size)[] sizes =
    [
        (FacilityManager.FirstBuildDirectionPath_S, 2.3f),
        (FacilityManager.FirstBuildDirectionPath_M, 2.7f),
        (FacilityManager.FirstBuildDirectionPath_L, 3.2f),
    ];

    public void Declare(ContentList list)
    {
        var source = list.Model(new HouseParcel());
        foreach (var (path, size) in sizes)
            list.Add(path, () => Make(ContentList.NameOf(path), source, size));
        SoundEffects.Declare(list, Rattle, static () => new Cue().Notes(Struck.WoodBlock(), "c5 e5 c5 f5 c5 g5", 0.12, 0, 0.5)
            .Notes(Struck.Marimba(), "c4 - c4 - c4", 0.12, 0, 0.4).Glide(400, 900, 0.25, 0.95, 0.35), 0.34);
    }

    static Template Make(string name, string source, float size) => MewkinContent.Tree(name, root =>
    {
        var show = root.Owner.Add<FacilityBuildDirection>();
        var stage = WildThings.Stage(root, source);
        stage.Transform.LocalScale = new Vector3(size);
        var picture = new SceneObject(Picture, stage.Transform).Add<SpriteRenderer>();
        picture.Size = new Vector2(0.44f);
        picture.Transform.LocalPosition = HouseParcel.Label with { Z = 0.56f };
        picture.Transform.LocalEuler = new Vector3(0, 180, 0);
        show.iconRenderers = [picture];
        show.buildDirectionShowDuration = Opens;
        var open = Clip.Make($"{name}_open", Length);
        open.Bone(WildThings.Thing)
            .Roll((0, 0), (0.15f, 4), (0.3f, -5), (0.45f, 0), (0.65f, 0), (0.78f, -7), (0.92f, 8), (1.06f, -6), (1.2f, 0), (Length, 0))
            .Stretch((0, 1), (0.15f, 1.05f), (0.45f, 1), (1.06f, 1.08f), (Opens - 0.1f, 0.78f), (Opens + 0.08f, 1.12f), (Length, 1))
            .Scale((0, 1), (Opens, 1), (Opens + 0.3f, 0.02f), (Length, 0.02f));
        open.Bone(HouseParcel.Lid)
            .Lift((0, 0), (0.3f, 0), (0.45f, 0.2f), (1.1f, 0.2f), (1.22f, 0), (Opens - 0.08f, 0), (Opens + 0.3f, 1.3f), (Length, 1.3f));
        show.sequence = Act.OfScene($"seq_{name}", Length)
            .Let(WildThings.Thing, (0, open))
            .Tell(WildThings.Show, (0.02f, WildThings.Sound(Rattle)))

            // The house has a look at where it is, and blinks.
            .Draw(
                HouseParcel.Eyes, atFirst: false, (0.42f, new TimelineRenderingEnableKey()),
                (0.72f, new TimelineRenderingToggleKey()), (0.82f, new TimelineRenderingToggleKey()),
                (1.14f, new TimelineRenderingDisableKey()))
            .Draw(Picture, atFirst: true, (Opens, new TimelineRenderingDisableKey()));
        var eyes = stage.FindByName(HouseParcel.Eyes)!;
        foreach (var renderer in eyes.FindAll<Renderer>(inactive: true))
            renderer.Enabled = false;
        root.Owner.Add<PlaySEOnAwake>().audioData = Steps.Audio(LifeSounds.Sack);
        WildThings.Bind(root.Owner, [show.sequence], (WildThings.Thing, stage), (HouseParcel.Eyes, eyes), (Picture, picture.Owner));
    });
}

/// <summary>A whole house is in it, strange as that is.</summary>
public sealed record HouseParcel : ClayModel
{
    public const string Lid = "lid", Eyes = "eyes";

    /// <summary>What tells which house it is.</summary>
    public static readonly Vector3 Label = new(0, 0.33f, 0.53f);

    static readonly Color Board = Color.Hex("#E8C391");

    public override IEnumerable<Part> Parts() =>
    [
        new("box",
        [
            Block(0, 0.35f, 0, 1, 0.7f, 1, 0.05f).In(Board),
            Block(0, 0.35f, 0, 0.14f, 0.71f, 1.03f, 0.03f).In(Palette.Berry),
            Block(0, 0.35f, 0, 1.03f, 0.71f, 0.14f, 0.03f).In(Palette.Berry),
            Block(Label.X, Label.Y, Label.Z, 0.54f, 0.5f, 0.03f, 0.012f).In(Palette.Cream),
        ]) { Triangles = 620 },
        new(
            Eyes, Egg(0.15f, 0.77f, 0.42f, 0.085f, 0.085f, 0.06f).In(Color.White).Twice(),
            Egg(0.14f, 0.765f, 0.47f, 0.04f, 0.05f, 0.025f).In(Palette.Ink).Twice()) { Triangles = 300, Shade = 0 },
        new(Lid,
            Block(0, 0.74f, 0, 1.08f, 0.16f, 1.08f, 0.05f).In(Color.Lerp(Board, Color.White, 0.2f)),
            Block(0, 0.74f, 0, 0.15f, 0.19f, 1.11f, 0.03f).In(Palette.Berry),
            Block(0, 0.74f, 0, 1.11f, 0.19f, 0.15f, 0.03f).In(Palette.Berry),
            Ring(Vector3.Zero, 0.12f, 0.045f).Turned(90, 0, 0).Turned(0, 0, 28).Moved(0.14f, 0.92f, 0).Twice().In(Palette.Berry),
            Ball(0, 0.85f, 0, 0.085f).In(Palette.Berry)) { Pivot = new(0, 0.66f, 0), Triangles = 620 },
    ];
}
