/*
 * Holds one batch that gathers and one that is under way; StartCommunication turns the first into
 * the second, and EndCommunition frees that place for the next.
 */
using Mewkin2.Net;

namespace Mewkin2;

/// <summary>One request at a time: what is collected while it is under way waits for the next. No product is in both.</summary>
public sealed class FacilityCollectDataControllerManager
{
    FacilityCollectDataController? facilityCollectDataCtrl, facilityCollectDataCtrlInCommunication;

    public bool IsCommunication => facilityCollectDataCtrlInCommunication is not null;
    public bool HasCollectData => facilityCollectDataCtrl is { Length: > 0 };

    public bool HasCollectDataByCreationId(string creationId)
        => facilityCollectDataCtrl?.HasCreation(creationId) == true
            || facilityCollectDataCtrlInCommunication?.HasCreation(creationId) == true;

    /// <returns>True when there was nothing that waits to be sent.</returns>
    public bool AddCollectData(CollectData collectData, Action? onSuccess)
    {
        // Read before the batch is created, since ItemCollectControl starts a waiting task only on
        // true.
        var isFirst = facilityCollectDataCtrl is null;
        facilityCollectDataCtrl ??= new FacilityCollectDataController();
        // ItemCollectParam keeps products until the answer, so they come again: with 1 and 2 under
        // way, 1, 2, 3 leaves 3.
        if (facilityCollectDataCtrlInCommunication is { } sent)
            collectData = sent.ExcludeExistingCreation(collectData);
        if (!isFirst)
            collectData = facilityCollectDataCtrl.ExcludeExistingCreation(collectData);
        // With nothing left, onSuccess is dropped; a new batch stays empty, and blocks later sends
        // until ClearCollectData.
        if (collectData.HasData)
            facilityCollectDataCtrl.Add(collectData, onSuccess);
        return isFirst;
    }

    public CollectData[] StartCommunication()
    {
        facilityCollectDataCtrlInCommunication = new FacilityCollectDataController(facilityCollectDataCtrl!);
        // The next AddCollectData returns true again.
        facilityCollectDataCtrl = null;
        return facilityCollectDataCtrlInCommunication.GetCollectDatas();
    }

    /// <summary>
    /// Has to come before EndCommunition, which drops the callbacks.
    /// </summary>
    public void DoSuccess() => facilityCollectDataCtrlInCommunication?.DoOnSuccess();
    public void EndCommunition() => facilityCollectDataCtrlInCommunication = null;
    public void ClearCollectData() => facilityCollectDataCtrl = null;
}
