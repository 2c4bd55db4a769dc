using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>What floats over houses that want workers, or that can be built.</summary>
static class WorkMarkers
{
    /// <summary>A bouncing paw over a free place.</summary>
    public static SceneObject MakeSlot()
    {
        var top = MarkerLayer.Marker<UIAssignMewkinSlotIcon>("AssignMewkinSlotIcon");
        var marker = top.Get<UIAssignMewkinSlotIcon>()!;
        var (life, paper) = Balloon(top, 132, 128);
        marker.transition = life.PopTransition();
        paper.Picture("Paw", Place.Center(0, 4, 84, 84), Icons.Get("paw"));
        paper.Picture("Plus", Place.At(1, 1, 12, 8, 56, 56), Icons.Get("plus"), Style.Go.Top);
        marker.showingTween = Bobbing(life);
        marker.hintPosition = top.Box("HintPlace", Place.Center(0, 110, 0, 0)).RectTransform;
        return top;
    }

    /// <summary>An animal sleeps for want of something to do.</summary>
    public static SceneObject MakeRest()
    {
        var top = MarkerLayer.Marker<UIAssignAnimalFarm>("AssignAnimalFarm");
        var (life, paper) = Balloon(top, 104, 100);
        top.Get<UIAssignAnimalFarm>()!.transition = life.PopTransition();
        paper.Picture("Hungry", Place.Center(0, 4, 68, 68), Icons.Get("plus"), Style.Go.Top);
        return top;
    }

    public static SceneObject MakeName()
    {
        var top = MarkerLayer.Marker<UIAssignMewkinInfo>("AssignMekwinInfo");
        var marker = top.Get<UIAssignMewkinInfo>()!;
        marker.transition = top.PopTransition();
        marker.nameText = top.Plate("Name", Place.Center(0, 0, 220, 52), "", Style.Go.Bottom);
        marker.root = marker.nameText.Transform.Parent!.Owner;
        return top;
    }

    /// <summary>How many are missing.</summary>
    public static SceneObject MakeAlert()
    {
        var top = MarkerLayer.Marker<UIPlacementAssignAlert>("PlacementAssignAlertIcon");
        var marker = top.Get<UIPlacementAssignAlert>()!;
        var paper = Button(top, marker, "cat-surprised").Calls(marker.OnClickBalloonBotton).Owner;
        marker.countText = paper.Badge("1");
        return top;
    }

    public static SceneObject MakeCanBuild()
    {
        var top = MarkerLayer.Marker<UICanBuildingIcon>("CanBuildingIcon");
        var marker = top.Get<UICanBuildingIcon>()!;
        var paper = Button(top, marker, "make").Calls(marker.OnClickBalloonBotton).Owner;
        marker.adjustDirectionObjects =
        [
            new() { Direction = AdjustWorldUIDirection.Bottom, Object = paper.FindByName("Tail")! },
            .. Bubbles.Pointers(paper).Select(static pointer => new UICanBuildingIcon.AdjustWorldUIDirectionObject
            {
                Direction = pointer.Direction, Object = pointer.Object,
            }),
        ];
        return top;
    }

    static Button Button(SceneObject top, UIObjectBalloonBase marker, string icon)
    {
        var (life, paper) = Balloon(top, 148, 140);
        (marker.rootRect, marker.transition, marker.balloonTween) = (life.RectTransform, life.PopTransition(), Bobbing(paper));
        paper.Picture("Icon", Place.Center(0, 4, 100, 100), Icons.Get(icon));
        return paper.Add<Button>();
    }

    /// <summary>Grows out of its tail, which points at the place.</summary>
    static (SceneObject Life, SceneObject Paper) Balloon(SceneObject top, float width, float height)
    {
        var life = top.Box("Life", Place.Center(0, 0, 0, 0));
        var paper = life.Surface(
            "Balloon",
            new Place(new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f, 0), new Vector2(0, 28), new Vector2(width, height)),
            "balloon").Owner;
        paper.Picture(
            "Tail",
            new Place(new Vector2(0.5f, 0), new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(0, 24), new Vector2(58, 44)),
            Skins.Get("balloon-tail"));
        return (life, paper);
    }

    static SimpleTweenSequencePlayer Bobbing(SceneObject owner)
    {
        var player = owner.Add<SimpleTweenSequencePlayer>();
        (player.list, player.isPlayOnEnable) = ([Moves.Bob(14, 0.9f)], false);
        return player;
    }
}
