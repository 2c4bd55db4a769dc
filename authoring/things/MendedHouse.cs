using Authoring.Behaviours.Work;
using Authoring.Clay;
using Engine;
using Mewkin2;

namespace Authoring;

/// <summary>A house that belongs to the island: the player mends it, and then it works like any other, but can't be moved.</summary>
/// <param name="place">The broken place that it was.</param>
abstract class MendedHouse(int number, int place, ClayModel model, Func<Craft> craft) : PlacedHouse(number, model, craft)
{
    protected override bool IsBuilt => false;

    protected override FacilityControl AddControl(SceneObject root)
    {
        var control = root.Add<FixedAreaFacilityTargetControl>();
        control.fixedAreaFacilityId = place;
        return control;
    }

    public void Open(SceneObject root) => Raise(root);
}
