using Engine.Rendering;
using Engine.UI;
using Mewkin2.Net;
using UITransitionBase = Vorneth.CanvasUIExtension.UITransitionBase;

namespace Mewkin2;

/// <summary>What is put away flies as an icon to where stored things are shown.</summary>
public sealed class UIFacilityDecoStockDirection : Component
{
    /// <summary>The way of one icon.</summary>
    /// <param name="Start">Where the thing was seen, on the screen.</param>
    /// <param name="Target">Where it is kept.</param>
    /// <param name="TargetIconRect">Gives way a little when it arrives.</param>
    public sealed record DirectionParam(Vector3 Start, RectTransform Target, RectTransform TargetIconRect);

    public UIStockObjectIcon iconTemplate = null!;

    /// <summary>Comes up for what is put away one by one, and goes with the last of it: there it can be taken out again.</summary>
    public UITransitionBase storage = null!;

    /// <summary>Seconds that it stays after something went into it.</summary>
    public float stockCompleteDelay = 0.5f;

    readonly Stack<UIStockObjectIcon> stockIcons = [];
    int onTheWay;

    protected override void OnStart() => UIEffects.Preload(EffectId.FacilityDecoStock);

    /// <summary>For whoever sees nothing else of the storage.</summary>
    public static Task FlyToStorage(IGridObject thing) => ShowStorage(storage => StartStockDirection(thing, storage, storage));

    /// <summary>The same for what comes from a screen.</summary>
    /// <param name="picture">Of the thing.</param>
    /// <param name="start">Where it is seen.</param>
    public static Task FlyToStorage(Sprite picture, Vector3 start) => ShowStorage(
        storage => GameUI.I.FacilityDecoStockDirection.StartStockDirection(picture, new DirectionParam(start, storage, storage)));

    static async Task ShowStorage(Func<RectTransform, Task> fly)
    {
        if (!GameUI.IsValid || GameUI.I.FacilityDecoStockDirection.OrNull() is not { } flights)
            return;
        if (flights.onTheWay++ == 0 && flights.storage.CanShow)
            flights.storage.Show();
        await fly(flights.storage.Owner.RectTransform);
        await Wait.Seconds(flights.stockCompleteDelay);
        if (--flights.onTheWay == 0 && flights.IsAlive())
            flights.storage.Hide();
    }

    /// <summary>A thing without an icon simply disappears.</summary>
    public static async Task StartStockDirection(IGridObject thing, RectTransform target, RectTransform targetIcon)
    {
        if (!GameUI.IsValid || GameUI.I.FacilityDecoStockDirection.OrNull() is not { } flights || !target.IsAlive())
            return;
        var (start, icon) = (CameraManager.I.Main.WorldToScreenPoint(thing.CachedTransform.Position), thing.IconRecord);
        if (await LoadIcon(icon, flights.DestroyToken) is { } sprite)
            await flights.StartStockDirection(sprite, new DirectionParam(start, target, targetIcon));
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

    async Task StartStockDirection(Sprite sprite, DirectionParam param)
    {
        var icon = GetOrCreateStockIcon();
        await icon.StartStockDirection(sprite, param);
        if (this.IsAlive())
            stockIcons.Push(icon);
    }

    UIStockObjectIcon GetOrCreateStockIcon()
        => stockIcons.TryPop(out var free) ? free : iconTemplate.Owner.Copy(Transform).Get<UIStockObjectIcon>()!;
}
