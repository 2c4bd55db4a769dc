/*
 * Registers the Mewkins' animation content and wires up their controller. Declare hands the
 * content list two controllers and a clip for each entry of Singles. MakeController builds a base
 * layer of named states, lets the caller add to it, lays a blink layer on top and passes the clips
 * through Fitting, which throws when one moves a joint that the skeleton lacks. Stand gives
 * resting states their common exits. States and parameters are addressed by name, so renaming one
 * breaks its users without a compile error.
 */
using Authoring.Models;
using Engine.Animation;

namespace Authoring.Motions;

/// <summary>How Mewkins move: the controller of every one of them, and the clips that code puts into it.</summary>
public sealed class MewkinMotions : IContent
{
    public const string Controller = "animation/ctl_chr_mewkin";

    /// <summary>Of those who have been shopping.</summary>
    public const string LadenController = "animation/ctl_chr_mewkin_laden";

    /// <summary>What sequences play, and what takes the place of a clip in the controller.</summary>
    static readonly Func<AnimationClip>[] Singles =
    [
        .. PauseMotions.ByTemper, .. LeisureMotions.All, FeelingMotions.Present, FeelingMotions.Wave, FeelingMotions.Clap,
        FeelingMotions.Surprise, FeelingMotions.Joy, FeelingMotions.Talk,
        RestMotions.Sit, GestureMotions.Appear, GestureMotions.DropIn, GestureMotions.Somersault, GestureMotions.TouchDown,
        GestureMotions.ShakeDry, GestureMotions.Hop, GestureMotions.Salute, WorkMotions.Hammer, WorkMotions.Knead,
        WorkMotions.Wait, .. KitchenMotions.All, .. CraftMotions.All, .. RoleMotions.All,
    ];

    public void Declare(ContentList list)
    {
        // The factories are passed on as lambdas, so neither controller is built here. They differ
        // only in the held clip, which the laden one lays over standing and moving.
        list.Add(Controller, static () => MakeController());
        list.Add(LadenController, static () => MakeController(EverydayMotions.Laden()));
        // The path is worked out at once, the clip only when the lambda runs. Two methods of the
        // same name, even in different classes, would get the same path.
        foreach (var motion in Singles)
            list.Add(PathOf(motion), () => Fitting(motion()));
    }

    /// <summary>A motion is called after the function that makes it: ChaseTail lies at "animation/chase_tail".</summary>
    public static string PathOf(Func<AnimationClip> motion)
        => "animation/" + string.Concat(
            motion.Method.Name.Select(static (letter, i) => i > 0 && char.IsUpper(letter) ? $"_{letter}" : $"{letter}")).ToLowerInvariant();

    /// <summary>Refuses clips that move what Mewkins don't have.</summary>
    public static AnimationClip Fitting(AnimationClip clip)
    {
        // The face is let through by name because it is checked apart from the skeleton's bones.
        // One misspelt joint is enough to throw, and the message lists the names that would have
        // passed.
        foreach (var joint in clip.Paths)
            if (joint != Face.Joint && Mewkin.Skeleton.Bones.All(bone => bone.Name != joint))
                throw new InvalidOperationException(
                    $"clip {clip.Name} moves '{joint}', but a Mewkin has only {string.Join(", ", Mewkin.Skeleton.Bones.Select(bone => bone.Name))}");
        return clip;
    }

