using Game.Tests.Scripting;
using Mewkin2.Net;
using Mewkin2.Sequences;
using Vorneth.Sequences;
using static Mewkin2.TapActionData;

namespace Game.Tests.Characters;

public sealed class TapTests : IDisposable
{
    readonly Village village = new();

    public void Dispose() => village.Dispose();

    static TapActionData.Data Answer(float seconds, StateType state, bool forNpcs = false)
        => new() { MainSequence = Village.Act(seconds), StateType = state, IsEnableUniqueNPC = forNpcs };

    [Fact]
    public void No_answer_comes_twice_in_a_row_and_each_Mewkin_remembers_its_own()
    {
        var answers = new TapActionData { DataList = [Answer(1, StateType.Idle), Answer(1, StateType.Idle), Answer(1, StateType.Walk)] };
        var (mia, tom) = (village.Settle(), village.Settle(2));
        var last = answers.GetRandom(false, mia);
        for (var i = 0; i < 20; i++)
        {
            Assert.NotNull(answers.GetRandom(false, tom));
            var next = answers.GetRandom(false, mia);
            Assert.NotSame(last, next);
            last = next;
        }
        Assert.Same(answers.DataList[2], answers.GetRandom(true, mia));
        Assert.Null(answers.GetRandom(true, mia));
    }

    [Fact]
    public void Who_is_caught_walking_is_startled_first_and_answers_then()
    {
        village.Resource.TapActionData = new TapActionData { DataList = [Answer(0.5f, StateType.Walk), Answer(1f, StateType.Idle)] };
        var doll = village.Settle();
        doll.MoveControl.MoveToPoint(village.Meadow[5, 5], null, static () => { });
        Village.Tap(doll);
        village.Meadow.Step(0.7f);
        Assert.Equal((true, 1f), (doll.IsTapState, doll.Director!.Sequence!.Duration));
        village.Meadow.Step(1f);
        Assert.True(doll.IsFree);
    }

    [Fact]
    public void A_second_tap_ends_the_answer_at_once()
    {
        village.Resource.TapActionData = new TapActionData { DataList = [Answer(3f, StateType.Idle)] };
        var doll = village.Settle();
        Village.Tap(doll);
        village.Meadow.Step(0.3f);
        Village.Tap(doll);
        Assert.Equal((true, false), (doll.IsFree, doll.Director!.IsPlaying));
    }

    [Fact]
    public void Clothes_with_a_part_of_their_own_answer_for_whoever_wears_them()
    {
        var data = ServerDataManager.Create(new SceneObject("data").Transform);
        data.CharaModel.Save([
            new CharaModel { CharaModelId = 1216, Type = CharaModelType.Body, MotionAssetName = "role_chef", CharaModelSeriesId = 16 },
        ]);
        village.Shelf["chara/role_chef"] = new UniqueClothesActionData
        {
            Name = "chef",
            ActionName = "chef",
            MainAI = Village.Will<CharaActionStateMachine>("stir", ticks: 10),
        };
        var doll = village.Settle();
        doll.Data.CharaModelSet = new CharaModelSet { BodyModelId = 1216 };
        Village.Tap(doll);
        village.Meadow.Step(0.2f);
        Assert.Equal((true, "chef"), (doll.IsTapState, doll.CurrentRandomActionType));
        village.Meadow.Step(1f);
        Assert.True(doll.IsFree && Diary.Lines.Contains("stir"));
    }

    [Fact]
    public void Who_is_borrowed_in_the_middle_of_an_answer_does_nothing_of_its_own()
    {
        village.Resource.TapActionData = new TapActionData { DataList = [Answer(1f, StateType.Idle)] };
        var doll = village.Settle();
        Village.Tap(doll);
        var borrowed = new MewkinSnapshot(doll);
        Diary.Lines.Clear();
        village.Meadow.Step(3f);
        Assert.Empty(Diary.Lines);
        borrowed.Resume(needResumePosition: true);
        village.Meadow.Step(1f);
        Assert.Contains("free", Diary.Lines);
    }

    [Fact]
    public void An_answer_that_cannot_be_played_leaves_the_Mewkin_free()
    {
        using var told = new Hearing();
        var damaged = new Sequence(30, new CharaSequence(), [null!]);
        village.Resource.TapActionData = new TapActionData
        {
            DataList = [new() { MainSequence = damaged, StateType = StateType.Idle }],
        };
        var doll = village.Settle();
        Village.Tap(doll);
        Assert.Equal((true, false), (doll.IsFree, doll.IsTapState));
        Assert.Single(told);
    }
}
