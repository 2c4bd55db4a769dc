/*
 * Moves one item's picture from a piece on the board towards the header and tells when each motion
 * has ended. Init loads the sprite and reports through IsFinishInit when it has arrived. SetUp
 * puts the item in place, switches its canvas on and starts a first motion; PlayTween can then add
 * further ones. Reset switches the canvas off again, and since IsInUse reads that canvas, this is
 * what makes the item free.
 */
using Engine.UI;
using Mewkin2.Net;
using Mewkin2.Puzzle;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>What a piece leaves behind: an item that jumps out of it and flies to the header.</summary>
public sealed class UIPuzzleCreateItemEffect : UIPuzzlePopUp
{
    /// <summary>
    /// The numbers are indexes into the data of animationPlayer, so they must keep the order in
    /// which the motions are set up there.
    /// </summary>
    public enum TweenAnimType
    {
        RadialLv1 = 0,
        RadialLv2 = 1,
        RadialLv3 = 2,
        RadialLv4 = 3,
        RadialLv5 = 4,
        RadialLv5Loop = 5,
        HeaderMove = 6,
        Delete = 7,
    }

    public enum Type
    {
        Normal = 0,
        Bonus = 1,
        GoldTicket = 2,
    }

    /// <summary>
    /// Built from the configuration on first use and then shared by all items. Its values 0 to 4
    /// are cast straight to RadialLv1 to RadialLv5; a count for which nothing is found gets
    /// RadialLv1.
    /// </summary>
    static ThresholdTable? radialIds;

    public CanvasGroup canvasGroup = null!;
    public Image icon = null!;
    public Image outline = null!;

    /// <summary>By <see cref="TweenAnimType"/>.</summary>
    public SimpleTweenSequencePlayer animationPlayer = null!;

    /// <summary>On exactly while the item is in use.</summary>
    public Canvas canvas = null!;

    readonly LatestIcon latest = new();

    public Canvas CachedCanvas => canvas;
    public bool IsInUse => canvas.ActiveAndEnabled;
    public bool IsFinishInit { get; private set; }
    public BoardPosition BoardPosition { get; private set; }

    /// <summary>Stands for something that is won.</summary>
    public bool IsCreateItem { get; private set; }

    protected override void OnCreate() => canvas.Enabled = false;

    public void Init(PuzzlePiece? piece)
    {
        // Stays false until the sprite comes, also when an item that was ready is given another
        // piece.
        IsFinishInit = false;
        latest.Load(piece, sprite =>
        {
            icon.DrawSprite(sprite);
            outline.DrawSprite(sprite);
            IsFinishInit = true;
        });
    }

    public void SetUp(
        Type type, TweenAnimType motion, Vector2 offset, BoardPosition boardPosition, bool isReset, bool isCreate,
        Action<UIPuzzleCreateItemEffect>? onComplete = null)
    {
        (BoardPosition, IsCreateItem) = (boardPosition, isCreate);
        canvas.Enabled = true;
        animationPlayer.Stop();
        PlaceAt(offset);
        // Tilts the item at random by up to half the configured value to either side: with 30,
        // from -15 to just under 15.
        Transform.LocalEuler = new Vector3(0, 0, (Random.Shared.NextSingle() - 0.5f) * Data.PuzzleConfig.CreateItemIconGradient);
        PlayTween(motion, isReset, onComplete);
    }

    public void PlayTween(TweenAnimType motion, bool isReset, Action<UIPuzzleCreateItemEffect>? onComplete = null)
    {
        animationPlayer.Stop();
        animationPlayer.Play(new TweenAnimationPlayParameter
        {
            targetDataIndex = (int)motion,
            onEnd = () =>
            {
                // The reset comes before the callback, so a callback that sets the item up again
                // does not have its work undone.
                if (isReset)
                    Reset();
                onComplete?.Invoke(this);
            },
        });
    }

    public void StopTween() => animationPlayer.Stop();

    public void Stop()
    {
        StopTween();
        Reset();
    }

    /// <summary>
    /// Undoes what motions and Fade may have left in scale and alpha, so the next use starts from a
    /// plain item.
    /// </summary>
    public void Reset()
    {
        ReturnHome();
        (Transform.LocalScale, canvasGroup.Alpha, canvas.Enabled) = (Vector3.One, 1f, false);
    }

    public void Fade(float alpha) => canvasGroup.Alpha = alpha;

    /// <summary>The larger the group, the higher its items jump.</summary>
    public static TweenAnimType GetTweenRadialId(int count)
        => (TweenAnimType)((radialIds ??= ThresholdTable.Of(Data.PuzzleConfig.LinkRatingEffectPieceCount, 0, 1, 2, 3, 4)).Find(count) ?? 0);

    public static TweenAnimType GetTweenAnimTypeByBgEffectId(int bgEffectId) => TweenAnimType.RadialLv1;
}
