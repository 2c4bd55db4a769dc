/*
 * Registers the materials of eyes and mouths, the base Mewkin, the well-known inhabitants and the
 * holder that gathers what characters need at run time. Each entry is a path with a function that
 * builds the content, and these functions fetch other content by path through ContentBuild. Bodies
 * come from AddModel, whether for the base, for an Inhabitant or for Somebody, and clothes are put
 * on the transform that it returns.
 */
using Authoring.Behaviours;
using Authoring.Clay;
using Authoring.Models;
using Authoring.Models.Costumes;
using Authoring.Motions;
using Engine.Animation;
using Engine.Physics;
using Engine.Rendering;
using Mewkin2.Net;
using Mewkin2.Sequences;
using Vorneth.Sequences;

namespace Authoring.Characters;

/// <summary>
/// What the characters of the field are made of: the Mewkin that all begin as,
/// what they wear, and those whom everyone knows.
/// </summary>
sealed class CharaContent : IContent
{
    /// <summary>
    /// Registered in Declare and fetched again in MakeResources, so both have to use this one path.
    /// </summary>
    const string BaseMewkin = "chara/chr_mewkin";

    /// <summary>
    /// The id goes into both the content path and the material's name, so it has to be unique. The
    /// last two numbers are factors for width and height: eyes 2 and 9 share a colour and differ
    /// only in these.
    /// </summary>
    static readonly (int Id, string Glow, float Wide, float Tall)[] Eyes =
    [
        (MewkinContent.PlainFace, MewkinFace.Brown, 1, 1),
        (2, "#4F86C6", 1, 1),
        (3, "#5E9A58", 1, 1),
        (4, "#D98A2B", 1, 1),
        (5, "#8A63C2", 1, 1),
        (6, "#E0618C", 0.88f, 1.08f),
        (7, "#2FA39A", 1.12f, 0.86f),
        (8, "#C9821F", 0.8f, 0.8f),
        (9, "#4F86C6", 1.16f, 1.1f),
        (10, "#8A5148", 1.16f, 0.68f),
    ];

    static readonly (int Id, MewkinFace.Lips Lips)[] Mouths =
    [
        (MewkinContent.PlainFace, MewkinFace.Lips.Cat),
        (2, MewkinFace.Lips.Smile),
        (3, MewkinFace.Lips.Fang),
    ];

    public void Declare(ContentList list)
    {
        // The id is padded to three digits in the name, so eye 7 becomes mat_chr_mk_eye_007. Each
        // round has its own loop variables, so every function keeps the values of its own row.
        foreach (var (id, glow, wide, tall) in Eyes)
            list.Add(
                CharaManager.GetEyePath(id),
                () => Workshop.Printed($"mat_chr_mk_eye_{id:D3}", MewkinFace.Eyes(glow, wide, tall), clear: true));
        foreach (var (id, lips) in Mouths)
            list.Add(
                CharaManager.GetMouthPath(id),
                () => Workshop.Printed($"mat_chr_mk_mouth_{id:D3}", MewkinFace.Mouths(lips), clear: true));
        // The base has bare skin and no clothes, and no NPC component either, unlike the
        // inhabitants below.
        list.Add(BaseMewkin, () => MewkinContent.Tree("chr_mewkin", root => AddModel(root, MewkinContent.BareSkin())));
        Inhabitant(
            list, "chara/chr_20001", MewkinFur.Socks, new Apron("#7CCBC0", "#FFF6E0"), UniqueNPC.TouchEvent.OpenShop,
            static clerk => clerk.Add<ShopMewkinAIController>());
        Inhabitant(
            list, "chara/chr_20003", LotteryKeeper.Fur, LotteryKeeper.Clothes, UniqueNPC.TouchEvent.OpenLottery,
            static keeper => keeper.Add<LotteryMewkinAIController>());
        Inhabitant(list, "chara/chr_20009", MewkinFur.Tabby, new Carpenter(), UniqueNPC.TouchEvent.Default);
        // The same mayor is registered under two paths, and only the colour of the waistcoat
        // differs. A change to his fur, touch or AI has to be made in both entries.
        Inhabitant(
            list, "chara/chr_20018_0101", MewkinFur.Points, new Waistcoat("#5DB5AC"), UniqueNPC.TouchEvent.OpenRepairMission,
            static mayor => mayor.Add<MissionMewkinAIController>());
        Inhabitant(
            list, "chara/chr_20018_0102", MewkinFur.Points, new Waistcoat("#C8403F"), UniqueNPC.TouchEvent.OpenRepairMission,
            static mayor => mayor.Add<MissionMewkinAIController>());
        list.Add(CharaResourceHolder.AssetPath, MakeResources);
    }

    /// <summary>
    /// Registers somebody who reacts to touch. The optional action receives the root object, to add
    /// what only this one needs, such as an AI controller.
    /// </summary>
    internal static void Inhabitant(
        ContentList list, string path, MewkinFur fur, Costume costume, UniqueNPC.TouchEvent touch,
        Action<SceneObject>? with = null)
        => list.Add(path, () => MewkinContent.Tree(ContentList.NameOf(path), root =>
        {
            // Only the two shop events switch the user lock on: OpenShop with ItemShop,
            // OpenMewkinShop with CharaShop. Others, such as OpenLottery, also get ItemShop as the
            // tool, but with isUseUserLockTool false.
            var npc = root.Owner.Add<UniqueNPC>();
            (npc.touchEvent, npc.isUseUserLockTool, npc.userLockTool)
                =
                    (touch, touch is UniqueNPC.TouchEvent.OpenShop
                        or UniqueNPC.TouchEvent.OpenMewkinShop, touch == UniqueNPC.TouchEvent.OpenMewkinShop
                            ? GameFeature.CharaShop
                            : GameFeature.ItemShop);
            // This runs after the NPC component is added but before the body exists, so the action
            // can't look for joints or the model.
            with?.Invoke(root.Owner);
            MewkinWardrobe.Dress(AddModel(root, ContentBuild.Get<Material>(MewkinContent.SkinPath(fur))), costume);
        }));