    /// <summary>Code plays these states, and sets these parameters, by name.</summary>
    /// <param name="held">Kept to while it stands and goes.</param>
    /// <param name="more">Adds states for one occasion.</param>
    public static AnimationController MakeController(AnimationClip? held = null, Action<ControllerMaker>? more = null)
    {
        // The defaults match middle entries of the blends below: a MoveSpeed of 0.25 is the plain
        // walk, and a Shake of 0.5 is the dangle without a lean.
        var maker = new ControllerMaker("ctl_chr_mewkin")
            .Bool("IsMove").Float("MoveSpeed", 0.25f).Bool("JumpDown").Bool("JumpEnd")
            .Bool("Assign").Float("Shake", 0.5f).Bool("Nav").Bool("Talk").Float("ForceAnimatorRate")
            .Layer("Base Layer");
        // Transitions belong to the state added just before them, so the order of the chain
        // matters. Targets are names and may come later: Stand already points to Move, Assign,
        // Talk and Nav. A MoveSpeed of 0.5 lies midway between walk at 0.25 and run at 0.75.
        Stand(maker.State("Idle", Held(EverydayMotions.Idle())))
            .Blend(
                "Move", "MoveSpeed", (0.1f, Held(EverydayMotions.Walk("amble", 0.8f))), (0.25f, Held(EverydayMotions.Walk())),
                (0.75f, Held(EverydayMotions.Run())), (1f, Held(EverydayMotions.Run("sprint", 0.24f))))
            .Unless("IsMove").Go("Idle", 0.15f)
            .State("Talk", FeelingMotions.Talk()).Unless("Talk").Go("Idle", 0.25f)
            .State("Nav", FeelingMotions.Beckon()).Unless("Nav").Go("Idle", 0.25f)
            .Blend(
                "Assign", "Shake", (0f, EverydayMotions.Dangle("dangle_right", 1f)),
                (0.5f, EverydayMotions.Dangle("dangle", 0f)), (1f, EverydayMotions.Dangle("dangle_left", -1f)))
            .Unless("Assign").Go("Idle", 0.15f);

        // JumpDown is both a state and a parameter. While the parameter is set, the rise passes
        // into Fall; once it is cleared, Fall passes into Land. JumpEnd goes from the rise
        // straight to Land.
        maker.State("Jump", EverydayMotions.Jump()).After().Go("Idle")
            .State("JumpDown", EverydayMotions.Rise()).When("JumpDown").Go("Fall", 0.12f).When("JumpEnd").Go("Land")
            .State("Fall", EverydayMotions.Fall()).Unless("JumpDown").Go("Land", 0.04f)
            .State("Land", EverydayMotions.Land()).After().Go("Idle");

        // The loops have no exit of their own: a seated or sleeping Mewkin stays so until code
        // plays SitUp or SleepEnd, which then lead back to Idle.
        maker.State("SitDown", RestMotions.SitDown()).After().Go("SitLoop")
            .State("SitLoop", RestMotions.Sit())
            .State("SitLoopQuietly", RestMotions.SitQuietly())
            .State("SitUp", RestMotions.SitUp()).After().Go("Idle")
            .State("SleepStart", RestMotions.FallAsleep()).After().Go("SleepLoop")
            .State("SleepLoop", RestMotions.Sleep())
            .State("SleepEnd", RestMotions.WakeUp()).After().Go("Idle");

        // These moods and poses have no way back to Idle by themselves. They last until one of the
        // four parameters that Stand watches is set, or code plays another state.
        Stand(maker.State("Down", FeelingMotions.Down()));
        Stand(maker.State("Jidanda", FeelingMotions.Tantrum()));
        Stand(maker.State("Excited", FeelingMotions.Excited()));
        Stand(maker.State("PersonalPause", PauseMotions.Plain()));
        Stand(maker.State("ShopModelPause", PauseMotions.Model()));
        maker.State("PlacementJump", FeelingMotions.Present()).After().Go("Idle", 0.1f)
            .State("Break", WorkMotions.Break()).After().Go("Idle", 0.1f);
        // Has to run before the next layer is opened, so that the added states land on the base
        // layer, and before the check below, so that their clips are checked too.
        more?.Invoke(maker);
        AnimationController made = maker.Layer("Blink", blend: LayerBlend.Fill).State("Blink", EverydayMotions.Blink());
        foreach (var clip in made.Clips)
            Fitting(clip);
        return made;

        AnimationClip Held(AnimationClip clip) => held is null ? clip : clip.Keeping(held);
    }

    /// <summary>From wherever a Mewkin just stands, it can begin these.</summary>
    static ControllerMaker Stand(ControllerMaker state)
        => state.When("Assign").Go("Assign", 0.1f).When("IsMove").Go("Move", 0.12f).When("Talk").Go("Talk", 0.25f).When("Nav")
            .Go("Nav", 0.25f);

    /// <summary>Everything there is, by name, for rehearsals.</summary>
    public static SortedDictionary<string, AnimationClip> All()
    {
        // Talk, Sit and Present are both in the controller and in Singles. DistinctBy keeps the
        // first of a name, the controller's, since ToDictionary would throw on the second. A new
        // clip therefore needs a name of its own to show up here.
        var clips = MakeController().Clips.Concat(Singles.Select(static motion => motion())).DistinctBy(clip => clip.Name);
        return new(clips.ToDictionary(clip => clip.Name), StringComparer.Ordinal);
    }
}
