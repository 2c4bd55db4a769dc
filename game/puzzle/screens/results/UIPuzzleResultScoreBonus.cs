using Engine.Rendering;
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A star for each bonus that the score brought.</summary>
public sealed class UIPuzzleResultScoreBonus : Component
{
    public SimpleTweenSequencePlayer scoreSequencePlayer = null!;
    public Image scoreBonusStar = null!;

    /// <summary>For one bonus, for two, and so on.</summary>
    public Sprite[] scoreBonusStarSprites = [];

    public void SetupValue(int count)
    {
        scoreBonusStar.Sprite = scoreBonusStarSprites.ElementAtOrDefault(count - 1);
        scoreBonusStar.Enabled = scoreBonusStar.Sprite is not null;
    }

    public Task Play(CancellationToken token) => scoreSequencePlayer.PlayAsync(0, token: token);
}
