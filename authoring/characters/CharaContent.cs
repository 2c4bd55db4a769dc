using Authoring.Behaviours;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Costumes;
using Authoring.Motions;
using Engine;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Mewkin2;
using Mewkin2.Net;
using Mewkin2.Sequences;
using Vorneth.Sequences;

namespace Authoring.Characters;

/// <summary>What the characters of the field are made of: the Mewkin that all begin as, what they wear, and those whom everyone knows.</summary>
sealed class CharaContent : IContent
{
    const string BaseMewkin = "chara/chr_mewkin";

    /// <summary>Costumes for the head, the body, or both, by the numbers that the game's tables know.</summary>
    static readonly (int Head, int Body, Costume Costume)[] Clothes =
    [
        (0, 1201, new Overalls()), (1102, 1202, new SailorSuit()), (0, 1203, new Raincoat()),
        (0, 1204, new Overalls("#E9776B", "#7CCBC0")), (0, 1205, new Raincoat("#7CCBC0")), (1106, 1206, new SailorSuit("#E58CA0", "#FFC93C")),
        (1107, 1207, new Apron()), (1108, 1208, new Muffler()), (1109, 1209, new StrawHat()), (1110, 1210, new Waistcoat()), (1111, 1211, new AcornCap()),
        (1112, 1212, new Apron("#8FC7E8", "#FFE9B8")), (1113, 1213, new Muffler("#6FA9D8", "#FFE08A")), (1114, 1214, new StrawHat("#5DB5AC", "#FFB7C4")), (1115, 1215, new Carpenter()),
    ];

    /// <summary>What sits on the nose.</summary>
    static readonly (int Id, ClayModel Model)[] Accessories = [(1401, new Glasses()), (1402, new Glasses("#5C9FD6"))];

    /// <summary>The icons of all that can be worn.</summary>
    public static IEnumerable<string> PicturePaths
        => Clothes.SelectMany(static clothes => (int[])[clothes.Head, clothes.Body]).Where(static id => id > 0).Concat(Accessories.Select(static accessory => accessory.Id)).Select(CharaModel.GetIconPath);

    static readonly (int Id, string Glow)[] Eyes = [(2, "#4F86C6"), (3, "#5E9A58"), (4, "#D98A2B")];

    public void Declare(ContentList list)
    {
        foreach (var (head, body, costume) in Clothes)
        {
            if (head > 0)
            {
                MewkinContent.Head(list, head, costume);
                Picture(list, head, costume, CharaModelControl.HeadDecoName);
            }
            MewkinContent.Body(list, body, costume);
            Picture(list, body, costume, CharaModelControl.BodyDecoName);
        }
        foreach (var (id, glow) in Eyes)
            list.Add(CharaManager.GetEyePath(id), () => Workshop.Printed($"mat_chr_mk_eye_{id:D3}", MewkinFace.Eyes(glow), clear: true));
        foreach (var (id, model) in Accessories)
            Accessory(list, id, model);
        list.Add(BaseMewkin, () => MewkinContent.Tree("chr_mewkin", root => AddModel(root, MewkinContent.BareSkin())));
        Inhabitant(list, "chara/chr_20009", MewkinFur.Tabby, new Carpenter(), UniqueNPC.TouchEvent.Default);
        Inhabitant(list, "chara/chr_20018_0101", MewkinFur.Points, new Waistcoat("#5DB5AC"), UniqueNPC.TouchEvent.Default);
        list.Add(CharaResourceHolder.AssetPath, MakeResources);
    }

    static void Picture(ContentList list, int number, ClayModel clothes, string part)
    {
        var path = CharaModel.GetIconPath(number);
        list.Add(path, () => Icons.Make(ContentList.NameOf(path), canvas => ClothesPicture.Draw(canvas, clothes, part)));
    }

    static void Accessory(ContentList list, int number, ClayModel model)
    {
        Picture(list, number, model, "mesh_face");
        var path = CharaModel.GetTemplatePath(number);
        list.Add(path, () => MewkinContent.Tree(ContentList.NameOf(path), root =>
        {
            foreach (var (part, mesh) in Kiln.Fire(model))
                Workshop.Add(part.Name, mesh, Workshop.Plain(), root);
        }));
    }

