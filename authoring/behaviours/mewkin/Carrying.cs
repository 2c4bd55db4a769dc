/*
 * Declares what a Mewkin does while it is picked up, dropped or waiting in the deck. The drops are
 * single sequences, while Hang and Idle are state machines that react to keys set from outside.
 * Both watch Wanted, to show delight only as long as there is a fitting place below. Idle also
 * picks an appeal at random, after a while or when asked for one.
 */
using Mewkin2.VisualScripting.Chara;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

/// <summary>How a Mewkin takes it that the player carries it about.</summary>
sealed class Carrying : IContent
{
    const string Folder = "ui/pickup/";

    /// <summary>The game's code sets it: there is something below that would have the Mewkin.</summary>
    const string Wanted = "Effective";

    /// <summary>How it says "take me".</summary>
    static readonly string[] appeals =
    [
        "joy", "salute", "dance", "hop", "clap", "wave", "twirl", "bow", "stretch", "pause_proud", "waddle", "gaze",
    ];

    public void Declare(ContentList list)
    {
        list.Add($"{Folder}stm_mk_ui_pickup", Hang);
        list.Add("bht/assign/stm_ui_assign_deck", Idle);
        list.Add("chara/seq_mk_assign_fail", static () => Acts.Of("seq_mk_assign_fail", "somersault").Make());
        list.Add($"{Folder}seq_mk_ui_pickup_drop", static () => Acts.Of("seq_mk_ui_pickup_drop", "drop_in")
            .At(0.16f, Spread(FriendEvent.Landed, 1.7f, most: 1)).At(0.7f, Mumble("しゅたっ！", "ふう、ついたニャ", "もう いっかいニャ！")).Make());
        list.Add($"{Folder}seq_mk_ui_pickup_drop_assign", static () => Acts.Of("seq_mk_ui_pickup_drop_assign", "somersault").Make());
        list.Add($"{Folder}seq_mk_ui_pickup_drop_end", static () => Acts.Of("seq_mk_ui_pickup_drop_end", "touch_down")
            .At(0, Spread(FriendEvent.Landed, 1.7f, most: 1)).At(0.15f, Feel(EmotionID.Kira))
            .At(0.15f, Mumble("しゅたっ！", "きまったニャ！", "じゃーんニャ！")).Make());
        list.Add($"{Folder}seq_mk_ui_pickup_drop_wet", static () => Acts.Of("seq_mk_ui_pickup_drop_wet", "shake_dry")
            .At(0, Mew()).At(0.1f, Feel(EmotionID.Ase2)).At(0.2f, Say("ぶるぶる…つめたいニャ！", "びしょびしょニャ〜！", "およげないニャ！")).Make());
    }

    /// <summary>In the deck it waits for its turn, and shows now and then that it is there.</summary>
    static CommonRootStateMachine Idle()
    {
        // The request is set back to false by rest and by each appeal, so one request brings one
        // appeal.
        const string busy = "Stop", asked = "Appeal";
        var card = new Machine<CommonRootStateMachine>("mewkin-in-the-deck").Given(busy, asked, Wanted);
        var rest = card.Start("Wait", Write(asked, false), Wait(4f, 9f));
        var carried = card.State("Carried");
        // Added before the appeals, so being carried wins over a new one.
        rest.To(carried, When.True(busy));
        // Twenty rounds keep the joy going for long; the state is left only when Wanted turns
        // false, never because the motion has ended.
        var glad = card.State("There!", Play(Acts.Of("seq_ui_assign_deck_match", "joy", 20)));
        carried.To(glad, When.True(Wanted)).To(rest, When.False(busy));
        glad.To(carried, When.False(Wanted));
        foreach (var (i, motion) in appeals.Index())
        {
            // Each as often as the others.
            var chance = 100 / (appeals.Length - i);
            var appeal = card.State(motion, Write(asked, false), Play(Acts.Of($"seq_ui_assign_deck_{motion}", motion)));
            // Each roll counts only if those before it failed, so the chance rises from 8 for the
            // first of twelve to 50 for the eleventh. The last has 100, so one is always found.
            // Rounding down makes the shares only nearly equal.
            rest.To(appeal, When.True(asked), When.Chance(chance)).To(appeal, When.Done, When.Chance(chance));
            appeal.To(carried, When.True(busy)).To(rest, When.Done);
        }
        return card;
    }

    static CommonRootStateMachine Hang()
    {
        var carried = new Machine<CommonRootStateMachine>("mewkin-carried").Given(Wanted);
        var hang = carried.Start(
            "Hang", FaceCamera(0.1f), new SetAnimationBool { Name = "dangle", ParamName = "Assign", Value = true }, Mew());
        var look = carried.State("Look around", Wait(1.2f, 2f));
        var chat = carried.State("What a view", Mumble("たかいニャ〜！", "どこ いくニャ？", "ぷらーん…"), Wait(2f, 2f));
        var there = carried.State("There!", Feel(EmotionID.Onpu), Say("あそこニャ！", "ここが いいニャ！", "いくニャ〜！"));
        var gone = carried.State("Or not", CalmDown());
        hang.To(look, When.Done);
        // Wanted is tested before the wait is over, so he notices a place at once.
        look.To(there, When.True(Wanted)).To(chat, When.Done);
        chat.To(there, When.True(Wanted)).To(look, When.Done);
        there.To(gone, When.False(Wanted));
        // Calming down comes first, or the feeling from "There!" would be carried on into looking
        // around.
        gone.To(look, When.Done);
        return carried;
    }
}
