/*
 * Builds a random action in which a Mewkin takes up a pudding on a tray, strolls, perhaps
 * stumbles, and then eats it bite by bite. Declare registers the tray, its holdable group and the
 * action. Carry steers the Mewkin, Jelly animates the pudding, and the two meet only through
 * shared names: Carry sets Left and Tremble or plays Hop, and Jelly's controller answers.
 */
using Authoring.Clay;
using Authoring.Models.Costumes;
using Authoring.Motions;
using Authoring.Sounds;
using Engine.Animation;
using Mewkin2.Sequences.Playable;
using Mewkin2.VisualScripting.Chara;
using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;
using HoldObjectAction = Mewkin2.VisualScripting.RandomAction.HoldObjectAction;

namespace Authoring.Behaviours;

/// <summary>A pudding is to be carried somewhere. It never gets there, but that isn't the fault of the way.</summary>
sealed class PuddingErrand : IContent
{
    public const string Path = "bht/randomaction/ra_pudding";

    const CharaBase.JointType Right = CharaBase.JointType.RightGrip;

    /// <summary>What the pudding understands: how much of it is left, and how much it trembles.</summary>
    const string Left = "Left", Tremble = "Tremble", Wobble = "Wobble", Hop = "Hop";

    /// <summary>
    /// Sets the start value of Left, the size states and the bites together: 3 gives states for 3,
    /// 2, 1 and 0, and bites that leave 2, 1 and 0.
    /// </summary>
    const int Whole = 3;

    public void Declare(ContentList list)
    {
        var tray = new PuddingTray();
        list.Model(tray);
        list.Add(Roles.PathOf(tray), () => Roles.MakeGroup(tray, 0, static held => held.Add<Animator>().Controller = Jelly()));
        list.Add(Path, () => new RandomActionData
        {
            Name = "pudding",
            ActionName = "pudding",
            MainAI = Carry(),
            IsOuting = true,
            HoldObjectGroups = [ContentBuild.Get<Template>(Roles.PathOf(tray)).Root.Get<HoldObjectGroup>()!],
        });
    }

    /// <summary>
    /// Size has a layer of its own, so the pudding can shrink while it wobbles or hops. Tremble
    /// changes the speed of the wobble alone; a finished hop falls back into it.
    /// </summary>
    static ControllerMaker Jelly()
    {
        var hop = Clip.Make("pudding_hop", 0.6f);
        hop.Bone(PuddingTray.Pudding).Lift((0, 0), (0.2f, 0.16f), (0.42f, 0), (0.6f, 0));
        var jelly = new ControllerMaker("pudding").Int(Left, Whole).Float(Tremble, 0.6f).Layer("Base Layer")
            .State(Wobble, Trembling(7)).SpeedBy(Tremble).State(Hop, hop).After().Go(Wobble, 0.1f).Layer("Size");
        // Each state leads only to the one below, once Left drops under its own number: a value of
        // 2 passes at "3 left" but not at "2 left", so the pudding rests there. Sizes run 1, 0.8,
        // 0.6; the empty plate takes 0.001, not the 0.4 of the formula.
        for (var left = Whole; left >= 0; left--)
        {
            var size = Clip.Make($"pudding_{left}", 1);
            size.Bone(PuddingTray.Pudding).Scale((0, left == 0 ? 0.001f : 0.4f + 0.2f * left));
            jelly.State($"{left} left", size);
            if (left > 0)
                jelly.If(Left, Comparison.Below, left).Go($"{left - 1} left", 0.15f);
        }
        return jelly;
    }

    static AnimationClip Trembling(float degrees)
    {
        var clip = Clip.Make("pudding_wobble", 0.5f).Loop();
        clip.Bone(PuddingTray.Pudding).Swing(x: degrees * 0.6f, z: degrees, late: 0.25f);
        return clip;
    }

    static CharaActionStateMachine Carry()
    {
        var errand = new Machine<CharaActionStateMachine>("carry a pudding");
        var take = errand.Start(
            "Take it up",
            new HoldObjectAction { Name = "take it", Label = Roles.Thing, Key = Roles.Thing, Joint = Right },
            new ChangeController { Name = "carefully", Controller = ContentBuild.Get<AnimationController>(MewkinMotions.LadenController) },
            Say("プリン、おとどけニャ！", "そーっと…そーっと…"),
            Wait(1));
        var go = errand.State("Step by step", Shake(0.8f), Mumble("ぷるぷる…ぷるぷる…"), Stroll(0.5f, 3, 5));
        var slip = errand.State(
            "Whoops",
            new PlayHoldingObjectAnimation { Name = "it flies", Joint = Right, StateName = Hop },
            Shake(3),
            Sound(LifeSounds.Squeak),
            Say("おっとっと！"),
            Feel(EmotionID.Surprise),
            Play(Acts.Of("seq_pudding_slip", "stumble")));
        var phew = errand.State("Still there", CalmDown(), Shake(0.6f), Say("セーフニャ…"), Wait(1.2f));
        var stand = errand.State("What a scent", FaceCamera(), Say("…ひとくちだけニャ"), Wait(0.8f));
        var done = errand.State(
            "Where has it gone?",
            Feel(EmotionID.Ase2),
            Say("あれ？ おさらだけニャ", "プリン、どこ いったニャ？"),
            Play(Acts.Of("seq_pudding_innocent", "pause_shy")));
        // A tap and an eaten pudding both lead here, because the changed controller and the tray
        // have to be given back before the exit.
        var tidy = errand.State(
            "Tidy up",
            CalmDown(),
            new ResetController { Name = "paws free" },
            new RestoreAllHoldingObject { Name = "put the tray away" });
        take.To(go, When.Done);
        // The stumble has a chance of 65 and is listed first; the way without a chance catches the
        // other strolls, so keep it second.
        go.To(slip, When.Done, When.Chance(65)).To(stand, When.Done);
        slip.To(phew, When.Done);
        phew.To(stand, When.Done);
        var last = stand;
        for (var left = Whole - 1; left >= 0; left--)
        {
            var bite = errand.State(
                $"{left} left",
                new SetHoldingObjectAnimationInt { Name = "a bite", Joint = Right, ParamName = Left, Value = left },
                Play(Acts.Of("seq_pudding_bite", "nibble").On(
                    new HoldObjectAnimationTrack { JointType = Right },
                    new HoldObjectAnimationClip { Name = "it shivers", AnimationClip = Trembling(12) }, fade: 0.1f)));
            // Here last is the stop before this bite, so a tap there skips the remaining bites.
            // The bite that leaves 0 gets no tap exit and goes on to the surprise.
            last.To(tidy, IsTapped).To(bite, When.Done);
            last = bite;
        }
        last.To(done, When.Done);
        done.To(tidy, When.Done);
        tidy.To(errand.Exit("Delivered, in a way"), When.Done);
        return errand;
    }

    static UniversalActionParam Shake(float pace)
        => new SetHoldingObjectAnimationFloat { Name = "tremble", Joint = Right, ParamName = Tremble, Value = pace };
}
