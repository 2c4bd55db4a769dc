using Mewkin2.VisualScripting.Chara;
using Vorneth.StateMachineAssets;
using Vorneth.VisualScripting;
using Vorneth.VisualScripting.UniversalConditions;

namespace Game.Tests.Characters;

public sealed class MoodTests : IDisposable
{
    const int Hearts = 7;

    readonly Village village = new();

    public MoodTests()
    {
        var hearts = SceneObject.Draft("hearts");
        hearts.Add<ParticleEffect>();
        new SceneObject("effects").Add<EffectManager>().AddPool(Hearts, hearts);
    }

    public void Dispose() => village.Dispose();

    /// <summary>It shows hearts, and stops that when it is told to.</summary>
    static AIRunner.IEvaluatorHandler Feel(Doll doll)
    {
        var calm = new StateParam { Name = "calm", Actions = [new StopEffect { EffectKey = "Mood" }] };
        var happy = new StateParam
        {
            Name = "happy",
            IsStartState = true,
            Actions = [new PlayEffect { EffectKey = "Mood", type = PlayEffect.TargetType.EffectId, effectId = Hearts }],
            Transitions = [new(calm, new EventConditionParam { Event = "enough" })],
        };
        return Village.Lead(doll, [happy, calm]);
    }

    static ParticleEffect? SignOf(Doll doll) => doll.Owner.Find<ParticleEffect>();

    [Fact]
    public void A_sign_that_went_home_belongs_to_the_next_one_who_shows_it()
    {
        var (mia, tom) = (village.Settle(0), village.Settle(3));
        var mood = Feel(mia);
        village.Meadow.Step(0.5f);
        var sign = SignOf(mia);
        Assert.NotNull(sign);
        mia.CalmDown();
        Feel(tom);
        village.Meadow.Step(0.5f);
        mood.Context.Events.Emit("enough");
        village.Meadow.Step(0.5f);
        Assert.Equal((null, sign), (SignOf(mia), SignOf(tom)));
    }

    [Fact]
    public void The_mood_of_an_answer_ends_with_it()
    {
        village.Resource.TapActionData = new TapActionData
        {
            DataList = [new() { MainSequence = Village.Act(9f), StateType = TapActionData.StateType.Idle }],
        };
        var mia = village.Settle();
        Village.Tap(mia);
        var mood = Feel(mia);
        mia.AIRunner.Tick();
        Assert.NotNull(SignOf(mia));
        mia.AIRunner.Pop(mood);
        Village.Tap(mia);
        Assert.Null(SignOf(mia));
    }

    [Fact]
    public void Whoever_is_let_go_shows_nothing_of_what_it_felt()
    {
        var mia = village.Settle();
        using (mia.Claims.Take())
        {
            Feel(mia);
            mia.AIRunner.Tick();
            Assert.NotNull(SignOf(mia));
        }
        village.Meadow.Step(0.5f);
        Assert.Null(SignOf(mia));
    }

    [Fact]
    public void Whoever_talks_has_nothing_else_in_mind()
    {
        var mia = village.Settle();
        Feel(mia);
        village.Meadow.Step(0.5f);
        Assert.NotNull(SignOf(mia));
        Talk(mia);
        Assert.Null(SignOf(mia));
    }

    [Fact]
    public void Whoever_talks_has_left_its_friends()
    {
        var mia = village.Settle();
        // What they would meet at is still to come.
        new SceneObject("decos").Add<DecoManager>();
        new SceneObject("data").Add<ServerDataManager>().Deco.Save(new Mewkin2.Net.Deco { DecoId = 9000 }, single: true);
        mia.StartCommunication(new() { IsMaster = true, CommonActionPercent = 1 });
        Assert.True(mia.IsCommunication);
        Talk(mia);
        Assert.False(mia.IsCommunication);
    }

    internal static void Talk(Doll doll)
    {
        var slot = new SceneObject("slot").Add<TalkMewkinController>();
        slot.dialogAnimator = slot.Owner.Add<UIMewkinDialogAnimator>();
        slot.Setup(doll, isField: true, isStayEnd: false, isTemporaryMewkin: false);
    }

    [Fact]
    public void Whoever_is_tapped_again_and_again_has_enough_of_it()
    {
        var answers = new TapActionData { DataList =
        [
            .. "abE".Select(static name => new TapActionData.Data { StateType = TapActionData.StateType.Idle, IsEnough = name == 'E' }),
        ] };
        var mia = village.Settle();
        string Tap(int times)
            => string.Concat(Enumerable.Range(0, times).Select(_ => answers.GetRandom(isMoving: false, mia)!.IsEnough ? "E" : "."));
        Assert.Equal("..E..E..", Tap(8));
        village.Meadow.Step(20f);
        Assert.Equal("..E", Tap(3));
    }
}
