using Engine.UI;
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>Offers one more place in a house's queue, as soon as the player's level allows it.</summary>
public sealed class UICreateReserveAdd : Component
{
    public Button addButton = null!;

    /// <summary>Tells which level it takes.</summary>
    public SceneObject lvIconObj = null!;

    public Label lvCount = null!;

    [field: NotSaved] public bool IsEnoughLevel { get; private set; }

    /// <param name="type">The kind of house.</param>
    /// <param name="facilityId">The house.</param>
    /// <param name="level">The level that brings the place. Without such a level there is nothing to offer.</param>
    public void Setup(TypeOfIFacility type, int facilityId, int level)
    {
        var record = ServerDataManager.I.FacilityLevel.GetData(type, facilityId, level);
        Owner.SetActiveCheck(record is not null);
        if (record is null)
            return;
        IsEnoughLevel = PlayerArea.Level >= record.NeedUserLevel;
        addButton.Interactable = IsEnoughLevel;
        lvIconObj.SetActiveCheck(!IsEnoughLevel);
        lvCount.Text = $"{record.NeedUserLevel}";
    }
}
