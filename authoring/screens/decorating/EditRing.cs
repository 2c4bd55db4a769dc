using Engine.UI;

namespace Authoring.Screens;

/// <summary>The buttons around what the player has taken up.</summary>
static class EditRing
{
    /// <summary>Of the buttons from the middle, which lies over the object.</summary>
    const float Radius = 250;

    public static UIEditButtons Make(SceneObject parent)
    {
        var top = parent.Box("EditButtons", Place.Center(0, 0, 0, 0));
        var ring = top.Add<UIEditButtons>();
        (ring.screenMargin, ring.blinkData) = (new Vector2(330, 430), Blinking());
        var body = top.Box("Ring", Place.Center(0, 0, 0, 0));
        ring.canvasGroup = body.Add<CanvasGroup>();
        ring.transition = body.PopTransition();
        ring.buttonRoot = body.Box("Buttons", Place.Center(0, 0, 0, 0));
        var handle = ring.buttonRoot.Box("Handle", Place.Center(0, 0, 170, 170));
        handle.Add<TouchArea>();
        handle.Add<EditButtonCircleInputHandler>();
        ring.stockButton = AddButton(ring.buttonRoot, "Store", 205, Style.Calm, "bag").Calls(ring.OnClickStock)
            .Marked(MarkerName.EditObject_Return);
        ring.cancelButton = AddButton(ring.buttonRoot, "Cancel", 245, Style.No, "cross").Calls(ring.OnClickCancel)
            .Marked(MarkerName.EditObject_Close);
        ring.applyButton = AddButton(ring.buttonRoot, "Apply", 295, Style.Go, "check").Calls(ring.OnClickApply)
            .Marked(MarkerName.EditObject_Put);
        ring.applyButton.Get<ButtonSE>()!.defaultClickSE = ButtonSE.SEType.FacilityDecoEditApply;
        ring.rotateButton = AddButton(ring.buttonRoot, "Turn", 335, Style.Calm, "turn").Calls(ring.OnClickFlip)
            .Marked(MarkerName.EditObject_Rotation);
        ring.canPutCountRoot = ring.buttonRoot.Surface("Left", Place.Center(0, -Radius - 130, 214, 72), "pill").Owner;
        ring.canPutCountRoot.Text("Word", Place.Fill(24, 0, 96, 0), "のこり", Style.Small, Style.Faint);
        ring.canPutCount = ring.canPutCountRoot.Text("Count", Place.Fill(112, 0, 16, 0), "", Style.Number.Centered());
        ring.itemPrice = ring.buttonRoot.Price("Price", Place.Center(0, -Radius - 130, 230, 84));
        // Below the sign of the screen on which things are rearranged.
        ring.noRoomText = parent.Balloon("NoRoom", Place.At(0.5f, 1, 0, -222, 660, 156), "", tailAt: null);
        ring.noRoomRoot = ring.noRoomText.Owner.Transform.Parent!.Owner;
        ring.noRoomRoot.SetActive(false);
        return ring;
    }

    /// <summary>The icons of what is put away.</summary>
    public static UIFacilityDecoStockDirection MakeFlights(SceneObject layer)
    {
        var flights = layer.Add<UIFacilityDecoStockDirection>();
        flights.storage = layer.Picture("Storage", Place.At(1, 0, -55, 260, 130, 130), Icons.Get("decorate")).Owner.PopTransition();
        var icon = layer.ThingIcon<UIThumbnailBase>("Icon", Place.Center(0, 0, 180, 180));
        flights.iconTemplate = icon.Owner.Add<UIStockObjectIcon>();
        flights.iconTemplate.icon = icon;
        flights.iconTemplate.Owner.SetActive(false);
        return flights;
    }

    static Button AddButton(SceneObject parent, string name, float degrees, ButtonKind kind, string icon)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return parent.IconButton(name, Place.Center(cos * Radius, sin * Radius, 136, 128), kind, Icons.Get(icon));
    }

    /// <summary>Things that are taken up glow softly; where they can't stay, they turn red.</summary>
    static BlinkData Blinking()
        => new(0.02f, 0.16f, 5f, new BlinkData.ColorData { Key = "error", Color = Color.Hex("#FF8A8A") }) { Name = "blinking" };
}
