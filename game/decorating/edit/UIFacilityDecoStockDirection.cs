using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using UITransitionBase = Vorneth.CanvasUIExtension.UITransitionBase;

namespace Mewkin2;

/// <summary>What is put away flies as an icon to where stored things are shown.</summary>
public sealed class UIFacilityDecoStockDirection : Component
{
    const float Duration = 0.55f, PulseScale = 1.3f, PulseTime = 0.12f;

    /// <summary>How far from the straight way the icon flies, in units of the interface.</summary>
    const float Bow = 260f;

    public UIThumbnailBase iconTemplate = null!;

    /// <summary>Comes up for what is put away one by one, and goes with the last of it: there it can be taken out again.</summary>
    public UITransitionBase storage = null!;

    /// <summary>Seconds that it stays after something went into it.</summary>
    const float Rest = 0.5f;

    readonly Stack<UIThumbnailBase> pool = [];
    int onTheWay;

    protected override void OnStart() => UIEffects.Preload(EffectId.FacilityDecoStock);

    /// <summary>For whoever sees nothing else of the storage.</summary>
    public static Task FlyToStorage(IGridObject thing) => ShowStorage(storage => Fly(thing, storage));

    /// <summary>The same for what comes from a screen.</summary>
    /// <param name="picture">Of the thing.</param>
    /// <param name="start">Where it is seen.</param>
    public static Task FlyToStorage(Sprite picture, Vector3 start) => ShowStorage(storage => GameUI.I.stockDirection.Fly(picture, start, storage));

    static async Task ShowStorage(Func<RectTransform, Task> fly)
    {
        if (!GameUI.IsValid || GameUI.I.stockDirection.OrNull() is not { } flights)
            return;
        if (flights.onTheWay++ == 0 && flights.storage.CanShow)
            flights.storage.Show();
        await fly(flights.storage.Owner.RectTransform);
        await Wait.Seconds(Rest);
        if (--flights.onTheWay == 0 && flights.IsAlive())
            flights.storage.Hide();
    }

    /// <summary>A thing without an icon simply disappears.</summary>
    public static async Task Fly(IGridObject thing, RectTransform? target)
    {
        if (!GameUI.IsValid || GameUI.I.stockDirection.OrNull() is not { } flights || !target.IsAlive())
            return;
        var (start, icon) = (CameraManager.I.Main.WorldToScreenPoint(thing.CachedTransform.Position), thing.IconRecord);
        if (await LoadIcon(icon, flights.DestroyToken) is { } sprite)
            await flights.Fly(sprite, start, target);
    }

    static async Task<Sprite?> LoadIcon(IIconRecord? record, CancellationToken token)
    {
        try
        {
            return record is null ? null : await record.LoadIconAsync(cache: true, token);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            AppLog.Default.Warning("an icon is missing: {0}", error.Message);
            return null;
        }
    }

    async Task Fly(Sprite sprite, Vector3 start, RectTransform target)
    {
        var icon = pool.TryPop(out var free) ? free : iconTemplate.Owner.Copy(Transform).Get<UIThumbnailBase>()!;
        icon.SetIcon(sprite);
        icon.Owner.SetActiveCheck(true);
        var trail = UIEffects.Play(EffectId.FacilityDecoStock, Transform, start with { Z = 0 });
        trail?.Transform.SetAsFirstSibling();
        await Tweens.FromTo(0f, 1f, Duration, t =>
        {
            Place(icon, start, target, t);
            trail.OrNull()?.Transform.Position = icon.Transform.Position;
        }).Ease(Ease.InOutQuad).EndWith(this);
        trail.OrNull()?.Stop();
        if (!this.IsAlive())
            return;
        icon.Owner.SetActiveCheck(false);
        pool.Push(icon);
        SoundEffects.Play(SE_ID.UI_FacilityDecoEdit_Stock);
        if (target.IsAlive())
            new TweenSequence().Append(target.ScaleTo(PulseScale, PulseTime)).Append(target.ScaleTo(1f, PulseTime)).EndWith(target).Forget();
    }

    void Place(UIThumbnailBase icon, Vector3 start, RectTransform target, float t)
    {
        if (!target.IsAlive())
            return;
        var aside = MathF.Sin(t * MathF.PI) * Bow * Transform.LossyScale.X;
        icon.Transform.Position = Vector3.Lerp(start with { Z = 0 }, target.Position, t) + new Vector3(aside * 0.4f, aside, 0);
        icon.Transform.LocalScale = new Vector3(float.Lerp(1.15f, 0.5f, t));
    }
}
