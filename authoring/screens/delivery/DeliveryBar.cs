using Engine.Text;
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The bar from which materials are handed over, for whatever screen needs one.</summary>
static class DeliveryBar
{
    /// <summary>As many materials as anything asks for.</summary>
    public const int Slots = 4;

    /// <summary>Two volleys of seven may be in the air at once.</summary>
    const int Flying = 14;

    const float Width = 1032, Height = 300, Slot = 220, Icon = 168;

    /// <summary>Adds the bar at the bottom of a screen, and over the field the place where things must be dropped.</summary>
    public static UIBuildTopDropItem Add(SceneObject screen, RectTransform target, string hint)
    {
        var bar = AddSlots<UIBuildTopDropItem, UIDropItemCell>(screen, hint);
        Aim(bar, AddCatch(target));
        bar.dropAnimTargetRect = target;
        bar.dropItemAnimRoot = AddFlight(screen);
        // Up in an arc, and small at the end.
        bar.dropItemAnimCurveX = bar.dropItemAnimCurveXFromDrag = Curve.Smooth();
        bar.dropItemAnimCurveY = Moves.Through((0, 0), (0.45f, 260), (1, 0));
        bar.dropItemAnimCurveYFromDrag = Moves.Through((0, 0), (0.4f, 90), (1, 0));
        bar.dropItemAnimCurveScale = bar.dropItemAnimCurveScaleFromDrag = Moves.Through((0, 1), (0.3f, 1.15f), (1, 0.45f));
        return bar;
    }

    /// <summary>The paper at the bottom with a well for each material.</summary>
    public static TBar AddSlots<TBar, TCell>(SceneObject screen, string hint) where TBar : UIDropItem, new()
        where TCell : UIDropItemCell, new()
    {
        var owner = screen.Box("DropItem", Place.At(0.5f, 0, 0, 28, Width, Height));
        var bar = owner.Add<TBar>();
        var sheet = owner.Panel("Paper", Place.Fill());
        sheet.Tag("sheet");
        bar.hintText = sheet.Text(
            "Hint", Place.Top(8, 44, 48), hint, Style.Small.Centered() with { Weight = FontWeight.Bold }, Style.Faint);
        var row = sheet.Box("Cells", Place.Fill(20, 24, 20, 64)).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (20, new Vector2(0.5f));
        bar.cellItems = [.. Enumerable.Range(0, Slots).Select(
            i => new UIDropItem.CellItem { EnableCellObj = AddCell<TCell>(row.Owner, i), DisableCellObj = AddLacking(row.Owner, i) })];
        bar.droppingItemRoot = screen.Box("Dragged", Place.Center(0, 0, 0, 0)).Transform;
        return bar;
    }

    /// <summary>Things count as handed over where this lies.</summary>
    public static void Aim(UIDropItem bar, RectTransform target)
        => (bar.dropTargetRect, bar.dropTargetImage) = (target, target.Owner.Get<Image>());

    /// <summary>The icons that fly there, above everything.</summary>
    public static SceneObject AddFlight(SceneObject screen)
    {
        var root = screen.Box("Flight", Place.Center(0, 0, 0, 0));
        for (var i = 0; i < Flying; i++)
            root.Picture($"Flying{i}", Place.Center(0, 0, Icon, Icon), null).Owner.Add<UIDropItemDirectorCell>();
        return root;
    }

    /// <summary>
    /// Lies over the place where things land: about there already while the
    /// camera is on its way, since the player may be quick.
    /// </summary>
    public static RectTransform AddTarget(SceneObject screen) => screen.Box("Target", Place.Center(0, -370, 420, 420)).RectTransform;

