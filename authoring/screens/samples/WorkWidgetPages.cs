/*
 * Builds one page of widgets for work and decorations: moods with balloons, amounts, places to add
 * work, decoration tiles and a menu button with a flying icon. MakePage lays out the panel and
 * calls an Add method for all but the button, which it wires itself. These methods create the
 * visible parts and store them in the fields of a widget component, so that the component can
 * change them later.
 */
using Engine.UI;
using Mewkin2.Net;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>Widgets for work and for decorations that layouts can take as they are: ./play --show widgets-work.</summary>
sealed class WorkWidgetPages : IContent
{
    public void Declare(ContentList list) => list.BuiltIn("show/widgets-work", static () => Template.From(MakePage()));

    static SceneObject MakePage()
    {
        var top = Kit.New("WorkPage");
        var panel = top.SamplePanel("しごとと かざり");
        // Good and Bad are built alike and mirrored at the two edges; nothing here but the name
        // and place sets them apart.
        AddMood(panel.Box("Good", Place.At(0, 1, 70, -110, 400, 330)));
        AddMood(panel.Box("Bad", Place.At(1, 1, -70, -110, 400, 330)));
        AddCount(panel, "Enough", 70);
        AddCount(panel, "NotEnough", 300);
        AddPlace(panel, "Open", 560);
        AddPlace(panel, "Locked", 740);
        var row = panel.Box("Decorations", Place.Top(740, 240, 70));
        for (var i = 0; i < 3; i++)
            AddDeco(row, i);
        var button = panel.IconButton("Menu", Place.At(0.5f, 1, 0, -1040, 160, 150), Style.Calm, Icons.Get("decorate"));
        var way = button.Owner.Add<UIDecoMenuButton>();
        way.button = button;
        // The flying icon hangs on the panel and not on the button, so it can move freely of it.
        way.iconRoot = panel.Picture("Flying", Place.At(0.5f, 1, 200, -1050, 120, 120), Icons.Get("decorate")).Owner;
        way.sequencePlayer = way.iconRoot.Add<SimpleTweenSequencePlayer>();
        // PopIn is at index 0 and PopOut at index 1. Playing on enable is turned off below, so the
        // icon's appearance alone doesn't start them.
        way.sequencePlayer.list = [CommonMoves.Get(CommonMoves.PopIn), CommonMoves.Get(CommonMoves.PopOut)];
        way.sequencePlayer.isPlayOnEnable = false;
        return top;
    }

    static void AddMood(SceneObject owner)
    {
        var mood = owner.Add<UIAssignCondition>();
        mood.serifLabel = owner.Balloon("Balloon", Place.Bottom(56, 130), "");
        // Balloon returns its label, and the coloured ground is the Image on the label's parent.
        // The ! signs rely on that nesting.
        mood.bgBalloon = mood.serifLabel.Transform.Parent!.Owner.Get<Image>()!;
        // Each entry joins a set of signs with its words and balloon colour. Both sets take up the
        // same space above the balloon, which works because Signs hands them over switched off.
        mood.emotionMaster =
        [
            new UIAssignCondition.Param { EmotionRoot = Signs(owner, "Joy", "music"), serifTxt = "まかせてニャ！", baloonColor = Color.White },
            new UIAssignCondition.Param
            {
                EmotionRoot = Signs(owner, "Cry", "cat-sad"),
                serifTxt = "できるかニャ…",
                baloonColor = Color.Hex("#DCE9F5"),
                isScaleYOnly = true,
                animEase = Ease.OutQuad,
            },
        ];
    }

    static SceneObject Signs(SceneObject owner, string name, string icon)
    {
        var root = owner.Box(name, Place.Top(0, 120, 40));
        // The signs stand at -105, 0 and 105, the middle one 12 units higher, which gives a slight
        // arch.
        for (var i = 0; i < 3; i++)
            root.Picture($"Sign{i}", Place.Center((i - 1) * 105, i == 1 ? 12 : 0, 96, 96), Icons.Get(icon));
        root.SetActive(false);
        return root;
    }

