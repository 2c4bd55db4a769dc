using Engine.UI;
using Mewkin2.Puzzle;

namespace Mewkin2;

/// <summary>Marks a part of a cell, which lessons find through the cell.</summary>
public class ChildMarker : Component, IUIHighlight
{
    public ChildMarkerName key;

    public ChildMarkerName Key => key;
    public RectTransform? RectTransform => Transform as RectTransform;
    public void StartHighlight() => Utility.StartUIHighlight(Owner);
    public void EndHighlight() => Utility.EndGlobalUIFade();
}

public sealed class ChildButtonMarker : ChildMarker
{
    Button? button;

    public Button? Button => (button ??= Get<Button>()).OrNull();
}

public sealed class ProductionPalletItemMarker : ChildMarker
{
    UIProductionPalletItem? item;

    public UIProductionPalletItem? PalletItem => item ??= Get<UIProductionPalletItem>();
}

/// <summary>On the missions of one kind.</summary>
public sealed class MissionCategoryGroupMarker : ChildMarker
{
    UIMissionCategoryGroup? group;

    public UIMissionCategoryGroup? PalletItem => group ??= Get<UIMissionCategoryGroup>();
}

/// <summary>On a piece of the puzzle's board.</summary>
public sealed class PuzzlePieceMarker : ChildMarker
{
    CanvasUIPuzzleCell? cell;

    public CanvasUIPuzzleCell? Cell => cell ??= Get<CanvasUIPuzzleCell>();
    public Button? Button => Cell?.Button;
}

public static class ISearchableScrollViewElementExtension
{
    /// <summary>The part of a list's cell that carries the name; none while it isn't on show.</summary>
    public static ChildMarker? GetMarker(this RectTransform? element, ChildMarkerName key)
        => element.OrNull()?.Owner.FindAll<ChildMarker>().Find(marker => marker.key == key);
}