    /// <summary>Whoever builds there catches things too, and so does everything around: only back on the bar they aren't given.</summary>
    static RectTransform AddCatch(RectTransform target)
    {
        var place = new Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0), new Vector2(0, -210), new Vector2(2000, 1400));
        var area = target.Owner.Picture("Catch", place, null, Color.Clear);
        area.TouchTarget = false;
        return area.Rect;
    }

    /// <summary>
    /// They count what arrives, above where it lands, and are heaped like it: the
    /// third over the first two, since that may be near the display's edge.
    /// </summary>
    public static UIItemAmount[] AddCounts(RectTransform target)
        => [.. Enumerable.Range(0, Slots).Select(i =>
        {
            var amount = target.Owner.Amount(
                $"Count{i}", Place.At(0.5f, 1, i < 2 ? i * 130 - 65 : (i - 2) * 130, 20 + i / 2 * 60, 130, 64),
                (Style.Number with { Size = 52 }).Centered().Outlined(Style.WoodEdge));
            amount.amountText!.Color = Style.OnDark;
            (amount.amountPrefix, amount.isUseAlertColor) = ("+", false);
            amount.Owner.SetActive(false);
            return amount;
        })];

    static SceneObject AddCell<TCell>(SceneObject row, int number) where TCell : UIDropItemCell, new()
    {
        var owner = AddWell(row, $"Material{number}");
        var cell = owner.Add<TCell>();
        cell.dragTarget = owner.Box("Drag", Place.Center(0, 12, Icon, Icon)).RectTransform;
        var thumbnail = cell.uiThumbnail = owner.Add<UIThumbnail>();
        thumbnail.loadingImage = cell.dragTarget.Owner.LoadedPicture("Icon", Place.Fill());
        thumbnail.iconImage = cell.iconImage = thumbnail.loadingImage.Get<Image>()!;
        thumbnail.uiItemAmount = owner.Amount("Amount", Place.Bottom(4, 50, 12));
        cell.effectHolder = cell.dragTarget.Owner.Box("Effects", Place.Center(0, 0, 0, 0)).Transform;
        cell.noEnoghLabel = owner.Plate("NotEnough", Place.At(0.5f, 1, 0, 14, 190, 44), "たりない", Style.Mark).Transform.Parent!.Owner;
        Common(cell);
        return owner;
    }

    static SceneObject AddLacking(SceneObject row, int number)
    {
        var owner = AddWell(row, $"Missing{number}");
        var cell = owner.Add<UIDropItemCellNothing>();
        var thumbnail = cell.thumbnail = owner.Add<UIThumbnail>();
        thumbnail.loadingImage = owner.LoadedPicture("Icon", Place.Center(0, 12, Icon, Icon));
        thumbnail.iconImage = thumbnail.loadingImage.Get<Image>();
        thumbnail.iconImage!.Color = Color.White.WithAlpha(0.45f);
        thumbnail.uiItemAmount = owner.Amount("Amount", Place.Bottom(4, 50, 12));
        cell.lackBadge = owner.Plate("Lacking", Place.At(0.5f, 1, 0, 14, 190, 44), "さがす", Style.Mark).Transform.Parent!.Owner;
        Common(cell);
        return owner;
    }

    static SceneObject AddWell(SceneObject row, string name) => row.Surface(name, Place.Center(0, 0, Slot, 200), "well").Owner;

    static void Common(UIDropItemCellBase cell)
    {
        var player = cell.tweenSequencePlayer = cell.Owner.Add<SimpleTweenSequencePlayer>();
        (player.list, player.isPlayOnEnable) = ([Moves.PopIn(), Moves.PopOut(), Bounce()], false);
        // From this level on; until then nobody takes the material.
        cell.userLevelText = cell.Owner.Plate("Level", Place.At(0, 0, -8, 6, 122, 48), "", Style.Wood);
        cell.userLevelIcon = cell.userLevelText.Transform.Parent!.Owner;
        cell.userLevelIcon.Text("Unit", Place.Fill(12, 0, 58, 2), "Lv.", cell.userLevelText.Style, Style.OnDark);
        Place.Fill(58, 0, 10, 2).Apply(cell.userLevelText.Rect);
    }

    static TweenDataSequence Bounce()
        => Moves.Of("bounce", new TweenDataScale { Curve = Moves.Through((0, 1), (0.08f, 0.9f), (0.2f, 1.06f), (0.3f, 1)) });
}
