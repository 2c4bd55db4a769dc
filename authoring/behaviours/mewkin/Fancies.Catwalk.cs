using Authoring.Motions;
using Authoring.Sounds;
using Engine.Animation;
using Mewkin2.VisualScripting.Blackboard;
using Mewkin2.VisualScripting.Chara;
using Mewkin2.VisualScripting.Common.Conditinal;
using Vorneth.VisualScripting.UniversalConditions;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

sealed partial class Fancies
{
    /// <summary>What a model's animator understands. Each pose is a bit of its own.</summary>
    const string Catwalk = "Catwalk", WhichPose = "Pose", Finale = "Finale";

    static readonly string[] poses = ["pause_proud", "pause_cool", "pause_shy", "pause_dreamy"];

    /// <summary>A model shows each of its poses once. A tap is a photograph, and it knows whether anybody took one.</summary>
    static CharaActionStateMachine PoseForPhotos()
    {
        const string shown = "Shown", photos = "Photos";
        var model = new Machine<CharaActionStateMachine>("pose for photos").Given(shown, photos);
        var enter = model.Start(
            "Enter", new ChangeController { Name = "a model's ways", Controller = MewkinMotions.MakeController(more: AddPoses) },
            new PlayAnimation { Name = "stand", StateName = Catwalk },
            FaceCamera(), Say("さつえいかいニャ。とって とって！"), Wait(1.5f));
        var think = model.State("Which one now?", CalmDown(), new RandomIntPercent
        {
            Name = "any",
            Target = WhichPose,
            Table = [.. poses.Select(static (_, i) => new RandomIntPercent.Pair { Num = 1 << i, Percent = 25 })],
        });
        var pose = model.State(
            "Like this", new SetAnimationInt { Name = "pose", ParamName = WhichPose }.Reads(static p => p.Value, WhichPose),
            new OperationCalcInt { Name = "that one is done", Target = shown, Operator = "+" }.Reads(static p => p.Value1, shown)
                .Reads(static p => p.Value2, WhichPose),
            Mumble("こうニャ？", "こっちの かおも…"),
            Wait(2.2f));
        var click = model.State(
            "Click", Add(photos, 1), Sound(LifeSounds.Shutter), Feel(EmotionID.Kira), Say("いいニャ〜！", "もう いちまい！"), Wait(0.9f));
        var next = model.State("Next");
        var twirl = model.State(
            "The finale",
            CalmDown(),
            new SetAnimationTrigger { Name = "twirl", ParamName = Finale },
            Wait(Acts.Motion("twirl").Length));
        var thanks = model.State("Thank you", Feel(EmotionID.Heart), Say("あとで みせてニャ♪"), Play(Acts.Of("seq_model_thanks", "bow")));
        var nobody = model.State(
            "Nobody took one",
            Feel(EmotionID.Ase2),
            Say("…だれも とってないニャ？"),
            Play(Acts.Of("seq_model_nobody", "pause_curious")));
        var tidy = model.State("Itself again", CalmDown(), new ResetController { Name = "as usual" });
        enter.To(think, When.Done);
        think.To(think, When.Done, new EqualBit { Name = "shown already" }.Reads(static p => p.Value1, shown)
            .Reads(static p => p.Value2, WhichPose)).To(pose, When.Done);

        // It has to be in the pose before anybody can take a picture of it.
        pose.To(click, When.After(0.4f), TappedOnce()).To(next, When.Done);
        click.To(next, When.Done);
        next.To(twirl, Is(shown, (1 << poses.Length) - 1)).To(think, When.Done);
        twirl.To(thanks, When.Done, new IntNotEqualConditionParam { Name = "photographed" }.Reads(static p => p.Value1, photos))
            .To(nobody, When.Done);
        thanks.To(tidy, When.Done);
        nobody.To(tidy, When.Done);
        tidy.To(model.Exit("Enough"), When.Done);
        return model;
    }

    static void AddPoses(ControllerMaker maker)
    {
        maker.Int(WhichPose).Trigger(Finale).State(Catwalk, EverydayMotions.Idle());
        for (var i = 0; i < poses.Length; i++)
            maker.If(WhichPose, Comparison.Equal, 1 << i).Go(poses[i], 0.15f);
        for (var i = 0; i < poses.Length; i++)
            maker.State(poses[i], Acts.Motion(poses[i])).When(Finale).Go(Finale, 0.15f)
                .If(WhichPose, Comparison.Different, 1 << i).Go(Catwalk, 0.1f);
        maker.State(Finale, Acts.Motion("twirl")).After().Go("Idle", 0.15f);
    }
}
