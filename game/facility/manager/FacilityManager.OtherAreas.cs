/*
 * Tracks working facilities outside the current area, so that their workers carry
 * IsWorkingOthersArea. CreateCurrentAreaFacilities sets the order: ForgetOthersArea clears list
 * and flags, NoteOthersArea collects, and CheckWorkingFacilityOthersArea raises the flags.
 * TrySendWorkCompleteOthersArea lowers them again once a record's end time has passed.
 */
using Mewkin2.Net;

namespace Mewkin2;

// Mewkins who work on another island have no time here.
public sealed partial class FacilityManager
{
    readonly List<IUserFacility> workingFacilityOthersArea = [];

    void ForgetOthersArea()
    {
        workingFacilityOthersArea.Clear();
        ResetMewkinWorkOtherAreaFlag();
    }

    static void ResetMewkinWorkOtherAreaFlag()
    {
        foreach (var mewkin in ServiceLocator<ICharaManager>.Instance?.GetAllPlayerMewkin() ?? [])
            mewkin.IsWorkingOthersArea = false;
    }

    void NoteOthersArea(IUserFacility record)
    {
        if (record.IsWorking)
            workingFacilityOthersArea.Add(record);
    }

    public void CheckWorkingFacilityOthersArea()
    {
        foreach (var record in workingFacilityOthersArea)
            SetMewkinWorkOtherAreaFlag(record, isWork: true);
    }

    static void SetMewkinWorkOtherAreaFlag(IUserFacility record, bool isWork)
    {
        foreach (var worker in record.GetWorkers())
            if (worker is PlayerMewkin mewkin)
                mewkin.IsWorkingOthersArea = isWork;
    }

    void TrySendWorkCompleteOthersArea()
    {
        if (workingFacilityOthersArea.Count == 0)
            return;
        var now = ServerDataManager.I.Time.CurrentUnixTime;
        // Backwards, because RemoveAt moves only the entries behind i, which have been looked at
        // already.
        for (var i = workingFacilityOthersArea.Count - 1; i >= 0; i--)
        {
            // The end second itself still counts as work: with EndAt 100, the flag falls at 101.
            if (workingFacilityOthersArea[i].EndAt >= now)
                continue;
            SetMewkinWorkOtherAreaFlag(workingFacilityOthersArea[i], isWork: false);
            workingFacilityOthersArea.RemoveAt(i);
        }
    }
}
