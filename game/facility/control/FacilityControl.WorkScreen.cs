using Mewkin2.Net;

namespace Mewkin2;

// What the house tells the screen on which the player puts it to work.
public partial class FacilityControl
{
    /// <summary>Null while the player doesn't look in.</summary>
    UIAssign? WorkScreen => GameUI.IsValid && GameUI.I.Stacker.Get<UIAssign>() is { } screen && screen.Target == this ? screen : null;

    /// <summary>A product is done: unless the player is busy here, they are taken back to where it is collected.</summary>
    void TellWorkScreen()
    {
        if (WorkScreen is not { } screen)
            return;
        screen.RefreshReserveUI();
        if (!IsStopAutoClose)
            screen.TryAutoClose(() => isForceClose = true);
    }

    /// <summary>An order won't be made.</summary>
    void TellRefusal()
    {
        if (GameUI.IsValid && GameUI.I.Stacker.GetUppermost<UIAssignBase>() is { } screen && screen.Target == this)
            screen.OnRefusedOrder();
    }

    /// <summary>What an order takes is gone for the player at once, before the server has heard of it.</summary>
    static void SubMaterialItemAmount(CreateData order) => ChangeMaterials(order, -1);

    /// <summary>The server didn't want the order, or takes them itself.</summary>
    static void GiveBackMaterials(CreateData order) => ChangeMaterials(order, +1);

    static void ChangeMaterials(CreateData order, int sign)
    {
        foreach (var material in ServerDataManager.I.Recipe.Get(order.RecipeId)?.RecipeMaterial ?? [])
            if (ServerDataManager.I.UserItem.Get(material.ItemId) is { } item)
                item.ChangeAhead(sign * material.UseCount);
    }
}
