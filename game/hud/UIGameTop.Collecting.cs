using Mewkin2.Net;

namespace Mewkin2;

// The panel with what the player is gathering.
public sealed partial class UIGameTop
{
    UIItemCollecting? m_ItemCollecting;

    /// <summary>None while the player gathers nothing in particular.</summary>
    public UIItemCollecting? ItemCollecting => m_ItemCollecting;

    public void OpenItemCollecting(UIItemCollecting.CollectingParam param)
    {
        param.ShowPosition = FrontUIPosition.GameUI;
        if (m_ItemCollecting is { } open)
        {
            if (open.IsCollectingTarget(param.ItemCategory, param.ItemId))
            {
                open.UpdateCount();
                return;
            }
            open.Close();
        }
        m_ItemCollecting = GameUI.I.FrontUI.Open(FrontUIType.ItemCollecting, param) as UIItemCollecting;
    }

    /// <summary>The panel has gone back.</summary>
    public void ResetItemCollecting(UIItemCollecting closed)
    {
        if (m_ItemCollecting == closed)
            m_ItemCollecting = null;
    }

    public void CloseItemCollecting() => m_ItemCollecting?.TryClose();
    void IGameHud.UpdateItemCollecting() => m_ItemCollecting?.UpdateCount();

    /// <summary>Over a house that makes what is gathered, the panel stays.</summary>
    void IGameHud.KeepItemCollecting(IUserFacility facility)
    {
        if (m_ItemCollecting is { } panel
            && ServerDataManager.I.Item.Get(panel.CollectingItemId)?.GetCreateFacilityIds().Contains(facility.FacilityId) == true)
            panel.IsIgnoreClose = true;
    }

    void IGameHud.UpdateAssignItemInventory() => m_Header.UpdateAssignItemInventory();
}
