using Engine.UI;
using Vorneth.CanvasUIExtension;

namespace Mewkin2;

public sealed class ButtonMarker : RectTransformMarker
{
    public Button? button;

    public Button? Button => (button ??= Get<Button>()).OrNull();

    /// <summary>The header's back button belongs to a different screen each time.</summary>
    public void ChangeMarker(MarkerName name)
    {
        Unregister();
        key = name;
        Register();
    }
}

/// <summary>On a recycling list.</summary>
public sealed class ScrollViewMarker : RectTransformMarker
{
    public ScrollView? scrollView;

    /// <summary>The list is only moved when it has at least so many lines.</summary>
    public int requiredScrollToLine = 2;

    public ScrollView? ScrollView => (scrollView ??= Get<ScrollView>()).OrNull();
    public int RequiredScrollToLine => requiredScrollToLine;
}

public sealed class ShopMarker : RectTransformMarker
{
    public UIShopTop? shop;

    public UIShopTop? Shop => shop ??= Get<UIShopTop>();
}

/// <summary>On the answers of a talk.</summary>
public sealed class TalkSelectButtonMarker : RectTransformMarker
{
    public UIMessageSelect? messageSelect;
}

/// <summary>Somewhere above the list of those who could work.</summary>
public sealed class WorkerListMarker : RectTransformMarker
{
    public UIPlacement? assignWorker;

    public UIPlacement? AssignWorker => assignWorker ??= Owner.Find<UIPlacement>(inactive: true);
}

/// <summary>On what a house can make.</summary>
public sealed class CreateListMarker : RectTransformMarker
{
    public UICreationList? creationList;

    public UICreationList? CreationList => creationList ??= Get<UICreationList>();
}

/// <summary>On the tray of a field or a barn.</summary>
public sealed class ProductionPalletMarker : RectTransformMarker
{
    public UIProductionPallet? pallet;

    public UIProductionPallet? Pallet => pallet ??= Get<UIProductionPallet>();
}
