using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Those who stand in the line think of what they wish for.</summary>
static class StoreBalloons
{
    const float Wish = 92;

    public static void Declare(ContentList list)
        => list.Screen<UIStoreOrderBalloon>("UI/Store/StoreOrderBalloon", Make, Place.Center(0, 0, 10, 10));

    static void Make(SceneObject top, UIStoreOrderBalloon balloon)
    {
        var body = top.Box(
            "Body", new Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0), Vector2.Zero, new Vector2(252, 252)));
        body.Tag("body");
        balloon.sequencePlayer = top.Add<SimpleTweenSequencePlayer>();
        balloon.sequencePlayer.list = [Pop((0, 0), (0.16f, 1.1f), (0.26f, 1)), Pop((0, 1), (0.05f, 1.05f), (0.15f, 0))];
        balloon.sequencePlayer.isPlayOnEnable = false;
        balloon.bgImage = body.Surface("Paper", Place.Fill(), "balloon");
        balloon.bgImage.Rect.Pivot = new Vector2(0.5f, 0);
        balloon.offset = new Vector3(0, 1.12f, 0);
        balloon.completeColor = Color.Hex("#E6F7C9");
        balloon.bgImage.Owner.Add<Button>().Calls(balloon.OnTap).Heard();
        var column = balloon.bgImage.Owner.Box("Rows", Place.Fill(26, 26, 26, 26)).Add<VerticalLayout>();
        (column.Spacing, column.Align) = (4, new Vector2(0.5f));
        balloon.cellRoots = [AddRow(column.Owner, 0), AddRow(column.Owner, 1)];
        balloon.itemCells = [.. balloon.cellRoots.SelectMany(static row => Enumerable.Range(0, 2).Select(i => AddWish(row, i)))];
    }

    static TweenDataSequence Pop(params (float Time, float Value)[] points)
        => Moves.Of("pop", new TweenDataScale { TargetTag = "body", IsRelative = false, Curve = Moves.Through(points) });

    static SceneObject AddRow(SceneObject column, int number)
    {
        var row = column.Box($"Row{number}", Place.Center(0, 0, 2 * Wish + 8, Wish)).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (8, new Vector2(0.5f));
        return row.Owner;
    }

    static UIStoreInfoItemCell AddWish(SceneObject row, int number)
    {
        var owner = row.Box($"Wish{number}", Place.Center(0, 0, Wish, Wish));
        var cell = owner.Add<UIStoreInfoItemCell>();
        cell.isUseMarkAnimation = false;
        cell.icon = owner.LoadedPicture("Icon", Place.Fill());
        cell.countText = owner.Text("Count", Place.Center(0, 0, 10, 10), "", Style.Small);
        cell.countText.Owner.SetActive(false);
        cell.checkMark = owner.Picture("Check", Place.At(1, 0, 6, -6, 48, 48), Icons.Get("done")).Owner;
        cell.checkMark.SetActive(false);
        return cell;
    }
}
