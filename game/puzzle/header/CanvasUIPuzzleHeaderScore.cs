/*
 * Runs the score up in the puzzle's header through one CountUp, which writes the running value
 * into the label. Show plays the panel in, waits for the number to reach the game's score and
 * plays it out; UpdateScore only moves the number. isShow tells Show and Hide whether the panel is
 * already in.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>The points, which run after the game's.</summary>
public sealed class CanvasUIPuzzleHeaderScore : CanvasUIBase
{
    enum Animation
    {
        In = 0,
        Out = 1,
    }

    public Label scoreText = null!;
    public SimpleTweenSequencePlayer? animationPlayer;

    CountUp count = null!;
    bool isShow;

    static int Score => PuzzleValue<PuzzleKey>.Get(PuzzleKey.Score);

    protected override void OnCreate() => count = new CountUp(this, value =>
    {
        scoreText.Text = value.ToString();
        scoreText.MarkLayout();
    });

    public void Init() => SetScore(0);
    public void SetScore(int score) => count.Set(score);

    public async Task Show()
    {
        if (!isShow)
        {
            Owner.SetActive(true);
            animationPlayer?.Play((int)Animation.In);
        }
        isShow = true;
        // False means that a newer target has taken the count over, so the panel stays for it.
        if (!await count.RunTo(Score, Data.PuzzleConfig.HeaderScoreAddAnimTime))
            return;
        isShow = false;
        animationPlayer?.Play((int)Animation.Out);
    }

    public void UpdateScore() => count.RunTo(Score, Data.PuzzleConfig.HeaderScoreAddAnimTime).Forget();

    public void Hide()
    {
        if (!isShow)
            return;
        isShow = false;
        // The object goes off only at the end, or the Out animation would not be seen.
        animationPlayer?.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = (int)Animation.Out,
            onEnd = () => Owner.SetActive(false),
        });
    }

    public async Task HideImpl(CancellationToken token)
    {
        await Wait.Seconds(Data.PuzzleConfig.ScoreShowTime - Data.PuzzleConfig.HeaderScoreAddAnimTime, token);
        Hide();
    }
}