    static void Inhabitant(ContentList list, string path, MewkinFur fur, Costume costume, UniqueNPC.TouchEvent touch)
        => list.Add(path, () => MewkinContent.Tree(ContentList.NameOf(path), root =>
        {
            root.Owner.Add<UniqueNPC>().touchEvent = touch;
            MewkinWardrobe.Dress(AddModel(root, ContentBuild.Get<Material>(MewkinContent.SkinPath(fur))), costume);
        }));

    /// <summary>The body below a character's root, with the box that others bump into.</summary>
    static Transform AddModel(Transform root, Material skin)
    {
        root.Owner.Add<CharaDirector>();
        var model = new SceneObject("mdl_chr_mewkin", root);
        MewkinContent.Wardrobe.Value.FitOut(model.Transform, skin);
        model.Add<Animator>().Controller = ContentBuild.Get<AnimationController>(MewkinMotions.Controller);
        model.Add<CharaModelControl>().headFlattenShadow = new Material("FlattenShadow") { Name = "mat_chr_flatten_shadow" };
        var box = model.FindByName(CharaModelControl.SpineJointName)!.Add<BoxCollider>();
        (box.IsTrigger, box.Size, box.Center) = (true, new(0.64f, 0.9f, 0.64f), new(0, 0.22f, 0));
        return model.Transform;
    }

    static Sequence Gesture(string name) => ContentBuild.Get<Sequence>(Gestures.PathOf(name));

    static CharaProfileData.Data Temper(int id, string color)
        => new() { UniqueProfileId = id, BgColor = Color.Hex(color), IdleSequence = ContentBuild.Get<Sequence>(Reactions.TemperPath(id)) };

    static CharaResourceHolder MakeResources() => new()
    {
        Name = "chara",
        MewkinBaseTemplate = ContentBuild.Get<Template>(BaseMewkin),
        DefaultSkinMaterial = MewkinContent.BareSkin(),
        DefaultEyeMaterial = MewkinContent.Wardrobe.Value.EyeMaterial,
        DefaultMouthMaterial = MewkinContent.Wardrobe.Value.MouthMaterial,
        DefaultHeadModel = ContentBuild.Get<Template>(CharaModel.GetTemplatePath(CharaModel.DefaultHeadId)),
        DefaultBodyModel = ContentBuild.Get<Template>(CharaModel.GetTemplatePath(CharaModel.DefaultBodyId)),
        mewkinFreeAI = ContentBuild.Get<CommonRootStateMachine>(FreeTime.Path),
        mewkinUniqueNPCFreeAI = ContentBuild.Get<CommonRootStateMachine>(FreeTime.NpcPath),
        mewkinJoinAI = ContentBuild.Get<CommonRootStateMachine>(Arrival.JoinPath),
        mewkinWelcomeAI = ContentBuild.Get<CommonRootStateMachine>(Arrival.WelcomePath),
        TapActionData = ContentBuild.Get<TapActionData>(Reactions.Path),
        randomActions = [.. Fancies.Paths.Select(ContentBuild.Get<RandomActionData>)],
        SequenceClapHands = Gesture("clap"),
        SequenceHappyJump = Gesture("hop"),
        SequenceRogerStanding = Gesture("salute"),
        SequenceRogerSitting = Gesture("salute"),
        SequenceWaveHand = Gesture("wave"),
        SequencesWaveHand = [Gesture("wave"), Gesture("joy")],
        MewkinAppearExteriorSequences = [Gesture("appear")],
        MewkinPersonalPause = [.. PauseMotions.ByTemper.Select(static pause => ContentBuild.Get<AnimationClip>(MewkinMotions.PathOf(pause)))],
        ProfileData = new CharaProfileData
        {
            Name = "chara_profile",
            datas = [.. ((string[])["#FFF1C9", "#FFD9C2", "#FFD6E0", "#D3EBF5", "#DDF0C8", "#E3DCF5"]).Select((color, i) => Temper(i + 1, color))],
        },
    };
}
