using Vorneth.VisualScripting;
using static Authoring.Behaviours.Steps;

namespace Authoring.Behaviours;

/// <summary>
/// Those who keep the shop, the lottery and the mayor's list: what they do while nobody
/// comes, and how they follow the player through their screen.
/// </summary>
sealed class Keepers : IContent
{
    // What the game tells them.
    const string OpenUI = "OpenUI", IsOpenUI = "IsOpenUI", Tap = "Tap";

    public void Declare(ContentList list)
    {
        list.Add("bht/shop/stm_mk_shop", Shop);
        list.Add("bht/lottery/stm_mk_lottery", Lottery);
        list.Add("bht/repairmission/stm_mk_repairmission", Mission);
    }

    /// <summary>Stands in its place; the player comes, looks around, and goes.</summary>
    sealed class Keeper
    {
        readonly Machine<CommonRootStateMachine> machine;
        readonly StateMaker attend;

        public Keeper(
            string name, string motion, EmotionID mood, string[] welcome, string[] touched, string[] farewell, string[] done,
            params string[] told)
        {
            machine = new Machine<CommonRootStateMachine>(name).Given([OpenUI, IsOpenUI, Tap, .. done, .. told]);
            var stand = machine.Start("Stand by", Wait(5f, 7f));
            var idle = machine.State("Pass the time", Play(Acts.Of($"seq_{name}_{motion}", motion, 2)));
            var greet = machine.State(
                "Welcome", Write(OpenUI, false), FaceCamera(), Say(welcome), Feel(mood),
                Play(Acts.Of($"seq_{name}_wave", "wave")));
            attend = machine.State("Attend", CalmDown(), Wait(9f, 4f));
            var fidget = machine.State("Wait with a smile", Play(Acts.Of($"seq_{name}_nod", "nod", 2)));
            var surprised = machine.State("Touched", Write(Tap, false), Mew(), Say(touched), Play(Acts.Of($"seq_{name}_joy", "joy")));
            // What the player has done meanwhile needs no answer next time.
            var bye = machine.State(
                "Come again",
                [
                    Write(Tap, false), .. done.Select(static what => Write(what, false)), CalmDown(), Say(farewell),
                    Play(Acts.Of($"seq_{name}_bye", "wave")),
                ]);
            stand.To(greet, When.True(OpenUI)).To(idle, When.Done);
            idle.To(greet, When.True(OpenUI)).To(stand, When.Done);
            greet.To(attend, When.Done);
            attend.To(bye, When.False(IsOpenUI)).To(surprised, When.True(Tap)).To(fidget, When.Done);
            fidget.To(bye, When.False(IsOpenUI)).To(attend, When.Done);
            surprised.To(attend, When.Done);
            bye.To(greet, When.True(OpenUI)).To(stand, When.Done);
        }

        /// <summary>Answers something that happens in its screen.</summary>
        public Keeper On(string what, string motion, EmotionID mood, string[] words, params UniversalConditionParam[] only)
        {
            var answer = machine.State(
                $"{what}, {motion}", Write(what, false), MewHere(), Feel(mood), Say(words),
                Play(Acts.Of($"seq_keeper_{what}_{motion}".ToLowerInvariant(), motion)));
            attend.To(answer, [When.True(what), .. only]);
            answer.To(attend, When.Done);
            return this;
        }

        /// <summary>Touched while this holds, it has something more urgent to say.</summary>
        public Keeper OnTouchWhile(string key, string motion, params string[] words)
        {
            var answer = machine.State(
                $"Touched, {key}", Write(Tap, false), Mew(), Say(words),
                Play(Acts.Of($"seq_keeper_touched_{motion}", motion)));
            attend.Before(answer, When.True(IsOpenUI), When.True(Tap), When.True(key));
            answer.To(attend, When.Done);
            return this;
        }

        public static implicit operator CommonRootStateMachine(Keeper keeper) => keeper.machine;
    }

    /// <summary>The screen has the words.</summary>
    static CommonRootStateMachine Shop()
        => new Keeper("stm_mk_shop", "gaze", EmotionID.Happy, [], [], ["また きてニャ〜"], ["SelectItem", "Buy"], "ShouldBuyable")
            .On("Buy", "joy", EmotionID.Kira, [])
            .On("SelectItem", "clap", EmotionID.Kira, [], When.True("ShouldBuyable"))
            .On("SelectItem", "pause_shy", EmotionID.Ase2, [], When.False("ShouldBuyable"));

    static CommonRootStateMachine Lottery()
        => new Keeper("stm_mk_lottery", "dance", EmotionID.Onpu, ["さあさあ、うんだめしニャ！", "からから…ポンニャ！"], ["ズルは だめニャよ？"], ["つぎは あたるニャ！"], []);

    static CommonRootStateMachine Mission()
        => new Keeper(
            "stm_mk_repairmission", "stretch", EmotionID.Happy, ["よく きたのう。しまを たのむぞ"], ["ひげは いかん、ひげは"], ["きたい しとるぞ"], ["Recieved"],
            "Achieved", "IsAchieved", "IsComplete")
            .On("Recieved", "joy", EmotionID.Kira, ["かんぺきじゃ！ おいわいじゃ！"], When.True("IsComplete"))
            .On("Recieved", "clap", EmotionID.Happy, ["おみごとじゃ！"], When.False("IsComplete"))
            .On("Achieved", "surprise", EmotionID.Surprise, ["なんと、もう できたか！"])
            .OnTouchWhile("IsAchieved", "nod", "おれいが まっとるぞ！");
}