    /// <summary>Somebody with a model of their own, who does nothing but to be there.</summary>
    internal static Template Somebody<T>(string path, MewkinFur fur, Costume? costume) where T : MewkinBase, new()
        => MewkinContent.Tree(ContentList.NameOf(path), root =>
        {
            // The component's type is the caller's choice. For a UniqueNPC no touch event or lock
            // is set here, which is what sets it apart from an Inhabitant.
            root.Owner.Add<T>();
            var model = AddModel(root, ContentBuild.Get<Material>(MewkinContent.SkinPath(fur)));
            // Without a costume the cat stays in its fur alone.
            if (costume is not null)
                MewkinWardrobe.Dress(model, costume);
        });

    /// <summary>
    /// The body below a character's root, with the box that fingers meet and others bump
    /// into: as high as the Mewkin, and as wide as its head.
    /// </summary>
    public static Transform AddModel(Transform root, Material skin)
    {
        // The director sits on the root, while the animator and the model control go on the child
        // object made next.
        root.Owner.Add<CharaDirector>();
        var model = new SceneObject("mdl_chr_mewkin", root);
        // The new object is empty until it is fitted out, so this has to come before the search
        // for the spine joint below.
        MewkinContent.Wardrobe.Value.FitOut(model.Transform, skin);
        model.Add<Animator>().Controller = ContentBuild.Get<AnimationController>(MewkinMotions.Controller);
        model.Add<CharaModelControl>().headFlattenShadow = new Material("FlattenShadow") { Name = "mat_chr_flatten_shadow" };
        // The box hangs on the spine joint and so goes along when an animation moves the body.
        var box = model.FindByName(CharaModelControl.SpineJointName)!.Add<BoxCollider>();
        box.IsTrigger = true;
        box.Size = new(0.6f, 0.92f, 0.5f);
        // The centre is meant from the ground, so the joint's place in the skeleton is taken off
        // to make it relative to the joint. At a height of 0.92 around 0.54 the box reaches from
        // 0.08 to 1.0, the top of a Mewkin.
        box.Center = new Vector3(0, 0.54f, 0) - Mewkin.Skeleton[CharaModelControl.SpineJointName].Position;
        return model.Transform;
    }

    /// <summary>
    /// Finds only names that Gestures declares; a new name has to be added to its list first.
    /// </summary>
    static Sequence Gesture(string name) => ContentBuild.Get<Sequence>(Gestures.PathOf(name));

    /// <summary>
    /// Seated versions are not fetched by path but made here from the motion's name, which also
    /// goes into the name of the sequence.
    /// </summary>
    static Sequence Seated(string motion) => Acts.Seated($"seq_mk_{motion}_seated", motion);

    /// <summary>Until it is its turn in a talk.</summary>
    static CharaResourceHolder.SequenceSet Waiting(string motion) => new() { LoopSequence = Acts.Of($"seq_talk_wait_{motion}", motion) };

    /// <summary>
    /// The id picks the idle sequence as well as the profile, so the two stay in step.
    /// </summary>
    static CharaProfileData.Data Temper(int id, string color)
        => new() { UniqueProfileId = id, BgColor = Color.Hex(color), IdleSequence = ContentBuild.Get<Sequence>(Reactions.TemperPath(id)) };

    /// <summary>
    /// Gathers everything in one object, mostly by fetching it by path, so those paths must be
    /// declared somewhere. In the profile data the ids come from the order of the colours and begin
    /// at 1: the first colour belongs to temper 1 and the sixth to temper 6. Putting a colour in
    /// between would shift the ones after it to other tempers.
    /// </summary>
    static CharaResourceHolder MakeResources() => new()
    {
        Name = "chara",
        MewkinBaseTemplate = ContentBuild.Get<Template>(BaseMewkin),
        DefaultSkinMaterial = MewkinContent.BareSkin(),
        DefaultEyeMaterial = MewkinContent.PlainEyes(),
        DefaultMouthMaterial = MewkinContent.PlainMouth(),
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
        SequenceRogerSitting = Seated("salute"),
        SittingAnimationClip = ContentBuild.Get<AnimationClip>(MewkinMotions.PathOf(RestMotions.Sit)),
        SequenceWaveHand = Gesture("wave"),
        SequencesWaveHand = [.. UIMewkinManekinListItem.HandUpSequencePath.Select(ContentBuild.Get<Sequence>)],
        SequencesEndWorkStand = [Gesture("joy"), Gesture("clap")],
        SequencesEndWorkSit = [Seated("clap")],
        StoreCustomerOverrideController = ContentBuild.Get<AnimationController>(MewkinMotions.LadenController),
        rootingActionSequences = [.. Cheers.Paths.Select(ContentBuild.Get<Sequence>)],
        SequenceTalkWaitSet = [Waiting("wave"), Waiting("joy"), Waiting("pause_shy"), Waiting("nod")],
        MewkinAppearExteriorSequences = [Gesture("appear")],
        MewkinPersonalPause =
        [
            .. PauseMotions.ByTemper.Select(static pause => ContentBuild.Get<AnimationClip>(MewkinMotions.PathOf(pause))),
        ],
        ProfileData = new CharaProfileData
        {
            Name = "chara_profile",
            datas = [.. ((string[])["#FFF1C9", "#FFD9C2", "#FFD6E0", "#D3EBF5", "#DDF0C8", "#E3DCF5"])
                .Select((color, i) => Temper(i + 1, color))],
        },
    };
}
