/*
 * Builds the drawer of things at the left edge: a sliding box with a paper, a grid of things, a
 * handle and a bag into which collected things go. Add makes the box and its slide, AddCell the
 * pattern for one thing, and AddBox the bag with its two tween players; all of it ends up in the
 * fields of one UIAssignItemInventory.
 */
using Engine.UI;
using UI.TweenAnimation;

namespace Authoring.Screens;

/// <summary>The player's things at the left edge, three in a row.</summary>
static class ItemInventory
{
    const float HandleWidth = 76;

    /// <summary>The place is that of the open panel; the handle sticks out of it.</summary>
    public static UIAssignItemInventory Add(SceneObject parent, Place place, float cell = 122)
    {
        var owner = parent.Box("Inventory", place).Marked(MarkerName.AssignItemInventory_Object);
        var inventory = owner.Add<UIAssignItemInventory>();
        // The paper reaches 60 beyond the left edge, as OutBack overshoots before it settles and
        // would otherwise open a gap there. The grid's left inset of 68 takes this back: 68 - 60
        // leaves 8, the same as at the right.
        var paper = owner.Panel("Panel", Place.Fill(-60, 0, HandleWidth, 0));
        inventory.scrollView = paper.GridList("Things", Place.Fill(68, 16, 8, 16), columns: 3, left: 8, spacing: 6);
        inventory.cell = AddCell(paper, cell);
        inventory.openButton = owner.IconButton("Handle", Place.At(1, 0.5f, 20, 0, 112, 124), Style.Calm, Icons.Get("bag"))
            .Calls(inventory.OnClickButton).Marked(MarkerName.AssignItemInventory_Pullout);
        // The slide distance comes from place.Size.X, so the place needs a fixed width and not a
        // stretched one. A box 470 wide moves by 470 - 76 + 12 = 406 and leaves 64 for the handle.
        inventory.transition = owner.Add<UITransitionSlide>();
        (inventory.transition.target, inventory.transition.hideOffset, inventory.transition.showEaseType)
            = (owner.RectTransform, place.Size.X - HandleWidth + 12, Vorneth.CanvasUIExtension.Ease.Type.OutBack);
        (inventory.transition.showDuration, inventory.transition.hideDuration) = (0.3f, 0.2f);
        AddBox(inventory, owner);
        return inventory;
    }

    static UIAssignItemInventoryItem AddCell(SceneObject parent, float size)
    {
        var owner = parent.Box("Thing", Place.Center(0, 0, size, size));
        var cell = owner.Add<UIAssignItemInventoryItem>();
        var well = owner.Surface("Well", Place.Fill(4, 4, 4, 4), "well");
        cell.itemCover = owner.Surface("Needed", Place.Fill(-2, -2, -2, -2), "card-chosen");
        cell.itemCover.TouchTarget = false;
        cell.itemIcon = owner.ThingIcon<UIThumbnailBase>("Icon", Place.Fill(12, 12, 12, 12));
        cell.hasAmountLabel = owner.Text(
            "Amount", Place.Bottom(2, 40, 8), "",
            (Style.Number with { Size = size * 0.26f, RichText = true }).Outlined(Color.White));
        cell.hasAmountRoot = cell.hasAmountLabel.Owner;
        // The button sits on the whole cell but tints only the well.
        owner.Add<Button>().Calls(cell.OnClick).Heard().Target = well;
        return cell;
    }

    static void AddBox(UIAssignItemInventory inventory, SceneObject owner)
    {
        var box = owner.Picture("CollectBox", Place.At(1, 0, 40, 40, 150, 150), Icons.Get("bag"));
        box.Owner.Tag("box");
        inventory.collectItemAnimationTarget = box.Rect;
        // This player sits on the inventory and finds the bag by its tag; the next one sits on the
        // bag itself, so its move needs no tag.
        inventory.itemInventoryTweenPlayer = Player(owner, Moves.PopIn("box"), Moves.PopOut("box"));
        inventory.collectBoxTweenPlayer = Player(box.Owner, Moves.PopIn());
        box.Owner.SetActive(false);

        static SimpleTweenSequencePlayer Player(SceneObject at, params TweenDataSequence[] moves)
        {
            var player = at.Add<SimpleTweenSequencePlayer>();
            (player.list, player.isPlayOnEnable) = (moves, false);
            return player;
        }
    }
}
