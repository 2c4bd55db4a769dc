using Mewkin2.Net;
using Vorneth.Sequences;
using Vorneth.VisualScripting;

namespace Mewkin2;

// What only the player's own Mewkins do in their free time.
public partial class PlayerMewkin
{
    const string Path_PersonalityAI = "bht/randomaction/ra_mk_personality";
    const string BlackboardKey_Seq = "Seq";
    const int NoPersonality = -1;

    readonly Func<CancellationToken, FrameTask> playPersonality;
    readonly Func<Blackboard, Blackboard> addPersonality;
    readonly RandomActionData?[] personalityAction = new RandomActionData?[1];

    public PlayerMewkin() => (playPersonality, addPersonality) = (PlayPersonalityAction, AddPersonality);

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
        if (uniqueActionProbability > draw && CreateUniqueClothActionDatas() is { } models)
            BeginClothesAction(onComplete, models);
        else if (personalityActionProbability > 0f && personalityActionProbability > draw - uniqueActionProbability)
            BeginRandomAction(onComplete, playPersonality);
        else
            BeginCommonRandomAction(onComplete);
    }

    void BeginClothesAction(Action? onComplete, List<CharaModel> models) => BeginRandomAction(onComplete, token => PlayUniqueClothesAction(models, token));

    List<CharaModel>? CreateUniqueClothActionDatas()
    {
        if (Data.CharaModelSet is not { } set)
            return null;
        List<CharaModel>? models = null;
        foreach (var id in (ReadOnlySpan<int>)[set.GetHeadModelId(), set.FaceAccessoryId, set.GetBodyModelId()])
            if (ServerDataManager.I.CharaModel.TryGet(id, out var model) && model.IsMotionModel)
                (models ??= new(3)).Add(model);
        return models;
    }

    async FrameTask PlayUniqueClothesAction(List<CharaModel> models, CancellationToken token)
    {
        await PlayRandomActionData(await LoadClothesActionSequence(models, token), null, token);
        EndRandomAction();
    }

    /// <summary>Clothes whose action can't be had are passed over.</summary>
    static async Task<List<RandomActionData>> LoadClothesActionSequence(List<CharaModel> models, CancellationToken token)
    {
        var actions = new List<RandomActionData>(models.Count);
        foreach (var model in models)
        {
            try
            {
                var action = await ServiceLocator<IContentLoader>.Instance.LoadAsync<UniqueClothesActionData>(model.GetUniqueAnimationPath()!);
                action.SeriesId = model.CharaModelSeriesId;
                actions.Add(action);
            }
            catch (Exception error)
            {
                error.Report($"the clothes {model.CharaModelId} have no action");
            }
            token.ThrowIfCancellationRequested();
        }
        return actions;
    }

    async FrameTask PlayPersonalityAction(CancellationToken token)
    {
        if (PersonalitySequence is not null)
        {
            personalityAction[0] ??= await ServiceLocator<IContentLoader>.Instance.LoadAsync<RandomActionData>(Path_PersonalityAI);
            token.ThrowIfCancellationRequested();
            await PlayRandomActionData(personalityAction, addPersonality, token);
        }
        EndRandomAction();
    }

    Sequence? PersonalitySequence => ServiceLocator<ICharaManager>.Instance?.Resource?.ProfileData.GetIdleSequence(Data.CharaUniqueProfile?.PersonalityId ?? NoPersonality);

    Blackboard AddPersonality(Blackboard blackboard)
    {
        blackboard.Set(BlackboardKey_Seq, PersonalitySequence);
        return blackboard;
    }
}
