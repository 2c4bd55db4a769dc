using Engine.Text;
using Engine.UI;

namespace Authoring.Screens;

/// <summary>What stands above lists.</summary>
public static partial class Kit
{
    /// <summary>Tells the order of a list; its left half changes it, its right half turns it round.</summary>
    public static SortFilterListManager SortButton(this SceneObject parent, string name, Place place)
    {
        var button = AddSorting(parent.Box(name, place));
        (button.buttonLeft, button.textSortName) = button.Owner.SortName("Order", Place.Fill(0, 0, 136, 0));
        return Finish(button, Place.At(1, 0.5f, 0, 0, 120, 112));
    }

    /// <summary>The same without words, one half above the other.</summary>
    public static SortFilterListManager SortColumn(this SceneObject parent, string name, Place place)
    {
        var button = AddSorting(parent.Box(name, place));
        button.buttonLeft = button.Owner.IconButton("Order", Place.At(0.5f, 1, 0, 0, 120, 112), Style.Calm, Icons.Get("sort"));
        return Finish(button, Place.At(0.5f, 0, 0, 0, 120, 112));
    }

    static UISortFilterButton AddSorting(SceneObject owner)
    {
        var manager = owner.Add<SortFilterListManager>();
        // The button listens to the manager from its own creation on.
        var button = owner.Add<UISortFilterButton>();
        button.owner = manager;
        return button;
    }

    static SortFilterListManager Finish(UISortFilterButton button, Place direction)
    {
        button.filterActiveImage = button.buttonLeft.Owner.Surface("Filtered", Place.At(1, 1, 6, 6, 60, 60), "badge").Owner;
        button.filterActiveImage.Picture("Icon", Place.Center(0, 0, 44, 44), Icons.Get("filter"));
        button.filterActiveImage.SetActive(false);
        button.buttonRight = button.Owner.IconButton("Direction", direction, Style.Calm, Icons.Get("up"));
        button.ascendingIcon = button.buttonRight.Owner.FindByName("Icon")!;
        button.descendingIcon = button.ascendingIcon.Transform.Parent!.Owner.Picture(
            "Down", Place.Center(0, 0, 84, 84), Icons.Get("down")).Owner;
        return button.owner!;
    }

    /// <summary>Tells the order of a list; the longest names fill it.</summary>
    public static (Button Button, Label Text) SortName(this SceneObject parent, string name, Place place)
    {
        var button = parent.Button(name, place, Style.Calm, "", Icons.Get("sort"));
        var text = button.Owner.FindByName("Text")!.Get<Label>()!;
        Place.At(0, 0.5f, 18, 0, 60, 60).Apply(button.Owner.FindByName("Icon")!.RectTransform!);
        Place.Fill(82, 0, 28, 0).Apply(text.Owner.RectTransform!);
        text.Style = text.Style with { Size = 34, Overflow = TextOverflow.Shrink };
        return (button, text);
    }

    /// <summary>Turns the pages of a long list: where the player is, and an arrow on each side.</summary>
    public static UIPaging Pages(this SceneObject parent, string name, Place place)
    {
        var owner = parent.Box(name, place);
        var paging = owner.Add<UIPaging>();
        paging.prevButton = owner.IconButton("Back", Place.At(0, 0.5f, 0, 0, 124, 120), Style.Calm, Icons.Get("back"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(paging.OnClickPrev);
        paging.nextButton = owner.IconButton("Next", Place.At(1, 0.5f, 0, 0, 124, 120), Style.Calm, Icons.Get("next"))
            .Sounds(ButtonSE.SEType.ArrowClick).Calls(paging.OnClickNext);
        var numbers = owner.Surface("Numbers", Place.Center(0, 0, 220, 84), "pill").Owner;
        paging.currentPageText = numbers.Text("Current", Place.At(0, 0.5f, 16, 0, 76, 60), "1", Style.Number);
        numbers.Text("Of", Place.Center(0, 0, 28, 60), "/", Style.Number.Centered());
        paging.maxPageText = numbers.Text("Last", Place.At(1, 0.5f, -16, 0, 76, 60), "1", Style.Number with { Align = TextAlign.Left });
        return paging;
    }

    /// <summary>A field that finds things by their names, with a cross to empty it.</summary>
    public static (InputField Field, Button Clear) SearchField(this SceneObject parent, string name, Place place)
    {
        var field = parent.Input(name, place, "なまえで さがす", 20);
        var clear = field.Owner.IconButton("Clear", Place.At(1, 0.5f, -8, 0, 88, 84), Style.No, Icons.Get("cross"));
        field.Eraser = clear.Owner;
        return (field, clear);
    }
}
