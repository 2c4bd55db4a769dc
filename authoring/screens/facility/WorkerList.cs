using Engine.Physics;
using Engine.Rendering;
using Engine.Text;
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>Who works in a house, and below them those who could. Over the whole island there is the deck alone.</summary>
sealed class WorkerList : IContent
{
    /// <summary>As many as the longest fishing bridge has.</summary>
    const int Places = 6;

    const float CardWidth = 204, CardHeight = 264;

    public void Declare(ContentList list)
    {
        list.Screen<UIPlacement>(UIPlacement.AssetPath, MakeMenu);
        list.Add("placement/assign_slot_fct", static () => Template.From(MakeMark()));
    }

    static void MakeMenu(SceneObject top, UIPlacement screen)
    {
        var sheet = top.Panel("Workers", Place.At(0.5f, 0, 0, 24, 1032, CardHeight + 96), "はたらく おうちへ はこぼう");
        sheet.Add<WideWindowPlace>().widePosition = -Style.Gap;
        screen.transition = sheet.Transition(Moves.RiseIn(600), Moves.SinkOut(600));
        sheet.IconButton("Close", Place.At(1, 1, 20, 36, 120, 112), Style.No, Icons.Get("cross")).Calls(screen.OnClickChangeProductionUI);
        var deck = screen.uiPlacementMewkin = sheet.Box("Mewkins", Place.Fill()).Add<UIPlacementMewkin>();
        AddDeck(deck);
        deck.canAssignedLine = deck.Owner.Box("Line", Place.At(0.5f, 1, 0, 60, 0, 0)).RectTransform;
    }

    /// <summary>Lies on the floor of a house, where somebody could stand.</summary>
    static SceneObject MakeMark()
    {
        var owner = SceneObject.Draft("assign_slot_fct");
        owner.Layer = LayerDefine.IgnoreRaycast;
        var mark = owner.Add<AssignTargetSlotObject>();
        var body = owner.Add<BoxCollider>();
        (body.IsTrigger, body.Center, body.Size) = (true, new Vector3(0, 0.5f, 0), new Vector3(0.9f, 1.1f, 0.9f));
        var picture = new SceneObject("picture", owner.Transform).Add<SpriteRenderer>();
        (picture.Transform.LocalPosition, picture.Transform.LocalEuler) = (new Vector3(0, 0.04f, 0), new Vector3(90, 0, 0));
        (picture.Size, picture.AboveEverything) = (new Vector2(0.72f), true);
        (mark.slotCollider, mark.slotSprite) = (body, picture);
        mark.defaultSlotSprite = Skins.Get($"round-{Style.Calm.Name}");
        mark.dragCollisionSlotSprite = Skins.Get($"round-{Style.Go.Name}");
        picture.Sprite = mark.defaultSlotSprite;
        return owner;
    }

    public static UIPlacement Add(SceneObject top, float width, string title = "なかまを はこぼう")
    {
        var sheet = top.Panel("Workers", Place.At(0.5f, 0, 0, 24, width, 640), title);
        sheet.Add<WideWindowPlace>().widePosition = -Style.Gap;
        var placement = sheet.Add<UIPlacement>();
        placement.transition = sheet.Transition(Moves.RiseIn(800), Moves.SinkOut(800));
        sheet.IconButton("Recipes", Place.At(1, 1, 20, 36, 120, 112), Style.No, Icons.Get("cross"))
            .Calls(placement.OnClickChangeProductionUI).Marked(MarkerName.Placement_Button_ProductionFacility);
        var list = sheet.IconButton("List", Place.At(0, 1, -20, 36, 120, 112), Style.Calm, Icons.Get("search"));
        var deck = placement.uiPlacementMewkin = sheet.Box("Mewkins", Place.Fill()).Add<UIPlacementMewkin>();
        list.Calls(deck.OnClickOpenList);
        AddPlaces(deck);
        AddDeck(deck);
        deck.canAssignedLine = deck.Owner.Box("Line", Place.At(0.5f, 1, 0, 60, 0, 0)).RectTransform;
        return placement;
    }

