using Engine.UI;
using UI.TweenAnimation;
using Anchor = Mewkin2.UIItemCollecting.PositionAnchor;

namespace Authoring.Screens;

/// <summary>A slip of paper in a corner: what is being gathered, and how many are still missing.</summary>
sealed class CollectingPanel : IContent
{
    public const string Path = "UI/Front/ItemCollecting";

    public void Declare(ContentList list) => list.BuiltIn(Path, static () => Template.From(Make()));

    static SceneObject Make()
    {
        var top = Kit.New("ItemCollecting", Place.At(0, 0, 36, 420, 300, 170));
        var panel = top.Add<UIItemCollecting>();
        panel.AnchorDatas =
        [
            new() { Anchor = Anchor.LeftBottom, Offset = new Vector2(24, 590) },
            new() { Anchor = Anchor.CenterBottom, Offset = new Vector2(0, 40) },
            new() { Anchor = Anchor.FacilityAssign, Offset = new Vector2(-24, 1020) },
            new() { Anchor = Anchor.Shipping, Offset = new Vector2(-24, 960) },
        ];
        var body = top.Box("Body", Place.Fill());
        body.Tag("body");
        body.Surface("Paper", Place.Fill(-8, -8, -8, -8), "card");
        body.Text("Title", Place.Top(10, 36, 20), "あつめる", Style.Small.Centered(), Style.Faint);
        panel.itemIcon = body.ThingIcon<UIThumbnailBase>("Thing", Place.At(0, 0, 20, 14, 110, 110));
        panel.amountText = body.Text("Missing", Place.At(1, 0, -28, 22, 150, 90), "", Style.Number with { Size = 56 }, Style.Mark);
        panel.completeRoot = body.Picture("Done", Place.At(1, 0, -36, 20, 100, 100), Icons.Get("done")).Owner;
        panel.sequencePlayer = top.Add<SimpleTweenSequencePlayer>();
        panel.sequencePlayer.isPlayOnEnable = false;
        panel.sequencePlayer.list =
        [
            Moves.PopIn("body"), Moves.PopOut("body"),
            Moves.Of("complete", new TweenDataScale
            {
                TargetTag = "body",
                Curve = Moves.Through((0, 1), (0.1f, 1.16f), (0.22f, 0.96f), (0.32f, 1)),
            }),
        ];
        top.Add<Button>().Calls(panel.OnTap).Heard();
        return top;
    }
}
