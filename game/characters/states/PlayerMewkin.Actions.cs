using Mewkin2.Net;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2;

// What only the player's own Mewkins do in their free time.
public partial class PlayerMewkin
{
    internal const string Path_PersonalityAI = "bht/randomaction/ra_mk_personality";
    const string BlackboardKey_Seq = "Seq";
    const int NoPersonality = -1;

    /// <summary>What it wears has its turn in this order.</summary>
    static readonly CharaModelType[] partsWithActions = [CharaModelType.Head, CharaModelType.FaceAccessory, CharaModelType.Body];

    readonly Func<CancellationToken, FrameTask> playPersonality, playClothes;
    readonly Func<Blackboard, Blackboard> addPersonality;
    readonly List<RandomActionData> clothesActions = new(partsWithActions.Length);

    static PlayerMewkin() => FrameTask.Expect(typeof(PlayerMewkin));

    public PlayerMewkin()
        => (playPersonality, playClothes, addPersonality) = (PlayPersonalityAction, PlayUniqueClothesAction, AddPersonality);

    protected override void OnSetUpState(StateFree free)
    {
        AddState<StateWork>(Event.ToWork);
        AddState<StateJoin>(Event.ToJoin);
        AddState<StateShipping>(Event.ToShipping);
        AddState<StateExpedition>(Event.ToExpedition);
    }

    public void StartJoin(StateJoin.Param? param) => Dispatch(Event.ToJoin, param);

    /// <summary>One draw for all: clothes take the first part of it, personality the next, and what everybody does the rest.</summary>
    public override void StartRandomAction(float uniqueActionProbability, float personalityActionProbability, Action? onComplete)
    {
        var draw = GlobalRandom.Range(0f, 100f);
        if (uniqueActionProbability > draw && HasClothesWithAction())
            RandomActions.Begin(onComplete, playClothes);
        else if (personalityActionProbability > 0f && personalityActionProbability > draw - uniqueActionProbability)
            RandomActions.Begin(onComplete, playPersonality);
        else
            RandomActions.BeginCommon(onComplete);
    }

    bool HasClothesWithAction()
    {
        foreach (var part in partsWithActions)
            if (FindClothesWithAction(part) is not null)
                return true;
        return false;
    }

    CharaModel? FindClothesWithAction(CharaModelType part)
        => Data.CharaModelSet is { } set && ServerDataManager.I.CharaModel.TryGet(set.GetModelIdByGenreId(part), out var model)
            && model.IsMotionModel
            ? model
            : null;

    async FrameTask PlayUniqueClothesAction(CancellationToken token)
    {
        await LoadClothesActionSequence(token);
        await PlayRandomActionData(clothesActions, null, token);
        EndRandomAction(token);
    }

    /// <summary>Clothes whose action can't be had are passed over.</summary>
    async FrameTask LoadClothesActionSequence(CancellationToken token)
    {
        clothesActions.Clear();
        foreach (var part in partsWithActions)
        {
            if (FindClothesWithAction(part) is not { } model)
                continue;
            try
            {
                await model.LoadUniqueClothesActionData();
            }
            catch (Exception error)
            {
                error.Report($"the clothes {model.CharaModelId} have no action");
                continue;
            }
            token.ThrowIfCancellationRequested();
            var action = model.UniqueClothesActionData!;
            action.SeriesId = model.CharaModelSeriesId;
            clothesActions.Add(action);
        }
    }

    async FrameTask PlayPersonalityAction(CancellationToken token)
    {
        if (PersonalitySequence is not null)
            await PlayRandomActionData(Field?.PersonalityAction, addPersonality, token);
        EndRandomAction(token);
    }

    Sequence? PersonalitySequence => ServiceLocator<ICharaManager>.Instance?.Resource?.ProfileData.GetIdleSequence(
        Data.CharaUniqueProfile?.PersonalityId ?? NoPersonality);

    Blackboard AddPersonality(Blackboard blackboard)
    {
        blackboard.Set(BlackboardKey_Seq, PersonalitySequence);
        return blackboard;
    }
}
