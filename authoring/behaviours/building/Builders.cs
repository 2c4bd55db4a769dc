using static Mewkin2.SiteBuilder;

namespace Authoring.Behaviours.Building;

/// <summary>What carpenters do on their sites: they doze and tinker until somebody brings boards, and then it goes very fast.</summary>
static class Builders
{
    /// <summary>A house grows out of the dust.</summary>
    public static Machine<WorkerRootStateMachine> OfHouses()
        => Make(
            "house builder", [BlackboardKey_HideFacility, BlackboardKey_HideChara, BlackboardKey_ChangeFacility], rest: 5f,
            "ずめんが さかさまニャ", "ここに ドア…かニャ？", "まどは まるが いいニャ", "やねは さいごニャ。たぶん", "おひるねの へやも いるニャ",
            "板が 1まい あまったニャ…");

    /// <summary>Something old is whole again.</summary>
    public static Machine<WorkerRootStateMachine> OfRepairs()
        => Make(
            "repairer", [BlackboardKey_HideChara, BlackboardKey_RepairComplete, BlackboardKey_ChangeFacility], rest: 1f,
            "もとは どんな かたちニャ？", "あなの むこうが みえるニャ", "まだまだ つかえるニャ", "とんとん… ねむくなるニャ", "くぎが 1こ あまったニャ…");

    /// <param name="thoughts">What it says to itself meanwhile.</param>
    static Machine<WorkerRootStateMachine> Make(string name, string[] atLast, float rest, params string[] thoughts)
    {
        var site = new Machine<WorkerRootStateMachine>(name).Given(
            BlackboardKey_OpenScene, BlackboardKey_TapAction, BlackboardKey_ThrowItem, BlackboardKey_BuildStart,
            BlackboardKey_BuildComplete, BlackboardKey_OnEndEdit);
        var arrive = site.Start("arrive", Steps.Play(Act("appear")));
        var wait = site.State("wait", Steps.Play(Act("stretch")));
        var tinker = site.State("tinker", Steps.Play(Act("hammer", 3)));
        var doubt = site.State("think", Steps.Play(Act("gaze")), Steps.Mumble(thoughts));
        arrive.To(wait, When.Done);
        wait.To(tinker, When.Done);
        tinker.To(doubt, When.Done, When.Chance(40)).To(wait, When.Done);
        doubt.To(wait, When.Done);

        var greet = Answer(BlackboardKey_OpenScene, "wave", "なにを もってきたニャ？", "ざいりょう まってたニャ");
        var answer = Answer(BlackboardKey_TapAction, "nod", "まかせるニャ", "かなづちは ともだち");
        var take = Answer(BlackboardKey_ThrowItem, "hop", "ナイスキャッチ！", "いい 板ニャ");
        var begin = Answer(BlackboardKey_BuildStart, "salute", "つづきは またニャ");
        var move = Answer(BlackboardKey_OnEndEdit, "surprise", "おひっこし！？");

        var build = site.State("build", Steps.Write(BlackboardKey_BuildComplete, false), Steps.Play(Act("hammer", 4)), Steps.Say("いくニャー！"));
        var smoke = site.State("smoke", Steps.Write(BlackboardKey_Effect, true), Steps.Wait(0.35f));
        var show = site.State("show", [.. atLast.Select(static what => Steps.Write(what, true)), Steps.Wait(rest)]);
        var done = site.Exit("done");
        build.To(smoke, When.Done);
        smoke.To(show, When.Done);
        show.To(done, When.Done);

        foreach (var state in (StateMaker[])[wait, tinker, doubt, greet, answer, take, begin, move])
        {
            state.To(build, When.True(BlackboardKey_BuildComplete));
            foreach (var (flag, next) in ((string, StateMaker)[])[
                (BlackboardKey_ThrowItem, take),
                (BlackboardKey_OpenScene, greet),
                (BlackboardKey_TapAction, answer),
                (BlackboardKey_BuildStart, begin),
                (BlackboardKey_OnEndEdit, move),
            ])
                state.To(next, When.True(flag));
        }
        return site;

        StateMaker Answer(string flag, string motion, params string[] words)
        {
            var state = site.State(flag, Steps.Write(flag, false), Steps.Play(Act(motion)), Steps.Mumble(words));
            return state.To(wait, When.Done);
        }

        Vorneth.Sequences.Sequence Act(string motion, int times = 1) => Acts.Of($"seq_{name.Replace(' ', '_')}_{motion}", motion, times);
    }
}
