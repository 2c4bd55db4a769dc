using Mewkin2.Net;
using Vorneth.VisualScripting;

namespace Mewkin2;

/// <summary>A Mewkin that only screens and talks show.</summary>
public partial class ManekinMewkin : MewkinBase
{
    public const string Key_PersonalityId = "PersonalityId";

    AIRunner.IEvaluatorHandler? ways;

    public Chara? CharaData { get; set; }
    public int SkinId { get; set; }

    /// <summary>It stands before a camera of its own, whatever is hidden on the field.</summary>
    public bool IsPortrayed { get; set; }

    /// <summary>Whose double it is, if it is one.</summary>
    public PlayerMewkin? Original { get; set; }

    public override CharaFlag Flag => base.Flag | CharaFlag.Manekin;
    public override string Name => Original?.Name ?? CharaData?.Name ?? "";
    public override IMewkinData? MewkinData => CharaData;

    /// <summary>It doesn't stand still: it has its little ways.</summary>
    /// <param name="path">Of the behaviour, which takes the place of the last one.</param>
    /// <param name="personalityId">Its temper.</param>
    public async FrameTask Enliven(string path, int personalityId)
    {
        var behaviour = await ServiceLocator<IContentLoader>.Instance.LoadAsync<CommonRootStateMachine>(path);
        if (!this.IsAlive())
            return;
        var blackboard = new Blackboard();
        blackboard.Set<CharaBase>(BlackboardKey.Self, this);
        blackboard.Set(Key_PersonalityId, personalityId);
        AIRunner.Pop(ways);
        ways = AIRunner.Push(behaviour, blackboard);
        AIRunner.IsAutoRun = true;
    }

    /// <summary>Touched by the player, it shows what it can do.</summary>
    public async Task ShowOff()
    {
        var actions = await ServiceLocator<IContentLoader>.Instance.LoadAsync<SequenceGroup>(UIMewkinShopNotice.AssetBundlePath_TapAction);
        if (this.IsAlive())
            ShowOff(actions);
    }

    public void ShowOff(SequenceGroup? actions)
    {
        if (Director is { IsPlaying: false } director && actions?.GetRandom().Sequence is { } action)
            director.Play(action);
    }
}