    static void AddPlaces(UIPlacementMewkin deck)
    {
        var row = deck.Owner.Box("Places", Place.Top(96, 188, 40)).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (36, new Vector2(0.5f));
        deck.workers = [.. Enumerable.Range(0, Places).Select(i => AddPlace(row.Owner, i))];
    }

    static UIPlacementWorker AddPlace(SceneObject row, int number)
    {
        var owner = row.Box($"Place{number}", Place.Center(0, 0, 180, 180));
        var place = owner.Add<UIPlacementWorker>();
        if (number == 0)
            owner.Marked(MarkerName.Assign_Slot_Icon);
        owner.Surface("Well", Place.Fill(), "well").TouchTarget = false;
        place.emptyRoot = owner.Picture("Free", Place.Center(0, 0, 96, 96), Icons.Get("paw"), Style.OnDark.WithAlpha(0.5f)).Owner;
        place.takenRoot = owner.Box("Taken", Place.Fill());
        place.face = place.takenRoot.Mewkin("Face", Place.At(0.5f, 0, 0, 6, 164, 172));
        place.removeButton = place.takenRoot.IconButton("TakeOut", Place.At(1, 1, 24, 24, 80, 76), Style.No, Icons.Get("minus"))
            .Calls(place.OnClickRemove);
        return place;
    }

    static void AddDeck(UIPlacementMewkin deck)
    {
        deck.scrollView = deck.Owner.SideList("Deck", Place.Bottom(28, CardHeight + 24, 24)).Marked(MarkerName.Placement_MewkinList);
        deck.centering = deck.scrollView.Owner.Add<ScrollViewCenteringHorizontal>();
        (deck.centering.viewport, deck.centering.itemWidth, deck.centering.itemSpace, deck.centering.viewportMargin) =
            (deck.scrollView.Owner.RectTransform, CardWidth, Style.Gap, 32);
        deck.noneMewkinSign = deck.Owner.Box("Nobody", Place.Bottom(28, CardHeight + 24, 24));
        deck.noneMewkinSign.Text("Note", Place.Top(20, 80, 40), "みんな もう はたらいています", Style.Body.Centered(), Style.Faint);
        deck.noneMewkinSign.Button("Shop", Place.At(0.5f, 0, 0, 36, 480, 116), Style.Go, TextIdMewkinShopUI.Title.Word(), Icons.Get("cat"))
            .Calls(deck.OnClickOpenMewkinShopUI);
        deck.cell = AddCard(deck.Owner);
        deck.cell.Owner.Marked(MarkerName.Placement_Mewkin_Item);
    }

    public static UIPlacementMewkinItem AddCard(SceneObject holder)
    {
        var owner = holder.Box("Card", Place.Center(0, 0, CardWidth, CardHeight));
        var card = owner.Add<UIPlacementMewkinItem>();
        owner.Surface("Paper", Place.Fill(-2, -2, -2, -2), "card");
        card.face = owner.Mewkin("Face", Place.At(0.5f, 1, 0, -4, 188, 204));
        card.nameText = owner.Text(
            "Name", Place.Bottom(12, 48, 12), "", Style.Body.Centered() with { Size = 30, Wrap = false, SmallestSize = 24 });
        card.assignAnimParam.ScaleCurve = Curve.Linear(0, 1, 1, 0.35f);
        card.assignAnimParam.FallCurveY = new Curve(new CurveKey(0, 0, 5, 5), new CurveKey(0.4f, 0.9f), new CurveKey(1, 0, -3, -3));
        card.decoBonusRoot = owner.Picture("Found", Place.At(1, 1, 16, 12, 76, 76), Icons.Get("present")).Owner;
        // A house's name takes two lines, below the face.
        var busy = owner.Surface("Busy", Place.At(0.5f, 0, 0, 56, 200, 62), "tag");
        (busy.Color, busy.TouchTarget, card.busyRoot) = (Style.Calm.Bottom, false, busy.Owner);
        card.busyText = busy.Owner.Text(
            "Text", Place.Fill(10, 2, 10, 4), "",
            (Style.Small with { Size = 22, LineHeight = 1.1f, Weight = FontWeight.ExtraBold, SmallestSize = 18 }).Centered(), Style.OnDark);
        return card;
    }
}
