/*
 * Builds the map on which workers are given to houses. Make lays a full-screen root for the
 * houses, puts one hidden arch there as the template, and sets the button and header over it. Arch
 * joins the round places, the count of those missing, the labels and the balloon of wishes, and
 * gives each to a field of UIPlacementMewkinSlot. What is shown only at times starts hidden, so
 * the component must switch it on.
 */
using Engine.UI;
using Multilingual;

namespace Authoring.Screens;

/// <summary>The island from above with an arch of faces over every house.</summary>
sealed class WorkMap : IContent
{
    /// <summary>The most workers that any house takes.</summary>
    const int Places = 6;

    /// <summary>
    /// One array serves all places, so a colour written through one of them would change the others
    /// as well.
    /// </summary>
    static readonly Color[] Rarities = [Style.Leaf, Style.Sea, Style.Coin, Style.Ruby];

    public void Declare(ContentList list) => list.Screen<UIAssignMap>(UIAssignMap.AssetPath, Make);

    static void Make(SceneObject top, UIAssignMap screen)
    {
        screen.slotRoot = top.Box("Houses", Place.Fill()).RectTransform;
        screen.slotTemplate = Arch(screen.slotRoot.Owner);
        // In the middle of wide windows it would lie over the houses at the shore.
        var beside = top.Button("Carry", Place.At(0.5f, 0, 0, 48, 560, 124), Style.Calm, "なかまを はこぶ", Icons.Get("paw"))
            .Calls(screen.OnClickPlacement).Owner.Add<WideWindowPlace>();
        (beside.wideAnchor, beside.widePosition) = (0, Style.Margin);
        screen.header = top.Header("だれが どこで？");
    }

    static UIPlacementMewkinSlot Arch(SceneObject parent)
    {
        // House, Life and Popup have no size and serve as points, so everything in them is
        // measured from the middle. Being nested, each can be moved or scaled without touching the
        // others: the pop works on Life, and popupRoot is the one inside it.
        var owner = parent.Box("House", Place.Center(0, 0, 0, 0));
        var arch = owner.Add<UIPlacementMewkinSlot>();
        var life = owner.Box("Life", Place.Center(0, 0, 0, 0));
        arch.transition = life.PopTransition();
        var popup = life.Box("Popup", Place.Center(0, 0, 0, 0));
        arch.popupRoot = popup.RectTransform;
        // All six places are made on the same point and still have to be spread out.
        arch.slots = [.. Enumerable.Range(0, Places).Select(i => Slot(popup, arch, i))];
        arch.countText = popup.Plate("Missing", Place.Center(0, 92, 72, 56), "1", Style.Mark);
        arch.countRoot = arch.countText.Transform.Parent!.Owner;
        arch.paramSign = Wishes(popup);
        arch.workingLabelRoot = popup.Plate(
            "Working", Place.Center(0, -86, 210, 48), TextIdFacilityAndExpedition.IgnoreType_0.Word(),
            Style.Calm.Bottom).Owner.Transform.Parent!.Owner;
        // Ready lies on the same spot as Working, so the two should not show together. The
        // transition is added before the plate is hidden.
        var ready = popup.Plate("Ready", Place.Center(0, -86, 210, 48), "そろった！", Style.Go.Bottom).Owner.Transform.Parent!.Owner;
        arch.slotReadyTransition = ready.PopTransition();
        ready.SetActive(false);
        owner.SetActive(false);
        return arch;
    }

    /// <summary>Whom the house would like to have; above all the rest.</summary>
    static UIPlacementParamSign Wishes(SceneObject popup)
    {
        var owner = popup.Surface("Wishes", Place.Center(0, 176, 200, 84), "balloon").Owner;
        var sign = owner.Add<UIPlacementParamSign>();
        sign.transition = owner.PopTransition();
        var row = owner.Box("Icons", Place.Fill()).Add<HorizontalLayout>();
        (row.Spacing, row.Align) = (4, new Vector2(0.5f));
        // Three icons of 56 with gaps of 4 take 176 of the balloon's 200. Each starts hidden, so
        // only the wishes in use take up room in the row.
        sign.paramIcons = [.. Enumerable.Range(0, 3).Select(i => row.Owner.Picture($"Icon{i}", Place.Center(0, 0, 56, 56), null))];
        foreach (var icon in sign.paramIcons)
            icon.Owner.SetActive(false);
        owner.SetActive(false);
        return sign;
    }

    static UIPlacementMewkinSlotListItem Slot(SceneObject popup, UIPlacementMewkinSlot arch, int index)
    {
        var owner = popup.Box($"Place{index}", Place.Center(0, 0, 110, 110));
        var slot = owner.Add<UIPlacementMewkinSlotListItem>();
        slot.fullEffect = owner.Picture("Glow", Place.Fill(-14, -14, -14, -14), Skins.Get("disc"), Style.Exp.WithAlpha(0.45f)).Owner;
        // The ground is drawn over the frame with an inset of 7, so a ring 7 wide is left in the
        // colour of the rarity. The frame also takes the touches for the button.
        slot.rarityFrame = owner.Picture("Frame", Place.Fill(), Skins.Get("disc"), Style.PaperEdge);
        slot.rarityFrame.TouchTarget = true;
        var ground = owner.Picture("Ground", Place.Fill(7, 7, 7, 7), Skins.Get("disc"), Style.Card).Owner;
        slot.emptyRoot = ground.Picture("Paw", Place.Fill(20, 20, 20, 20), Icons.Get("paw"), Style.Faint.WithAlpha(0.5f)).Owner;
        slot.enableRoot = ground.Box("Mewkin", Place.Fill());
        // The icon component and its picture are made without an image, and the picture is
        // switched off so that no blank square shows.
        slot.mewkinIcon = slot.enableRoot.Add<Mewkin2DIcon>();
        slot.mewkinIcon.image = slot.enableRoot.Picture("Picture", Place.Fill(4, 6, 4, 2), null);
        (slot.mewkinIcon.image.KeepAspect, slot.mewkinIcon.image.Enabled) = (true, false);
        slot.rarityColors = Rarities;
        // A tap goes to the arch and not to the place, so every face of a house does the same.
        owner.Add<Button>().Heard().Calls(arch.OnClick);
        return slot;
    }
}
