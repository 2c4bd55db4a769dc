using Engine.Rendering;
using Engine.UI;
using static Authoring.Painter;

namespace Authoring.Screens;

/// <summary>A house as a wooden stage, those who work there upon it, and beside it the way home.</summary>
sealed class WorkerStage : IContent
{
    const int Places = 6;
    const float Height = 230, CardScale = 0.76f;

    static readonly (int Count, int Width)[] Stages = [(1, 748), (2, 820), (3, 1000), (4, 1000), (5, 1000), (6, 1496)];

    public void Declare(ContentList list)
    {
        foreach (var (count, width) in Stages)
            list.Add(
                string.Format(UIPlacementMewkinFacility.PathPrefix, 999990 + count),
                () => Planks($"dodai_fct_{999990 + count}", width));
        list.Screen<UIPlacementMewkinFacility>("UI/Assign/Placement/FacilityStage", Make, Place.Bottom(0, 560));
    }

    static Sprite Planks(string name, int width)
    {
        const int height = 120, board = 94;
        var sprite = Draw(width, height, canvas =>
        {
            canvas.Fill(Round(0, 26, width, height - 26, 26), Style.WoodEdge);
            canvas.Fill(Round(0, 0, width, height - 26, 26), Style.PaperEdge);
            for (var x = board; x < width - board / 2; x += board)
                canvas.Fill(Round(x, 8, 4, height - 42, 2), Style.WoodEdge.WithAlpha(0.35f));
        });
        sprite.Name = name;
        return sprite;
    }

    static void Make(SceneObject top, UIPlacementMewkinFacility screen)
    {
        var stage = top.Box("Stage", Place.At(0.5f, 0, 0, 60, 1000, Height));
        screen.stageRectTransform = stage.RectTransform;
        screen.stageTransition = stage.Transition(Moves.RiseIn(600), Moves.SinkOut(600));
        var shadow = stage.Picture("Shadow", Place.At(0.5f, 0, 0, -14, 1000, 60), Skins.Get("disc"), Style.Shadow.WithAlpha(0.3f));
        shadow.Kind = ImageKind.Sliced;
        screen.stageBackgroundRectTransform = shadow.Owner.RectTransform;
        screen.stageImage = stage.Picture("Planks", Place.Bottom(0, 120), null);

        var row = stage.Box("Places", Place.At(0.5f, 0, 0, 70, 1000, Height)).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (17, new Vector2(0.5f));
        screen.uiSlotRoot = row.Owner;
        for (var i = 0; i < Places; i++)
            WorkerList.AddCard(row.Owner.Box($"Place{i}", Place.Center(0, 0, 160, 200))).Transform.LocalScale = new Vector3(
                CardScale, CardScale, 1);

        AddPallet(stage.Box("House", Place.At(0.5f, 1, 0, 150, 560, 104)));
        screen.uiRemoveArea = AddWayHome(top, screen.stageRectTransform);
    }

    static void AddPallet(SceneObject owner)
    {
        var pallet = owner.Add<UIPlacementMewkinFacilityPallet>();
        owner.Surface("Paper", Place.Fill(), "pill");
        pallet.facilityIcon = owner.Picture("Icon", Place.At(0, 0.5f, 20, 0, 88, 88), null);
        pallet.facilityNameLabel = owner.Text("Name", Place.Fill(116, 0, 190, 0), "", Style.Body with { SmallestSize = 24 });
        pallet.facilityNeedParamIcon =
        [
            .. Enumerable.Range(0, 3).Select(i => owner.Picture($"Ability{i}", Place.At(1, 0.5f, -20 - i * 56, 0, 52, 52), null)),
        ];
    }

    static UIPlacementMewkinFacilityRemoveArea AddWayHome(SceneObject top, RectTransform deck)
    {
        var owner = top.Box("WayHome", Place.At(1, 0, -16, 60, 200, 240));
        var area = owner.Add<UIPlacementMewkinFacilityRemoveArea>();
        area.areaImage = owner.Picture("House", Place.At(0.5f, 0, 0, 0, 180, 180), Icons.Get("build"));
        area.deckRectTransform = deck;
        area.dropGoal = owner.Box("Landing", Place.At(0.5f, 0, 0, 20, 0, 0)).RectTransform;
        area.runGoal = owner.Box("Away", Place.At(1, 0, 300, 20, 0, 0)).RectTransform;
        return area;
    }
}
