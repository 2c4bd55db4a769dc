namespace Mewkin2.Net;

public partial class PuzzleFinishResponse
{
    /// <summary>Set by the client: the ticket that was played with.</summary>
    public PuzzlePass? PuzzlePass { get; set; }

    /// <summary>Set by the client: a problem puzzle may fail.</summary>
    public bool IsSuccess { get; set; } = true;

    Reward? LevelBonus => LevelBonusCoin > 0 ? new Reward(ItemCategory.Coin, -1, LevelBonusCoin) : null;

    /// <summary>What the pieces brought. The other rewards follow with amount 0, to be counted up later.</summary>
    public List<Reward> GetPieceRewards()
    {
        var rewards = new List<Reward>();
        foreach (var piece in PieceReward ?? [])
            AddRewardAction(rewards, piece.Reward);
        foreach (var reward in ScoreRewards ?? [])
            IfNotExistAddEmptyReward(rewards, reward);
        IfNotExistAddEmptyReward(rewards, ErasingAllReward);
        AddRewardAction(rewards, LevelBonus);
        return rewards;
    }

    /// <summary>All that the game brought, each thing once; worked out on the first call.</summary>
    public List<Reward> GetAllRewards() => AllRewards;

    List<Reward> AllRewards => field ??= CollectAllRewards();

    List<Reward> CollectAllRewards()
    {
        var rewards = new List<Reward>();
        foreach (var reward in ScoreRewards ?? [])
            AddRewardAction(rewards, reward);
        AddRewardAction(rewards, ErasingAllReward);
        foreach (var piece in PieceReward ?? [])
            AddRewardAction(rewards, piece.Reward);
        AddRewardAction(rewards, PuzzleProblemReward?.Reward);
        AddRewardAction(rewards, LevelBonus);
        return rewards;
    }

    /// <summary>By how much clearing the whole board raised the rewards; 1 when it brought nothing.</summary>
    public float ErasingAllRewardRatio()
    {
        var pieces = PieceReward is [var piece, ..] ? piece.Reward.Amount : 0;
        var score = ScoreRewards is [var first, ..] ? first.Amount : 0;
        return pieces + score == 0 ? 1 : (float)(ErasingAllReward?.Amount ?? 0) / (pieces + score) + 1;
    }

    /// <summary>Adds to the entry of the same thing, or a copy at the end.</summary>
    public static void AddRewardAction(List<Reward> rewards, Reward? reward)
    {
        if (reward is null)
            return;
        if (rewards.Find(reward.IsEqualItem) is { } known)
            known.Amount += reward.Amount;
        else
            rewards.Add(new Reward(reward.Type, reward.Id, reward.Amount));
    }

    /// <summary>Lists the thing with amount 0 unless it is there.</summary>
    public static void IfNotExistAddEmptyReward(List<Reward> rewards, Reward? reward)
    {
        if (reward is not null && !rewards.Exists(reward.IsEqualItem))
            rewards.Add(new Reward(reward.Type, reward.Id, 0));
    }
}