    static void AddCount(SceneObject panel, string name, float left)
    {
        var owner = panel.Surface(name, Place.At(0, 1, left, -500, 200, 110), "field").Owner;
        owner.Picture("Icon", Place.At(0, 0.5f, 14, 0, 84, 84), Icons.Get("bag"));
        // Rich text is on so that markup in the amount, such as a colour, is applied and not
        // printed.
        owner.Add<UIAssignFertilizer>().amountText = owner.Text(
            "Amount", Place.Fill(100, 8, 12, 8), "", Style.Number.Centered() with { RichText = true });
    }

    static void AddPlace(SceneObject panel, string name, float left)
    {
        var button = panel.IconButton(name, Place.At(0, 1, left, -490, 150, 140), Style.Go, Icons.Get("plus"));
        var place = button.Owner.Add<UICreateReserveAdd>();
        place.addButton = button;
        // The offsets push the level sign 18 units out over the button's lower right corner. Its
        // object is kept apart from the count, so hiding it takes the number along.
        var level = button.Owner.Picture("Level", Place.At(1, 0, 18, -18, 84, 84), Skins.Get("level"));
        place.lvIconObj = level.Owner;
        // The with expression makes a changed copy, so the shared number style keeps its own size.
        place.lvCount = level.Owner.Text(
            "Count", Place.Fill(8, 10, 8, 8), "", (Style.Number with { Size = 34 }).Centered().Outlined(Style.Leaf),
            Style.OnDark);
    }

    static void AddDeco(SceneObject row, int index)
    {
        // The tiles are centred at -270, 0 and 270 and are 220 wide, with 50 between them.
        var owner = row.Surface($"Deco{index}", Place.At(0.5f, 0.5f, (index - 1) * 270, 0, 220, 220), "well").Owner;
        var thumbnail = owner.Add<UIThumbnailDeco>();
        thumbnail.selectFrame = owner.Surface("Chosen", Place.Fill(-8, -8, -8, -8), "card-chosen");
        thumbnail.icon = owner.ThingIcon<UIThumbnailBase>("Icon", Place.Fill(22, 22, 22, 22));
        thumbnail.usableAmountLabel = owner.Text(
            "Amount", Place.At(1, 0, -14, 8, 90, 52), "", (Style.Number with { Size = 36 }).Outlined(Color.White));
        // The amount's object is the label's own, so switching it off hides the number and leaves
        // the tile alone.
        thumbnail.amountObj = thumbnail.usableAmountLabel.Owner;
        thumbnail.unselectableLabel = owner.Text(
            "Used", Place.Fill(8, 8, 8, 8), "おいてあります",
            (Style.Small with { Weight = Engine.Text.FontWeight.ExtraBold }).Centered().Outlined(Color.White), Style.Mark);
        thumbnail.unselectableLabel.Owner.SetActive(false);
        // The name is anchored to the tile's bottom edge with its pivot at the top, so it hangs 8
        // units below. It is 40 wider than the tile, 260 in all, which still leaves 10 to its
        // neighbour at a step of 270.
        thumbnail.decoName = owner.Text(
            "Name", new Place(System.Numerics.Vector2.Zero, new(1, 0), new(0.5f, 1), new(0, -8), new(40, 48)), "",
            Style.Small.Centered());
        thumbnail.button = owner.Add<Button>().Calls(thumbnail.OnClick);
        thumbnail.btnInteractableGroup = owner.Add<UIButtonInteractableGroup>();
        var marks = thumbnail.decoMarkIconList = owner.Box("Marks", Place.Top(-16, 56)).Add<UIDecoMarkIconList>();
        // Index 0 has no picture, so the sprites start at 1. Inserting one in the middle would
        // shift the numbers of those after it.
        marks.markSprites =
        [
            null, Icons.Get("paw"), Icons.Get("music"), Icons.Get("brook"), Icons.Get("floors"),
            ContentBuild.Get<Engine.Rendering.Sprite>($"{PlacedDecorations.Icons}102107"),
        ];
        // The numeric value of Shore is used as a count, so the items run from 0 to one less than
        // it. The spread runs the lambda at once and in order: item 2 lands at 124, and the step
        // of 62 leaves 6 units between marks of 56.
        marks.items = [.. Enumerable.Range(0, (int)DecoMark.Shore).Select(i =>
        {
            var item = marks.Owner.Box($"Mark{i}", Place.At(0, 0.5f, i * 62, 0, 56, 56)).Add<UIDecoMarkIconListItem>();
            item.iconImage = item.Owner.Picture("Icon", Place.Fill(), null);
            return item;
        })];
    }
}
