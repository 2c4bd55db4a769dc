using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2.Puzzle;

/// <summary>One piece as the player sees it. It keeps its id wherever it falls.</summary>
public sealed partial class CanvasUIPuzzleCell : Component
{
    public Image _spriteImage = null!;
    public SceneObject _itemRoot = null!;
    public Button _button = null!;

    /// <summary>By <see cref="CellAnim"/>.</summary>
    public SimpleTweenSequencePlayer _animation = null!;

    public CanvasUIPuzzleCellPiece _cellPiece = null!;
    public Transform _frontSideRoot = null!;
    public Transform _backSideRoot = null!;

    CancellationTokenSource? tweenDelayCts;
    Tween? way;

    public event Action<CanvasUIPuzzleCell>? Click;

    public RectTransform Rect { get; private set; } = null!;
    public BoardPosition Position { get; set; }
    public PuzzlePiece Piece { get; private set; } = null!;
    public int UniqueId { get; set; }
    public Image SpriteImage => _spriteImage;
    public SceneObject ItemRoot => _itemRoot;
    public Transform FrontSideRoot => _frontSideRoot;
    public Transform BackSideRoot => _backSideRoot;
    public Button Button => _button;
    public bool IsItem => Piece is not { PuzzlePieceType: PuzzlePieceType.Other };

    /// <summary>Plain pieces are one picture, others stand on a ground.</summary>
    bool IsPlain => Piece.PuzzlePieceType is PuzzlePieceType.Any or PuzzlePieceType.Other;

    public Image Picture => IsPlain ? _spriteImage : _cellPiece.ItemImage;
    public Image? Ground => IsPlain ? null : _cellPiece._itemBg;

    protected override void OnCreate()
    {
        Rect = Owner.RectTransform;
        SetDefaultClickEvent();
    }

    public void Set(BoardPosition position, PuzzlePiece piece)
    {
        (Position, Piece) = (position, piece);
        _spriteImage.Owner.SetActiveCheck(IsPlain && piece.PuzzlePieceId >= 0);
        _itemRoot.SetActiveCheck(!IsPlain);
        if (!IsPlain)
            _cellPiece.Setup(piece);
        else if (piece.TryGetOtherPieceSprite(Data.PuzzleConfig.UseGroup?.Sprites ?? [], out var sprite))
            _spriteImage.Sprite = sprite;
        StopAppeal();
    }

    public void Move(BoardPosition position) => Position = position;

    /// <summary>Goes there from wherever it is by then; another way takes the place of this one.</summary>
    /// <param name="onEnd">Always called, also when the piece never arrives.</param>
    public void Travel(Vector2 to, float delay, float duration, Action onStart, Action onEnd)
    {
        StopTravel();
        var from = Vector2.Zero;
        way = Tweens.FromTo(0f, 1f, duration, share => Rect.AnchoredPosition = Vector2.Lerp(from, to, share))
            .Delay(delay)
            .Ease(Data.PuzzleConfig.MoveCurve)
            .OnStart(() =>
            {
                from = Rect.AnchoredPosition;
                onStart();
            })
            .OnComplete(onEnd)
            .OnKill(onEnd)
            .EndWith(this);
    }

    public void StopTravel()
    {
        way?.Kill();
        way = null;
    }

    public void PlayTween(CellAnim animType, Action? onFinish = null)
    {
        tweenDelayCts?.Cancel();
        tweenDelayCts = null;
        _animation.Play(new TweenAnimationPlayParameter { targetDataIndex = (int)animType, onEnd = onFinish });
    }

    /// <summary>Ends with the motion, and also when another one takes its place.</summary>
    public Task PlayTweenAsync(CellAnim animType)
    {
        tweenDelayCts?.Cancel();
        tweenDelayCts = null;
        return _animation.PlayAsync(new TweenAnimationPlayParameter { targetDataIndex = (int)animType });
    }

    public async Task PlayTweenWithRandomDelay(CellAnim animType, float maxDelay, Action? onFinish = null)
    {
        tweenDelayCts?.Cancel();
        var delay = tweenDelayCts = new CancellationTokenSource();
        await Wait.Seconds(Random.Shared.NextSingle() * maxDelay, delay.Token);
        PlayTween(animType, onFinish);
    }

    /// <summary>Begins somewhere in the middle, so that neighbours don't move as one.</summary>
    public void PlayTweenWithRandomTo(CellAnim animType, float maxDelay, Action? onFinish = null)
    {
        PlayTween(animType, onFinish);
        _animation.PlayingSequnece?.JumpTo(Random.Shared.NextSingle() * maxDelay);
    }

    public void StopTween()
    {
        _animation.Skip();
        _animation.Stop();
    }

    /// <summary>Whatever played, the piece lies there as on the first day.</summary>
    public void InitTween()
    {
        _animation.Stop();
        for (var i = 0; i < _animation.list.Length; i++)
            _animation.Reset(i);
    }

    /// <summary>Goes to and fro between its colour and a darker one.</summary>
    public void PlayBlink()
    {
        var dark = Data.PuzzleConfig.MainPieceBlinkPercent / 100f;
        Picture.ColorTo(new Color(dark, dark, dark), Data.PuzzleConfig.MainPieceBlinkInterval).Ease(Ease.InOutQuad)
            .Loops(Tween.Endless, TweenLoop.Yoyo);
    }

    public Sprite? GetIconSprite() => Picture.Sprite;

    /// <summary>Skills take the taps over for a while.</summary>
    public void SetClickEvent(Action<CanvasUIPuzzleCell>? callback)
    {
        _button.Click.Clear();
        _button.Click.Add(() => callback?.Invoke(this));
    }

    public void SetDefaultClickEvent() => SetClickEvent(static cell => cell.Click?.Invoke(cell));

    public void SetColor(Color color) { }
}
