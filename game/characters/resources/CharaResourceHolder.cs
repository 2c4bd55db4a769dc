using Engine.Animation;
using Engine.Rendering;
using Vorneth.Sequences;

namespace Mewkin2;

/// <summary>What all characters share.</summary>
public sealed class CharaResourceHolder : DataAsset
{
    /// <summary>Waiting in a talk.</summary>
    [Serializable]
    public sealed class SequenceSet
    {
        public Sequence? StartSequence;
        public Sequence? LoopSequence;
        public Sequence? EndSequence;
    }

    public const string AssetPath = "resourceholder/chara";

    /// <summary>Every Mewkin that is put together from parts begins as this one.</summary>
    public Template MewkinBaseTemplate = null!;

    public DataAsset? mewkinFreeAI, mewkinUniqueNPCFreeAI, mewkinJoinAI, mewkinWelcomeAI;

    public CharaProfileData ProfileData = null!;

    public Sequence? SequenceClapHands;
    public Sequence? SequenceHappyJump;
    public Sequence? SequenceRogerStanding;
    public Sequence? SequenceRogerSitting;
    public AnimationClip? SittingAnimationClip;
    public Sequence? SequenceWaveHand;
    public Sequence[] SequencesWaveHand = [];
    public Sequence[] MewkinAppearExteriorSequences = [];
    public Sequence[] SequencesEndWorkStand = [], SequencesEndWorkSit = [];
    public SequenceSet[] SequenceTalkWaitSet = [];

    // What stands in for parts that can't be had.
    public Material DefaultSkinMaterial = null!;
    public Material DefaultEyeMaterial = null!;
    public Material DefaultMouthMaterial = null!;
    public Template DefaultHeadModel = null!;
    public Template DefaultBodyModel = null!;

    public TapActionData? TapActionData;
    public RandomActionData[] randomActions = [];
    public Sequence[] rootingActionSequences = [];
    public AnimationController? StoreCustomerOverrideController;

    /// <summary>A pose for each personality, from the first on.</summary>
    public AnimationClip[] MewkinPersonalPause = [];

    public IRootAI? MewkinFreeAI => mewkinFreeAI as IRootAI;
    public IRootAI? MewkinUniqueNPCFreeAI => mewkinUniqueNPCFreeAI as IRootAI;
    public IRootAI? MewkinJoinAI => mewkinJoinAI as IRootAI;
    public IRootAI? MewkinWelcomeAI => mewkinWelcomeAI as IRootAI;
    public int MewkinPersonalPauseNum => MewkinPersonalPause.Length;
    public int RandomActionCount => randomActions.Length;

    public RandomActionData GetRandomActionData(int index) => randomActions[index];
    public RandomActionData GetRandomActionData() => GetRandomActionData(GlobalRandom.Range(0, RandomActionCount));

    /// <summary>What somebody does who has just finished, standing or not.</summary>
    public Sequence? GetEndWorkSequence(WorkStylePostureType posture)
    {
        var all = posture == WorkStylePostureType.Standing ? SequencesEndWorkStand : SequencesEndWorkSit;
        return all is [] ? null : all[GlobalRandom.Range(0, all.Length)];
    }

    public Sequence? GetRandomRootingActionSequence()
        => rootingActionSequences is [] ? null : rootingActionSequences[GlobalRandom.Range(0, rootingActionSequences.Length)];
}
