using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Mewkin2;

/// <summary>A material on the delivery bar: how it comes and goes, and the level from which it may be handed over.</summary>
public abstract class UIDropItemCellBase : Component
{
    /// <summary>What the bar tells its cells.</summary>
    public class Param
    {
        public IDroppableItem? Item { get; set; }

        /// <summary>From the finger to the dragged icon, in units of the layout.</summary>
        public Vector2 DragOffset { get; set; }
        public float DragScale { get; set; } = 1f;
        public int NeedUserLevel { get; set; }

        /// <summary>Gets the item and how many are needed.</summary>
        public Action<int, int>? OnRequestShowLackDialog { get; set; }
    }

    public const int TweenAnimIndex_In = 0, TweenAnimIndex_Out = 1, TweenAnimIndex_Bound = 2;

    public SimpleTweenSequencePlayer tweenSequencePlayer = null!;
    public SceneObject? userLevelIcon;
    public Label? userLevelText;

    protected CanvasGroup canvasGroup = null!;
    protected Param? param;

    public IDroppableItem? DroppableItem => param?.Item;
    public int ItemId => DroppableItem?.DropItemId ?? -1;
    public int NeedUserLevel => param?.NeedUserLevel ?? 0;

    /// <summary>The player has less than is needed.</summary>
    public bool IsShowLackDialog => DroppableItem is { } item && item.DroppableAmount < item.NeedAmount;

    /// <summary>There is something to hand over.</summary>
    public abstract bool IsEnough { get; }

    public abstract void SetTouchEnabled(bool enabled);

    protected override void OnCreate()
    {
        canvasGroup = Owner.GetOrAdd<CanvasGroup>();
        canvasGroup.Alpha = 0f;
    }

    /// <param name="param">What it shows.</param>
    /// <param name="isUpdate">The numbers count to their new values.</param>
    public virtual void Setup(Param param, bool isUpdate)
    {
        this.param = param;
        userLevelIcon.SetActiveCheck(ServerDataManager.I.UserArea.Level < param.NeedUserLevel);
        if (userLevelText is not null)
            userLevelText.Text = param.NeedUserLevel.ToString();
    }

    public virtual Param GetParam() => new();

    public async Task Show(float delay, CancellationToken token = default)
    {
        canvasGroup.Alpha = 0f;
        await Play(TweenAnimIndex_In, delay, token);
        canvasGroup.Alpha = 1f;
    }

    public async Task Hide(float delay, CancellationToken token = default)
    {
        await Play(TweenAnimIndex_Out, delay, token);
        canvasGroup.Alpha = 0f;
    }

    public void ShowImmidiate()
    {
        tweenSequencePlayer.Play(TweenAnimIndex_In);
        tweenSequencePlayer.Skip();
        canvasGroup.Alpha = 1f;
    }

    /// <summary>Nothing happens when there is no such animation, or nobody would see it.</summary>
    protected async Task Play(int index, float delay, CancellationToken token)
    {
        if (index < 0 || index >= tweenSequencePlayer.list.Length)
            return;
        var due = Clock.Now + delay;
        if (delay > 0f)
            await Wait.Seconds(delay, token);
        token.ThrowIfCancellationRequested();
        if (!this.IsAlive() || !Owner.Active)
            return;
        tweenSequencePlayer.Stop();
        // Long frames come late: it goes on from where it should be by now, so that all cells keep their distance.
        await tweenSequencePlayer.PlayAsync(
            new TweenAnimationPlayParameter { targetDataIndex = index, onPlay = move => move.JumpTo((float)(Clock.Now - due)) },
            token: token);
    }

    protected void ShowLackDialog()
    {
        if (DroppableItem is { } item)
            param!.OnRequestShowLackDialog?.Invoke(item.DropItemId, item.NeedAmount);
    }
}
